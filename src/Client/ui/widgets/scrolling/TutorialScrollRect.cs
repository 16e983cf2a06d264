using System.Numerics;

namespace Scenes.Shared;

/// <summary>Shows pages that lie side by side one at a time: arrows turn them, and so do the wheel and a stroke to the side.</summary>
public class TutorialScrollRect : ScrollView
{
    public int contentNum { get; private set; }

    public float cellWidth { get; set; }

    /// <summary>Between two pages, as the content's row has it.</summary>
    [Bound]
    public float cellSpacingWidth { get; set; }

    /// <summary>The page that is shown, from 0.</summary>
    public int currentCount { get; private set; }

    /// <param name="pages">They lie in the content, in this order.</param>
    public void Initialize(IReadOnlyCollection<Component> pages)
    {
        contentNum = pages.Count;
        SetActiveArrowButtons();
        SetText();
    }

    /// <summary>Wired to the arrows, with −1 and 1. A page that turns is left alone.</summary>
    public void AddPageCount(int step)
    {
        if (isMoving)
            return;
        currentCount = Math.Clamp(currentCount + step, 0, Math.Max(0, contentNum - 1));
        SetActiveArrowButtons();
        SetContentPos();
    }

    /// <summary>Takes all pages away and goes back to where the first one will lie: new ones can be added at once.</summary>
    public virtual void Clear()
    {
        Content.ClearChildren();
        currentCount = 0;
        DestroyTweens();
        NormalizedPosition = Vector2.Zero;
    }

    /// <summary>Lets a page that turns stop where it is; it can be turned again at once.</summary>
    public void DestroyTweens()
    {
        turning?.Stop();
        if (isMoving)
            Arrive();
    }

    public void DisPose() => DestroyTweens();

    public override void OnDragBegin(PointerEvent pointer)
    {
        base.OnDragBegin(pointer);
        placeBeforeDrag = Content.Position.X;
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        bool wasDragged = IsDragged;
        base.OnDragEnd(pointer);
        float drawn = placeBeforeDrag - Content.Position.X;
        if (wasDragged)
            AddPageCount(Math.Abs(drawn) > cellWidth / COUNT_CHANGE_DIF ? Math.Sign(drawn) : 0);
    }

    public override void OnWheel(PointerEvent pointer) => AddPageCount(-Math.Sign(pointer.Wheel));

    protected override void OnCreated()
    {
        base.OnCreated();
        (Horizontal, Vertical, Throws) = (true, false, false);
    }

    /// <summary>What part of a page must be drawn aside for it to turn: 10 means a tenth.</summary>
    protected virtual float COUNT_CHANGE_DIF => 10;

    private const float turnSeconds = 0.15f;

    [Bound]
    protected Node _leftArrowButton = null!,
        _rightArrowButton = null!;

    [Bound(Optional = true)]
    protected Label _footerText = null!;

    private float placeBeforeDrag;
    private bool isMoving;
    private Tween? turning;

    protected virtual void SetActiveArrowButtons() => PageArrows.Show(_leftArrowButton, _rightArrowButton, currentCount, contentNum);

    private void SetText()
    {
        if (_footerText != null)
            _footerText.Text = $"{currentCount + 1}/{contentNum}";
    }

    private void SetContentPos()
    {
        isMoving = true;
        var place = Content.Position with { X = -(cellWidth + cellSpacingWidth) * currentCount };
        turning = Tween.Place(Content, place, turnSeconds).Ease(Easing.ExpoOut).InRealTime().Then(Arrive).Start();
    }

    private void Arrive()
    {
        isMoving = false;
        SetText();
    }
}
