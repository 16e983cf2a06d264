using Orvane.VO;

namespace Scenes.PaymentShop;

/// <summary>An offer of 龍玉 alone: how many, what comes on top, and the price. Nothing opens it; players see <see cref="ChargeShop.ChargeGemItem"/>.</summary>
public sealed class PaymentPowerItem : PaymentOffer
{
    public void SetData(PaymentShopVO record, Action onClick)
    {
        Show(record, onClick);
        _numText.Text = $"{record.add_charge_point}";
    }
}
