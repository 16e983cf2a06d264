/*
 * Builds the two clips of the title's name as lists of frames, each frame a full set of placed
 * pieces. Clips picks the moments and At works out a whole frame from two clocks, one for the fall
 * and one for the sway, so no frame depends on the one before. Each letter is drawn around the
 * point of the cord above it and moved or turned as one piece with its threads. CordAt gives the
 * height of that point to both the placing and the drawing, so the two must go on using the same
 * curve.
 */
using SkiaSharp;

namespace Art;

/// <summary>
/// The name of the game on a cord: every letter hangs on its own two threads, and the long vowel is a match.
/// In the coordinates of the screen.
/// </summary>
internal static class Logo
{
    /// <summary>
    /// The cord is symmetrical about this x. Cord draws in screen coordinates and shifts back by
    /// it, because the joint of that piece adds it again.
    /// </summary>
    public const double Middle = 568;
    private const int Drop = 220; // a letter falls for so long
    /// <summary>
    /// Letter i starts at i * 90, so the fifth starts at 360 and has landed at 580, well before the
    /// match is struck at 900.
    /// </summary>
    private const int Apart = 90;
    private const int Struck = 900; // the match is struck
    private const int Flare = 180;

    /// <summary>Letter, middle, turn, and where its two threads hold it.</summary>
    private static readonly (string Letter, double X, double Y, double Turn, (int X, int Y) Left, (int X, int Y) Right)[] Letters =
    [
        ("ル", 300, 110, -5, (-43, -34), (0, -58)),
        ("ミ", 424, 120, 3, (-22, -50), (24, -40)),
        ("ナ", 546, 110, -3, (1, -62), (50, -26)),
        ("ー", 684, 116, -4, (-46, -6), (4, -8)),
        ("ト", 822, 116, 4, (-24, -58), (30, -12)),
    ];

    /// <summary>The letters fall into place one after the other; then they sway.</summary>
    public static IEnumerable<MotionFrames> Clips()
    {
        // Must outlast the flare, which ends at 900 + 180 = 1080, since the second clip takes this
        // moment as its resting state.
        const int entrance = 1500;
        // The same 3200 is the period of the sway in At. If only one is changed, the loop no
        // longer ends where it began.
        const int sway = 3200;
        yield return new("in", entrance, false, Struck, null, false, [.. Moments(entrance, 30).Select(time => (time, At(time, 0)))]);
        // The fall is held at its end, so the first frame here equals the last one of the
        // entrance: both are At(1500, 0).
        yield return new("wait", sway, true, null, null, false, [.. Moments(sway, 200).Select(time => (time, At(entrance, time)))]);
    }

    /// <summary>
    /// Both ends are included, provided that step divides length: 1500 by 30 gives 51 moments.
    /// </summary>
    private static IEnumerable<int> Moments(int length, int step) => Enumerable.Range(0, length / step + 1).Select(i => i * step);

    private static IReadOnlyList<PuppetPiece> At(int fallen, int swaying)
    {
        double struck = Share(fallen - Struck, Flare);
        // Keeps the scale of the glow above zero before the match is struck; its opacity of 0
        // hides it until then.
        double spread = Math.Max(0.01, struck);
        var pieces = new List<PuppetPiece>
        {
            Piece("cord", Joint.Start.Move(Middle, 0), Cord()),
            Piece("glow", Joint.Start.Move(738, 88).Stretch(spread, spread), Circle(0, 0, 150, LampGlow), struck),
        };
        for (int i = 0; i < Letters.Length; i++)
        {
            var letter = Letters[i];
            double share = Share(fallen - i * Apart, Drop);
            // Starts 230 above the resting place and ends at 0. BackOut peaks at about 1.1, so the
            // letter drops some 23 too low before it springs back.
            double height = -230 * (1 - BackOut(share));
            // While swaying is 0 this comes to 2 * sin(i * 1.1) * share: the letter starts
            // straight and lands at the very turn with which the sway begins. The second letter,
            // for example, lands at about 1.78. The 1.1 keeps the letters out of step.
            double turn = 2 * Math.Sin(swaying / 3200.0 * Math.Tau + i * 1.1) - 2 * Math.Sin(i * 1.1) * (1 - share);
            var hook = Joint.Start.Move(letter.X, CordAt(letter.X) + height).Turn(turn);
            pieces.Add(Piece("letter-" + (i + 1), hook, Hung(letter)));
            if (letter.Letter == "ー")
            {
                double flame = struck * (1 + 0.05 * Math.Sin(swaying / 400.0 * Math.Tau));
                // The flame is a piece of its own, so it repeats the steps by which Hung places
                // the match, down from the hook and then turned, to find the point above the
                // match's head.
                var (x, y) = hook.Move(0, letter.Y - CordAt(letter.X)).Turn(letter.Turn).At(54, -29);
                pieces.Add(
                    Piece(
                        "flame",
                        Joint.Start.Move(x, y + 12).Stretch(Math.Max(0.01, flame), Math.Max(0.01, flame)),
                        Group(Ornaments.Flame(), 0, -12, 1.96)
                    )
                );
            }
        }
        return pieces;
    }

    /// <summary>
    /// Opacity is 1 unless given; only the glow passes its own.
    /// </summary>
    private static PuppetPiece Piece(string name, Joint joint, string drawing, double opacity = 1) =>
        new(name, PieceLayer.Body, joint, PieceDrawing.Content(drawing), "", drawing, Opacity: opacity);

    /// <summary>
    /// Held at 0 before the start and at 1 after the end, so callers may pass negative times: 90 of
    /// 180 gives 0.5, -50 gives 0.
    /// </summary>
    private static double Share(double since, double length) => Math.Clamp(since / length, 0, 1);

    private static double BackOut(double share)
    {
        const double over = 1.70158;
        double rest = share - 1;
        return 1 + (over + 1) * rest * rest * rest + over * rest * rest;
    }

    /// <summary>
    /// A parabola close to the curve that Cord draws: 33 in the middle, where the drawn one is at
    /// 31.5, and about 19.2 at x = 300. Change both together, or the threads leave the cord.
    /// </summary>
    private static double CordAt(double x) => 33 - Math.Abs(x - Middle) * Math.Abs(x - Middle) / 5200;

    private static string Cord() =>
        Group(
            Stroke("M196,-6 C330,44 806,44 940,-6", 4.6)
                + Stroke("M196,-6 C330,44 806,44 940,-6", 2, Brass)
                + Ellipse(Middle, 110, 400, 120, SoftGlow, "fill-opacity=\"0.4\"")
                + Scenery.HangingLantern(222, 30, 0.5)
                + Scenery.HangingLantern(914, 30, 0.5)
                + TitlePlate(Middle, 190, "夜ふかし図書館の冒険", 232, 17),
            -Middle
        );

    /// <summary>A letter and its threads, drawn from the point of the cord above it.</summary>
    private static string Hung((string Letter, double X, double Y, double Turn, (int X, int Y) Left, (int X, int Y) Right) letter)
    {
        double down = letter.Y - CordAt(letter.X);
        string Thread((int X, int Y) hook)
        {
            // The hook's height on the cord relative to the letter's own point, since the drawing
            // has its origin there. The thread leans inwards, its upper end at 0.8 of the hook's
            // distance.
            double top = CordAt(letter.X + hook.X) - CordAt(letter.X);
            string line = $"M{N(hook.X)},{N(down + hook.Y)} L{N(hook.X * 0.8)},{N(top)}";
            return Stroke(line, 3) + Stroke(line, 1.3, Brass);
        }
        string sign = letter.Letter == "ー" ? Group(Match(), 0, 0, 1.12) : Sign(letter.Letter, 138);
        return Thread(letter.Left) + Thread(letter.Right) + Group(sign, 0, down, 1, letter.Turn);
    }

    /// <summary>Ink, brass, ink, enamel: the order of every sign in the game.</summary>
    private static string Sign(string letter, double size)
    {
        using var font = new SKFont(Fonts.Instance.FromFamilyName(Serif, SKFontStyleWeight.Bold, default, default), (float)size);
        using var path = font.GetTextPath(letter, new SKPoint(0, 0));
        // Text is laid out from its baseline, so the shift by the middle of these bounds puts the
        // centre of the glyph at 0,0, where Hung turns it.
        var box = path.Bounds;
        string shape = path.ToSvgPathData();
        // An outline lies half outside the shape, so each narrower rim leaves a ring of the wider
        // one: 15 over 22 shows 3.5. They must be painted from wide to narrow.
        string Rim(double width, string colour) => Fill(shape, colour, Outline(width, colour));
        return Group(
            Group(Rim(25, Ink), 2, 5)
                + Rim(22, Ink)
                + Rim(15, Brass)
                + Group(Rim(11, BrightBrass), -1, -1.5)
                + Rim(8, Ink)
                + TwoTone(shape, "#FFF1CF", 0, -3, -4, shade: "#F2B85C"),
            -box.MidX,
            -box.MidY
        );
    }

    private static string Match()
    {
        const string stick = "M-54,-8 L38,-10 V10 L-54,9 Q-58,0 -54,-8Z";
        const string head = "M34,-13 C50,-18 62,-10 62,0 C62,11 50,18 34,13Z";
        // The outline of stick and head together. The rims follow it so that none of them runs
        // across the place where the two meet; a change to either part belongs here too.
        const string both = "M-54,-8 L34,-10 V-13 C50,-18 62,-10 62,0 C62,11 50,18 34,13 V10 L-54,9 Q-58,0 -54,-8Z";
        string Rim(double width, string colour) => Fill(both, colour, Outline(width, colour));
        return Group(Rim(19, Ink), 2, 5)
            + Rim(16, Ink)
            + Rim(9, Brass)
            + Rim(3, Ink)
            + TwoTone(stick, "#FFF1CF", 0, -2, -5, shade: "#F2B85C")
            + TwoTone(head, Wax, 2, -3, -4);
    }
}
