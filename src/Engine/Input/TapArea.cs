namespace Engine;

/// <summary>Catches taps in its object's rectangle without being seen.</summary>
public sealed class TapArea : Graphic
{
    protected internal override void Draw(Painter painter) { }
}
