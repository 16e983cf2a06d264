namespace Orvane.UI;

/// <summary>A button that works for as long as it is held.</summary>
public sealed class HoldButton : MyButton
{
    /// <summary>Whoever presses it again and again means it each time.</summary>
    public HoldButton() => EachClick = true;

    [Bound]
    public UiEvent Hold { get; } = new();

    /// <summary>Once for each <see cref="Hold"/>, however the press ends.</summary>
    [Bound]
    public UiEvent Release { get; } = new();

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsHeld || isWorking)
            return;
        isWorking = true;
        Hold.Invoke();
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        End();
    }

    protected override void OnFocus(bool focused)
    {
        base.OnFocus(focused);
        End();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        End();
    }

    protected override void OnInteractableChanged()
    {
        base.OnInteractableChanged();
        End();
    }

    private bool isWorking;

    private void End()
    {
        if (!isWorking || IsHeld)
            return;
        isWorking = false;
        Release.Invoke();
    }
}
