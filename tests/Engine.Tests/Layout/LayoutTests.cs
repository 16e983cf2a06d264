/*
 * Checks how nodes get their size and place from edges, rows, columns and grids, and how a point
 * is found on them. Most tests build a small tree, change something and read a place or size at
 * once, without a frame, because reading has to bring an outdated layout up to date. Places count
 * from the parent's pivot, its middle unless set otherwise, and y runs upwards.
 */
using System.Numerics;

namespace Engine.Tests.Layout;

public class LayoutTests : StageTest
{
    [Theory]
    [InlineData(10, 20, null, null, 170, 40, -5, 0)]
    [InlineData(10, null, null, null, 50, 40, -65, 0)]
    [InlineData(null, 20, 5, null, 50, 40, 55, 25)]
    [InlineData(null, null, 5, 15, 50, 80, 0, 5)]
    public void Edges_hold_or_stretch_a_rectangle(int? left, int? right, int? top, int? bottom, float width, float height, float x, float y)
    {
        var parent = new Node("parent") { Extent = new(200, 100) };
        var child = new Node("child", parent) { Extent = new(50, 40) };
        // Two opposite edges stretch: 200 - 10 - 20 = 170, from -90 to 80, so the middle is at -5.
        // One edge only holds: 10 from the left gives -100 + 10 + 25 = -65. An axis without edges
        // stays as it was.
        child.SetEdges(left, right, top, bottom);
        Assert.Equal((new Vector2(width, height), new Vector2(x, y)), (child.Size, child.LocalPosition));
    }

    [Fact]
    public void A_stretched_child_follows_its_parents_size_at_once()
    {
        var parent = new Node("parent") { Extent = new(200, 100) };
        var child = new Node("child", parent);
        child.SetEdges(10, 10, 10, 10);
        parent.Width = 300;
        // The distances stay and the size gives: 300 - 20 and 100 - 20.
        Assert.Equal(new Vector2(280, 80), child.Size);
    }

    [Fact]
    public void Reading_a_place_lays_out_first_also_through_nested_groups()
    {
        var column = new Node("column") { Extent = new(200, 10), Pivot = new(0.5f, 1) };
        var group = column.Add<Column>();
        group.Spacing = 4;
        group.Fit = Fit.Height;
        for (int i = 0; i < 2; i++)
        {
            var row = new Node("row", column) { Extent = new(0, 30) };
            // The rows must get their size from their cells before the column can add them up.
            row.Add<Row>().Fit = Fit.Both;
            for (int cell = 0; cell <= i; cell++)
                new Node("cell", row) { Extent = new(20 + 10 * i, 30) };
        }

        // 30 + 4 + 30. The second row is two cells of 30 wide, and its middle lies 30 + 4 + 15 =
        // 49 below the column's pivot at the top.
        Assert.Equal(64, column.Height);
        Assert.Equal(60, column[1].Width);
        Assert.Equal(-49, column[1].LocalPosition.Y);

        column[0].Active = false;
        // An inactive child takes neither room nor spacing.
        Assert.Equal(30, column.Height);
    }

    [Fact]
    public void Each_way_to_ask_for_a_place_lays_out_first()
    {
        var asked = new Func<Node, float>[]
        {
            child => child.LocalPosition.X,
            child => child.StagePosition.X,
            child => -child.FromStage(default).X,
            child => child.Covers(new(29, 0)) ? 30 : 0,
        };
        foreach (var ask in asked)
        {
            // A new row for each question, as the first answer would already have laid out the old
            // one.
            var row = new Node("row") { Extent = new(80, 10) };
            row.Add<Row>();
            _ = new Node("first", row) { Extent = new(60, 10) };
            Assert.Equal(30, ask(new Node("second", row) { Extent = new(20, 10) }));
        }
    }

    [Fact]
    public void A_group_that_is_switched_off_leaves_its_children_alone()
    {
        var row = new Node("row") { Extent = new(80, 10) };
        var group = row.Add<Row>();
        var child = new Node("child", row) { Extent = new(20, 10) };
        // A row begins at its left edge: -40 + 10.
        Assert.Equal(-30, child.LocalPosition.X);
        group.Enabled = false;
        child.LocalPosition = new(7, 0);
        child.Width = 10;
        Assert.Equal(7, child.LocalPosition.X);
        group.Enabled = true;
        // Switched on again, the group overrules the place set by hand and uses the new width: -40
        // + 5.
        Assert.Equal(-35, child.LocalPosition.X);
    }

    [Fact]
    public void What_is_stretched_lays_out_its_children_anew()
    {
        var outer = new Node("outer") { Extent = new(100, 10) };
        var inner = new Node("inner", outer);
        inner.SetEdges(0, 0, 0, 0);
        inner.Add<Row>().Align = new(1, 1);
        var child = new Node("child", inner) { Extent = new(20, 10) };
        Assert.Equal(40, child.LocalPosition.X);
        outer.Width = 200;
        // Nothing was set on the inner node itself. Its width follows the outer one, and that
        // alone must move the child from 50 - 10 to 100 - 10.
        Assert.Equal(90, child.LocalPosition.X);
    }

    [Fact]
    public void An_empty_child_keeps_its_distance_to_the_next()
    {
        foreach (var line in new LayoutGroup[] { new Node("row").Add<Row>(), new Node("column").Add<Column>() })
        {
            line.Spacing = 10;
            line.Fit = Fit.Both;
            _ = new Node("empty", line.Node);
            _ = new Node("full", line.Node) { Extent = new(20) };
            // The empty one has no length but still its gap: 0 + 10 + 20 = 30.
            Assert.Equal(line is Row ? new(30, 20) : new Vector2(20, 30), line.Node.Size);
        }
    }

    [Fact]
    public void A_grid_fills_its_rows_in_order()
    {
        var node = new Node("grid") { Extent = new(110, 100) };
        var grid = node.Add<Grid>();
        grid.Cell = new(50, 20);
        grid.Spacing = 10;
        grid.RowSpacing = 5;
        for (int i = 0; i < 3; i++)
            new Node("cell", node);
        // Two cells fill the width exactly, 50 + 10 + 50 = 110, so the third begins a new row, 20
        // + 5 lower.
        Assert.Equal([new(-30, 40), new(30, 40), new(-30, 15)], node.Children.ToArray().Select(cell => cell.LocalPosition));
    }

    [Fact]
    public void A_turned_and_scaled_object_is_hit_where_it_is_seen()
    {
        var parent = new Node("parent") { Turn = 90, Position = new(100, 0) };
        var child = new Node("child", parent)
        {
            Extent = new(40, 10),
            Position = new(50, 0),
            Scale = new(2),
        };
        Assert.Equal(50, child.StagePosition.Y, 0.001f);
        // Turned by 90 degrees and doubled, the child covers 90 to 110 across and 10 to 90
        // upwards. Without the scale it would end at 70; without the turn it would cover the point
        // below.
        Assert.True(child.Covers(new(100, 85)));
        Assert.False(child.Covers(new(135, 50)));
        // Flattened to nothing it can't be hit, not even at its own middle.
        child.Scale = new(1, 0);
        Assert.False(child.Covers(child.StagePosition));
    }

    /// <summary>Five cells of 10 with gaps of 2, as their columns and rows, counted from the upper left.</summary>
    [Theory]
    [InlineData(GridCorner.UpperLeft, false, 3, 0, "0,0 1,0 2,0 0,1 1,1")]
    [InlineData(GridCorner.LowerRight, false, 3, 0, "2,1 1,1 0,1 2,0 1,0")]
    [InlineData(GridCorner.UpperLeft, true, 0, 2, "0,0 0,1 1,0 1,1 2,0")]
    [InlineData(GridCorner.LowerLeft, true, 2, 0, "0,2 0,1 0,0 1,2 1,1")]
    [InlineData(GridCorner.UpperRight, false, 0, 0, "1,0 0,0 1,1 0,1 1,2")]
    public void A_grid_begins_at_any_corner_and_along_either_axis(GridCorner corner, bool byColumns, int columns, int rows, string places)
    {
        // With neither columns nor rows given, the width decides: two cells take 22 of the 30,
        // three would need 34.
        var node = new Node("grid") { Extent = new(30, 50) };
        var grid = node.Add<Grid>();
        (grid.Cell, grid.Spacing, grid.RowSpacing) = (new(10), 2, 2);
        (grid.Corner, grid.ByColumns, grid.Columns, grid.Rows) = (corner, byColumns, columns, rows);
        for (int i = 0; i < 5; i++)
            _ = new Node("cell", node);
        Stage.LayOut();
        // The corner says where counting begins, not where the block lies: from the lower right,
        // five cells in three columns start at 2,1, and the gap is left at the upper left.
        Assert.Equal(places, string.Join(' ', node.Children.ToArray().Select(Place)));

        // Turns a cell's middle back into column and row: the first lies 5 from the left and upper
        // edges, at -10 and 20, and each further one 12 on.
        static string Place(Node cell) => $"{(cell.LocalPosition.X + 15 - 5) / 12:0},{(25 - cell.LocalPosition.Y - 5) / 12:0}";
    }

    [Fact]
    public void What_follows_its_children_keeps_a_least_size()
    {
        var row = new Node("row") { LeastSize = new(50, 0) };
        row.Add<Row>().Fit = Fit.Both;
        var child = new Node("child", row) { Extent = new(20, 10) };
        // The child asks for 20 by 10; the least width lifts the 20 to 50, and a least height of 0
        // changes nothing. Wider content, as below, still stretches the row.
        Assert.Equal(new Vector2(50, 10), row.Size);
        child.Width = 80;
        Assert.Equal(80, row.Width);
    }
}
