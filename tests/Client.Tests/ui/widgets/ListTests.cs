/*
 * Checks a scrolling list that reuses a few cells for many records. The constructor builds a view
 * of 300 by 400 with a cell template of 50 by 100 in its content; Open activates it and hands it
 * the records 0, 1, 2 and so on. Tests then move the content by hand, run a frame, and compare
 * Shown (records in view), Tops (where their cells lie) and Filled (which records were written
 * into cells). Neighbouring cells lie 4 apart, so rows of the usual height follow at 104.
 */
using System.Numerics;
using Engine;
using Orvane.UI;

namespace Client.Tests.ui.widgets;

public class ListTests : GameTest
{
    public sealed class Cell : TableViewCell<int>
    {
        public int Shown { get; private set; }

        public override void UpdateContent(int itemData)
        {
            // Throws before Shown and Filled are touched, so a broken record leaves no trace in
            // either.
            if (itemData == Broken)
                throw new InvalidOperationException("unreadable");
            Shown = itemData;
            Filled.Add(itemData);
        }
    }

    public sealed class Controller : TableViewController<int>
    {
        /// <summary>Some rows may be higher than others.</summary>
        public Func<int, float>? Heights { get; set; }

        public override float CellHeightAtIndex(int index) => Heights is null ? base.CellHeightAtIndex(index) : Heights(index);
    }

    /// <summary>
    /// Static because the cells are copies made by the list and have no way to reach the test
    /// object. It outlives a test, so the constructor empties it.
    /// </summary>
    private static readonly List<int> Filled = [];

    private static int Broken { get; set; }

    private readonly Node content;
    private readonly Controller list;

    public ListTests()
    {
        Filled.Clear();
        // Open counts records from 0, so -1 means that none is broken.
        Broken = -1;
        var view = new Node("List") { Extent = new(300, 400) };
        content = new Node("Content", view) { Extent = new(300, 10) };
        var cell = new Node("Cell", content) { Extent = new(50, 100) };
        cell.Add<Cell>();
        view.Add<TapArea>();
        // Kept inactive while it is put together, so that a test can still set padding, heights or
        // direction before the list wakes up in Open.
        view.Active = false;
        view.Add<ScrollView>().Content = content;
        list = view.Add<Controller>();
    }

    private string Shown => string.Join(' ', list.Cells.Where(cell => cell.Node.ActiveInTree).Select(cell => ((Cell)cell).Shown));

    /// <summary>Distances of the cells' upper edges from the upper edge of the view, in display order.</summary>
    private string Tops => string.Join(' ', list.Cells.Where(cell => cell.Node.Active).Select(cell => 200 - cell.WorldTop.Y));

    private void Open(int records, Action? prepare = null)
    {
        // Runs before activation and Initialize, which lay out the cells by these settings.
        prepare?.Invoke();
        list.Node.Active = true;
        list.Initialize([.. Enumerable.Range(0, records)], fixedPosition: true);
    }

    private void ScrollTo(float distance)
    {
        content.Position = content.Position with { Y = distance };
        Frame();
    }

    [Fact]
    public void A_row_that_can_not_be_filled_fails_alone()
    {
        Broken = 1;
        Open(9);
        // Rows begin at 0, 104, 208 and 312, so four fit into 400; the second stays hidden and the
        // others keep their records.
        Assert.Equal("0 2 3", Shown);
        Expect("unreadable");
    }

    /// <summary>
    /// Length is padding plus rows plus gaps: 10 + 3 * 100 + 2 * 4 + 20 = 338. Without records the
    /// padding of 30 remains.
    /// </summary>
    [Theory]
    [InlineData(0, 30, "", "")]
    [InlineData(3, 338, "0 1 2", "10 114 218")]
    [InlineData(9, 962, "0 1 2 3", "10 114 218 322")]
    public void It_is_as_long_as_its_records_and_fills_what_is_in_view_at_once(int records, float length, string shown, string tops)
    {
        Open(records, () => list.padding = new(0, 0, 10, 20));
        Assert.Equal((length, shown, tops), (content.Height, Shown, Tops));
        // Also shows that no record is filled twice and none beyond the view is filled at all.
        Assert.Equal(shown, string.Join(' ', Filled));
    }

    [Fact]
    public void Scrolling_fills_the_same_cells_with_other_records()
    {
        Open(1000);
        // At 50 the fifth row begins at 416 - 50 = 366 and is in view, so the count taken next is
        // that of a view with a row cut off at its top.
        ScrollTo(50);
        int cells = list.Cells.Count;
        Filled.Clear();
        ScrollTo(150);
        Assert.Equal(("1 2 3 4 5", "-46 58 162 266 370"), (Shown, Tops));
        // Record 0 has left at the top and its cell takes record 5; the four others stay as they
        // are.
        Assert.Equal([5], Filled);
        // 50000 / 104 is about 480.8, so record 480 is the first in view after a jump that no old
        // cell survives.
        ScrollTo(50_000);
        Assert.StartsWith("480 481 482", Shown);
        ScrollTo(49_900);
        ScrollTo(0);
        Assert.StartsWith("0 1 2 3", Shown);
        list.FixContentToEnd();
        Assert.EndsWith("998 999", Shown);
        Assert.Equal(cells, list.Cells.Count);
        // The one child more is the template itself.
        Assert.Equal(cells + 1, content.ChildCount);
    }

    [Fact]
    public void Rows_of_different_heights_lie_close_together()
    {
        // Two neighbours take 50 + 4 + 150 + 4 = 208.
        Open(100, () => list.Heights = index => index % 2 == 0 ? 50 : 150);
        Assert.Equal(("0 1 2 3", "0 54 208 262"), (Shown, Tops));
        // Record 40 begins at 20 * 208 = 4160 and ends at 4210, just above the view at 4220.
        // Record 41 begins at 4214, hence -6.
        ScrollTo(208 * 20 + 60);
        Assert.Equal(("41 42 43 44", "-6 148 202 356"), (Shown, Tops));
    }

    [Fact]
    public void Other_records_take_the_place_of_the_old_and_what_is_too_much_is_hidden()
    {
        Open(100);
        // 520 = 5 * 104 puts record 5 exactly at the upper edge.
        ScrollTo(520);
        list.UpdateContents();
        Assert.StartsWith("5 6 7", Shown);
        list.tableData[6] = 66;
        // Changing tableData alone doesn't rewrite the cells; this call does, and leaves the
        // scroll position where it was.
        list.UpdateCells();
        Assert.StartsWith("5 66 7", Shown);
        Assert.Equal(520, content.Position.Y);
        list.Initialize([7, 8], fixedPosition: true);
        // Two records are shorter than the view, so the old position of 520 can't be kept although
        // fixedPosition is set.
        Assert.Equal(("7 8", 0f), (Shown, content.Position.Y));
        list.Initialize([]);
        Assert.Equal("", Shown);
    }

    /// <summary>
    /// Twelve records in five columns make three rows: 3 * 100 + 2 * 4 = 308. In one column they
    /// make 12 * 100 + 11 * 4 = 1244.
    /// </summary>
    [Theory]
    [InlineData(5, 308, "0 104 208")]
    [InlineData(1, 1244, "0 104 208 312 416")]
    public void A_grid_has_rows_of_so_many_columns(int columns, float length, string rows)
    {
        Open(12, () =>
        {
            list.isGrid = true;
            list.constraintCount = columns;
        });
        Assert.Equal(length, content.Height);
        // Cells of one row share their upper edge, so repeated values are dropped before
        // comparing.
        Assert.Equal(rows, string.Join(' ', Tops.Split(' ').Distinct()));
        var second = list.Cells.ElementAt(1);
        // In one column the second cell lies a row lower, 200 - 104 = 96. Otherwise it lies a
        // column further right, -150 + 50 + 4 = -96.
        Assert.Equal(columns == 1 ? new Vector2(-150, 96) : new(-96, 200), new Vector2(second.WorldLeft.X, second.WorldTop.Y));
        ScrollTo(length - 400);
        Assert.EndsWith("11", Shown);
    }

    [Fact]
    public void It_can_run_to_the_right()
    {
        Open(50, () =>
        {
            list.CachedScrollRect.Vertical = false;
            list.CachedScrollRect.Horizontal = true;
            list.padding = new(20, 0, 0, 0);
        });
        // Left padding, then 54 for each record, less the gap that the last one doesn't need.
        Assert.Equal(20 + 50 * 54 - 4, content.Width);
        // The sixth cell begins at 20 + 5 * 54 = 290, so 10 of its 50 units are still in view.
        Assert.Equal("0 1 2 3 4 5", Shown);
        // Record 9 now begins at 20 + 486 - 540 = -34 and reaches 16 units into the view, so it is
        // the first one shown.
        content.Position = content.Position with { X = -540 };
        Frame();
        Assert.StartsWith("9 10 11 12", Shown);
        Assert.Equal(-150 + 20 + 9 * 54 - 540, list.Cells.First!.Value.WorldLeft.X);
    }

    [Fact]
    public void Records_may_come_before_the_list_is_shown()
    {
        // The view is still inactive here. The list has to keep the records and fill its cells
        // once it is shown.
        list.Initialize([1, 2, 3]);
        Assert.Equal("", Shown);
        list.Node.Active = true;
        Frame();
        Assert.Equal("1 2 3", Shown);
    }
}
