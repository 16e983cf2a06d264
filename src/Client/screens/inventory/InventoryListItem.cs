/*
 * Draws the rows of the inventory list. The dialog supplies each row's item together with
 * functions for its state and its tap, so a cell holds no choice of its own and only passes the
 * tap back.
 */
using Orvane.Extensions;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Home;

public sealed record InventoryListItemData(ItemMasterVO itemMaster, Func<bool> isSelected, Action onClick);

public sealed class InventoryListScrollView : TableViewController<InventoryListItemData>
{
    /// <summary>
    /// The base class asks the opposite question, so the flag is turned round: keepsPlace true
    /// becomes fixedPosition false.
    /// </summary>
    public void Init(List<InventoryListItemData> rows, bool keepsPlace) => Initialize(rows, fixedPosition: !keepsPlace);
}

/// <summary>One of the player's things, with its number.</summary>
public sealed class InventoryListItem : TableViewCell<InventoryListItemData>
{
    public override void UpdateContent(InventoryListItemData itemData)
    {
        // Kept for OnClick, which needs a filled cell.
        data = itemData;
        var item = itemData.itemMaster;
        _nameText.Text = item.name.ToMinistry(maxNameLength);
        _itemIcon.Initialize(item.code, iconSize, item.have_num);
        _cursor.Active = itemData.isSelected();
    }

    public void OnClick() => data.onClick();

    private const int maxNameLength = 8;
    private const float iconSize = 92;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _cursor = null!;

    private InventoryListItemData data = null!;
}
