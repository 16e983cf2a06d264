using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>How many of something the player wants. The goods and his purse stay in sight beside it.</summary>
public abstract class GoodsDialog : DialogBase
{
    public override Action onClickModal => OnClickCancelButton;

    public override bool leavesRestInSight => true;

    public override float modalAlpha => 1;

    public void OnClickCancelButton() => Close();

    protected const int MAX_LIMIT_NUM = 50;

    [Bound]
    protected AmountPicker _amount = null!;

    protected ShopItemVO _shopItemVO = null!;

    /// <param name="possible">How many could be had, were they not limited to so many at a time.</param>
    protected void Show(ShopItemVO goods, int possible)
    {
        _shopItemVO = goods;
        _goodsIcon.Show(goods, itemIconSize);
        _nameText.Text = goods.goodsName;
        _descriptionText.Text = goods.goodsDescription;
        _boxContents.Show(goods.itemMaster);
        _haveNumText.Text = "所持 " + goods.ownedCount.ToString("N0");
        _limitText.Text = $"一度に最大{MAX_LIMIT_NUM}回まで交換できます。";
        _limitText.Node.Active = possible > MAX_LIMIT_NUM;
    }

    /// <summary>The server has handed it over.</summary>
    /// <param name="tellBuyer">Gets how many.</param>
    protected void Finish(int count, Action<int> tellBuyer, string message)
    {
        if (this != null)
            Close();
        tellBuyer(count);
        App.proxy.miniIconProxy.InvisibleShopIcons(_shopItemVO.shop_code, _shopItemVO.item_code, null);
        ShortMessage.Show(message);
        SoundManager.Instance.LoadAndPlaySE(buySE);
    }

    private const int itemIconSize = 92;
    private const string buySE = "se_system_0601";

    [Bound]
    private GoodsIcon _goodsIcon = null!;

    [Bound]
    private BoxContents _boxContents = null!;

    [Bound]
    private Label _nameText = null!,
        _haveNumText = null!,
        _descriptionText = null!,
        _limitText = null!;
}
