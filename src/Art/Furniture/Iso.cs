using System.Text;

namespace Art;

/// <summary>
/// The room seen at an angle. One cell is a diamond 64 wide and 32 high; one step of height is 32 up.
/// x runs down to the right, y runs down to the left, z runs up. The origin is the back corner.
/// </summary>
internal static class Iso
{
    public const double HalfCellWidth = 32;
    public const double HalfCellHeight = 16;
    public const double StepHeight = 32;

    /// <summary>Everything on a plane that looks away from the lantern gets this film: same result as the shade rule.</summary>
    public const string ShadeFilm = "#0E1D28";

    public const double ShadeAlpha = 0.38;

    public static (double X, double Y) At(double x, double y, double z = 0) =>
        ((x - y) * HalfCellWidth, (x + y) * HalfCellHeight - z * StepHeight);

    public static string Polygon(params (double X, double Y)[] corners) =>
        "M" + string.Join(" L", corners.Select(c => $"{N(c.X)},{N(c.Y)}")) + "Z";

    /// <summary>A polygon whose corners are cut at depth r and rounded.</summary>
    public static string Rounded(double radius, params (double X, double Y)[] corners)
    {
        var path = new StringBuilder();
        for (int i = 0; i < corners.Length; i++)
        {
            var here = corners[i];
            var before = corners[(i + corners.Length - 1) % corners.Length];
            var after = corners[(i + 1) % corners.Length];
            var a = Towards(here, before, radius);
            var b = Towards(here, after, radius);
            path.Append($"{(i == 0 ? "M" : "L")}{N(a.X)},{N(a.Y)} Q{N(here.X)},{N(here.Y)} {N(b.X)},{N(b.Y)} ");
        }
        return path + "Z";
    }

    private static (double X, double Y) Towards((double X, double Y) from, (double X, double Y) to, double distance)
    {
        double dx = to.X - from.X;
        double dy = to.Y - from.Y;
        double length = Math.Sqrt(dx * dx + dy * dy) + 1e-6;
        double t = Math.Min(distance / length, 0.45);
        return (from.X + dx * t, from.Y + dy * t);
    }

    /// <summary>The diamond of a footprint on the floor (or at height z).</summary>
    public static string Footprint(double x, double y, double width, double depth, double z = 0, double radius = 0) =>
        radius > 0
            ? Rounded(radius, At(x, y, z), At(x + width, y, z), At(x + width, y + depth, z), At(x, y + depth, z))
            : Polygon(At(x, y, z), At(x + width, y, z), At(x + width, y + depth, z), At(x, y + depth, z));

    /// <summary>
    /// A flat drawing laid onto the wall that runs along x (back right wall) or along y (back left wall). 32 units = one cell or one step.
    /// </summary>
    public static string OnRightWall(double x, double z, string drawing) => Placed(1, 0.5, 0, 1, At(x, 0, z), drawing);

    public static string OnLeftWall(double y, double z, string drawing) => Placed(-1, 0.5, 0, 1, At(0, y, z), drawing);

    public static string OnFloor(double x, double y, string drawing) => Placed(1, 0.5, -1, 0.5, At(x, y), drawing);

    public static string Placed(double a, double b, double c, double depth, (double X, double Y) origin, string drawing) =>
        $"<g transform=\"matrix({a:0.##},{b:0.##},{c:0.##},{depth:0.##},{N(origin.X)},{N(origin.Y)})\">" + $"{drawing}</g>";
}
