/*
 * Fills the counter's tile for a pack of plain points. SetData derives the piles, the amounts, the
 * stock and the price from the pack, and lets the tile be pressed only if the age check allows the
 * price and the pack isn't sold out. ShowPoints is shared with ChargePackItem, so both kinds of
 * tile word their amounts alike.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.ChargeShop;

/// <summary>Plain 龍玉 at the counter.</summary>
public sealed class ChargeGemItem : Component
{
    public void SetData(PaymentShopVO pack, Action onClick)
    {
        this.onClick = onClick;
        // More 龍玉 lie on the plate of a larger pack.
        (_left.Active, _right.Active) = (
            pack.add_charge_point + pack.add_free_point >= heap,
            pack.add_charge_point + pack.add_free_point >= few
        );
        ShowPoints(pack, _totalGemNumText, _gemNumText, _omakeGemNumText);
        _price.Initialize(pack.currency_item_code, pack.price);
        // A maximum of 0 means no limit: no text, and never sold out. With a maximum of 3 and 1
        // bought, 2 are left; below zero the label still says 0.
        int left = pack.maximum_count - pack.current_count;
        bool isSoldOut = pack.maximum_count > 0 && left < 1;
        _limitText.Text = pack.maximum_count == 0 ? "" : $"残り{Math.Max(0, left)}個";
        _soldOut.Active = isSoldOut;
        bool isAllowed = AgeVerification.Instance.CheckBuyPrice(pack.price) && !isSoldOut;
        _disableObject.Active = !isAllowed;
        Get<Button>()!.Interactable = isAllowed;
    }

    public void OnClick() => onClick?.Invoke();

    internal static void ShowPoints(PaymentShopVO pack, Label total, Label paid, Label free)
    {
        total.Text = "×" + (pack.add_charge_point + pack.add_free_point).NumberWithDelimiter();
        paid.Text = "龍玉×" + pack.add_charge_point.NumberWithDelimiter();
        free.Text = pack.add_free_point == 0 ? "" : "＋ボーナス" + pack.add_free_point.NumberWithDelimiter();
    }

    /// <summary>
    /// The right pile shows from 20 points on, paid and free together, and the left one as well
    /// from 90.
    /// </summary>
    private const int few = 20;
    private const int heap = 90;

    [Bound]
    private Label _totalGemNumText = null!,
        _gemNumText = null!,
        _omakeGemNumText = null!,
        _limitText = null!;

    [Bound]
    private Node _left = null!,
        _right = null!,
        _soldOut = null!,
        _disableObject = null!;

    [Bound]
    private PriceTag _price = null!;

    private Action? onClick;
}
