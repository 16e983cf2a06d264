namespace Art;

/// <summary>Draws one part of a thing or a person: <see cref="Puppet.Piece"/> for the small figures, a layer's own way for the portraits.</summary>
/// <param name="outline">Whether the part has a contour of its own.</param>
/// <param name="inside">What is drawn within its shape.</param>
/// <param name="shade">How far its colour moves towards the light.</param>
internal delegate void AddPiece(Joint place, string shape, string colour, double line, bool outline, string inside, double shade);

/// <summary>
/// Draws a thing that people hold or wear. The small figure and the large portrait bring their own way to draw its parts,
/// so that both show the same thing.
/// </summary>
internal sealed class PropPen(Joint place, AddPiece add, Action<Joint, string> mark, double shade)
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
