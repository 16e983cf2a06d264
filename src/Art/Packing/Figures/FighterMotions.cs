namespace Art;

/// <summary>All clips of a fighter as drawings. Plain names face left; the same with "_R" face right.</summary>
internal static class FighterMotions
{
    // ms between two drawings: a dozen a second look smooth once the game mixes them, and less will do where nobody fights
    private const int Quick = 72;
    private const int Slow = 120;

    private const double Turn = 22; // degrees of the whole body between two drawings, or its ends would cut the corner

    public static IEnumerable<MotionFrames> All(Look look) =>
        Clips.Of(look).All.SelectMany(clip => new[] { Draw(look, clip, true), Draw(look, clip, false) }).Concat(Missile(look));

    /// <summary>What flies off has a clip of its own: the game shows it before the fighter and moves it to the enemy.</summary>
    private static IEnumerable<MotionFrames> Missile(Look look)
    {
        const int flight = 150;
        return Figure.Missile(look) is not { } missile
            ? []
            : new[] { true, false }.Select(left => new MotionFrames(
                left ? "missile" : "missile_R",
                flight,
                Loop: false,
                Effect: flight,
                Stride: null,
                Flipped: left,
                [(0, missile.Pieces), (flight, missile.Pieces)]
            ));
    }

    private static MotionFrames Draw(Look look, MotionClip clip, bool left) =>
        new(
            left ? clip.Name : clip.Name + "_R",
            clip.Duration,
            clip.Loop,
            clip.Effect,
            clip.Stride > 0 ? clip.Stride * Build.Named(look.Build).Legs : null,
            left,
            [.. Times(clip).Select(time => (time, Figure.Assemble(look, clip.At(time), left).Pieces))],
            Whirling: clip.Name == "tumble"
        );

    /// <summary>The key poses, and what lies between them at even steps.</summary>
    private static IEnumerable<int> Times(MotionClip clip)
    {
        double step = clip.Effect == null && clip.Duration > 600 ? Slow : Quick;
        yield return 0;
        foreach (var (from, to) in clip.Keys.Zip(clip.Keys.Skip(1)))
        {
            double turn = Math.Abs(to.Pose.Body - from.Pose.Body);
            int count = (int)Math.Max(1, Math.Round(Math.Max((to.Time - from.Time) / step, turn / Turn)));
            for (int i = 1; i <= count; i++)
                yield return from.Time + (to.Time - from.Time) * i / count;
        }
    }
}
