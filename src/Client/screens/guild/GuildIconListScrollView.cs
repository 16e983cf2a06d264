/*
 * Shows emblems in a scrolling list and tracks which one is chosen. The choice is stored in the
 * row data, not in the cells, because a cell is given other rows as the list scrolls. Each cell
 * reports itself through onUpdate when it is filled; a click goes back through onClick to the
 * list, which marks the rows, redraws the reported cells and then tells Chosen.
 */
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Guild;

public sealed class GuildIconListItemData
{
    public int dataIndex;
    public required KeyRingMasterVO keyRingMaster;
    public required Action<GuildIconListItem> onClick;
    public required Action<GuildIconListItem> onUpdate;
    /// <summary>
    /// Read by selectedKeyRingMaster and by a cell when it is filled, so a row scrolled out of
    /// sight keeps its mark.
    /// </summary>
    public bool selected;
}

/// <summary>All emblems. One at most is chosen.</summary>
public sealed class GuildIconListScrollView : TableViewController<GuildIconListItemData>
{
    /// <summary>Hears of each choice.</summary>
    public Action<KeyRingMasterVO>? Chosen { get; set; }

    /// <summary>
    /// Null when no row is marked, as after Init with an empty path that no emblem has.
    /// </summary>
    public KeyRingMasterVO? selectedKeyRingMaster => tableData.Find(static row => row.selected)?.keyRingMaster;

    /// <param name="iconPath">The emblem to mark.</param>
    public void Init(List<KeyRingMasterVO> emblems, string iconPath) =>
        InitScrollView([
            .. emblems.Select(
                (emblem, index) =>
                    new GuildIconListItemData
                    {
                        dataIndex = index,
                        keyRingMaster = emblem,
                        onClick = OnClickListItem,
                        onUpdate = OnUpdateListItem,
                        selected = emblem.asset_bundle_keyring_icon_path == iconPath,
                    }
            ),
        ]);

    public void InitScrollView(List<GuildIconListItemData> rows) => Initialize(rows, fixedPosition: true);

    /// <summary>
    /// A cell reports again each time it is filled; the set still holds it once.
    /// </summary>
    public void OnUpdateListItem(GuildIconListItem item) => createdListItem.Add(item);

    public void OnClickListItem(GuildIconListItem item)
    {
        // Marking one row and clearing the others happens in the same pass. Rows are compared by
        // code here, while Init compares icon paths.
        foreach (var row in tableData)
            row.selected = row.keyRingMaster.code == item.Data.keyRingMaster.code;
        // Each cell is redrawn from the row it holds now, which need not be the one it first
        // reported with.
        foreach (var created in createdListItem)
            if (created != null)
                created.UpdateSelected(created.Data.selected);
        // Comes last, so a listener that reads selectedKeyRingMaster already gets the new choice.
        Chosen?.Invoke(item.Data.keyRingMaster);
    }

    /// <summary>The cells that show emblems now; they show others when the list scrolls.</summary>
    private readonly HashSet<GuildIconListItem> createdListItem = [];
}

public sealed class GuildIconListItem : TableViewCell<GuildIconListItemData>
{
    public GuildIconListItemData Data { get; private set; } = null!;

    public override void UpdateContent(GuildIconListItemData itemData)
    {
        // Set before onUpdate, since the list reads Data of the cells that have reported.
        Data = itemData;
        _guildIcon.Initialize(itemData.keyRingMaster);
        UpdateSelected(itemData.selected);
        itemData.onUpdate(this);
    }

    public void OnClick() => Data.onClick(this);

    public void UpdateSelected(bool selected) => _selectedFrameGO.Active = selected;

    [Bound]
    private GuildIcon _guildIcon = null!;

    [Bound]
    private Node _selectedFrameGO = null!;
}
