using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;

namespace Orvane.Proxy;

/// <summary>Payment on the card page, which opens in a window of the web.</summary>
public sealed class SBPSProxy : BaseProxy
{
    public enum PaymentStatus
    {
        PaymentCancel = (int)PaymentState.ReceiptFailed,
        PaymentComplete = (int)PaymentState.Complete,
    }

    public const string EncryptSbpsParamsUrl = "/api/payment_shops/encrypt_sbps_params";
    public const string DisplaySbpsPaymentItemsUrl = "/api/payment_shops/display_sbps_purchased_items";

    /// <summary>What is being paid for; none before the player has chosen.</summary>
    public PaymentShopVO? CurrentPaymentShopVO;

    public List<PaymentShopVO> PaymentShopVOList = [];

    /// <summary>Asks what the page's address has to say of the current pack.</summary>
    public void GetEncryptParams(Action<string> callback, Action? refused = null) =>
        loader.GetJSON(
            EncryptSbpsParamsUrl,
            new Param { ["payment_shop_code"] = CurrentPaymentShopVO!.code },
            reply =>
            {
                Required(reply, "encrypted_params");
                callback(BuildVO<EncryptParamVO>(reply).encrypted_params);
            },
            TellAndTakeBack(refused)
        );

    /// <param name="status">Nothing was paid; 0 when nothing was tried either.</param>
    /// <param name="finished">A payment has come through since the last question.</param>
    public void GetSbpsPaymentStatus(Action<int> status, Action<SbpsPaymentStatusVO> finished) =>
        loader.GetJSON(DisplaySbpsPaymentItemsUrl, callback: reply =>
        {
            var purchase = BuildVO<SbpsPaymentStatusVO>(reply);
            if (purchase.status == (int)PaymentStatus.PaymentComplete)
                finished(purchase);
            else
                status(purchase.status);
        });

    /// <param name="resumed">It had been broken off.</param>
    public void Confirm(SbpsPaymentStatusVO purchase, bool resumed, Action? callback)
    {
        AppsFlyerManager.Instance.trackPurchase(CurrentPaymentShopVO, purchase.sbps_product_id);
        DialogManager.Open(
            ConfirmDialog.Build("課金完了", resumed ? "中断されていた購入を完了しました。" : "購入が完了しました。", callback, "決定")
        );
    }

    /// <summary>What the card page's address says of a pack, for nobody else to read.</summary>
    public sealed class EncryptParamVO
    {
        public string encrypted_params;
    }

    /// <summary>A payment on the card page, and what has become of it.</summary>
    public sealed class SbpsPaymentStatusVO
    {
        public int status;
        public string payment_shop_code;
        public string sbps_product_id;
    }
}
