using Orvane.Core;
using Orvane.Extensions;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>Something on sale: what it is, how many are left, and until when.</summary>
public abstract class ShopListRow : TableViewCell<ShopListItemData>
{
    public override void UpdateContent(ShopListItemData itemData)
    {
        data = itemData;
        updateVO(itemData.shopItemVO);
    }

    /// <summary>Shows those goods; what a tap does stays.</summary>
    public virtual void updateVO(ShopItemVO goods)
    {
        Goods = goods;
        _goodsIcon.Show(Goods, itemIconSize);
        _nameText.Text = ShownName;
        SetStockText();
        SetResetText();
    }

    /// <summary>The player is asked how many of it he wants.</summary>
    public void Mark(ShopItemVO? goods) => _chosenMark.Active = ReferenceEquals(goods, Goods);

    public void OnClickDetailButton() => data.onClickDetailButton();

    public void SetStockText() => _stockText.Text = Goods.isUnlimitedCount ? "∞" : Goods.GetRemains.ToString("N0");

    public void SetResetText()
    {
        SetResetTime();
        SetLimitTime();
    }

    /// <summary>When the player may have his share again.</summary>
    public void SetResetTime() =>
        _resetText.Text = Goods.GetResetKind switch
        {
            ShopItemVO.ResetKind.DAILY => $"毎日{App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default):H:mm}にリセット",
            ShopItemVO.ResetKind.WEEKLY => "毎週月曜にリセット",
            ShopItemVO.ResetKind.MONTHLY => "毎月1日にリセット",
            _ => "",
        };

    /// <summary>How long the goods stay.</summary>
    public void SetLimitTime() => _limitTimeText.Text = Goods.endAt == DateTime.MaxValue ? "" : Utils.GetRemainingText(Goods.endAt);

    /// <summary>The player has had his share.</summary>
    public bool IsPurchased => !Goods.isPuchaseAvailable;

    protected const float faded = 0.4f;
    protected const string lackingOwner = "対象の闘士が未入手のため購入できません";

    [Bound]
    protected Node _purchasedMark = null!,
        _body = null!;

    [Bound]
    private Node _chosenMark = null!;

    protected ShopListItemData data = null!;

    protected ShopItemVO Goods { get; private set; } = null!;

    protected virtual string ShownName => Goods.goodsName;

    /// <summary>The stamp tells why it can't be had.</summary>
    protected void Stamp(bool lacksOwner)
    {
        _purchasedMark.Active = IsPurchased || lacksOwner;
        _grayOutText.Text = lacksOwner ? "対応闘士を未所持" : "購入済み";
    }

    private const float itemIconSize = 60;

    [Bound]
    private GoodsIcon _goodsIcon = null!;

    [Bound]
    private Label _nameText = null!,
        _stockText = null!,
        _resetText = null!,
        _limitTimeText = null!,
        _grayOutText = null!;
}
