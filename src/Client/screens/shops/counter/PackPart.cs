using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;

namespace Scenes.ChargeShop;

/// <summary>One thing in a pack: what it is called, and the window that tells more of it.</summary>
public static class PackPart
{
    /// <summary>Passes have no picture among the items.</summary>
    public static bool HasIcon(PaymentShopItemVO part) => !part.IsLoginBonus && !part.IsBattlePass;

    public static string NameOf(PaymentShopItemVO part) =>
        part.loginBonusMaster is { } card && part.IsLoginBonus ? card.name
        : part.battlePassMaster is { } pass && part.IsBattlePass ? pass.premium_name
        : part.itemMaster?.name ?? "";

    public static void OpenDetails(PaymentShopItemVO part)
    {
        if (!HasIcon(part) || part.itemMaster is not { } item)
            return;
        if (item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL)
            UnitInfoDialog.Show(MasterVO.Instance.UnitMasterDic[item.kind_code]);
        else
            DialogManager.OpenItemDetailDialog(item.code);
    }

    /// <summary>All that can be drawn from with a ticket; nothing with anything else.</summary>
    public static List<GachaMasterVO> GachasOf(PaymentShopItemVO part) =>
        part.itemMaster?.kind == (int)ItemMasterVO.ITEM_KIND.GACHA_TICKET
            ? MasterVO.Instance.gacha_masters.FindAll(gacha => gacha.currency_item_code == part.item_code)
            : [];
}
