/*
 * Holds what the purchase questions share. A derived dialog's Initialize calls Show, which keeps
 * the buying action and fills in the name, the points, the price and a row for each part. The
 * purchase button closes the window and then runs that action; cancel only closes it.
 */
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shop;

namespace Scenes.ChargeShop;

/// <summary>What the player sees of a pack before he buys it: all that is in it, and the price.</summary>
public abstract class ChargeShopConfirmBase : DialogBase
{
    /// <summary>Closes first: whatever comes of it opens windows of its own.</summary>
    public void OnClickPurchaseButton()
    {
        // Only a fully opened window takes the press, so one made while it is still opening starts
        // no purchase.
        if (mode != Mode.Opened)
            return;
        Close();
        onClick();
    }

    public void OnClickGemTableButton() => DialogManager.OpenItemDetailDialog(ItemMasterVO.POWER_ITEM_CODE);

    public void OnClickSCTLButton() => LegalPages.OpenTrade();

    public void OnClickSettlementButton() => LegalPages.OpenSettlement();

    public void OnClickCancelButton() => Close();

    protected void Show(PaymentShopVO pack, Action onClick)
    {
        this.onClick = onClick;
        _packNameText.Text = pack.name + "を購入しますか？";
        // Paid and bonus points have a row each, hidden when the pack has none of that sort. The
        // texts are set in either case.
        _getGemListItemGO.Active = pack.add_charge_point != 0;
        _getGemListItemNumText.Text = "龍玉 ×" + pack.add_charge_point.NumberWithDelimiter();
        _getBonusGemListItemGO.Active = pack.add_free_point != 0;
        _getBonusGemListItemNumText.Text = "龍玉(ボーナス) ×" + pack.add_free_point.NumberWithDelimiter();
        _price.Initialize(pack.currency_item_code, pack.price);
        foreach (var part in pack.pack_items)
            Dialogs.New<ChargeShopConfirmListItem>(_getItemParent).Initialize(part);
    }

    [Bound]
    private Label _packNameText = null!,
        _getGemListItemNumText = null!,
        _getBonusGemListItemNumText = null!;

    [Bound]
    private Node _getGemListItemGO = null!,
        _getBonusGemListItemGO = null!,
        _getItemParent = null!;

    [Bound]
    private PriceTag _price = null!;

    /// <summary>
    /// Does nothing until Show replaces it, so the purchase button needs no null check.
    /// </summary>
    private Action onClick = static () => { };
}

/// <summary>Asks whether to buy a pack.</summary>
public sealed class ChargeShopConfirmDialog : ChargeShopConfirmBase
{
    public void Initialize(PaymentShopVO pack, Action onClick) => Show(pack, onClick);
}
