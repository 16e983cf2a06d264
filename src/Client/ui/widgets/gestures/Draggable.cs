/*
 * Moves its node to the pointer's place in the parent's rectangle, so the node must have a parent.
 * OnPointerDown begins a drag; OnDrag and OnPointerUp move the node and report the place, and both
 * do nothing unless a drag has begun. While it lasts, the static MyButton.OtherPressed is set,
 * which buttons and other draggables read too, so a second draggable refuses its press.
 */
using System.Numerics;
using Orvane.Util;

namespace Orvane.UI;

/// <summary>An element that follows the pointer inside its parent. Meanwhile no button answers.</summary>
public class Draggable : Component, IPressable, IDraggable
{
    // Each is told the place in the parent's rectangle.
    public Action<Vector2>? onPointerDown;
    public Action<Vector2>? onPointerUp;
    public Action<Vector2>? onDrag;

    public bool ableToDrag
    {
        get => _ableToDrag;
        set
        {
            _ableToDrag = value;
            // Ends a running drag without calling onPointerUp; the node stays where it was.
            if (!value)
                Release();
        }
    }

    public bool dragging { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!_ableToDrag || Button.Held != null || MyButton.OtherPressed)
            return;
        Hold();
        onPointerDown?.Invoke(PlaceOf(pointer));
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (!dragging)
            return;
        // Released first, so the handler finds dragging false and the buttons free again.
        Release();
        var place = Follow(pointer);
        onPointerUp?.Invoke(place);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!dragging)
            return;
        var place = Follow(pointer);
        onDrag?.Invoke(place);
    }

    public void OnDragBegin(PointerEvent pointer) { }

    public void OnDragEnd(PointerEvent pointer) { }

    // Whatever ends a drag from outside frees the buttons, or none would ever answer again.

    protected override void OnDisabled() => Release();

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            Release();
    }

    protected void Hold() => dragging = MyButton.OtherPressed = true;

    protected void Release()
    {
        // Only the holder clears the shared flag; otherwise disabling an idle draggable would free
        // the buttons during another's drag.
        if (!dragging)
            return;
        dragging = false;
        MyButton.OtherPressed = false;
    }

    [Bound]
    private bool _ableToDrag = true;

    private Vector2 PlaceOf(PointerEvent pointer) => Utils.ScreenToRectanglePos(pointer.Position, Node.Parent!);

    private Vector2 Follow(PointerEvent pointer)
    {
        var place = PlaceOf(pointer);
        Node.LocalPosition = place;
        return place;
    }
}
