namespace Art;

/// Draws a thing that people hold or wear. The small figure and the large portrait bring their own way to draw its parts,
/// so that both show the same thing.
sealed class PropPen(Joint place, Action<Joint, string, string, double, bool, string, double> add, Action<Joint, string> mark, double shade)
{
    public void Add(string path, string colour, double line = 1.15, string inside = "", Joint? at = null) =>
        add(at ?? place, path, colour, line, true, inside, shade);

    /// Flat details that do not change the outline.
    public void Mark(string drawing, Joint? at = null) => mark(at ?? place, drawing);

    public Joint Turned(double degrees) => place.Turn(degrees);

    /// Seen in a mirror that stands at x.
    public Joint Mirrored(double x) => place.Move(2 * x, 0).Stretch(-1, 1);

    /// What is hung up there hangs straight, however the thing is held.
    public Joint Hung(double x, double y)
    {
        var point = place.At(x, y);
        return Joint.Start.Move(point.x, point.y);
    }
}
