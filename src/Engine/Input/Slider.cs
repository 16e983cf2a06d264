namespace Engine;

/// <summary>A value between two ends, chosen by pressing or dragging. It tells when the value really changes, also from code.</summary>
public class Slider : Control, IDraggable, IPressable
{
    /// <summary>Always within the bounds. A minimum above the maximum wins.</summary>
    public float Value
    {
        get => Within(value);
        set => Set(ref this.value, value);
    }

    public float Min
    {
        get => min;
        set => Set(ref min, value);
    }

    public float Max
    {
        get => max;
        set => Set(ref max, value);
    }

    /// <summary>Whole numbers only.</summary>
    public bool Whole
    {
        get => whole;
        set => Set(ref whole, value);
    }

    /// <summary>How far an arrow key moves it. Without this it goes by whole numbers, or by a twentieth of the way.</summary>
    [Bound]
    public float Step { get; set; }

    /// <summary>The value as a share of the way from the minimum to the maximum.</summary>
    public float Share
    {
        get => max > min ? (Value - min) / (max - min) : 0;
        set => Value = min + (max - min) * Math.Clamp(value, 0, 1);
    }

    [Bound]
    public UiEvent<float> Change { get; } = new();

    /// <summary>Reaches from the left end to the value.</summary>
    [Bound(Optional = true)]
    public Node? Fill { get; set; }

    /// <summary>Stands at the value.</summary>
    [Bound(Optional = true)]
    public Node? Handle { get; set; }

    /// <summary>The handle's picture while the slider is disabled.</summary>
    [Bound(Optional = true)]
    public Picture? HandleOff { get; set; }

    [Bound(Optional = true)]
    public Picture? FillOff { get; set; }

    /// <param name="steps">Below zero to the left.</param>
    public void Go(int steps) =>
        Value +=
            steps
            * (
                Step > 0 ? Step
                : whole ? 1
                : (max - min) / usualSteps
            );

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        // Taken by the handle it does not jump; pressed elsewhere, the handle comes to the pointer.
        grip = Handle != null && Handle.Covers(pointer.Position) ? Along(pointer) - Share : 0;
        Follow(pointer);
    }

    public virtual void OnPointerUp(PointerEvent pointer) { }

    public virtual void OnDragPossible(PointerEvent pointer) => pointer.DragsAtOnce = true;

    public virtual void OnDragBegin(PointerEvent pointer) { }

    public virtual void OnDrag(PointerEvent pointer) => Follow(pointer);

    public virtual void OnDragEnd(PointerEvent pointer) { }

    protected override void OnInteractableChanged() => ShowState();

    protected internal override void OnEnabled()
    {
        ShowValue();
        ShowState();
    }

    private const int usualSteps = 20;

    // Content sets the fields themselves: the value to begin with is no change.
    [Bound]
    private float value;

    [Bound]
    private float min;

    [Bound]
    private float max = 1;

    [Bound]
    private bool whole;

    private float grip;

    // Bound, so that a copy of a disabled slider can be enabled.
    [Bound(Optional = true)]
    private Picture? handleOn;

    [Bound(Optional = true)]
    private Picture? fillOn;

    private float Within(float wanted)
    {
        float bounded = Math.Max(min, Math.Min(wanted, max));
        return whole ? MathF.Round(bounded) : bounded;
    }

    private void Set<T>(ref T field, T wanted)
    {
        float before = Value;
        field = wanted;
        value = Value;
        ShowValue();
        if (value != before)
            Change.Invoke(value);
    }

    private void Follow(PointerEvent pointer)
    {
        if (Answers)
            Share = Along(pointer) - grip;
    }

    private float Along(PointerEvent pointer)
    {
        var area = Node.Rect;
        return area.Width > 0 ? (Node.FromStage(pointer.Position).X - area.Left) / area.Width : 0;
    }

    private void ShowValue()
    {
        float share = Share;
        if (Fill != null)
            Fill.Anchors = (Fill.Anchors.Min with { X = 0 }, Fill.Anchors.Max with { X = share });
        if (Handle != null)
            Handle.Anchors = (Handle.Anchors.Min with { X = share }, Handle.Anchors.Max with { X = share });
    }

    private void ShowState()
    {
        Swap(Handle, HandleOff, ref handleOn);
        Swap(Fill, FillOff, ref fillOn);
    }

    private void Swap(Node? part, Picture? off, ref Picture? on)
    {
        if (off is null || part == null || part.Get<Image>() is not { } face)
            return;
        if (!ReferenceEquals(face.Picture, off))
            on = face.Picture;
        face.Picture = Interactable ? on : off;
    }
}
