using Orvane.Core;

namespace Orvane.VO;

/// <summary>Something that the server has given the player: an item, fighters or weapons.</summary>
public partial class RewardItemVO
{
    public ItemVO item;
    public List<UnitVO> units;
    public List<WeaponVO> weapons;

    /// <summary>What the player could not hold. It waits in the present box.</summary>
    public ItemVO sent;

    /// <summary>The item's code, or that of the first weapon as an item; empty when there is neither.</summary>
    public string item_code =>
        HasItem ? item.item_code
        : weapons is { Count: > 0 }
            ? MasterVO
                .Instance.item_masters.Find(row =>
                    row.kind == (int)ItemMasterVO.ITEM_KIND.WEAPON && row.kind_code == weapons[0].weapon_code
                )
                ?.code
                ?? ""
        : sent?.item_code ?? "";

    /// <summary>All of it, wherever it is now.</summary>
    public int num => (HasItem ? item.num : weapons?.Count ?? 0) + (sent?.num ?? 0);

    public ItemMasterVO? item_master => HasItem ? MasterVO.Instance.ItemMasterDic.Find(item.item_code) : null;

    private bool HasItem => !string.IsNullOrEmpty(item?.item_code);

    public bool IsSent => !string.IsNullOrEmpty(sent?.item_code);

    public ItemVO? GetItemVO(int kind)
    {
        var code = item_code;
        return code.Length > 0 && MasterVO.Instance.ItemMasterDic.Knows(code) ? new ItemVO(code, num) { dropKind = kind } : null;
    }

    /// <summary>Adds the reward to what the client knows of the player. The server has granted it already.</summary>
    public void AddToPlayer()
    {
        if (HasItem)
            AddItem(item.item_code, item.num);
        foreach (var unit in units ?? [])
            AddUnit(unit);
        if (weapons is { Count: > 0 })
            (App.core.playerVO.weapons ??= []).AddRange(weapons);
        if (IsSent)
            TellOfSent();
    }

    /// <summary>Adds it without the weapons for which there is no room on the shelf. Where none fits, there is nothing to add.</summary>
    public void AddWhatFits()
    {
        int room = Math.Max(0, App.core.playerVO.max_weapon_count - App.core.playerVO.weapons.Count);
        if (weapons?.Count > room)
        {
            if (room == 0)
                return;
            weapons.RemoveRange(room, weapons.Count - room);
        }
        AddToPlayer();
    }

    private static partial void TellOfSent();

    private static void AddItem(string itemCode, int count)
    {
        App.core.AddItem(itemCode, count);
        if (
            (ItemMasterVO.ITEM_KIND?)MasterVO.Instance.ItemMasterDic.Find(itemCode)?.kind
                is ItemMasterVO.ITEM_KIND.COIN_FOR_EVENT
                    or ItemMasterVO.ITEM_KIND.COIN_FOR_TEAM
            && App.core.eventItemVOs.Find(row => row.item_code == itemCode) is { } eventItem
            // What waited in the present box until the event was over is no result any more.
            && MasterVO.Instance.EventMasterDic.Find(eventItem.event_code) is { isOpen: true }
        )
            eventItem.num += count;
    }

    private static void AddUnit(UnitVO unit)
    {
        var owned = App.core.unitVOs;
        if (owned.Contains(unit))
            AddCoins(unit, owned.Count(other => other.unit_code == unit.unit_code && HasSameFullSkill(other, unit)));
        else
            owned.Add(unit);
        App.core.UpdateSpScoreAttackUnitStatus(unit);
    }

    // A fighter whose first skill can't grow any more brings coins in place of a level.
    private static bool HasSameFullSkill(UnitVO owned, UnitVO granted) =>
        owned.active_abilities?.FirstOrDefault() is { } before
        && granted.active_abilities?.FirstOrDefault() is { } after
        && before.level == after.level
        && after.IsMaxLevel(0);

    private static void AddCoins(UnitVO unit, int times)
    {
        var master = unit.unitMaster;
        for (; times > 0; times--)
            AddItem(master.coin_item_code, master.coin_count);
    }
}
