using System.Numerics;

namespace Orvane.Core.Tutorial;

/// <summary>
/// Night over everything but one control, at which a hand points. It takes the touch itself and tells the screen, which then does what the
/// control would have done. It also locks all touches between two steps.
/// </summary>
public sealed partial class TutorialModalManager : Component, IPressable, IClickable, IDraggable, IShowsWhereToTap
{
    /// <summary>How the hand is turned, in degrees, where what lies below the control is to be seen.</summary>
    public const float FromAbove = 200;

    /// <summary>Takes every touch until it is taken back.</summary>
    /// <param name="useText">Tells the player that something is on its way.</param>
    public void TouchInvalid(bool isInvalid, bool useText = true)
    {
        _touchInvalid.Active = isInvalid;
        _touchInvalidText.Active = isInvalid && useText;
    }

    public Vector2 WhereToTap => _spot.StagePosition;

    /// <summary>The next light often lies where the last one lay: a double click would do what nobody has been shown yet.</summary>
    public bool EachClick => false;

    public bool GetTouchInvalid => _touchInvalid.ActiveInTree;

    /// <summary>Something is explained or locked.</summary>
    public bool AllModalActiveCheck => _overlay.Active || _touchInvalid.Active;

    /// <summary>Points at something from the next frame on. The step ends when all has happened that one of the calls waits for.</summary>
    /// <param name="callback">Runs when the control was tapped and the step is over, or when the screen has ended it.</param>
    /// <param name="callbackOnPointerDown">A press of the control.</param>
    /// <param name="callbackOnPointerUp">A release over the control, or over <paramref name="dragTargetGO"/>.</param>
    /// <param name="dragTargetGO">Where the control is to be dragged.</param>
    /// <param name="callbackOnDrag">Each movement of the drag.</param>
    /// <param name="callbackOnPointerUpFalse">A release anywhere else.</param>
    /// <param name="handZRote">How the hand is turned, in degrees. Unturned it comes from below, or from above where there is no room for it.</param>
    /// <param name="handOffset">How far the finger stays away from the control's edge.</param>
    /// <param name="handPosition">Where it points; none or zero for the control's middle.</param>
    /// <param name="isDrag">The control answers by itself: the screen ends the step.</param>
    /// <param name="radius">Of the light round the control.</param>
    /// <param name="subRadius">Of that round the drag's end; as large as what is there when it is not given.</param>
    public void Set(
        Node targetGO,
        Action? callback = null,
        Action<PointerEvent>? callbackOnPointerDown = null,
        Action<PointerEvent>? callbackOnPointerUp = null,
        Node? dragTargetGO = null,
        Action<PointerEvent>? callbackOnDrag = null,
        Action<PointerEvent>? callbackOnPointerUpFalse = null,
        float handZRote = 0,
        float handOffset = 0,
        Vector2? handPosition = null,
        bool isDrag = false,
        float radius = 100,
        float subRadius = -1
    )
    {
        TouchInvalid(true, useText: false);
        Stage.Timers.NextFrame(() =>
        {
            TouchInvalid(false);
            awaited =
                (callback is null ? 0 : Awaited.Click)
                | (callbackOnPointerDown is null ? 0 : Awaited.Press)
                | (callbackOnPointerUp is null ? 0 : Awaited.Release);
            (target, dragTarget, extra) = (targetGO, dragTargetGO, null);
            (onDone, onPress, onRelease) = (callback, callbackOnPointerDown, callbackOnPointerUp);
            (onDrag, onReleaseBeside) = (callbackOnDrag, callbackOnPointerUpFalse);
            (targetRadius, dragRadius) = (radius, subRadius);
            pointedAt = handPosition == Vector2.Zero ? null : handPosition;
            dragHintBegan = Stage.Clock.Real;
            _overlay.Active = true;
            _overlay.CatchesTaps = !isDrag;
            TurnHand(handZRote, handOffset);
            Follow();
        });
    }

    /// <summary>Points at the object of that name among those that are marked for lessons. Without it nothing happens.</summary>
    public void Set(string objectName, Action? callback = null, float handZRote = 0, float handOffset = 0, Vector2? handPosition = null)
    {
        var marked = Stage.Root.FindTagged(TagName.Tutorial, objectName);
        if (marked != null)
            Set(marked, callback, handZRote: handZRote, handOffset: handOffset, handPosition: handPosition);
    }

    /// <summary>
    /// Points at a button as soon as it answers, and presses it when the player taps there. One that is there and stays off asks for something that the
    /// player lacks: he is let go, to come back with it.
    /// </summary>
    public void PointAt(Button button, Action? pressed = null, float handZRote = 0, Vector2? handPosition = null, float radius = 100)
    {
        TouchInvalid(true);
        StartRoutine(AwaitButton());

        IEnumerator<Wait> AwaitButton()
        {
            float off = 0;
            while (button != null && !button.Answers && off < patience)
            {
                if (button.Node.ActiveInTree && !SceneLoader.Instance.httpConnectionModalIsActive && !SceneLoader.Instance.IsSwitching)
                    off += Stage.Clock.RealStep;
                yield return Wait.Frame;
            }
            if (button == null || !button.Answers)
                TouchInvalid(false);
            else
                Set(button.Node, Press, handZRote: handZRote, handPosition: handPosition, radius: radius);
        }

        void Press()
        {
            if (!button.Answers)
            {
                // Something has come in between, such as figures that arrive: a tap that goes nowhere doesn't end the step.
                PointAt(button, pressed, handZRote, handPosition, radius);
                return;
            }
            pressed?.Invoke();
            button.Press();
        }
    }

    /// <summary>Points at a button until the player has pressed it, or until it is gone with what it stood on.</summary>
    public IEnumerator<Wait> LetPress(Button button)
    {
        bool isPressed = false;
        PointAt(button, () => isPressed = true);
        yield return Wait.Until(() => isPressed || button == null);
    }

    /// <summary>Lights something else as well.</summary>
    public void AddSubCircle(Node targetGO, float radius = 0) =>
        Stage.Timers.NextFrame(() => Stage.Timers.NextFrame(() => (extra, extraRadius) = (targetGO, radius)));

    /// <summary>The middle of a control on the stage, wherever its pivot lies.</summary>
    public static Vector2 CalcFocusCenter(Node targetGO) => targetGO.ToStage(targetGO.Rect.Centre);

    /// <summary>How far that middle is from its pivot. Nothing calls it.</summary>
    public static Vector2 CalcTargetOffset(Node targetGO) => targetGO.Rect.Centre * targetGO.Scale;

    /// <summary>The step has been done in another way.</summary>
    public void CleanFromOutside() => Clean();

    /// <summary>Nothing is pointed at any more, and nobody hears of it.</summary>
    public void ForceStop()
    {
        StopRoutines();
        onDone = null;
        Clean();
        TouchInvalid(false);
    }

    /// <summary>A tap beside the light does nothing.</summary>
    public void OnClick(PointerEvent pointer)
    {
        if (!SceneLoader.Instance._loadNaviNpc && IsOverTarget(pointer))
            Happened(Awaited.Click);
    }

    /// <summary>For what is tapped to no end.</summary>
    public void OnClickDiscard(PointerEvent pointer) { }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (onPress is null || !IsOverTarget(pointer))
            return;
        onPress(pointer);
        Happened(Awaited.Press);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (onRelease is null)
            return;
        bool hasArrived = dragTarget != null ? IsLit(pointer, dragTarget, RoundLight(dragTarget, dragRadius)) : IsOverTarget(pointer);
        if (!hasArrived)
        {
            onReleaseBeside?.Invoke(pointer);
            return;
        }
        onRelease(pointer);
        Clean();
    }

    public void OnDragBegin(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer) => onDrag?.Invoke(pointer);

    public void OnDragEnd(PointerEvent pointer) { }

    protected override void OnUpdate()
    {
        if (!_overlay.Active)
            return;
        // What was pointed at has gone, with its screen: nobody may be left in the dark.
        if (target == null)
            ForceStop();
        else
            Follow();
    }

    [Flags]
    private enum Awaited
    {
        Click = 1,
        Press = 2,
        Release = 4,
    }

    [Bound]
    private Node _overlay = null!;

    [Bound]
    private Darkness _night = null!;

    /// <summary>Round the control.</summary>
    [Bound]
    private Node _spot = null!;

    /// <summary>Round where it is to be dragged.</summary>
    [Bound]
    private Node _dragSpot = null!;

    [Bound]
    private Node _hand = null!;

    [Bound]
    private Node _touchInvalid = null!;

    [Bound]
    private Node _touchInvalidText = null!;

    private const float usualRadius = 100;

    /// <summary>So many seconds a button may take before it answers.</summary>
    private const float patience = 4;

    /// <summary>From the finger's tip to the sleeve.</summary>
    private const float handLength = 90;

    private const float roundButton = 6;

    private Awaited awaited;
    private Node? target;
    private Node? dragTarget;
    private Node? extra;
    private float targetRadius;
    private float dragRadius;
    private float extraRadius;
    private Vector2? pointedAt;

    /// <summary>Where the hand points, from the middle of the control.</summary>
    private Vector2 fingertip;

    private Action? onDone;
    private Action<PointerEvent>? onPress;
    private Action<PointerEvent>? onRelease;
    private Action<PointerEvent>? onReleaseBeside;
    private Action<PointerEvent>? onDrag;

    private void TurnHand(float asked, float offset)
    {
        // What is written on a control stays readable: the finger ends at its edge.
        float reach = pointedAt is null && dragTarget == null ? Math.Min(target!.Size.Y * target.StageScale.Y, targetRadius) / 2 : 0;
        reach += offset;
        var room = (pointedAt ?? CalcFocusCenter(target!)) - CalcFocusCenter(_overlay) + _overlay.Size * _overlay.StageScale / 2;
        bool isFromAbove = asked == 0 && room.Y - reach <= handLength;
        // A hand that points down comes from the left. Near the left edge it is mirrored, or it would lie outside the picture.
        bool isOtherHand = isFromAbove && room.X <= handLength;
        _hand.Scale = new(isOtherHand ? -1 : 1, 1);
        _hand.Turn = isFromAbove ? (isOtherHand ? -FromAbove : FromAbove) : asked;
        fingertip = Vector2.Transform(new(0, -reach), Matrix3x2.CreateRotation(float.DegreesToRadians(_hand.Turn)));
    }

    private static Vector2 RoundLight(Node node, float given)
    {
        var size = node.Size * node.StageScale;
        return new(given > 0 ? given : (size.X + size.Y) / 4);
    }

    /// <summary>Round as asked, and wider where it would cut a button.</summary>
    private static Vector2 LightOn(Node node, float radius)
    {
        if (node.Get<Button>() == null)
            return new(radius);
        var half = node.Size * node.StageScale / 2 + new Vector2(roundButton);
        float reach = Math.Max(radius, half.Y * MathF.Sqrt(2));
        // The button's corners lie on the edge of an oval that is so wide.
        float width = half.X / MathF.Sqrt(1 - half.Y * half.Y / (reach * reach));
        return new(Math.Max(radius, width), reach);
    }

    private bool IsOverTarget(PointerEvent pointer) => target != null && IsLit(pointer, target, LightOn(target, targetRadius));

    private static bool IsLit(PointerEvent pointer, Node node, Vector2 reach) =>
        ((pointer.Position - CalcFocusCenter(node)) / reach).LengthSquared() < 1;

    private void Happened(Awaited what)
    {
        awaited &= ~what;
        if (awaited == 0)
            Clean();
    }

    private void Follow()
    {
        var middle = CalcFocusCenter(target!);
        _spot.StagePosition = middle;
        var reach = LightOn(target!, targetRadius);
        _spot.Scale = reach / usualRadius;
        var hand = pointedAt ?? middle;
        _dragSpot.Active = dragTarget != null;
        if (dragTarget == null)
            HideDragHint();
        else
            hand = ShowDragHint(hand);
        _hand.StagePosition = hand + fingertip;
        if (dragTarget != null)
            (_dragSpot.StagePosition, _dragSpot.Scale) = (CalcFocusCenter(dragTarget), RoundLight(dragTarget, dragRadius) / usualRadius);
        var lit = (middle, reach);
        if (dragTarget != null && extra != null)
            _night.Light([lit, LightOf(dragTarget, dragRadius), LightOf(extra, extraRadius)]);
        else if (dragTarget != null)
            _night.Light([lit, LightOf(dragTarget, dragRadius)]);
        else if (extra != null)
            _night.Light([lit, LightOf(extra, extraRadius)]);
        else
            _night.Light([lit]);

        static (Vector2, Vector2) LightOf(Node node, float radius) => (CalcFocusCenter(node), RoundLight(node, radius));
    }

    private void Clean()
    {
        var done = onDone;
        (target, dragTarget, extra) = (null, null, null);
        (onDone, onPress, onRelease, onReleaseBeside, onDrag) = (null, null, null, null, null);
        _overlay.Active = false;
        done?.Invoke();
    }
}
