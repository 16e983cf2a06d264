/*
 * Paints the headgear of a portrait into a PortraitLayer. Draw chooses by who.Hat: the hats with a
 * case are built here from paths, and any other name goes to Enlarged, which lets Hats.Special
 * paint through a pen at portrait size. The inside of a hood has its own entry, Behind, because
 * the head has to be painted between it and Draw. The layer only appends, so the order of calls is
 * the order of paint, and nothing is remembered here between calls.
 */
namespace Art;

/// <summary>Hats of the large portrait, the same as on the small figure.</summary>
internal static class PortraitHats
{
    /// <summary>These sit low: hair above the forehead would stick out through them</summary>
    public static bool HidesCrown(string hat) =>
        hat is "witch" or "hood" or "pointed-hood" or "beret" or "helm" or "feather" or "top" || Hats.IsSpecial(hat);

    private const string Steel = "#A9B7BC";

    /// <summary>
    /// Shape, ShapeAt and Pair add their path to the layer's outline as well as its paint, while
    /// Draw, DrawAt and DrawPair add paint only. Pieces that make up the silhouette therefore go
    /// through the first group, and creases, rivets and cords through the second, where they get no
    /// thick contour.
    /// </summary>
    public static void Draw(PortraitLayer layer, Look who)
    {
        string cloth = who.Cloth;
        string force = ForceColours[who.Force];
        string sign = AttributeColours[who.Attribute];
        // Only the witch hat uses this joint. All its pieces go through it, so changing the two
        // numbers shifts the hat as a whole.
        var here = Joint.Start.Move(2, -24);
        // Takes seven numbers for each crease, in the order Nib wants them, so the count must be a
        // multiple of seven: the hood passes 14 for two creases, the beret 21 for three. With any
        // other count the last round reads past the end of the array and throws.
        void Fold(string colour, params double[] c)
        {
            for (int i = 0; i < c.Length; i += 7)
                layer.Draw(Nib(c[i], c[i + 1], c[i + 2], c[i + 3], c[i + 4], c[i + 5], c[i + 6], InnerLine(colour)));
        }
        switch (who.Hat)
        {
            case "witch":
                // The band is 34 wide, 17 to each side of its middle. The two ink lines repeat its
                // curve 18 higher and 16 lower (-82 becomes -100 and -66), so they lie along its
                // edges and all three paths must move together.
                layer.ShapeAt(
                    here,
                    "M-104,-66 C-92,-130 -84,-184 -128,-222 C-158,-246 -196,-232 -204,-196 C-216,-250 "
                        + "-170,-296 -112,-284 C-20,-264 66,-180 106,-84 C60,-58 -56,-48 -104,-66Z",
                    cloth,
                    3,
                    9,
                    Stroke("M-112,-82 C-54,-54 56,-64 112,-104", 34, sign)
                        + Stroke("M-112,-100 C-54,-72 56,-82 112,-122", 2.6, Ink)
                        + Stroke("M-112,-66 C-54,-38 56,-48 112,-88", 2.6, Ink)
                );
                layer.DrawAt(
                    here,
                    Nib(-72, -120, -80, -190, -126, -224, 4, InnerLine(cloth))
                        + Nib(-30, -150, -46, -214, -100, -258, 3.4, InnerLine(cloth))
                        + Nib(-142, -240, -170, -238, -186, -214, 3, InnerLine(cloth))
                        + Nib(10, -130, 0, -190, -40, -226, 2.4, InnerLine(cloth))
                );
                layer.ShapeAt(here, "M34,-104 L62,-108 L66,-76 L38,-71Z", Brass, 2.6, 3);
                layer.DrawAt(here, Stroke("M43,-97 L56,-99 L58,-84 L46,-82Z", 2.2, Ink));
                layer.ShapeAt(here, "M36,-100 C30,-130 44,-160 66,-172 C74,-146 66,-118 50,-102Z", Page, 2.4, 4);
                layer.DrawAt(
                    here,
                    Nib(45, -100, 52, -130, 64, -166, 1.4, Leather)
                        + Stroke("M50,-124 L40,-134 M54,-138 L46,-148 M52,-120 L64,-128", 1.5, Leather)
                );
                // The brim comes after cone and buckle to cover the foot of both. Near x 2 the
                // cone ends at about y -58, where the brim reaches from about -70 to -34.
                layer.ShapeAt(
                    here,
                    "M-196,-34 C-170,-74 -100,-58 -30,-66 C60,-74 130,-112 184,-96 C200,-62 120,-44 " + "30,-36 C-60,-30 -180,4 -196,-34Z",
                    cloth,
                    3.2,
                    7,
                    Stroke("M-197,-34 C-180,4 -60,-30 30,-36 C120,-44 200,-62 185,-96", 11, Brass)
                        + Stroke("M-192,-38 C-170,-8 -60,-39 30,-45 C110,-52 184,-68 180,-94", 1.8, Ink)
                );
                layer.DrawAt(
                    here,
                    Nib(-170, -44, -110, -52, -40, -56, 2.6, InnerLine(cloth)) + Nib(60, -66, 110, -82, 160, -86, 2.4, InnerLine(cloth))
                );
                break;
            case "hood":
            case "pointed-hood":
                if (who.Hat == "pointed-hood")
                {
                    // Replaces the cloth for the rest of this case, so tail, hood and creases all
                    // take the attribute colour. Behind makes the same choice for the inside and
                    // must be changed along with it.
                    cloth = sign;
                    // The tail is painted before the hood, which then covers its wide root.
                    layer.Shape("M-104,-110 C-150,-176 -196,-190 -238,-150 C-236,-236 -120,-276 34,-176Z", cloth, 3, 9);
                    // The smaller star leaves a rim of 22 - 17 = 5 of the ink one. The cord ends
                    // at y -112, 20 above the middle of the stars, and so inside the radius of the
                    // larger.
                    layer.Draw(
                        Nib(-216, -162, -130, -200, -40, -176, 3, InnerLine(cloth))
                            + Stroke("M-234,-152 V-112", 4)
                            + Star(-234, -92, 22, Ink)
                            + Star(-234, -92, 17, BrightBrass)
                    );
                }
                // One closed path runs round the outside and back along the face opening, so the
                // face stays uncovered. The brass trim repeats the points of that inner edge from
                // 74,132 to -70,132; a change to the opening has to be made in both.
                layer.Shape(
                    "M-96,172 C-150,110 -158,-20 -128,-92 C-104,-154 -54,-186 -18,-206 C-4,-190 12,-184 "
                        + "30,-178 C96,-160 136,-102 140,-30 C146,60 132,124 102,172 C84,160 74,148 74,132 "
                        + "C104,90 112,10 100,-40 C86,-92 48,-114 4,-114 C-42,-114 -80,-92 -94,-40 C-106,10 "
                        + "-98,90 -70,132 C-70,150 -80,162 -96,172Z",
                    cloth,
                    3,
                    9,
                    Stroke(
                        "M74,132 C104,90 112,10 100,-40 C86,-92 48,-114 4,-114 C-42,-114 -80,-92 -94,-40 C-106,10 -98,90 -70,132",
                        22,
                        Brass
                    )
                        + Stroke(
                            "M80,140 C116,90 124,6 110,-46 C94,-102 50,-126 4,-126 C-46,-126 -88,-102 -104,-46 C-118,6 -110,90 -76,140",
                            2
                        )
                );
                Fold(cloth, -20, -196, -70, -160, -100, -100, 3.4, 20, -174, 74, -150, 110, -96, 3);
                // The second crease is made by rewriting each x in the finished drawing to 2 - x,
                // so -126 comes out at 128. The axis is x 1, not 0.
                layer.DrawPair(Nib(-126, 0, -134, 70, -106, 130, 3, InnerLine(cloth)));
                break;
            case "beret":
                layer.Shape(
                    "M-112,-62 C-150,-128 -84,-202 16,-196 C112,-192 166,-132 118,-78 C60,-106 -50,-102 -112,-62Z",
                    force,
                    3,
                    9,
                    Stroke("M-112,-62 C-50,-102 60,-106 118,-78", 24, Brass) + Stroke("M-116,-76 C-50,-116 60,-120 124,-92", 2)
                );
                layer.Shape("M4,-192 C0,-214 12,-224 26,-218 L24,-190Z", force, 2.6, 3);
                Fold(force, -60, -112, -84, -150, -60, -178, 3, 66, -118, 106, -146, 88, -172, 3, 0, -120, 0, -152, 10, -182, 2.4);
                break;
            case "crown":
                layer.Shape(
                    "M-74,-92 L-92,-174 Q-66,-160 -48,-140 Q-38,-176 -18,-204 Q4,-178 12,-148 Q30,-178 "
                        + "54,-198 Q62,-168 66,-140 Q84,-158 110,-170 L92,-86 C40,-112 -26,-114 -74,-92Z",
                    Brass,
                    3,
                    7,
                    Stroke("M-76,-98 C-26,-120 40,-118 94,-92", 12, DarkBrass) + Stroke("M-80,-108 C-26,-130 40,-128 96,-102", 2)
                );
                layer.Shape(EllipsePath(12, -126, 11, 14), sign, 2.4, 3);
                // The balls sit on the four points of the crown, 2 or 3 units above each tip: the
                // tip at -18,-204 has its ball at -18,-207. Moving a tip in the path means moving
                // its ball here.
                foreach (var (x, y) in new[] { (-92d, -176d), (-18, -207), (54, -201), (110, -172) })
                    layer.Shape(CirclePath(x, y, 7.5), BrightBrass, 2.2, 2);
                layer.Draw(
                    Circle(-38, -119, 5, sign, $"stroke=\"{Ink}\" stroke-width=\"2\"")
                        + Circle(60, -115, 5, sign, $"stroke=\"{Ink}\" stroke-width=\"2\"")
                );
                break;
            case "helm":
                // The wings go first so that the shell covers their roots, which lie between x -98
                // and -86 on the left and are mirrored on the right.
                layer.Pair("M-98,-84 C-160,-86 -196,-140 -174,-206 C-156,-160 -124,-148 -86,-146Z", Sunlit, 3);
                layer.DrawPair(
                    Nib(-154, -142, -142, -130, -132, -126, 2.4, InnerLine(Sunlit))
                        + Nib(-136, -122, -124, -110, -110, -106, 2.4, InnerLine(Sunlit))
                );
                layer.Shape(
                    "M-110,-34 C-124,-140 -72,-188 4,-188 C84,-188 126,-140 114,-38 C62,-72 -50,-72 -110,-34Z",
                    Steel,
                    3,
                    9,
                    Stroke("M-110,-34 C-50,-72 62,-72 114,-38", 30, Brass)
                        + Stroke("M-114,-52 C-50,-90 62,-90 118,-56", 2.2)
                        + Stroke("M4,-190 C14,-160 14,-120 8,-84", 12, Mix(Steel, Ink, 0.3))
                        + Stroke("M-4,-190 C6,-160 6,-120 0,-84 M12,-190 C22,-160 22,-120 16,-84", 1.8)
                );
                // The brass band is part of the shell's own paint, so the rivets have to follow
                // the shell to lie on it.
                foreach (var (x, y) in new[] { (-84d, -58d), (-40, -68), (50, -70), (90, -60) })
                    layer.Draw(Circle(x, y, 4.4, BrightBrass, $"stroke=\"{Ink}\" stroke-width=\"1.8\""));
                break;
            case "feather":
                // The feather is painted before the cap, which hides the end of its quill.
                layer.Shape("M-40,-128 C-112,-156 -190,-232 -176,-300 C-112,-272 -40,-214 -12,-150Z", sign, 3, 7);
                layer.Draw(
                    Nib(-172, -292, -110, -200, -26, -140, 3, InnerLine(sign))
                        + Stroke(
                            "M-132,-236 l4,-30 M-108,-210 l8,-30 M-84,-186 l10,-28 M-126,-232 l-28,-4 M-98,-202 l-30,0",
                            2,
                            InnerLine(sign)
                        )
                );
                layer.Shape(
                    "M-118,-48 C-104,-132 -42,-182 30,-170 C92,-160 122,-118 198,-74 C124,-60 30,-86 -118,-48Z",
                    cloth,
                    3,
                    9,
                    Stroke("M-118,-48 C30,-86 124,-60 198,-74", 17, Brass) + Stroke("M-116,-62 C30,-98 110,-76 186,-84", 2)
                );
                Fold(cloth, -60, -84, -44, -140, 10, -160, 3.2, 30, -96, 54, -130, 50, -158, 2.8);
                break;
            case "top":
                layer.Shape(
                    "M-70,-92 L-90,-236 C-44,-262 48,-262 94,-238 L82,-98 C40,-78 -30,-74 -70,-92Z",
                    cloth,
                    3,
                    9,
                    Stroke("M-80,-118 C-30,-98 40,-102 92,-124", 32, sign)
                        + Stroke("M-84,-136 C-30,-116 40,-120 94,-142 M-76,-102 C-30,-82 40,-86 90,-108", 2.2)
                );
                layer.Draw(
                    Nib(-56, -140, -66, -190, -68, -228, 3, InnerLine(cloth)) + Nib(-86, -232, 0, -214, 90, -234, 2.4, InnerLine(cloth))
                );
                layer.Shape(CirclePath(52, -110, 12), BrightBrass, 2.4, 3);
                // The brim comes last to cover the lower edge of the body, which hangs to about y
                // -81 near x 5, where the brim spans -92 to -50. Its brass stroke follows the
                // lower edge of the path in the opposite direction.
                layer.Shape(
                    "M-138,-76 C-100,-112 -40,-88 6,-92 C66,-96 112,-120 144,-90 C134,-60 62,-50 8,-50 " + "C-50,-50 -130,-46 -138,-76Z",
                    cloth,
                    3.2,
                    7,
                    Stroke("M-138,-74 C-130,-46 -50,-50 8,-50 C62,-50 134,-60 144,-88", 9, Brass)
                );
                break;
            case "goggles":
                // Two strokes on the same curve make an edged strap: 16 over 22 leaves 3 on each
                // side. The strap has to come before the lenses, which cover its middle.
                layer.Draw(
                    Stroke("M-104,-62 C-54,-98 60,-98 110,-66", 22)
                        + Stroke("M-104,-62 C-54,-98 60,-98 110,-66", 16, Leather)
                        + Stroke("M-98,-70 C-54,-102 60,-102 104,-74", 2, Mix(Leather, Glow, 0.4))
                );
                foreach (var x in new[] { -32d, 40d })
                {
                    // The glass of radius 20 leaves a brass ring 11 wide. Only this disc enters
                    // the outline.
                    layer.Shape(CirclePath(x, -92, 31), Brass, 3, 4);
                    layer.Draw(
                        Circle(x, -92, 20, Mix(Verdigris, Deep, 0.3), $"stroke=\"{Ink}\" stroke-width=\"2.6\"")
                            + Ellipse(x + 3, -85, 13, 10, Verdigris)
                            + Stroke($"M{x - 11},-96 l9,-9 M{x - 5},-92 l9,-9", 3.4, Sunlit)
                    );
                }
                // The rims end at -32 + 31 = -1 and 40 - 31 = 9, so a bridge from -2 to 10
                // overlaps each by one unit. It is drawn after them to stay visible.
                layer.Draw(Stroke("M-2,-92 H10", 7) + Stroke("M-2,-92 H10", 3, Brass));
                break;
            default:
                Enlarged(layer, who);
                break;
        }
    }

    /// <summary>Enlarged from the small head, whose chin lies in its origin and which is turned a little.</summary>
    private static void Enlarged(PortraitLayer layer, Look who)
    {
        const double scale = 4.75;
        // The determinant tells how much a joint enlarges areas. One that is only moved or turned
        // has 1 and is stretched here; one derived from the pen's own joint has about 4.75 * 4.75
        // * 1.03 = 23.2 and is left alone, or it would be enlarged twice. A part shrunk to about a
        // quarter of the pen's size would fall under 1.5 and be stretched again.
        Joint Large(Joint joint) => Math.Abs(joint.a * joint.d - joint.b * joint.c) < 1.5 ? joint.Stretch(scale, scale) : joint;
        // The joint moves the origin from the middle of the head down to the chin. ShapeAt divides
        // a line by the joint's scale, so line * 2.4 is a width in portrait units: 1 becomes 2.4,
        // not 4.75. DrawAt divides nothing, so strokes in ready drawings grow with the joint.
        var pen = new PropPen(
            Joint.Start.Move(-5, 100).Stretch(scale, scale * 1.03),
            (joint, path, colour, line, _, inside, _) => layer.ShapeAt(Large(joint), path, colour, line * 2.4, 8, inside),
            (joint, drawing) => layer.DrawAt(Large(joint), drawing),
            1
        );
        Hats.Special(who.Hat, pen, who.Cloth, ForceColours[who.Force], AttributeColours[who.Attribute]);
    }

    /// <summary>The dark inside of a hood, behind the head</summary>
    public static void Behind(PortraitLayer layer, Look who)
    {
        if (who.Hat is "hood" or "pointed-hood")
        {
            // The colour is shaded twice to set the inside off from the hood. A shade of 2 lies
            // below the 3 at which the layer begins to add a rim, so this piece gets none.
            layer.Shape(
                "M-90,150 C-124,60 -110,-100 4,-120 C116,-100 130,60 96,150Z",
                Shade(Shade(who.Hat == "hood" ? who.Cloth : AttributeColours[who.Attribute])),
                2,
                2
            );
        }
    }
}
