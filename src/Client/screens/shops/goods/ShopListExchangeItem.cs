using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>Something that costs up to five things at once.</summary>
public sealed class ShopListExchangeItem : ShopListRow
{
    public override void UpdateContent(ShopListItemData itemData)
    {
        base.UpdateContent(itemData);
        prices = [.. ShopExchangeUtli.PricesOf(Goods)];
        for (int i = 0; i < _prices.Count; i++)
        {
            _prices[i].Node.Active = i < prices.Count;
            if (i < prices.Count)
                _prices[i].Initialize(prices[i].Code, prices[i].Price);
        }
        Stamp(lacksOwner: false);
        _body.Opacity = _purchasedMark.Active ? faded : 1;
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
