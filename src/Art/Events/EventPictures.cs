namespace Art;

/// <summary>What leads through an event: its name, doors to other rooms, and small signs.</summary>
internal static class EventPictures
{
    /// <summary>A line under the name, and what has landed on the book. Without a line there is a moth.</summary>
    private static readonly Dictionary<string, (string Mark, string Note)> Logos = new()
    {
        ["0001"] = ("bookmark", "借りたままの本、集まれ"),
        ["0002"] = ("broom", "ほこりにも、言い分がある"),
        ["0003"] = ("chat", "どちらの組も、聞こえています"),
        ["0004"] = ("feather", "短いほど、長く残る"),
        ["0005"] = ("tower", "下りると、屋上です"),
        ["0006"] = ("ticket", "どの暦にも、ない一日"),
        ["0110"] = ("door", "持ち主さん、いませんか"),
    };

    /// <summary>The name of an event on the book that it fell out of. Long names have two lines.</summary>
    public static string Logo(string name, string image)
    {
        var (mark, note) = Logos.GetValueOrDefault(image, ("", ""));
        int half = name.Length > 7 ? (name.Length + 1) / 2 : name.Length;
        string[] lines = half < name.Length ? [name[..half], name[half..]] : [name];
        double size = Math.Min(50, 212.0 / half);
        return Group(OpenBook(-116, -48, 116, 50), 150, 86)
            + (mark == "" ? Ornaments.Moth(150, 32, 0.8, -8) : Group(Icons.Draw(mark), 150, 30, 1.5, -8))
            + string.Concat(
                lines.Select(
                    (line, i) =>
                        OutlinedText(
                            150,
                            86 + size * 0.36 + (i - (lines.Length - 1) / 2.0) * size * 1.04,
                            line,
                            size,
                            BrightBrass,
                            Ink,
                            10,
                            900,
                            Serif
                        )
                )
            )
            + OutlinedText(150, 160, note, 15, Sunlit, Ink, 5, 800);
    }

    /// <summary>A way into another room. The lower left stays dark: there the page writes what is behind it.</summary>
    public static string Door(Scene scene, double width, double height, string kind)
    {
        string plate = PlatePath(3, 3, width - 6, height - 8, 8);
        double wide = 17 + kind.Length * 14;
        string veil = NextId();
        bool isWide = width > height * 2;
        double scale = Math.Max(height / 196, width / 620);
        double middle = width * (isWide ? 0.7 : 0.56);
        string view = Group(scene.Whole(), middle, height - 16, scale);
        // Beside the people a wide one shows more of their place: the same again, as in a mirror, so that nothing breaks off.
        double edge = middle - Scene.Width / 2 * scale;
        if (isWide)
            view =
                Group($"<g transform=\"scale(-1,1)\">{Sets.Draw(scene.Set, scene.Light)}</g>", edge * 2 - middle, height - 16, scale)
                + Clip($"M{N(edge)},0 H{N(width)} V{N(height)} H{N(edge)}Z", view);
        return Fill(plate, Night, "fill-opacity=\"0.5\" transform=\"translate(0,3)\"")
            + Clip(
                plate,
                view
                    + $"<defs>{LinearGradient(veil, (0.45, Night, 0), (1, Night, 0.86))}</defs>"
                    + Rectangle(0, 0, width, height, 0, $"url(#{veil})")
            )
            + Fill(plate, "none", Outline(2.6))
            + Fill(PlatePath(7, 7, width - 14, height - 16, 7), "none", Outline(1.3, BrightBrass))
            + (
                kind == ""
                    ? ""
                    : Fill($"M14,1 H{N(14 + wide)} l-5,9 l5,9 H14Z", WaxFill, Outline(1.8)) + Text(20, 15, kind, 13, Sunlit, 800)
            );
    }

    /// <summary>A small sign in a ring; its name stands below it.</summary>
    public static string Sign(string icon) =>
        Circle(30, 32.5, 26, Night, "fill-opacity=\"0.5\"")
        + Circle(30, 30, 26, BrassFill, Outline(2.2))
        + Circle(30, 30, 21, TealFill, Outline(1.4))
        + Group(Icons.Draw(icon), 30, 30, 0.86);

    /// <summary>Whoever waits for the next part of an event stands on a book; its name goes on the plate.</summary>
    public static string Base() =>
        Ellipse(102, 42, 92, 30, SoftGlow)
        + Contour("M22,30 L150,14 L184,34 L184,46 L54,66 L22,42Z", 2.4)
        + Fill("M22,30 L54,52 L54,66 L22,42Z", DarkWax, Outline(1.6))
        + Fill("M54,52 L184,34 V46 L54,66Z", Page, Outline(1.6))
        + Stroke("M56,57 L184,38.5 M56,61.5 L184,42.5", 1, OldPage)
        + Fill("M22,30 L150,14 L184,34 L54,52Z", Wax, Outline(1.8))
        + Stroke("M32,31 L149,17.4 L173,33 L56,48.4Z", 1.4, BrightBrass)
        + Star(103, 33, 6, BrightBrass)
        + Fill(PlatePath(4, 64, 196, 46, 7), Night, "fill-opacity=\"0.5\" transform=\"translate(0,3)\"")
        + Fill(PlatePath(4, 64, 196, 46, 7), TealFill, Outline(2.4))
        + Fill(PlatePath(8, 68, 188, 38, 6), "none", Outline(1.2, BrightBrass));

    /// <summary>A page of an event's or a diary's help: one scene, a heading, and below it a few lines.</summary>
    public static string Lesson(Scene scene, string heading, params string[] lines)
    {
        double size = Math.Min(15, 500.0 / lines.Append("").Max(line => line.Length));
        double top = 240 - lines.Length * size * 1.42 - 14;
        return Clip("M0,0 H540 V240 H0Z", Group(scene.Whole(), 270, lines.Length > 0 ? Math.Max(200, top + 40) : 222))
            + Fill("M0,0 H540 V40 H0Z", Night, "fill-opacity=\"0.7\"")
            + OutlinedText(270, 28, heading, Math.Min(22, 500.0 / heading.Length), Sunlit, Ink, 6, 900, Serif)
            + (
                lines.Length == 0
                    ? ""
                    : Rectangle(0, top, 540, 240 - top, 0, Night, "fill-opacity=\"0.84\"") + Rectangle(0, top, 540, 2, 0, Brass)
            )
            + string.Concat(
                lines.Select((line, i) => Text(270, top + 8 + (i + 0.94) * size * 1.42, line, size, Sunlit, 700, Sans, "middle"))
            );
    }
}
