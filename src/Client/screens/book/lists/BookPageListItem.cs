using Orvane.UI;

namespace Scenes.Book;

/// <summary>The pages of a book, side by side.</summary>
public abstract class BookPageScrollView<TPage> : TableViewController<TPage>
{
    public const float _cellWidthAtIndex = 625;
    public const float _cellHeightAtIndex = 475.26f;

    public float cellWidth => _cellWidthAtIndex;

    public override float CellWidthAtIndex(int index) => _cellWidthAtIndex;

    public override float CellHeightAtIndex(int index) => _cellHeightAtIndex;

    /// <param name="fixPos">Open the first page; otherwise the same one stays open.</param>
    public void Init(List<TPage> pages, bool fixPos) => Initialize(pages, fixPos);
}

/// <summary>A page with the places of its entries.</summary>
public abstract class BookPageListItem<TPage, TEntry> : TableViewCell<TPage>
    where TEntry : Component
{
    public override void UpdateContent(TPage itemData)
    {
        if (entries.Count == 0)
            MakeEntries();
        int count = CountOf(itemData);
        for (int place = 0; place < entries.Count; place++)
        {
            entries[place].Node.Active = place < count;
            if (place < count)
                Fill(entries[place], itemData, place);
        }
    }

    protected abstract int CountOf(TPage page);

    protected abstract void Fill(TEntry entry, TPage page, int place);

    /// <summary>Hidden; each place gets a copy.</summary>
    [Bound]
    private Node _bookUnit = null!;

    private readonly List<TEntry> entries = [];

    private void MakeEntries()
    {
        _bookUnit.Active = false;
        for (int place = 0; place < BookListScrollRect.ONE_PAGE_NUM; place++)
            entries.Add(_bookUnit.Copy(_bookUnit.Parent).Get<TEntry>()!);
    }
}
