using System.Numerics;

namespace Engine;

/// <summary>Hears a touch that goes down on its object or below it, and its end wherever that is.</summary>
public interface IPressable
{
    void OnPointerDown(PointerEvent pointer);

    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Hears a touch that went down and up on its object.</summary>
public interface IClickable
{
    /// <summary>Whether a double click means two. Where it doesn't, only its first is heard.</summary>
    bool EachClick => true;

    void OnClick(PointerEvent pointer);
}

/// <summary>Hears a touch that moves away from where it went down.</summary>
public interface IDraggable
{
    /// <summary>The touch went down: a drag may follow. Here it can be made to begin at once.</summary>
    void OnDragPossible(PointerEvent pointer) { }

    void OnDragBegin(PointerEvent pointer);

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer);
}

/// <summary>Hears the pointer come over its object and leave it, pressed or not, also while something else is dragged.</summary>
public interface IHoverable
{
    void OnPointerEnter(PointerEvent pointer);

    /// <summary>After the end of a press that ends in the same moment. An area that was hidden meanwhile hears nothing.</summary>
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>Hears the wheel while the pointer is over its object.</summary>
public interface IWheelable
{
    void OnWheel(PointerEvent pointer);
}

/// <summary>Takes the taps all over the view, and wants one in a certain place: where the keyboard taps while nothing is chosen.</summary>
public interface IShowsWhereToTap
{
    Vector2 WhereToTap { get; }
}
