/*
 * Draws cape, trunk, shoulders and collar around a body of standard width, so the same paths fit
 * everyone. Portrait stretches the layers sideways by Width, and Turned then shifts points of the
 * finished drawing to make the breast face one way. Cape lies behind everything, Torso draws neck,
 * trunk and what belongs to the outfit, and Shoulders goes over the upper arms and ends with the
 * collar. Within each method later shapes cover earlier ones, so the order of the calls is part of
 * the picture.
 */
using System.Text;

namespace Art;

/// <summary>Clothes of the half figure.</summary>
internal static class PortraitBody
{
    /// <summary>
    /// A factor, not a length. Sex, age and build multiply: an old man of a build with shoulders 1
    /// gets 1.17 * 0.96 = 1.12. The arms use the same number to place their shoulders and joints,
    /// so a change here moves both.
    /// </summary>
    public static double Width(Look who) =>
        (who.Sex == "man" ? 1.17 : 0.94)
        * (
            who.Age == "young" ? 0.88
            : who.Age == "old" ? 0.96
            : 1
        )
        * Build.Named(who.Build).Shoulders;

    /// <summary>Lower edge of a cape or mantle, from right to left, with the teeth of the force</summary>
    private static string Hem(string force, double half, double edgeY, double middleY, int teeth)
    {
        // The path has no starting point of its own. Whoever uses it must already have the pen at
        // (half, edgeY).
        var path = new StringBuilder();
        (double x, double y) At(double t)
        {
            // As t goes from 0 to 1, x runs from half to -half, from right to left.
            double x = half * (1 - 2 * t);
            // A parabola through edgeY at both ends and middleY in the centre. For the robe's
            // mantle (160, 232, 268) the point at x 80 lies at 232 + 36 * 0.75 = 259.
            return (x, edgeY + (middleY - edgeY) * (1 - x * x / half / half));
        }
        for (int i = 0; i < teeth; i++)
        {
            // Start, middle and end of one tooth on the curve. Each tooth ends where the next
            // begins, so the hem has no gaps whatever the shape. Only the points between may leave
            // the curve; a force without its own teeth gets straight pieces.
            var a = At((double)i / teeth);
            var m = At((i + 0.5) / teeth);
            var b = At((i + 1.0) / teeth);
            path.Append(
                force switch
                {
                    "Mireth" => $" Q{N(m.x)},{N(m.y + 26)} {N(b.x)},{N(b.y)}",
                    "Talvor" => $" L{N(a.x)},{N(a.y + 15)} L{N(m.x)},{N(m.y + 15)} L{N(m.x)},{N(m.y)} L{N(b.x)},{N(b.y)}",
                    "Corvin" =>
                        $" Q{N((a.x + m.x) / 2)},{N(m.y + 8)} {N(m.x)},{N(m.y + 27)} Q{N((b.x + m.x) / 2)},{N(m.y + 8)} {N(b.x)},{N(b.y)}",
                    _ => $" L{N(b.x)},{N(b.y)}",
                }
            );
        }
        return path.ToString();
    }

    private static void Mantle(PortraitLayer layer, Look who, string colour, double half, double edgeY, double middleY, int teeth)
    {
        string hem = Hem(who.Force, half, edgeY, middleY, teeth);
        string start = $"M{N(half)},{N(edgeY)}";
        // The outline starts at the right of the neck, goes down to (half, edgeY), follows the hem
        // to the left and climbs back. The hem's last point is (-half, edgeY), from where the
        // mirrored curve leads up.
        layer.Shape(
            $"M48,128 C92,134 {N(half * 0.85)},152 {N(half)},{N(edgeY)}{hem} C{N(-half * 0.85)},152 "
                + "-90,134 -46,128 C-20,152 20,152 48,128Z",
            colour,
            3,
            9,
            Stroke(start + hem, 17, Brass) + Group(Stroke(start + hem, 1.8), 0, -9.5)
        );
        layer.DrawPair(Nib(-70, 156, -half * 0.66, 190, -half * 0.74, edgeY, 3, InnerLine(colour)));
    }

    public static void Cape(PortraitLayer layer, Look who)
    {
        // The layer stays empty, and Portrait then adds no piece.
        if (who.Cape == "none")
            return;
        string colour = ForceColours[who.Force];
        bool feathers = who.Cape == "feather";
        // Feathers lie on a darker ground, the force's colour mixed with ink, so that the lighter
        // leaves below stand out.
        if (feathers)
            colour = Mix(Ink, colour, 0.6);
        layer.Shape("M-60,136 C-150,146 -196,260 -214,520 H214 C196,260 150,146 60,136Z", colour, 3, 9);
        layer.DrawPair(Nib(-150, 230, -176, 340, -182, 470, 4, InnerLine(colour)));
        if (feathers)
        {
            // The lowest row comes first, so each higher row covers the roots of the one beneath,
            // like tiles. Row 2 starts at (128,218), row 0 at (100,150).
            for (int row = 2; row >= 0; row--)
            {
                string feather = PortraitLayer.Leaf(
                    100 + row * 14,
                    150 + row * 34,
                    176 + row * 12,
                    168 + row * 50,
                    190 + row * 10,
                    244 + row * 56,
                    26
                );
                layer.Pair(feather, Mix(colour, ForceColours[who.Force], 0.3), 2.2, 4);
            }
        }
    }

    /// <summary>Clothes lie around the body: whoever turns shows more of one side. Small numbers are sizes, not places.</summary>
    public static Func<string, string> Turned(double turn) =>
        drawing =>
            PortraitLayer.Moved(drawing, (x, y) => x + turn * 30 * Math.Clamp((y - 120) / 60, 0, 1) * Math.Max(0, 1 - x * x / 19600));

    /// <summary>Clothes: drawn for shoulders 130 to each side; the layer is widened by Width</summary>
    public static void Torso(PortraitLayer layer, Look who)
    {
        string cloth = who.Cloth;
        string line = InnerLine(cloth);
        // In the drawing's own units, before the stretch by Width.
        double neck = PortraitFace.GrownMan(who) ? 40 : 24;
        // Men and old people have a straighter trunk, the others a narrower waist. The trunk path
        // below uses it on both sides, 2 wider on the right.
        double waist = who.Sex == "man" || who.Age == "old" ? 106 : 92;
        // The skin of the neck reaches under the clothes; the trunk drawn next cuts it off at the
        // neckline.
        layer.Shape(
            $"M{N(-neck)},70 L{N(neck + 2)},70 C{N(neck)},110 {N(neck + 4)},128 56,142 C20,166 "
                + $"-20,166 -54,142 C{N(-neck - 2)},128 {N(-neck + 2)},110 {N(-neck)},70Z",
            who.Skin,
            2.4,
            3,
            Fill("M-46,60 L50,60 L50,106 C20,126 -10,124 -46,102Z", PortraitFace.SkinShade(who.Skin)),
            PortraitFace.SkinShade(who.Skin)
        );
        // Kept in a variable because it is both the shape of the cloth and the clip for belts.
        string trunk =
            $"M-46,130 C-76,138 -112,146 -126,176 C-120,214 -112,236 -110,262 C-106,300 {N(-waist)},330 "
            + $"{N(-waist)},366 L-136,520 L136,520 L{N(waist + 2)},366 C{N(waist + 2)},330 108,300 112,262 "
            + "C114,236 122,214 128,176 C114,146 78,138 48,130 C20,154 -20,154 -46,130Z";
        layer.Shape(trunk, cloth, 3, 9);
        // The wider stroke beneath leaves a contour of 3 on either side. Belt paths run out to 130
        // and beyond the waist, so they are clipped to the trunk, whatever its width.
        void Belt(string path, double width, string colour) =>
            layer.Draw(Clip(trunk, Stroke(path, width + 6) + Stroke(path, width, colour)));
        // An outfit without its own case, such as the tunic, gets the belt and bag of the default.
        switch (who.Outfit)
        {
            case "robe": // a cord, knotted at the side
                layer.DrawPair(Nib(-34, 270, -46, 350, -40, 480, 3.4, line));
                // One path holds the cord around the waist and its two loose ends, so all get the
                // same contour. The knot and the brass tassels follow to cover where they start
                // and stop.
                Belt("M-130,346 C-40,378 44,378 132,346 M-46,368 C-62,396 -52,424 -62,452 M-42,368 C-30,392 -38,412 -30,436", 11, OldPage);
                layer.Shape("M-62,352 C-48,346 -32,350 -26,364 C-30,380 -50,384 -62,376 C-66,368 -66,360 -62,352Z", OldPage, 2.4, 3);
                layer.Shape("M-72,450 L-52,450 L-48,486 L-78,486Z", Brass, 2.4, 3);
                layer.Shape("M-40,434 L-20,434 L-14,470 L-44,470Z", Brass, 2.4, 3);
                break;
            case "coat": // buttoned over a shirt, with a watch
                // The shirt is a plain wedge whose sides are rough; the lapels drawn later cover
                // its edges.
                layer.Shape("M-34,146 L38,146 L4,322Z", Sunlit, 2.6, 4);
                layer.Draw(Stroke("M2,316 C6,380 4,440 14,520", 2.8, line));
                foreach (int y in new[] { 340, 384 })
                    layer.Draw(Group(Circle(0, 0, 8, Brass, Outline(2.4)), 16, y));
                // The same curve is stroked twice, dark and then bright, which gives the chain its
                // outline. The last stroke is the edge of the pocket it leads to.
                layer.Draw(
                    Stroke("M16,340 C30,376 60,376 74,344", 6)
                        + Stroke("M16,340 C30,376 60,376 74,344", 2.6, BrightBrass)
                        + Stroke("M58,345 L90,340", 3, line)
                );
                layer.Pair(
                    "M-48,138 L-92,188 L-70,206 L-84,222 L0,326 L-6,250 L-20,156Z",
                    Mix(cloth, Ink, 0.16),
                    2.8,
                    7,
                    Stroke("M-92,188 L-70,206 L-84,222 L0,326", 10, Brass)
                );
                layer.Draw(Emblems.ForceCrest(who.Force, -86, 258, 0.6));
                break;
            case "apron": // tied in front; a spoon in the pocket
                layer.Shape(
                    "M-54,190 L60,190 C62,240 68,290 78,330 L104,520 L-100,520 L-70,330 C-62,290 -56,240 -54,190Z",
                    Sunlit,
                    2.8,
                    8,
                    Stroke("M-54,198 L62,198", 5, OldPage)
                );
                layer.Pair("M-54,194 L-84,146 L-68,140 L-36,194Z", Sunlit, 2.4, 3);
                layer.Shape("M24,300 L20,262 C8,252 10,228 24,226 C38,228 40,250 30,262 L32,300Z", "#B98550", 2.4, 3);
                layer.Shape(
                    "M-30,286 L42,286 L42,340 C18,356 -6,356 -30,340Z",
                    Sunlit,
                    2.4,
                    3,
                    Stroke("M-24,294 L36,294", 1.8, Leather, "stroke-dasharray=\"5 5\"")
                );
                layer.Draw(Emblems.ForceCrest(who.Force, -16, 240, 0.62));
                // The band goes over the apron, and the bow over the band: ends first, then the
                // loops, and the knot last to hide where they meet.
                Belt("M-130,350 C-40,374 44,374 132,350", 13, OldPage);
                layer.Pair("M2,366 C-14,388 -26,410 -40,426 L-22,434 C-8,416 2,396 8,370Z", OldPage, 2.4, 3);
                layer.Pair("M4,358 C-14,332 -52,334 -52,358 C-50,384 -14,386 4,368Z", OldPage, 2.6, 4);
                layer.Shape("M-10,354 L14,354 L16,376 L-12,376Z", OldPage, 2.4, 3);
                break;
            case "armor": // plates hang from the hips
                // From the hips inwards, ending with the middle. The plates are 56 wide at the top
                // but only 44 to 46 apart, so each inner one overlaps its outer neighbour.
                foreach (int x in new[] { -88, 92, -44, 48, 2 })
                {
                    layer.Shape(
                        $"M{x - 28},344 L{x + 28},344 L{x + 31},424 L{x},446 L{x - 31},424Z",
                        Mix(Steel, "#62727C", 0.3),
                        2.8,
                        6,
                        Stroke($"M{x + 31},424 L{x},446 L{x - 31},424", 12, Brass)
                    );
                }
                // The breastplate comes after the hanging plates, so its lower edge lies over the
                // tops of the inner ones.
                layer.Shape(
                    "M-128,168 C-60,152 70,152 132,168 C140,220 128,270 112,330 C50,362 -44,362 -106,330 C-126,270 -136,220 -128,168Z",
                    Steel,
                    3,
                    9,
                    Stroke("M-106,330 C-44,362 50,362 112,330", 18, Brass) + Stroke("M-104,318 C-44,350 50,350 110,318", 2)
                );
                layer.Draw(Nib(4, 170, 18, 240, 6, 330, 3.4, "#62727C") + Emblems.ForceCrest(who.Force, 5, 252, 0.8));
                layer.DrawPair(Nib(-70, 190, -84, 250, -66, 300, 2.6, "#62727C"));
                break;
            default: // a belt with a bag for whatever is on its way
                layer.Draw(Stroke("M-12,170 L18,190 M18,170 L-12,190 M-12,200 L18,220 M18,200 L-12,220", 3, BrightBrass));
                layer.DrawPair(Nib(-60, 230, -70, 290, -60, 350, 3, line));
                // Shared by belt and the inside of the buckle, so the belt seems to run through
                // the frame.
                string leather = Mix(Leather, Ink, 0.2);
                Belt("M-130,346 C-40,374 44,374 132,346", 24, leather);
                layer.Shape("M-92,344 L-30,356 L-34,420 C-52,428 -76,424 -96,412Z", Leather, 2.8, 6);
                // The flap is drawn over both bag and belt, which makes the bag hang from it.
                layer.Shape("M-96,340 L-26,354 C-30,386 -44,396 -62,394 C-82,388 -94,372 -96,340Z", Mix(Leather, Brass, 0.25), 2.6, 5);
                layer.Draw(
                    Group(Circle(0, 0, 6, Brass, Outline(2.2)), -61, 382)
                        + Group(
                            Fill(RoundedPath(-15, -17, 30, 34, 6), leather, Outline(3))
                                + Stroke(RoundedPath(-11, -13, 22, 26, 4), 5, Brass),
                            44,
                            364
                        )
                );
                break;
        }
    }

    /// <summary>What lies over the upper arms: mantle, shoulder plates, collar</summary>
    public static void Shoulders(PortraitLayer layer, Look who)
    {
        // Robe and tunic have a mantle and armour has plates; coat and apron add nothing here but
        // the collar.
        if (who.Outfit == "robe")
        {
            // The robe's mantle has the cloth's colour and hangs deeper (268 in the middle) than
            // the tunic's (232), which shows the force's colour instead.
            Mantle(layer, who, who.Cloth, 160, 232, 268, 7);
            layer.DrawPair(Group(Star(0, 0, 7, BrightBrass), -90, 208) + Group(Star(0, 0, 4, BrightBrass), -114, 186));
        }
        if (who.Outfit == "tunic")
            Mantle(layer, who, ForceColours[who.Force], 152, 214, 232, 7);
        if (who.Outfit == "armor")
        {
            layer.Pair(
                "M-166,246 C-186,168 -138,132 -66,150 C-62,200 -106,238 -166,246Z",
                Steel,
                3,
                8,
                Stroke("M-166,246 C-106,238 -62,200 -66,150", 16, Brass) + Stroke("M-166,236 C-112,228 -74,194 -76,150", 2)
            );
        }
        // Last, because the collar has to cover the neckline of mantle and trunk.
        Collar(layer, who.Force, AttributeColours[who.Attribute]);
    }

    /// <summary>Its cut tells the force, its colour the attribute.</summary>
    private static void Collar(PortraitLayer layer, string force, string sign)
    {
        const string band = "M-54,118 C-30,146 32,146 56,116 C68,126 70,142 62,152 C30,178 -28,178 -60,154 C-68,144 -66,128 -54,118Z";
        switch (force)
        {
            case "Mireth": // a sailor's scarf
                // The two ends come first, then the band around the neck, then the knot over the
                // place where they join.
                layer.Shape("M-6,176 C-26,200 -30,226 -42,250 C-32,262 -24,248 -16,260 C-8,250 -4,222 8,184Z", sign, 2.6, 5);
                layer.Shape("M2,178 C14,200 20,218 34,236 C28,250 18,240 12,252 C0,232 -4,206 -6,184Z", sign, 2.6, 5);
                layer.Shape(band, sign, 2.8, 7);
                layer.DrawPair(Nib(-50, 136, -24, 160, 0, 170, 2, InnerLine(sign)));
                layer.Shape(
                    "M-14,160 C-4,154 10,154 18,160 C22,172 18,184 12,190 C4,194 -4,194 -10,190 C-18,182 -20,170 -14,160Z",
                    sign,
                    2.6,
                    4
                );
                break;
            case "Talvor": // a stiff work collar with a toggle
                layer.Pair(
                    "M-52,112 C-38,140 -20,152 0,158 L-2,200 L-26,198 L-26,184 L-50,180 L-50,166 L-74,160 C-78,142 -70,122 -52,112Z",
                    sign,
                    2.8,
                    7
                );
                layer.Draw(
                    Group(
                        Stroke("M-18,0 L18,0", 9)
                            + Stroke("M-17,0 L17,0", 4.6, Leather)
                            + Fill(RoundedPath(-7, -9, 14, 18, 5), Brass, Outline(2.4)),
                        1,
                        178
                    )
                );
                break;
            case "Corvin": // feathers
                // From the outermost pair to the middle, so the middle feather lies on top.
                foreach (int i in new[] { -3, 3, -2, 2, -1, 1, 0 })
                {
                    // How far a feather hangs down: 1 in the middle, 0.25 for the outermost, as 1
                    // - 9 / 12. Their last points thus rise from y 220 to 173.5 and form a round
                    // edge. The divisor must stay a double, or whole-number division would flatten
                    // the curve.
                    double low = 1 - i * i / 12.0;
                    string feather = PortraitLayer.Leaf(
                        1 + i * 14,
                        122 + low * 30,
                        1 + i * 26,
                        134 + low * 52,
                        1 + i * 32,
                        158 + low * 62,
                        19
                    );
                    // The remainder of a negative odd number is -1 in C#, so the test compares
                    // with 0 and both sides get the same colours.
                    layer.Shape(feather, i % 2 == 0 ? sign : Mix(sign, Sunlit, 0.3), 2.2, 4);
                }
                // The band covers the roots of the feathers.
                layer.Shape("M-54,116 C-30,144 32,144 56,114 L62,132 C32,164 -30,164 -60,134Z", sign, 2.6, 5);
                break;
            default: // two bands, as those who judge wear them
                layer.Pair("M-2,158 L-22,156 L-32,232 L-6,236Z", Sunlit, 2.6, 4, Stroke("M-32,224 L-4,228", 7, sign));
                // Drawn after the two bands, so that they seem to come out from under the collar.
                layer.Shape(
                    "M-50,96 C-56,118 -60,134 -60,146 L-4,178 L8,178 L62,144 C62,132 58,116 54,94 C30,134 -28,134 -50,96Z",
                    sign,
                    2.8,
                    7,
                    Stroke("M-60,140 L-4,172 L8,172 L62,138", 3, BrightBrass)
                );
                break;
        }
    }
}
