using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>How often something is exchanged, and what that takes of each thing.</summary>
public sealed class BuyItemExchangeDialog : DialogBase
{
    public override Action onClickModal => OnClickCancelButton;

    public override bool leavesRestInSight => true;

    public override float modalAlpha => 1;

    /// <param name="afterBuy">Gets how often it was exchanged.</param>
    public void Initialize(ShopItemVO goods, Action<int>? afterBuy)
    {
        (_shopItemVO, this.afterBuy) = (goods, afterBuy);
        _goodsIcon.Show(goods, ITEM_ICON_SIZE);
        _nameText.Text = goods.goodsName;
        _captionText.Text = goods.goodsDescription;
        _haveNumText.Text = "所持 " + goods.ownedCount.ToString("N0");
        foreach (var (code, price) in ShopExchangeUtli.PricesOf(goods).Where(static price => price.Price > 0))
        {
            var row = Dialogs.New<ExchangeRequireItem>(_requireItemParent);
            row.Initialize(code, price);
            rows.Add(row);
        }
        int most = ShopExchangeUtli.GetMaxCount(goods);
        _limitText.Active = most > MAX_LIMIT_NUM;
        _amount.Initialize(Math.Min(most, MAX_LIMIT_NUM), count => rows.ForEach(row => row.UpdateItemInfo(count)));
        _decideButton.Interactable = most > 0;
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        int count = _amount.Amount;
        App.proxy.shopProxy.Buy(
            _shopItemVO,
            count,
            _shopItemVO.shop_item_code,
            () =>
            {
                if (this != null)
                    Close();
                afterBuy?.Invoke(count);
                App.proxy.miniIconProxy.InvisibleShopIcons(_shopItemVO.shop_code, _shopItemVO.item_code, null);
                ShortMessage.Show("交換完了");
                SoundManager.Instance.LoadAndPlaySE(BUY_SE);
            },
            exchange: true
        );
    }

    public void OnClickCancelButton() => Close();

    private const int MAX_LIMIT_NUM = 50;
    private const int ITEM_ICON_SIZE = 92;

    private const string BUY_SE = "se_system_0601";

    [Bound(Below = true)]
    private GoodsIcon _goodsIcon = null!;

    [Bound]
    private Label _nameText = null!,
        _haveNumText = null!,
        _captionText = null!;

    [Bound]
    private Node _requireItemParent = null!,
        _limitText = null!;

    [Bound]
    private AmountPicker _amount = null!;

    [Bound]
    private Button _decideButton = null!;

    private readonly List<ExchangeRequireItem> rows = [];
    private ShopItemVO _shopItemVO = null!;
    private Action<int>? afterBuy;
}
