using System.Text.Json;

namespace Orvane.VO;

/// <summary>A paid purchase, with what the server needs to check it.</summary>
public class PurchaseDataVO
{
    public StoreProduct product;

    /// <summary>None when the pack has left the shop since it was paid for.</summary>
    public PaymentShopVO? shopVO;

    public string transactionId => product.transactionID;

    public string receipt => product.receipt;

    /// <summary>The signed part of the receipt, a JSON text without blanks.</summary>
    public string payload
    {
        get
        {
            using var document = JsonDocument.Parse(receipt);
            return document.RootElement.GetProperty("Payload").ToString().Replace(" ", "");
        }
    }

    /// <summary>Empty where the payload has none.</summary>
    public string signature
    {
        get
        {
            using var document = JsonDocument.Parse(payload);
            var signature = "";
            foreach (var member in document.RootElement.EnumerateObject())
                if (member.Name is "this" or "signature")
                    signature = member.Value.ToString();
            return signature;
        }
    }
}
