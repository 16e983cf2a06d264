/*
 * Lets the player choose how often to exchange something and shows a row for each thing that it
 * takes. The picker's callback refreshes the rows, and the decide button sends the chosen count to
 * the shop proxy, whose callback closes the dialog and tells the caller.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>How often something is exchanged, and what that takes of each thing.</summary>
public sealed class BuyItemExchangeDialog : GoodsDialog
{
    /// <param name="afterBuy">Gets how often it was exchanged.</param>
    public void Initialize(ShopItemVO goods, Action<int> afterBuy)
    {
        this.afterBuy = afterBuy;
        int most = ShopExchangeUtli.GetMaxCount(goods);
        Show(goods, most);
        foreach (var (code, price) in ShopExchangeUtli.PricesOf(goods).Where(static price => price.Price > 0))
        {
            var row = Dialogs.New<ExchangeRequireItem>(_requireItemParent);
            row.Initialize(code, price);
            rows.Add(row);
        }
        // Comes after the rows, since the callback goes through them. With 120 possible the picker
        // stops at 50, while Show has had the full 120 and so displays the note about the limit.
        _amount.Initialize(Math.Min(most, MAX_LIMIT_NUM), _ => UpdateLabels());
    }

    /// <summary>What the chosen number takes of each thing.</summary>
    public void UpdateLabels()
    {
        rows.ForEach(row => row.UpdateItemInfo(_amount.Amount));
        _decideButton.Interactable = ShopExchangeUtli.GetMaxCount(_shopItemVO) > 0;
    }

    /// <summary>
    /// Passed on unscaled, unlike in BuyItemDialog, which multiplies a share from 0 to 1 by the
    /// most possible.
    /// </summary>
    public void OnChangeSliderValue(float value) => _amount.Slide(value);

    public void OnClickSliderPlus() => _amount.Step(1);

    public void OnClickSliderMinus() => _amount.Step(-1);

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        int count = _amount.Amount;
        App.proxy.shopProxy.Buy(_shopItemVO, count, _shopItemVO.shop_item_code, () => Finish(count, afterBuy, "交換完了"), exchange: true);
    }

    [Bound]
    private Node _requireItemParent = null!;

    [Bound]
    private Button _decideButton = null!;

    private readonly List<ExchangeRequireItem> rows = [];
    private Action<int> afterBuy = null!;
}
