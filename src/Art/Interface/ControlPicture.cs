namespace Art;

/// <summary>
/// A control drawn at a small size. Side, Top and Bottom are its margins; the strip between them may be stretched.
/// Without margins it keeps its size. Outset = how far shadow and contour reach beyond it.
/// </summary>
internal sealed record ControlPicture(
    string Name,
    int Width,
    int Height,
    int Side,
    int Top,
    int Bottom,
    Func<double, double, string> Draw,
    int Outset = 8
)
{
    public bool Fixed => Side == 0;
}
