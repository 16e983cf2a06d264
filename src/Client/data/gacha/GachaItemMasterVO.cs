using Orvane.Core;

namespace Orvane.VO;

/// <summary>One thing that a gacha can give.</summary>
public class GachaItemMasterVO
{
    public string gacha_code;
    public string item_code;
    public int quantity;
    public int special_up;

    /// <summary>The prize's chance is this number's share of the sum over the whole list.</summary>
    public int weight;
    public bool pickup;
    public int avatar_code;

    public ItemMasterVO itemMaster => field ??= MasterVO.Instance.ItemMasterDic[item_code];

    /// <summary>Of the fighter or weapon; 0 for anything else.</summary>
    public int rarity =>
        (ItemMasterVO.ITEM_KIND)itemMaster.kind switch
        {
            ItemMasterVO.ITEM_KIND.SOUL => MasterVO.Instance.UnitMasterDic[itemMaster.kind_code].rarity,
            ItemMasterVO.ITEM_KIND.WEAPON => MasterVO.Instance.WeaponMasterDic[itemMaster.kind_code].rarity,
            _ => 0,
        };

    /// <summary>The memory card that it is, if it is one.</summary>
    public MemoryMasterVO? MemoryMaster => MasterVO.Instance.memory_masters.Find(card => card.code == itemMaster.kind_code);

    public string GetMemorialCardRarity => MemoryMaster?.rarity ?? "";

    public KeyRingMasterVO? key_ring_master =>
        MasterVO.Instance.ItemMasterDic.Find(item_code) is { } item
        && item.kind != (int)ItemMasterVO.ITEM_KIND.SOUL
        && int.TryParse(item.kind_code, out var key)
            ? App.core.keyRingMasterDic.GetValueOrDefault(key)
            : null;

    public static string GetRarityLabel(int kind, int rarity) =>
        (ItemMasterVO.ITEM_KIND)kind switch
        {
            ItemMasterVO.ITEM_KIND.WEAPON or ItemMasterVO.ITEM_KIND.SKILL_BOOK => $"★{rarity}",
            ItemMasterVO.ITEM_KIND.SOUL => rarity switch
            {
                2 => "SR",
                3 => "SSR",
                4 => "UR",
                5 => "LR",
                _ => "R",
            },
            _ => "",
        };
}
