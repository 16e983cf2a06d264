using Orvane.VO;

namespace Orvane.Battle;

/// <summary>A whole party in the report, in a raid under its player's name. Nothing opens it; players see the columns of <see cref="BattleReport"/>.</summary>
public sealed class ReportPartyListItem : Component
{
    public void Initialize(BattlePartyVO battlePartyVO, BattleReportVO report, bool isRaid)
    {
        _userInfoGO.Active = isRaid;
        if (isRaid)
        {
            _userRank.Text = $"{battlePartyVO.player_rank}";
            _userName.Text = battlePartyVO.player_name;
        }
        foreach (var unit in battlePartyVO.unitVOs)
        {
            var row = _reportUnitListItemPrefab.Create<ReportUnitListItem>(_reportUnitList);
            row.Initialize(unit, report);
            row.toggleSumAverage(sumToggleIsOn: true);
        }
    }

    [Bound]
    private Template _reportUnitListItemPrefab = null!;

    [Bound]
    private Node _reportUnitList = null!;

    /// <summary>Whose party it is.</summary>
    [Bound]
    private Node _userInfoGO = null!;

    [Bound]
    private Label _userName = null!;

    [Bound]
    private Label _userRank = null!;
}
