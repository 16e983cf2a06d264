using System.Numerics;

namespace Engine;

/// <summary>Where a touch is and where it came from, in units of the stage. One object serves all events of a touch.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The way since the previous event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Whether the pointer has moved far enough to be a drag.</summary>
    public bool IsDrag { get; internal set; }

    /// <summary>Whether this touch drags from its first move on, however short.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>Notches of the wheel, above 0 away from the player.</summary>
    public float Wheel { get; internal set; }
}
