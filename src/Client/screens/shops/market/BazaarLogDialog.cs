/*
 * Shows the past trades of one thing, a row for each, or a note when there are none. The caller
 * fetches the trades and hands them to Initialize; the scroll view passes each to a
 * BazaarLogListItem, which only formats it.
 */
using System.Globalization;
using Orvane.Extensions;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.SceneController;

/// <summary>Who has sold a thing to whom, and for how much.</summary>
public sealed class BazaarLogDialog : DialogBase
{
    public void Initialize(List<MarketLogVO> trades)
    {
        _scrollView.Init(trades, toTop: true);
        // BazaarScreen shows a message instead of opening the dialog when there are no trades, so
        // the note serves other callers.
        _emptyNote.Active = trades.Count == 0;
    }

    [Bound]
    private BazaarLogScrollView _scrollView = null!;

    [Bound]
    private Node _emptyNote = null!;
}

/// <summary>One trade.</summary>
public sealed class BazaarLogListItem : TableViewCell<MarketLogVO>
{
    public override void UpdateContent(MarketLogVO itemData)
    {
        _soldAtText.Text = itemData
            .sold_at.ToDateTime(DateTime.MinValue)
            .ToString(BazaarIndexListItem.TimeFormat, CultureInfo.InvariantCulture);
        _countText.Text = itemData.count.ToString("N0");
        _priceText.Text = itemData.price.ToString("N0");
        // Widened before multiplying: 50,000 pieces at 50,000 come to 2,500,000,000, more than an
        // int can hold.
        _totalPriceText.Text = ((long)itemData.price * itemData.count).ToString("N0");
        _sellerText.Text = itemData.seller_name;
        _buyerText.Text = itemData.buyer_name;
    }

    [Bound]
    private Label _soldAtText = null!,
        _countText = null!,
        _priceText = null!,
        _totalPriceText = null!,
        _sellerText = null!,
        _buyerText = null!;
}
