/*
 * Shows one part of a pack as a row of the purchase question. PackPart supplies the name, whether
 * there is an icon, and the gachas; Initialize keeps the part, from which both buttons look up
 * their details when pressed.
 */
using Orvane.VO;
using Scenes.Gacha.Probability;
using Scenes.Shared.Icon;

namespace Scenes.ChargeShop;

/// <summary>One thing in the pack that is being bought.</summary>
public sealed class ChargeShopConfirmListItem : Component
{
    public void Initialize(PaymentShopItemVO item)
    {
        this.item = item;
        _itemIcon.Node.Active = PackPart.HasIcon(item);
        // Without an icon the name is given new edges, 16 from either side.
        if (PackPart.HasIcon(item))
            _itemIcon.Initialize(item.item_code, itemIconSize, itemNum: 0);
        else
            _itemNameAndNumText.Node.SetEdges(left: margin, right: margin);
        // A pass is shown as ×1, whatever its num says.
        _itemNameAndNumText.Text = $"{PackPart.NameOf(item)} ×{(item.IsBattlePass ? 1 : item.num)}";
        _detailButton.Active = PackPart.GachasOf(item).Count > 0;
    }

    public void OnClickListTableButton() => PackPart.OpenDetails(item);

    /// <summary>What the ticket can bring, and how often.</summary>
    public void OnClickDetailButton() => ProbabilityDialog.Show(PackPart.GachasOf(item));

    private const float itemIconSize = 36;
    private const float margin = 16;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameAndNumText = null!;

    [Bound]
    private Node _detailButton = null!;

    private PaymentShopItemVO item = null!;
}
