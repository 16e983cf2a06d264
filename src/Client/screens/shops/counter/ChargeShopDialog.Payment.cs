/*
 * Takes a chosen pack from the player's decision to the end of its payment. OnClickDecideButton
 * asks the server first, and the status it returns either starts one of three routes or shows a
 * refusal. The card route opens a web page and asks for the result when that closes; the PC route
 * gets its result in a callback; the mobile route hands the pack to IAPManager, and the purchase
 * comes back through Paymented and goes on to PaymentChecker. InitPayment must have run before a
 * mobile payment, because it fetches both of those components. LeavePayment undoes the counter's
 * ties when the dialog is destroyed.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Scenes.ChargeShop;

// The three ways to pay: at the store, on the card page, and at the PC store for whoever came from there.
public sealed partial class ChargeShopDialog
{
    /// <summary>
    /// A reply that is no JSON object, or has no status, arrives as null and ends in the default
    /// case of OnPreparePayment.
    /// </summary>
    public void OnClickDecideButton(PaymentShopVO pack) =>
        App.proxy.paymentShopProxy.PreparePayment(pack.code, AgeVerification.Instance.GetAgeType(), reply =>
            OnPreparePayment(pack, (int?)(reply as JObject)?["status"])
        );

    public static void ShowError(string title, string message) => DialogManager.Open(ConfirmDialog.Build(title, message, null, "決定"));

    /// <summary>Something is paid for. What comes from an earlier session is told first.</summary>
    public void Paymented(PurchaseDataVO purchase, bool isPrevious)
    {
        // An earlier purchase is sent once the player has confirmed the message; one begun at this
        // counter is sent at once.
        if (isPrevious)
            DialogManager.Open(ConfirmDialog.Build("確認", "未送信の課金情報を送信します。", () => AfterPayment(purchase), "決定"));
        else
            AfterPayment(purchase);
    }

    public void AfterPayment(PurchaseDataVO purchase) => paymentChecker.AfterPayment(packList, purchase);

    /// <summary>Pays at the PC store.</summary>
    public static void StartPaymentForWindows(PaymentShopVO pack) =>
        VantorSdkWrapper.Instance.BeforeBuyVantorGameContent(() => VantorSdkWrapper.Instance.PaymentVantor(pack.code, reply =>
                {
                    // The price is taken off before TakeBalance, so that balances the reply brings
                    // are written last.
                    App.proxy.inventoryProxy.ReduceItem(pack.currency_item_code, pack.price);
                    PaymentChecker.TakeBalance(pack, reply);
                    PaymentChecker.Confirm("課金完了", "購入が完了しました。", RefreshAfterPurchase);
                }), static () => ShowError("エラー", noStore));

    /// <summary>Asks what has become of a payment on the card page.</summary>
    public void CheckSBPSPaymentStatus() =>
        App.proxy.sbpsProxy.GetSbpsPaymentStatus(
            status =>
            {
                // Both callbacks clear this flag, because StartPaymentForSBPS waits on it and
                // would not end otherwise.
                isSbpsPaymentWait = false;
                if (status == 0)
                    ChangeGuardStatus(false);
                else
                    ShowError($"エラー : {status}", "商品の購入をキャンセルしました。");
            },
            purchase =>
            {
                isSbpsPaymentWait = false;
                var proxy = App.proxy.sbpsProxy;
                // One that was broken off is found when the counter opens again: nothing is chosen then.
                bool isResumed = proxy.CurrentPaymentShopVO is null;
                // This also stores the pack it finds, so isResumed has to be read before it. The
                // pack stays null when its code is no longer on sale; AddPoints then adds nothing.
                var pack = proxy.CurrentPaymentShopVO ??= packList.Find(known => known.code == purchase.payment_shop_code);
                proxy.Confirm(purchase, isResumed, () =>
                {
                    // A resumed payment takes nothing off the inventory here; its points are still
                    // added below.
                    if (pack is not null && !isResumed)
                        App.proxy.inventoryProxy.ReduceItem(pack.currency_item_code, pack.price);
                    PaymentChecker.AddPoints(pack);
                    RefreshAfterPurchase();
                });
            }
        );

    private const string noStore = "ストアとの接続に失敗しました。\n通信環境をご確認のうえ、時間をおいてから再度お試しください。";

    /// <summary>What speaks with the store outlives all scenes: purchases may come in late.</summary>
    private const string billing = "InAppBilling";

    /// <summary>
    /// InitPayment fills these two on the mobile route alone. For card users and in the PC app they
    /// stay null, so code on those routes must not touch them.
    /// </summary>
    private IAPManager iapManager = null!;
    private PaymentChecker paymentChecker = null!;

    /// <summary>The card page is open.</summary>
    private bool isSbpsPaymentWait;

    private Routine? sbpsPaymentCoroutine;

    /// <summary>
    /// Runs when the counter has opened and again with each UpdateShop, so it has to bear being
    /// repeated.
    /// </summary>
    private void InitPayment()
    {
        if (PlayerVO.IsSBPSUser)
        {
            // The choice is emptied before the question goes out, as CheckSBPSPaymentStatus takes
            // an empty choice for a payment broken off earlier. Clearing the flag also releases a
            // routine that still waits on it.
            isSbpsPaymentWait = false;
            (App.proxy.sbpsProxy.CurrentPaymentShopVO, App.proxy.sbpsProxy.PaymentShopVOList) = (null, packList);
            CheckSBPSPaymentStatus();
            return;
        }
        if (VantorSdkWrapper.Instance.IsVantor_APP)
            return;
        var desk = App.Instance!.Node.Find(billing)!;
        (iapManager, paymentChecker) = (desk.Get<IAPManager>()!, desk.Get<PaymentChecker>()!);
        // Each call gives the manager this counter's callbacks and an empty list of begun
        // purchases. What the store reports without a new start counts as previous and reaches
        // Paymented that way.
        iapManager.Initialize(packList, Paymented, ShowError);
    }

    private void LeavePayment()
    {
        sbpsPaymentCoroutine?.Stop();
        var menu = SceneLoader.Instance.globalMenu;
        // Cleared just when it still points here: a newer counter may have put itself in its
        // place.
        if (menu != null && ReferenceEquals(menu.chargeShopDialog, this))
            menu.chargeShopDialog = null;
    }

    private void OnPreparePayment(PaymentShopVO pack, int? status)
    {
        switch (status)
        {
            // Zero alone locks the counter and starts a payment; the other cases show a message
            // and leave the guard as it is.
            case 0:
                SceneLoader.Instance.globalMenu.chargeShopDialog = this;
                ChangeGuardStatus(true);
                StartPayment(pack);
                break;
            case PaymentChecker.STATUS_LIMIT_PRICE_ERROR:
                RefuseForAge();
                break;
            case PaymentChecker.STATUS_MAXIMUM_COUNT_ERROR:
                ShowError("エラー", "購入回数の上限を超えているため、このアイテムを購入できません。");
                break;
            case PaymentChecker.PREVIOUS_BRWL_ERROR:
                // The interrupted payment is cancelled and no new one begins here: the player has
                // to decide again.
                App.proxy.brimwellConnectProxy.BrimwellPurchaseCancel(null);
                ShowError("エラー", "前回、決済がエラーで中断されていました。再度、試してください");
                break;
            default:
                ShowError("エラー", "サーバからの応答が正しくありません。運営サポートに問い合わせてください。");
                break;
        }
    }

    private static void RefuseForAge() => ShowError("エラー", "年齢制限のため、このアイテムを購入できません。");

    private void StartPayment(PaymentShopVO pack)
    {
        // The order of these checks must match InitPayment. If a player reached the mobile branch
        // here but not there, iapManager would still be null.
        if (PlayerVO.IsSBPSUser)
            sbpsPaymentCoroutine = StartRoutine(StartPaymentForSBPS(pack));
        else if (VantorSdkWrapper.Instance.IsVantor_APP)
            StartPaymentForWindows(pack);
        else
            StartPaymentForMobile(pack);
    }

    private void StartPaymentForMobile(PaymentShopVO pack)
    {
        Utils.Log("StartPaymentForMobile");
        // The store opens in its own time after InitPayment, so a quick player can get here before
        // it has answered.
        if (iapManager.Initialized)
            iapManager.StartPayment(pack);
        else
            ShowError("エラー", noStore);
    }

    private IEnumerator<Wait> StartPaymentForSBPS(PaymentShopVO pack)
    {
        Utils.Log("SBPSによる購入処理の開始");
        string? order = null;
        bool isRefused = false;
        // Set before the page opens, so that the status check knows this payment as one begun now
        // and not as a resumed one.
        App.proxy.sbpsProxy.CurrentPaymentShopVO = pack;
        App.proxy.sbpsProxy.GetEncryptParams(told => order = told, () => isRefused = true);
        // Refusal needs its own flag: order stays null then, and waiting for it alone would go on
        // for ever.
        yield return Wait.Until(() => order is not null || isRefused);
        if (order is null)
            yield break;
        // Raised before the page is shown, since closing the page runs the check that lowers it.
        // Raised afterwards, it could miss that and stay up.
        isSbpsPaymentWait = true;
        App.webView.OnCloseCallback = CheckSBPSPaymentStatus;
        // Both values are escaped because a character such as & would otherwise end the parameter
        // early.
        App.webView.Show(
            $"{App.serverConfig.apiHost}/api/payment_shops/connect_to_sbps?display_id={Uri.EscapeDataString(App.core.playerVO.display_id)}"
                + $"&payment_shop_code={Uri.EscapeDataString(order)}",
            "決済確認"
        );
        yield return Wait.Until(() => !isSbpsPaymentWait);
    }
}
