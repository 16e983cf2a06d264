/*
 * Heads the market with either the player's two currencies or the number of his offers against the
 * most he may have. The owner switches between the two and pushes the numbers in through SetNum
 * and SetSellNum; nothing here refreshes by itself. The plus button raises the limit: it checks
 * the price, asks for confirmation, and has the proxy expand it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>What the player has to pay with on the market, or how much he offers there and could offer.</summary>
public sealed class BazaarCoinListModule : Component
{
    public void SetSelectedCurrency(bool isMana)
    {
        _manaValue.Show(isMana);
        _coinValue.Show(!isMana);
    }

    /// <param name="dispCurrency">Otherwise the number of offers.</param>
    public void DispCurrencyOrSellNum(bool dispCurrency)
    {
        _currencyParent.Active = dispCurrency;
        _sellNumParent.Active = !dispCurrency;
    }

    public void SetNum()
    {
        var items = MasterVO.Instance.ItemMasterDic;
        _manaValue.Text = items[MarketItemVO.BAZAAR_MANA_CODE].have_num.ToString("N0");
        _coinValue.Text = items[MarketItemVO.BAZAAR_COIN_CODE].have_num.ToString("N0");
    }

    public void SetSellNum(int number)
    {
        // Kept so that Expand can write the label again with the same count once the limit has
        // changed.
        currentSellNum = number;
        // The limit is read anew at each call: 3 offers of 5 read 3/5, and 3/10 after the limit
        // has grown by 5.
        _sellNumText.Text = $"出品数{number}/{App.core.playerVO.max_market_item_count}";
    }

    /// <summary>Room for more offers at a time is had for premium currency.</summary>
    public void OnClickSellNumPlusButton()
    {
        var rules = App.core.gameInfoVO;
        var currency = MasterVO.Instance.item_masters.First(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.POWER);
        int price = rules.point_to_expand_market_item_count;
        // Having exactly the price is enough. Whoever has less gets a message and never sees the
        // question.
        if (currency.have_num < price)
        {
            ShortMessage.Show($"最大同時出品数の拡張には{price}の{currency.name}が必要です");
            return;
        }
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                $"{currency.name}を{price}個消費して、最大同時出品数の上限を{rules.market_item_count_to_be_expanded}拡張しますか？",
                Expand,
                null,
                "決定",
                "戻る",
                isFinal: true
            )
        );
    }

    [Bound]
    private Node _currencyParent = null!,
        _sellNumParent = null!;

    [Bound]
    private BazaarCoinValue _manaValue = null!,
        _coinValue = null!;

    [Bound]
    private Label _sellNumText = null!;

    private int currentSellNum;

    private void Expand() =>
        App.proxy.bazaarProxy.Expand(() =>
        {
            // The message appears even if the player has left the market meanwhile; only the label
            // needs this component to be there still.
            ShortMessage.Show("最大同時出品数を拡張しました");
            if (this != null)
                SetSellNum(currentSellNum);
        });
}
