/*
 * Sends a paid receipt to the server and acts on what comes back. AfterPayment leads to
 * OnAnswered, which sorts replies by status, or to OnUnanswered when the request fails; both can
 * lead through SendAgain to another round. Complete settles the purchase through IAPManager, which
 * must sit on the same node, and Credit then updates the player and the screens. The counter's
 * card and PC routes share the static balance and message methods without sending a receipt here.
 */
using System.Net.NetworkInformation;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Rules.Protocol;
using Scenes.ChargeShop;
using Scenes.Home;

/// <summary>
/// Brings receipts to the game server. A purchase is settled at the store once the server has given a definite answer; until then the store
/// keeps it, and brings it again.
/// </summary>
public sealed class PaymentChecker : Component
{
    /// <summary>
    /// These are compared with the status in server replies. OnPreparePayment reads the answers
    /// given before a payment, OnAnswered those to a receipt; STATUS_LIMIT_PRICE_ERROR is known to
    /// both. A status that OnAnswered doesn't list leaves the purchase unsettled.
    /// </summary>
    public const int STATUS_RESIST = (int)PaymentState.Welcome;
    public const int STATUS_LIMIT_PRICE_ERROR = (int)PaymentState.TooYoung;
    public const int STATUS_MAXIMUM_COUNT_ERROR = (int)PaymentState.HadHisShare;
    public const int PREVIOUS_BRWL_ERROR = (int)PaymentState.Interrupted;
    public const int VANTOR_POINT_DEFICIENCY = 104;
    public const int STATUS_OS_TYPE_DIFFERENCE = 201;
    public const int STATUS_OS_TYPE_ERROR = 202;
    public const int STATUS_SHOP_MASTER_CHECK_ERROR = 301;
    public const int STATUS_SHOP_MASTER_CHECK_SUCCESS = 302;
    public const int STATUS_RECIPT_SERVER_ERROR = 303;
    public const int STATUS_RECIEPT_FAILED = (int)PaymentState.ReceiptFailed;
    public const int STATUS_RECEIPT_SUCCESS = 305;
    public const int STATUS_ADD_POINT_ERROR = 306;
    public const int STATUS_COMPLETE = (int)PaymentState.Complete;

    public void AfterPayment(List<PaymentShopVO> packs, PurchaseDataVO purchase)
    {
        // Every outcome has to see to this veil. OnUnanswered and an unknown status lower it at
        // once, a definite failure when its message is confirmed, and success through
        // RefreshAfterPurchase. A resend leaves it up for the next round.
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        App.proxy.paymentShopProxy.AfterPayment(
            purchase.product.id,
            purchase.receipt,
            purchase.transactionId,
            purchase.signature,
            versionChecker.GetVersion(),
            reply => OnAnswered(packs, purchase, reply),
            _ => OnUnanswered(packs, purchase)
        );
    }

    public void Complete(PurchaseDataVO purchase) => iapManager.Purchased(purchase);

    public static void Confirm(string title, string message, Action? confirmed = null) =>
        DialogManager.Open(ConfirmDialog.Build(title, message, confirmed, "決定"));

    /// <summary>Whoever says no is free to look round the counter again, or to leave it.</summary>
    public static void YesNoConfirm(string title, string message, Action? yes) =>
        DialogManager.Open(YesNoDialog.Build(title, message, yes, ConfirmDialog.CloseChargeShopDialogTapGuard, "決定", "戻る"));

    public void ResetRetryCount() => retryCount = 0;

    /// <summary>
    /// With 3, the first three failed sends offer another try and the fourth asks for a restart.
    /// </summary>
    private const int maxRetryCount = 3;

    private IAPManager iapManager => Get<IAPManager>()!;

    private VersionChecker versionChecker => Get<VersionChecker>()!;

    /// <summary>How many receipts have not reached the server since the game was started.</summary>
    private int retryCount;

    private void OnAnswered(List<PaymentShopVO> packs, PurchaseDataVO purchase, JToken reply)
    {
        int? status = (int?)(reply as JObject)?["status"];
        Utils.Log($"response success result:{reply.ToString(Formatting.None)}");
        switch (status)
        {
            // Settled before it is credited: should Credit throw, the store no longer holds a
            // purchase that the server has completed.
            case STATUS_COMPLETE:
                Complete(purchase);
                Credit(purchase, reply);
                break;
            // Nothing is settled yet, so the same receipt goes out again once the player confirms.
            // These rounds don't count towards maxRetryCount.
            case STATUS_RESIST or STATUS_SHOP_MASTER_CHECK_SUCCESS or STATUS_RECIPT_SERVER_ERROR or STATUS_RECEIPT_SUCCESS:
                Confirm("エラー", $"購入に失敗したため、再度送信します。\nエラーコード:{status}", () => SendAgain(packs, purchase));
                break;
            // The server has refused for good. Settling keeps the store from bringing the purchase
            // again, and no points are added.
            case STATUS_LIMIT_PRICE_ERROR
            or STATUS_OS_TYPE_DIFFERENCE
            or STATUS_OS_TYPE_ERROR
            or STATUS_SHOP_MASTER_CHECK_ERROR
            or STATUS_RECIEPT_FAILED
            or STATUS_ADD_POINT_ERROR:
                Complete(purchase);
                Confirm("エラー", $"購入に失敗しました。\nエラーコード:{status}", HideVeil);
                break;
            default:
                // Nobody knows what has become of it: the player keeps his purchase until somebody does.
                Utils.LogError(
                    status is null ? "[AfterPayment] json parse error not found status" : $"[AfterPayment] unknown status:{status}"
                );
                // Complete is left out on purpose: the store still holds the purchase, and
                // IAPManager hands it on again after its next Initialize.
                HideVeil();
                Confirm("エラー", $"購入を確認できませんでした。アプリの再起動後に、もう一度確認します。\nエラーコード:{status}");
                break;
        }
    }

    private void OnUnanswered(List<PaymentShopVO> packs, PurchaseDataVO purchase)
    {
        Utils.LogWarning("[AfterPayment] response error");
        HideVeil();
        // Being offline is checked first and so uses up no try. The check tells just that some
        // network interface is up, not that the server can be reached.
        if (!NetworkInterface.GetIsNetworkAvailable())
            Confirm("接続エラー", "ネットワーク接続エラーが発生しました。アプリの再起動後に再度、商品を購入する画面に移動してください。");
        else if (++retryCount > maxRetryCount)
            Confirm("送信エラー", "エラーが発生しました。アプリの再起動後に再度、商品を購入する画面に移動してください。");
        else
            YesNoConfirm("送信エラー", "エラーが発生しました。\nもう一度、サーバにレシートを送信しますか？", () =>
                SendAgain(packs, purchase)
            );
    }

    /// <summary>The server wants to be told first; whatever it says to that does not matter.</summary>
    private void SendAgain(List<PaymentShopVO> packs, PurchaseDataVO purchase) =>
        App.proxy.paymentShopProxy.PreparePayment("", AgeVerification.Instance.GetAgeType(), _ => AfterPayment(packs, purchase));

    /// <summary>
    /// The pack is null when it has left the shop since the purchase; the pattern below and
    /// TakeBalance both allow for that.
    /// </summary>
    private static void Credit(PurchaseDataVO purchase, JToken reply)
    {
        var player = App.core.playerVO;
        if (purchase.shopVO is { IsBattlePassPack: true })
            player.UpdateBattlePassBadgeFlag = true;
        AppsFlyerManager.Instance.trackPurchase(purchase.shopVO, purchase.product.id);
        TakeBalance(purchase.shopVO, reply);
        App.proxy.rankUpPackProxy.UpdateRankUpStatus(RefreshHome);
        // The refresh looks for the open counter itself, so it also works when the counter was
        // closed meanwhile.
        Confirm("課金完了", "購入が完了しました。", ChargeShopDialog.RefreshAfterPurchase);
    }

    /// <summary>The goods may have come in an earlier session, and a late payment is taken while nobody looks: the server tells what is left.</summary>
    public static void TakeBalance(PaymentShopVO? pack, JToken reply)
    {
        var player = App.core.playerVO;
        // Without paid_power in the reply, the pack's own points are added instead. With it,
        // free_power and money must be there too, as the casts throw on a missing value.
        if (reply["paid_power"] is not { } paid)
        {
            AddPoints(pack);
            return;
        }
        // The balances are replaced, not added to, so taking the same reply twice changes nothing
        // more.
        player.paid_power = (int)paid;
        player.free_power = (int)reply["free_power"]!;
        player.money = (int)reply["money"]!;
    }

    /// <summary>
    /// Adds to what is there, so it may run once per purchase: 500 paid and 50 free with a pack of
    /// 100 and 20 become 600 and 70. No pack adds nothing.
    /// </summary>
    public static void AddPoints(PaymentShopVO? pack)
    {
        App.core.playerVO.paid_power += pack?.add_charge_point ?? 0;
        App.core.playerVO.free_power += pack?.add_free_point ?? 0;
    }

    private static void RefreshHome()
    {
        // The answer comes later, when the player may be in another scene; the buttons below
        // belong to the home scene.
        if (SceneLoader.Instance.GetCurrentController() is not HomeSceneController scene)
            return;
        var home = scene.Node.GetBelow<HomeManager>();
        if (home == null)
            return;
        home.SetRankUpBtn();
        home.GetMainMenu.UpdateBattlePassIcon(isStart: false);
    }

    private static void HideVeil() => SceneLoader.Instance.HideHTTPConnectionModal();
}
