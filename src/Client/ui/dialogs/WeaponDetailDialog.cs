/*
 * Shows the master data of one weapon in a DetailWeaponInfo, at the level given and with the
 * caller's WeaponVO if there is one.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>All about a weapon.</summary>
public sealed class WeaponDetailDialog : DialogBase
{
    public void Initialize(string itemCode, WeaponVO? weapon, int level)
    {
        // Anything but a weapon is only logged, and the panel is not filled.
        if (MasterVO.Instance.ItemMasterDic[itemCode].weaponMaster is { } master)
            _detailWeaponInfo.Set(master, false, null, level, weapon);
        else
            Log.Error("装備品でないアイテムの情報を受け取りました");
    }

    public void OnClickDecideButton() => Close();

    [Bound]
    private DetailWeaponInfo _detailWeaponInfo = null!;
}
