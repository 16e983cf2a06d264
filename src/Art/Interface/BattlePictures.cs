namespace Art;

/// <summary>
/// What moves among the controls of the battle: trailing gauges, the oil, the scroll of a new wave, the name in a cut-in.
/// </summary>
internal static class BattlePictures
{
    private const string Pale = "#F6DDB4";
    private const string Silver = "#C9D6DB";

    public static IEnumerable<ControlPicture> All() => [.. Gauges(), .. Wave(), .. CutIns(), .. Marks()];

    private static IEnumerable<ControlPicture> Gauges()
    {
        // what has just been lost, and what a barrier still holds
        yield return new("fill-lost", 24, 10, 8, 4, 4, (w, h) => Fill(RoundedPath(0, 0, w, h, h / 2), Pale));
        yield return new("fill-barrier", 24, 10, 8, 4, 4, (w, h) =>
            Fill(RoundedPath(0, 0, w, h, h / 2), Silver) + Stroke($"M6,2.4 H{N(w - 6)}", 1.6, "#FFFFFF", "stroke-opacity=\"0.6\"")
        );
        // From the feet at its right end away from the moon.
        yield return new("long-shadow", 150, 40, 0, 0, 0, (_, _) => Group(Ellipse(0, 0, 74, 11, GroundShadow), 75, 20, turn: -7), 0);
        // Two waves wide: it slides by one of them and begins again.
        yield return new(
            "oil-tide",
            136,
            74,
            0,
            0,
            0,
            (w, h) =>
                Rectangle(0, 8, w, h - 8, 0, WaxFill)
                + Fill("M0,8 q17,-8 34,0 t34,0 t34,0 t34,0 v6 h-136Z", BrightWax)
                + Stroke("M0,9 q17,-8 34,0 t34,0 t34,0 t34,0", 1.4, "#F7B08E", "stroke-opacity=\"0.8\""),
            0
        );
        yield return new("oil-flame", 26, 36, 0, 0, 0, (w, h) => Circle(13, 20, 24, SoftGlow) + Group(Ornaments.Flame(), 13, 19, 0.86), 12);
    }

    private static IEnumerable<ControlPicture> Wave()
    {
        yield return new("scroll-page", 48, 112, 16, 16, 16, (w, h) =>
            Fill($"M0,5 H{N(w)} V{N(h + 5)} H0Z", Night, "fill-opacity=\"0.45\"")
            + Fill($"M0,0 H{N(w)} V{N(h)} H0Z", PageFill, Outline(3))
            + Stroke($"M0,9 H{N(w)} M0,{N(h - 9)} H{N(w)}", 1.8, Brass)
        );
        yield return new("scroll-rod", 34, 152, 0, 0, 0, (w, h) =>
            Circle(17, 11, 8, BrassFill, Outline(2.6))
            + Circle(17, h - 11, 8, BrassFill, Outline(2.6))
            + Contour(RoundedPath(4, 15, 26, h - 30, 11), 2.4)
            + TwoTone(RoundedPath(4, 15, 26, h - 30, 11), OldPage, 2.4, -4, -3)
        );
    }

    private static IEnumerable<ControlPicture> CutIns()
    {
        yield return new(
            "skill-brush",
            160,
            80,
            56,
            38,
            38,
            (w, h) =>
                Fill(
                    $"M10,8 L{N(w - 42)},2 L{N(w)},12 L{N(w - 26)},34 L{N(w - 8)},70 L50,78 L0,68 L26,42Z",
                    "#07161C",
                    "fill-opacity=\"0.78\""
                ) + Stroke($"M40,2 H{N(w - 60)} M54,78 H{N(w - 44)}", 2.4, Brass),
            4
        );
    }

    private static IEnumerable<ControlPicture> Marks()
    {
        yield return new("page", 26, 32, 0, 0, 0, (w, h) =>
            Fill("M3,2 L22,0 L25,28 L5,31Z", Sunlit, Outline(1.8)) + Stroke("M8,8 l11,-1 M8.6,14 l11,-1 M9.2,20 l7,-0.7", 1.4, OldPage)
        );
        // The last blow cuts the picture in two.
        yield return new(
            "last-cut",
            560,
            60,
            0,
            0,
            0,
            (w, h) =>
                Fill($"M0,34 Q{N(w / 2)},4 {N(w)},26 Q{N(w / 2)},66 0,34Z", Lamp, Outline(3))
                + Fill($"M40,33 Q{N(w / 2)},14 {N(w - 40)},27 Q{N(w / 2)},54 40,33Z", Sunlit),
            6
        );
    }
}
