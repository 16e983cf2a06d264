/*
 * Draws the open quest file, its two stamps and a picture frame as SVG strings, which All offers
 * as ControlPicture entries. File and PictureFrame work from the size they are handed; the stamps
 * are drawn round an origin and moved to the middle of a fixed box.
 */
namespace Art;

/// <summary>A quest lies on the map as an open loan file.</summary>
internal static class QuestPictures
{
    public static IEnumerable<ControlPicture> All() =>
        [
            new("quest-file", 1024, 540, 0, 0, 0, File, 10),
            new("overdue", 136, 74, 0, 0, 0, (_, _) => OverdueStamp()),
            new("returned", 190, 84, 0, 0, 0, (_, _) => ReturnStamp()),
            new("picture-frame", 80, 80, 24, 24, 24, PictureFrame),
        ];

    /// <summary>A leather cover and two pages; the fold lies a little to the left.</summary>
    private static string File(double width, double height)
    {
        // Fixed, while the rest follows the width: at 1024 the middle is 512, so the fold lies 34
        // to the left of it. Another width would need another value. The shade is 60 wide and
        // starts 30 before the fold to centre on it.
        const double fold = 478;
        return Fill(RoundedPath(0, 8, width, height, 14), "#050F13", "fill-opacity=\"0.5\"")
            + Fill(RoundedPath(0, 0, width, height, 14), "#7A2C2E", Outline(3))
            + Stroke(RoundedPath(5, 5, width - 10, height - 10, 10), 1.4, Brass)
            + Fill(RoundedPath(14, 16, width - 26, height - 26, 7), OldPage, Outline(1.8))
            + Fill(RoundedPath(12, 13, width - 26, height - 26, 7), PageFill, Outline(2.2))
            + Grain(22, 24, width - 50, height - 50, 420, 3)
            + Rectangle(fold - 30, 14, 60, height - 28, 0, FoldShade)
            + Stroke($"M{N(fold)},13 V{N(height - 13)}", 1.6, Leather)
            + BrassCorners(0, 0, width, height, 20);
    }

    /// <summary>Brass round a picture that shows through.</summary>
    private static string PictureFrame(double width, double height)
    {
        // Strokes without a fill keep the middle open. The ink is 7 wide and the brass 4, which
        // leaves a dark edge of 1.5 on either side.
        string frame = PlatePath(4, 4, width - 8, height - 8, 12);
        return Stroke(frame, 7, Ink) + Stroke(frame, 4, Brass) + Stroke(PlatePath(10, 10, width - 20, height - 20, 10), 1.2, BrightBrass);
    }

    /// <summary>
    /// 68,37 is the middle of the 136 by 74 box. Turned by 10 degrees the plate reaches about 36 up
    /// and down, stroke included, so a larger one would leave the box. Its pale fill keeps the
    /// words readable over a picture; ReturnStamp has no such fill.
    /// </summary>
    private static string OverdueStamp() =>
        "<g transform=\"translate(68,37) rotate(-10)\">"
        + Fill(RoundedPath(-62, -24, 124, 48, 6), Sunlit, "fill-opacity=\"0.92\"")
        + Stroke(RoundedPath(-62, -24, 124, 48, 6), 3, Wax)
        + Stroke(RoundedPath(-57, -19, 114, 38, 4), 1.2, Wax)
        + Text(0, -3, "返却期限", 12, Wax, 800, Sans, "middle")
        + Text(0, 15, "三百年前", 17, Wax, 900, Serif, "middle")
        + "</g>";

    /// <summary>What the library has stamped into returned books for three hundred years.</summary>
    private static string ReturnStamp() =>
        "<g transform=\"translate(95,42) rotate(-8)\">"
        + Stroke(RoundedPath(-88, -26, 176, 52, 8), 3.4, Wax)
        + Stroke(RoundedPath(-82, -20, 164, 40, 5), 1.4, Wax)
        + Text(0, 8, "おかえりなさい", 21, Wax, 900, Serif, "middle")
        + "</g>";
}
