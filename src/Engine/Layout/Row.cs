using System.Numerics;

namespace Engine;

/// <summary>Children side by side, from the left.</summary>
public sealed class Row : LayoutGroup
{
    protected override Vector2 Arrange(List<Node> children, Vector2 room)
    {
        float width = 0;
        float height = 0;
        foreach (var child in children)
        {
            width += child.RawSize.X + (width > 0 ? Spacing : 0);
            height = MathF.Max(height, child.RawSize.Y);
        }
        float x = Fit.HasFlag(Fit.Width) ? 0 : (room.X - width) * Align.X;
        float outer = Fit.HasFlag(Fit.Height) ? height : room.Y;
        foreach (var child in children)
        {
            Place(child, x, (outer - child.RawSize.Y) * (1 - Align.Y));
            x += child.RawSize.X + Spacing;
        }
        return new(width, height);
    }
}
