/*
 * Lets the player choose how many of one offer to buy, shows the price with the market's tax, and
 * sends the purchase. Initialize fills the labels and keeps the offer and callbacks, so it has to
 * run before a button is used. The picker is given the price tag's Show, which lets the price
 * follow the amount; the buy button then asks the tag whether it can be paid and the picker how
 * many are wanted. Both answers, bought and refused, end in Finish.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>Buying from another player: how many, and what it comes to with the market's share.</summary>
public sealed class BazaarBuyDialog : DialogBase
{
    /// <param name="refused">Somebody else was faster, or the offer is gone.</param>
    public void Initialize(MarketItemVO marketItem, Action bought, Action refused, Action onClickShowLog)
    {
        (this.marketItem, buyCallback, buyErrorCallback, this.onClickShowLog) = (marketItem, bought, refused, onClickShowLog);
        var item = MasterVO.Instance.ItemMasterDic[marketItem.item_code];
        var currency = marketItem.currencyMaster;
        int tax = App.core.gameInfoVO.market_tax;
        _itemIcon.Initialize(marketItem.item_code, _itemIcon.Node.Width, marketItem.count);
        _itemNameText.Text = item.name;
        _singlePriceText.Text = marketItem.price.ToString("N0");
        _priceText.Text = marketItem.totalPrice.ToString("N0");
        _bazaarMarginText.Text = $"＋手数料{tax}%";
        _cost.Initialize(currency.code, marketItem.price, tax: tax);
        // One can always be looked at; the sheet says what is missing.
        int most = Math.Max(1, Math.Min(marketItem.count, PriceTag.Times(currency.have_num, marketItem.price)));
        // With 10 on offer and Times giving 3, most is 3; with Times giving 0 it is still 1.
        // Weapons need this call too, though their picker is hidden below, because the purchase
        // reads its amount from here.
        _buyNum.Initialize(most, _cost.Show);
        _buyNum.Node.Active = item.kind != (int)ItemMasterVO.ITEM_KIND.WEAPON;
    }

    public void OnClickChangeQuantityButton(int step) => _buyNum.Step(step);

    public void OnClickBuyButton()
    {
        if (mode != Mode.Opened)
            return;
        // The picker allows one even to a player who cannot pay for it, so this is checked before
        // anything is sent.
        if (!_cost.IsPayable)
        {
            ShortMessage.Show("所持金が足りません");
            return;
        }
        App.proxy.bazaarProxy.Buy(marketItem, _buyNum.Amount, () => Finish(buyCallback), () => Finish(buyErrorCallback));
    }

    public void OnClickShowLogButton() => onClickShowLog();

    public void OnClickCancelButton() => Close();

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _singlePriceText = null!,
        _priceText = null!,
        _bazaarMarginText = null!;

    [Bound]
    private AmountPicker _buyNum = null!;

    [Bound]
    private PriceTag _cost = null!;

    private MarketItemVO marketItem = null!;
    private Action buyCallback = null!;
    private Action buyErrorCallback = null!;
    private Action onClickShowLog = null!;

    private void Finish(Action then)
    {
        // The dialog may be gone when the answer comes. Only closing is skipped then: the callback
        // still runs and must check for itself what is left.
        if (this != null)
            Close();
        then();
    }
}
