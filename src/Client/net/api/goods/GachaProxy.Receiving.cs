using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// What was drawn becomes the player's.
public sealed partial class GachaProxy
{
    /// <param name="updateBeforeSpecialLv">Remember the level that each fighter's special skill had before.</param>
    /// <param name="isStampCard">The things come from a stamp card, which may hold the same fighter twice.</param>
    public void AddGachaResult(List<GachaResultRewardVO> rewardVOs, bool updateBeforeSpecialLv = true, bool isStampCard = false)
    {
        // Before any of it is his: two of the same kind are both new.
        foreach (var reward in rewardVOs)
            reward.isNewThing = IsNew(reward);
        var handled = new HashSet<int>();
        foreach (var reward in rewardVOs)
        {
            if (reward.item is not null)
                App.proxy.inventoryProxy.AddItemVO(reward.item.item_code, reward.quantity);
            if (reward.unit is not null)
            {
                var owned = App.core.unitVOs.Find(unit => unit.unit_code == reward.unit.unit_code);
                bool comesTwice = isStampCard && rewardVOs.Count(other => other.unit?.unit_code == reward.unit.unit_code) > 1;
                if (owned is not null || !comesTwice)
                    RaiseFirstSkills(reward);
                var unit = owned is null ? Welcome(reward.unit) : Merge(owned, reward);
                if (reward.special_level_group is { level: not 0 } level)
                    RaiseSpecialSkill(unit, level, remembersOld: updateBeforeSpecialLv && !handled.Contains(unit.id));
                App.core.UpdateSpScoreAttackUnitStatus(unit);
                handled.Add(unit.id);
            }
            App.core.playerVO.weapons.AddRange((reward.weapons ?? []).Where(static weapon => weapon.id != 0));
        }
    }

    private void AddStampCards(GachaResultVO result)
    {
        if (result.stamp_card_items is not { Count: > 0 } cards)
            return;
        var drawn = result.items.Select(static reward => reward.unit?.unit_code).OfType<string>().ToHashSet();
        bool isAgain = cards.Exists(card => card.unit is not null && drawn.Contains(card.unit.unit_code));
        AddGachaResult([.. cards], updateBeforeSpecialLv: !isAgain, isStampCard: true);
    }

    /// <summary>He has no such weapon; nobody knows what the book teaches, and no other book of his teaches it.</summary>
    private static bool IsNew(GachaResultRewardVO reward) =>
        reward.weapon is { } weapon
            ? !App.core.playerVO.weapons.Exists(owned => owned.weapon_code == weapon.weapon_code)
            : reward.item is { master: { kind: (int)ItemMasterVO.ITEM_KIND.SKILL_BOOK, activeAbilityMaster: { } skill } }
                && !App.core.unitVOs.Exists(unit => unit.active_abilities.Exists(known => known?.master == skill))
                && !MasterVO.Instance.item_masters.Exists(book =>
                    book.kind == (int)ItemMasterVO.ITEM_KIND.SKILL_BOOK && book.activeAbilityMaster == skill && book.have_num > 0
                );

    /// <summary>Several of one fighter at once are one who has learnt more.</summary>
    private static void RaiseFirstSkills(GachaResultRewardVO reward)
    {
        var rows = MasterVO.Instance;
        foreach (string code in reward.unit.unitMaster.initial_active_ability_codes)
            if (
                rows.ActiveAbilityMasterDic.TryGetValue(code, out var first)
                && reward.unit.active_abilities?.Find(skill => skill.master?.group_code == first.group_code) is { } skill
            )
                ActiveAbilityProxy.Raise(skill, reward.quantity);
    }

    private static UnitVO Welcome(UnitVO unit)
    {
        if (MasterVO.Instance.EnhancementGradeMasterDic.TryGetValue(unit.enhancement_level, out var grade))
            unit.max_weapon_count = grade.max_weapon_count;
        App.core.unitVOs.Add(unit);
        return unit;
    }

    /// <summary>Whoever can learn no more from another self gets coins for it.</summary>
    private static UnitVO Merge(UnitVO owned, GachaResultRewardVO reward)
    {
        owned.empty_flg = false;
        var row = owned.unitMaster;
        if (reward.isMaxLevel && !string.IsNullOrEmpty(row.coin_item_code))
            App.proxy.inventoryProxy.AddItemVO(row.coin_item_code, row.coin_count);
        return owned;
    }
}
