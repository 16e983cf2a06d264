using System.Numerics;
using Scenes.Shared;

namespace Scenes.Garden;

/// <summary>
/// The view into the room. A drag moves it, or takes along what lies under it; a tap goes to whatever is seen there. It asks once for each touch, so that
/// what the answer opens or closes changes nothing about whom the touch was for.
/// </summary>
public sealed class GardenScrollRect : PinchEventHandler
{
    /// <summary>How far the pointer has gone since it went down.</summary>
    public float totalDragDistance { get; private set; }

    /// <param name="takeHold">What a drag from there takes along; nothing when it moves the view.</param>
    /// <param name="tapped">Gets the place on the stage.</param>
    public void Listen(Func<Vector2, ICarried?> takeHold, Action<Vector2> tapped) => (this.takeHold, this.tapped) = (takeHold, tapped);

    public override void OnDragPossible(PointerEvent pointer)
    {
        base.OnDragPossible(pointer);
        totalDragDistance = 0;
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        carried = takeHold?.Invoke(pointer.PressPosition);
        if (carried is null)
            base.OnDragBegin(pointer);
        else
            carried.PickUp(pointer.PressPosition);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        totalDragDistance += pointer.Delta.Length();
        if (carried is null)
            base.OnDrag(pointer);
        else
            carried.Carry(pointer.Position);
    }

    /// <summary>A hand that has hardly moved has tapped.</summary>
    public override void OnDragEnd(PointerEvent pointer)
    {
        var hand = carried;
        carried = null;
        if (hand is not null)
        {
            hand.PutDown(pointer.Position);
            return;
        }
        base.OnDragEnd(pointer);
        if (totalDragDistance <= mostOfTap)
            tapped?.Invoke(pointer.PressPosition);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _onPointerClickAction = pointer => tapped?.Invoke(pointer.Position);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        carried?.PutDown(Stage.Pointer.Position);
        carried = null;
    }

    private const float mostOfTap = 30;

    private Func<Vector2, ICarried?>? takeHold;
    private Action<Vector2>? tapped;
    private ICarried? carried;
}
