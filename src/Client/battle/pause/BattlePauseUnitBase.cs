using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>A fighter in the pause screen, with what works on it all the time.</summary>
public sealed class BattlePauseUnitBase : BattlePauseFighter
{
    public void Initialize(PlayerBattleUnit unit) => Initialize(unit, unit.unitVO, unit.GetPassiveAbilityMaster(), unit.IsLeader);

    public void PvPEnemyUnitInitialize(PvPEnemyBattleUnit rival)
    {
        Initialize(rival, rival.unitVO, rival.GetPassiveAbilityMaster(), rival.pvpEnemyUnitVO.leader_flag);
        // A rival comes with his values, but without the level that they stand for.
        _icon.HideLevel();
    }

    public UnitVO GetUnitVO => unit;

    /// <summary>What works on it all the time; null for none, or for one that works on others.</summary>
    public PassiveAbilityMasterVO? GetPassive { get; private set; }

    public void OnClickPassiveDetail() =>
        OpenDetail(dialog =>
        {
            if (GetPassive is not null)
                dialog.SetPassiveInfo(GetPassive);
            dialog.SetWeaponPassiveInfo(unit.weaponVOs);
        });

    public void OnClickUnitFace() =>
        UnitInfoDialog.Show(unit, isBeginnerBonus: App.core.currentMatchingVO is { isBeginnerBonus: true }, isInBattle: true);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        _passiveDetailButton.Interactable = unit.alive && HasPassives;
    }

    [Bound]
    private Node _leaderIcon = null!;

    [Bound]
    private Node _passiveIconParent = null!;

    private const float passiveIconSize = 24;

    [Bound]
    private Button _passiveDetailButton = null!;

    private bool HasPassives => GetPassive is not null || unit.weaponVOs.Exists(static weapon => weapon.IsSetingPassive);

    private void Initialize(BattleUnitBase view, UnitVO unit, PassiveAbilityMasterVO? passive, bool isLeader)
    {
        Initialize(view, unit);
        // What raises the points at the start of the battle does so for the leader alone.
        GetPassive = passive is not null && passive.IsPassiveTarget(unit) && (isLeader || !passive.IsBattleStartSpUp) ? passive : null;
        _leaderIcon.Active = isLeader;
        _icon.unitIcon.ListenToTaps(OnClickUnitFace);
        ShowPassives();
    }

    /// <summary>Shows the unit's own passive ability, and one for each weapon that brings some.</summary>
    private void ShowPassives()
    {
        if (GetPassive is not null)
            Add(GetPassive.GetIconPath);
        foreach (var weapon in unit.weaponVOs)
            if (weapon.IsSetingPassive && weapon.master?.itemMaster is { } item)
                Add(item.asset_bundle_icon_path);

        void Add(string path)
        {
            var icon = new Node("PassiveIcon", _passiveIconParent) { Extent = new(passiveIconSize, passiveIconSize) }.Add<Image>();
            (icon.KeepShape, icon.Tappable) = (true, false);
            icon.ShowWhenLoaded(path);
        }
    }
}
