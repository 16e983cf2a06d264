/*
 * Draws what surrounds the figure on a place: level, gauges, cost, icons and the marks of
 * selection and leadership. ShowUnit writes a fighter's own values, while ChangeFilterBase decides
 * what is visible from whether the place is taken, the row's filter and the mode. SetState ends in
 * ChangeFilter, so a new state redraws those signs too. The gauges are drawn from the hp and mp
 * fields, and the ability icon loads asynchronously, with its handle kept for cancelling.
 */
using Orvane.Battle;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.UnitList;

// The signs round the figure. Small places have fewer of them.
public partial class PartyEditUnitInfo
{
    /// <summary>Marks the place that is being filled, and empty ones that wait for somebody.</summary>
    public void SetState(bool isEditBattleParty)
    {
        this.isEditBattleParty = isEditBattleParty;
        // A place that was given no checkState counts as state 0.
        var state = (PartyEditScreen.UNIT_STATE)(checkState?.Invoke(_charChipParent.partyIndex, unitIndex) ?? 0);
        _addBalloonGO.Show(state == PartyEditScreen.UNIT_STATE.PRIORITY);
        bool isSelected = state == PartyEditScreen.UNIT_STATE.SELECTED;
        _plusIconGO.Show(isSelected);
        _circleFlashEffectGO.Show(isSelected);
        _selectEffectGO.Show(isSelected);
        ChangeFilter();
    }

    /// <summary>Rested: the gauges are full.</summary>
    public void RefleshHp()
    {
        // An id that finds nobody leaves gauges and values as they were.
        if (UnitVO.FindBy(unitId) is not { statusVO: var full })
            return;
        (hp, mp) = (full.hp, full.mp);
        // Comes after hp and mp are set, since it reads those fields and takes only the maximum
        // from its argument.
        ShowStrength(full);
    }

    /// <summary>Shows below the figure what the player has chosen to see in its row.</summary>
    public void ChangeFilter() => ChangeFilterBase(row == null ? PartyEditScreen.FILTER_TYPE.EXP : row.FilterType);

    public void ChangeFilterBase(PartyEditScreen.FILTER_TYPE filterType)
    {
        bool isOccupied = !isNull;
        // Only the HP filter brings up the HP and MP gauges; any other one shows the experience
        // part on an occupied place.
        bool showsStrength = isOccupied && filterType == PartyEditScreen.FILTER_TYPE.HP;
        _limitIconGO.Show(isOccupied && isDispLimitIcon);
        _fcLvNum.Show(isOccupied && isSpecialScoreAttack);
        _freeGO.Show(!isOccupied);
        _unitExpParent.Show(isOccupied && !showsStrength);
        // Cost and FC level take turns: a special score attack shows the level, other modes the
        // cost.
        _unitCostParent.Show(isOccupied && !isSpecialScoreAttack);
        _attributeIcon.Show(isOccupied);
        _unitkindIcon.Show(isOccupied);
        _unitGroupIcon.Show(isOccupied);
        _unitHpMpParent.Show(showsStrength);
        // Visible in a special score attack, yet blank unless isDispLimitIcon is set too.
        _fcLvNum.Write(isDispLimitIcon ? $"FCLv{GetFcLv}" : "");
        var (cost, isShared) = ShownCost();
        _unitCostNum.Write(cost);
        // White has to be set again, or the supporter colour would outlast the pairing.
        _unitCostNum.Tint(isShared ? UnitIcon.SupporterColour : Colour.White);
        // Null for anyone but a RaidUnitVO with supporters; of several, the first is pictured.
        var supporter = (unitVO as RaidUnitVO)?.supporters.FirstOrDefault();
        _unitSupportIcon.Show(supporter is not null);
        if (supporter is not null && _unitSupportIcon != null)
            _unitSupportIcon.Set(supporter.unit_code);
    }

    public void SetLeader()
    {
        // An empty place keeps the rank for whoever comes next.
        _passiveIconGO.Show(_isLeader && !isNull);
        // Told on an empty place too: the chip parent remembers it and plays nothing until a
        // figure is there.
        _charChipParent.SelectLeaderAnime(_isLeader);
    }

    /// <summary>While the player chooses a leader, those who could be one stand in a light.</summary>
    public void DrawPassiveStageEffect(bool leaderSelectMode) =>
        _circleFlashPassiveEffectGO.Show(leaderSelectMode && passiveAbilityMasterVO is not null);

    /// <summary>Shows the leader's ability over everybody whom it helps.</summary>
    public void DrawPassiveIconPop()
    {
        // Comes before the early returns, so a place that the ability doesn't reach loses its old
        // icon, and a picture still loading can't land over a newer one.
        DestroyPassiveIcon();
        string code = GetSelectPassiveCode;
        if (code.Length == 0 || unitVO is not { } unit)
            return;
        var passive = PassiveAbilityMasterVO.Find(code);
        // An ability with IsBattleStartSpUp is shown on the leader alone, even if others are
        // targets.
        if (passive is null || !passive.IsPassiveTarget(unit) || (passive.IsBattleStartSpUp && !_isLeader))
            return;
        loadingPassive = passive.SetPassiveEffectIcon(picture =>
        {
            if (_passiveIcon != null)
                _passiveIcon.Initialize(picture);
        });
    }

    public void DestroyPassiveIcon()
    {
        loadingPassive?.Dispose();
        _passiveIcon.Show(false);
    }

    [Bound]
    private UnderChipRankBase _underChipRankBase = null!;

    /// <summary>
    /// Any of these optional fields may be unbound on a small place, so calls such as Set or
    /// Initialize on them need a null check first.
    /// </summary>
    [Bound(Optional = true)]
    private Node? _limitIconGO,
        _passiveIconGO,
        _unitHpMpParent,
        _unitHpGauge,
        _unitMpGauge,
        _unitExpGauge,
        _unitCostParent,
        _unitExpParent,
        _freeGO,
        _addBalloonGO,
        _plusIconGO,
        _circleFlashEffectGO,
        _circleFlashPassiveEffectGO,
        _selectEffectGO;

    [Bound(Optional = true)]
    private Image? _limitIcon,
        _addBalloonIcon;

    [Bound(Optional = true)]
    private PassivePopUpIcon? _passiveIcon;

    /// <summary>Whoever stands here may have gone before it comes.</summary>
    private IDisposable? loadingPassive;

    [Bound(Optional = true)]
    private Label? _unitCostNum,
        _unitLevelNumText,
        _lvLabel,
        _fcLvNum,
        _addBalloonText,
        _positionText;

    [Bound(Optional = true)]
    private AttrIcon? _attributeIcon;

    /// <summary>Who backs another player's fighter.</summary>
    [Bound(Optional = true)]
    private SimpleUnitIcon? _unitSupportIcon;

    [Bound(Optional = true)]
    private UnitKindIcon? _unitkindIcon;

    [Bound(Optional = true)]
    private UnitGroupIcon? _unitGroupIcon;

    private void ShowUnit(UnitVO unit)
    {
        _unitLevelNumText.Write($"Lv{unit.job_level}");
        _lvLabel.Write($"Lv{unit.job_level}");
        _unitExpGauge.FillTo(unit.ExpRate);
        ShowStrength(unit.statusVO);
        if (_attributeIcon != null)
            _attributeIcon.Set(unit.attribute_kind);
        if (_unitkindIcon != null)
            _unitkindIcon.Set(unit.kind);
        if (_unitGroupIcon != null)
            _unitGroupIcon.Set(unit.unitMaster.forceGroup);
        _underChipRankBase.Set(unit);
    }

    private void ShowStrength(StatusVO full)
    {
        // The cast keeps the fraction: 50 of 200 fills 0.25, where whole-number division would
        // give 0.
        _unitHpGauge.FillTo((float)hp / full.hp);
        _unitMpGauge.FillTo((float)mp / full.mp);
    }

    /// <summary>A supporter takes a share of his cost; a battler shows it with his own.</summary>
    private (int Cost, bool IsShared) ShownCost()
    {
        // Guests come first: their cost is ready in raidCost, and they count as shared once they
        // have a supporter.
        if (unitVO is RaidUnitVO { supporters: var supporters } guest)
            return (guest.raidCost, supporters.Count > 0);
        // A battler with a supporter behind him: his 20 and a share of 8 show as 28.
        if (_supportUnit != null && _supportUnit.unitVO is { } supporter)
            return (unitCost + UnitIcon.SupporterCost(supporter), true);
        // Here the place is the supporter's own. He shows only his share, and only while somebody
        // stands on the battler's place.
        if (_battleUnit != null && !_battleUnit.isNull && unitVO is { } self)
            return (UnitIcon.SupporterCost(self), true);
        // Nobody to share with, so the full cost, even on a supporter's place.
        return (unitCost, false);
    }
}
