using System.Numerics;

namespace Engine;

/// <summary>Shows which part of a content is in view, and moves it when it is pressed or dragged.</summary>
public sealed class ScrollBar : Control, IDraggable, IPressable
{
    [Bound]
    public Node Thumb { get; set; } = null!;

    /// <summary>Lies on its side.</summary>
    [Bound]
    public bool Horizontal { get; set; }

    /// <summary>Which part is in view, from 0 (left or bottom) to 1. Setting it moves the content.</summary>
    public float Value
    {
        get => place;
        set
        {
            value = Math.Clamp(value, 0, 1);
            Moved?.Invoke(value);
            Show(value, Share);
        }
    }

    /// <summary>How much of the content is in view, from 0 to 1.</summary>
    public float Share { get; private set; } = 1;

    /// <summary>Told of each new <see cref="Value"/>, whoever moved the content.</summary>
    [Bound]
    public UiEvent<float> Change { get; } = new();

    public void OnPointerDown(PointerEvent pointer)
    {
        grip = Thumb.Covers(pointer.Position) ? Along(pointer) - place : 0;
        Follow(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) { }

    public void OnDragPossible(PointerEvent pointer) => pointer.DragsAtOnce = true;

    public void OnDragBegin(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public void OnDragEnd(PointerEvent pointer) { }

    /// <summary>Long enough to be taken hold of, however long the content is.</summary>
    private const float shortest = 0.12f;

    private float place;
    private float length = 1;
    private float grip;

    /// <summary>Told where the player wants the content, from 0 to 1.</summary>
    internal Action<float>? Moved { get; set; }

    /// <summary>Goes out of sight when all of the content is in view.</summary>
    internal void Show(float newPlace, float share)
    {
        Share = share;
        Node.Active = share < 0.999f;
        float before = place;
        place = Math.Clamp(newPlace, 0, 1);
        length = Math.Clamp(share, shortest, 1);
        float from = place * (1 - length);
        var (min, max) = Thumb.Anchors;
        Thumb.Anchors = Horizontal
            ? (min with { X = from }, max with { X = from + length })
            : (min with { Y = from }, max with { Y = from + length });
        if (place != before)
            Change.Invoke(place);
    }

    private void Follow(PointerEvent pointer)
    {
        if (Answers && length < 1)
            Moved?.Invoke(Math.Clamp(Along(pointer) - grip, 0, 1));
    }

    /// <summary>The pointer's place on the way that the thumb's middle can go.</summary>
    private float Along(PointerEvent pointer)
    {
        var area = Node.Rect;
        var point = Node.FromStage(pointer.Position) - new Vector2(area.Left, area.Bottom);
        float share = Horizontal ? point.X / area.Width : point.Y / area.Height;
        return (share - length / 2) / (1 - length);
    }
}
