/*
 * Shows one of the player's own offers and takes it off the market when he confirms. Initialize
 * fills the labels from the offer and keeps the callback. The confirm button hands the offer to
 * the proxy, and the dialog stays open until the answer comes, which closes it and tells the
 * caller.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;
using Scenes.Shop;

namespace Orvane.SceneController;

/// <summary>Taking an offer of one's own back.</summary>
public sealed class BazaarCancelDialog : DialogBase
{
    public void Initialize(MarketItemVO marketItem, Action cancelled)
    {
        (this.marketItem, cancelCallback) = (marketItem, cancelled);
        var item = MasterVO.Instance.ItemMasterDic[marketItem.item_code];
        _itemIcon.Initialize(marketItem.item_code, _itemIcon.Node.Width, marketItem.count);
        _itemNameText.Text = item.name;
        _itemHaveNumText.Text = item.have_num_in_bazaar.ToString("N0");
        _singlePriceText.Text = marketItem.price.ToString("N0");
        _priceText.Text = marketItem.totalPrice.ToString("N0");
        foreach (var icon in _currencyIcons)
            icon.ShowWhenLoaded(marketItem.currencyMaster.asset_bundle_icon_path);
        // Judged once, when the dialog is filled: at 12:00 an offer with display_at 12:05 reads as
        // still being prepared, while one with 12:00 shows its date.
        _createdAtText.Text =
            marketItem.display_at <= App.Now
                ? "出品日時 " + marketItem.display_at.ToString(BazaarIndexListItem.TimeFormat, CultureInfo.InvariantCulture)
                : "出品準備中";
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        App.proxy.bazaarProxy.Cancel(marketItem, () =>
        {
            // The dialog may be gone by now. The caller hears of it all the same, since his list
            // still holds the offer.
            if (this != null)
                Close();
            cancelCallback();
        });
    }

    public void OnClickCancelButton() => Close();

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _itemHaveNumText = null!,
        _singlePriceText = null!,
        _priceText = null!,
        _createdAtText = null!;

    [Bound]
    private List<Image> _currencyIcons = [];

    private MarketItemVO marketItem = null!;
    private Action cancelCallback = null!;
}
