using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>How many of something, for the money of the counter.</summary>
public sealed class BuyItemDialog : GoodsDialog
{
    /// <param name="afterBuy">Gets how many were bought.</param>
    /// <param name="afterUnit">Runs when a fighter who was bought has introduced himself.</param>
    public void Initialize(ShopItemVO goods, string currencyCode, Action<int> afterBuy, Action afterUnit)
    {
        (_shopItemVO, this.currencyCode, this.afterBuy, this.afterUnit) = (goods, currencyCode, afterBuy, afterUnit);
        isChangeSoul = goods.isUnit && goods.ownedCount > 0;
        Show(goods, maxBuyCount);
        _unitPrice.Initialize(currencyCode, goods.price);
        _price.Initialize(currencyCode, goods.price);
        _amount.Initialize(maxBuyNum, _ => updateTextLabels());
    }

    /// <summary>The most that can be bought at once.</summary>
    public int maxBuyNum
    {
        get
        {
            if (_shopItemVO.itemMaster is not { } item)
                return Math.Min(maxBuyCount, MAX_LIMIT_NUM);
            if (item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL && UnitVO.FindByCode(item.kind_code) is { } unit)
                // Whoever has learnt all that his other self can teach still grows fonder.
                return unit.isLimitGrade ? 0 : Math.Min(maxBuyCount, MAX_LIMIT_NUM);
            return Math.Min(_shopItemVO.isUnlimitedCount ? Math.Min(maxBuyCount, Room(item)) : maxBuyCount, MAX_LIMIT_NUM);
        }
    }

    /// <summary>How many the player could pay, out of those that are left for him.</summary>
    public int maxBuyCount
    {
        get
        {
            int payable = PriceTag.Times(Currency.have_num, _shopItemVO.price);
            return _shopItemVO.isUnlimitedCount ? payable : Math.Min(_shopItemVO.GetRemains, payable);
        }
    }

    /// <param name="value">The slider's, from 0 to 1: its share of what is possible.</param>
    public void OnValueChanged(float value) => _amount.Slide(value * _amount.Most);

    public void OnClickTicketButton(int step) => _amount.Step(step);

    /// <summary>What all that were chosen cost.</summary>
    public void updateTextLabels() => _price.Show(_amount.Amount);

    /// <summary>Which steps are still possible.</summary>
    public void updateButtonState() => _amount.Choose(_amount.Amount);

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        if (Currency.have_num < _shopItemVO.price)
        {
            ShortMessage.Show("所持金が足りません");
            return;
        }
        int count = _amount.Amount;
        if (count == 0 || _shopItemVO.itemMaster is { kind: (int)ItemMasterVO.ITEM_KIND.MONEY } money && count > Room(money))
        {
            ShortMessage.Show("これ以上所持できません");
            return;
        }
        // The proxy adds the newcomers to the player's own list before it calls back.
        List<UnitVO> kept = [.. App.core.unitVOs];
        App.proxy.shopProxy.Buy(_shopItemVO, count, currencyCode, () =>
        {
            Finish(count, afterBuy, isChangeSoul ? "親愛の欠片に変換されました" : "購入完了");
            if (_shopItemVO.isUnit && UnitVO.FindByCode(_shopItemVO.unit_code) is { } unit)
                Introduce(unit, count, kept);
        });
    }

    /// <summary>What one costs, and all that were chosen.</summary>
    [Bound]
    private PriceTag _unitPrice = null!,
        _price = null!;

    private string currencyCode = "";
    private Action<int> afterBuy = null!;
    private Action afterUnit = null!;

    /// <summary>The player knows the fighter already.</summary>
    private bool isChangeSoul;

    private ItemMasterVO Currency => MasterVO.Instance.ItemMasterDic[currencyCode];

    /// <summary>How many purchases the player still has room for.</summary>
    private int Room(ItemMasterVO item) =>
        (ItemMasterVO.ITEM_KIND)item.kind switch
        {
            ItemMasterVO.ITEM_KIND.WEAPON => int.MaxValue,
            ItemMasterVO.ITEM_KIND.MONEY => Fit(App.core.gameInfoVO.limit_money - item.have_num),
            _ => Fit(int.MaxValue - item.have_num),
        };

    private int Fit(int free) => Math.Max(0, free) / Math.Max(1, _shopItemVO.quantity);

    private void Introduce(UnitVO unit, int count, List<UnitVO> kept)
    {
        var screen = Dialogs.New<UnitGetScreen>();
        screen.raisesSkills = true;
        screen.SetUnitNum(count);
        screen.Initialize([unit], afterUnit, keptUnits: kept);
        ScreenManager.Open(screen, behindHeader: false);
    }
}
