namespace Art;

/// <summary>Places, actions and states of the interface.</summary>
internal static class SignIcons
{
    /// <summary>Places, actions and states of the interface. Drawn on a 40 unit square around (0,0): two tones, ink line 2.</summary>
    public static readonly Dictionary<string, Func<string>> Table = new()
    {
        ["map"] = () =>
            TwoTone("M-16,-10 L-6,-14 L5,-10 L16,-14 V10 L5,14 L-6,10 L-16,14Z", Page, 2.2, -2, -3)
            + Stroke("M-6,-14 V10 M5,-10 V14", 1.4, Leather)
            + Stroke("M-12,6 C-8,0 -4,6 0,1 S6,-2 9,-5", 2, Wax, "stroke-dasharray=\"2.4 3\"")
            + Stroke("M8,-8 l5,5 M13,-8 l-5,5", 2.2, Wax),
        ["garden"] = () =>
            TwoTone("M-10,3 H10 L7,15 H-7Z", "#C9734A", 2.2, -3, -2)
            + TwoTone("M-12,-1 H12 V4 H-12Z", "#DE8A5C", 2, -2, -1)
            + Stroke("M0,-1 V-9", 2.6, Ink)
            + TwoTone("M0,-6 C-12,-5 -13,-14 -12,-16 C-4,-16 0,-12 0,-6Z", Leaf, 2, -2, -2)
            + TwoTone("M0,-8 C1,-17 8,-18 13,-17 C13,-10 8,-6 0,-8Z", "#7BB05A", 2, -2, -2),
        ["mission"] = () =>
            TwoTone(
                "M-11,-13 H9 C14,-13 14,-7 9,-7 V11 C9,15 6,15 4,15 H-12 C-8,15 -9,10 -9,8 V-8 C-14,-8 -14,-13 -11,-13Z",
                Page,
                2.2,
                -2.5,
                -3
            ) + Stroke("M-4,0 L-1,4 L5,-5", 3.2, Wax),
        ["home"] = () =>
            TwoTone("M-12,-2 H12 V14 H-12Z", Page, 2.2, -3, -2)
            + TwoTone("M-16,0 L0,-16 L16,0 L12,2 L0,-9 L-12,2Z", Wax, 2.2, -2, -2)
            + Fill("M-4,14 V5 A4,4 0 0 1 4,5 V14Z", Lamp, Outline(1.8)),
        ["quest"] = () =>
            TwoTone(CirclePath(0, 0, 14.5), Page, 2.2, -2.5, -2.5)
            + Stroke("M0,-14 V-11 M0,14 V11 M-14,0 H-11 M14,0 H11", 1.8, Leather)
            + Fill("M7,-8 L2.4,2.4 L-2.4,-2.4Z", Wax, Outline(1.4))
            + Fill("M-7,8 L2.4,2.4 L-2.4,-2.4Z", Teal, Outline(1.4)),
        ["party"] = () =>
            TwoTone("M-16,9 C-10,4 -9,-6 -6,-12 C-3,-17 6,-17 10,-12 C5,-12 5,-8 7,-4 C9,2 11,6 16,9 C8,14 -8,14 -16,9Z", Teal, 2.2, -3, -3)
            + Stroke("M-9,5 C-3,8 3,8 10,5", 3.4, Brass),
        ["gacha"] = () =>
            Fill("M-9,8 H9 L12,15 H-12Z", BrassFill, Outline(2))
            + TwoTone(CirclePath(0, -3, 12.5), "#7C6AD0", 2.2, -3, -3)
            + Star(1, -3, 7, BrightBrass)
            + Stroke("M-7,-8 A9,9 0 0 1 -2,-12", 2, Sunlit),
        ["shop"] = () =>
            TwoTone("M-5,-7 C-16,2 -15,15 0,15 C15,15 16,2 5,-7Z", "#B57B45", 2.2, -3, -3)
            + TwoTone("M-7,-15 L-3,-12 L0,-16 L3,-12 L7,-15 L5,-7 H-5Z", "#D39A5C", 2, -1.5, -1.5)
            + Stroke("M-6,-7 H6", 3, Wax)
            + Circle(0, 4, 4.4, Brass, Outline(1.6)),
        ["guild"] = () =>
            Stroke("M-11,-16 V16", 3.4, Ink)
            + Stroke("M-11,-16 V16", 1.2, Brass)
            + TwoTone("M-10,-14 H14 L8,-6 L14,3 H-10Z", Wax, 2.2, -2, -2)
            + Star(0, -5.5, 4.6, BrightBrass),
        ["menu"] = () =>
            TwoTone("M-6,-15 A8,8 0 1 1 -5,1 L-5,5 H-1 V9 H-5 V15 H-10 V1 A8,8 0 0 1 -6,-15Z", Brass, 2, -2, -2)
            + Circle(-5.5, -7, 2.8, Ink)
            + TwoTone("M7,-8 A6,6 0 1 1 9,4 V8 H12 V12 H9 V15 H5 V4 A6,6 0 0 1 7,-8Z", "#B3C2C4", 2, -2, -2)
            + Circle(7.5, -2, 2, Ink),
        ["mail"] = () => TwoTone("M-15,-10 H15 V11 H-15Z", Page, 2.2, -2, -2.5) + Stroke("M-15,-10 L0,3 L15,-10", 1.8) + Seal(0, 3, 4.6),
        ["back"] = () => Stroke("M6,-11 L-6,0 L6,11", 8, Ink) + Stroke("M6,-11 L-6,0 L6,11", 4.4, Sunlit),
        ["next"] = () => Stroke("M-6,-11 L6,0 L-6,11", 8, Ink) + Stroke("M-6,-11 L6,0 L-6,11", 4.4, Sunlit),
        ["chat"] = () =>
            TwoTone("M-14,-12 H14 Q17,-12 17,-8 V5 Q17,9 13,9 H0 L-9,16 L-8,9 H-13 Q-16,9 -16,5 V-8 Q-16,-12 -14,-12Z", Page, 2.2, -2.5, -3)
            + Circle(-7, -1, 2, Ink)
            + Circle(0, -1, 2, Ink)
            + Circle(7, -1, 2, Ink),
        ["help"] = () =>
            TwoTone(CirclePath(0, 0, 14), Page, 2.2, -3, -3)
            + Stroke("M-5,-4 C-5,-11 6,-10 5,-4 C4,0 0,0 0,4", 3.2, Wax)
            + Circle(0, 8.4, 2, Wax),
        ["eye"] = () =>
            TwoTone("M-17,0 Q0,-19 17,0 Q0,19 -17,0Z", Sunlit, 2.2, -2, -3)
            + Circle(0, 0, 6.4, Teal, Outline(1.8))
            + Circle(-1.6, -2, 2, Sunlit),
        ["door"] = () =>
            TwoTone("M-10,15 V-7 A10,10 0 0 1 10,-7 V15Z", "#B5703F", 2.2, -3, -2)
            + Stroke("M0,-16 V15 M-10,4 H10", 1.4, InnerLine("#B5703F"))
            + Circle(6, 1, 2.2, BrightBrass, Outline(1.2)),
        ["trunk"] = () =>
            TwoTone("M-15,-2 C-15,-13 15,-13 15,-2Z", Leather, 2.2, -2, -3)
            + TwoTone("M-15,-2 H15 V13 H-15Z", "#A9713F", 2.2, -3, -3)
            + Fill("M-10,-10 h4 V13 h-4Z M6,-10 h4 V13 h-4Z", Brass)
            + Fill("M-4,-4 H4 V4 H-4Z", BrightBrass, Outline(1.6)),
        ["chair"] = () =>
            TwoTone("M-9,-15 H5 L6,2 H-9Z", Teal, 2.2, -3, -3)
            + Stroke("M-8,4 V14 M10,4 V14", 5)
            + Stroke("M-8,4 V14 M10,4 V14", 2, Brass)
            + TwoTone("M-10,0 H13 V6 H-10Z", Wax, 2, -2, -2),
        ["tent"] = () =>
            TwoTone("M0,-14 L17,13 H-17Z", Wax, 2.2, -4, -3)
            + Fill("M0,-8 L7,13 H-7Z", "#3B1420", Outline(1.6))
            + Stroke("M0,-18 V-12", 2.4)
            + Fill("M0,-18 L8,-15.6 L0,-13Z", BrightBrass, Outline(1.2)),
        ["move"] = () =>
            Stroke("M0,-14 V14 M-14,0 H14 M-5,-9 L0,-15 L5,-9 M-5,9 L0,15 L5,9 M-9,-5 L-15,0 L-9,5 M9,-5 L15,0 L9,5", 6)
            + Stroke("M0,-14 V14 M-14,0 H14 M-5,-9 L0,-15 L5,-9 M-5,9 L0,15 L5,9 M-9,-5 L-15,0 L-9,5 M9,-5 L15,0 L9,5", 2.6, Sunlit),
        ["flip"] = () =>
            Stroke("M0,-15 V15", 2, BrightBrass, "stroke-dasharray=\"3 3\"")
            + TwoTone("M-4,-9 V10 H-16Z", Sunlit, 2, -2, -2)
            + TwoTone("M4,-9 V10 H16Z", Verdigris, 2, -2, -2),
        ["lock"] = () =>
            Stroke("M-6,-2 V-7 A6,6 0 0 1 6,-7 V-2", 6.4)
            + Stroke("M-6,-2 V-7 A6,6 0 0 1 6,-7 V-2", 2.8, "#B3C2C4")
            + TwoTone("M-11,-3 H11 V13 H-11Z", Brass, 2.2, -3, -3)
            + Circle(0, 3, 2.6, Ink)
            + Stroke("M0,4 V8", 2.4),
        ["lock-open"] = () =>
            Stroke("M-6,-2 V-9 A6,6 0 0 1 4,-13", 6.4)
            + Stroke("M-6,-2 V-9 A6,6 0 0 1 4,-13", 2.8, "#B3C2C4")
            + TwoTone("M-11,-3 H11 V13 H-11Z", OldPage, 2.2, -3, -3)
            + Circle(0, 3, 2.6, Ink)
            + Stroke("M0,4 V8", 2.4),
        ["heart"] = () =>
            TwoTone("M0,13 C-18,1 -14,-13 -6,-12 C-2,-12 0,-8 0,-6 C0,-8 2,-12 6,-12 C14,-13 18,1 0,13Z", BrightWax, 2.2, -3, -3),
        ["cup"] = () =>
            TwoTone("M-9,-14 H9 C9,0 5,5 0,5 C-5,5 -9,0 -9,-14Z", Brass, 2.2, -3, -3)
            + Stroke("M-9,-11 H-15 C-15,-4 -11,-2 -8,-2 M9,-11 H15 C15,-4 11,-2 8,-2", 2.4)
            + Fill("M-2,5 H2 V10 H8 V14 H-8 V10 H-2Z", DarkBrass, Outline(1.8)),
        ["film"] = () =>
            TwoTone("M-15,-6 H15 V13 H-15Z", "#55636C", 2.2, -3, -3)
            + TwoTone("M-16,-13 L13,-16 L14,-10 L-15,-6Z", Page, 2, -2, -2)
            + Stroke("M-9,-13 l3,5 M0,-14 l3,5 M8,-15 l3,5", 2.6)
            + Fill("M-4,-1 L6,4 L-4,9Z", BrightBrass, Outline(1.4)),
        ["book"] = () =>
            TwoTone("M0,-8 C-5,-13 -13,-13 -17,-11 V11 C-13,9 -5,9 0,13 C5,9 13,9 17,11 V-11 C13,-13 5,-13 0,-8Z", Page, 2.2, -2, -3)
            + Stroke("M0,-8 V13 M-12,-6 q5,-1 8,1 M-12,0 q5,-1 8,1 M4,-5 q4,-2 8,-1 M4,1 q4,-2 8,-1", 1.5, Leather),
        ["tower"] = () =>
            TwoTone("M-8,14 L-7,-5 H7 L8,14Z", "#9DB0B6", 2.2, -3, -2)
            + TwoTone("M-11,-5 L0,-17 L11,-5Z", Wax, 2.2, -3, -3)
            + Fill("M-3,14 V7 A3,3 0 0 1 3,7 V14Z M-2,-1 h4 v4 h-4Z", Lamp, Outline(1.4)),
        ["play"] = () => TwoTone("M-8,-12 L13,0 L-8,12Z", Sunlit, 2.2, -2, -2),
        ["crown"] = () =>
            TwoTone("M-13,8 L-15,-8 L-7,-2 L0,-12 L7,-2 L15,-8 L13,8Z", Brass, 2.2, -3, -3) + Circle(0, 3, 2.4, Wax, Outline(1.2)),
        ["swap"] = () =>
            Stroke("M-13,-5 H9 M4,-11 L10,-5 L4,1 M13,7 H-9 M-4,1 L-10,7 L-4,13", 6)
            + Stroke("M-13,-5 H9 M4,-11 L10,-5 L4,1 M13,7 H-9 M-4,1 L-10,7 L-4,13", 2.6, Sunlit),
        ["sort"] = () => Stroke("M-13,-9 H13 M-13,0 H6 M-13,9 H-1", 6) + Stroke("M-13,-9 H13 M-13,0 H6 M-13,9 H-1", 2.8, Sunlit),
        ["filter"] = () => TwoTone("M-14,-12 H14 L4,1 V11 L-4,15 V1Z", "#9DB0B6", 2.2, -3, -2) + Stroke("M-8,-8 H8", 2, Sunlit),
        ["card"] = () =>
            $"<g transform=\"rotate(-10)\">{TwoTone("M-12,-14 H6 V12 H-12Z", "#5E4478", 2, -2, -3)}</g>"
            + TwoTone("M-7,-12 H12 V14 H-7Z", Page, 2.2, -2, -3)
            + Star(2.5, 1, 6, Wax),
        ["stamp"] = () =>
            Fill(Ornaments.Perforated(-13, -15, 26, 30, 5), Sunlit, Outline(1.8))
            + Rectangle(-9, -11, 18, 22, 1, Teal)
            + Fill("M0,8 C-10,1 -8,-7 -3.6,-6.4 C-1.4,-6 0,-4 0,-3 C0,-4 1.4,-6 3.6,-6.4 C8,-7 10,1 0,8Z", BrightWax, Outline(1.2)),
        ["sound"] = () =>
            TwoTone("M-14,-5 H-7 L2,-13 V13 L-7,5 H-14Z", Brass, 2.2, -2, -2) + Stroke("M7,-6 Q11,0 7,6 M11.6,-10 Q18,0 11.6,10", 2.6, Ink),
        ["music"] = () =>
            Stroke("M-5,9 V-12 L11,-15 V6", 3.4)
            + Stroke("M-5,-7 L11,-10", 3)
            + TwoTone(EllipsePath(-9, 10, 5.6, 4.4), Teal, 2, -1.5, -1.5)
            + TwoTone(EllipsePath(7, 7, 5.6, 4.4), Teal, 2, -1.5, -1.5),
        ["voice"] = () =>
            TwoTone("M-15,-9 C-15,-15 15,-15 15,-9 V3 C15,9 4,9 1,9 L-7,15 V9 C-12,9 -15,8 -15,3Z", Sunlit, 2.2, -2, -2)
            + Fill("M-7,-4 Q0,-8 7,-4 Q0,5 -7,-4Z", Wax, Outline(1.6)),
        ["broom"] = () =>
            Stroke("M11,-16 L0,0", 5.4)
            + Stroke("M11,-16 L0,0", 2.4, Leather)
            + TwoTone("M-3,-4 L5,3 L-2,16 C-8,17 -14,12 -16,6Z", Brass, 2.2, -3, -3)
            + Stroke("M-3,2 L-10,11 M1,5 L-4,14", 1.6, DarkBrass),
        ["eco"] = () =>
            Fill("M-9,7 C-12,-6 0,-11 10,-9 C11,2 4,10 -9,7Z", Leaf, Outline(2)) + Stroke("M-12,10 C-6,4 0,-1 6,-5", 1.8, Sunlit),
        ["stopwatch"] = () =>
            Fill("M-3,-17 h6 v5 h-6Z", BrassFill, Outline(1.8))
            + TwoTone(CirclePath(0, 1, 12.5), Brass, 2.2, -3, -3)
            + Circle(0, 1, 8.6, Sunlit, Outline(1.6))
            + Stroke("M0,1 V-5 M0,1 L4,3", 2.2),
    };
}
