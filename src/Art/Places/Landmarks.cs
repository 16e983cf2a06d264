/*
 * Builds SVG text for the large things that mark a place, and for some furniture: a library, a
 * tree, a lock, a pillar, a cart, a desk, a burning pile of books and a broken arch. Book piles,
 * shelves, flames and the spine colours come from the other methods of this class. Pieces that
 * stand on the ground are drawn around their foot and moved there by Group. The size given to
 * Pillar also picks its ground: above 1.2 it stands at WingBase + 8, otherwise at MiddleBase.
 */
using System.Text;

namespace Art;

/// <summary>What one remembers of a place: one landmark each.</summary>
internal static partial class Places
{
    /// <summary>The library as the town sees it. Its lamp burns until the last reader has gone home.</summary>
    private static string Library(Depth depth, double x, double y) =>
        Group(
            Circle(0, -196, 96, LampGlow)
                + depth.Shape("M-92,0 V-84 H92 V0Z", "#B9A888", 8)
                + depth.Shape(
                    "M-66,-84 C-66,-140 -34,-162 0,-162 C34,-162 66,-140 66,-84Z",
                    "#2C6570",
                    8,
                    Stroke("M-30,-84 C-30,-130 -14,-154 0,-162 C14,-154 30,-130 30,-84", 2, depth.Tone(Deep))
                )
                + depth.Shape("M-16,-160 V-184 H16 V-160Z", "#B9A888", 3)
                + Fill("M-12,-184 V-208 H12 V-184Z", "#FFE6AE")
                + depth.Shape("M-18,-206 L0,-232 L18,-206Z", "#93443A", 3)
                + Fill(
                    string.Concat(Enumerable.Range(-3, 7).Select(i => $"M{i * 24 - 6},-20 V-52 A6,7 0 0 1 {i * 24 + 6},-52 V-20Z ")),
                    "#FFD27A"
                )
                + depth.Shape("M-100,-82 H100 V-90 H-100Z", "#D8C8A4", 2),
            x,
            y
        );

    /// <summary>The oldest tree of the wood: every reader who ever stopped here has left a mark on it.</summary>
    private static string GreatTree(Depth depth, double x, double y)
    {
        var marks = new StringBuilder();
        for (int i = 0; i < 10; i++)
        {
            // The whole-number division makes pairs: marks 0 and 1 hang 52 units out, marks 8 and
            // 9 hang 108 out. Even ones go to the left, odd ones to the right.
            double reach = 52 + i / 2 * 14;
            double left = i % 2 == 0 ? -reach : reach;
            // Marks further out hang higher, as the branches rise. The remainder adds an uneven 0
            // to 15 without chance, so the tree needs no seed: mark 3 has a reach of 66 and an
            // offset of 15, which gives -107.72.
            double top = -104 - (reach - 40) * 0.72 + i * 37 % 16;
            // The string ends 4 units below the ribbon's upper edge and is painted first, so the
            // ribbon covers its end. The tenth mark starts again with the first spine colour.
            marks.Append(
                Stroke($"M{N(left)},{N(top - 16)} V{N(top + 4)}", 1.2, depth.Pen)
                    + Fill($"M{N(left - 4)},{N(top)} h8 v22 l-4,-4 l-4,4Z", depth.Tone(Spines[i % Spines.Length]))
            );
        }
        // The marks come last, so that neither the trunk nor the glow covers them.
        return Group(
            depth.Shape(
                "M-70,4 C-34,-10 -34,-60 -38,-110 C-60,-130 -96,-140 -120,-170 C-80,-160 -50,-150 -30,-150 L-26,-240 H26 L30,-150 C54,-152 84,-164 116,-176 C96,-140 60,-130 38,-108 C34,-60 36,-10 76,4Z",
                "#7A5636",
                9
            )
                + Circle(0, -58, 44, LampGlow)
                + Fill("M-13,4 V-40 A13,15 0 0 1 13,-40 V4Z", "#FFD27A", depth.Edge)
                + marks,
            x,
            y
        );
    }

    /// <summary>The door of the archive. The key was lent out; the light behind it was not.</summary>
    private static string GreatLock(Depth depth, double x, double y)
    {
        // Sixteen rivets, 22.5 degrees apart, at radius 104: on the ring that stays visible
        // between the plates of 116 and 88.
        string rivets = string.Concat(
            Enumerable
                .Range(0, 16)
                .Select(i => Circle(104 * Math.Cos(i * Math.PI / 8), 104 * Math.Sin(i * Math.PI / 8), 4.6, depth.Tone(Brass)))
        );
        // Scatters the blocks without chance over a wall 2x wide, so x must be above 0. There are
        // eleven courses, 24 apart; as 5 and 11 have no common factor, 22 blocks put two in each.
        // Block 3 gets course 4, at 92.
        string blocks = string.Concat(
            Enumerable.Range(0, 22).Select(i => Fill(RoundedPath(i * 397 % (x * 2), i * 5 % 11 * 24 - 4, 52, 20, 3), depth.Tone("#463A5C")))
        );
        // The wall is x * 2 wide, which puts the lock in its middle. The discs go from large to
        // small, as each covers the one before. The four bars end 34 to 40 units from the middle,
        // so the inner disc of 40 hides their ends.
        return Rectangle(0, -10, x * 2, FarBase + 14, 0, depth.Tone("#54466A"))
            + blocks
            + Group(
                Circle(0, 0, 126, depth.Tone("#3A2E50"))
                    + TwoTone(CirclePath(0, 0, 116), depth.Tone("#8A90A2"), 0, -8, -8)
                    + rivets
                    + TwoTone(CirclePath(0, 0, 88), depth.Tone("#6F7488"), 0, -6, -6)
                    + Stroke("M-88,0 H-34 M34,0 H88 M0,-88 V-36 M0,40 V88", 13, depth.Tone("#A9B0BC"))
                    + Circle(0, 0, 74, LampGlow)
                    + Circle(0, 0, 40, depth.Tone("#C08A3E"))
                    + Fill("M0,-24 A13,13 0 0 1 7,0 L13,26 H-13 L-7,0 A13,13 0 0 1 0,-24Z", "#FFF0C4"),
                x,
                y
            );
    }

    /// <summary>Stone that carries the whole library, with an iron ring for books that wander.</summary>
    private static string Pillar(Depth depth, double x, double size) =>
        Group(
            depth.Shape(
                "M-34,4 L-28,-26 V-210 C-30,-260 -50,-310 -90,-350 H90 C50,-310 30,-260 28,-210 V-26 L34,4Z",
                "#8F83A0",
                9,
                Stroke("M-28,-70 h22 M2,-112 h26 M-28,-156 h30 M6,-190 h22 M-10,-44 h38", 1.6, depth.Tone("#5E5474"))
            )
                + depth.Shape("M-38,-204 H38 V-216 H-38Z", "#A79CB4", 3)
                + depth.Shape("M-40,6 H40 V-10 H-40Z", "#A79CB4", 3),
            x,
            MiddleBase + (size > 1.2 ? WingBase - MiddleBase + 8 : 0),
            size
        );

    /// <summary>
    /// The piles start at y - 26 and the cart's edge is at y - 30; painted later, the cart hides
    /// the lowest 4 units, and the books seem to lie in it. The second seed makes the two piles
    /// differ.
    /// </summary>
    private static string BookCart(Depth depth, double x, double y, int seed) =>
        BookPile(depth, x - 20, y - 26, 5, 1, seed)
        + BookPile(depth, x + 18, y - 26, 3, 1, seed + 1)
        + Group(
            depth.Shape("M-46,-14 L-50,-30 H50 L46,-14Z", "#8A5A3A", 4)
                + Circle(-28, -6, 9, depth.Tone("#5F6E74"), depth.Edge)
                + Circle(28, -6, 9, depth.Tone("#5F6E74"), depth.Edge),
            x,
            y
        );

    /// <summary>
    /// The glow lies over the desk but under the lamp and the open book. The top covers the upper
    /// ends of the legs, and the book rests on its edge at -30.
    /// </summary>
    private static string ReadingDesk(Depth depth, double x, double y, double size) =>
        Group(
            depth.Shape("M-30,0 V-24 H-24 V0Z M24,0 V-24 H30 V0Z", "#7A4A36", 1)
                + depth.Shape("M-38,-22 H38 V-30 H-38Z", "#A8733F", 2)
                + Circle(10, -46, 40, LampGlow)
                + Stroke("M10,-30 V-46", 3, depth.Tone(Brass))
                + depth.Shape("M-4,-44 C-2,-58 22,-58 24,-44Z", "#3F8A6A", 3)
                + depth.Shape("M-28,-30 L-27,-35 L-15,-32 L-4,-35 L-3,-30Z", Page, 1),
            x,
            y,
            size
        );

    /// <summary>
    /// All that was never returned, in one pile. It has been burning since the first chapter, and nobody is in a hurry to finish it.
    /// </summary>
    private static string BookTower(Depth depth, double x, double y, int seed)
    {
        var drawing = new StringBuilder();
        var random = new Random(seed);
        double foot = y;
        for (int i = 0; i < 9; i++)
        {
            // Books get narrower and thinner towards the top. Chance changes only the half width,
            // by up to 10; shift, thickness and colour follow from the index.
            double half = 118 - i * 9 + random.Next(-10, 11);
            double shift = 10 * Math.Sin(i * 0.9) + i * 3;
            double thick = 28 - i * 1.2;
            // Steps of two through nine colours give 1, 3, 5, 7, 0, 2, 4, 6, 8: each colour once.
            // With an even number of spines, half of them would not appear.
            string colour = Spines[(i * 2 + 1) % Spines.Length];
            drawing.Append(
                Group(
                    depth.Shape(
                        $"M{N(-half)},0 V{N(-thick)} H{N(half)} q-8,{N(thick / 2)} 0,{N(thick)}Z",
                        colour,
                        4,
                        Fill($"M{N(half - 16)},{N(-thick + 4)} H{N(half + 4)} V-4 H{N(half - 16)}Z", depth.Tone(Page))
                            + Stroke($"M{N(-half + 14)},0 v{N(-thick)} M{N(-half + 22)},0 v{N(-thick)}", 2.4, depth.Tone(Brass))
                    ),
                    x + shift,
                    foot,
                    1,
                    i % 2 * 3 - 1.5
                )
            );
            // The next book stands on this one. After all nine, foot is 208.8 units above y.
            foot -= thick;
        }
        // The fire starts 6 units below the top of the pile, so no gap shows, and stands 24 to the
        // right because the pile leans that way.
        return drawing + Blaze(x + 24, foot + 6, 90, 84, seed, 0.1);
    }

    /// <summary>Half an arch with its shelves; the other half lies somewhere else. Side 1 stands on the left.</summary>
    private static string Ruin(Depth depth, double width, int seed, int side)
    {
        // The pier takes 0.3 of the width and the broken arch reaches 1.2 times as far: at a width
        // of 1000 that is 300 and 360, with books from 90 to 270.
        double reach = width * 0.3;
        string wall =
            $"M-20,{MiddleBase} V10 L{N(reach * 0.3)},44 L{N(reach * 0.42)},24 L{N(reach * 0.62)},72 L{N(reach * 0.7)},58 L{N(reach * 0.84)},112 Q{N(reach * 0.94)},70 {N(reach * 1.16)},46 L{N(reach * 1.2)},66 Q{N(reach)},110 {N(reach)},170 V{MiddleBase}Z";
        // Side must be 1 or -1, as it is also the scale. With -1 the drawing is mirrored and moved
        // by the width, so a point at 10 lands at width - 10. The 5 * side changes sign along with
        // it, which cancels the mirroring for that offset.
        return $"<g transform=\"translate({N(side == 1 ? 0 : width)},0) scale({side},1)\">"
            + depth.Shape(wall, "#6B4A50", 5 * side)
            + BookWall(depth, reach * 0.3, 132, reach * 0.6, MiddleBase - 132, 3, seed)
            + "</g>";
    }
}
