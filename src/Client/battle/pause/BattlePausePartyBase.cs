using Orvane.Battle.Unit;

namespace Orvane.SceneController;

/// <summary>Whose party the next lines of the pause screen are; it adds them below itself.</summary>
public sealed class BattlePausePartyBase : Component
{
    /// <param name="unit">The first of them.</param>
    /// <param name="isRaid">The parties belong to several players.</param>
    public void Initialize(PlayerBattleUnit unit, bool isRaid) =>
        _name.Text = isRaid ? unit.battlePartyVO.player_name + "のパーティ" : partyNames[unit.party_index];

    public void PvPEnemyInitialize(PvPEnemyBattleUnit rival) => _name.Text = partyNames[rival.party_index];

    public void SetUnitData(PlayerBattleUnit unit) => _unitBase.Create<BattlePauseUnitBase>(Node.Parent).Initialize(unit);

    public void SetPvPEnemyUnitData(PvPEnemyBattleUnit rival) =>
        _unitBase.Create<BattlePauseUnitBase>(Node.Parent).PvPEnemyUnitInitialize(rival);

    [Bound]
    private Label _name = null!;

    [Bound]
    private Template _unitBase = null!;

    private static readonly string[] partyNames = ["Main", "Sub 1", "Sub 2"];
}
