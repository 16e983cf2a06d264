/*
 * Builds indoor pictures as strings of SVG markup. Study paints the whole room from back to front,
 * so the order of its Append calls decides what covers what; it calls BookShelf for the shelves,
 * and House and Moon for the town behind the window. HangingLantern stays out of Study, because
 * StageLayer.Lantern puts it into a layer that can sway. No state outlives a call: chance comes
 * from seeded Random objects, so adding, dropping or moving one draw changes whatever is drawn
 * from that object afterwards.
 */
using System.Text;

namespace Art;

/// <summary>The library from inside: shelves, hanging lanterns, the study behind the home screen.</summary>
internal static partial class Scenery
{
    /// <summary>Shelves: books are rectangles with two gold bands; every seventh leans, every ninth is missing</summary>
    public static string BookShelf(double x, double y, double width, double height, int rows, int seed, double dark = 0.0)
    {
        var random = new Random(seed);
        var drawing = new StringBuilder();
        string Darkened(string colour) => Mix(colour, "#12303A", dark);
        drawing.Append(Fill(RoundedPath(x, y, width, height, 4), Darkened("#4A2E2C"), Outline(2.6)));
        // Ten units of the height stay outside the rows: 440 high with 5 rows gives 86 each. With
        // zero rows the loop is skipped and only the empty case is drawn.
        double rowHeight = (height - 10) / rows;
        string[] colours = { "#A8343C", "#24696C", "#B9642B", "#5E4478", "#C99A4A", "#3F6B4E", "#7A4A42", "#2F5F86", "#D9C08F" };
        for (int index = 0; index < rows; index++)
        {
            // The line the books stand on. With y 66 and rows of 86 the first lies at 153 and the
            // last at 497, so the 7 units of plank below it still end inside the case, at 506.
            double bottom = y + 8 + rowHeight * (index + 1) - 7;
            double left = x + 8;
            drawing.Append(Rectangle(x + 6, bottom - rowHeight + 9, width - 12, rowHeight - 9, 0, Darkened("#2A1A20")));
            // The 16 is the right margin of 8 plus the narrowest book, also 8; beyond that point
            // no book could fit.
            while (left < x + width - 16)
            {
                double bookWidth = 8 + random.Next(11);
                double bookHeight = rowHeight * (0.55 + random.NextDouble() * 0.3);
                // The first book that is too wide ends the row, even if a narrower one would still
                // fit.
                if (left + bookWidth > x + width - 8)
                    break;
                // Of twelve equally likely values, 0 leaves a gap and 1 tilts the book. The colour
                // is drawn before the gap is tested, so a gap uses up as many numbers as a book.
                int choice = random.Next(12);
                string c = Darkened(colours[random.Next(colours.Length)]);
                if (choice == 0)
                {
                    left += bookWidth * 0.8;
                    continue;
                }
                // The tilt turns clockwise about the lower left corner, so the lower right corner
                // sinks below the line, by almost 3 units for a book 18 wide. The plank drawn
                // later hides it.
                string b = choice == 1 ? $"<g transform=\"rotate(9,{N(left)},{N(bottom)})\">" : "<g>";
                drawing.Append(
                    b
                        + Fill($"M{N(left)},{N(bottom)} v{N(-bookHeight)} h{N(bookWidth)} v{N(bookHeight)}Z", c, Outline(1.5))
                        + Rectangle(left + bookWidth - 3, bottom - bookHeight + 1, 2.4, bookHeight - 1.6, 0, Shade(c))
                        + Rectangle(left + 1, bottom - bookHeight + 5, bookWidth - 2, 2, 0, Darkened(Brass))
                        + (
                            bookWidth > 11
                                ? Rectangle(left + 1, bottom - bookHeight + 10, bookWidth - 2, 1.2, 0, Darkened(Brass))
                                    + Circle(left + bookWidth / 2, bottom - bookHeight * 0.34, 2, Darkened(BrightBrass))
                                : ""
                        )
                        + "</g>"
                );
                // A tilted book's top swings to the right, so it gets 7 units of room instead of
                // 0.6.
                left += bookWidth + (choice == 1 ? 7 : 0.6);
            }
            // Must follow the books of its row, as it covers their feet.
            drawing.Append(
                Fill($"M{N(x)},{N(bottom)} h{N(width)} v7 h{N(-width)}Z", Darkened("#8A5A3A"), Outline(2))
                    + Stroke($"M{N(x + 3)},{N(bottom + 2)} h{N(width - 6)}", 1.2, Darkened("#C08A55"))
            );
        }
        return drawing.ToString();
    }

    /// <summary>
    /// The cord starts above the picture and ends at len, where the lantern's own origin is placed.
    /// Scale therefore changes the lantern and its glow but not the length or thickness of the
    /// cord.
    /// </summary>
    public static string HangingLantern(double x, double len, double scale) =>
        Stroke($"M{N(x)},-4 V{N(len)}", 2.4)
        + Group(
            Circle(0, 50, 170, LampGlow, "fill-opacity=\"0.85\"")
                + Contour("M-22,26 L0,8 L22,26 L28,76 V86 H-28 V76Z", 3.5)
                + Ornaments.Lantern(),
            x,
            len,
            scale
        );

    public static string Study()
    {
        var drawing = new StringBuilder();
        drawing.Append(
            "<defs>"
                + LinearGradient("wall", (0, "#143B45", 1), (0.6, "#2A5A58", 1), (1, "#3B5A50", 1))
                + LinearGradient("sky2", (0, "#0F3040", 1), (0.5, "#2F6E74", 1), (0.85, "#DDAE70", 1), (1, "#F3CC8C", 1))
                + LinearGradient("floor", (0, "#7A4E38", 1), (1, "#4A2E2C", 1))
                + "</defs>"
                + Rectangle(0, 0, 1136, 640, 0, "url(#wall)")
        );
        // wallpaper: small moths
        var random = new Random(3);
        // Five rows of twelve, with odd rows moved by half a step of 49. The integer division
        // gives the row: i = 13 is column 1 of row 1, at (167, 128).
        for (int i = 0; i < 60; i++)
            drawing.Append(Star(20 + i % 12 * 98 + (i / 12 % 2) * 49, 40 + i / 12 * 88, 3, "#3C6F6C"));
        // the great window
        string arch = "M388,470 V196 C388,84 470,34 568,34 C666,34 748,84 748,196 V470Z";
        // Collected apart from the room because it is clipped to the arch as one piece. The sky
        // reaches past the arch on all sides, so no gap shows at the edge.
        var town = new StringBuilder(
            Rectangle(380, 30, 380, 450, 0, "url(#sky2)")
                + Moon(670, 140, 36)
                + Places.Cloud(470, 130, 0.9, "#2B6670")
                + Places.Cloud(700, 196, 0.8, "#4C8480")
        );
        // The far row. At a mist of 0.6 House leaves out beams, roof tiles and window bars.
        for (int i = 0; i < 9; i++)
        {
            town.Append(
                House(
                    376 + i * 44,
                    400,
                    30 + random.Next(14),
                    60 + random.Next(56),
                    40 + random.Next(40),
                    "#9B8F78",
                    "#2C6570",
                    "#7BA292",
                    0.6,
                    60 + i
                )
            );
        }
        // The near row covers the far one. Its feet at 480 lie below the arch's edge at 470, so
        // the clip cuts them off.
        for (int i = 0; i < 5; i++)
        {
            town.Append(
                House(
                    372 + i * 84,
                    480,
                    66,
                    70 + random.Next(24),
                    46,
                    "#D8BD8E",
                    new[] { "#2F6E74", "#A4553A", "#5B4A78" }[i % 3],
                    "#4F8583",
                    0.32,
                    90 + i
                )
            );
        }
        // The broad strokes straddle the arch's edge; the clipped town then covers their inner
        // half, and the thin line comes last to keep the edge sharp.
        drawing.Append(
            Contour(arch, 9, 2, 3)
                + Fill(arch, "#8A5A3A", $"stroke=\"#8A5A3A\" stroke-width=\"15\"")
                + Stroke(arch, 2, "#C08A55", $"transform=\"translate(-4,-5)\"")
                + Clip(arch, town.ToString())
                + Stroke(arch, 2.6)
        );
        // The same path twice: the narrower brown stroke leaves 1.8 units of the wider one showing
        // on either side. Change both strings together.
        drawing.Append(
            Stroke("M568,36 V470 M388,200 H748 M478,60 V470 M658,60 V470 M388,336 H748", 7)
                + Stroke("M568,36 V470 M388,200 H748 M478,60 V470 M658,60 V470 M388,336 H748", 3.4, "#A8733F")
        );
        // shelves, floor, sill
        drawing.Append(
            BookShelf(-30, 66, 250, 440, 5, 5, 0.18)
                + BookShelf(226, 120, 126, 386, 4, 9, 0.3)
                + BookShelf(784, 120, 126, 386, 4, 14, 0.3)
                + BookShelf(916, 66, 250, 440, 5, 21, 0.18)
        );
        // Starts at 500 and so hides the lowest 6 units of the shelves, which end at 506.
        drawing.Append(Fill("M0,500 H1136 V640 H0Z", "url(#floor)") + Stroke("M0,500 H1136", 3));
        // Floorboards 62 apart at the wall and 150 apart at the lower edge, as if they met near y
        // = 401 behind the window.
        for (int i = -7; i < 8; i++)
            drawing.Append(Stroke($"M{568 + i * 62},500 L{568 + i * 150},640", 1.6, "#3A2428"));
        drawing.Append(Fill("M372,462 H764 L776,484 H360Z", "#A8733F", Outline(2.6)) + Stroke("M370,466 H766", 1.6, "#D9A566"));
        // curtains
        foreach (int d in new[] { 1, -1 })
        {
            // One curtain serves both sides, the second mirrored; both start 216 from the middle
            // at 568. The mirror would also flip the sideways shift given to TwoTone, so it is
            // multiplied by d: 10 in the mirrored group is again -10 on the page.
            drawing.Append(
                $"<g transform=\"translate({(d == 1 ? 352 : 784)},0) scale({d},1)\">"
                    + Contour("M-8,30 C60,26 92,50 108,96 C96,190 62,250 26,282 C34,340 30,420 40,476 L-8,476Z", 2, 1, 2)
                    + TwoTone(
                        "M-8,30 C60,26 92,50 108,96 C96,190 62,250 26,282 C34,340 30,420 40,476 L-8,476Z",
                        "#9A2F34",
                        2.4,
                        -10 * d,
                        -6,
                        rim: 3
                    )
                    + Nib(40, 36, 52, 150, 14, 268, 3, InnerLine(Wax))
                    + Nib(74, 50, 74, 150, 24, 270, 2.4, InnerLine(Wax))
                    + Nib(14, 296, 16, 380, 18, 470, 2.6, InnerLine(Wax))
                    + Stroke("M-8,276 C6,290 20,290 30,280", 9)
                    + Stroke("M-8,276 C6,290 20,290 30,280", 5, Brass)
                    + "</g>"
            );
        }
        drawing.Append(
            Stroke("M340,28 H796", 10)
                + Stroke("M340,28 H796", 5.6, Brass)
                + Circle(338, 28, 8, BrassFill, Outline(2))
                + Circle(798, 28, 8, BrassFill, Outline(2))
        );
        return drawing.ToString();
    }
}
