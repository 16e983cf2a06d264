/*
 * Builds SVG text for the things of a harbour: two light towers, a ship, the sea, a mast, a barrel
 * and a bollard. Most are drawn around their own foot, with negative y upwards, and then moved to
 * x, y by Group; Sea and Mast are written straight in the coordinates of the place. Within each
 * sum the first shape lies at the back. Colours that pass through depth.Tone follow the depth,
 * while most lamps and lit windows skip it and look the same at every depth.
 */
using System.Text;

namespace Art;

/// <summary>Sea, ships and towers.</summary>
internal static partial class Places
{
    /// <summary>The tower whose lamp never goes out. Its keeper has been on night shift since the founding.</summary>
    public static string BeaconTower(Depth depth, double x, double y, double size)
    {
        // The foot lies at 0 and the roof's tip at -236, so at size 0.5 the tower stands 118 units
        // above y. The walls narrow from 70 units at the foot to 50 at the top.
        string body = "M-34,0 L-24,-150 H26 L36,0Z";
        string stones = Stroke(
            "M-30,-30 h22 M4,-44 h24 M-26,-70 h18 M2,-86 h22 M-24,-112 h16 M6,-126 h16 M-12,-12 h20",
            1.6,
            Shade(depth.Tone("#B9B4A6"))
        );
        // The glow reaches from -292 down to -52. It comes after the body and its windows, so it
        // lies over them, and before the lamp room, gallery and roof, which keep their own
        // colours.
        return Group(
            depth.Shape(body, "#B9B4A6", 12, stones)
                + Fill("M-8,0 V-26 A9,10 0 0 1 10,-26 V0Z", depth.Tone("#7A4A38"), depth.Edge)
                + Fill("M-5,-60 V-74 A6,7 0 0 1 7,-74 V-60Z M-3,-106 V-118 A5,6 0 0 1 7,-118 V-106Z", "#FFD27A", depth.Edge)
                + Circle(1, -172, 120, LampGlow)
                + Fill("M-18,-154 V-190 H20 V-154Z", "#FFE6AE", depth.Edge)
                + Stroke("M-6,-154 V-190 M8,-154 V-190", 1.6, depth.Pen)
                + depth.Shape("M-34,-150 H36 V-158 H-34Z", "#8D8A84", 3)
                + depth.Shape("M-28,-188 Q-8,-208 2,-236 Q10,-208 30,-188 Q2,-180 -28,-188Z", "#93443A", 6)
                + Fill("M-26,-189 Q-8,-208 2,-236 Q4,-214 10,-202 Q0,-206 -6,-196 Q-16,-198 -26,-189Z", depth.Tone("#E9F0EC")),
            x,
            y,
            size
        );
    }

    private static string Sea(Place place, double width)
    {
        var drawing = new StringBuilder(Rectangle(0, 222, width, 60, 0, Mix(place.Air, "#1B4E70", 0.62)));
        // Both loops draw from this one source: another stroke in the moon's road would also move
        // all the small waves.
        var random = new Random(place.Seed);
        for (int i = 0; i < 9; i++)
        { // the moon's road: strokes that grow towards the quay
            // Strokes get lower, longer and thicker: the first lies at 225 with a half length of
            // 40 to 53, the last at 268.2 with 64 to 77.
            double y = 225 + i * 5.4;
            double half = 40 + i * 3 + random.Next(14);
            double shift = random.Next(-10, 11);
            drawing.Append(Nib(width / 2 - half + shift, y, width / 2 + shift, y, width / 2 + half + shift, y, 1.5 + i * 0.14, "#FFE2B0"));
        }
        for (int i = 0; i < 46; i++)
        {
            double y = 226 + random.NextDouble() * 44;
            double x = random.NextDouble() * width;
            // Waves further down look nearer and are longer: 13.6 units at 226, 40 at 270. Only
            // the start is kept within the width; the end may pass it.
            double length = 10 + (y - 220) * 0.6;
            drawing.Append(Nib(x, y, x + length / 2, y - 2, x + length, y, 1, Mix(place.Air, Sunlit, 0.5)));
        }
        return drawing.ToString();
    }

    /// <summary>
    /// The glow covers the upper part of the tower, and the lamp and roof are painted over it. The
    /// parts are plain fills without the pen's edge.
    /// </summary>
    public static string Lighthouse(Depth depth, double x, double y, double size) =>
        Group(
            Fill("M-50,4 C-40,-16 -12,-22 6,-18 C30,-20 46,-8 56,4Z", depth.Tone("#3E5560"))
                + Fill("M-12,-14 L-8,-92 H10 L14,-14Z", depth.Tone(Page))
                + Fill("M-11,-40 L-10,-58 H11 L12,-40Z", depth.Tone(Wax))
                + Circle(1, -100, 70, LampGlow)
                + Fill("M-7,-92 V-106 H9 V-92Z", BrightBrass)
                + Fill("M-12,-106 L1,-120 L14,-106Z", depth.Tone(Wax)),
            x,
            y,
            size
        );

    /// <summary>
    /// The hull runs from -34 to 14, so y is a line through the ship and not its lowest point.
    /// Masts and ropes come first: the sails then hide parts of them, and the hull is painted over
    /// the lower rope ends.
    /// </summary>
    public static string Ship(Depth depth, double x, double y, double size) =>
        Group(
            Stroke("M0,-20 V-190 M-52,-20 V-140 M-40,-160 H44 M-46,-112 H50 M-84,-118 H-22", 4.4, depth.Tone("#6E4A38"))
                + Stroke("M0,-188 L-92,-26 M0,-188 L92,-30 M-52,-138 L-96,-28", 1.2, depth.Pen)
                + depth.Shape("M-38,-158 H42 Q52,-138 40,-118 Q2,-108 -36,-118 Q-46,-138 -38,-158Z", Page, 7)
                + depth.Shape(
                    "M-44,-110 H48 Q60,-84 46,-58 Q2,-46 -42,-58 Q-54,-84 -44,-110Z",
                    Page,
                    8,
                    Stroke("M-14,-112 V-50 M18,-112 V-50", 1.2, depth.Tone(OldPage))
                )
                + depth.Shape("M2,-190 L30,-182 L2,-174Z", Wax, 2)
                + depth.Shape(
                    "M-106,-34 L100,-34 C98,-14 84,6 66,14 H-74 C-92,4 -104,-14 -106,-34Z",
                    "#7A4A38",
                    6,
                    Stroke("M-106,-22 H100", 4, depth.Tone(Brass)) + Stroke("M-104,-8 H96", 1.2, depth.Pen)
                )
                + Circle(-56, -10, 4.6, "#FFD27A", depth.Edge)
                + Circle(-20, -10, 4.6, "#FFD27A", depth.Edge)
                + Circle(16, -10, 4.6, "#FFD27A", depth.Edge)
                + Circle(52, -10, 4.6, "#FFD27A", depth.Edge),
            x,
            y,
            size
        );

    /// <summary>
    /// Here y is the foot, and the mast runs up from it to -10. Yard, sail and lantern hang at
    /// fixed heights between 70 and about 110, whatever y is, so the foot has to lie well below
    /// them.
    /// </summary>
    private static string Mast(Depth depth, double x, double y) =>
        Stroke($"M{N(x - 52)},-10 L{N(x - 8)},{N(y - 30)} M{N(x + 56)},-10 L{N(x + 8)},{N(y - 30)}", 3, depth.Pen)
        + depth.Shape($"M{N(x - 11)},{N(y)} L{N(x - 8)},-10 H{N(x + 8)} L{N(x + 11)},{N(y)}Z", "#8A5A3A", 5)
        + depth.Shape($"M{N(x - 92)},70 H{N(x + 92)} V82 H{N(x - 92)}Z", "#8A5A3A", 3)
        + depth.Shape(
            $"M{N(x - 86)},78 C{N(x - 80)},104 {N(x - 50)},108 {N(x - 44)},82 C{N(x - 38)},112 {N(x - 6)},112 "
                + $"{N(x)},82 C{N(x + 8)},112 {N(x + 38)},110 {N(x + 44)},82 C{N(x + 52)},108 {N(x + 80)},102 "
                + $"{N(x + 88)},78Z",
            Page,
            6
        )
        + Scenery.HangingLantern(x - 66, 96, 0.34);

    /// <summary>
    /// Contour and body use the same outline and must change together. The hoops lie at 9 and 27, a
    /// quarter of the 36 units from each end. Without a depth, the colours are the same wherever it
    /// stands.
    /// </summary>
    public static string Barrel(double x, double y, double size) =>
        Group(
            Contour("M-13,0 C-18,-12 -18,-24 -13,-36 H13 C18,-24 18,-12 13,0Z", 1.6)
                + TwoTone(
                    "M-13,0 C-18,-12 -18,-24 -13,-36 H13 C18,-24 18,-12 13,0Z",
                    "#9A6238",
                    1.8,
                    -5,
                    -2,
                    inside: Stroke("M-18,-9 H18 M-18,-27 H18", 3.4, "#5F6E74")
                ),
            x,
            y,
            size
        );

    /// <summary>
    /// The post ends at -14, under the cap, which reaches from -20 to -12; so no gap shows between
    /// them.
    /// </summary>
    private static string Bollard(Depth depth, double x, double y) =>
        Group(depth.Shape("M-5,2 V-14 H5 V2Z", "#5F6E74", 2) + depth.Shape("M-9,-20 H9 V-12 H-9Z", "#5F6E74", 2), x, y);
}
