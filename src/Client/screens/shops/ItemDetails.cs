/*
 * Picks the window that fits an item: Open sends souls to the window of their unit, and Build
 * returns a filled dialog for all other kinds, which Open then shows.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>The window that tells most of a thing on sale.</summary>
public static class ItemDetails
{
    public static void Open(string itemCode)
    {
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        // A soul's kind_code is the key of its unit.
        if (item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL)
            UnitInfoDialog.Show(MasterVO.Instance.UnitMasterDic[item.kind_code]);
        else
            DialogManager.Open(Build(item));
    }

    private static DialogBase Build(ItemMasterVO item)
    {
        switch ((ItemMasterVO.ITEM_KIND)item.kind)
        {
            case ItemMasterVO.ITEM_KIND.WEAPON:
                var weapon = Dialogs.New<WeaponDetailDialog>();
                weapon.Initialize(item.code, null, 1);
                return weapon;
            // An enhancement item that no soul rank takes fails this condition and gets the plain
            // item window below.
            case ItemMasterVO.ITEM_KIND.ENHANCEMENT when SoulDetailDialog.IsEverNeeded(item.code):
                var material = Dialogs.New<SoulDetailDialog>();
                material.Initialize(item.code);
                return material;
            default:
                var thing = Dialogs.New<ItemDetailDialog>();
                thing.Initialize(item.code);
                return thing;
        }
    }
}
