/*
 * Sums widths and finds the tallest child first, then places the children from left to right with
 * that result.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children side by side, from the left.</summary>
public sealed class Row : LayoutGroup
{
    protected override Vector2 Arrange(List<Node> children, Vector2 room)
    {
        float width = Math.Max(0, children.Count - 1) * Spacing;
        float height = 0;
        foreach (var child in children)
        {
            width += child.RawSize.X;
            height = MathF.Max(height, child.RawSize.Y);
        }
        // Children wider than the room stick out: room 100, width 120 and Align.X 0.5 start at
        // -10.
        float x = Fit.HasFlag(Fit.Width) ? 0 : (room.X - width) * Align.X;
        // When the height follows the children, they align within the tallest one, not within the
        // old room.
        float outer = Fit.HasFlag(Fit.Height) ? height : room.Y;
        foreach (var child in children)
        {
            Place(child, x, (outer - child.RawSize.Y) * (1 - Align.Y));
            x += child.RawSize.X + Spacing;
        }
        return new(width, height);
    }
}
