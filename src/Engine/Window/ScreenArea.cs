namespace Engine;

/// <summary>What the stage is shown on, in pixels from the lower left corner.</summary>
/// <param name="SafeArea">The part that no notch or rounded corner cuts into.</param>
public readonly record struct ScreenArea(float Width, float Height, Area SafeArea)
{
    public ScreenArea(float width, float height)
        : this(width, height, new(0, 0, width, height)) { }
}
