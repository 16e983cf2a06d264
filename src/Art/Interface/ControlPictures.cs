/*
 * Lists the control pictures as ControlPicture records: a name, a size, margins and a function
 * that returns the SVG text for a given width and height. All joins the groups made here with
 * those of other picture classes. Listing draws nothing; the text arises when Draw is called.
 * Pictures with margins build their shapes from the width and height they receive, and keep
 * corners and ornaments within the margins so that stretching leaves them whole. Those without
 * margins mostly use fixed coordinates, so their size and their drawing have to be changed
 * together.
 */
namespace Art;

/// <summary>
/// The pictures of the controls that belong to one screen each: the battle, the home menu, the map.
/// What all screens share lies drawn in content/pictures/interface.
/// </summary>
internal static class ControlPictures
{
    /// <summary>
    /// Marks friends on the loupe and the group frame, where enemies get Lamp.
    /// </summary>
    private const string Friend = "#8FCB6B";

    /// <summary>The colours of books.</summary>
    public static readonly string[] Spines = ["#A8343C", "#24696C", "#B9642B", "#5E4478", "#3F6B4E", "#8A3448", "#2F5F86"];

    /// <summary>
    /// The spreads run every group's iterator at once and keep this order, but the drawing
    /// functions inside the records are not called yet. Each call builds new records.
    /// </summary>
    public static IEnumerable<ControlPicture> All() =>
        [
            .. Plates(),
            .. Battle(),
            .. BattlePictures.All(),
            .. Skills(),
            .. Special(),
            .. Books(),
            .. Rarity(),
            .. Pages(),
            .. PagePictures.All(),
            .. HomePictures.All(),
            .. QuestPictures.All(),
            .. SharedPictures.All(),
            .. GrowthPictures.All(),
            .. MaskPictures.All(),
            .. ShopPictures.All(),
            .. SummonPictures.All(),
            .. ClipSheets.All(),
        ];

    /// <summary>Bookplates in the colours of the house, for signs of any width. All bear small letters, so none has a dark half.</summary>
    private static IEnumerable<ControlPicture> Plates()
    {
        // The loop variables are new in each round, so each stored function keeps its own fill and
        // rim.
        foreach (
            var (name, fill, rim) in new[]
            {
                ("wax", WaxFill, BrightBrass),
                ("teal", TealFill, Brass),
                ("page", PageFill, OldPage),
                ("brass", BrightBrassFill, Sunlit),
                ("silver", "#B4C2C8", Sunlit),
                ("leaf", Mix(Leaf, Shade(Leaf), 0.5), "#D5EDA6"),
            }
        )
        {
            // Margins of 16 leave a strip 8 wide and 6 high in the middle to be stretched, clear
            // of the corners.
            yield return new("plate-" + name, 40, 38, 16, 16, 16, (w, h) => Plate(w, h, fill, rim));
        }
    }

    /// <summary>
    /// The shadow is the same plate 3 units lower and so reaches below the given height; the outset
    /// has to leave room for it. The rim line lies 4 units inside.
    /// </summary>
    private static string Plate(double width, double height, string fill, string rim) =>
        Fill(PlatePath(0, 3, width, height, 7), Night, "fill-opacity=\"0.5\"")
        + Fill(PlatePath(0, 0, width, height, 7), fill, Outline(2.4))
        + Fill(PlatePath(4, 4, width - 8, height - 8, 6), "none", Outline(1.2, rim));

    /// <summary>A globe of lamp glass that stands over somebody: the light slips off it.</summary>
    private static string LampGlass() =>
        Fill(CirclePath(110, 110, 102), "#BFE6DF", "fill-opacity=\"0.2\"")
        + Stroke(CirclePath(110, 110, 102), 7, Ink, "stroke-opacity=\"0.55\"")
        + Stroke(CirclePath(110, 110, 102), 3.5, "#D9F3EE")
        + Stroke("M28,98 A84,84 0 0 1 84,30", 9, Sunlit, "stroke-linecap=\"round\" stroke-opacity=\"0.85\"")
        + Stroke("M188,140 A84,84 0 0 1 168,170", 5, Sunlit, "stroke-linecap=\"round\" stroke-opacity=\"0.6\"");

    private static IEnumerable<ControlPicture> Battle()
    {
        yield return new("card-waiting", 56, 56, 22, 22, 22, (w, h) => Paper(0, 0, w, h, true, "#E3CC9F", false));
        yield return new("card-fallen", 56, 56, 22, 22, 22, (w, h) => Paper(0, 0, w, h, true, "#B9A68A", false));
        // Two plates larger than the card, by 4 and by 2 units on each side: the fainter one lies
        // below, so the light grows stronger towards the card.
        yield return new("card-glow", 56, 56, 22, 22, 22, (w, h) =>
            Fill(RoundedPath(-4, -4, w + 8, h + 8, 13), Lamp, "fill-opacity=\"0.6\"")
            + Fill(RoundedPath(-2, -2, w + 4, h + 4, 11), BrightBrass, "fill-opacity=\"0.85\"")
        );
        yield return new("bead-on", 14, 14, 0, 0, 0, (w, h) => Circle(7, 7, 6, AmberFill, Outline(1.8)), 2);
        yield return new("bead-off", 14, 14, 0, 0, 0, (w, h) => Circle(7, 7, 6, "#5E171D", Outline(1.8)), 2);
        yield return new("candle", 20, 38, 0, 0, 0, (w, h) => Candle(), 6);
        // The glow has radius 22 around (10,16) and so reaches 12 units past the left and right
        // edges; the outset of 14 makes room for it.
        yield return new(
            "lantern-on",
            20,
            32,
            0,
            0,
            0,
            (w, h) => Circle(10, 16, 22, LampGlow) + Group(Ornaments.Lantern(), 10, 2, 0.34),
            14
        );
        // Needs no glow, yet has the same size and outset as the lit lantern, so the two can take
        // each other's place without a shift.
        yield return new("lantern-off", 20, 32, 0, 0, 0, (w, h) => Group(Ornaments.DarkLantern(), 10, 2, 0.34), 14);
        yield return new("pause", 42, 42, 0, 0, 0, (w, h) => RoundFrame(21, 21, 20) + Stroke("M16,15 v12 M26,15 v12", 4.4, Sunlit));
        // The centre lies below the middle because of the pointer on top: that begins at y = 8,
        // and the handle ends near y = 126 of 140.
        yield return new("glass-enemy", 120, 140, 0, 0, 0, (w, h) => Loupe(60, 74, 46, Lamp));
        yield return new("glass-friend", 120, 140, 0, 0, 0, (w, h) => Loupe(60, 74, 46, Friend));
        yield return new("group-enemy", 64, 64, 24, 24, 24, (w, h) => GroupFrame(w, h, Lamp));
        yield return new("group-friend", 64, 64, 24, 24, 24, (w, h) => GroupFrame(w, h, Friend));
        // A dashed thread over a wider line, which remains as its contour. The length follows the
        // width, while the height of the line is fixed at y = 5.
        yield return new(
            "fuse",
            44,
            10,
            8,
            4,
            4,
            (w, h) => Stroke($"M2,5 H{N(w)}", 5) + Stroke($"M2,5 H{N(w)}", 2.6, OldPage, "stroke-dasharray=\"3 2.4\""),
            4
        );
        yield return new("fuse-burnt", 24, 10, 8, 4, 4, (w, h) => Stroke($"M2,5 H{N(w - 2)}", 2.8, Lamp), 4);
        // LampGlass takes no size: its circle of radius 102 around (110,110) is made for exactly
        // 220 by 220.
        yield return new("barrier", 220, 220, 0, 0, 0, (w, h) => LampGlass());
        yield return new("fuse-spark", 16, 16, 0, 0, 0, (w, h) => Circle(8, 8, 9, SoftGlow) + Group(Ornaments.Flame(), 8, 9, 0.32), 4);
        // The star is drawn twice, at 6 and at 4.6, so that the larger one forms the dark contour.
        // The glow of radius 17 reaches 9 units outside, within the outset of 12.
        yield return new(
            "fuse-star",
            16,
            16,
            0,
            0,
            0,
            (w, h) => Circle(8, 8, 17, LampGlow) + Star(8, 8, 6, Ink) + Star(8, 8, 4.6, BrightBrass),
            12
        );
        yield return new("stamp", 48, 30, 14, 12, 12, (w, h) => Fill(PlatePath(0, 0, w, h, 5), "none", Outline(2.6, Wax)), 4);
        yield return new("slip", 48, 33, 16, 14, 14, (w, h) => Fill(RoundedPath(0, 0, w, h, 8), PageFill, Outline(2.4)));
        // The second triangle lies 3 units higher and has no contour. It paints over the upper
        // line of the first, so that the tail can join a slip without a seam.
        yield return new(
            "slip-tail",
            18,
            16,
            0,
            0,
            0,
            (w, h) => Fill("M0,0 L9,13 L18,0Z", Sunlit, Outline(2.4)) + Fill("M1,-3 L9,10 L17,-3Z", Page),
            4
        );
    }

    /// <summary>
    /// Fixed to a picture of 20 by 38. The flame comes last and stands over the top of the wax at y
    /// = 15.
    /// </summary>
    private static string Candle() =>
        Fill("M3,36 V18 q0,-3 3,-3 h8 q3,0 3,3 v4 q2,2 0,5 V36Z", Sunlit, Outline(1.8)) + Group(Ornaments.Flame(), 10, 11, 0.46);

    /// <summary>The librarian's magnifying glass over a target.</summary>
    private static string Loupe(double x, double y, double radius, string tone)
    {
        // 0.72 is a little more than the cosine of 45 degrees, so the handle starts on the ring at
        // its lower right: for radius 46 it is 33.12 across and down, about 46.8 from the centre.
        double handle = radius * 0.72;
        string grip = $"M{N(x + handle)},{N(y + handle)} l{N(radius * 0.42)},{N(radius * 0.42)}";
        // Four short marks on the diagonals, at 45, 135, 225 and 315 degrees clockwise from the
        // top. Each runs from 13 to 5 units inside the radius, for 46 from 33 to 41, where it
        // meets the inner edge of the ring.
        string ticks = string.Concat(
            Enumerable
                .Range(0, 4)
                .Select(i =>
                {
                    var (sine, cosine) = Math.SinCos(Math.PI / 4 + i * Math.PI / 2);
                    return $"M{N(x + (radius - 13) * sine)},{N(y - (radius - 13) * cosine)} L{N(x + (radius - 5) * sine)},{N(y - (radius - 5) * cosine)} ";
                })
        );
        // Handle, ring and marks are each drawn twice, first wide and then narrower in colour,
        // which leaves a contour: 11 under 7 shows 2 units on either side. The handle precedes the
        // ring so that the ring covers its beginning.
        return Circle(x, y, radius, Glow, "fill-opacity=\"0.14\"")
            + Stroke(grip, 13)
            + Stroke(grip, 8, "#8A5A34")
            + Stroke(CirclePath(x, y, radius), 11)
            + Stroke(CirclePath(x, y, radius), 7, tone)
            + Stroke(CirclePath(x, y, radius + 1.6), 1.5, Sunlit, "stroke-opacity=\"0.85\"")
            + Stroke(ticks, 7)
            + Stroke(ticks, 3.4, tone)
            + Fill($"M{N(x - 11)},{N(y - radius - 20)} h22 l-11,15Z", tone, Outline(2.6));
    }

    /// <summary>
    /// Three lines follow one path, 10, 6 and 1.3 wide, as contour, tone and gleam. Half of the
    /// widest lies outside, 5 units, and fits the default outset of 8.
    /// </summary>
    private static string GroupFrame(double width, double height, string tone)
    {
        string frame = PlatePath(0, 0, width, height, 12);
        return Fill(frame, Glow, "fill-opacity=\"0.1\"")
            + Stroke(frame, 10)
            + Stroke(frame, 6, tone)
            + Stroke(frame, 1.3, Sunlit, "stroke-opacity=\"0.8\"");
    }

    private static IEnumerable<ControlPicture> Skills()
    {
        // The last value is how far the face sinks: 3 for the chosen one, which looks pressed in.
        foreach (
            var (name, fill, rim, sink) in new[]
            {
                ("usable", TealFill, Verdigris, 0),
                ("chosen", TealFill, BrightBrass, 3),
                ("off", "#2E3A3B", "#6D6A5E", 0),
            }
        )
        {
            // The dark base lies 4 units lower than the given height allows for, inside the
            // outset. A face at 0 shows 4 units of it, a face sunk by 3 only one. The rim moves
            // along with the face and gets thicker when sunk.
            yield return new("skill-" + name, 48, 62, 18, 18, 20, (w, h) =>
                Fill(PlatePath(0, 4, w, h, 7), "#0B222A", Outline(2.4))
                + Fill(PlatePath(0, sink, w, h, 7), fill, Outline(2.4))
                + Fill(PlatePath(4, 4 + sink, w - 8, h - 8, 6), "none", Outline(sink > 0 ? 2 : 1.2, rim))
            );
        }
        // a coin whose brass rim fills clockwise while the skill recovers
        yield return new("coin", 40, 40, 0, 0, 0, (w, h) => Coin(BrassFill, TealFill));
        yield return new("coin-off", 40, 40, 0, 0, 0, (w, h) => Coin("#3E3532", "#5B5A55"));
        yield return new("coin-special", 40, 40, 0, 0, 0, (w, h) => Coin(BrassFill, WaxFill));
        // The ring of radius 17.2 and width 3.6 covers 15.4 to 19, which is the rim of Coin
        // between the face at 15 and the edge at 19.4. Change these radii together.
        yield return new("coin-rim", 40, 40, 0, 0, 0, (w, h) => Stroke(CirclePath(20, 20, 17.2), 3.6, Brass));
        yield return new(
            "stitches",
            24,
            14,
            0,
            0,
            0,
            (w, h) => Stroke("M2,7 h20", 7) + Stroke("M2,7 h20 M6,2 v10 M12,2 v10 M18,2 v10", 2.6, BrightWax),
            4
        );
    }

    /// <summary>
    /// Fixed to 40 by 40. The shadow lies 2 units lower and reaches y = 42, just into the outset.
    /// </summary>
    private static string Coin(string rim, string face) =>
        Circle(20, 22, 20, Night, "fill-opacity=\"0.5\"")
        + Circle(20, 20, 19.4, rim, Outline(2.4))
        + Circle(20, 20, 15, face, Outline(1.5));

    /// <summary>Five lanterns on a cord, three seals, and the glass in which the oil rises.</summary>
    private static IEnumerable<ControlPicture> Special()
    {
        yield return new("cord", 252, 30, 0, 0, 0, (w, h) =>
            Stroke("M0,4 C64,26 184,26 252,0", 4) + Stroke("M0,4 C64,26 184,26 252,0", 1.6, Brass)
        );
        // Rings from the outside in: glow, shadow, brass and the dark hollow of radius 32. The
        // glow passes the edge by 16 units, within the outset of 18.
        yield return new(
            "oil-glass",
            84,
            84,
            0,
            0,
            0,
            (w, h) =>
                Circle(42, 42, 58, SoftGlow)
                + Circle(42, 45, 41, Night, "fill-opacity=\"0.6\"")
                + Circle(42, 42, 40, BrassFill, Outline(3))
                + Circle(42, 42, 32, "#3A1418", Outline(2.2)),
            18
        );
        // Radius 31 fills the picture to its edges and fits the hollow of the oil glass, which has
        // 32. Without contour or shadow it needs no outset.
        yield return new("oil", 62, 62, 0, 0, 0, (w, h) => Circle(31, 31, 31, WaxFill), 0);
        yield return new("use-on", 22, 22, 0, 0, 0, (w, h) => Seal(11, 11, 9.5) + Group(Ornaments.Flame(), 11, 11, 0.42), 2);
        yield return new(
            "use-off",
            22,
            22,
            0,
            0,
            0,
            (w, h) => Circle(11, 11, 8.6, "#1C2A2C", Outline(2)) + Stroke(CirclePath(11, 11, 5), 1.2, "#5B6A66"),
            2
        );
        // Seven flames for i from -3 to 3, lower, smaller and more tilted towards the sides: the
        // middle one stands at (55,30) with 0.62, the last at (85,39) with 0.44 and a turn of 36
        // degrees. The glow stays inside the picture, so the outset is 0.
        yield return new(
            "special-flames",
            110,
            108,
            0,
            0,
            0,
            (w, h) =>
                Circle(55, 54, 52, LampGlow)
                + string.Concat(
                    Enumerable
                        .Range(-3, 7)
                        .Select(i => Group(Ornaments.Flame(), 55 + i * 10, 30 + Math.Abs(i) * 3, 0.62 - Math.Abs(i) * 0.06, i * 12))
                ),
            0
        );
        yield return new(
            "special-flag",
            54,
            22,
            0,
            0,
            0,
            (w, h) =>
                Fill("M2,4 h50 v17 l-6,-3 h-38 l-6,3Z", DarkWax, Outline(1.6))
                + Fill(PlatePath(5, 1, 44, 18, 4), WaxFill, Outline(2))
                + Text(27, 14.6, "FC", 13, Sunlit, 900, Serif, "middle"),
            4
        );
    }

    /// <summary>The spines of the menu books, and the coloured edges of the quest list.</summary>
    private static IEnumerable<ControlPicture> Books()
    {
        for (int i = 0; i < Spines.Length; i++)
        {
            // The colour is read now, because the drawing function runs later. If it used i
            // itself, it would find the value after the loop, which lies past the end of Spines.
            string colour = Spines[i];
            yield return new($"spine-{i + 1}", 48, 66, 16, 20, 20, (w, h) => Spine(w, h, colour));
        }
        yield return new(
            "shelf",
            32,
            74,
            8,
            12,
            12,
            (w, h) =>
                Rectangle(0, 0, w, h, 0, "#5B392F")
                + Stroke($"M0,0 H{N(w)}", 3)
                + Stroke($"M0,5 H{N(w)}", 2, "#C08A55")
                + Stroke($"M0,{N(h - 6)} H{N(w)}", 3, "#3A2428"),
            0
        );
        // The name is both the end of the picture's name and a switch in QuestRow, where "closed"
        // and "next" get their own ground.
        foreach (
            var (name, colour) in new[]
            {
                ("free", Teal),
                ("challenge", "#5E4478"),
                ("delivery", Leaf),
                ("raid", Wax),
                ("sub", "#A8607A"),
                ("story", Brass),
                ("closed", "#8F8371"),
                ("next", Lamp),
            }
        )
        {
            yield return new("quest-" + name, 48, 60, 16, 16, 16, (w, h) => QuestRow(w, h, name, colour), 4);
        }
        yield return new("sign-tile", 40, 40, 12, 12, 12, SignTile, 3);
        yield return new("quest-boss", 64, 72, 22, 22, 22, BossRow, 4);
        for (int rank = 0; rank < SoulColours.Length; rank++)
        {
            // A copy for each round, for the same reason as with the spines: rank goes on counting
            // after the function is stored. Dish receives the number from zero, while the
            // picture's name counts from one.
            int soul = rank;
            yield return new($"dish-{soul + 1}", 120, 56, 0, 0, 0, (w, h) => Dish(60, 22, 50, soul));
        }
    }

    /// <summary>
    /// The body is 12 units longer than asked, so its lower corners only begin to round 5 units
    /// below the edge and the book seems to go on. The brass lines end at y = 15.2, inside the top
    /// margin of 20, and keep their thickness when the picture is stretched.
    /// </summary>
    private static string Spine(double width, double height, string colour) =>
        Fill(RoundedPath(0, 0, width, height + 12, 7), colour, Outline(2.8))
        + Rectangle(width - 7, 4, 4, height - 4, 2, Shade(colour))
        + Rectangle(4, 9, width - 8, 2.4, 0, Brass)
        + Rectangle(4, 14, width - 8, 1.2, 0, BrightBrass)
        + Stroke($"M5,4 H{N(width - 9)}", 1.6, Highlight(colour));

    /// <summary>
    /// The coloured edge is a plain strip 9 wide, clipped to the body so that it follows the round
    /// corners. The contour comes last and covers its border. The side margin of 16 keeps the strip
    /// from being stretched.
    /// </summary>
    private static string QuestRow(double width, double height, string name, string colour)
    {
        string body = RoundedPath(0, 0, width, height, 6);
        bool next = name == "next";
        return Fill(
                body,
                name == "closed" ? "#D8C7A2"
                    : next ? "#FFF0C2"
                    : Sunlit
            )
            + Clip(body, Rectangle(0, 0, 9, height, 0, colour))
            + Stroke(body, next ? 2.2 : 1.5, next ? DarkBrass : "#B79B6C");
    }

    private static string SignTile(double width, double height) =>
        Fill(RoundedPath(0, 0, width, height, 5), Teal, Outline(2.2)) + Stroke(RoundedPath(3, 3, width - 6, height - 6, 3), 0.9, Verdigris);

    /// <summary>The master of a place lies on dark velvet in a brass frame.</summary>
    private static string BossRow(double width, double height)
    {
        // The darker lower half is clipped to the same outline, so it needs no corners of its own.
        // The two inner lines lie 4 and 7 units in.
        string body = RoundedPath(0, 0, width, height, 7);
        return Fill(body, "#4B3A6B", Outline(2.8))
            + Clip(body, Rectangle(0, height / 2, width, height / 2, 0, "#3C2D57"))
            + Stroke(RoundedPath(4, 4, width - 8, height - 8, 5), 1.6, Brass)
            + Stroke(RoundedPath(7, 7, width - 14, height - 14, 3), 0.8, DarkBrass);
    }

    /// <summary>
    /// A crown of gold round a frame: leaves of one size, side by side, however large the frame is.
    /// In lists they stay within half the way to the next frame.
    /// </summary>
    private static string GoldPoints(double width, double height, double reach, double step)
    {
        // Side reckons in distance along an edge and distance outwards; these four functions turn
        // that into coordinates for top, bottom, left and right.
        string leaves = string.Concat(
            Side(width, (along, outwards) => $"{N(along)},{N(-outwards)}"),
            Side(width, (along, outwards) => $"{N(along)},{N(height + outwards)}"),
            Side(height, (along, outwards) => $"{N(-outwards)},{N(along)}"),
            Side(height, (along, outwards) => $"{N(width + outwards)},{N(along)}")
        );
        // The contour is half the reach but at most 4.4: reach 4.6 gives 2.3, reach 11 gives 4.4.
        // The brass plate has to come last, as it covers the feet of the leaves.
        return Stroke(leaves, Math.Min(4.4, reach * 0.5))
            + Fill(leaves, BrightBrass)
            + Stroke(leaves, reach * 0.1, DarkBrass)
            + Fill(PlatePath(-2, -2, width + 4, height + 4, 7), Brass, Outline(1.8));

        // Returns one closed path for each leaf of an edge, leaving 5 units free at both ends for
        // the corners.
        string Side(double length, Func<double, double, string> at)
        {
            // Rounds to whole leaves and then spreads them evenly, so their width differs a little
            // from the step: 64 with step 10 gives 5.4, so 5 leaves of 10.8; 232 with step 18
            // gives 12 leaves of 18.5. An edge hardly longer than 10 gets none, and one much
            // shorter gives a negative count, which Range rejects.
            int count = (int)Math.Round((length - 10) / step);
            double wide = (length - 10) / count;
            // A leaf starts 2 units inside the edge, curves up to its tip at the full reach above
            // its middle, and comes down again where the next one starts.
            return string.Concat(
                Enumerable
                    .Range(0, count)
                    .Select(i => 5 + i * wide)
                    .Select(from =>
                        $"M{at(from, -2)} Q{at(from, reach * 0.7)} {at(from + wide / 2, reach)} Q{at(from + wide, reach * 0.7)} {at(from + wide, -2)}Z "
                    )
            );
        }
    }

    private static IEnumerable<ControlPicture> Rarity()
    {
        // The same three colours as in RarityFrame: Sunlit for one diamond, BrightBrass for two to
        // four, the orange for five.
        foreach (var (name, colour) in new[] { ("diamond-paper", Sunlit), ("diamond", BrightBrass), ("diamond-illuminated", "#FF9D5C") })
            yield return new(name, 12, 14, 0, 0, 0, (w, h) => Diamond(6, 7, 4.8, colour), 2);
        // These rays form a true circle, unlike those in RarityFrame, which follow the width and
        // height of the frame.
        yield return new("rays", 124, 124, 0, 0, 0, (w, h) => Fill(RayPath(62, 62, 60), BrightBrass, Outline(1.6)), 4);
        // The three sizes are those of the small icon, the icon of 96 and the large card. The
        // leaves stand wholly outside the frame, so each outset must exceed the reach plus half
        // the contour: for the large one 11 + 2.2, under 15.
        yield return new("points-small", 64, 64, 0, 0, 0, (w, h) => GoldPoints(w, h, 4.6, 10), 9);
        yield return new("points-medium", 96, 96, 0, 0, 0, (w, h) => GoldPoints(w, h, 6, 12), 12);
        yield return new("points-large", 154, 232, 0, 0, 0, (w, h) => GoldPoints(w, h, 11, 18), 15);
        yield return new(
            "crown",
            24,
            16,
            0,
            0,
            0,
            (w, h) => Fill("M3,13 l4,-8 l5,5 l5,-5 l4,8Z", BrassFill, Outline(1.6)) + Circle(12, 12, 3.4, Wax, Outline(1.2)),
            3
        );
        yield return new("chosen", 56, 56, 22, 22, 22, (w, h) => Fill(RoundedPath(0, 0, w, h, 11), Lamp, Outline(2.2)), 4);
    }

    /// <summary>Sixteen thin rays behind an illuminated frame.</summary>
    private static string RayPath(double x, double y, double radius) =>
        string.Concat(
            Enumerable
                .Range(0, 16)
                .Select(i =>
                {
                    // Each ray is a triangle from the centre, 0.2 radians or about 11.5 degrees
                    // wide at a spacing of 22.5, so rays and gaps are nearly equal. With radius 60
                    // the first ends 59.7 to the right and 6 above and below the centre.
                    double angle = i * Math.PI / 8;
                    string At(double turn) => $"{N(x + radius * Math.Cos(angle + turn))},{N(y + radius * Math.Sin(angle + turn))}";
                    return $"M{N(x)},{N(y)} L{At(-0.1)} L{At(0.1)}Z ";
                })
        );

    /// <summary>What opens, tears and waits to be filled.</summary>
    private static IEnumerable<ControlPicture> Pages()
    {
        yield return new("open-book", 812, 450, 0, 0, 0, (w, h) => OpenBook(0, 0, w, h), 20);
        yield return new("torn-page", 320, 60, 0, 0, 0, (w, h) => TornPage(w / 2, 30, w / 2 - 12), 6);
        // EmptyCard has 96 by 96 built in and does not take w and h, so the size given here must
        // match it.
        yield return new("card-empty", 96, 96, 0, 0, 0, (w, h) => EmptyCard(0, 0), 3);
        yield return new("return", 40, 42, 0, 0, 0, (w, h) => ReturnButton(20, 20), 3);
        // Plus and minus share one drawing, and the last argument chooses the sign; equal size and
        // outset let them stand side by side evenly.
        yield return new("step-plus", 32, 33, 0, 0, 0, (w, h) => StepButton(0, 0, true), 3);
        yield return new("step-minus", 32, 33, 0, 0, 0, (w, h) => StepButton(0, 0, false), 3);
    }
}
