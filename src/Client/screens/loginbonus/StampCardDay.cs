using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>One day of a stamp card: what it brings, and the place of its stamp.</summary>
public sealed class StampCardDay : Component
{
    public Node Stamp => _stamp;

    public void Show(LoginBonusItemMasterVO item, bool isStamped)
    {
        _dayText.Text = $"{item.day}日目";
        _numText.Text = "×" + item.amount.NumberWithDelimiter();
        _itemIcon.Initialize(item.item_code, _itemIcon.Node.Width, itemNum: 0);
        _stamp.Active = isStamped;
    }

    [Bound]
    private Label _dayText = null!,
        _numText = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Node _stamp = null!;
}
