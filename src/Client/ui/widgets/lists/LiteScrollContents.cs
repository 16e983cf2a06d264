using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// A list in pages, each as long as content says. Like every list it keeps only as many rows as are in view, and a few beyond each edge.
/// </summary>
public sealed class LiteScrollContents : TableViewController<LiteScrollContentsParts.BaseContentData>
{
    public int CurrentPageIndex { get; private set; }

    public int MaxPageNum { get; private set; } = 1;

    /// <summary>Shows the first page of the entries.</summary>
    public void Initialize(List<LiteScrollContentsParts.BaseContentData> entries)
    {
        all = entries;
        if (_objNoItem != null)
            _objNoItem.Active = entries.Count == 0;
        MaxPageNum = Math.Max(1, (entries.Count + _maxViewContentsNum - 1) / _maxViewContentsNum);
        ShowPage(0);
    }

    public void ChangePage(bool isNext) => ShowPage(CurrentPageIndex + (isNext ? 1 : -1));

    protected override void OnStarted()
    {
        base.OnStarted();
        float reserve = _marginContentsNum * (CellHeightAtIndex(0) + spacingHeight);
        visibleRectPadding = new Vector4(0, 0, reserve, reserve);
    }

    /// <summary>Shown when there is no entry.</summary>
    [Bound(Optional = true)]
    private Node? _objNoItem;

    /// <summary>Entries on a page.</summary>
    [Bound]
    private int _maxViewContentsNum = 20;

    /// <summary>Rows that stand ready beyond each edge.</summary>
    [Bound]
    private int _marginContentsNum = 1;

    private List<LiteScrollContentsParts.BaseContentData> all = [];

    private void ShowPage(int page)
    {
        CurrentPageIndex = Math.Clamp(page, 0, MaxPageNum - 1);
        int first = CurrentPageIndex * _maxViewContentsNum;
        Initialize(all.GetRange(first, Math.Min(_maxViewContentsNum, all.Count - first)), fixedPosition: true);
    }
}
