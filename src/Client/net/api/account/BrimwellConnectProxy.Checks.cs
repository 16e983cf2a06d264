using Newtonsoft.Json.Linq;
using Orvane.Util;

namespace Orvane.Proxy;

// Purchases and words, as the publisher sees them.
public sealed partial class BrimwellConnectProxy
{
    /// <summary>Asks for receipts that have not been dealt with.</summary>
    public void SettlementCommonProcessAPI(Action? onComplete) =>
        loader.PostJSON("/api/settlement_common_process/get_untreated_receipt.json", callback: reply =>
        {
            Utils.Log(reply);
            onComplete?.Invoke();
        });

    /// <summary>Has a receipt checked; the balance that comes back goes into the log.</summary>
    public void PaymentInfoAPI(string productID, string receipt, string transactionID) =>
        loader.PostJSON(
            receiptVerification,
            new JObject
            {
                ["product_id"] = productID,
                ["receipt"] = receipt,
                ["transaction_id"] = transactionID,
                ["platformId"] = "android",
                ["signature"] = "signature",
            },
            LogBalance
        );

    /// <summary>Sends a record that only tests the way.</summary>
    /// <param name="onComplete">Runs at once: it does not wait for the answer.</param>
    public void PurchaseRegistrationAPI(Action? onComplete)
    {
        loader.PostJSON(
            receiptVerification,
            new JObject
            {
                ["type"] = "credit",
                ["receipt"] = new string('r', 51),
                ["platformId"] = "android",
                ["signature"] = new string('s', 26),
            },
            reply =>
            {
                if (IsEmpty(reply))
                    Utils.Log("送られてきた情報が空です");
            }
        );
        onComplete?.Invoke();
    }

    /// <param name="onComplete">Hears whether the word may be used.</param>
    public void NGWordCheck(string word, Action<bool>? onComplete) =>
        loader.PostJSON("/api/ng_word_checkers/ng_word_check.json", new JObject { ["data"] = word }, reply =>
        {
            if (IsMissing(reply, "valid", out var valid))
                return;
            bool passes = bool.Parse(valid.ToString());
            onComplete?.Invoke(passes);
        });

    /// <param name="onComplete">Gets the level of the sanction that returned purchases have brought.</param>
    public void VoidedPurchaseCheck(Action<int>? onComplete) =>
        loader.PostJSON("/api/voided_purchases/voided_purchase_check.json", callback: reply =>
        {
            if (IsMissing(reply, "voidedStatus", out var status))
                return;
            int level = int.Parse(status.ToString());
            onComplete?.Invoke(level);
        });

    /// <summary>Ends a purchase that was interrupted.</summary>
    public void BrimwellPurchaseCancel(Action? onComplete) =>
        loader.PostJSON("/api/receipt_verifications/brimwell_purchase_cancel.json", callback: _ => onComplete?.Invoke());

    private const string receiptVerification = "/api/receipt_verifications/receipt_verification.json";

    private static bool IsMissing(JToken reply, string key, out JToken value)
    {
        if (IsEmpty(reply))
            Utils.LogError("値が返ってきていません");
        value = IsEmpty(reply) ? JValue.CreateNull() : reply[key] ?? JValue.CreateNull();
        return !Given(value);
    }

    private static void LogBalance(JToken reply)
    {
        Utils.Log(reply);
        if (IsEmpty(reply))
        {
            Utils.LogError("値がありません");
            return;
        }
        if (reply["balance"] is not JObject balance)
            return;
        foreach (var (_, purse) in balance)
        foreach (var (key, value) in (JObject)purse!)
            Utils.Log($"Key : {key}   Value:{value}");
    }
}
