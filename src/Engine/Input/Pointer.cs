using System.Numerics;

namespace Engine;

/// <summary>
/// The mouse as a touch. It tells all listeners of the nearest object up the tree that has some: down, up, then click or the end of the drag.
/// </summary>
public sealed class Pointer
{
    /// <summary>How far a touch moves, in units, before it is a drag.</summary>
    public float DragThreshold { get; set; } = 10;

    public Vector2 Position => current.Position;

    /// <summary>Where the last touch began.</summary>
    public Vector2 PressPosition => current.PressPosition;

    public TouchPhase Phase { get; private set; }

    public bool IsDown => Phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Resting;

    /// <summary>When the last touch began, in real time.</summary>
    public double PressedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>The wheel stands for two fingers that move apart (above 0) or together.</summary>
    public float Pinch { get; private set; }

    /// <param name="age">Seconds since then.</param>
    public void Down(Vector2 position, double age = 0) =>
        waiting.Enqueue(new(Signal.Down, position, stage.Clock.Real + Math.Clamp(stage.Clock.SinceBegin - age, 0, UsualFrame)));

    public void Move(Vector2 position) => waiting.Enqueue(new(Signal.Move, position, stage.Clock.Real));

    public void Up(Vector2 position) => waiting.Enqueue(new(Signal.Up, position, stage.Clock.Real));

    public void Wheel(float amount) => waiting.Enqueue(new(Signal.Wheel, new(amount, 0), stage.Clock.Real));

    /// <summary>Ends a touch whose end can't be seen: the window lost the pointer. Nothing is clicked.</summary>
    public void Cancel()
    {
        waiting.Clear();
        if (!IsDown)
            return;
        clicked = null;
        Release();
        Phase = TouchPhase.Ended;
    }

    /// <summary>Seconds from one click to the next of somebody who double-clicks, at most.</summary>
    public const double DoubleClick = 0.4;

    /// <summary>Whoever clicks within so many seconds after something has come to light hasn't seen it yet: he means what lay there before.</summary>
    public const double TimeToSee = 0.8;

    /// <summary>No longer does a frame last that follows a player's hands. Whoever clicks during a longer one sees nothing of what it brings.</summary>
    internal const double UsualFrame = 1.0 / 30;

    /// <summary>From when on, in real time, a click means what comes by itself in this moment.</summary>
    public double SeenFrom => Math.Max(stage.Clock.Real + TimeToSee, PressedAt + longestDoubt);

    /// <summary>The pointer rests on it, and a click now would be taken for a further one on something else that lay there.</summary>
    internal bool Doubts(Button button) => clicks.IsDoubted(button, IsNearLast, stage.Clock.Real) && button.Node.Covers(Position);

    /// <summary>Whoever isn't sure that he was heard clicks again within so many seconds.</summary>
    private const double longestDoubt = 1.5;

    private readonly Stage stage;
    private readonly PointerEvent current = new();
    private readonly ClickSeries clicks = new();

    /// <summary>What came since the last frame, and when; in a long one as if soon after its begin.</summary>
    private readonly Queue<(Signal Signal, Vector2 Position, double Since)> waiting = new();

    // The objects whose components hear this touch.
    private Node? pressed;
    private Node? clicked;
    private Node? dragged;

    /// <summary>Nobody has heard of this touch yet: it may be the rest of a double click.</summary>
    private bool isHeldBack;

    /// <summary>Those over which the pointer is, the innermost first.</summary>
    private readonly List<Node> hovered = [];
    private bool hasMoved;

    /// <summary>It is where the last touch began.</summary>
    private bool IsNearLast => Vector2.Distance(current.Position, current.PressPosition) < DragThreshold;

    internal Pointer(Stage stage) => this.stage = stage;

    internal void Deliver()
    {
        Pinch = 0;
        Phase = IsDown ? TouchPhase.Resting : TouchPhase.None;
        // What was hidden hears no exit; shown again it is entered anew.
        hovered.RemoveAll(static area => !area.ActiveInTree);
        TakeWaiting();
        // Nobody double-clicks so slowly: whoever holds on means what lies there now.
        if (isHeldBack && IsDown && stage.Clock.Real - PressedAt >= DoubleClick)
            Begin();
        if (hasMoved)
            Hover();
    }

    private void TakeWaiting()
    {
        while (waiting.TryPeek(out var next))
        {
            // Each phase lasts at least a frame, so that those who look once a frame see every one.
            if (Phase is TouchPhase.Began or TouchPhase.Ended && next.Signal is Signal.Down or Signal.Up)
                return;
            waiting.Dequeue();
            Take(next.Signal, next.Position, next.Since);
        }
    }

    private void Take(Signal signal, Vector2 position, double since)
    {
        if (signal == Signal.Wheel)
        {
            Pinch += position.X;
            current.Wheel = position.X;
            Tell<IWheelable>(Above<IWheelable>(stage.HitTest(current.Position)), static (heard, pointer) => heard.OnWheel(pointer));
            return;
        }
        current.Delta = position - current.Position;
        current.Position = position;
        hasMoved = true;
        switch (signal)
        {
            case Signal.Down when !IsDown:
                Phase = TouchPhase.Began;
                Press(since);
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

    private void Press(double since)
    {
        double now = stage.Clock.Real;
        PressedAt = Math.Max(since, now - UsualFrame);
        bool isNear = IsNearLast;
        var hit = stage.HitTest(current.Position);
        stage.Keyboard.TouchedAt(hit);
        current.PressPosition = current.Position;
        current.IsDrag = false;
        current.DragsAtOnce = false;
        pressed = Above<IPressable>(hit);
        clicked = Above<IClickable>(hit);
        dragged = Above<IDraggable>(hit);
        isHeldBack = !clicks.IsMeant(clicked, pressed, isNear, since, now);
        if (!isHeldBack)
            Begin();
    }

    private void Begin()
    {
        isHeldBack = false;
        Tell<IPressable>(pressed, static (heard, pointer) => heard.OnPointerDown(pointer));
        Tell<IDraggable>(dragged, static (heard, pointer) => heard.OnDragPossible(pointer));
    }

    private void Drag()
    {
        if (dragged is null)
            return;
        if (!current.IsDrag)
        {
            if (!current.DragsAtOnce && Vector2.Distance(current.Position, current.PressPosition) < DragThreshold)
                return;
            if (isHeldBack)
                Begin();
            current.IsDrag = true;
            clicks.End();
            // What is dragged away under a button no longer presses that button.
            if (!ReferenceEquals(dragged, clicked))
                clicked = null;
            if (!ReferenceEquals(dragged, pressed))
                LetGo();
            Tell<IDraggable>(dragged, static (heard, pointer) => heard.OnDragBegin(pointer));
        }
        Tell<IDraggable>(dragged, static (heard, pointer) => heard.OnDrag(pointer));
    }

    private void Release()
    {
        if (isHeldBack)
            pressed = clicked = dragged = null;
        LetGo();
        if (clicked is not null && ReferenceEquals(Above<IClickable>(stage.HitTest(current.Position)), clicked))
            Tell<IClickable>(clicked, static (heard, pointer) => heard.OnClick(pointer));
        if (current.IsDrag)
            Tell<IDraggable>(dragged, static (heard, pointer) => heard.OnDragEnd(pointer));
        clicked = null;
        dragged = null;
    }

    private void LetGo()
    {
        var held = pressed;
        pressed = null;
        Tell<IPressable>(held, static (heard, pointer) => heard.OnPointerUp(pointer));
    }

    private void Hover()
    {
        hasMoved = false;
        var hit = stage.HitTest(current.Position);
        for (int i = hovered.Count - 1; i >= 0; i--)
        {
            var left = hovered[i];
            if (left.Holds(hit))
                continue;
            hovered.RemoveAt(i);
            Tell<IHoverable>(left, static (heard, pointer) => heard.OnPointerExit(pointer));
        }
        for (var over = Above<IHoverable>(hit); over is not null; over = Above<IHoverable>(over.Parent))
        {
            if (hovered.Contains(over))
                continue;
            hovered.Add(over);
            Tell<IHoverable>(over, static (heard, pointer) => heard.OnPointerEnter(pointer));
        }
    }

    private static Node? Above<T>(Node? node)
    {
        for (; node is not null; node = node.Parent)
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is T and Component { IsRunning: true })
                return node;
        return null;
    }

    /// <summary>Several components of one object may listen: a button and the one that sees long presses of it.</summary>
    private void Tell<T>(Node? node, Action<T, PointerEvent> call)
        where T : class
    {
        for (int i = 0; node is not null && i < node.Components.Count; i++)
            if (node.Components[i] is T listener and Component { IsRunning: true })
                Stage.Guard((listener, current, call), static told => told.call(told.listener, told.current));
    }

    private enum Signal
    {
        Down,
        Move,
        Up,
        Wheel,
    }
}
