using System.Numerics;
using Scenes.Shared;

namespace Scenes.Book;

/// <summary>A list of whole pages. Arrows, the wheel and a pull to the side turn them; the dots below tell which one is open.</summary>
public abstract class BookListScrollRect : ScrollView
{
    /// <summary>Entries on a page.</summary>
    public const int ONE_PAGE_NUM = 12;

    protected BookListScrollRect() => (Horizontal, Vertical, Throws) = (true, false, false);

    /// <summary>Turns pages, as far as there are some.</summary>
    public void AddPageCount(int delta)
    {
        currentCount = Math.Clamp(currentCount + delta, 0, Math.Max(0, dotImageList.Count - 1));
        SetActiveArrowButtons();
        ShowDots();
        SetContentPos();
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        base.OnDragBegin(pointer);
        if (draging)
            return;
        draging = true;
        onBeginDragContentPos = Content.Position;
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        base.OnDragEnd(pointer);
        draging = false;
        float drawn = onBeginDragContentPos.X - Content.Position.X;
        AddPageCount(Math.Abs(drawn) > cellWidth / countChangeDif ? Math.Sign(drawn) : 0);
    }

    public override void OnWheel(PointerEvent pointer) => AddPageCount(-Math.Sign(pointer.Wheel));

    protected abstract int contentNum { get; }

    protected abstract float cellWidth { get; }

    protected abstract float cellSpacingWidth { get; }

    /// <summary>Takes all pages and their dots away and goes back to where the first one will lie.</summary>
    public void Clear()
    {
        foreach (var dot in dotImageList)
            dot.Node.Destroy();
        dotImageList.Clear();
        Content.ClearChildren();
        currentCount = 0;
        DestroyTweens();
        NormalizedPosition = Vector2.Zero;
    }

    /// <summary>Lets a page that turns stop where it is.</summary>
    public void DestroyTweens() => turning?.Stop();

    public void DisPose() => DestroyTweens();

    /// <summary>Gives each page its dot, and opens the first one.</summary>
    protected void Initialize()
    {
        MakeDot();
        SetActiveArrowButtons();
    }

    /// <summary>Turns to the page on which that entry stands.</summary>
    protected void OpenPageOf(int place) => AddPageCount(place / ONE_PAGE_NUM - currentCount);

    protected void MakeDot()
    {
        _dotBaseGO.Active = false;
        for (int page = 0; page * ONE_PAGE_NUM < contentNum; page++)
        {
            var dot = _dotBaseGO.Copy(_dotParent);
            dot.Active = true;
            dotImageList.Add(dot.Get<Image>()!);
        }
        ShowDots();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _leftArrowButton.Click.Add(() => AddPageCount(-1));
        _rightArrowButton.Click.Add(() => AddPageCount(1));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        DisPose();
    }

    /// <summary>The part of a page's width that has to be drawn aside for it to turn.</summary>
    private const float countChangeDif = 6;

    private const float turnSeconds = 0.15f;

    private readonly List<Image> dotImageList = [];

    [Bound]
    private Picture _redDotSprite = null!,
        _whiteDotSprite = null!;

    [Bound]
    private Node _dotParent = null!,
        _dotBaseGO = null!;

    [Bound]
    private Button _leftArrowButton = null!,
        _rightArrowButton = null!;

    private int currentCount;
    private bool draging;
    private Vector2 onBeginDragContentPos;
    private Tween? turning;

    private void ShowDots()
    {
        for (int page = 0; page < dotImageList.Count; page++)
            dotImageList[page].Picture = page == currentCount ? _redDotSprite : _whiteDotSprite;
    }

    private void SetActiveArrowButtons() =>
        PageArrows.Show(_leftArrowButton.Node, _rightArrowButton.Node, currentCount, dotImageList.Count);

    private void SetContentPos()
    {
        DestroyTweens();
        var place = Content.Position with { X = -(cellWidth + cellSpacingWidth) * currentCount };
        turning = Tween.Place(Content, place, turnSeconds).Ease(Easing.ExpoOut).InRealTime().Start();
    }
}
