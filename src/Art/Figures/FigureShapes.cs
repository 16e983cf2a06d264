/*
 * Turns names of hair, force, eyes and mouth into SVG text and places nothing itself. BackHair and
 * FrontHair return bare path data that still needs a fill, Hem returns only the middle of a path
 * that its caller has begun, and Face returns finished elements. Hair and face share the measure
 * of the head joint: up is negative, and the face looks to the right, so a shape moved in one has
 * to be checked against the others. Unknown names fall through to a plain default instead of
 * failing.
 */
using System.Text;

namespace Art;

/// <summary>Shapes of hair, face and hem. A new haircut is one more line here.</summary>
internal static class FigureShapes
{
    /// <summary>
    /// "high" and "tail" lie wholly behind the head, from x = -8 to the left, and leave the crown
    /// to the front hair; the other kinds go round the whole head. The names are not the same as in
    /// FrontHair: "curls" is known only here and "curl" only there, and each gives the default
    /// shape in the other method.
    /// </summary>
    public static string BackHair(string kind) =>
        kind switch
        {
            "bob" => "M-20,-22 C-23,-40 -10,-46 2,-46 C16,-46 23,-36 21,-20 C22,-10 20,-3 16,1 C10,3 -6,5 "
                + "-15,3 C-22,-3 -22,-12 -20,-22Z",
            "long" => "M-20,-22 C-23,-40 -10,-46 2,-46 C16,-46 23,-36 21,-20 C22,-8 19,2 16,8 L10,12 C4,20 "
                + "-4,27 -14,28 C-12,25 -13,23 -17,25 C-16,21 -19,18 -23,18 C-19,10 -24,-8 -20,-22Z",
            "curls" => "M-20,-22 C-23,-40 -10,-46 2,-46 C16,-46 23,-36 21,-20 C27,-14 25,-6 19,-4 C25,2 21,12 14,10 C14,18 6,22 1,16 "
                + "C-1,26 -11,28 -14,20 C-20,26 -30,20 -27,12 C-34,10 -35,0 -28,-3 C-34,-8 -31,-18 -24,-18Z",
            "high" => "M-8,-40 C-12,-52 -24,-58 -34,-54 L-31,-49 L-44,-46 L-37,-40 L-48,-32 L-38,-30 L-44,-18 L-33,-22 L-33,-10 "
                + "C-26,-16 -22,-24 -17,-30Z",
            "tail" => "M-18,-32 C-28,-44 -42,-36 -40,-20 C-39,-8 -34,-2 -38,9 C-28,8 -24,-2 -25,-12 C-26,-20 -22,-24 -16,-24Z",
            "twin" => "M-17,-30 C-30,-38 -38,-26 -35,-14 C-33,-6 -36,0 -32,8 C-25,2 -22,-8 -20,-16 L18,-18 "
                + "C22,-10 24,-2 31,2 C33,-8 34,-22 26,-28 C22,-31 19,-30 17,-28Z",
            _ => "M-19,-20 C-22,-38 -10,-45 2,-45 C16,-45 22,-36 20,-22 C20,-14 18,-9 15,-6 L-15,-4 C-19,-8 -20,-14 -19,-20Z",
        };

    /// <summary>
    /// Each outline starts and ends at the left temple, passes over the crown, and comes back along
    /// the fringe. The strand beside the face stays left of x = -3.1, where the near eye begins, so
    /// a new shape should keep clear of that.
    /// </summary>
    public static string FrontHair(string kind) =>
        kind switch
        {
            "fringe" => "M-20,-12 C-24,-34 -14,-47 2,-47 C17,-47 24,-36 21,-14 C19,-15 18,-19 17,-23 "
                + "C14,-20.5 11,-20 9,-20 L7,-22.5 C4,-20 0,-19.4 -3,-19.6 L-5,-22 C-7,-20 -9,-20 "
                + "-10,-20 C-10,-12 -11,-6 -14,-3 C-18,-4 -19,-8 -20,-12Z",
            "spike" => "M-19,-12 L-26,-19 L-21,-24 L-29,-33 L-19,-36 L-21,-47 L-9,-44 L-4,-54 L4,-46 "
                + "L15,-51 L15,-42 L25,-40 L21,-31 L27,-23 L20,-20 L18,-27 L13,-20 L10,-27 L5,-19 "
                + "L1,-27 L-5,-18 L-8,-24 L-12,-11Z",
            "part" => "M-20,-8 C-26,-32 -14,-47 2,-47 C18,-47 25,-34 22,-8 C20,-8 18,-14 17,-19 C15,-25 "
                + "12,-30 8,-33 C4,-26 -4,-22 -10,-19 C-10,-12 -11,-5 -14,-1 C-18,-2 -19,-4 -20,-8Z",
            "curl" => "M-19,-9 C-26,-10 -26,-19 -21,-21 C-28,-26 -24,-36 -17,-35 C-20,-45 -8,-50 -3,-45 "
                + "C1,-53 13,-51 14,-44 C22,-46 27,-37 22,-32 C28,-27 24,-18 19,-20 C16,-26 12,-25 "
                + "11,-22 C8,-27 3,-25 3,-21 C-1,-26 -7,-23 -7,-18 C-11,-18 -11,-13 -12,-10 C-14,-6 "
                + "-18,-6 -19,-9Z",
            "slick" => "M-19,-13 C-25,-34 -14,-48 3,-47 C17,-47 24,-37 21,-22 C19,-30 14,-35 6,-35 C-2,-34 "
                + "-9,-29 -11,-21 C-12,-17 -14,-13 -16,-11Z",
            _ => "M-20,-13 C-24,-34 -14,-47 1,-47 C17,-47 24,-36 21,-16 C20,-20 18,-25 15,-28 C15,-24 "
                + "13,-21 10,-19 C10,-23 9,-26 7,-28 C5,-23 1,-20 -4,-18 C-3,-21 -3,-24 -4,-26 C-7,-19 "
                + "-10,-15 -12,-5 C-15,-1 -19,-5 -20,-13Z",
        };

    /// <summary>The lower edge of a garment, from right to left: its teeth tell the force.</summary>
    public static string Hem(string force, double xr, double xl, double y, double depth = 1)
    {
        var drawing = new StringBuilder();
        // The count has to be settled before the width, as the teeth share the whole edge evenly:
        // from 20 to -20 a tooth is 8 wide for "Corvin" and 10 for the others.
        int count = force == "Corvin" ? 5 : 4;
        double width = (xr - xl) / count;
        for (int i = 0; i < count; i++)
        {
            double a = xr - width * i;
            double b = a - width;
            // Each piece goes on from where the last one ended, so the caller's path must already
            // stand at (xr, y). With a = 20, b = 10 and depth 1, "Talvor" goes down 3, left to
            // 14.5, up again and on to 10. The curve of "Mireth" sinks only half as far as its
            // control point, 2.75 instead of 5.5. "Corvin" ends each tooth 0.5 above y, the last
            // one too, so what follows starts from there. A depth of 0 makes every hem straight.
            drawing.Append(
                force switch
                {
                    "Mireth" => $" Q{N((a + b) / 2)},{N(y + 5.5 * depth)} {N(b)},{N(y)}",
                    "Talvor" => $" V{N(y + 3 * depth)} H{N(a - width * 0.55)} V{N(y)} H{N(b)}",
                    "Corvin" => $" L{N((a + b) / 2 - 1)},{N(y + 6 * depth)} L{N(b)},{N(y - 0.5 * depth)}",
                    _ => $" L{N(b)},{N(y)}",
                }
            );
        }
        return drawing.ToString();
    }

    /// <summary>Eyes, brows and mouth, drawn over the head joint.</summary>
    public static string Face(string e, string m, string colour, string hair)
    {
        // Only "hurt" needs to know which eye it draws: the near one is a > with its point at x =
        // 3.3, the far one a < with its point at 10.6, so both point to the nose. Every name
        // without a case is an open eye and goes on to Bean.
        string Eye(double x, double width, bool far) =>
            e switch
            {
                "closed" => Nib(x - width, -14, x, -9.5, x + width, -14, 1),
                "happy" => Nib(x - width, -12, x, -18.5, x + width, -12, 1.1),
                "hurt" => Stroke(
                    far
                        ? $"M{x + width},-17 L{x - width + 1},-14 L{x + width},-11"
                        : $"M{x - width},-17 L{x + width - 1},-14 L{x - width},-11",
                    1.7
                ),
                "down" => Stroke(
                    $"M{x - width + 0.6},-16.4 L{x + width - 0.6},-11.4 M{x + width - 0.6},-16.4 L{x - width + 0.6},-11.4",
                    1.6
                ),
                _ => Bean(x, width, e),
            };
        string Bean(double x, double w, string text)
        {
            // Half the height of the open eye. The lids below have fixed heights and do not follow
            // it: a sleepy eye reaches up to -17.3, just under the lid's edge at -17.6, and a
            // taller one would stick out above.
            double height =
                text == "sharp" ? 4.1
                : text == "sleepy" ? 3.9
                : text == "merry" ? 4.5
                : 5;
            double y = -13.4;
            // Later shapes cover earlier ones, so the order is white, ink, colour, glints, lid.
            // The colour sits lower than the ink and is half as high, which leaves a dark part
            // above it.
            return Ellipse(x, y, w * 0.92, height, Sunlit)
                + Ellipse(x + 0.5, y + 0.2, w * 0.78, height * 0.96, Ink)
                + Ellipse(x + 0.5, y + 1.9, w * 0.58, height * 0.5, colour)
                + Circle(x - 0.7, y - 1.9, 1.25, "#FFFFFF")
                + Circle(x + 1.5, y + 2, 0.6, "#FFFFFF")
                + (text == "merry" ? Nib(x - w, -9.6, x, -11.4, x + w, -9.8, 0.9) : "") // a smile lifts the lower lid
                + (
                    text == "sleepy" ? Fill($"M{x - w - 0.6},-17.6 H{x + w + 0.6} V-15 Q{x},-16 {x - w - 0.6},-14.6Z", Ink)
                    : text == "sharp" ? Fill($"M{x - w - 1.2},-18.4 Q{x},-18.8 {x + w + 0.8},-15 Q{x},-17 {x - w - 1.2},-15.8Z", Ink)
                    : Fill(
                        $"M{x - w - 1.4},-14.6 Q{x - w},-20.4 {x + 0.4},-19.8 Q{x + w + 0.4},-19.4 {x + w + 0.6},-15.6 Q{x + w - 1},-17.8 "
                            + $"{x},-17.8 Q{x - w},-17.8 {x - w - 1.4},-14.6Z",
                        Ink
                    )
                );
        }
        // Sharp brows fall towards the nose from both sides; all other eyes, closed or hurt ones
        // too, get the same raised arch.
        string brow =
            e == "sharp"
                ? Nib(-4, -23, 0, -22.6, 4, -20.4, 0.9, InnerLine(hair)) + Nib(10.4, -20.6, 13, -22.4, 16, -23, 0.9, InnerLine(hair))
                : Nib(-4, -22, 0, -25, 4, -23, 0.8, InnerLine(hair)) + Nib(10, -23.2, 13, -24.6, 16, -22, 0.7, InnerLine(hair));
        // Centred near x = 7.6, right of the middle between the eyes, because the head is turned.
        // An unknown name gives a faint smile.
        string mo = m switch
        {
            "smile" => Nib(4, -5.6, 7.4, -2.6, 11, -5.8, 0.9),
            "grin" => Fill("M3.4,-6.4 Q8,-5 11.6,-6.8 Q11,-1.8 7.4,-2 Q4,-2.2 3.4,-6.4Z", DarkWax, $"stroke=\"{Ink}\" stroke-width=\"1\"")
                + Fill("M5.4,-3.2 Q7.6,-4.4 9.8,-3.4 Q7.6,-1.8 5.4,-3.2Z", BrightWax),
            "shout" => Fill("M3.6,-6 Q8,-8.4 12,-6 Q12.4,-0.6 8,-0.4 Q3.4,-0.8 3.6,-6Z", DarkWax, $"stroke=\"{Ink}\" stroke-width=\"1\"")
                + Fill("M4.4,-6 Q8,-7.6 11.4,-6 L11,-4.8 H4.8Z", Sunlit),
            "grit" => Rectangle(4.4, -6.2, 6.6, 3.2, 1.2, Sunlit, $"stroke=\"{Ink}\" stroke-width=\"1\"") + Stroke("M7.6,-6 V-3.2", 0.7),
            "o" => Ellipse(7.6, -4.6, 1.7, 2.1, DarkWax, $"stroke=\"{Ink}\" stroke-width=\"0.9\""),
            "wave" => Stroke("M4,-4.6 Q5.4,-6.4 7,-4.8 T10.6,-4.8", 1.1),
            "flat" => Nib(4.6, -4.8, 7, -4.4, 10.4, -5, 0.8),
            _ => Nib(5, -5, 7.6, -3.4, 10, -5.2, 0.8),
        };
        // The far eye is narrower, 3 against 3.7, for the same turn of the head. The small
        // half-clear curve between eyes and mouth is the nose, the same in every face.
        return Eye(0.6, 3.7, false) + Eye(12.6, 3, true) + brow + Fill("M8.4,-9.6 q1.5,0.9 0.2,1.6", Ink, "fill-opacity=\"0.55\"") + mo;
    }
}
