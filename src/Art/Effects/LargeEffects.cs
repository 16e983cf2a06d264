using System.Text.RegularExpressions;

namespace Art;

/// <summary>
/// Special skills, drawn for the size at which they are shown: 240 units wide, so that one covers a group.
/// First small signs of the attribute gather around whoever casts; then it bursts over those whom it concerns, and comes to rest.
/// </summary>
internal static partial class LargeEffects
{
    /// <summary>A drawing and its way: between two moments it starts fast and ends slowly.</summary>
    private sealed record Layer(string Drawing, params Moment[] Way);

    /// <summary>
    /// Time in ms. High = how high the drawing is against its width.
    /// What grows begins at less than a fifth of its size: the packer takes it for as large as it gets only then.
    /// </summary>
    private readonly record struct Moment(
        int Time,
        double Size,
        double X = 0,
        double Y = 0,
        double Turn = 0,
        double Opacity = 1,
        double High = 1
    );

    public const int GatherLength = 800; // the wind-up, and the breath before it
    public const int Length = 900;
    public const int Peak = 360; // everything is there: whoever is struck feels it now

    private const int Step = 30;

    /// <summary>Those that special skills and changes of shape have.</summary>
    public static readonly string[] All = ["fire", "water", "wind", "light", "dark", "holy", "curse", "heal", "revive", "up"];

    public static MotionFrames Gather(string key) => Frames("gather", GatherLength, GatherLength, Signs(key));

    public static MotionFrames Burst(string key) =>
        Frames(
            "anime_1",
            Length,
            Peak,
            [
                .. key switch
                {
                    "fire" => Fire(),
                    "water" => Water(),
                    "wind" => Wind(),
                    "light" => Light(),
                    "dark" => Dark(),
                    "holy" => Holy(),
                    "curse" => Curse(),
                    "heal" => Heal(),
                    "revive" => Revive(),
                    _ => Up(),
                },
            ]
        );

    private static MotionFrames Frames(string name, int length, int effect, IReadOnlyList<Layer> layers) =>
        new(
            name,
            length,
            false,
            effect,
            null,
            false,
            [
                .. Enumerable
                    .Range(0, length / Step + 1)
                    .Select(i => (i * Step, (IReadOnlyList<PuppetPiece>)[.. layers.Select(layer => Piece(layer, i * Step))])),
            ]
        );

    private static PuppetPiece Piece(Layer layer, int time)
    {
        var (size, x, y, turn, opacity, high) = At(layer.Way, time);
        var joint = Joint.Start.Move(x, y).Turn(turn).Stretch(size, size * high);
        return new("layer", PieceLayer.Over, joint, PieceDrawing.Content(layer.Drawing), "", layer.Drawing, Opacity: opacity);
    }

    private static (double Size, double X, double Y, double Turn, double Opacity, double High) At(Moment[] way, int time)
    {
        if (time < way[0].Time)
            return (way[0].Size, way[0].X, way[0].Y, way[0].Turn, 0, way[0].High);
        int next = Array.FindIndex(way, moment => moment.Time > time);
        var to = next < 0 ? way[^1] : way[next];
        var from = next < 0 ? to : way[next - 1];
        double share = next < 0 ? 1 : (double)(time - from.Time) / (to.Time - from.Time);
        double eased = 1 - (1 - share) * (1 - share);
        double Mixed(double a, double b) => a + (b - a) * eased;
        return (
            Mixed(from.Size, to.Size),
            Mixed(from.X, to.X),
            Mixed(from.Y, to.Y),
            Mixed(from.Turn, to.Turn),
            from.Opacity + (to.Opacity - from.Opacity) * share,
            Mixed(from.High, to.High)
        );
    }

    /// <summary>Comes up at once, a little too large, stays, and draws together where it is: nothing shows through anything else.</summary>
    private static Layer Sudden(string drawing, int from, int until, double x = 0, double y = 0, double turn = 0, double turned = 0) =>
        new(
            drawing,
            [
                new(from, 0.15, x, y, turn),
                new(from + 120, 1.08, x, y, turn + turned * 0.5),
                new(from + 210, 1, x, y, turn + turned * 0.7),
                new(until, 1, x, y, turn + turned * 0.9),
                .. Away(until, 1, x, y, turn + turned),
            ]
        );

    private static Moment[] Away(int from, double size, double x, double y, double turn = 0) =>
        [new(from + 60, size * 1.06, x, y, turn), new(from + 210, size * 0.16, x, y, turn), new(from + 240, size * 0.1, x, y, turn, 0)];

    /// <summary>Small signs that fly out on all sides. Sinks = how far they fall meanwhile, or rise.</summary>
    private static IEnumerable<Layer> Flying(Func<int, string> sign, int count, double near, double far, double sinks, int from = 60) =>
        Enumerable
            .Range(0, count)
            .Select(i =>
            {
                double t = (i * 360.0 / count + i % 3 * 11 - 78) * Math.PI / 180;
                double reach = far * (0.86 + i % 3 * 0.12);
                double size = 0.8 + i % 2 * 0.4;
                var (x, y) = (Math.Cos(t), Math.Sin(t) * 0.8);
                return new Layer(
                    sign(i),
                    new(from, size * 0.15, x * near, y * near, i * 40),
                    new(from + 260, size, x * reach, y * reach, i * 40 + 70),
                    new(from + 480, size, x * reach * 1.06, y * reach * 1.06 + sinks * 0.4, i * 40 + 100),
                    new(Length, size * 0.7, x * reach * 1.1, y * reach * 1.1 + sinks, i * 40 + 130, 0)
                );
            });

    /// <summary>Six signs that circle into the hands of whoever casts, and the ring on the ground that closes under him.</summary>
    private static Layer[] Signs(string key)
    {
        string colour = ColourOf(key);
        var ring = new Layer(
            Stroke(EllipsePath(0, 44, 62, 17), 5.4) + Stroke(EllipsePath(0, 44, 62, 17), 2.6, colour),
            new(0, 1.5, 0, -22, 0, 0),
            new(200, 1.2, 0, -8, 0, 1),
            new(680, 0.7, 0, 14, 0, 1),
            new(GatherLength, 0.4, 0, 27, 0, 0)
        );
        return
        [
            ring,
            .. Enumerable
                .Range(0, 6)
                .Select(i =>
                {
                    int from = i * 45;
                    Moment Way(double share, double radius, double size, double opacity)
                    {
                        double t = (i * 60 + share * 150) * Math.PI / 180;
                        int time = from + (int)((GatherLength - 40 - from) * share);
                        return new(time, size, Math.Cos(t) * radius, Math.Sin(t) * radius * 0.8 - 6, 0, opacity);
                    }
                    return new Layer(
                        Sign(key, i),
                        [Way(0, 96, 0.2, 0), Way(0.25, 84, 1, 1), Way(0.5, 64, 1.1, 1), Way(0.75, 36, 1, 1), Way(1, 6, 0.3, 0.6)]
                    );
                }),
        ];
    }

    private static string ColourOf(string key) =>
        key switch
        {
            "heal" => "#8CC56A",
            "dark" => Violet,
            "revive" => Sunlit,
            "up" => Lamp,
            _ => AttributeColours[key],
        };

    private static readonly string Violet = Mix(AttributeColours["dark"], "#B9AEE6", 0.34);

    /// <summary>An attribute in small. Every second one has another colour.</summary>
    private static string Sign(string key, int number)
    {
        bool even = number % 2 == 0;
        var (shape, other) = key switch
        {
            "fire" => ("M0,-15 C9,-7 12,0 10,7 C7,14 -7,14 -10,7 C-11,1 -7,-2 -6,-7 C-2,-4 -1,-9 0,-15Z", Lamp),
            "water" => ("M0,-14 C7,-4 10,2 8,8 C5,14 -5,14 -8,8 C-10,2 -7,-4 0,-14Z", Foam),
            "wind" => ("M0,-14 C12,-6 12,8 0,14 C-11,6 -11,-6 0,-14Z", Leaf),
            "light" => (Rays(4, 15, 5), Sunlit),
            "dark" => (even ? "M4,-13 C-8,-14 -14,-4 -12,4 C-9,14 4,15 10,7 C2,8 -5,-1 4,-13Z" : Rays(4, 12, 4), Sunlit),
            "holy" => ("M-2,-12 H2 V-9 C10,-7 8,2 10,6 L14,11 H-14 L-10,6 C-8,2 -10,-7 -2,-9Z", BrightBrass),
            "curse" => ("M-14,-10 L0,-4 L14,-10 L8,4 L0,14 L-8,4Z", DarkWax),
            "heal" => ("M-4,-12 H4 V-4 H12 V4 H4 V12 H-4 V4 H-12 V-4 H-4Z", Sunlit),
            "revive" => ("M0,14 C-12,4 -8,-10 10,-14 C12,0 8,8 0,14Z", Page),
            _ => ("M0,-12 L12,2 V9 L0,-2 L-12,9 V2Z", BrightBrass),
        };
        return Small(shape, even ? ColourOf(key) : other);
    }

    private const string Foam = "#BFE8F4";

    private static string Large(string shape, string colour, string inside = "") =>
        Contour(shape, 2.7, 0.8, 1.4) + TwoTone(shape, colour, 1.7, -5, -6, inside: inside, rim: 2);

    private static string Small(string shape, string colour) => Contour(shape, 2.2, 0.6, 1) + TwoTone(shape, colour, 1.3, -2, -2.4);

    private static string Mirrored(string path) => Across().Replace(path, static x => x.Value[0] == '-' ? x.Value[1..] : "-" + x.Value);

    /// <summary>The first number of each pair.</summary>
    [GeneratedRegex(@"-?[\d.]+(?=,)")]
    private static partial Regex Across();

    /// <summary>A star whose rays bend in.</summary>
    private static string Rays(int count, double outer, double inner, double turn = 0)
    {
        string path = "";
        for (int i = 0; i <= count; i++)
        {
            double tip = (i * 360.0 / count + turn - 90) * Math.PI / 180;
            double between = tip - Math.PI / count;
            path +=
                i == 0
                    ? $"M{N(outer * Math.Cos(tip))},{N(outer * Math.Sin(tip))} "
                    : $"Q{N(inner * Math.Cos(between))},{N(inner * Math.Sin(between))} {N(outer * Math.Cos(tip))},{N(outer * Math.Sin(tip))} ";
        }
        return path + "Z";
    }
}
