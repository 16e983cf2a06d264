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
        if (HasIcon(part) && part.itemMaster is { } item)
            OpenDetails(item);
    }

    public static void OpenDetails(ItemMasterVO item)
    {
        switch ((ItemMasterVO.ITEM_KIND)item.kind)
        {
            case ItemMasterVO.ITEM_KIND.WEAPON:
                var weapon = Dialogs.New<WeaponDetailDialog>();
                weapon.Initialize(item.code, null, 1);
                DialogManager.Open(weapon);
                break;
            default:
                var dialog = Dialogs.New<ItemDetailDialog>();
                dialog.Initialize(item.code);
                DialogManager.Open(dialog);
                break;
        }
    }
}
