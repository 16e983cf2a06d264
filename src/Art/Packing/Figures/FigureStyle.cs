namespace Art;

/// <summary>How the pieces of one kind of figure are drawn into images.</summary>
internal sealed record FigureStyle(double Height, double PixelsPerUnit, Func<string, string> Inked, (double X, double Y) ContourShift)
{
    /// <summary>The contour as the moon lights it from above; none for what never stands under the sky.</summary>
    public Func<string, string>? Moonlit { get; init; }

    /// <summary>Battles show the front row at 1.4 times its size.</summary>
    public static readonly FigureStyle Fighter = new(100, 2.5, new Puppet(2.5).Inked, Puppet.ContourShift)
    {
        Moonlit = new Puppet(2.5).Moonlit,
    };

    /// <summary>Stories show heads of 200 units at three quarters of their size.</summary>
    public static readonly FigureStyle Portrait = new(200, 1.5, Art.Portrait.Inked, Art.Portrait.ContourShift);

    /// <summary>The same on a battle card.</summary>
    public static readonly FigureStyle SmallPortrait = Portrait with { PixelsPerUnit = 0.7 };

    /// <summary>Things without a contour of their own, in the coordinates of the screen.</summary>
    public static readonly FigureStyle Sign = new(100, 2, silhouettes => silhouettes, (0, 0));

    /// <summary>The larger an enemy, the fewer pixels a unit needs.</summary>
    public static FigureStyle Enemy(Enemy enemy) =>
        new(enemy.Height, enemy.Heavy ? 2 : 2.5, new Puppet(enemy.Contour).Inked, Puppet.ContourShift)
        {
            Moonlit = new Puppet(enemy.Contour).Moonlit,
        };
}
