/*
 * Draws one offer in the list of a thing's offers and decides whether a tap on it may lead to
 * buying. The list builds a BazaarIndexListItemData for each offer, with the price comparison
 * already made; the cell shows it, and OnClick either passes the tap on or explains why not.
 */
using System.Globalization;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>
/// The player's own offers use this data too. They leave leastPrice at false, which
/// BazaarMyListItem does not read.
/// </summary>
public sealed class BazaarIndexListItemData
{
    public required MarketItemVO marketItem;
    public required Action onClick;

    /// <summary>Nobody asks less for one.</summary>
    public bool leastPrice;

    public ItemMasterVO itemMaster => MasterVO.Instance.ItemMasterDic[marketItem.item_code];
}

/// <summary>What one seller asks for a thing. Only the cheapest can be bought.</summary>
public sealed class BazaarIndexListItem : TableViewCell<BazaarIndexListItemData>
{
    /// <summary>How the market writes its times.</summary>
    public const string TimeFormat = "yyyy/MM/dd HH:mm";

    public override void UpdateContent(BazaarIndexListItemData itemData)
    {
        listItemData = itemData;
        var offer = itemData.marketItem;
        // The icon gets 0 where the dialogs pass the offer's count; here the count has a label of
        // its own.
        _itemIcon.Initialize(offer.item_code, BazaarListItem.ITEM_ICON_SIZE, 0);
        _itemNumText.Text = offer.count.ToString(CultureInfo.InvariantCulture);
        _itemSinglePriceText.Text = offer.price.ToString("N0");
        _itemPriceText.Text = offer.totalPrice.ToString("N0");
        _sellerNameText.Text = offer.seller_name;
        // The invariant culture keeps the slashes and colons of TimeFormat, which .NET would
        // otherwise replace with the separators of the user's culture.
        _exhibitDateText.Text = offer.display_at.ToString(TimeFormat, CultureInfo.InvariantCulture);
        _notLeastPriceGO.Active = !itemData.leastPrice;
    }

    public void OnClick()
    {
        // The cover itself is the state that is asked, so whatever shows or hides it also decides
        // whether the row can be bought from.
        if (_notLeastPriceGO.Active)
            ShortMessage.Show("単価の一番安い物のみ購入することができます");
        else
            listItemData.onClick();
    }

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNumText = null!,
        _itemSinglePriceText = null!,
        _itemPriceText = null!,
        _sellerNameText = null!,
        _exhibitDateText = null!;

    [Bound]
    private Node _notLeastPriceGO = null!;

    private BazaarIndexListItemData listItemData = null!;
}
