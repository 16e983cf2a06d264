using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>Something that costs up to five things at once.</summary>
public sealed class ShopListExchangeItem : ShopListRow
{
    /// <summary>A row that stands outside the list.</summary>
    public void Initialize(ShopItemVO goods, Action onClick, Action onClickDetailButton) =>
        UpdateContent(
            new()
            {
                shopItemVO = goods,
                currencyCode = "",
                onClick = onClick,
                onClickDetailButton = onClickDetailButton,
            }
        );

    public override void updateVO(ShopItemVO goods)
    {
        base.updateVO(goods);
        prices = [.. ShopExchangeUtli.PricesOf(goods)];
        for (int i = 0; i < _prices.Count; i++)
        {
            _prices[i].Node.Active = i < prices.Count;
            if (i < prices.Count)
                _prices[i].Initialize(prices[i].Code, prices[i].Price);
        }
        Stamp(lacksOwner: false);
        _body.Opacity = _purchasedMark.Active ? faded : 1;
    }

    /// <summary>The player has more or less of what is asked for.</summary>
    public void UpdateSubItemInfo()
    {
        for (int i = 0; i < prices.Count; i++)
            _prices[i].Show(1);
    }

    public void OnClick()
    {
        if (IsPurchased)
            ShortMessage.Show("購入済みです");
        else if (ShopExchangeUtli.GetMaxCount(Goods) < 1)
            ShortMessage.Show("アイテムが不足しています");
        else
            data.onClick();
    }

    /// <summary>Wired to the prices, which tell about what is asked for.</summary>
    public void OnClickPrice(int place)
    {
        if (MasterVO.Instance.ItemMasterDic.ContainsKey(prices[place].Code))
            DialogManager.OpenItemDetailDialog(prices[place].Code, createFirstModa: true);
    }

    [Bound]
    private List<PriceTag> _prices = [];

    private List<(string Code, int Price)> prices = [];
}
