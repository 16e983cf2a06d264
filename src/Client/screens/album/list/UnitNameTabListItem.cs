/*
 * Shows the fighters' names as tabs, each passing its group code to the callback when tapped. The
 * mark of the chosen group is read from FilterStatus only while a cell is being filled, so the
 * cells must be updated after the group changes.
 */
using Orvane.Core;
using Orvane.UI;

namespace Scenes.MemorialCard;

/// <param name="toggleAction">Shows the group's cards.</param>
public sealed record UnitNameTabListItemData(string name, string memorial_group_code, Action<string> toggleAction);

public sealed class UnitNametTabScrollView : TableViewController<UnitNameTabListItemData>;

/// <summary>The name of a fighter whose cards can be shown alone.</summary>
public sealed class UnitNameTabListItem : TableViewCell<UnitNameTabListItemData>
{
    public override void UpdateContent(UnitNameTabListItemData itemData)
    {
        data = itemData;
        _unitNameText.Text = itemData.name;
        _on.Active = itemData.memorial_group_code == FilterStatus.Instance.memorial_group;
    }

    public void ButtonAction() => data.toggleAction(data.memorial_group_code);

    [Bound]
    private Label _unitNameText = null!;

    [Bound]
    private Node _on = null!;

    private UnitNameTabListItemData data = null!;
}
