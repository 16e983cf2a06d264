/*
 * Supplies the world map and the cloud as named pictures with fixed sizes. All pairs each name
 * with a drawing method, and WorldMap clips Island to the sea inside its frame.
 */
namespace Art;

/// <summary>What hangs on the walls of home.</summary>
internal static class HomePictures
{
    /// <summary>
    /// The drawing methods ignore the size handed to them, so a new size here needs new coordinates
    /// there. The map is 132 high because its name plate ends at 130, plus half an outline.
    /// </summary>
    public static IEnumerable<ControlPicture> All() =>
        [new("world-map", 168, 132, 0, 0, 0, (_, _) => WorldMap()), new("cloud", 160, 60, 0, 0, 0, (_, _) => Cloud())];

    /// <summary>One of those that drift over the map.</summary>
    private static string Cloud() =>
        Fill(
            "M14,52 C-2,50 2,28 20,30 C24,8 50,4 60,18 C70,-2 106,0 112,22 C128,12 146,22 144,36 C162,34 162,52 146,52Z",
            Sunlit,
            Outline(2.6)
        ) + Stroke("M30,42 H62 M84,44 H122", 2, OldPage);

    /// <summary>The island in a brass frame, and the plate for its name.</summary>
    private static string WorldMap()
    {
        // The sea is the frame inset by 7 on each side: 168 - 14 = 154 and 122 - 14 = 108. The
        // name plate comes last, since it overlaps both and hangs 8 below the frame.
        string frame = PlatePath(0, 0, 168, 122, 10);
        string sea = PlatePath(7, 7, 154, 108, 8);
        return Fill(frame, Night, "fill-opacity=\"0.6\" transform=\"translate(0,5)\"")
            + Fill(frame, BrassFill, Outline(2.8))
            + Fill(sea, "#7FB0A4", Outline(2))
            + Clip(sea, Island())
            + Fill(PlatePath(22, 100, 124, 30, 6), WaxFill, Outline(2.4))
            + Fill(PlatePath(26, 104, 116, 22, 5), "none", Outline(1.1, BrightBrass));
    }

    /// <summary>
    /// Coordinates are those of the whole map, not of the sea. The dashed route ends at 128,50,
    /// within the cross drawn from 124,44 to 133,53, so move the two together.
    /// </summary>
    private static string Island() =>
        Fill(
            "M18,108 C8,68 32,48 48,54 C58,26 88,18 104,34 C134,22 156,42 146,64 C164,82 142,104 118,96 C98,114 58,120 18,108Z",
            Page,
            Outline(2)
        )
        + Fill("M58,90 C62,76 78,70 88,78 C98,68 114,74 112,86 C98,98 72,100 58,90Z", OldPage)
        + Stroke("M32,94 C48,68 68,90 82,68 S114,68 128,50", 2.4, Wax, "stroke-dasharray=\"4 4\"")
        + Scenery.House(38, 86, 18, 14, 14, "#E3C896", "#93443A", Page, 0.0, 4)
        + Scenery.House(88, 68, 20, 20, 20, "#E3C896", "#23646B", Page, 0.0, 8)
        + Stroke("M124,44 l9,9 M133,44 l-9,9", 3.4, Wax)
        + Nib(18, 28, 26, 22, 34, 28, 1.4, Sunlit)
        + Nib(22, 40, 28, 35, 34, 40, 1.2, Sunlit);
}
