/*
 * Lists past payments in pages. Initialize wraps each log in a LogDetailData and gives them to the
 * scroll contents, which keep the current page; PurchaseHistoryContent writes one such record into
 * its labels. The page number and arrows are read back from the contents, so updatePageInfo must
 * follow each change of page.
 */
using System.Globalization;
using Orvane.Extensions;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.UI;
using Scenes.Shared;

namespace Scenes.ChargeShop;

/// <summary>What the player has bought at the counter, page by page.</summary>
public sealed class PurchaseHistoryDialog : DialogBase
{
    public void Initialize(PaymentShopProxy.PaymentLogsVO logs)
    {
        _liteScrollContents.Initialize([.. logs.payment_logs.Select(static log => new PurchaseHistoryContent.LogDetailData(log))]);
        updatePageInfo();
    }

    public void ChangePage(bool isNext)
    {
        _liteScrollContents.ChangePage(isNext);
        updatePageInfo();
    }

    public void updatePageInfo()
    {
        // The index counts from 0: of three pages, index 0 shows 1/3 with just the right arrow,
        // index 2 shows 3/3 with just the left. A single page has neither.
        int page = _liteScrollContents.CurrentPageIndex;
        _txtPageView.Text = $"{page + 1}/{_liteScrollContents.MaxPageNum}";
        _objLeftButton.Active = page > 0;
        _objRightButton.Active = page < _liteScrollContents.MaxPageNum - 1;
    }

    [Bound]
    private LiteScrollContents _liteScrollContents = null!;

    [Bound]
    private Label _txtPageView = null!;

    [Bound]
    private Node _objLeftButton = null!,
        _objRightButton = null!;
}

/// <summary>One purchase.</summary>
public sealed class PurchaseHistoryContent : LiteScrollContentsParts
{
    public sealed class LogDetailData(PaymentShopProxy.PaymentLogDetail log) : BaseContentData
    {
        public string name => log.name;

        public int price => log.price;

        public string currency => log.currency_item_code;

        public int id => log.sbps_order_id;

        /// <summary>
        /// Parsed once, when the record is made; the other properties read the log each time.
        /// </summary>
        public DateTime createdAt { get; } = log.created_at.ToDateTime(DateTime.MinValue);
    }

    public override void SetData(BaseContentData data)
    {
        // The cast throws on other content, so this row can be used just with lists of
        // LogDetailData.
        var log = (LogDetailData)data;
        _txtItemName.Text = log.name;
        // The invariant culture keeps the year Gregorian, even on a device set to the Japanese era
        // calendar.
        _txtDate.Text = log.createdAt.ToString("yyyy年MM月dd日", CultureInfo.InvariantCulture);
        _txtId.Text = $"ID：{log.id}";
        _txtValue.Initialize(log.currency, log.price);
    }

    [Bound]
    private Label _txtItemName = null!,
        _txtDate = null!,
        _txtId = null!;

    [Bound]
    private PriceTag _txtValue = null!;
}
