/*
 * Shows one rank-up pack with its price and picture, and leads to the payment shop when clicked.
 * Initialize stores the record and the flag that OnClickPackImage consults later, so it has to
 * come first.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home;

/// <summary>One pack that a new rank has brought. It is bought at the counter.</summary>
public sealed class RankUpPaymentData : Component
{
    public bool IsPurchased => rankUpPayment.IsPurchased;

    public void Initialize(RankUpPaymentVO payment, bool isActiveButton)
    {
        (rankUpPayment, this.isActiveButton) = (payment, isActiveButton);
        Get<Button>()!.Interactable = isActiveButton;
        _packName.Text = payment.name;
        _packPrice.Text = payment.price;
        _currencyIcon.ShowWhenLoaded(MasterVO.Instance.ItemMasterDic[payment.currency_item_code].asset_bundle_icon_path);
        _packImage.ShowWhenLoaded(AssetBundlePaths.pack_icon_path + payment.image_name);
        _purchasedMark.Active = payment.IsPurchased;
        // Mark and tint are set only here, so a pack bought later looks unbought until Initialize
        // runs on a fresh component.
        if (!payment.IsPurchased)
            return;
        foreach (var part in _paled)
            part.Tint(pale);
    }

    public void OnClickPackImage()
    {
        if (!isActiveButton)
            return;
        // Asked of the record at the click, not remembered from Initialize. The way to the shop
        // takes along the Close of the hosting dialog, which must therefore exist.
        if (IsPurchased)
            ShortMessage.Show("購入済のパックです");
        else
            Ways.Open(Place.PaymentShop, leave: DialogManager.HostOf(this)!.Close);
    }

    /// <summary>
    /// The f makes these float divisions; 128 / 255 in whole numbers would be 0.
    /// </summary>
    private static readonly Colour pale = new(128 / 255f, 128 / 255f, 133 / 255f);

    [Bound]
    private Label _packName = null!,
        _packPrice = null!;

    [Bound]
    private Image _packImage = null!,
        _currencyIcon = null!;

    [Bound]
    private Node _purchasedMark = null!;

    /// <summary>What loses its colour once the pack is bought.</summary>
    [Bound]
    private List<Graphic> _paled = [];

    private RankUpPaymentVO rankUpPayment = null!;
    private bool isActiveButton;
}
