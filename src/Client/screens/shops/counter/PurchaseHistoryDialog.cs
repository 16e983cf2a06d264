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
        liteScrollContents.Initialize([.. logs.payment_logs.Select(static log => new PurchaseHistoryContent.LogDetailData(log))]);
        updatePageInfo();
    }

    public void ChangePage(bool isNext)
    {
        liteScrollContents.ChangePage(isNext);
        updatePageInfo();
    }

    public void updatePageInfo()
    {
        int page = liteScrollContents.CurrentPageIndex;
        txtPageView.Text = $"{page + 1}/{liteScrollContents.MaxPageNum}";
        txtPageView.Node.Active = liteScrollContents.MaxPageNum > 1;
        objLeftButton.Active = page > 0;
        objRightButton.Active = page < liteScrollContents.MaxPageNum - 1;
    }

    [Bound]
    private LiteScrollContents liteScrollContents = null!;

    [Bound]
    private Label txtPageView = null!;

    [Bound]
    private Node objLeftButton = null!,
        objRightButton = null!;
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

        public DateTime createdAt { get; } = log.created_at.ToDateTime(DateTime.MinValue);
    }

    public override void SetData(BaseContentData data)
    {
        var log = (LogDetailData)data;
        txtItemName.Text = log.name;
        txtDate.Text = log.createdAt.ToString("yyyy年MM月dd日", CultureInfo.InvariantCulture);
        txtId.Text = $"ID：{log.id}";
        txtValue.Initialize(log.currency, log.price);
    }

    [Bound]
    private Label txtItemName = null!,
        txtDate = null!,
        txtId = null!;

    [Bound]
    private PriceTag txtValue = null!;
}
