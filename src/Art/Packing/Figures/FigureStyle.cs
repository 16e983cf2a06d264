namespace Art;

/// How the pieces of one kind of figure are drawn into images.
sealed record FigureStyle(double Height, double PixelsPerUnit, Func<string, string> Inked, (double X, double Y) ContourShift)
{
    /// Battles show the front row at 1.4 times its size.
    public static readonly FigureStyle Fighter = new(100, 2.5, new Puppet(2.5).Inked, Puppet.ContourShift);

    /// Stories show heads of 200 units at three quarters of their size.
    public static readonly FigureStyle Portrait = new(200, 1.5, Art.Portrait.Inked, Art.Portrait.ContourShift);

    /// The same on a battle card.
    public static readonly FigureStyle SmallPortrait = Portrait with { PixelsPerUnit = 0.7 };

    /// Things without a contour of their own, in the coordinates of the screen.
    public static readonly FigureStyle Sign = new(100, 2, silhouettes => silhouettes, (0, 0));

    /// The larger an enemy, the fewer pixels a unit needs.
    public static FigureStyle Enemy(Enemy enemy) =>
        new(enemy.Height, enemy.Heavy ? 2 : 2.5, new Puppet(enemy.Contour).Inked, Puppet.ContourShift);
}
