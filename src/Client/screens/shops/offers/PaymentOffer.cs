using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.PaymentShop;

/// <summary>What all offers at the counter tell of themselves.</summary>
public abstract class PaymentOffer : Component
{
    /// <summary>Takes it away, with the picture that it may still wait for.</summary>
    public void Dispose()
    {
        _icon.ExpectNothing();
        Node.Destroy();
    }

    /// <summary>Wired to the offer itself.</summary>
    public void OnClick() => onClick();

    [Bound]
    protected Label _numText = null!;

    /// <summary>A bonus of none is not spoken of.</summary>
    protected void Show(PaymentShopVO record, Action onClick)
    {
        this.onClick = onClick;
        _campaign.Active = record.campaign;
        _omakeNumText.Text = record.add_free_point == 0 ? "" : $"＋おまけ {record.add_free_point}";
        _price.Initialize(record.currency_item_code, record.price);
        _icon.ShowWhenLoaded(record.icon_path);
    }

    [Bound]
    private Node _campaign = null!;

    [Bound]
    private Label _omakeNumText = null!;

    [Bound]
    private PriceTag _price = null!;

    [Bound]
    private Image _icon = null!;

    private Action onClick = null!;
}
