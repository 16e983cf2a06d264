/*
 * Opens the detail dialog that fits an item: WeaponDetailDialog if its master row has a
 * weaponMaster, ItemDetailDialog otherwise.
 */
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.SceneController;

public sealed partial class DialogManager
{
    /// <summary>Tells all about an item; about a weapon with its values at that level.</summary>
    public static void OpenItemDetailDialog(string itemCode, bool createFirstModa = false, WeaponVO? weaponVO = null, int weaponLv = 1)
    {
        // The code must be in ItemMasterDic; for an item that is no weapon, weaponVO and weaponLv
        // are ignored.
        if (MasterVO.Instance.ItemMasterDic[itemCode].weaponMaster is null)
        {
            var dialog = Dialogs.New<ItemDetailDialog>();
            dialog.Initialize(itemCode);
            Open(dialog, createFirstModal: createFirstModa);
        }
        else
        {
            var dialog = Dialogs.New<WeaponDetailDialog>();
            dialog.Initialize(itemCode, weaponVO, weaponLv);
            Open(dialog, createFirstModal: createFirstModa);
        }
    }
}
