/*
 * Decides which fighters pass the player's stored choice. GetFilteredList serves lists of UnitVO
 * and GetFilteredSelectList those of ticket offers; both take Choice.Allows for the shared rows
 * and add their own conditions from otherList by index. FindAll returns a new list in the same
 * order, so the given one stays as it is.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

public partial class UnitFilterBalloon
{
    /// <summary>The fighters who meet all conditions, in their order.</summary>
    public List<UnitVO> GetFilteredList(List<UnitVO> units)
    {
        var chosen = Chosen;
        // The labels in otherList are also the stored values, so an index used here must keep
        // pointing to the same label.
        bool isSpecial = chosen.Others.Contains(otherList[0]);
        bool hasMemory = chosen.Others.Contains(otherList[1]);
        var passing = units.FindAll(unit =>
            unit.unitMaster is var master
            && chosen.Allows(master)
            && (_attributeFilterList.Count == 0 || _attributeFilterList.Contains(master.attribute_kind))
            && (!isSpecial || HasBonusHere(master))
            && (!hasMemory || master.HaveMemoryStory)
        );
        return isSpecialScoreAttack ? OfScoreAttack(passing, chosen) : passing;
    }

    /// <summary>Those whom the filter lets through of the fighters that a ticket offers.</summary>
    public List<UnitMasterVO> GetFilteredSelectList(List<UnitMasterVO> units)
    {
        var chosen = Chosen;
        bool notOwned = chosen.Others.Contains(otherList[OTHER_LIST_NOT_OWNED_NUM]);
        return units.FindAll(unit => chosen.Allows(unit) && (!notOwned || UnitVO.FindByCode(unit.code) is null));
    }

    /// <summary>
    /// The first place that is set decides: quest, then tower, then a PvP event that includes clan
    /// events. Without any of them the fighter's current bonus counts.
    /// </summary>
    private bool HasBonusHere(UnitMasterVO unit)
    {
        if (questMasterVO is not null)
            return unit.isHaveSpecialBonus(questMasterVO);
        if (towerVO is not null)
            return unit.isHaveSpecialBonus(towerVO);
        return MasterVO.Instance.PvpMasterDic.Find(pvp_code)?.event_master is { isIncludeClanEvent: true } its
            ? BringsCoinsOf(its, unit)
            : unit.isCurrentSpecialBonus;
    }

    /// <summary>Alliances fight for the coins of their event.</summary>
    private static bool BringsCoinsOf(EventMasterVO its, UnitMasterVO unit)
    {
        var rows = MasterVO.Instance;
        var coin = rows.item_masters.Find(item => item.kind == (int)ItemMasterVO.ITEM_KIND.COIN_FOR_EVENT && item.kind_code == its.code);
        return coin is not null
            && rows.current_sp_attack_masters.Exists(row => row.sp_attack_item == coin.code && row.sp_attack_from == unit.code);
    }

    /// <summary>Nobody above the cost limit; the player's own, lent ones, or both.</summary>
    private static List<UnitVO> OfScoreAttack(List<UnitVO> units, Choice chosen)
    {
        bool owned = chosen.Others.Contains(otherList[OTHER_LIST_OWNED_NUM]);
        bool rental = chosen.Others.Contains(otherList[OTHER_LIST_RENTAL_NUM]);
        int limit = SpecialScoreAttackStatus.Instance.limit_cost;
        // Equal switches, both off or both on, let owned and lent fighters through. With only
        // rental on, the entry must say IsRental true; with only owned on, false. A fighter
        // without an entry gives null, which equals neither, and drops out.
        return units.FindAll(unit =>
            unit.unitMaster.cost <= limit
            && (owned == rental || App.core.spScoreAttackUnitVOs?.Find(entry => entry.unit_code == unit.unit_code)?.IsRental == rental)
        );
    }
}
