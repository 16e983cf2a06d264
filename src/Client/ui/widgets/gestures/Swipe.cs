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

    /// <summary>A stroke is on its way that is already long enough: its end is no tap.</summary>
    public bool IsDrag => minSwipeDist < _swipeDist;

    public void OnDragBegin(PointerEvent pointer)
    {
        _fingerStartTime = Stage.Clock.Real;
        _fingerStartPos = pointer.PressPosition;
    }

    public void OnDrag(PointerEvent pointer) => _swipeDist = Vector2.Distance(_fingerStartPos, pointer.Position);

    public void OnDragEnd(PointerEvent pointer)
    {
        _swipeDist = 0;
        var way = pointer.Position - _fingerStartPos;
        if (Stage.Clock.Real - _fingerStartTime > maxSwipeTime || way.Length() < minSwipeDist)
            return;
        var told = Math.Abs(way.X) > Math.Abs(way.Y) ? (way.X >= 0 ? onSwipeRight : onSwipeLeft) : (way.Y >= 0 ? onSwipeUp : onSwipeDown);
        told?.Invoke();
    }

    protected override void OnDisabled() => _swipeDist = 0;

    private double _fingerStartTime;
    private Vector2 _fingerStartPos;
    private float _swipeDist;
}
