using System.Numerics;

namespace Orvane.Core.Tutorial;

/// <summary>Night over the whole stage, with round holes where something is to be seen.</summary>
public sealed class Darkness : Graphic
{
    /// <param name="lit">Their middles on the stage, and how far they reach to the sides, and up and down.</param>
    public void Light(ReadOnlySpan<(Vector2 Middle, Vector2 Reach)> lit)
    {
        if (lit.SequenceEqual(holes))
            return;
        holes = lit.ToArray();
        night = Shape.Pierced(new(-far, -far, far * 2, far * 2), lit);
    }

    protected override void Draw(Painter painter)
    {
        if (night is not null)
            painter.Fill(night, Colour);
    }

    /// <summary>Further than any window reaches.</summary>
    private const float far = 2400;

    private (Vector2 Middle, Vector2 Reach)[] holes = [];
    private Shape? night;
}
