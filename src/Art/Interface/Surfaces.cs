/*
 * Draws the surfaces that other things lie on, from paper, plates and windows to toasts, bookmarks
 * and an open book, as SVG text. Small methods return strings that larger ones join: Window sets
 * TitlePlate on WindowFrame, and WindowFrame and Paper borrow BrassCorners. SVG paints what comes
 * later on top, so the order of the joined pieces, shadow first and lettering or ornament last, is
 * part of the drawing. Nothing here fits a width to its text; the caller has to choose one that is
 * wide enough.
 */
using System.Text;

namespace Art;

/// Every control of the game: a function with a place, a size and, where it has one, a state.
// Papers, windows, books, balloons, rows and toasts: what other things lie on.
static partial class Interface
{
    public static string Shift(double x, double y) => $"transform=\"translate({N(x)},{N(y)})\"";

    public static string Label(
        double x,
        double y,
        string text,
        double size = 12,
        string colour = Leather,
        int weight = 700,
        string anchor = "start"
    ) => Text(x, y, text, size, colour, weight, Sans, anchor);

    /// <summary>
    /// The default anchor is the end, so x is the right edge and figures set at one x line up on
    /// their last digit.
    /// </summary>
    public static string Number(double x, double y, string text, double size = 14, string colour = Ink, string anchor = "end") =>
        Text(x, y, text, size, colour, 800, Sans, anchor);

    /// A heading on paper: serif with a red underline
    public static string Heading(double x, double y, string text, double size = 15) =>
        Text(x, y, text, size, Ink, 700, Serif) + Stroke($"M{N(x)},{N(y + 5)} h{N(text.Length * size)}", 1.5, Wax);

    public static string Divider(double x0, double x1, double y) => Stroke($"M{N(x0)},{N(y)} H{N(x1)}", 1.2, OldPage);

    /// Paper balloon with a pointer at its upper edge: sort and filter
    public static string MenuBalloon(double x, double y, double width, double height, double pointer) =>
        Fill($"M{N(pointer - 11)},{N(y + 3)} L{N(pointer)},{N(y - 12)} L{N(pointer + 11)},{N(y + 3)}Z", Sunlit, Outline(2.4))
        + Paper(x, y, width, height)
        + Fill($"M{N(pointer - 10)},{N(y + 4)} L{N(pointer)},{N(y - 9)} L{N(pointer + 10)},{N(y + 4)}Z", Sunlit);

    public static string SpeechNote(double x, double y, double width, string name, params string[] lines)
    {
        // Leaves 8 under the last baseline: three lines end at y + 76 in a note 84 high. With no
        // lines the 30 hold the name alone.
        double height = 30 + lines.Length * 18;
        var text = new StringBuilder(Text(x + 14, y + 21, name, 12, Wax, 800));
        for (int i = 0; i < lines.Length; i++)
        {
            text.Append(Text(x + 14, y + 40 + i * 18, lines[i], 13, Ink, 500));
        }
        return Fill(RoundedPath(x, y + 4, width, height, 12), Night, "fill-opacity=\"0.5\"")
            + Fill(RoundedPath(x, y, width, height, 12), PageFill, Outline(2.6))
            + text;
    }

    /// Bookplate: the signature shape. Corners are bitten, never cut straight.
    public static string PlatePath(double x, double y, double width, double height, double radius) =>
        $"M{N(x + radius)},{N(y)} H{N(x + width - radius)} A{N(radius)},{N(radius)} 0 0 0 {N(x + width)},{N(y + radius)} "
        + $"V{N(y + height - radius)} A{N(radius)},{N(radius)} 0 0 0 {N(x + width - radius)},{N(y + height)} "
        + $"H{N(x + radius)} A{N(radius)},{N(radius)} 0 0 0 {N(x)},{N(y + height - radius)} V{N(y + radius)} "
        + $"A{N(radius)},{N(radius)} 0 0 0 {N(x + radius)},{N(y)}Z";

    public static string Paper(
        double x,
        double y,
        double width,
        double height,
        bool corners = true,
        string fill = PageFill,
        bool grain = true
    )
    {
        // The grain gets one number that grows with the area, 50 for a sheet of 300 x 150, and one
        // made from the position, 140 at (100, 40). Both are cut to whole numbers.
        var svg =
            Fill(RoundedPath(x, y + 4, width, height, 9), Night, "fill-opacity=\"0.45\"")
            + Fill(RoundedPath(x, y, width, height, 9), fill, Outline(2.4))
            + (grain ? Grain(x + 8, y + 8, width - 16, height - 16, (int)(width * height / 900), (int)(x + y)) : "")
            + Fill(RoundedPath(x + 5, y + 5, width - 10, height - 10, 5), "none", Outline(1, OldPage));
        if (corners)
        {
            svg += BrassCorners(x, y, width, height, 13);
        }
        return svg;
    }

    /// <summary>
    /// The corner path is drawn for c = 13. Paper asks for that and gets it unscaled; WindowFrame
    /// asks for 20, a scale of 1.54, and the outlines thicken by the same factor.
    /// </summary>
    public static string BrassCorners(double x, double y, double width, double height, double c)
    {
        var svg = "";
        // One drawing serves all four corners: a sign of -1 mirrors it, in x for the right side
        // and in y for the lower, so that its arms point inwards.
        foreach (
            var (a, b, sx, sy) in new[] { (x, y, 1, 1), (x + width, y, -1, 1), (x, y + height, 1, -1), (x + width, y + height, -1, -1) }
        )
        {
            svg +=
                $"<g transform=\"translate({N(a)},{N(b)}) scale({sx * c / 13:0.##},{sy * c / 13:0.##})\">"
                + Fill("M-2,6 Q-2,-2 6,-2 H17 Q15,3 10,4 Q11,10 4,10 Q3,15 -2,17Z", BrassFill, Outline(1.6))
                + Circle(4, 4, 1.7, BrightBrass, Outline(0.8))
                + "</g>";
        }
        return svg;
    }

    /// <summary>
    /// y is the upper edge of a plate 32 high. The two ribbon ends come first because they reach 8
    /// under the plate, which hides where they stop. The baseline lies 0.36 of the size below the
    /// middle, at y + 22.48 for size 18, so that the letters look centred.
    /// </summary>
    public static string TitlePlate(double centreX, double y, string text, double width, double size = 18) =>
        Fill(
            $"M{N(centreX - width / 2 - 14)},{N(y + 8)} h22 v24 h-22 l7,-12Z M{N(centreX + width / 2 + 14)},{N(y + 8)} "
                + "h-22 v24 h22 l-7,-12Z",
            DarkWax,
            Outline(2)
        )
        + Fill(PlatePath(centreX - width / 2, y + 2, width, 32, 6), Night, "fill-opacity=\"0.5\"")
        + Fill(PlatePath(centreX - width / 2, y, width, 32, 6), WaxFill, Outline(2.2))
        + Fill(PlatePath(centreX - width / 2 + 4, y + 4, width - 8, 24, 5), "none", Outline(1.2, BrightBrass))
        + Text(centreX, y + 16 + size * 0.36, text, size, Sunlit, 700, Serif, "middle");

    /// A book cover with a paper page from (x+11, y+25) to (x+w-13, y+h-13)
    public static string WindowFrame(double x, double y, double width, double height, bool grain = true) =>
        Fill(RoundedPath(x, y + 6, width, height, 14), "#050F13", "fill-opacity=\"0.5\"")
        + Fill(RoundedPath(x, y, width, height, 14), TealFill, Outline(3))
        + Fill(RoundedPath(x + 4, y + 4, width - 8, height - 8, 10), "none", Outline(1.4, Brass))
        + Fill(RoundedPath(x + 13, y + 27, width - 24, height - 38, 7), OldPage, Outline(1.6))
        + Fill(RoundedPath(x + 11, y + 25, width - 24, height - 38, 7), PageFill, Outline(2))
        + (grain ? Grain(x + 20, y + 34, width - 44, height - 56, (int)(width * height / 1100), 3) : "")
        + BrassCorners(x, y, width, height, 20);

    /// <summary>
    /// The title begins 10 above the frame, so leave that room over y. It ends at y + 22, just
    /// short of the page at y + 25.
    /// </summary>
    public static string Window(double x, double y, double width, double height, string text, double titleWidth = 150, bool close = true) =>
        WindowFrame(x, y, width, height)
        + TitlePlate(x + width / 2, y - 10, text, titleWidth)
        + (close ? CloseSeal(x + width - 14, y + 12) : "");

    /// <summary>
    /// The radius is half the height, which rounds the ends to half circles; the width must be at
    /// least the height to hold both.
    /// </summary>
    public static string DarkPill(double x, double y, double width, double height = 24) =>
        Fill(RoundedPath(x, y, width, height, height / 2), "#0B2028", "fill-opacity=\"0.82\" " + Outline(2));

    /// <summary>
    /// A band 36 high with ends notched 9 deep. The shadow is a path of its own, 3 lower and 12
    /// narrower, so a change of outline has to be made in both.
    /// </summary>
    public static string ToastFrame(double x, double y, double width) =>
        Fill(
            $"M{N(x + 6)},{N(y + 3)} H{N(x + width - 6)} L{N(x + width - 14)},{N(y + 21)} L{N(x + width - 6)},{N(y + 39)} "
                + $"H{N(x + 6)} L{N(x + 14)},{N(y + 21)}Z",
            "#050F13",
            "fill-opacity=\"0.45\""
        )
        + Fill(
            $"M{N(x)},{N(y)} H{N(x + width)} L{N(x + width - 9)},{N(y + 18)} L{N(x + width)},{N(y + 36)} H{N(x)} "
                + $"L{N(x + 9)},{N(y + 18)}Z",
            TealFill,
            Outline(2.2)
        )
        + Stroke($"M{N(x + 10)},{N(y + 4)} H{N(x + width - 10)} M{N(x + 10)},{N(y + 32)} H{N(x + width - 10)}", 1.2, Brass);

    public static string Toast(double x, double y, double width, string icon, string text) =>
        ToastFrame(x, y, width) + Group(Icons.Draw(icon), x + 32, y + 18, 0.72) + Text(x + 52, y + 23, text, 13.5, Sunlit, 700);

    /// <summary>
    /// pic and right are finished drawings, joined in as they are, so they must already be placed
    /// in the row's coordinates. The words start at x + 54 to leave the picture room. The pointer
    /// of a chosen row juts out 6 to the left, its tip at half the row's height.
    /// </summary>
    public static string ListRow(double x, double y, double width, string pic, string a, string b, string right, bool chosen = false) =>
        Fill(RoundedPath(x, y, width, 46, 6), chosen ? "#FFF0C2" : Sunlit, Outline(chosen ? 2 : 1.4, chosen ? DarkBrass : "#B79B6C"))
        + (chosen ? Fill($"M{N(x - 6)},{N(y + 16)} h9 l5,7 l-5,7 h-9Z", Wax, Outline(1.6)) : "")
        + pic
        + Text(x + 54, y + 20, a, 14, Ink, 800)
        + Text(x + 54, y + 37, b, 11.5, Leather, 500)
        + right;

    public static string TextLines(double x, double y, double step, double size, string anchor, string colour, params string[] lines) =>
        string.Concat(lines.Select((line, i) => Text(x, y + i * step, line, size, colour, 500, Sans, anchor)));

    /// <summary>
    /// The text is centred, so its end is reckoned as half of 12 per character, which suits
    /// full-width letters, plus a gap of 6. The six characters of the default put the triangle at x
    /// + 42; narrow letters leave a wider gap.
    /// </summary>
    public static string TapHint(double x, double y, string text = "タップで次へ", string colour = Leather) =>
        Text(x, y, text, 12, colour, 700, Sans, "middle") + Fill($"M{N(x + text.Length * 6 + 6)},{N(y - 8)} h8 l-4,6Z", Wax);

    /// Somebody comes through the page: torn flaps hide where the half figure ends. (x, y) = middle of the tear.
    public static string TornPage(double x, double y, double half, int seed = 4)
    {
        var random = new Random(seed);
        // Keeps flaps at least 26 wide: half = 100 gives 7 of about 28.6. Below 13 there are none,
        // the loop is skipped and the step goes unused.
        int flaps = (int)(half / 13);
        double step = 2 * half / flaps;
        // A shallow bowl, level with y at both ends and 11 lower in the middle for half = 100.
        double Floor(double px) => y + half * 0.11 * (1 - Math.Pow((px - x) / half, 2));
        var edge = new StringBuilder($"M{N(x - half - 10)},{N(y + 6)} ");
        for (int i = 0; i < flaps; i++)
        {
            double left = x - half + i * step;
            // The tip falls 30 to 70 percent along its flap and leans away from the middle of the
            // tear, more so towards the ends.
            double tip = left + step * (0.3 + 0.4 * random.NextDouble()) + (left - x) * 0.05;
            edge.Append($"L{N(left)},{N(Floor(left) - 3)} L{N(tip)},{N(Floor(tip) - 14 - random.Next(16))} ");
        }
        // The way back runs below the bowl. A quadratic curve comes halfway to its control point,
        // so for half = 100 it passes the middle at y + 22, under the bowl's y + 11, and a strip
        // of paper remains.
        edge.Append($"L{N(x + half + 10)},{N(y + 6)} Q{N(x)},{N(y + half * 0.26 + 12)} {N(x - half - 10)},{N(y + 6)}Z");
        return TwoTone(edge.ToString(), Sunlit, 2.2, -2.5, -4, OldPage);
    }

    /// <summary>
    /// Rays and gaps have equal angles: count = 12 gives rays of 15 degrees with 15 between them.
    /// turn is in radians, clockwise from the right. One path holds them all, so the opacity is
    /// applied once; a count of 0 leaves it empty.
    /// </summary>
    public static string Rays(double x, double y, double radius, int count, string colour, double opacity = 1, double turn = 0)
    {
        var path = new StringBuilder();
        for (int i = 0; i < count; i++)
        {
            double angle = turn + i * Math.PI * 2 / count;
            double b = angle + Math.PI / count;
            path.Append(
                $"M{N(x)},{N(y)} L{N(x + radius * Math.Cos(angle))},{N(y + radius * Math.Sin(angle))} L"
                    + $"{N(x + radius * Math.Cos(b))},{N(y + radius * Math.Sin(b))}Z "
            );
        }
        return Fill(path.ToString(), colour, $"fill-opacity=\"{N(opacity)}\"");
    }

    /// A paper balloon with a tail at (tailX, tailY).
    public static string SpeechBalloon(double x, double y, double width, double height, double tailX, double tailY, string inside = "")
    {
        // Keeps the tail's foot on the balloon when the tip lies beside it: x = 100, width = 200
        // and tailX = 50 centre it on 118. Clamp throws if its limits cross, so the width must be
        // at least 36.
        double root = Math.Clamp(tailX, x + 18, x + width - 18);
        double edge = tailY > y + height / 2 ? y + height - 3 : y + 3;
        string tail = $"M{N(root - 9)},{N(edge)} L{N(tailX)},{N(tailY)} L{N(root + 9)},{N(edge)}Z";
        // The tail is painted twice, outlined under the body and then plain over it. The second
        // wipes out the body's border across the foot, so that both read as one shape. This works
        // because the foot sits 3 inside the edge.
        return Fill(tail, Ink, Outline(5))
            + Fill(RoundedPath(x, y + 3, width, height, 10), Night, "fill-opacity=\"0.5\"")
            + Fill(RoundedPath(x, y, width, height, 10), PageFill, Outline(2.4))
            + Fill(tail, tailY > y + height / 2 ? Page : Sunlit)
            + inside;
    }

    /// Bookmarks above a page: the chosen one is longer and red.
    public static string Bookmarks(double x, double top, double width, int chosen, params (string Text, string? Badge)[] tabs)
    {
        var drawing = new System.Text.StringBuilder();
        for (int i = 0; i < tabs.Length; i++)
        {
            double left = x + i * (width + 8);
            // The chosen one starts 8 higher, while the lower ends all stay at top + 40. An index
            // outside the tabs, such as -1, lets none stand out.
            double y = i == chosen ? top - 6 : top + 2;
            string path =
                $"M{N(left)},{N(top + 40)} V{N(y + 8)} Q{N(left)},{N(y)} {N(left + 8)},{N(y)} H{N(left + width - 8)} "
                + $"Q{N(left + width)},{N(y)} {N(left + width)},{N(y + 8)} V{N(top + 40)}Z";
            // The words stay at one height whichever is chosen, but the badge moves with the upper
            // edge. Null means no badge; an empty string still draws one.
            drawing.Append(
                Fill(path, i == chosen ? Wax : Teal, Outline(2.4))
                    + Stroke(
                        $"M{N(left + 5)},{N(top + 40)} V{N(y + 10)} Q{N(left + 5)},{N(y + 5)} {N(left + 10)},{N(y + 5)} "
                            + $"H{N(left + width - 10)} Q{N(left + width - 5)},{N(y + 5)} {N(left + width - 5)},{N(y + 10)} "
                            + $"V{N(top + 40)}",
                        1.2,
                        i == chosen ? BrightBrass : Verdigris
                    )
                    + Text(left + width / 2, top + 20, tabs[i].Text, 14, Sunlit, 800, Sans, "middle")
                    + (tabs[i].Badge is { } badge ? Badge(left + width - 6, y + 3, badge) : "")
            );
        }
        return drawing.ToString();
    }

    /// An open book between left and right; the fold lies in the middle
    public static string OpenBook(double left, double top, double right, double bottom)
    {
        double fold = (left + right) / 2;
        // Serves both pages, since edge may lie on either side of the fold. The control points
        // stand at the thirds: with left = 100 and right = 500 the left page has them at 233.3 and
        // 166.7. They lie higher than both ends, which makes the paper swell.
        string Half(double edge) =>
            $"M{N(fold)},{N(top + 8)} C{N((fold * 2 + edge) / 3)},{N(top - 10)} {N((fold + edge * 2) / 3)},{N(top - 10)} "
            + $"{N(edge)},{N(top)} V{N(bottom)} C{N((fold + edge * 2) / 3)},{N(bottom - 10)} {N((fold * 2 + edge) / 3)},"
            + $"{N(bottom - 10)} {N(fold)},{N(bottom + 8)}Z";
        string cover = RoundedPath(left - 14, top - 2, right - left + 28, bottom - top + 18, 10);
        // Under the pages lies a second pair, pushed 4 outwards and 6 down, whose edges peep out
        // like the rest of a stack. The shade of the fold goes last so that it darkens the grain
        // too.
        return Fill(cover, "#050F13", "fill-opacity=\"0.5\" transform=\"translate(0,7)\"")
            + Fill(cover, WaxFill, Outline(3))
            + Fill(RoundedPath(left - 10, top + 2, right - left + 20, bottom - top + 10, 7), "none", Outline(1.4, Brass))
            + Fill(Half(left), OldPage, "transform=\"translate(-4,6)\" " + Outline(1.8))
            + Fill(Half(right), OldPage, "transform=\"translate(4,6)\" " + Outline(1.8))
            + Fill(Half(left), PageFill, Outline(2.4))
            + Fill(Half(right), PageFill, Outline(2.4))
            + Grain(left + 10, top + 10, right - left - 20, bottom - top - 20, 300, 8)
            + Fill(
                $"M{N(fold - 34)},{N(top - 2)} Q{N(fold - 12)},{N(top)} {N(fold)},{N(top + 8)} Q{N(fold + 12)},{N(top)} "
                    + $"{N(fold + 34)},{N(top - 2)} V{N(bottom - 3)} Q{N(fold + 12)},{N(bottom - 2)} {N(fold)},{N(bottom + 8)} "
                    + $"Q{N(fold - 12)},{N(bottom - 2)} {N(fold - 34)},{N(bottom - 3)}Z",
                FoldShade
            );
    }
}
