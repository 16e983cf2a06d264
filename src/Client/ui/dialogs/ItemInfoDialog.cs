using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>
/// What is behind an item's code: the item with the number that the player has, or all about the weapon that it stands for. Nothing opens it;
/// players see <see cref="ItemDetailDialog"/>.
/// </summary>
public sealed class ItemInfoDialog : DialogBase
{
    public void Initialize(string itemCode)
    {
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        bool isWeapon = item.kind == (int)ItemMasterVO.ITEM_KIND.WEAPON;
        _itemInfoGO.Active = !isWeapon;
        _weaponInfoGO.Active = isWeapon;
        if (isWeapon)
            _detailWeaponInfo.Set(item.weaponMaster!, false, null, 1, null);
        else
            Show(item);
    }

    /// <summary>Money, orbs and their like stand in the header.</summary>
    public static readonly string[] EXCLUSION_ITEM_CODES =
    [
        ItemMasterVO.MONEY_ITEM_CODE,
        ItemMasterVO.POWER_ITEM_CODE,
        ItemMasterVO.PAID_RYUGYOKU,
        "code_item_0000_0004",
        "code_item_0000_0005",
        "code_item_0000_0006",
        "code_item_0000_0011",
    ];

    [Bound]
    private Node _itemInfoGO = null!,
        _weaponInfoGO = null!,
        _itemQuantityParent = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _itemDescriptionText = null!,
        _itemQuantityText = null!;

    [Bound]
    private DetailWeaponInfo _detailWeaponInfo = null!;

    private void Show(ItemMasterVO item)
    {
        _itemNameText.Text = item.name;
        _itemDescriptionText.Text = item.description;
        _itemIcon.Initialize(item.code, ItemIconWrapper.BASE_SIZE, itemNum: 0);
        _itemQuantityParent.Active = !EXCLUSION_ITEM_CODES.Contains(item.code);
        _itemQuantityText.Text = $"{App.core.items.Find(owned => owned.item_code == item.code)?.num ?? 0}";
    }
}
