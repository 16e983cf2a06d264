using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Payment on the card page, which opens in a window of the web.</summary>
public sealed class SBPSProxy : BaseProxy
{
    /// <summary>What is being paid for; none before the player has chosen.</summary>
    public PaymentShopVO? CurrentPaymentShopVO;

    public List<PaymentShopVO> PaymentShopVOList = [];

    /// <summary>Asks what the page's address has to say of the current pack.</summary>
    public void GetEncryptParams(Action<string> callback, Action refused) =>
        loader.GetJSON(
            "/api/payment_shops/encrypt_sbps_params",
            new Param { ["payment_shop_code"] = CurrentPaymentShopVO!.code },
            reply => callback(Required(reply, "encrypted_params").ToString()),
            request =>
            {
                AppLoader.Print(
                    "エラー",
                    ReasonOf(request, otherwise: "サーバからの応答が正しくありません。運営サポートに問い合わせてください。")
                );
                refused();
            }
        );

    /// <param name="status">Nothing was paid; 0 when nothing was tried either.</param>
    /// <param name="finished">A payment has come through since the last question.</param>
    public void GetSbpsPaymentStatus(Action<int> status, Action<SBPSPurchaseVO> finished) =>
        loader.GetJSON("/api/payment_shops/display_sbps_purchased_items", callback: reply =>
        {
            var purchase = BuildVO<SBPSPurchaseVO>(reply);
            if (purchase.status == completed)
                finished(purchase);
            else
                status(purchase.status);
        });

    /// <param name="resumed">It had been broken off.</param>
    public void Confirm(SBPSPurchaseVO purchase, bool resumed, Action? callback)
    {
        AppsFlyerManager.Instance.trackPurchase(CurrentPaymentShopVO, purchase.sbps_product_id);
        DialogManager.Open(
            ConfirmDialog.Build("課金完了", resumed ? "中断されていた購入を完了しました。" : "購入が完了しました。", callback, "決定")
        );
    }

    private const int completed = 400;
}

/// <summary>A finished payment of the card page.</summary>
public sealed class SBPSPurchaseVO
{
    public int status;
    public string payment_shop_code;
    public string sbps_product_id;
}
