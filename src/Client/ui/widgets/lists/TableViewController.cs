using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// A list over any number of records, on a scroll view: downwards, to the right, or a grid in rows. It keeps only as many cells as cover what
/// is in view, and fills them with other records as it scrolls.
/// </summary>
/// <remarks>
/// A list derives its own controller and cell for its record. Content gives the cell once, below the scroll view's content:
/// <code>
/// ScrollView Quests size=340,400
///     + WorldQuestScrollView padding=0,0,8,8
///     Node Content left=0 right=0
///         Panel Quest style=row height=46 left=8 right=8
///             + WorldQuestListItem
/// </code>
/// </remarks>
public abstract partial class TableViewController<T> : ViewController
{
    /// <summary>The records shown, in order.</summary>
    public List<T> tableData = [];

    /// <summary>Between the content's edges and the cells: left, right, top, bottom.</summary>
    [Bound]
    public Vector4 padding;

    [Bound]
    public float spacingHeight = 4;

    [Bound]
    public float spacingWidth = 4;

    /// <summary>Cells are kept ready so far beyond each edge of the view: left, right, top, bottom.</summary>
    [Bound]
    public Vector4 visibleRectPadding;

    [Bound]
    public bool isGrid;

    /// <summary>Cells in a row of the grid.</summary>
    [Bound]
    public int constraintCount = 5;

    /// <summary>How many rows a screen of the list shows, for those who place it by rows.</summary>
    [Bound]
    public int raneNum = 3;

    /// <summary>What the cells are copies of; the first cell in the content unless the template names another.</summary>
    [Bound(Optional = true)]
    public Node cellBase = null!;

    public ScrollView CachedScrollRect => scrollRect == null ? scrollRect = Get<ScrollView>()! : scrollRect;

    /// <summary>The cells in the order of their records. Those past the last record are hidden.</summary>
    public LinkedList<TableViewCell<T>> Cells { get; } = new();

    public virtual float CellWidthAtIndex(int index) => cellBase.Width;

    /// <param name="index">The record, or the row of a grid.</param>
    public virtual float CellHeightAtIndex(int index) => cellBase.Height;

    public float GetCellHeightAtIndex(int index) => CellHeightAtIndex(index);

    /// <summary>Shows other records.</summary>
    /// <param name="fixedPosition">Go back to the first one; otherwise the list stays where it is.</param>
    public void Initialize(List<T> records, bool fixedPosition = false)
    {
        tableData = records;
        UpdateContents(fixedPosition);
    }

    /// <summary>Shows the records again after some were added, taken out or replaced.</summary>
    public void UpdateContents(bool fixPos = false)
    {
        Prepare();
        if (fixPos)
            ReturnToStart();
        Measure();
        Cover(refresh: true);
    }

    /// <summary>Fills the cells again from the records that they show.</summary>
    public void UpdateCells()
    {
        Prepare();
        Measure();
        for (var cell = Cells.First; cell is not null; cell = cell.Next)
            Bind(cell.Value, cell.Value.DataIndex);
    }

    /// <summary>Scrolls to a distance from the beginning.</summary>
    public void setFirstVerticalPosition(float position)
    {
        CachedScrollRect.Stop();
        Content.Position = Content.Position with { Y = position };
        UpdateContents();
    }

    public void FixContentToEnd()
    {
        var end = CachedScrollRect.NormalizedPosition;
        CachedScrollRect.NormalizedPosition = IsDown ? end with { Y = 0 } : end with { X = 1 };
        Cover(refresh: false);
    }

    /// <summary>Forgets the cells; their objects stay where they are.</summary>
    public void ClearCells() => Cells.Clear();

    public virtual void Dispose()
    {
        foreach (var cell in Cells)
            cell.Dispose();
    }

    protected override void OnStarted()
    {
        Prepare();
        // The view has its final size only now.
        Cover(refresh: false);
    }

    private ScrollView? scrollRect;
    private bool isPrepared;

    private Node Content => CachedScrollRect.Content;

    /// <summary>Rows lie one below the other; otherwise the list runs to the right.</summary>
    private bool IsDown => isGrid || CachedScrollRect.Vertical;

    /// <summary>Records may come before the list is shown for the first time.</summary>
    private void Prepare()
    {
        if (isPrepared)
            return;
        isPrepared = true;
        if (cellBase == null)
            cellBase = Content.GetBelow<TableViewCell<T>>(hiddenToo: true)!.Node;
        cellBase.Active = false;
        // The content grows away from its beginning, wherever the template has hung it.
        var (min, max) = Content.Anchors;
        Content.Pivot = IsDown ? Content.Pivot with { Y = 1 } : Content.Pivot with { X = 0 };
        Content.Anchors = IsDown ? (min with { Y = 1 }, max with { Y = 1 }) : (min with { X = 0 }, max with { X = 0 });
        ReturnToStart();
        CachedScrollRect.Change.Add(OnScrollPosChanged);
    }

    private void ReturnToStart()
    {
        CachedScrollRect.Stop();
        Content.Position = IsDown ? Content.Position with { Y = 0 } : Content.Position with { X = 0 };
    }

    private void OnScrollPosChanged(Vector2 normalizedPosition) => Cover(refresh: false);
}
