using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Card payments on the web page of a payment service: the server knows how they ended.</summary>
public sealed class SBPSProxy : BaseProxy
{
    public const string EncryptSbpsParamsUrl = "/api/payment_shops/encrypt_sbps_params";
    public const string DisplaySbpsPaymentItemsUrl = "/api/payment_shops/display_sbps_purchased_items";

    public enum PaymentStatus
    {
        PaymentCancel = 304,
        PaymentComplete = 400,
    }

    /// <summary>What is being bought; set by the screen that opens the page.</summary>
    public PaymentShopVO? CurrentPaymentShopVO;

    public List<PaymentShopVO> PaymentShopVOList = [];

    /// <param name="callback">Gets what the page's address tells the service of the purchase.</param>
    public void GetEncryptParams(Action<string> callback) =>
        loader.GetJson<EncryptParamVO>(EncryptSbpsParamsUrl, new Param { ["payment_shop_code"] = CurrentPaymentShopVO?.code }, answer =>
            callback(answer!.encrypted_params)
        );

    /// <summary>Asks how the payment went.</summary>
    /// <param name="statusCallback">It is not complete: gets its status.</param>
    /// <param name="resultCallback">It is complete.</param>
    public void GetSbpsPaymentStatus(Action<int> statusCallback, Action<SbpsPaymentStatusVO> resultCallback) =>
        loader.GetJson<SbpsPaymentStatusVO>(DisplaySbpsPaymentItemsUrl, callback: payment =>
        {
            if (payment!.status == (int)PaymentStatus.PaymentComplete)
                resultCallback(payment);
            else
                statusCallback(payment.status);
        });

    /// <summary>Tells the player that his purchase is complete.</summary>
    /// <param name="isResume">It had been interrupted.</param>
    public void Confirm(SbpsPaymentStatusVO paymentStatusVo, bool isResume, Action? callback)
    {
        AppsFlyerManager.Instance.trackPurchase(CurrentPaymentShopVO, paymentStatusVo.sbps_product_id);
        string message = isResume ? "中断されていた購入を完了しました。" : "購入が完了しました。";
        DialogManager.Open(ConfirmDialog.Build("課金完了", message, callback, "決定"));
    }

    public sealed class EncryptParamVO
    {
        public string encrypted_params = "";
    }

    public sealed class SbpsPaymentStatusVO
    {
        public int status;
        public string payment_shop_code = "";
        public string sbps_product_id = "";
    }
}
