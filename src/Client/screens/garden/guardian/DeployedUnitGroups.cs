/*
 * Fills the three pages of guardian roles: attack and defence, resistances, and HP. Initialize
 * ties each card to a click handler, and Set draws the cards from a guardian record; it can run
 * again whenever the record changes. The first two pages share SingleUnitGroup, which pairs cards
 * with a fixed list of kinds, while HpUnitGroup goes by place and also sums the HP. The HP page
 * notes in ShownData which open places have been on show, and GardianDeployControl saves that on
 * leaving.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Garden.GardianDeploy;

/// <summary>A page of roles.</summary>
public abstract class DeployedUnitGroup : Component
{
    public void FadeOutChips() => _deployedUnitListItems.ForEach(static item => item.FadeOutChip());

    /// <summary>Shows who has which role.</summary>
    public abstract void Set(GuardianBaseVO guardianBaseVO);

    [Bound]
    protected List<DeployedUnitListItem> _deployedUnitListItems = [];

    protected GardenVO? _gardenVO;
}

/// <summary>Those that one fighter has each.</summary>
/// <param name="kinds">In the order of the page.</param>
public abstract class SingleUnitGroup<TKind>(Func<TKind, GuardianPost> postOf, params TKind[] kinds) : DeployedUnitGroup
{
    public void Initialize(GardenVO? gardenVO, Action<UnitVO?, TKind, UnitSortBalloon.TYPE> onClickUnit)
    {
        _gardenVO = gardenVO;
        // Cards and kinds are paired by position, and Zip stops at the shorter of the two, so the
        // bound cards must stand in the order of the kinds. The handler reads item.unitVO at the
        // tap, not now, and so gets whoever Set has put there since.
        foreach (var (item, kind) in _deployedUnitListItems.Zip(kinds))
            item.Initialize(() => onClickUnit(item.unitVO, kind, item.sortType));
    }

    public override void Set(GuardianBaseVO guardianBaseVO)
    {
        foreach (var (item, post) in _deployedUnitListItems.Zip(kinds.Select(postOf)))
        {
            var unit = guardianBaseVO.UnitAt(post);
            item.Set(unit, GuardianFigures.Of(post, unit, _gardenVO));
            item.SetRole(post);
        }
    }
}

/// <summary>Attack and defence.</summary>
public sealed class MainStatusUnitGroup()
    : SingleUnitGroup<StatusVO.KIND>(
        static kind => kind,
        StatusVO.KIND.PHYSICAL_OFFENCE,
        StatusVO.KIND.PHYSICAL_DEFENCE,
        StatusVO.KIND.MAGICAL_OFFENCE,
        StatusVO.KIND.MAGICAL_DEFENCE
    );

/// <summary>What is kept off of hits.</summary>
public sealed class AttrRegistUnitGroup()
    : SingleUnitGroup<StatusVO.ATTR_REGIST_KIND>(
        static kind => kind,
        StatusVO.ATTR_REGIST_KIND.PHYSICAL,
        StatusVO.ATTR_REGIST_KIND.DARK,
        StatusVO.ATTR_REGIST_KIND.FIRE,
        StatusVO.ATTR_REGIST_KIND.WIND,
        StatusVO.ATTR_REGIST_KIND.WATER,
        StatusVO.ATTR_REGIST_KIND.LIGHT
    );

/// <summary>Those who lend the guardian their HP. Places open with the player's rank.</summary>
public sealed class HpUnitGroup : DeployedUnitGroup
{
    /// <param name="onClickUnit">Gets the fighter and his place, from 0.</param>
    public void Initialize(GardenVO? gardenVO, Action<UnitVO?, int> onClickUnit)
    {
        _gardenVO = gardenVO;
        foreach (var (place, item) in _deployedUnitListItems.Index())
            item.Initialize(() => onClickUnit(item.unitVO, place));
    }

    public override void Set(GuardianBaseVO guardianBaseVO)
    {
        int sum = 0;
        foreach (var (place, item) in _deployedUnitListItems.Index())
        {
            // Places count from 0: with 3 enabled, places 0 to 2 are open and place 3 is locked.
            bool isOpen = place < GuardianBaseVO.EnableHpUnitsNum;
            // Cards are drawn again and again, so the mention of an earlier draw is taken down
            // first.
            item.ShowReleaseMention(false);
            // Tested before isOpen, so a place with a fighter shows him whatever the number of
            // enabled places.
            if (guardianBaseVO.GetHpUnitVO(place) is { } unit)
            {
                item.SetUnit(unit, default);
                sum += unit.statusVO.hp;
                // Only the recording matters here: once a fighter has been shown in the place, it
                // isn't announced as newly opened after he is taken out.
                IsSeenFirst(place);
            }
            else if (isOpen)
            {
                item.SetAsEmptyUnit(DeployedUnitListItem.EMPTY_UNIT_STATE.ABLE_TO_DEPLOY, default);
                item.ShowReleaseMention(IsSeenFirst(place));
            }
            else
                item.SetAsEmptyUnit(DeployedUnitListItem.EMPTY_UNIT_STATE.LOCKED, default);
            item.SetRole(StatusVO.KIND.HP);
        }
        // The room counts once, not per fighter: 120 from the room with fighters of 500 and 430 HP
        // gives 1050. The cards themselves get default figures, as the sum stands in the page's
        // own labels.
        int ofRoom = _gardenVO?.totalStatus.hp ?? 0;
        _totalUnitStatus.Text = (ofRoom + sum).ToString();
        _totalRoomStatus.Text = $"(ルーム補正+{ofRoom})";
        _guardianIcon.SetStatusGuardianRole((int)StatusVO.KIND.HP);
    }

    [Bound]
    private Label _totalUnitStatus = null!,
        _totalRoomStatus = null!;

    [Bound]
    private GuardianIcon _guardianIcon = null!;

    private static bool IsSeenFirst(int place)
    {
        var seen = ShownData.Instance.hp_guardian_indexes;
        if (seen.Contains(place))
            return false;
        seen.Add(place);
        return true;
    }
}
