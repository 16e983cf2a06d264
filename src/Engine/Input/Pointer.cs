using System.Numerics;

namespace Engine;

/// <summary>
/// The mouse as a touch. It tells the nearest object up the tree that listens: down, up, then click or the end of the drag.
/// </summary>
public sealed class Pointer
{
    /// <summary>How far a touch moves, in units, before it is a drag.</summary>
    public float DragThreshold { get; set; } = 10;

    public Vector2 Position => current.Position;

    public TouchPhase Phase { get; private set; }

    public bool IsDown => Phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Resting;

    /// <summary>The wheel stands for two fingers that move apart (above 0) or together.</summary>
    public float Pinch { get; private set; }

    public void Down(Vector2 position) => waiting.Enqueue(new(Signal.Down, position));

    public void Move(Vector2 position) => waiting.Enqueue(new(Signal.Move, position));

    public void Up(Vector2 position) => waiting.Enqueue(new(Signal.Up, position));

    public void Wheel(float amount) => waiting.Enqueue(new(Signal.Wheel, new(amount, 0)));

    /// <summary>Ends a touch whose end can't be seen: the window lost the pointer. Nothing is clicked.</summary>
    public void Cancel()
    {
        waiting.Clear();
        if (!IsDown)
            return;
        clickable = null;
        Release();
        Phase = TouchPhase.Ended;
    }

    private readonly Stage stage;
    private readonly PointerEvent current = new();
    private readonly Queue<(Signal Signal, Vector2 Position)> waiting = new();
    private IPressable? pressable;
    private IClickable? clickable;
    private IDraggable? draggable;

    internal Pointer(Stage stage) => this.stage = stage;

    internal void Deliver()
    {
        Pinch = 0;
        Phase = IsDown ? TouchPhase.Resting : TouchPhase.None;
        while (waiting.TryPeek(out var next))
        {
            // Each phase lasts at least a frame, so that those who look once a frame see every one.
            if (Phase is TouchPhase.Began or TouchPhase.Ended && next.Signal is Signal.Down or Signal.Up)
                return;
            waiting.Dequeue();
            Take(next.Signal, next.Position);
        }
    }

    private void Take(Signal signal, Vector2 position)
    {
        if (signal == Signal.Wheel)
        {
            Pinch += position.X;
            return;
        }
        current.Delta = position - current.Position;
        current.Position = position;
        switch (signal)
        {
            case Signal.Down when !IsDown:
                Phase = TouchPhase.Began;
                Press();
                break;
            case Signal.Move when IsDown:
                if (Phase != TouchPhase.Began)
                    Phase = TouchPhase.Moved;
                Drag();
                break;
            case Signal.Up when IsDown:
                Phase = TouchPhase.Ended;
                Release();
                break;
        }
    }

    private void Press()
    {
        var hit = stage.HitTest(current.Position);
        current.PressPosition = current.Position;
        current.IsDrag = false;
        pressable = Above<IPressable>(hit);
        clickable = Above<IClickable>(hit);
        draggable = Above<IDraggable>(hit);
        if (pressable is not null)
            Stage.Guard((pressable, current), static call => call.pressable.OnPointerDown(call.current));
    }

    private void Drag()
    {
        if (draggable is null)
            return;
        if (!current.IsDrag)
        {
            if (Vector2.Distance(current.Position, current.PressPosition) < DragThreshold)
                return;
            current.IsDrag = true;
            // What is dragged away under a button is no longer a press of that button.
            if (!ReferenceEquals(draggable, clickable))
                clickable = null;
            Stage.Guard((draggable, current), static call => call.draggable.OnDragBegin(call.current));
        }
        Stage.Guard((draggable, current), static call => call.draggable.OnDrag(call.current));
    }

    private void Release()
    {
        if (IsThere(pressable))
            Stage.Guard((pressable!, current), static call => call.Item1.OnPointerUp(call.current));
        if (IsThere(clickable) && ReferenceEquals(Above<IClickable>(stage.HitTest(current.Position)), clickable))
            Stage.Guard((clickable!, current), static call => call.Item1.OnClick(call.current));
        if (current.IsDrag && IsThere(draggable))
            Stage.Guard((draggable!, current), static call => call.Item1.OnDragEnd(call.current));
        pressable = null;
        clickable = null;
        draggable = null;
    }

    private static T? Above<T>(Node? node)
        where T : class
    {
        for (; node is not null; node = node.Parent)
            if (node.Get<T>() is Component { IsRunning: true } found)
                return found as T;
        return null;
    }

    private static bool IsThere(object? handler) => handler is Component { IsGone: false };

    private enum Signal
    {
        Down,
        Move,
        Up,
        Wheel,
    }
}
