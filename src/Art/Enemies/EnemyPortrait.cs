using System.Text.RegularExpressions;

namespace Art;

/// <summary>
/// An enemy as large as the half figure of a fighter and in its place: the same creature with finer lines, in a manner of its own.
/// </summary>
internal static partial class EnemyPortrait
{
    private const double Height = 330;
    private const double Ground = 190; // below the origin, which is the middle of a fighter's face
    private const int Breath = 3200;

    /// <summary>
    /// BODY: SIZE TILT ARM LEG JAW: what it has with it, NAME X UP SIZE each, from the middle of the ground.
    /// What comes before "|" lies behind the creature. A body without a line stands as it does in battles.
    /// </summary>
    private const string Lines = """
        dog: 0.94 -7 26 6 0.5: | rice -142 6 2.2
        candle: 0.94 5 -8 0 0: bookpile 112 6 1.5 |
        crab: 0.8 0 30 5 0.5: | stopwatch 16 206 1.7, ticket -66 -16 1.5
        ant: 0.86 3 12 8 0.6: page 96 206 1.5 | stamp -132 -4 1.6
        snake: 0.92 4 0 0 0.7: | spoon -120 4 1.8
        snail: 0.9 -2 0 0 0: | jam -118 -12 1.6
        octopus: 0.84 -4 26 8 0.6: page 132 150 1.7 | ink -126 -14 1.7
        heron: 1 3 -8 4 0: | page -102 -14 1.5
        scissors: 1 -5 22 10 0.8: | thread -120 -16 1.8
        jacket: 0.98 -6 24 0 0.8: feather -128 176 1.8 | feather 130 46 1.4
        turtle: 0.98 -3 10 6 0: | map -116 -14 1.7
        owl: 1 5 14 0 0: | muted 112 150 1.2, book -104 -12 1.6
        chair: 1 -5 22 0 0.6: | spoon 126 -12 1.6
        spider: 0.9 0 12 8 0.8: dust 6 0 2.4 | thread 74 -12 1.6
        golem: 0.94 -4 22 4 0.6: | card -124 -16 1.5
        clock: 1 5 36 4 0: lock 116 120 1.7 | key 112 -14 1.7
        guardian: 0.94 0 0 0 0: |
        moth: 0.94 -5 18 0 0: candle -142 0 1.4 |
        whale: 0.96 -4 12 0 0.7: |
        dragon: 1 -3 14 4 0.7: | page -112 -14 1.6
        """;

    private sealed record Manner(double Size, EnemyPose Pose, string Behind, string Before);

    private static readonly Dictionary<string, Manner> Manners = Lines
        .Split('\n')
        .Select(line => line.Split(": "))
        .ToDictionary(line => line[0], line => Read(line[1].Split(' '), line[2].Split('|', StringSplitOptions.TrimEntries)));

    private static Manner Read(string[] pose, string[] things)
    {
        double[] numbers = [.. pose.Select(double.Parse)];
        return new(numbers[0], new(Tilt: numbers[1], Arm: numbers[2], Leg: numbers[3], Jaw: numbers[4]), things[0], things[1]);
    }

    private static Manner Of(Enemy enemy) => Manners.GetValueOrDefault(enemy.Body, new(1, EnemyMotion.Rest, "", ""));

    public static string Draw(Enemy enemy) =>
        PieceDrawing.Whole(Assemble(enemy, Of(enemy).Pose), Style(enemy).Inked, Puppet.ContourShift, false);

    public static FigureStyle Style(Enemy enemy) => FigureStyle.Portrait with { Inked = new Puppet(5 / Scale(enemy)).Inked };

    /// <summary>How it waits, and how it answers a tap.</summary>
    public static IEnumerable<MotionFrames> Clips(Enemy enemy)
    {
        var rest = Of(enemy).Pose;
        yield return Clip("unit_wait", Breath, true, 200, share =>
        {
            double wave = Math.Sin(share * Math.Tau);
            return rest with { Tilt = rest.Tilt + wave, Arm = rest.Arm + wave * 4, Height = 0.99 + Math.Cos(share * Math.Tau) * 0.01 };
        });
        yield return Clip("unit_tap", 900, false, 60, share =>
        {
            double jump = Math.Sin(share * Math.PI);
            return rest with
            {
                Lift = 5 * jump,
                Tilt = rest.Tilt * (1 - 2 * jump),
                Arm = rest.Arm + 30 * jump,
                Jaw = share is > 0.1 and < 0.8 ? 1 : rest.Jaw,
            };
        });

        MotionFrames Clip(string name, int length, bool loop, int step, Func<double, EnemyPose> pose) =>
            new(
                name,
                length,
                loop,
                null,
                null,
                false,
                [.. Enumerable.Range(0, length / step + 1).Select(i => (i * step, Assemble(enemy, pose((double)i * step / length))))]
            );
    }

    private static double Scale(Enemy enemy) => Height / (enemy.Height + 12) * Of(enemy).Size;

    private static IReadOnlyList<PuppetPiece> Assemble(Enemy enemy, EnemyPose pose)
    {
        double scale = Scale(enemy);
        var place = Joint.Start.Move(0, Ground).Stretch(scale, scale);
        double line = Math.Min(1, 2.6 / scale);
        var manner = Of(enemy);
        return
        [
            .. Things(manner.Behind, PieceLayer.Under),
            .. EnemyBody
                .Assemble(enemy, pose)
                .Pieces.Select(piece => piece with { Joint = place.Then(piece.Joint), Paint = Finer(piece.Paint, line) }),
            .. Things(manner.Before, PieceLayer.Over),
        ];
    }

    private static IEnumerable<PuppetPiece> Things(string parts, PieceLayer layer)
    {
        if (parts == "")
            yield break;
        string drawing = Scene.Drawn(parts, Light.Named("lamp"), new Depth(Ink, 0, 1.9));
        yield return new("things", layer, Joint.Start.Move(0, Ground), PieceDrawing.Content(drawing), "", drawing);
    }

    /// <summary>
    /// What is enlarged keeps lines like those of its neighbours. Limbs, which are lines as well, stay as thick as they are.
    /// </summary>
    private static string Finer(string paint, double share) =>
        LineWidth().Replace(paint, width => double.Parse(width.Value) is < 3 and var thin ? N(thin * share) : width.Value);

    [GeneratedRegex("(?<=stroke-width=\")[0-9.]+")]
    private static partial Regex LineWidth();
}
