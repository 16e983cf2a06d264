using System.Numerics;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>
/// Puts an event's buttons where its rows want them: alone, or in rows, columns and grids. What a button is, the page itself knows.
/// <code>SectionLayout.Groups(vo, group => _objectGroups[group.object_group], row => CreateButton(row));</code>
/// </summary>
public static class SectionLayout
{
    /// <summary>How a group lays its buttons out.</summary>
    public enum Kind
    {
        Row = 1,
        Column = 2,
        Grid = 3,
    }

    /// <summary>Makes all groups of all sections, with their buttons.</summary>
    /// <param name="parentOf">Where a group lies.</param>
    /// <param name="make">The button of a row, wherever it lies; null when the page has none of that kind.</param>
    public static void Groups(
        EventMasterVO vo,
        Func<EventSectionLayoutGroupMasterVO, Node> parentOf,
        Func<EventSectionButtonMasterVO, Node?> make
    )
    {
        foreach (var group in vo.section_masters.SelectMany(static section => section.layout_masters))
        {
            var place = SetLayoutGroup(group, parentOf(group));
            foreach (var row in group.button_masters)
            {
                var button = make(row);
                if (button == null)
                    continue;
                button.Scale = new(row.scale_x, row.scale_y);
                button.MoveTo(place);
            }
        }
    }

    /// <summary>Puts a button that belongs to no group where its row wants it; without a button nothing.</summary>
    public static void Place(Node? button, EventSectionButtonMasterVO row, Node parent)
    {
        if (button == null)
            return;
        button.Position = new(row.offset_x, row.offset_y);
        button.Scale = new(row.scale_x, row.scale_y);
        button.MoveTo(parent);
    }

    public static Node SetLayoutGroup(EventSectionLayoutGroupMasterVO row, Node parent)
    {
        var place = new Node(row.code, parent)
        {
            Position = new(row.offset_x, row.offset_y),
            Scale = new(row.scale_x, row.scale_y),
            Size = new(row.width, row.height),
        };
        var layout = Layout(place, row);
        if (layout != null)
        {
            layout.Padding = new(row.padding_left, row.padding_right, row.padding_top, row.padding_bottom);
            layout.Spacing = row.spacings_x;
            layout.Align = new(row.child_alignment_ancher % 3 / 2f, 1 - row.child_alignment_ancher / 3 / 2f);
        }
        return place;
    }

    private static LayoutGroup? Layout(Node place, EventSectionLayoutGroupMasterVO row)
    {
        switch ((Kind)row.kind)
        {
            case Kind.Row:
                return place.Add<Row>();
            case Kind.Column:
                return place.Add<Column>();
            case Kind.Grid:
                var grid = place.Add<Grid>();
                grid.Cell = new Vector2(row.cell_sizes_x, row.cell_sizes_y);
                grid.RowSpacing = row.spacings_y;
                grid.Corner = (GridCorner)row.start_corner;
                grid.ByColumns = row.start_axis == 1;
                return grid;
            default:
                Log.Error($"EventSectionLayoutGroupMaster Kind is not Exist!!   kind = {row.kind}");
                return null;
        }
    }
}
