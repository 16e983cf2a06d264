namespace Art;

/// <summary>Small scenes that tell a row of the master data: a place, somebody in it, a title.</summary>
internal static class Vignette
{
    /// <summary>The middle of a place, filling a picture; its horizon lies below the middle, so that little of the floor shows.</summary>
    public static string View(string stage, double width, double height) =>
        View(Stage.Views.FirstOrDefault(view => view.Name == stage) ?? Stage.Views.First(), width, height);

    public static string View(Stage place, double width, double height)
    {
        double scale = Math.Max(width / Stage.Width, height / 420);
        return Clip(
            $"M0,0 H{N(width)} V{N(height)} H0Z",
            Group(place.Whole(), (width - Stage.Width * scale) / 2, Math.Min(0, height / 2 - 210 * scale), scale)
        );
    }

    /// <summary>
    /// A framed banner: the title on a calm page on the left, the picture on the right. The page ends before the figures begin.
    /// Titles have two sizes: large up to seven letters, small up to ten.
    /// </summary>
    /// <param name="zoom">Smaller for scenes whose people stand far apart.</param>
    public static string Banner(Scene scene, double width, double height, string title, string note = "", double zoom = 1)
    {
        double edge = width * 0.58;
        double size = title.Length > 7 ? 18 : 25;
        double line = height * 0.5 - (note == "" ? 8 : 18) + size * 0.36;
        string page = $"M0,0 H{N(edge + 4)} Q{N(edge + 26)},{N(height * 0.5)} {N(edge - 4)},{N(height)} H0Z";
        string paper = Mix(scene.Light.Top, Palette.Night, 0.15);
        return Clip(
                PlatePath(3, 3, width - 6, height - 8, 8),
                Group(scene.Whole(), width * 0.805, height - 15, width / 720 * zoom)
                    + Fill(page, Palette.Night, "fill-opacity=\"0.4\" transform=\"translate(5,0)\"")
                    + Fill(page, paper)
                    + Stroke(page, 2.2, Brass)
                    + Stroke($"M20,{N(line + 12)} H{N(20 + size * title.Length * 0.5)}", 1.6, Brass)
                    + Diamond(24 + size * title.Length * 0.5, line + 12, 3.4)
            )
            + Fill(PlatePath(3, 3, width - 6, height - 8, 8), "none", Outline(2.6))
            + Fill(PlatePath(7, 7, width - 14, height - 16, 7), "none", Outline(1.3, BrightBrass))
            + Text(20, line, title, size, Sunlit, 900, Serif)
            + Text(20, line + 32, note, 14, BrightBrass, 800);
    }

    /// <summary>A notice: what it tells of, and its words on a sheet below. Lines are parted by "\n".</summary>
    public static string Notice(Scene scene, double width, double height, string title, string text)
    {
        const double line = 23;
        string[] lines = text.Split('\n');
        double sheet = 52 + lines.Length * line;
        double top = height - sheet;
        return Group(scene.Draw(width, height - sheet + 14), 0, 0)
            + Rectangle(0, top, width, sheet, 0, Palette.Night)
            + Rectangle(0, top, width, 2.4, 0, Brass)
            + Text(24, top + 34, title, 22, Sunlit, 900, Serif)
            + string.Concat(lines.Select((words, i) => Text(24, top + 60 + i * line, words, 14.5, BrightBrass, 700)));
    }

    /// <summary>The name of a special skill, written with a broad brush.</summary>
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

    /// <summary>A postage stamp with somebody who says something.</summary>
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
