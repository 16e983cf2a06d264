using System.Text;

namespace Art;

/// <summary>Where fighters are called: before the shelves light rises from the desk, out of a pop-up book.</summary>
internal static class Summoning
{
    private const double Middle = 566;

    private static readonly (double Left, double Width, double Wall, string Roof, int Seed)[] Town =
    [
        (-232, 54, 70, "#2F6E74", 3),
        (-176, 46, 112, "#A4553A", 8),
        (-126, 60, 74, "#5B4A78", 5),
        (70, 60, 84, "#A4553A", 6),
        (134, 46, 124, "#2F6E74", 9),
        (184, 56, 66, "#A8343C", 4),
    ];

    /// <summary>Drawn for the screen's own width; the caller moves it into the middle of a wider stage.</summary>
    public static IEnumerable<StageLayer> Layers()
    {
        yield return new("room", Shelves() + Desk());
        yield return new("light", Light(), Flicker: true);
    }

    /// <summary>It lies on the desk, before whatever stands in its light; 660 wide and 290 high.</summary>
    public static string PopUpBook() => Group(Houses() + SummonPictures.LyingBook(Middle, 480, Wax), 330 - Middle, -300);

    private static string Shelves() =>
        Rectangle(-40, 0, 1216, 480, 0, "#17343C")
        + string.Concat(Enumerable.Range(-1, 6).Select(i => Scenery.BookShelf(i * 232 - 20, 40, 222, 434, 4, 40 + i, 0.42)));

    private static string Desk() =>
        Fill("M-40,470 H1176 V640 H-40Z", "#5B392F", Outline(3))
        + Stroke("M-40,475 H1176", 2, "#C08A55")
        + Stroke("M-40,512 H1176 M-40,566 H1176", 2, "#3A2428")
        + Ellipse(Middle, 530, 560, 120, SoftGlow, "fill-opacity=\"0.7\"");

    /// <summary>It rises in a fan, with a few sparks, and has no edge on the desk where no book lies over it.</summary>
    private static string Light()
    {
        string fan = NextId();
        var drawing = new StringBuilder(
            "<defs>"
                + LinearGradient(fan, (0, Lamp, 0), (0.55, Lamp, 0.2), (0.8, Glow, 0.5), (1, Glow, 0))
                + "</defs>"
                + Circle(Middle, 330, 250, SoftGlow)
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

    /// <summary>They fold up when the book is opened; each stands on its glued foot.</summary>
    private static string Houses() =>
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
}
