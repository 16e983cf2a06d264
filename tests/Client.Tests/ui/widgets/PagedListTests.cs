/*
 * Builds a scrolling list of 25 numbered entries and checks turning pages and emptying it. Each
 * Row keeps the number SetData handed it, and Shown reads those of the active cells, so the tests
 * compare entries and not places.
 */
using Engine;
using Orvane.UI;

namespace Client.Tests.ui.widgets;

public class PagedListTests : GameTest
{
    private sealed class Entry(int number) : LiteScrollContentsParts.BaseContentData
    {
        public int Number => number;
    }

    public sealed class Row : LiteScrollContentsParts
    {
        public int Shown { get; private set; }

        public override void SetData(BaseContentData data) => Shown = ((Entry)data).Number;
    }

    private readonly LiteScrollContents list;

    public PagedListTests()
    {
        // Stays inactive until content, row and scroll view are in place; it is switched on before
        // Initialize fills the list.
        var view = new Node("List") { Extent = new(300, 400), Active = false };
        var content = new Node("Content", view) { Extent = new(300, 10) };
        new Node("Row", content) { Extent = new(300, 60) }.Add<Row>();
        view.Add<ScrollView>().Content = content;
        list = view.Add<LiteScrollContents>();
        view.Active = true;
        list.Initialize([.. Enumerable.Range(0, 25).Select(number => new Entry(number))]);
    }

    private IEnumerable<int> Shown => list.Cells.Where(cell => cell.Node.Active).Select(cell => ((Row)cell).Shown);

    [Fact]
    public void Pages_turn_as_far_as_there_are_some()
    {
        Assert.Equal(2, list.MaxPageNum);
        // Rows of 60 in a view of 400 make 6.7, so seven cells are active although the page holds
        // twenty.
        Assert.Equal(Enumerable.Range(0, 7), Shown);
        list.ChangePage(isNext: true);
        Assert.Equal([20, 21, 22, 23, 24], Shown);
        // Page 1 is the last, so this turn changes nothing; the second turn back below does the
        // same at page 0.
        list.ChangePage(isNext: true);
        Assert.Equal(1, list.CurrentPageIndex);
        list.ChangePage(isNext: false);
        list.ChangePage(isNext: false);
        Assert.Equal((0, 0), (list.CurrentPageIndex, Shown.First()));
    }

    [Fact]
    public void An_emptied_list_shows_nothing()
    {
        list.Initialize([]);
        Assert.Empty(Shown);
    }
}
