using System.Numerics;

namespace Orvane.UI;

/// <summary>Hears a quick stroke over its object, and tells in which of four directions it went.</summary>
public sealed class Swipe : Component, IDraggable
{
    public const float MAX_SWIPE_TIME = 0.5f;
    public const float MIN_SWIPE_DIST = 50;

    public delegate void OnSwipe();

    public OnSwipe? onSwipeUp;
    public OnSwipe? onSwipeDown;
    public OnSwipe? onSwipeLeft;
    public OnSwipe? onSwipeRight;

    /// <summary>Seconds.</summary>
    [Bound]
    public float maxSwipeTime = MAX_SWIPE_TIME;

    [Bound]
    public float minSwipeDist = MIN_SWIPE_DIST;

    /// <summary>A stroke is on its way that is already long enough: its end is no tap. The log tells why a tap did nothing.</summary>
    public bool IsDrag
    {
        get
        {
            Log.Info($"{minSwipeDist} < {swipeDist}");
            return minSwipeDist < swipeDist;
        }
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        fingerStartTime = Stage.Clock.Real;
        fingerStartPos = pointer.PressPosition;
    }

    public void OnDrag(PointerEvent pointer) => swipeDist = Vector2.Distance(fingerStartPos, pointer.Position);

    public void OnDragEnd(PointerEvent pointer)
    {
        swipeDist = 0;
        var way = pointer.Position - fingerStartPos;
        if (Stage.Clock.Real - fingerStartTime > maxSwipeTime || way.Length() < minSwipeDist)
            return;
        var told = Math.Abs(way.X) > Math.Abs(way.Y) ? (way.X >= 0 ? onSwipeRight : onSwipeLeft) : (way.Y >= 0 ? onSwipeUp : onSwipeDown);
        told?.Invoke();
    }

    protected override void OnDisabled() => swipeDist = 0;

    private double fingerStartTime;
    private Vector2 fingerStartPos;
    private float swipeDist;
}
