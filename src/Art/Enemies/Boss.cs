/*
 * Draws one of three bosses from vector pieces, chosen by enemy.Body, in one pass over the puppet
 * it is given. Draw picks the figure, which then hangs its parts on joints derived from root, so
 * that moving root moves the whole; the moth's lanterns take only their place from it. The calls
 * run from the far parts to the near ones, and that order decides what covers what. The pose
 * supplies the movement: Arm and Leg turn joints in degrees, Jaw opens mouths, and Eyes replaces
 * the resting look.
 */
namespace Art;

/// <summary>Three large bosses, looking left, origin = ground below the middle. About 300 units high: three heroes.</summary>
internal sealed class Boss(Puppet puppet, Joint root, Enemy enemy, EnemyPose pose)
{
    public void Draw()
    {
        switch (enemy.Body)
        {
            case "moth":
                Moth();
                break;
            case "whale":
                Whale();
                break;
            // A body with no case of its own also becomes a dragon instead of failing, so a new
            // boss needs its case here.
            default:
                Dragon();
                break;
        }
    }

    /// <summary>
    /// The eyes of the pose win; rest counts only where the pose names none (null).
    /// </summary>
    private string Eye(string rest = "slit") => pose.Eyes ?? rest;

    // the moth that eats lantern light
    private void Moth()
    {
        const string fur = "#E9D8B4";
        const string wing = "#7A4E8A";
        const string hind = "#B9642B";
        // Both sides share one set of numbers: s flips each x and each angle, so the wings beat as
        // mirror images. The hind wing comes first, for the forewing overlaps it.
        foreach (int s in new[] { 1, -1 })
        {
            var low = root.Move(s * 8, -128).Turn(s * pose.Arm * 0.3);
            puppet.Piece(
                low,
                $"M0,-14 C{s * 40},-20 {s * 96},-12 {s * 104},22 C{s * 104},42 {s * 92},50 {s * 94},64 C{s * 80},62 {s * 78},78 "
                    + $"{s * 66},92 C{s * 60},78 {s * 48},82 {s * 42},70 C{s * 30},64 {s * 8},30 0,6Z",
                hind,
                1.8,
                true,
                Stroke($"M{s * 98},24 C{s * 96},44 {s * 82},58 {s * 64},80", 5, Brass)
                    + Stroke($"M{s * 8},4 L{s * 60},76 M{s * 10},0 L{s * 88},52 M{s * 14},-6 L{s * 98},20", 1.5, InnerLine(hind))
                    + Spot(s * 58, 26, 15),
                4
            );
            // The forewing swings further than the hind wing: with Arm at 10 it turns by 5
            // degrees, the other by 3.
            var up = root.Move(s * 8, -150).Turn(s * pose.Arm * 0.5);
            puppet.Piece(
                up,
                $"M0,0 C{s * 14},-52 {s * 70},-116 {s * 118},-112 C{s * 130},-110 {s * 134},-98 {s * 128},-86 L{s * 132},-70 "
                    + $"L{s * 122},-56 L{s * 126},-38 L{s * 112},-26 C{s * 104},8 {s * 50},26 0,22Z",
                wing,
                1.8,
                true,
                Stroke($"M{s * 118},-104 C{s * 126},-78 {s * 110},-36 {s * 98},-12", 7, Brass)
                    + Stroke($"M{s * 112},-100 C{s * 116},-76 {s * 102},-38 {s * 88},-8", 2, BrightBrass)
                    + Stroke($"M{s * 6},2 L{s * 112},-104 M{s * 8},6 L{s * 120},-62 M{s * 10},12 L{s * 106},-22", 1.6, InnerLine(wing))
                    + Spot(s * 74, -46, 25),
                4.5
            );
        }
        // stolen lanterns hang straight, whatever the wings do
        foreach (var (x, y, drop) in new[] { (-48d, -92d, 18d), (50d, -88d, 30d) })
        {
            // The arm starts at the shoulder joint, so the shoulder is taken off its end point
            // again: for the lantern at -48,-92 the path ends at -36,32, which from -12,-124 is
            // -48,-92 once more. The drinking straw below ends near that same point in fixed
            // numbers, so the two must be moved together.
            int s = Math.Sign(x);
            puppet.Tube(root.Move(s * 12, -124), $"M0,0 C{s * 20},-6 {s * 36},4 {N(x - s * 12)},{N(y + 124)}", 5, "#4A3350");
            var (hx, hy) = root.At(x, y);
            // Only the place is taken from root, through At; starting from a fresh joint leaves
            // out root's turn, and that keeps the lantern upright. A fifth of drop lowers it, by
            // 3.6 and 6 units.
            var straight = Joint.Start.Move(hx, hy + drop * 0.2);
            puppet.Piece(straight, "M-9.5,12 L0,3 L9.5,12 L12,32 V37 H-12 V32Z", Brass, 1, true);
            puppet.Mark(straight, Circle(0, 22, 40, LampGlow) + Group(Ornaments.Lantern(), 0, 0, 0.42));
        }
        puppet.Piece(
            root,
            "M-19,-152 C-26,-120 -20,-74 0,-40 C20,-74 26,-120 19,-152Z",
            fur,
            1.6,
            true,
            Stroke("M-26,-118 Q0,-106 26,-118 M-24,-98 Q0,-86 24,-98 M-20,-78 Q0,-68 20,-78 M-13,-60 Q0,-54 13,-60", 5, "#4A3350"),
            3
        );
        puppet.Piece(root, PlatePath(-18, -127, 35, 18, 3.5), Wax, 1.4, false);
        puppet.Letters(root.Move(-0.5, -113.6), "消灯", 13, Sunlit);
        puppet.Piece(
            root,
            "M-30,-150 L-36,-164 L-24,-168 L-22,-180 H22 L25,-168 L36,-163 L30,-150 L20,-144 " + "L12,-134 L0,-142 L-12,-134 L-20,-144Z",
            Sunlit,
            1.5,
            true,
            Stroke("M-16,-146 L-12,-166 M0,-144 V-166 M16,-146 L12,-166", 1.2, OldPage),
            2
        );
        foreach (int s in new[] { 1, -1 })
        {
            // Here the share of Arm is not flipped by s, so both feelers sway to the same side:
            // with Arm at 20 they stand at 36 and -32 degrees.
            puppet.Piece(
                root.Move(s * 11, -206).Turn(s * 34 + pose.Arm * 0.1),
                "M-1.6,2 C-13,-16 -12,-46 2,-62 C14,-44 13,-16 2,2Z",
                Sunlit,
                1.3,
                true,
                Stroke("M0,2 L1,-58 M0,-14 l-7,-7 M0,-14 l8,-7 M0,-28 l-8,-8 M0,-28 l8,-8 M0,-42 l-5,-6 M0,-42 l6,-6", 1.2, Leather),
                1
            );
        }
        puppet.Piece(
            root,
            "M-25,-186 C-27,-214 27,-214 26,-186 C26,-166 12,-160 0,-160 C-13,-160 -25,-168 -25,-186Z",
            fur,
            1.6,
            true,
            "",
            2.4
        );
        EnemyPieces.Eyes(puppet, root.Move(-2, -189), Eye(), 10.5, fur);
        // the drinking straw ends in the nearest flame
        puppet.Tube(root, "M-2,-170 C-4,-158 -16,-156 -26,-150 C-44,-140 -38,-112 -47,-90", 3, "#4A3350");
    }

    /// <summary>
    /// Discs laid from the largest to the smallest, since each covers the middle of the last. A
    /// radius of 25 gives rings of 25, 21 and 15 and a pupil 5 by 12, set 2 to the left. That shift
    /// is not mirrored, so the spots on both wings look left, as the boss does.
    /// </summary>
    private static string Spot(double x, double y, double radius) =>
        Circle(x, y, radius, Ink)
        + Circle(x, y, radius * 0.84, Lamp)
        + Circle(x, y, radius * 0.6, BrightBrass)
        + Ellipse(x - radius * 0.08, y, radius * 0.2, radius * 0.48, Ink);

    // the whale from a very small bottle
    private void Whale()
    {
        const string ink = "#2F4F86";
        const string belly = "#BFD3D6";
        foreach (
            var (x, y, letter, size) in new[]
            {
                (-46d, -262d, "文", 22d),
                (-14, -282, "字", 27),
                (20, -258, "も", 19),
                (-70, -238, "れ", 16),
                (40, -236, "？", 17),
            }
        )
        {
            // Up is negative, so an opening jaw lifts the letters: by 8 units at a Jaw of 1.
            puppet.Letters(root.Move(x, y - pose.Jaw * 8), letter, size, Sunlit, true);
        }
        puppet.Tube(root, "M-16,-198 C-18,-220 -36,-222 -42,-214 M-16,-198 C-14,-224 8,-226 14,-214", 7, "#5F8FC0");
        // The quills take the colour of the enemy's attribute, which therefore has to be a key of
        // AttributeColours.
        foreach (var (x, y, turn) in new[] { (44d, -182d, 26d), (66, -166, 44) })
            Weapons.Draw("quill", root.Move(x, y - 18).Turn(turn), puppet.Piece, puppet.Mark, AttributeColours[enemy.Attribute]);
        // neck of ink, running back into the bottle
        string body =
            "M-132,-112 C-136,-176 -74,-206 -10,-200 C58,-196 106,-160 106,-104 C106,-72 84,-60 "
            + "78,-40 L54,-40 C52,-56 40,-62 16,-62 C-52,-50 -128,-58 -132,-112Z";
        // The belly starts at x -136, beyond the outline's -132, so that no strip of ink colour is
        // left along the edge.
        puppet.Piece(
            root,
            body,
            ink,
            2,
            true,
            Stars()
                + Fill("M-136,-104 C-90,-92 -30,-92 26,-112 C30,-86 20,-58 0,-50 H-136Z", belly)
                + Stroke(
                    "M-126,-90 C-90,-80 -40,-80 18,-98 M-120,-80 C-90,-70 -40,-70 12,-86 M-108,-70 C-80,-62 -40,-62 4,-74",
                    1.6,
                    "#7FA0B4"
                ),
            5
        );
        // Only the lower edge of the mouth sinks; its corners and upper edge stay. The lowest
        // point lies at -92 with the jaw at rest, so the mouth is never quite shut, and at -76
        // with Jaw at 1.
        double drop = pose.Jaw * 16;
        puppet.Piece(
            root,
            $"M-134,-118 C-100,-108 -30,-106 28,-122 C26,{N(-108 + drop)} -10,{N(-94 + drop)} -50,{N(-92 + drop)} "
                + $"C-90,{N(-90 + drop)} -126,{N(-98 + drop)} -134,-118Z",
            EnemyPieces.Throat,
            1.6,
            false
        );
        string pages = "";
        // Thirteen strips, 8.4 wide and 10.4 apart, leave gaps of about 2. The sine runs from 0 to
        // 3 radians, nearly half a wave, so their tops follow the bend of the upper jaw: -115 at
        // the front, about -111 in the middle. They ignore drop, because they hang from above.
        for (int i = 0; i < 13; i++)
        {
            pages += Fill(
                $"M{-120 + i * 10.4:0.#},{N(-115 + Math.Sin(i / 12.0 * 3) * 4)} h8.4 l-1,{N(13 + i % 3 * 2)} h-6.4Z",
                i % 2 == 0 ? Sunlit : Page,
                Outline(1)
            ); // it filters letters through torn pages
        }
        puppet.Mark(root, pages);
        // Repeats the upper edge of the throat, now over the tops of the pages, and runs on into
        // the corner of the mouth. If that edge changes, this line has to follow.
        puppet.Mark(root, Stroke("M-134,-118 C-100,-108 -30,-106 28,-122 Q36,-126 40,-134", 3));
        // The resting slit is swapped for "one"; other eyes that a pose asks for pass through. A
        // pose that names "slit" itself is swapped too.
        EnemyPieces.Eyes(puppet, root.Move(26, -148), Eye() == "slit" ? "one" : Eye(), 9, ink, "#12203F");
        var fin = root.Move(8, -74).Turn(pose.Arm);
        puppet.Piece(
            fin,
            "M-14,-6 C-24,14 -40,30 -62,36 C-52,40 -46,38 -42,42 C-36,46 -34,40 -28,40 C-2,32 18,14 20,-8Z",
            ink,
            1.6,
            true,
            Stroke("M-6,4 C-14,18 -26,28 -42,34", 1.6, InnerLine(ink)),
            2
        );
        // the bottle
        puppet.Piece(root, "M46,-44 H86 L84,-32 H48Z", Brass, 1.5);
        puppet.Piece(
            root,
            "M50,-32 H82 C84,-24 98,-22 98,-12 V0 Q98,5 92,5 H40 Q34,5 34,0 V-12 C34,-22 48,-24 50,-32Z",
            "#8DBDB8",
            1.7,
            true,
            Fill("M30,-14 Q66,-18 102,-14 V6 H30Z", ink) + Fill("M42,-17 l5,-3 v10 h-5Z", Sunlit, "fill-opacity=\"0.6\""),
            1.8
        );
        puppet.Piece(root, PlatePath(52, -15, 30, 15, 3), Sunlit, 1.2, false);
        puppet.Letters(root.Move(67, -3.8), "30ml", 10, Ink);
        puppet.Piece(root.Move(-92, -2), "M-16,4 C-18,-4 -8,-8 0,-6 C10,-10 20,-2 16,4 Q0,8 -16,4Z", ink, 1.4);
        foreach (var (x, y) in new[] { (-64d, -30d), (-110, -40), (-30, -22) })
            puppet.Piece(root.Move(x, y), "M0,-7 C4,-2 5,1 4,4 C2,7 -2,7 -4,4 C-5,1 -4,-2 0,-7Z", ink, 1.2);
    }

    private static string Stars()
    {
        // The fixed seed gives the same sixteen stars at each call, so they do not jump between
        // poses. Each star uses three draws in turn: x from -110 to 89, y from -190 to -131, size
        // from 1.6 to just under 4. One more draw in between would rearrange those after it.
        var random = new Random(4);
        string svg = "";
        for (int i = 0; i < 16; i++)
            svg += Star(-110 + random.Next(200), -190 + random.Next(60), 1.6 + random.NextDouble() * 2.4, "#A9C4E6");
        return svg;
    }

    // the unabridged dragon
    private void Dragon()
    {
        const string cover = "#B23A36";
        // The far wing is smaller, darker and beats half as far as the near one: with Arm at 20 it
        // goes from -40 to -46 degrees, the near one from -12 to -24.
        Wing(root.Move(6, -138).Turn(-40 - pose.Arm * 0.3), OldPage, 0.84);
        puppet.Tube(root, "M74,-34 C118,-16 134,-52 116,-84", 15, cover);
        puppet.Piece(
            root.Move(116, -84).Turn(8 - pose.Arm * 0.3),
            "M-9,4 C-13,-16 -4,-24 -12,-46 L0,-36 L12,-48 C8,-26 14,-14 8,4Z",
            Brass,
            1.5,
            true,
            "",
            1.2
        );
        // Far legs, shaded and drawn before the body that hides their hips. The signs of pose.Leg
        // pair them crosswise with the near legs: far hind goes with near front, far front with
        // near hind.
        Leg(root.Move(48, -46).Turn(-pose.Leg), HindLeg, Shade(cover));
        Leg(root.Move(-12, -46).Turn(pose.Leg), FrontLeg, Shade(cover));
        string neck = "M6,-100 C-58,-112 -24,-176 -62,-204";
        // These are the numbers of the neck path once more, so both have to change together. The
        // tabs come before the neck, which then covers their feet.
        IndexTabs(new double[] { 6, -100, -58, -112, -24, -176, -62, -204 });
        puppet.Tube(root, neck, 36, cover);
        puppet.Mark(
            root,
            Stroke("M-40,-142 L-14,-126 M-50,-158 L-22,-150 M-60,-182 L-32,-172", 3.6, Ink)
                + Stroke("M-40,-142 L-14,-126 M-50,-158 L-22,-150 M-60,-182 L-32,-172", 2, Brass)
        );
        puppet.Piece(
            root,
            "M-44,-74 C-50,-116 -14,-142 30,-138 C82,-134 110,-92 94,-48 C76,-26 -14,-24 -34,-42 Q-42,-54 -44,-74Z",
            cover,
            2,
            true,
            Fill("M-52,-98 C-36,-74 0,-60 62,-26 L-40,-10Z", Page)
                + Stroke(
                    "M-46,-86 C-26,-68 10,-56 54,-30 M-44,-74 C-26,-58 0,-46 34,-30 M-42,-62 C-28,-50 "
                        + "-14,-42 10,-30 M-40,-50 L-16,-34",
                    1.6,
                    OldPage
                )
                + Stroke("M-52,-98 C-36,-74 0,-60 62,-26", 2.4),
            5
        );
        puppet.Letters(root.Move(30, -80).Turn(7), "辞", 40, Brass);
        Leg(root.Move(70, -44).Turn(pose.Leg), HindLeg, cover);
        Leg(root.Move(-27, -44).Turn(-pose.Leg), FrontLeg, cover);
        Wing(root.Move(36, -134).Turn(-12 - pose.Arm * 0.6), Sunlit, 0.98);
        // The neck does not bend, so the head turns close to its fixed end. Horns, jaw, glow,
        // monocle and eye all hang on this joint and follow it.
        var head = root.Move(-62, -214).Turn(pose.Jaw * 10);
        foreach (double turn in new[] { 66d, 38 })
        {
            puppet.Piece(
                head.Move(16, -20).Turn(turn),
                "M-5,4 L-4,-36 L0,-48 L4,-36 L5,4Z",
                "#E3B04B",
                1.4,
                true,
                Fill("M-5,-36 L0,-50 L5,-36Z", Sunlit) + Fill("M-1.8,-42 L0,-50 L1.8,-42Z", Ink) + Stroke("M0,4 V-34", 1.1, DarkBrass)
            ); // horns: pencils, freshly sharpened
        }
        // The lower jaw turns against the head. At a Jaw of 1 the head goes 10 degrees one way and
        // the jaw 34 the other, 24 as seen from the body; at rest 8 degrees remain open.
        puppet.Piece(
            head.Move(6, 4).Turn(-8 - pose.Jaw * 26),
            "M14,-4 L-62,6 C-68,12 -62,19 -54,19 L-6,20 C12,20 20,8 14,-4Z",
            Shade(cover),
            1.6
        );
        // The same joint as the lower jaw's: if one is changed without the other, the teeth leave
        // the jaw.
        puppet.Mark(head.Move(6, 4).Turn(-8 - pose.Jaw * 26), EnemyPieces.Teeth(-56, -8, 6, -11, 5));
        // The glow appears all at once, above 0.3 and not at it. It lies over the lower jaw but
        // under the upper head, so it seems to come out of the mouth.
        if (pose.Jaw > 0.3)
            puppet.Mark(head, Circle(-66, 14, 50, SoftGlow));
        puppet.Piece(
            head,
            "M30,-8 C30,-34 0,-42 -22,-32 L-66,-18 C-80,-14 -82,2 -70,5 L-14,9 C14,18 30,12 30,-8Z",
            cover,
            1.8,
            true,
            Stroke("M-70,4 L-14,8", 2, Brass),
            3
        );
        puppet.Mark(head, EnemyPieces.Teeth(-66, -14, 4.6, 12, 6) + Ellipse(-66, -9, 2.6, 3.4, Ink, "transform=\"rotate(20,-66,-9)\""));
        // The wider ink ring lies below the brass one and shows 1.2 units on either side of it.
        // Its centre is also that of the eye drawn next.
        puppet.Mark(
            head,
            Circle(-12, -16, 13.6, "none", "stroke=\"" + Ink + "\" stroke-width=\"4.6\"")
                + Circle(-12, -16, 13.6, "none", "stroke=\"" + Brass + "\" stroke-width=\"2.2\"")
                + Stroke("M0,-10 C12,-2 10,14 22,18", 1.6, Brass)
        ); // monocle: no misprint escapes
        EnemyPieces.Eyes(puppet, head.Move(-12, -16), Eye() == "slit" ? "one" : Eye(), 7.6, cover);
    }

    /// <summary>
    /// Both leg shapes have their hip at the origin, their sole at 48 and their toes at -26. Leg
    /// sets the same claws under either, so these measures have to stay alike.
    /// </summary>
    private const string FrontLeg = "M-16,-10 C-18,-30 17,-32 18,-10 C19,6 10,20 11,48 H-26 C-26,40 -15,40 -13,32 C-11,16 -15,4 -16,-10Z";
    private const string HindLeg = "M-28,-6 C-30,-34 24,-38 29,-8 C31,12 15,18 12,32 V48 H-26 C-28,40 -16,39 -13,32 C-13,20 -26,10 -28,-6Z";

    private void Leg(Joint hip, string shape, string colour)
    {
        puppet.Piece(hip, shape, colour, 1.6, true, "", 1.8);
        foreach (double x in new[] { -23d, -13, -3 })
            puppet.Piece(hip.Move(x, 44), "M-3,-3 H5 L3,5 H-9Z", Brass, 1.1);
    }

    // thumb tabs of the dictionary stand up along the neck like a crest
    private void IndexTabs(double[] curve)
    {
        string[] letters = { "な", "た", "さ", "か", "あ" };
        string[] colours = { "#5E4478", Teal, "#B9642B", "#3F6B4E", Brass };
        // Evenly spaced along the curve's parameter from 0.3 to 0.88, from the body towards the
        // head; read from the head down, the letters are in dictionary order.
        for (int i = 0; i < 5; i++)
        {
            double t = 0.3 + i * 0.145;
            double across = 1 - t;
            // A point on the cubic curve. The array holds four points as x,y pairs, so index 0
            // gives x and 1 gives y; fewer than eight numbers would run past its end.
            double At(int index) =>
                across * across * across * curve[index]
                + 3 * across * across * t * curve[index + 2]
                + 3 * across * t * t * curve[index + 4]
                + t * t * t * curve[index + 6];
            // A third of the curve's derivative; the missing factor does not matter, as only the
            // direction is used.
            double Slope(int k) =>
                across * across * (curve[k + 2] - curve[k])
                + 2 * across * t * (curve[k + 4] - curve[k + 2])
                + t * t * (curve[k + 6] - curve[k + 4]);
            // Both parts are negated so that a tab's own "up" points to the nape; otherwise it
            // would stand on the throat side. The first tab sits at about -30,-122 and turns by
            // about 60 degrees, leaning back to the right.
            double turn = Math.Atan2(-Slope(1), -Slope(0)) * 180 / Math.PI;
            var tab = root.Move(At(0), At(1)).Turn(turn).Move(0, -15);
            puppet.Piece(tab, "M-8,4 V-13 Q-8,-17 -4,-17 H4 Q8,-17 8,-13 V4Z", colours[i], 1.3);
            puppet.Letters(tab.Move(0, -5), letters[i], 10.5, Sunlit);
        }
    }

    private void Wing(Joint shoulder, string page, double size)
    { // an opened book: five leaves and their ribs
        var joint = shoulder.Stretch(size, size);
        puppet.Piece(
            joint,
            "M0,10 C-12,-30 -14,-80 6,-128 L22,-104 L46,-128 L56,-96 L86,-106 L86,-72 L114,-70 " + "L104,-42 C74,-40 30,-14 14,14Z",
            page,
            1.7,
            true,
            Stroke("M2,6 L22,-104 M4,6 L56,-96 M8,8 L86,-72 M10,10 L104,-42", 2, InnerLine(page))
                + Stroke(
                    "M8,-80 l10,4 M4,-66 l12,4 M4,-52 l10,4 M32,-92 l14,8 M28,-78 l14,8 M24,-64 l12,8 "
                        + "M58,-78 l14,10 M50,-66 l14,10 M42,-54 l12,9 M76,-56 l12,8 M64,-46 l12,8",
                    1.5,
                    Mix(page, Leather, 0.5)
                ),
            3.4
        );
        // The spine follows the wing's left edge and comes last, so that it covers the roots of
        // the leaves.
        puppet.Tube(joint, "M2,10 C-12,-30 -14,-80 6,-126", 7, Brass);
    }
}
