/*
 * Draws the layers of the isometric room as separate SVG strings: the desk, the book under the
 * room, the floor and the walls. Book, Floor and Walls make flat drawings at 32 units to a cell or
 * step and let Iso slant them into place, so they share one origin, the back corner. No method
 * here calls another, so stacking the layers is up to the caller.
 */
namespace Art;

/// <summary>
/// The room where fighters live: a pop-up book that stands open on the desk. Its floor has 16 x 16 cells.
/// Everything is drawn from the back corner of the floor.
/// </summary>
internal static class Room
{
    public const int Cells = 16;

    private const double WallHeight = 5;
    /// <summary>
    /// Length of a floor edge in flat drawing units, 16 * 32 = 512, before Iso slants it.
    /// </summary>
    private const double Side = Cells * 32;

    /// <summary>The desk behind the room.</summary>
    public static string Backdrop()
    {
        // Ten stars to a row, seven rows, with odd rows shifted by half a gap. Star 13 is column 3
        // of row 1: x = 30 + 354 + 59 = 443, y = 128.
        string stars = string.Concat(
            Enumerable.Range(0, 70).Select(i => Star(30 + i % 10 * 118 + i / 10 % 2 * 59, 30 + i / 10 * 98, 2.6, "#2F6168"))
        );
        return Rectangle(0, 0, 1136, 640, 0, NightFill)
            + Circle(568, 330, 620, SoftGlow, "fill-opacity=\"0.42\"")
            + stars
            + Grain(0, 0, 1136, 640, 300, 5, Verdigris, 0.1);
    }

    /// <summary>The pages and the red cover that unfold into the room, with their shadow.</summary>
    public static string Book()
    {
        // Silhouette of walls and book together, from the wall tops down to 0.8 of a step below
        // the floor. That is 25.6 units, which the page strip of 26 covers, so change both
        // together.
        string outline = Iso.Polygon(
            Iso.At(0, 0, WallHeight),
            Iso.At(Cells, 0, WallHeight),
            Iso.At(Cells, 0, -0.8),
            Iso.At(Cells, Cells, -0.8),
            Iso.At(0, Cells, -0.8),
            Iso.At(0, Cells, WallHeight)
        );
        string pages =
            Rectangle(0, 0, Side, 17, 0, Page)
            + Stroke($"M0,4 H{N(Side)} M0,8.5 H{N(Side)} M0,13 H{N(Side)}", 1, OldPage)
            + Rectangle(0, 17, Side, 9, 0, Wax)
            + Stroke($"M0,17 H{N(Side)}", 1.6)
            + Stroke($"M0,22 H{N(Side)}", 1, Brass);
        string shaded = pages + Rectangle(0, 0, Side, 26, 0, Iso.ShadeFilm, $"fill-opacity=\"{Iso.ShadeAlpha}\"");
        // The shadow comes first and lies beneath the rest. The strip is then placed twice:
        // falling from the left corner to the front one, and rising from there to the right corner
        // in its shaded version. The ribbon goes last because it hangs over the strip, down to 44.
        return Fill(
                Iso.Polygon(
                    Iso.At(1, 1, -0.9),
                    Iso.At(Cells + 1.4, 1, -0.9),
                    Iso.At(Cells + 1.4, Cells + 0.6, -0.9),
                    Iso.At(0.6, Cells + 0.6, -0.9)
                ),
                "#06141A",
                "fill-opacity=\"0.5\""
            )
            + Contour(outline, 4, 0.6, 1.4)
            + Iso.Placed(1, 0.5, 0, 1, Iso.At(0, Cells), pages)
            + Iso.Placed(1, -0.5, 0, 1, Iso.At(Cells, Cells), shaded)
            + Iso.Placed(1, 0.5, 0, 1, Iso.At(3, Cells), Fill("M0,8 H16 V44 L8,36 L0,44Z", Teal, Outline(1.8)));
    }

    public static string Floor(string light, string dark) =>
        Iso.OnFloor(0, 0, Furniture.Parquet(Cells, Cells, light, dark))
        + Fill(Iso.Footprint(0.4, 9.2, 4.4, 1.7), BrightBrass, "fill-opacity=\"0.22\"") // the moon through the windows
        + Fill(Iso.Footprint(0.4, 11.2, 4.4, 0.5), BrightBrass, "fill-opacity=\"0.22\"")
        + Stroke(Iso.Footprint(0, 0, Cells, Cells), 2);

    public static string Walls(string paper)
    {
        double wall = WallHeight * 32;
        string drawing = Furniture.Wallpaper(Side, wall, paper);
        string film = Rectangle(0, 0, Side, wall, 0, Iso.ShadeFilm, $"fill-opacity=\"{Iso.ShadeAlpha * 0.8:0.##}\"");
        string Rail(string colour) => Stroke($"M0,0 H{N(Side)}", 9) + Stroke($"M0,0 H{N(Side)}", 5, colour);
        // Flat drawings run downwards, so they are hung from the wall top. The left wall mirrors
        // its copy, which makes both start at the back corner. The rails follow the film and are
        // not darkened by it, which is why the left one has a darker colour of its own.
        return Iso.OnRightWall(0, WallHeight, drawing)
            + Iso.OnLeftWall(0, WallHeight, drawing + film)
            + Iso.OnRightWall(0, WallHeight, Rail("#D9A566"))
            + Iso.OnLeftWall(0, WallHeight, Rail("#A9713F"))
            + Stroke($"M0,{N(-wall)} V0", 2, InnerLine(paper));
    }
}
