namespace Engine;

/// <summary>What the touch did in this frame.</summary>
public enum TouchPhase
{
    None,
    Began,
    Moved,
    Resting,
    Ended,
}
