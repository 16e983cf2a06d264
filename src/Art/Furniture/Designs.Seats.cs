/*
 * Draws beds, sofas and chairs as SVG text: a maker takes width, depth, height and the turn,
 * gathers its parts in a Carpenter and ends with Finish, which gives the string. Parts are painted
 * in the order in which they were added, so the makers work from the wall towards the viewer, and
 * a part added too early ends up behind its neighbours. The makers keep nothing between calls; the
 * table All in this class refers to them by name.
 */
namespace Art;

/// <summary>Where one sits and sleeps.</summary>
internal static partial class Designs
{
    /// <summary>A folded napkin, and a bun for the head.</summary>
    private static string NapkinBed(double width, double depth, double height, bool turned)
    {
        // Details count 32 units to a cell, so a bed two cells wide gives 64.
        double across = width * 32;
        // Only 21 units per cell of depth, so the hem encloses about two thirds of the length.
        double down = depth * 21;
        string plate =
            Circle(across / 2, 22, 15, Sunlit, Outline(1.2))
            + Circle(across / 2, 22, 9.5, "none", $"stroke=\"{OldPage}\" stroke-width=\"1.4\"")
            + Stroke($"M{N(across / 2 - 22)},10 V34 M{N(across / 2 + 22)},10 V34", 2.2, "#D9DEDC")
            + Stroke($"M{N(across / 2 - 25)},10 V17 H{N(across / 2 - 19)} V10", 1.4, "#D9DEDC")
            + Ellipse(across / 2 + 22, 13, 3, 5, "#D9DEDC");
        // Two lines, 5 and 9 units in from the edges. Both start and end at y = 0, which leaves
        // them open towards the head.
        string hem = $"M5,0 V{N(down - 5)} H{N(across - 5)} V0 M9,0 V{N(down - 9)} H{N(across - 9)} V0";
        string corner = $"M{N(across)},{N(down * 0.3)} L{N(across * 0.44)},0 H{N(across)}Z";
        var bed = new Carpenter(turned).Box(0, 0, 0, width, 0.22, height, Furniture.Oak, 7, front: plate);
        // The result of this chain is dropped and bed is used again below. Carpenter's methods add
        // to the instance and return it, and the code counts on Bedstead handing back that same
        // bed; with another instance the bun would be lost.
        Furniture
            .Bedstead(bed, width, depth, height, Furniture.Oak)
            .Shape(
                width / 2,
                0.72,
                height * 0.42,
                "M-23,2 C-28,-20 -10,-25 0,-25 C10,-25 28,-20 23,2 Q0,13 -23,2Z",
                "#E2A65C",
                Stroke("M-14,-14 Q-6,-20 4,-19", 3, "#F6CF93")
                    + Fill("M-4,-9 l3,-1 l0,2 l-3,1Z M6,-12 l3,0 l0,2 l-3,0Z M1,-4 l3,-1 l0,2 l-3,1Z", Sunlit)
            );
        return Furniture
            .Cover(
                bed,
                width,
                depth,
                height,
                "#E6D7B4",
                "#FBF4E2",
                Stroke(hem, 1.6, Wax) + Fill(corner, "#E8C9B4") + Stroke(corner, 1.2, InnerLine("#E6D7B4"))
            )
            .Finish();
    }

    /// <summary>Its head is the moon, lying on its back.</summary>
    private static string MoonBed(double width, double depth, double height, bool turned)
    {
        double across = width * 32;
        // Two curves between the same horns. A curve whose control points both lie at 66 sinks to
        // three quarters of that, 49.5, and the inner one with 42 to 31.5, so the crescent is 18
        // units thick in the middle.
        string moon = $"M1,0 C-4,66 {N(across + 4)},66 {N(across - 1)},0 C{N(across - 8)},42 8,42 1,0Z";
        // The moon goes in before the bedstead, because it hangs at the wall and the bed must
        // cover its lower part.
        var bed = new Carpenter(turned).OnWall(
            0,
            height + 0.3,
            moon,
            BrightBrass,
            Stroke($"M5,14 C10,54 {N(across - 10)},54 {N(across - 5)},14", 1.6, "#FFF1C4")
        );
        // Here too the parts stay in bed although the result is dropped. The pillow starts at 14 %
        // of the width and takes 72 %, which leaves 14 % on the other side.
        Furniture
            .Bedstead(bed, width, depth, height, "#54496B")
            .Box(width * 0.14, 0.3, height * 0.44, width * 0.72, 0.62, 0.16, Sunlit, 7)
            .Loose(width, 0, height - 0.3, Stroke("M-2,-18 V2", 1.2, DarkBrass) + Star(-2, 7, 6, Ink) + Star(-2, 7, 4.6, BrightBrass));
        return Furniture
            .Cover(
                bed,
                width,
                depth,
                height,
                Navy,
                "#4568A6",
                Star(14, 16, 5, BrightBrass)
                    + Star(46, 10, 3, Sunlit)
                    + Star(40, 34, 6, BrightBrass)
                    + Star(16, 44, 3.4, Sunlit)
                    + Star(54, 52, 3, Sunlit)
            )
            .Finish();
    }

    /// <summary>Somebody has left the title page over himself, and the lamp on.</summary>
    private static string DozingSofa(double width, double depth, double height, bool turned) =>
        Furniture
            .Couch(
                width,
                depth,
                height,
                turned,
                "#7C2438",
                "#9C4257",
                "M-15,4 L-13,-17 L19,-7 L21,16 L17,26 L-16,10Z",
                Furniture.Linen,
                Stroke("M-8,-9 L14,-2 M-7,-4 L9,1 M-8,4 L15,12", 1.6, Leather) + Star(3, 4, 3.6, Wax)
            )
            .Shape(width - 0.15, depth * 0.55, height * 0.56, "M-3,1 V-13 H3 V1 Q0,3 -3,1Z", Brass)
            .Loose(width - 0.15, depth * 0.55, height * 0.56, Circle(0, -18, 26, SoftGlow))
            .Shape(width - 0.15, depth * 0.55, height * 0.56, "M-11,-11 L-6,-25 H6 L11,-11 Q0,-7 -11,-11Z", "#FFE6AE")
            .Finish();

    private static string CloudSofa(double width, double depth, double height, bool turned)
    {
        const string white = "#F3EEE3";
        const string puff = "M-22,4 C-34,0 -33,-19 -21,-21 C-19,-38 8,-41 15,-28 C30,-30 34,-6 22,3 Q0,10 -22,4Z";
        string curl = Stroke("M-12,-14 q2,-10 12,-9 M9,-12 q7,-6 12,2", 1.6, "#C9C3C4");
        var sofa = new Carpenter(turned);
        // Back feet first, then the front ones, so that the nearer pair is painted over the
        // farther.
        foreach (var (x, y) in new[] { (0.3, 0.3), (width - 0.3, 0.3), (0.3, depth - 0.2), (width - 0.3, depth - 0.2) })
            sofa.Drum(x, y, 0, 0.09, 0.3, Brass);
        // The width decides how many puffs make up the back: two cells give x = 0.4, 1.14 and
        // 1.88. A step is nearly 24 units and a puff more than 44 wide, so neighbours overlap and
        // leave no gap.
        for (double x = 0.4; x < width; x += 0.74)
            sofa.Shape(x, 0.2, height * 0.42, puff, white, curl, 4);
        // The seat stands between the two arms in the order: it covers the arm at x = 0.12 and is
        // covered by the one at the far end of the width. Its top lies at height * 0.38 + 0.1.
        return sofa.Shape(0.12, depth * 0.5, 0.3, puff, white, curl, 4)
            .Box(0.2, 0.3, 0.24, width - 0.4, depth - 0.3, height * 0.38 - 0.14, white, 9, topColour: "#FFFCF4")
            .Shape(width - 0.12, depth * 0.62, 0.3, puff, white, curl, 4)
            .Finish();
    }

    /// <summary>Its back is hollow by one sip.</summary>
    private static string SpoonChair(double width, double depth, double height, bool turned)
    {
        // Used twice, for the legs and as the underside of the board, so the two meet when the
        // height changes.
        double seat = height * 0.42;
        // The spoon reaches 50 units, about 1.56 steps, down from height + 0.3. At height 2 its
        // handle ends at 0.74, below the seat at 0.84, and the board added later hides the end.
        var chair = new Carpenter(turned).OnWall(
            0.04,
            height + 0.3,
            "M12,50 V32 C2,28 0,18 1,12 C3,-4 27,-4 29,12 C30,18 28,28 18,32 V50Z",
            BrightBrass,
            Fill("M6,14 C7,3 23,3 24,14 C24,22 19,27 15,27 C11,27 6,22 6,14Z", Brass, Outline(1, DarkBrass))
                + Stroke("M10,13 Q11,7 16,7", 2, Sunlit)
        );
        return Furniture
            .Legs(chair, width, depth, seat, Furniture.Walnut)
            .Box(0.08, 0.1, seat, width - 0.16, depth - 0.18, 0.14, Furniture.Oak, 4, topColour: Wax)
            .Finish();
    }

    /// <summary>One looks up, and sleeps.</summary>
    private static string MoonChair(double width, double depth, double height, bool turned)
    {
        const string wood = "#4568A6";
        double seat = height * 0.42;
        // A crescent open to the right, where the star is put. Its tips are about 15.5 units
        // apart, so neither radius may fall below 7.8, or SVG enlarges the arc by itself and the
        // shape changes.
        string hole = "M17,5 A9,9 0 1 0 21,20 A8,8 0 0 1 17,5Z";
        var chair = new Carpenter(turned).OnWall(
            0.08,
            height + 0.15,
            "M0,46 V13 A13.5,13 0 0 1 27,13 V46Z",
            wood,
            Fill(hole, "#16223F", Outline(1.2, "#9DB6E0")) + Star(20, 13, 2.4, Sunlit)
        );
        // The cushion stands at seat + 0.14, which is the thickness of the board; change both
        // together.
        return Furniture
            .Legs(chair, width, depth, seat, "#3B3350")
            .Box(0.08, 0.04, seat, width - 0.16, depth - 0.12, 0.14, wood, 4, topColour: Navy)
            .Shape(width / 2, depth * 0.3, seat + 0.14, "M-11,1 Q-13,-8 0,-9 Q13,-8 11,1 Q0,6 -11,1Z", Sunlit)
            .Finish();
    }
}
