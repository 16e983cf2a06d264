/*
 * Measures the children in a first pass, since the second needs the total height and the greatest
 * width to share out spare room.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children one below the other, from the top.</summary>
public sealed class Column : LayoutGroup
{
    protected override Vector2 Arrange(List<Node> children, Vector2 room)
    {
        float width = 0;
        // The maximum keeps an empty column at 0 instead of minus one spacing.
        float height = Math.Max(0, children.Count - 1) * Spacing;
        foreach (var child in children)
        {
            height += child.RawSize.Y;
            width = MathF.Max(width, child.RawSize.X);
        }
        // Align.Y counts upwards, y downwards: room 100, height 60 and Align.Y 1 give 40 * 0 = 0,
        // the top.
        float y = Fit.HasFlag(Fit.Height) ? 0 : (room.Y - height) * (1 - Align.Y);
        float outer = Fit.HasFlag(Fit.Width) ? width : room.X;
        foreach (var child in children)
        {
            Place(child, (outer - child.RawSize.X) * Align.X, y);
            y += child.RawSize.Y + Spacing;
        }
        return new(width, height);
    }
}
