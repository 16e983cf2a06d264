using System.Text;

namespace Art;

/// Where fighters are called: before the shelves light rises from the desk, out of a pop-up book.
static class Summoning
{
    const double Middle = 566;

    static readonly (double Left, double Width, double Wall, string Roof, int Seed)[] Town =
    [
        (-232, 54, 70, "#2F6E74", 3),
        (-176, 46, 112, "#A4553A", 8),
        (-126, 60, 74, "#5B4A78", 5),
        (70, 60, 84, "#A4553A", 6),
        (134, 46, 124, "#2F6E74", 9),
        (184, 56, 66, "#A8343C", 4),
    ];

    /// Drawn for the screen's own width; the caller moves it into the middle of a wider stage.
    public static IEnumerable<StageLayer> Layers()
    {
        yield return new("room", Shelves() + Desk());
        yield return new("light", Light(), Flicker: true);
    }

    /// It lies on the desk, before whatever stands in its light; 660 wide and 290 high.
    public static string PopUpBook() => Group(Houses() + Book(), 330 - Middle, -300);

    static string Shelves() =>
        Rectangle(-40, 0, 1216, 480, 0, "#17343C")
        + string.Concat(Enumerable.Range(-1, 6).Select(i => Scenery.BookShelf(i * 232 - 20, 40, 222, 434, 4, 40 + i, 0.42)));

    static string Desk() =>
        Fill("M-40,470 H1176 V640 H-40Z", "#5B392F", Outline(3))
        + Stroke("M-40,475 H1176", 2, "#C08A55")
        + Stroke("M-40,512 H1176 M-40,566 H1176", 2, "#3A2428")
        + Ellipse(Middle, 530, 560, 120, SoftGlow, "fill-opacity=\"0.7\"");

    /// It rises in a fan, with a few sparks.
    static string Light()
    {
        string fan = NextId();
        var drawing = new StringBuilder(
            "<defs>" + LinearGradient(fan, (0, Lamp, 0), (0.55, Lamp, 0.2), (1, Glow, 0.6)) + "</defs>" + Circle(Middle, 330, 250, SoftGlow)
        );
        foreach (var (left, right) in new[] { (-330, -230), (-170, -90), (-40, 40), (90, 170), (230, 330) })
        {
            drawing.Append(
                Fill(
                    $"M{N(Middle + left * 0.5)},500 L{N(Middle + left * 1.25)},100 H{N(Middle + right * 1.25)} L{N(Middle + right * 0.5)},500Z",
                    $"url(#{fan})",
                    "fill-opacity=\"0.75\""
                )
            );
        }
        foreach (
            var (x, y, size) in new[]
            {
                (-196, 310, 6),
                (-120, 170, 4),
                (150, 200, 6),
                (206, 340, 5),
                (-250, 404, 4),
                (262, 250, 4),
                (96, 370, 3),
            }
        )
        {
            drawing.Append(Star(Middle + x, y, size, BrightBrass));
        }
        return drawing.ToString();
    }

    /// They fold up when the book is opened; each stands on its glued foot.
    static string Houses() =>
        string.Concat(
            Town.Select(house =>
                Fill($"M{N(Middle + house.Left - 4)},492 h{N(house.Width + 8)} l6,10 h{N(-house.Width - 20)}Z", Sunlit, Outline(1.6))
                + Scenery.House(
                    Middle + house.Left,
                    494,
                    house.Width,
                    house.Wall,
                    house.Wall * 0.55,
                    "#F0DDB4",
                    house.Roof,
                    "#E9D6AE",
                    0.22,
                    house.Seed
                )
            )
        );

    static string Book()
    {
        string cover =
            $"M{N(Middle - 262)},480 H{N(Middle + 262)} L{N(Middle + 326)},562 L{N(Middle + 8)},578 H{N(Middle - 8)} L{N(Middle - 326)},562Z";
        return Fill(cover, Night, "fill-opacity=\"0.5\" transform=\"translate(6,10)\"")
            + Fill(cover, Wax, Outline(3.4))
            + Stroke($"M{N(Middle - 318)},559 L{N(Middle - 8)},574 H{N(Middle + 8)} L{N(Middle + 318)},559", 1.6, Brass)
            + Page(-1)
            + Page(1)
            + Stroke($"M{N(Middle)},498 V566", 2.4, Leather);
    }

    /// One side of the book, -1 or 1.
    static string Page(int side)
    {
        string page = $"M{X(0)},498 C{X(60)},478 {X(190)},474 {X(256)},484 L{X(312)},552 C{X(220)},536 {X(70)},544 {X(0)},566Z";
        return Fill(page, OldPage, $"transform=\"translate({side * 4},6)\" " + Outline(2))
            + TwoTone(page, Sunlit, 2.4, -4, -5, OldPage)
            + string.Concat(
                Enumerable
                    .Range(0, 4)
                    .Select(i =>
                        Stroke(
                            $"M{X(96 + i * 8)},{500 + i * 11} Q{X(170 + i * 8)},{492 + i * 11} {X(240 + i * 12)},{498 + i * 11}",
                            1.8,
                            "#CDB182"
                        )
                    )
            );

        string X(double from) => N(Middle + side * from);
    }
}
