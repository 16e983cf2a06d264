/*
 * Shows the price of trading for one unit and opens the trade dialog. Init works out from the
 * owned unit and the trade count whether the button can be pressed, and keeps the reason in two
 * flags. ClickWhenDisable reads those flags to choose its message, so Init must run again whenever
 * unit, count or purse change.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.TradeShop;

/// <summary>What the chosen one costs now, and whether he can be had.</summary>
public sealed class TradeShopButton : Component
{
    public void Init(UnitMasterVO master, UnitTradeMasterVO offer, UnitTradeVO? count)
    {
        (this.master, this.offer) = (master, offer);
        _costIcon.ShowWhenLoaded(offer.TradeItemMaster.asset_bundle_icon_path);
        owned = UnitVO.FindByCode(master.code);
        // No record counts as no trades: a limit of 5 leaves 5 without one, and 0 after five
        // trades.
        int left = offer.max_trade_num - (count?.trade_count ?? 0);
        // Looks at the first active ability alone; a unit without one never counts as fully
        // taught.
        levelMaxFlg = owned is not null && First is { } skill && skill.IsMaxLevel(0);
        // The limit binds only for a unit already owned, and gives way to the top level, so at
        // most one flag is set.
        maxCountFlg = !levelMaxFlg && owned is not null && left <= 0;
        _tradeNum.Text = Cost.ToString("N0");
        _balloon.Text =
            owned is null ? $"初回交換 {offer.first_trade_item_num}枚"
            : levelMaxFlg ? "スキルLv Max"
            : $"残り{Math.Max(0, left)}回";
        _button.Interactable = !levelMaxFlg && !maxCountFlg && CanTrade(offer, owned is null);
    }

    /// <param name="isFirst">He would come, and not only teach.</param>
    public static bool CanTrade(UnitTradeMasterVO offer, bool isFirst) => offer.CanPay(isFirst);

    /// <summary>He would come.</summary>
    public void OnClickFirstTime() => Offer(isFirst: true, offer.first_trade_item_num, skillLevel: 0);

    /// <summary>He is there already, and would learn.</summary>
    public void OnClick() => Offer(isFirst: false, offer.default_trade_item_num, First?.level ?? 0);

    /// <summary>
    /// With neither flag set, the price is the one reason left for which Init disables the button.
    /// </summary>
    public void ClickWhenDisable()
    {
        if (levelMaxFlg)
            OnClickMaxLevel();
        else if (maxCountFlg)
            OnClickMaxCount();
        else
            OpenWarningDialog();
    }

    public void OnClickMaxLevel() => Tell("スキルレベルが最大に達しています");

    public void OnClickMaxCount() => Tell("交換可能回数が最大に達しています");

    public void OpenWarningDialog() => Tell("交換の花弁が足りません。\r\n交換の花弁は\r\nウィークリーミッションで手に入ります。");

    [Bound]
    private Label _balloon = null!,
        _tradeNum = null!;

    [Bound]
    private Button _button = null!;

    [Bound]
    private Image _costIcon = null!;

    private UnitMasterVO master = null!;
    private UnitTradeMasterVO offer = null!;
    private UnitVO? owned;
    private bool levelMaxFlg;
    private bool maxCountFlg;

    /// <summary>
    /// Depends on owned, so Init looks the unit up before it shows the cost.
    /// </summary>
    private int Cost => owned is null ? offer.first_trade_item_num : offer.default_trade_item_num;

    private ActiveAbilityVO? First => owned?.active_abilities?.FirstOrDefault();

    private void OnClickTrade()
    {
        if (owned is null)
            OnClickFirstTime();
        else
            OnClick();
    }

    /// <summary>
    /// Checks payment again at the click instead of relying on the button's state from the last
    /// Init.
    /// </summary>
    private void Offer(bool isFirst, int cost, int skillLevel)
    {
        if (CanTrade(offer, isFirst))
            DialogManager.Open(Dialogs.New<TradeUnitDialog>().Init(master, offer, cost, skillLevel));
        else
            OpenWarningDialog();
    }

    private static void Tell(string message) => DialogManager.Open(ConfirmDialog.Build("確認", message, null, "決定"));
}
