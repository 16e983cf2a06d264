/*
 * Follows a press through three states. OnPointerDown starts Waiting; OnUpdate then either drops
 * it to None, when the pointer lifts or slips too far, or moves it to Held once the time is
 * reached. From Held, lifting the pointer or disabling the component leads back to None and calls
 * onRelease, so a short press calls onPress alone.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>Tells of a press, of one that is held, and of the end of one that was held.</summary>
public sealed class LongTap : Component, IPressable
{
    public const float DEFAULT_HOLD_ON_THRESHOLD = 0.4f;

    /// <summary>How far a finger may slip that holds still.</summary>
    public const float distanceThreshold = 30;

    public Action? onPress;
    public Action? onLongTap;
    public Action<float, float>? onLongTapScreenPos;
    public Action? onRelease;

    /// <summary>Seconds.</summary>
    [Bound]
    public float holdOnThreshold = DEFAULT_HOLD_ON_THRESHOLD;

    public void OnPointerDown(PointerEvent pointer)
    {
        touchScreenPos = pointer.Position;
        held = 0;
        state = State.Waiting;
        onPress?.Invoke();
    }

    /// <summary>
    /// The end of a press is noticed in OnUpdate, by asking the pointer.
    /// </summary>
    public void OnPointerUp(PointerEvent pointer) { }

    public void OnPointerCanceled() => state = State.None;

    public void OnPointerReleased() => onRelease?.Invoke();

    protected override void OnUpdate()
    {
        if (state == State.Waiting)
            Wait();
        else if (state == State.Held && !Stage.Pointer.IsDown)
            Release();
    }

    protected override void OnDisabled()
    {
        if (state == State.Held)
            Release();
        state = State.None;
    }

    private enum State
    {
        None,
        Waiting,
        Held,
    }

    private State state;
    private float held;
    private Vector2 touchScreenPos;

    private void Wait()
    {
        var pointer = Stage.Pointer;
        held += Stage.Clock.RealStep;
        // Tested before the time, so a finger lifted in the frame that reaches the threshold gives
        // no long tap. A slip of exactly 30 already cancels; once held, moving no longer matters.
        if (!pointer.IsDown || Vector2.Distance(pointer.Position, touchScreenPos) >= distanceThreshold)
        {
            OnPointerCanceled();
        }
        else if (held >= holdOnThreshold)
        {
            state = State.Held;
            onLongTap?.Invoke();
            onLongTapScreenPos?.Invoke(touchScreenPos.X, touchScreenPos.Y);
        }
    }

    private void Release()
    {
        state = State.None;
        OnPointerReleased();
    }
}
