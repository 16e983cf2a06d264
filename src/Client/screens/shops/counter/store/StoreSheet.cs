/*
 * Shows a product's title and price and passes the player's answer to one of two callbacks: the
 * pay button runs the first, while the cancel button and a tap on the modal run the second.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.ChargeShop;

/// <summary>The store's own question before it takes a payment.</summary>
public sealed class StoreSheet : DialogBase
{
    public void Initialize(StoreProduct product, Action paid, Action cancelled)
    {
        _productText.Text = product.title;
        _price.Initialize(product.currencyItemCode, product.price);
        // The price tag must have its price first, because the button follows what the tag says of
        // it.
        _payButton.Interactable = _price.IsPayable;
        (onPay, onCancel) = (paid, cancelled);
    }

    public override Action onClickModal => OnClickCancelButton;

    public void OnClickPayButton() => Answer(onPay);

    public void OnClickCancelButton() => Answer(onCancel);

    [Bound]
    private Label _productText = null!;

    [Bound]
    private PriceTag _price = null!;

    [Bound]
    private Button _payButton = null!;

    private Action onPay = null!;
    private Action onCancel = null!;
}
