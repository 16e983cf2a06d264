using Orvane.Core;

namespace Scenes.Shared;

/// <summary>Shows one page at a time, the children of its content; a stroke to the side turns them.</summary>
public sealed class CarouselScrollView : ScrollView
{
    /// <summary>How far a page must be drawn aside to turn, as a share of its width.</summary>
    [Bound]
    public float Sensitivity = 0.1f;

    /// <summary>The page that is shown, from 1.</summary>
    public int page { get; private set; } = 1;

    public int index => page - 1;

    public int maxPage => Content.ChildCount;

    /// <param name="onTweenOut">Told the new page after each turn.</param>
    public void Initialize(Action<int>? onTweenOut, int page = 1)
    {
        this.onTweenOut = onTweenOut;
        this.page = Math.Clamp(page, 1, Math.Max(1, maxPage));
        ShowPage();
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        bool wasDragged = IsDragged;
        base.OnDragEnd(pointer);
        float enough = Content.Width * Sensitivity;
        if (!wasDragged || turning is not null)
            return;
        if (Content.Position.X < -enough && page < maxPage)
            TweenOutScrollContent(tweenToRight: false);
        else if (Content.Position.X > enough && page > 1)
            TweenOutScrollContent(tweenToRight: true);
    }

    /// <summary>Turns to the page before (to the right) or to the next one.</summary>
    public void TweenOutScrollContent(bool tweenToRight)
    {
        int next = tweenToRight ? page - 1 : page + 1;
        if (next < 1 || next > maxPage)
            return;
        turning?.Stop();
        Enabled = false;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SLIDE);
        float way = tweenToRight ? Content.Width : -Content.Width;
        turning = Tween.Place(Content, Content.Position with { X = way }, turnTime).InRealTime().Then(() => Arrive(next, -way)).Start();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (Horizontal, Vertical) = (true, false);
        ShowPage();
    }

    private const float turnTime = 0.1f;

    private Action<int>? onTweenOut;

    /// <summary>The page is on its way out. Whoever turns anew meanwhile decides where to.</summary>
    private Tween? turning;

    /// <summary>The new page stands at the other side, from where the view draws it in.</summary>
    private void Arrive(int next, float from)
    {
        turning = null;
        page = next;
        onTweenOut?.Invoke(next);
        ShowPage();
        Content.Position = Content.Position with { X = from };
        Enabled = true;
    }

    private void ShowPage()
    {
        for (int i = 0; i < Content.ChildCount; i++)
            Content[i].Active = i == index;
    }
}
