/*
 * Draws one ticket as a table cell, from data that TicketListDialogBase builds. The cell keeps no
 * selection of its own: it asks the data's isSelected whenever it is updated, and passes clicks
 * back to the dialog.
 */
using Orvane.Extensions;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Unit;

/// <summary>One ticket in the list.</summary>
public sealed class EnhanceTicketListItem : TableViewCell<EnhanceTicketListItemData>
{
    public override void UpdateContent(EnhanceTicketListItemData data)
    {
        listItemData = data;
        _itemName.Text = data.itemMaster.name.ToMinistry(longestName);
        _itemIcon.Initialize(data.itemMaster.code, iconSize, itemNum: 0);
        // True means that the ticket fits and keeps its full colour; false tints it to about half
        // brightness (131 / 255 ≈ 0.51).
        _itemIcon.SetColor(data.isGrayOut ? Colour.White : unfit);
        _cursorGO.Active = data.isSelected();
    }

    public void OnClick() => listItemData.onClick();

    private const int longestName = 8;
    private const float iconSize = 84;

    private static readonly Colour unfit = new(131 / 255f, 131 / 255f, 131 / 255f);

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemName = null!;

    [Bound]
    private Node _cursorGO = null!;

    private EnhanceTicketListItemData listItemData = null!;
}

/// <param name="isGrayOut">It fits the fighter; the others are grey.</param>
public sealed record EnhanceTicketListItemData(ItemMasterVO itemMaster, bool isGrayOut, Func<bool> isSelected, Action onClick);

/// <summary>
/// Gives the generic table a concrete type that the dialog can bind.
/// </summary>
public sealed class EnhanceTicketListScrollView : TableViewController<EnhanceTicketListItemData>;
