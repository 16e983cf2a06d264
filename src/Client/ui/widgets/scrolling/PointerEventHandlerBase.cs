namespace Scenes.Shared;

/// <summary>A scroll view that tells of presses, taps and drags on it, and of two fingers that move apart; the wheel stands for those.</summary>
public abstract class PointerEventHandlerBase : ScrollView, IPressable, IClickable
{
    public Action<PointerEvent>? _onPointerDownAction;
    public Action<PointerEvent>? _onPointerClickAction;
    public Action<PointerEvent>? _onBeginDragAction;
    public Action<PointerEvent>? _onDragAction;
    public Action<PointerEvent>? _onEndDragAction;

    public Action? _onPinchStart;

    /// <summary>Gets how far, in notches of the wheel: above 0 apart, below 0 together.</summary>
    public Action<float>? _onPinchAction;

    /// <summary>What the first one has collected, chosen or moved no longer lies there as it did.</summary>
    public bool EachClick => false;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsDragged)
            _onPointerDownAction?.Invoke(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) { }

    /// <summary>The end of a drag is no tap.</summary>
    public void OnClick(PointerEvent pointer)
    {
        if (!pointer.IsDrag)
            _onPointerClickAction?.Invoke(pointer);
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        base.OnDragBegin(pointer);
        _onBeginDragAction?.Invoke(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        base.OnDrag(pointer);
        _onDragAction?.Invoke(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        base.OnDragEnd(pointer);
        _onEndDragAction?.Invoke(pointer);
    }

    public override void OnWheel(PointerEvent pointer)
    {
        _onPinchStart?.Invoke();
        _onPinchAction?.Invoke(pointer.Wheel);
    }
}
