/*
 * Draws a character's hair, beard and moustache onto a PortraitLayer, with shapes chosen mostly by
 * the style names in Look. Order matters throughout: the mass of a style goes down first, then
 * locks and strands, because later shapes cover earlier ones. Front and Back both ask Cropped, so
 * that short hair is short beside the face and behind it. For tied hair Back draws only a small
 * mass, and Tails adds what hangs from it. Tails does nothing for other styles, whereas Braid,
 * Beard and Moustache draw without asking, so the caller decides when to call them.
 */
namespace Art;

/// <summary>Hair of the large portrait. The names are those of the small figure: 6 fronts, 5 backs, beard and braid.</summary>
internal static class PortraitHair
{
    /// <summary>
    /// A band of light across the crown. up is negated because y grows downwards. Front raises it
    /// by 17 for slick, whose hairline reaches up to -86: the band's lower edge, at -87 in the
    /// middle, moves to -104 and stays well within the hair.
    /// </summary>
    private static string Shine(string hair, double up = 0) =>
        Group(
            Fill(
                "M-88,-58 C-62,-98 -12,-108 30,-104 C62,-100 86,-82 98,-56 C78,-74 50,-85 20,-87 C-20,-89 -58,-79 -88,-58Z",
                Mix(hair, BrightBrass, 0.5),
                "fill-opacity=\"0.6\""
            ),
            0,
            -up
        );

    /// <summary>
    /// The two patterns bind before the &amp;&amp;, so the back must be short or tail in either
    /// case. A man of whatever age then counts as cropped, anyone else only with a spike, curl or
    /// slick front.
    /// </summary>
    private static bool Cropped(Look who) =>
        who.HairBack is "short" or "tail" && (who.Sex == "man" || who.HairFront is "spike" or "curl" or "slick");

    /// <summary>The hair mass, then a few locks and strands upon it</summary>
    public static void Front(PortraitLayer layer, Look who)
    {
        string hair = who.HairColour;
        string line = InnerLine(hair);
        // As y values: 20 for a cropped grown man, 34 for others with cropped hair, 96 for the
        // rest. The spike and curl fronts do not use it.
        double side = Cropped(who) ? (PortraitFace.GrownMan(who) ? 20 : 34) : 96; // how far the locks beside the face reach down
        void Mass(string path) => layer.Shape(path, hair, 2.6, 8, Shine(hair, who.HairFront == "slick" ? 17 : 0));
        // The six numbers are three points: start, middle and end. The one called distance is the
        // y of the middle point and is passed to Nib in that place.
        void Strand(double a, double b, double c, double distance, double e, double f, double width = 1.7) =>
            layer.Draw(Nib(a, b, c, distance, e, f, width, line));
        switch (who.HairFront)
        {
            case "fringe":
                Mass(
                    $"M-96,{N(side)} C-124,-40 -92,-136 2,-136 C96,-136 126,-40 100,{N(side)} C90,{N(side + 4)} "
                        + $"82,{N(side - 20)} 82,20 C82,0 80,-8 76,-18 C68,-8 60,-8 52,-12 L45,-28 C38,-10 22,-9 "
                        + "12,-12 L5,-30 C-2,-10 -18,-9 -28,-12 L-35,-28 C-42,-10 -58,-8 -74,-16 C-80,0 -82,12 "
                        + $"-82,24 C-82,{N(side - 20)} -88,{N(side + 4)} -96,{N(side)}Z"
                );
                // The first three strands come down from the crown and stop 6 to 8 above the
                // notches of the fringe at (-35,-28), (5,-30) and (45,-28), so they seem to run
                // into the gaps. Move notch and strand together.
                Strand(-8, -122, -40, -84, -37, -34);
                Strand(10, -122, 14, -74, 6, -38);
                Strand(30, -118, 58, -78, 48, -34);
                Strand(-30, -114, -76, -66, -76, -22);
                Strand(52, -108, 88, -62, 80, -18);
                break;
            case "spike":
                Mass(
                    "M-86,36 Q-112,30 -126,8 Q-108,4 -106,-12 Q-140,-24 -152,-66 Q-122,-62 -108,-72 "
                        + "Q-128,-98 -122,-138 Q-92,-120 -66,-118 Q-62,-150 -42,-178 Q-26,-146 2,-130 Q24,-160 "
                        + "62,-170 Q58,-142 70,-122 Q94,-138 126,-134 Q112,-104 110,-82 Q132,-78 148,-60 "
                        + "Q120,-46 110,-24 Q124,-10 128,8 Q108,16 92,36 Q90,0 82,-28 Q76,-8 58,0 Q56,-24 "
                        + "46,-44 Q36,-16 16,-4 Q14,-28 4,-48 Q-8,-18 -28,-6 Q-30,-28 -40,-46 Q-52,-18 -72,-6 "
                        + "Q-80,10 -86,36Z"
                );
                Strand(-14, -116, -40, -84, -40, -50);
                Strand(12, -116, 12, -84, 6, -54);
                Strand(36, -112, 58, -80, 50, -50);
                Strand(-40, -104, -78, -70, -78, -30);
                Strand(62, -104, 92, -66, 86, -32);
                Strand(-100, -100, -84, -96, -66, -80);
                Strand(112, -104, 94, -98, 78, -82);
                break;
            case "part":
                Mass(
                    $"M-98,{N(side + 20)} C-130,-30 -98,-136 8,-136 C112,-136 130,-30 104,{N(side + 20)} "
                        + $"C90,90 88,50 84,20 C80,-26 50,-72 18,-98 C-4,-70 -46,-34 -80,-10 C-86,30 -86,80 -98,{N(side + 20)}Z"
                );
                // Three locks fall from near the parting, the outermost first, so that each
                // shorter one lies over the one before.
                layer.Pair(PortraitLayer.Leaf(-32, -92, -98, -62, -100, 48, 24), hair, 2.2, 4);
                layer.Pair(PortraitLayer.Leaf(-14, -98, -80, -64, -78, 2, 22), hair, 2.2, 4);
                layer.Pair(PortraitLayer.Leaf(-11, -100, -54, -64, -46, -12, 16), hair, 2.2, 4);
                // The locks have just covered much of the shine that came with the mass, so a
                // second one is laid over them.
                layer.Draw(
                    Clip(
                        "M-104,-100 H110 V0 H-104Z",
                        Fill(
                            "M-98,-30 C-70,-58 -40,-66 -12,-70 L-10,-60 C-46,-54 -66,-42 -98,-16Z M22,-70 "
                                + "C56,-66 82,-54 106,-28 L104,-16 C76,-42 56,-54 22,-60Z",
                            Mix(hair, BrightBrass, 0.5),
                            "fill-opacity=\"0.5\""
                        )
                    )
                );
                // True only for the uncropped 96. These strands reach down to y 94, while a
                // cropped mass ends at 34 + 20 = 54 or higher and would leave them hanging on the
                // skin.
                if (side > 60)
                    layer.DrawPair(Nib(-94, 14, -106, 54, -97, 94, 1.7, line));
                break;
            case "curl":
                Mass(
                    "M-88,46 C-122,46 -130,8 -108,-4 C-140,-26 -126,-74 -94,-74 C-104,-118 -52,-146 "
                        + "-20,-124 C0,-158 60,-152 68,-118 C106,-126 130,-82 108,-56 C138,-34 126,8 102,12 "
                        + "C114,40 92,54 84,40 C92,14 78,-8 62,-6 C66,-30 36,-42 24,-24 C12,-46 -20,-42 "
                        + "-24,-20 C-44,-36 -70,-18 -64,2 C-84,4 -84,24 -80,40Z"
                );
                // Only places on the left are listed; DrawPair sees to the other side.
                foreach (var (x, y, size) in new[] { (-84d, -36d, 1d), (-44, -88, 1.2), (-95, 14, 0.8), (-26, -54, 0.8) })
                    layer.DrawPair(Group(Stroke("M-16,6 C-18,-12 8,-18 14,-4 C16,8 0,12 -2,2", 2.4, line), x, y, size));
                break;
            case "slick":
                // Slicked hair stops at 50 even when uncropped: 96 becomes 50, while 34 and 20
                // pass unchanged.
                Mass(
                    $"M-88,{N(Math.Min(side, 50))} C-124,-50 -94,-138 6,-136 C100,-136 124,-50 94,{N(Math.Min(side, 50))} "
                        + "C88,10 86,-10 78,-32 C64,-66 36,-86 4,-86 C-32,-86 -60,-66 -76,-32 C-84,-10 -84,10 "
                        + $"-88,{N(Math.Min(side, 50))}Z"
                );
                Strand(4, -88, 0, -110, 6, -130);
                layer.DrawPair(Nib(-32, -82, -46, -104, -38, -122, 1.7, line) + Nib(-62, -62, -86, -80, -80, -98, 1.7, line));
                layer.DrawPair(Nib(-80, -26, -98, -40, -102, -60, 1.7, line));
                // Drawn last because it leaves the mass: it starts in the hair at y -104 and ends
                // at -40, well below the hairline at -86.
                layer.Lock(8, -104, -30, -84, -38, -40, 9, hair);
                break; // one strand that will not obey
            // A HairFront without a case of its own lands here too, so an unknown name still gives
            // hair.
            default: // sweep: parted on the right, one broad wave over the forehead
                Mass(
                    $"M-96,{N(side)} C-128,-36 -98,-138 6,-136 C102,-136 126,-40 102,{N(side)} C90,{N(side)} "
                        + "88,20 82,-14 C76,-42 64,-64 46,-82 C44,-56 26,-32 2,-16 C2,-26 4,-34 2,-44 C-10,-22 "
                        + $"-38,-4 -64,2 C-62,-6 -62,-12 -64,-20 C-78,0 -84,26 -84,50 C-84,{N(side - 10)} -88,{N(side)} "
                        + $"-96,{N(side)}Z"
                );
                // The strands fan out from the parting near x 46, three across the forehead to the
                // left and two down the right side.
                Strand(42, -108, 18, -70, 2, -46);
                Strand(34, -114, -30, -74, -63, -22);
                Strand(20, -122, -70, -96, -88, -10);
                Strand(54, -106, 88, -66, 90, 0);
                Strand(62, -112, 102, -78, 100, 20);
                break;
        }
    }

    public static void Back(PortraitLayer layer, Look who)
    {
        // Darker than the front, which uses the plain hair colour, so that the two stay apart
        // where they meet.
        string dark = Mix(who.HairColour, Shade(who.HairColour), 0.7);
        void Tip(double x0, double y0, double left, double bottom, double x1, double y1, double width) =>
            layer.Lock(x0, y0, left, bottom, x1, y1, width, dark);
        switch (who.HairBack)
        {
            case "long":
                layer.Shape("M-96,-40 C-132,50 -130,140 -108,214 C-60,240 60,240 110,214 C136,140 134,50 100,-40Z", dark);
                // The tips start inside the mass at y 20 or 40 and end between 272 and 282, past
                // its lower edge near 234, which breaks up the smooth outline.
                Tip(84, 20, 146, 160, 112, 276, 26);
                Tip(58, 40, 116, 190, 78, 282, 24);
                Tip(-72, 20, -146, 160, -116, 272, 26);
                Tip(-54, 40, -104, 190, -78, 280, 22);
                break;
            case "curls":
                layer.Shape(
                    "M-98,-40 C-150,-20 -158,36 -128,50 C-166,76 -160,128 -126,136 C-150,170 -128,214 -94,206 C-82,240 -34,244 -22,212 "
                        + "L30,212 C44,244 90,240 100,206 C134,214 156,170 132,136 C166,128 172,76 134,50 C164,36 156,-20 104,-40Z",
                    dark
                );
                // Unlike the curls in Front, both sides are listed and go through Draw, so the
                // loops turn the same way on left and right.
                foreach (var (x, y) in new[] { (-122.0, 20.0), (-128, 94), (-108, 170), (126, 20), (134, 94), (114, 170) })
                    layer.Draw(Group(Stroke("M-16,6 C-18,-12 8,-18 14,-4 C16,8 0,12 -2,2", 2.6, InnerLine(dark)), x, y, 1.2));
                break;
            case "bob":
                layer.Shape(
                    "M-98,-40 C-134,40 -130,112 -100,142 C-74,152 -52,146 -38,128 L42,128 C56,146 78,152 "
                        + "104,142 C134,112 138,40 102,-40Z",
                    dark
                );
                layer.Draw(Nib(-104, 40, -118, 90, -98, 128, 2, InnerLine(dark)) + Nib(108, 40, 122, 90, 102, 128, 2, InnerLine(dark)));
                break;
            case "braid":
            // The when belongs to this label alone, so braid gets the long mass even if Cropped
            // would be true. Short hair splits: a woman with a fringe gets this one, down to about
            // 136, while a man falls through to the next case, which ends at 76.
            case "short" when !Cropped(who):
                layer.Shape("M-94,-30 C-124,40 -116,110 -88,136 C-50,120 50,120 92,136 C120,110 128,40 98,-30Z", dark);
                break;
            case "short":
                layer.Shape("M-88,-30 C-104,20 -98,52 -72,76 L74,76 C102,52 108,20 92,-30Z", dark);
                break;
            // Tail, high and twin arrive here, as does any unknown name.
            default:
                layer.Shape("M-86,-40 C-98,0 -92,30 -74,52 L76,52 C96,30 102,0 90,-40Z", dark);
                break; // tied up: nothing below the ears
        }
    }

    /// <summary>Tails hang behind the shoulders and follow the head late</summary>
    public static void Tails(PortraitLayer layer, Look who)
    {
        string hair = who.HairColour;
        string line = InnerLine(hair);
        // The three styles exclude one another. Tail and high hang on the viewer's left only,
        // while twin goes through Pair.
        if (who.HairBack == "tail")
        {
            layer.Shape(
                "M-70,-78 C-128,-138 -212,-100 -204,-16 C-200,52 -176,92 -200,170 C-146,156 -114,92 "
                    + "-122,34 C-130,-12 -112,-34 -72,-30Z",
                hair
            );
            layer.Draw(
                Nib(-96, -76, -168, -80, -164, 10, 2.4, line)
                    + Nib(-160, 20, -144, 90, -180, 150, 2.4, line)
                    + Nib(-116, -60, -142, -40, -140, 10, 1.8, line)
            );
            // The band comes after the tail because it hides the place where the tail begins,
            // between y -78 and -30.
            layer.Shape("M-96,-92 L-74,-98 L-66,-26 L-88,-24Z", AttributeColours[who.Attribute], 2.4, 3);
        }
        if (who.HairBack == "high")
        {
            layer.Shape(
                "M-40,-110 C-60,-176 -120,-206 -176,-184 L-158,-160 L-226,-140 L-188,-112 L-248,-66 L-192,-58 L-226,4 L-166,-18 L-168,44 "
                    + "C-128,10 -106,-30 -84,-70Z",
                hair
            );
            layer.Draw(Nib(-60, -110, -130, -140, -200, -130, 2.4, line) + Nib(-70, -90, -140, -90, -210, -60, 2.4, line));
            layer.Shape("M-74,-124 L-46,-138 L-60,-74 L-88,-66Z", AttributeColours[who.Attribute], 2.4, 3);
        }
        if (who.HairBack == "twin")
        {
            layer.Pair(
                "M-84,-66 C-150,-112 -212,-46 -196,34 C-186,86 -206,126 -186,184 C-136,150 -112,84 -118,22 C-118,-6 -104,-20 -84,-20Z",
                hair
            );
            layer.DrawPair(Nib(-108, -60, -178, -40, -160, 50, 2.4, line) + Nib(-160, 50, -146, 110, -174, 160, 2.2, line));
            layer.Pair("M-104,-78 L-84,-82 L-78,-16 L-98,-14Z", AttributeColours[who.Attribute], 2.4, 3);
        }
    }

    public static void Braid(PortraitLayer layer, Look who)
    {
        string hair = who.HairColour;
        // Counts down so that the lowest link is drawn first and each higher one overlaps it.
        // Links are 23 apart but about 46 tall with both halves, so no gap opens. From i = 0 to 7,
        // y goes from 118 to 279 and the width shrinks from 25 to 15.9.
        for (int i = 7; i >= 0; i--)
        {
            double y = 118 + i * 23;
            // A gentle bend: x swings from -96 to about -87 at i = 3 and back to about -99 at i =
            // 7.
            double x = -96 + Math.Sin(i * 0.5) * 9;
            double width = 25 - i * 1.3;
            layer.Shape(
                $"M{N(x + 4)},{N(y + 20)} C{N(x - width)},{N(y + 16)} {N(x - width - 5)},{N(y - 8)} {N(x - 4)},{N(y - 16)} "
                    + $"C{N(x + 6)},{N(y - 4)} {N(x + 8)},{N(y + 8)} {N(x + 4)},{N(y + 20)}Z",
                hair,
                2.4,
                4
            );
            layer.Shape(
                $"M{N(x - 4)},{N(y + 30)} C{N(x + width)},{N(y + 26)} {N(x + width + 5)},{N(y + 2)} {N(x + 4)},{N(y - 6)} "
                    + $"C{N(x - 6)},{N(y + 6)} {N(x - 8)},{N(y + 18)} {N(x - 4)},{N(y + 30)}Z",
                hair,
                2.4,
                4
            );
        }
        layer.Shape("M-106,318 L-84,318 C-78,336 -80,350 -88,364 C-94,356 -98,360 -104,368 C-110,350 -112,334 -106,318Z", hair, 2.4, 3);
        // Covers both the end of the lowest link, at 279 + 30 = 309, and the top of the tuft at
        // 318, so it must come last.
        layer.Shape("M-108,306 H-82 V322 H-108Z", AttributeColours[who.Attribute], 2.4, 2);
    }

    public static void Beard(PortraitLayer layer, Look who)
    {
        string hair = who.HairColour;
        string line = InnerLine(hair);
        // The upper edge shared by both beards. It runs from (-84,6) to (84,6), so whatever is
        // appended must start there and lead back to the beginning.
        const string jaw = "M-84,6 C-78,40 -62,54 -38,56 C-14,50 20,50 46,56 C66,54 78,40 84,6 ";
        if (who.Force == "Corvin") // in the beards of those who carry letters something nests
        {
            layer.Shape(
                jaw
                    + "C116,50 124,112 98,150 C70,184 46,178 30,190 C10,178 -10,180 -26,188 C-50,184 -78,172 -94,146 C-122,110 -114,50 -84,6Z",
                hair
            );
            layer.Shape("M102,138 C112,98 84,74 62,92 C54,99 55,108 42,114 C54,120 56,136 50,150 C66,164 92,160 102,138Z", Sunlit, 2.4, 5);
            layer.Draw(Fill("M58,101 L38,114 L57,115Z", Lamp, Outline(2)) + Stroke("M66,106 Q72,111 78,105", 2.6));
            // This lock crosses the lower part of the figure, so drawing it last makes the figure
            // sit in the beard and not on it.
            layer.Lock(108, 122, 90, 150, 34, 166, 15, hair);
            return;
        }
        layer.Shape(
            jaw + "C104,60 98,116 72,142 C62,178 36,186 16,222 C4,196 -10,200 -26,210 C-34,178 -58,172 -70,140 C-96,116 -102,60 -84,6Z",
            hair
        );
        // Drawn before the band, which then lies over the lower ends of the inner strands.
        layer.DrawPair(Nib(-60, 84, -62, 128, -40, 160, 2.2, line) + Nib(-26, 112, -26, 150, -14, 184, 2.2, line));
        layer.Shape("M-44,168 C-16,180 20,180 50,164 L46,180 C20,194 -14,194 -38,184Z", AttributeColours[who.Attribute], 2.4, 3); // bound like a book
    }

    public static void Moustache(PortraitLayer layer, Look who)
    {
        // The path is one half, with both ends at x 1 near the middle of the face; Pair adds the
        // other. Beard does not include it.
        layer.Pair("M1,52 C-16,48 -38,56 -60,84 C-42,86 -18,80 1,66Z", who.HairColour, 2.4, 4);
    }
}
