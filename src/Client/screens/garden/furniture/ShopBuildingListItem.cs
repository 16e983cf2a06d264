/*
 * Draws one card of the furniture shop: price, number owned, cover for a piece at its limit, and
 * new badge. ShopBuildingWindow gives each row its click handler and currency code, and
 * UpdateContent looks the currency up and fills the card from it. A tap hands the item code back
 * to the window, which opens the purchase dialog. Codes that have been on show are kept in
 * ShownData, which the window saves when it closes.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.BuildingList;
using Scenes.Shared.Icon;

namespace Scenes.Garden.BuildingList;

/// <summary>A piece for sale.</summary>
public sealed class ShopBuilidingListItemData : BuildingListData
{
    public Action<string>? onClick;

    public string currencyCode = "";

    /// <summary>The player has as many as he may have; a piece without a limit never comes to that.</summary>
    public bool isFull => itemMaster is { gardenObjectMaster.limit: > 0 and var limit } && itemMaster.have_num >= limit;
}

/// <summary>The card of a piece that can be bought, with its price.</summary>
public sealed class ShopBuildingListItem : BuildingListItem<ShopBuilidingListItemData>
{
    public override void UpdateContent(ShopBuilidingListItemData itemData)
    {
        base.UpdateContent(itemData);
        if (itemData.itemCode.Length == 0)
            return;
        // Has to come before the price colour and the button, since IsPayable reads the amount
        // owned from this field.
        currencyItemMaster = MasterVO.Instance.ItemMasterDic[itemData.currencyCode];
        _currencyIcon.SetItemIcon(currencyItemMaster);
        _priceText.Text = Utils.ConvertIntegerToCommaString(Price);
        _priceText.Colour = IsPayable ? PriceTag.Payable : PriceTag.TooDear;
        _haveNumText.Text = "×" + itemData.itemMaster.have_num;
        // Having exactly the price is enough: 300 owned for a price of 300 can be bought, unless
        // the piece is at its limit.
        _button.Interactable = IsPayable && !itemData.isFull;
        _disable.Active = itemData.isFull;
        _disable.Find("Text", hiddenToo: true)!.Get<Label>()!.Text = "所持上限";
        // IsSeenFirst has to stay on the left: it records the code as it answers, so a piece the
        // player owns counts as seen too. A second draw of the same card finds the code and hides
        // the badge.
        _newBadge.Active = IsSeenFirst(itemData.itemCode) && !App.core.items.Exists(item => item.item_code == itemData.itemCode);
    }

    public void OnClick() => _data?.onClick?.Invoke(_data.itemCode);

    public void OnClickDisable()
    {
        // The limit is tested first, so a piece that is both full and too dear gets the message
        // about the limit.
        if (_data!.isFull)
            ShortMessage.Show("これ以上購入することができません");
        else if (!IsPayable)
            ShortMessage.Show(currencyItemMaster.name + "が足りません");
    }

    [Bound]
    private Node _disable = null!,
        _newBadge = null!;

    /// <summary>The whole card.</summary>
    [Bound]
    private Button _button = null!;

    [Bound]
    private Label _haveNumText = null!,
        _priceText = null!;

    [Bound]
    private ItemIconBase _currencyIcon = null!;

    private ItemMasterVO currencyItemMaster = null!;

    private int Price => _data!.itemMaster.gardenObjectMaster!.price;

    private bool IsPayable => currencyItemMaster.have_num >= Price;

    /// <summary>What has been on show once is not new any more.</summary>
    private static bool IsSeenFirst(string itemCode)
    {
        var seen = ShownData.Instance.building_item_codes_in_shop ??= [];
        if (seen.Contains(itemCode))
            return false;
        seen.Add(itemCode);
        return true;
    }
}
