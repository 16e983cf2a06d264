/*
 * Offers an owned item or weapon for sale on the market. Initialize has to run first, since it
 * sets the item, the callbacks and the digit array that the handlers read. Wheel clicks go through
 * Turn and changes of quantity through _sellNum; both lead to ShowNumbers, which writes the wheels
 * and the total anew. OnClickSellButton asks the proxy to sell either an amount of the item or one
 * weapon by its id, and hands over Finish to run afterwards.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>Offering something on the market: how many, and a price set wheel by wheel.</summary>
public sealed class BazaarSellDialog : DialogBase
{
    /// <param name="minimum">What the cheapest asks now; 0 when nobody offers it.</param>
    public void Initialize(string itemCode, int minimum, Action sold, Action onClickShowLog)
    {
        (sellCallback, this.onClickShowLog) = (sold, onClickShowLog);
        itemMasterVO = MasterVO.Instance.ItemMasterDic[itemCode];
        singlePriceCounterNumArray = new int[_singlePriceCounterTextList.Count];
        _minimumText.Text = $"<現在の最安値:{minimum:N0}>".Untagged();
        // Takes the lowest price apart, ones first: 1250 on four wheels is stored as 0, 5, 2, 1.
        // Digits beyond the last wheel are dropped, so 12345 would start as 2345. A minimum of 0
        // leaves all wheels at 0, which OnClickSellButton refuses.
        for (int digit = 0; digit < singlePriceCounterNumArray.Length; digit++, minimum /= 10)
            singlePriceCounterNumArray[digit] = minimum % 10;
        _itemIcon.Initialize(itemCode, _itemIcon.Node.Width, itemNum: 0);
        _itemNameText.Text = itemMasterVO.name;
        _itemHaveNumText.Text = itemMasterVO.have_num_in_bazaar.ToString("N0");
        _sellPriceIcon.ShowWhenLoaded(MarketItemVO.GetCurrencyMaster(itemCode).asset_bundle_icon_path);
        // Comes after the digits are filled, because the callback reads them. A weapon is sold
        // singly by its id, so its amount is 1 and the picker is hidden.
        _sellNum.Initialize(IsWeapon ? 1 : itemMasterVO.have_num_in_bazaar, _ => ShowNumbers());
        _sellNum.Node.Active = !IsWeapon;
    }

    public void OnClickChangeQuantityButton(int step) => _sellNum.Step(step);

    /// <summary>For one, as the wheels stand.</summary>
    public int singlePrice => singlePriceCounterNumArray.Reverse().Aggregate(0, static (price, digit) => price * 10 + digit);

    /// <summary>Wired to the wheels, with their places: 0 for the ones. They turn past 9 without moving their neighbours.</summary>
    public void OnClickUpPriceButton(int place) => Turn(place, 1);

    /// <summary>
    /// Nine steps up are one step down on a wheel of ten: 3 becomes 12 % 10 = 2, and 0 becomes 9.
    /// Adding -1 instead would give -1 at 0, as C# keeps the sign of a remainder.
    /// </summary>
    public void OnClickDownPriceButton(int place) => Turn(place, 9);

    public void OnClickSellButton()
    {
        if (mode != Mode.Opened)
            return;
        if (singlePrice == 0)
            ShortMessage.Show("価格を設定してください");
        else if (!IsWeapon)
            App.proxy.bazaarProxy.SellItem(itemMasterVO.code, _sellNum.Amount, singlePrice, Finish);
        else if (FreeWeapon() is { } weapon)
            App.proxy.bazaarProxy.SellWeapon(weapon.id, singlePrice, Finish);
        else
        {
            ShortMessage.Show("出品可能な装備が存在しません");
            Close();
        }
    }

    public void OnClickShowLogButton() => onClickShowLog();

    public void OnClickCancelButton() => Close();

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _itemHaveNumText = null!,
        _minimumText = null!,
        _sellPriceText = null!;

    [Bound]
    private Image _sellPriceIcon = null!;

    [Bound]
    private AmountPicker _sellNum = null!;

    /// <summary>The digits of the price, beginning with the ones.</summary>
    [Bound]
    private List<Label> _singlePriceCounterTextList = null!;

    private int[] singlePriceCounterNumArray = [];
    private ItemMasterVO itemMasterVO = null!;
    private Action sellCallback = null!;
    private Action onClickShowLog = null!;

    private bool IsWeapon => itemMasterVO.kind == (int)ItemMasterVO.ITEM_KIND.WEAPON;

    /// <summary>One that a fighter has in his set comes last.</summary>
    private WeaponVO? FreeWeapon()
    {
        // False sorts before true, so MinBy prefers a weapon that is in no set. With no candidate
        // the result is null, and the sell button reports that and closes.
        var inSets = App.core.unitVOs.SelectMany(static unit => unit.weapon_presets).Select(static preset => preset.weapon_id).ToHashSet();
        return App
            .core.playerVO.weapons.Where(weapon => weapon.weapon_code == itemMasterVO.kind_code && weapon.MayBeOffered)
            .MinBy(weapon => inSets.Contains(weapon.id));
    }

    private void Turn(int place, int by)
    {
        singlePriceCounterNumArray[place] = (singlePriceCounterNumArray[place] + by) % 10;
        ShowNumbers();
    }

    private void ShowNumbers()
    {
        for (int place = 0; place < singlePriceCounterNumArray.Length; place++)
            _singlePriceCounterTextList[place].Text = singlePriceCounterNumArray[place].ToString(CultureInfo.InvariantCulture);
        // Widened before multiplying: 300 pieces at 9,999,999 make 2,999,999,700, more than an int
        // holds.
        _sellPriceText.Text = ((long)_sellNum.Amount * singlePrice).ToString("N0");
    }

    private void Finish()
    {
        ShortMessage.Show("出品しました。出品が購入所に反映されるには一定時間かかります。");
        // The dialog may be gone when the sale is done. Only Close is skipped then; the message
        // and the caller's callback still follow.
        if (this != null)
            Close();
        sellCallback();
    }
}
