namespace Art;

/// <summary>
/// The steps of an event's tower are books that lie before its shelves. The last cover is that of the step which no sign shows.
/// </summary>
internal static class TowerSteps
{
    private const int Width = 124;
    private const int Height = 80;
    private const int ShelvesWidth = 640;
    private const int ShelvesHeight = 690;

    private static readonly string[] Covers = [Wax, Teal, "#5E4478", "#B9642B", "#3F6B4E", "#2A2350"];

    public static IEnumerable<Package> All() =>
        [
            .. Covers.Select((cover, i) => RowPackages.Card($"event_tower/steps/book_{i + 1}", Width, Height, () => Book(cover))),
            RowPackages.View("event_tower/steps/shelves", ShelvesWidth, ShelvesHeight, Shelves),
        ];

    private static string Book(string cover)
    {
        string pages = Rectangle(0, 2, 90, 7, 0, Sunlit) + Stroke("M0,4.4 H90 M0,6.6 H90", 0.9, OldPage);
        return Group(
            new Carpenter()
                .Box(0, 0, 0, 2, 1.5, 0.36, cover, 2, front: pages, side: pages, top: Stroke("M5,5 H59 V43 H5Z", 1.6, Brass))
                .Finish(),
            54,
            17
        );
    }

    /// <summary>Two of them, one above the other, go on without a seam.</summary>
    private static string Shelves() =>
        Scenery.BookShelf(-4, -8, 216, ShelvesHeight + 10, 7, 5, 0.55)
        + Scenery.BookShelf(212, -8, 216, ShelvesHeight + 10, 7, 11, 0.66)
        + Scenery.BookShelf(428, -8, 216, ShelvesHeight + 10, 7, 17, 0.55)
        + Rectangle(0, 0, ShelvesWidth, ShelvesHeight, 0, Night, "fill-opacity=\"0.3\"");
}
