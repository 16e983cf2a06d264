/*
 * Confirms an exchange with the goods, their name and the number now owned; the decide button
 * closes the dialog and then runs the optional callback, while a tap on the modal only closes it.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>What has just been bought, and how many the player has now.</summary>
public sealed class PurchasedDialog : DialogBase
{
    public override Action onClickModal => Close;

    public void Initialize(ShopItemVO goods, Action? onDecide)
    {
        this.onDecide = onDecide;
        // Without the quantity the icon gets 0 instead of the number per purchase.
        _goodsIcon.Show(goods, itemIconSize, withQuantity: false);
        _messageText.Text = goods.goodsName + "を交換しました";
        _haveNumText.Text = "所持数 " + goods.ownedCount.ToString("N0");
    }

    public void OnClickDecideButton()
    {
        Close();
        onDecide?.Invoke();
    }

    private const int itemIconSize = 92;

    [Bound]
    private GoodsIcon _goodsIcon = null!;

    [Bound]
    private Label _messageText = null!,
        _haveNumText = null!;

    private Action? onDecide;
}
