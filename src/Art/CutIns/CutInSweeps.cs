/*
 * Draws the shape that a blow leaves behind it, as SVG text around the origin of the portrait.
 * Draw chooses one shape method by attribute and then lays five sparks from CutInEdges over it,
 * except for water, whose wave has its own foam. The shape methods share no state and take all
 * their colours from the ink. Within each one, later parts cover earlier ones, so the order of the
 * joined strings matters.
 */
using System.Text;

namespace Art;

/// <summary>What a blow leaves behind the fighter, in the coordinates of the portrait: one shape for each attribute.</summary>
internal static class CutInSweeps
{
    /// <summary>
    /// Place, scale and turn in degrees of each spark. The position in the list also picks the
    /// colour, light for even and bright for odd, so reordering swaps colours.
    /// </summary>
    private static readonly (double X, double Y, double Size, double Turn)[] Sparks =
    [
        (-250, 10, 1.2, 30),
        (-120, -150, 1.5, -20),
        (60, -235, 1.1, 10),
        (330, -215, 1.5, 40),
        (420, -20, 1.2, 80),
    ];

    public static string Draw(string attribute, CutInColours ink)
    {
        // "fire" has no case of its own and shares the flame with any unknown attribute.
        string shape = attribute switch
        {
            "water" => Breaker(ink),
            "wind" => Whirl(ink),
            "light" => Sunrise(ink),
            "dark" => Moon(ink),
            "holy" => Wing(ink),
            "curse" => Whip(ink),
            _ => Flame(ink),
        };
        return attribute == "water"
            ? shape
            : shape
                + string.Concat(
                    Sparks.Select((spark, i) => Group(CutInEdges.Spark(attribute, ink, i), spark.X, spark.Y, spark.Size, spark.Turn))
                );
    }

    /// <summary>
    /// Two crescents, each running out along its upper edge and back along its lower one. The
    /// smaller light one has no outline, so it reads as a glow inside the first.
    /// </summary>
    private static string Flame(CutInColours ink) =>
        Fill(
            "M-330,150 C-300,-60 -60,-210 210,-226 C300,-232 400,-170 430,-60 C380,-130 320,-150 250,-140 C40,-130 -190,0 -330,150Z",
            ink.Bright,
            Outline(5)
        )
        + Fill(
            "M-250,90 C-180,-60 20,-170 220,-186 C300,-192 370,-150 400,-100 C340,-140 300,-160 240,-156 C60,-146 -110,-50 -250,90Z",
            ink.Light
        );

    /// <summary>A gust that rolls up behind the weapon.</summary>
    private static string Whirl(CutInColours ink) =>
        Fill(
            "M-330,160 C-300,-70 -60,-226 200,-232 C390,-236 500,-110 424,-10 C372,54 262,22 284,-56 C296,-98 344,-98 352,-66 "
                + "C326,-72 316,-44 340,-34 C384,-26 398,-84 356,-122 C306,-164 222,-160 150,-140 C-30,-100 -200,10 -330,160Z",
            ink.Bright,
            Outline(5)
        )
        + Nib(-290, 100, -150, -120, 160, -190, 10, ink.Light)
        + Nib(140, -192, 380, -210, 412, -70, 10, ink.Light)
        + Nib(-220, 60, -110, -70, 90, -138, 5, ink.Middle);

    /// <summary>
    /// A star of 32 corners around (70, -10) with a disc and a dashed ring on top.
    /// </summary>
    private static string Sunrise(CutInColours ink)
    {
        var rays = new StringBuilder();
        for (int i = 0; i < 32; i++)
        {
            // 32 steps of a sixteenth of pi make a full circle; the extra 0.1 tilts the star so
            // that no ray lies exactly level.
            double angle = i * Math.PI / 16 + 0.1;
            // Odd corners are the 16 valleys, and the even ones alternate between 8 long and 8
            // shorter rays. The valleys must stay outside the disc, 196 wide and 172 high from its
            // centre, or it would cover the edge.
            double reach =
                i % 2 == 1 ? 214
                : i % 4 == 0 ? 350
                : 290;
            // The height is flattened to 0.86 to go with the oval disc. The first corner, at angle
            // 0.1 and reach 350, lands at 418.25,20.05.
            rays.Append($"{(i == 0 ? "M" : "L")}{N(70 + Math.Cos(angle) * reach)},{N(-10 + Math.Sin(angle) * reach * 0.86)} ");
        }
        return Fill(rays + "Z", ink.Bright, Outline(5))
            + Ellipse(70, -10, 196, 172, ink.Light)
            + Ellipse(70, -10, 176, 154, "none", Outline(5, ink.Middle) + " stroke-dasharray=\"26 14\"");
    }

    /// <summary>
    /// Star takes no outline, so the large star gets its line from a bigger ink star beneath it.
    /// </summary>
    private static string Moon(CutInColours ink) =>
        Fill(
            "M250,-236 C30,-290 -240,-150 -262,90 C-266,160 -250,210 -220,250 H420 C250,250 60,190 50,20 C44,-110 140,-196 250,-236Z",
            ink.Bright,
            Outline(5)
        )
        + Fill("M150,-222 C-10,-226 -200,-110 -224,90 C-228,150 -216,200 -190,250 H-120 C-170,120 -120,-100 150,-222Z", ink.Light)
        + Star(330, -120, 34, Ink)
        + Star(330, -120, 26, ink.Light)
        + Star(250, -40, 16, ink.Light);

    /// <summary>Opened behind the fighter, every feather on its own.</summary>
    private static string Wing(CutInColours ink)
    {
        var drawing = new StringBuilder();
        // -1 draws the left wing and 1 the right, which therefore lies on top where they meet.
        for (int side = -1; side <= 1; side += 2)
        {
            for (int i = 0; i < 6; i++)
            {
                // The scale peaks between the second and third feather: 1.19, 1.33, 1.33, 1.19,
                // 1.05, 0.91.
                double length = 1.4 - Math.Abs(i - 1.5) * 0.14;
                // The feather points upwards, so its turn is measured from the vertical: 96
                // degrees, just below level, down to 16 for the last. Multiplying by side mirrors
                // it. The steeper feathers come later and overlap the flatter ones.
                drawing.Append(
                    Group(
                        Fill("M0,20 C-44,-60 -46,-190 0,-270 C46,-190 44,-60 0,20Z", i % 2 == 0 ? ink.Bright : ink.Light, Outline(5))
                            + Stroke("M0,0 V-230", 4, ink.Middle),
                        30 + side * 20,
                        70,
                        length,
                        side * (96 - i * 16)
                    )
                );
            }
        }
        return drawing.ToString();
    }

    private static string Whip(CutInColours ink)
    {
        // The thorns go first so that the lash, added on return, covers their bases. Their turns
        // follow its curve from -52 to 40 degrees; if the curve changes, this table has to change
        // with it.
        var thorns = new StringBuilder();
        foreach (
            var (x, y, turn) in new[]
            {
                (-262.0, 24.0, -52.0),
                (-196, -64, -42),
                (-104, -138, -30),
                (4, -190, -16),
                (122, -222, -6),
                (246, -222, 12),
                (360, -168, 40),
            }
        )
        {
            thorns.Append(Group(Fill("M-24,14 C-8,0 -6,-28 -22,-58 C10,-46 26,-18 24,14Z", ink.Bright, Outline(5)), x, y, 1, turn));
        }
        return thorns
            + Fill(
                "M-330,150 C-300,-60 -60,-210 210,-226 C300,-232 400,-170 430,-40 C390,-120 320,-158 250,-152 C40,-146 -200,-10 -330,150Z",
                ink.Bright,
                Outline(5)
            )
            + Fill(
                "M-260,84 C-190,-50 10,-180 220,-194 C300,-196 366,-160 398,-104 C340,-160 290,-176 230,-172 C50,-160 -120,-60 -260,84Z",
                ink.Light
            );
    }

    /// <summary>One great wave rears up behind the weapon; its lip breaks into foam.</summary>
    private static string Breaker(CutInColours ink)
    {
        const string wave =
            "M-60,240 C60,120 96,-70 206,-176 C290,-252 424,-246 478,-160 C504,-112 488,-62 "
            + "446,-44 C462,-100 424,-136 374,-122 C312,-104 306,-30 340,50 C370,120 440,190 540,240Z";
        var foam = new (double X, double Y, double Radius)[]
        {
            (386, -218, 20),
            (416, -208, 25),
            (446, -188, 28),
            (470, -160, 29),
            (484, -126, 28),
            (482, -92, 26),
            (468, -64, 23),
            (446, -46, 16),
        }; // close enough to melt into one edge
        // The second fill hides the inner half of the 10 wide outline, leaving 5 outside the wave.
        // The foam matches it: all ink circles, 5 larger, come before all light ones, which leaves
        // one rim around the whole crest. Drawn in pairs, each drop would cut an ink line across
        // its neighbour.
        return Fill(wave, ink.Bright, Outline(10))
            + Fill(wave, ink.Bright)
            + Nib(0, 210, 120, 60, 250, -170, 9, ink.Light)
            + Nib(80, 230, 170, 90, 250, -90, 8, ink.Middle)
            + Nib(170, 230, 220, 110, 276, 0, 7, ink.Middle)
            + Nib(270, 230, 286, 160, 316, 80, 6, ink.Middle)
            + string.Concat(foam.Select(drop => Circle(drop.X, drop.Y, drop.Radius + 5, Ink)))
            + string.Concat(foam.Select(drop => Circle(drop.X, drop.Y, drop.Radius, ink.Light)))
            + Nib(420, -196, 466, -170, 468, -120, 4, ink.Bright)
            + Nib(468, -120, 468, -90, 450, -66, 3.4, ink.Bright);
    }
}
