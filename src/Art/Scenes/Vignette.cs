namespace Art;

/// Small scenes that tell a row of the master data: a place, somebody in it, a title.
static class Vignette
{
    /// The middle of a place, filling a picture.
    public static string View(string stage, double width, double height)
    {
        var place = Stage.Views.FirstOrDefault(view => view.Name == stage) ?? Stage.Views.First();
        double scale = Math.Max(width / Stage.Width, height / 420);
        return Clip(
            $"M0,0 H{N(width)} V{N(height)} H0Z",
            Group(place.Whole(), (width - Stage.Width * scale) / 2, (height - 500 * scale) / 2, scale)
        );
    }

    /// A framed banner: the title on the left, whoever it is about on the right.
    public static string Banner(string stage, double width, double height, string title, string note, string figure)
    {
        double size = Math.Min(height * 0.26, (width - 40) / Math.Max(6, title.Length + 3));
        return Clip(
                PlatePath(3, 3, width - 6, height - 8, 8),
                View(stage, width, height)
                    + Rectangle(0, 0, width, height, 0, Night, "fill-opacity=\"0.3\"")
                    + Circle(width - height * 0.6, height * 0.5, height * 0.9, LampGlow, "fill-opacity=\"0.7\"")
                    + Group(figure, width - height * 0.62, height * 0.95)
            )
            + Fill(PlatePath(3, 3, width - 6, height - 8, 8), "none", Outline(2.6))
            + Fill(PlatePath(7, 7, width - 14, height - 16, 7), "none", Outline(1.3, BrightBrass))
            + OutlinedText(20, height * (note == "" ? 0.62 : 0.56), title, size, Sunlit, Ink, size * 0.25, 900, Serif, "start")
            + (note == "" ? "" : OutlinedText(20, height * 0.8, note, size * 0.56, BrightBrass, Ink, size * 0.2, 800, Sans, "start"));
    }

    /// A page of memories: the people of a row before the place of their story.
    public static string Memory(string stage, IReadOnlyList<Look> people, double width, double height, int burstSeams)
    {
        var mood = PortraitFace.Six[people.Count > 1 ? 1 : 0];
        double size = height / 640;
        string figures = string.Concat(
            people.Select(
                (who, i) =>
                    Group(
                        Portrait.Draw(who, mood, mirrored: i % 2 == 1, burstSeams: burstSeams),
                        width * (people.Count > 1 ? 0.3 + i * 0.42 : 0.52),
                        height * 0.42,
                        size * 0.86
                    )
            )
        );
        return Clip(
            $"M0,0 H{N(width)} V{N(height)} H0Z",
            View(stage, width, height)
                + Circle(width * 0.5, height * 0.45, height * 0.8, SoftGlow)
                + figures
                + Rectangle(0, 0, width, height, 0, Lamp, "fill-opacity=\"0.08\"")
        );
    }

    /// The name of a special skill, written with a broad brush.
    public static string SkillName(string name, double width, double height, CutInColours ink)
    {
        double half = width / 2 - 34;
        string brush =
            $"M{N(-half - 20)},-30 L{N(half - 10)},-36 L{N(half + 28)},-27 L{N(half + 6)},-8 L{N(half + 20)},26 "
            + $"L{N(-half + 14)},34 L{N(-half - 28)},25 L{N(-half - 8)},2Z";
        return Group(
            Fill(brush, "#07161C", "fill-opacity=\"0.72\"")
                + Stroke($"M{N(-half)},-36 H{N(half - 20)} M{N(-half + 10)},34 H{N(half)}", 2.4, Brass)
                + OutlinedText(0, 17, name, 46, ink.Light, Ink, 11, 900, Serif),
            width / 2,
            height / 2
        );
    }

    /// A postage stamp with somebody who says something.
    public static string Stamp(string text, Look who, string eyes, string mouth)
    {
        string paper = Ornaments.Perforated(6, 6, 100, 100, 9);
        double size = Math.Min(17, 92.0 / text.Length);
        return Fill(paper, Sunlit, Outline(2.2))
            + Clip(
                RoundedPath(13, 13, 86, 86, 3),
                Rectangle(13, 13, 86, 86, 0, Mix(ForceColours[who.Force], Sunlit, 0.35))
                    + Rays(56, 60, 80, 9, Sunlit, 0.25)
                    + Group(Figure.Draw(who, Poses.Bust with { Eyes = eyes, Mouth = mouth, Unarmed = true }, shadow: false), 54, 158, 1.32)
            )
            + Stroke(RoundedPath(13, 13, 86, 86, 3), 1.6)
            + OutlinedText(56, 95, text, size, Sunlit, Ink, size * 0.32, 900);
    }
}
