namespace Art;

/// <summary>
/// Draws a thing that people hold or wear. The small figure and the large portrait bring their own way to draw its parts,
/// so that both show the same thing.
/// </summary>
internal sealed class PropPen(
    Joint place,
    Action<Joint, string, string, double, bool, string, double> add,
    Action<Joint, string> mark,
    double shade
)
{
    public void Add(string path, string colour, double line = 1.15, string inside = "", Joint? at = null) =>
        add(at ?? place, path, colour, line, true, inside, shade);

    /// <summary>Flat details that do not change the outline.</summary>
    public void Mark(string drawing, Joint? at = null) => mark(at ?? place, drawing);

    public Joint Turned(double degrees) => place.Turn(degrees);

    /// <summary>Seen in a mirror that stands at x.</summary>
    public Joint Mirrored(double x) => place.Move(2 * x, 0).Stretch(-1, 1);

    /// <summary>What is hung up there hangs straight, however the thing is held.</summary>
    public Joint Hung(double x, double y)
    {
        var point = place.At(x, y);
        return Joint.Start.Move(point.x, point.y);
    }
}
