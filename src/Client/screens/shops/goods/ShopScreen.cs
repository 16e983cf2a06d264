using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>One counter: who keeps it, what the player has to pay with, and the goods.</summary>
public sealed partial class ShopScreen : Component
{
    /// <param name="onBuy">Opens what asks how many, with the action that hears how many were bought.</param>
    /// <param name="onDetail">Tells about the thing with that code.</param>
    public void Initialize(ShopMasterVO shop, List<ShopItemVO> goods, Action<ShopItemVO, Action<int>> onBuy, Action<string> onDetail)
    {
        (shopMaster, this.onBuy, this.onDetail) = (shop, onBuy, onDetail);
        // With the screen comes the welcome.
        Node.Active = true;
        bool isEvent = shop.kind == (int)ShopMasterVO.SHOP_KIND.EVENT;
        _timeLeft.Active = isEvent;
        if (isEvent)
            _timeLeftText.Text = "終了まで " + Utils.GetRemainingText(shop.endAt);
        _titleText.Text = shop.name;
        ShowOwner(MasterVO.Instance.NpcMasterDic[shop.owner_code]);
        RefreshCurrency();
        var ordered = goods.OrderBy(static item => item.sort_order).ToList();
        _itemList.Active = !IsExchange;
        _exchangeList.Active = IsExchange;
        _currencyNum.Active = !IsExchange;
        if (IsExchange)
            _exchangeScrollView.Initialize(ordered.ConvertAll(RowOf), fixedPosition: true);
        else
        {
            _currencyIcon.ShowWhenLoaded(shop.currencyItemMaster.asset_bundle_icon_path);
            _itemScrollView.Initialize(ordered.ConvertAll(RowOf), fixedPosition: true);
        }
        if (shop.currency_item_code == daemonCoinCode)
            ExchangeSouls();
    }

    /// <summary>What the player owns has changed: he may afford other goods now, and some may be of no use to him any more.</summary>
    public void updateListItems()
    {
        RefreshCurrency();
        if (IsExchange)
            _exchangeScrollView.UpdateCells();
        else
            _itemScrollView.UpdateCells();
    }

    /// <summary>Shows which of the goods is being bought; none when nothing is.</summary>
    public void Mark(ShopItemVO? goods)
    {
        foreach (var cell in IsExchange ? _exchangeScrollView.Cells : _itemScrollView.Cells)
            ((ShopListRow)cell).Mark(goods);
    }

    public void RefreshCurrency()
    {
        if (!IsExchange)
            _currencyNumText.Text = shopMaster.currencyItemMaster.have_num.ToString("N0");
    }

    /// <summary>Whoever comes back from the market is welcome again.</summary>
    protected override void OnEnabled()
    {
        if (shopMaster is not null)
            Say(shopMaster.welcome_message);
    }

    [Bound]
    private Label _titleText = null!,
        _currencyNumText = null!,
        _timeLeftText = null!;

    [Bound]
    private Node _currencyNum = null!,
        _timeLeft = null!,
        _itemList = null!,
        _exchangeList = null!;

    [Bound]
    private Image _currencyIcon = null!;

    [Bound]
    private ShopItemScrollView _itemScrollView = null!;

    [Bound]
    private ShopExchangeScrollView _exchangeScrollView = null!;

    private ShopMasterVO shopMaster = null!;
    private Action<ShopItemVO, Action<int>> onBuy = null!;
    private Action<string> onDetail = null!;

    private bool IsExchange => ShopMasterVO.IsExchangeShop(shopMaster.kind);

    private ShopListItemData RowOf(ShopItemVO goods) =>
        new()
        {
            shopItemVO = goods,
            currencyCode = shopMaster.currency_item_code,
            onClick = () => onBuy(goods, count => AfterBuy(goods, count)),
            onClickDetailButton = () => ShowDetail(goods),
        };

    /// <summary>A soul is told about by its fighter.</summary>
    private void ShowDetail(ShopItemVO goods)
    {
        if (goods.itemMaster is { } item && item.kind != (int)ItemMasterVO.ITEM_KIND.SOUL)
            onDetail(item.code);
        else if ((goods.unitMaster ?? MasterVO.Instance.UnitMasterDic.Find(goods.itemMaster?.kind_code)) is { } fighter)
            UnitInfoDialog.Show(fighter);
    }

    private void AfterBuy(ShopItemVO goods, int count)
    {
        goods.buy_count += count;
        if (this == null)
            return;
        Say(shopMaster.buy_message);
        // What was paid may be missing elsewhere now.
        updateListItems();
    }
}
