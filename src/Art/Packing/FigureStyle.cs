namespace Art;

/// How the pieces of one kind of figure are drawn into images.
sealed record FigureStyle(double Height, double PixelsPerUnit, Func<string, string> Inked, (double X, double Y) ContourShift)
{
    /// Battles show the front row at 1.4 times its size.
    public static readonly FigureStyle Fighter = new(100, 2.8, new Puppet(2.5).Inked, Puppet.ContourShift);
}
