/*
 * Draws one of the player's own offers, with its name and either the time it went on sale or a
 * sign that it is still waiting. It shares its data class with the rows of other sellers' offers
 * but has no check for the cheapest price, so each of them can be tapped.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.UI;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>Something that the player offers himself.</summary>
public sealed class BazaarMyListItem : TableViewCell<BazaarIndexListItemData>
{
    public override void UpdateContent(BazaarIndexListItemData itemData)
    {
        listItemData = itemData;
        var offer = itemData.marketItem;
        // Decided when the row is drawn: at 12:00 an offer with display_at 12:05 is waiting and
        // has no date, one with 12:00 is on sale. BazaarCancelDialog draws the line at the same
        // moment.
        bool isWaiting = offer.display_at > App.Now;
        _itemIcon.Initialize(offer.item_code, BazaarListItem.ITEM_ICON_SIZE, 0);
        _itemNameText.Text = itemData.itemMaster.name;
        _itemNumText.Text = offer.count.ToString(CultureInfo.InvariantCulture);
        _itemSinglePriceText.Text = offer.price.ToString("N0");
        _itemPriceText.Text = offer.totalPrice.ToString("N0");
        _sellWaitGO.Active = isWaiting;
        _exhibitDateText.Text = isWaiting ? "" : offer.display_at.ToString(BazaarIndexListItem.TimeFormat, CultureInfo.InvariantCulture);
    }

    public void OnClick() => listItemData.onClick();

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _itemNumText = null!,
        _itemSinglePriceText = null!,
        _itemPriceText = null!,
        _exhibitDateText = null!;

    /// <summary>Buyers do not see it yet.</summary>
    [Bound]
    private Node _sellWaitGO = null!;

    private BazaarIndexListItemData listItemData = null!;
}
