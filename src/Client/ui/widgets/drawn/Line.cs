/*
 * Draws one straight stroke between two local points, with its colour kept in the inherited
 * Colour.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>A straight line between two points, as seen from its object's pivot.</summary>
public sealed class Line : Graphic
{
    public Line() => color = Colour.Black;

    public Colour color
    {
        get => Colour;
        set => Colour = value;
    }

    [Bound]
    public float thickness
    {
        get;
        // Zero, negative and NaN widths become 10, so a thickness of 0 does not hide the line.
        set => field = value > 0 ? value : usualThickness;
    } = usualThickness;

    [Bound]
    public Vector2 startingPoint = new(-50, 0);

    [Bound]
    public Vector2 endPoint = new(50, 0);

    /// <summary>The start and the end.</summary>
    public Vector2[] points
    {
        // A new array for each read: changing its elements does not move the line.
        get => [startingPoint, endPoint];
        // Needs two elements; a shorter array throws before either end changes.
        set => (startingPoint, endPoint) = (value[0], value[1]);
    }

    public float length => Vector2.Distance(startingPoint, endPoint);

    protected override void Draw(Painter painter) => painter.Line(startingPoint, endPoint, thickness, Colour);

    private const float usualThickness = 10;
}
