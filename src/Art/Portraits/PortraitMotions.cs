namespace Art;

/// <summary>The clips of a portrait: it breathes, blinks, talks and feels. Every clip is a function of time.</summary>
internal static class PortraitMotions
{
    private const int Breath = 3200;
    private const int Syllable = 90;
    private const int Phrase = Syllable * 10;
    private const int Half = 60; // of a blink: lids go down, stay for Closed, go up
    private const int Closed = 90;

    /// <summary>Blinks = when the lids begin to fall. Head = what the head does, from 0 to 1 of the clip.</summary>
    private sealed record Clip(
        string Name,
        int Length,
        bool Loop,
        Expression Mood,
        int[] Blinks,
        Func<double, PortraitMotion>? Head = null
    );

    private static readonly int[] Calmly = [700]; // and later, in everybody's own rhythm

    private static readonly Clip[] Shared =
    [
        Resting("wait_1", PortraitFace.Six[0]),
        Resting("wait_2", PortraitFace.Six[1]),
        Resting("wait_3", PortraitFace.Six[2]),
        Resting("wait_4", PortraitFace.Six[3]),
        Resting("wait_5", PortraitFace.Six[4]),
    ];

    /// <summary>The small portrait on a battle card: it is picked up, put down, hurt, and calls out its skills.</summary>
    private static readonly Clip[] Battle =
    [
        .. Shared,
        new("move_1", 640, false, PortraitFace.Six[4], [400], share =>
            new(Rise: 14 * Arc(share), Sway: 9 * Wave(share), Nod: 3 * Wave(share))
        ),
        new("move_2", 900, false, PortraitFace.Six[1], [], share => new(Rise: 9 * Math.Abs(Wave(share * 1.5)), Nod: 2 * Wave(share))),
        new("move_3", 900, false, PortraitFace.Six[0], [620], share => new(Nod: 5 * Arc(share), Mouth: Talking(share * 900))),
        new("move_4", 520, false, PortraitFace.Six[3], [60], share =>
            new(Rise: -8 * Arc(share), Nod: -9 * Arc(share), Sway: -12 * Wave(share))
        ),
        new("move_5", 760, false, PortraitFace.Six[2], [], share =>
            new(Rise: 10 * Arc(share), Nod: 6 * Wave(share), Sway: 10 * Wave(share))
        ),
    ];

    /// <summary>The large portrait: the six emotions of a story, silent and talking, and how it answers a tap.</summary>
    private static readonly Clip[] Scene =
    [
        .. PortraitFace.Six.Select((mood, i) => Resting($"story_0{i + 1}", mood)),
        Resting("unit_wait", PortraitFace.Six[0]),
        new("unit_tap", 1500, false, PortraitFace.Six[1], [], share =>
            new(Rise: 12 * Arc(Math.Min(1, share * 3)), Nod: 4 * Arc(share), Sway: 8 * Wave(share) * (1 - share))
        ),
        Resting("home_wait", PortraitFace.Six[0]) with
        {
            Head = share => new(Nod: 3 * Wave(share), Sway: -2 * Wave(share)),
        },
        // As long as a breath, so that they can take the place of one.
        new("home_glance", Breath, false, PortraitFace.Six[0] with { GazeX = 7 }, [0, 2600], share =>
            new(Nod: -3.5 * Arc(share), Sway: 2.5 * Wave(share))
        ),
        new("home_shift", Breath, false, PortraitFace.Six[0], Calmly, share =>
            new(Rise: -6 * Arc(share), Nod: 2.5 * Wave(share), Sway: 5 * Wave(share) * (1 - share))
        ),
        new("home_tap", 1200, false, PortraitFace.Six[5], [500], share =>
            new(Nod: -5 * Arc(share), Rise: -4 * Arc(share), Sway: 6 * Wave(share))
        ),
        new("cut", 900, false, PortraitFace.Six[2], [], share =>
            new(Rise: 6 * Arc(share), Nod: 4 * Arc(share), Sway: 12 * Wave(share) * (1 - share))
        ),
    ];

    /// <summary>The same six, talking.</summary>
    private static readonly Clip[] Talk =
    [
        .. PortraitFace.Six.Select(
            (mood, i) =>
                new Clip($"story_0{i + 1}_talk", Phrase, true, mood, [], share =>
                    new(Nod: 1.4 * Wave(share * 2), Mouth: Talking(share * Phrase))
                )
        ),
    ];

    /// <summary>The card ends above the hands.</summary>
    public static IEnumerable<MotionFrames> ForBattle(Look who) => Draw(new(who, gestures: false), Battle);

    /// <summary>Stories show whole clothes only: there people talk, and use their hands.</summary>
    public static IEnumerable<MotionFrames> ForScenes(Look who, int burstSeams = 0) =>
        burstSeams == 0 ? Draw(new(who), [.. Scene, .. Talk]) : Draw(new(who, burstSeams: burstSeams, gestures: false), Scene);

    private static Clip Resting(string name, Expression mood) => new(name, Breath, true, mood, Calmly);

    private static IEnumerable<MotionFrames> Draw(Portrait portrait, Clip[] clips) => clips.Select(clip => Draw(portrait, clip));

    private static MotionFrames Draw(Portrait portrait, Clip clip)
    {
        int[] blinks =
            clip.Mood.Eyes == "happy" ? [] // nothing to close
            : clip.Loop ? [.. clip.Blinks.Select(blink => blink + portrait.Who.Rhythm * 50)]
            : clip.Blinks;
        var moments = Enumerable
            .Range(0, clip.Length / Syllable + 1)
            .Select(i => i * Syllable)
            .Concat(blinks.SelectMany(blink => new[] { blink, blink + Half, blink + Half + Closed, blink + Half * 2 + Closed }))
            .Append(clip.Length);
        return new(
            clip.Name,
            clip.Length,
            clip.Loop,
            null,
            null,
            false,
            [.. moments.Distinct().Order().Select(time => (time, portrait.Assemble(clip.Mood, At(clip, blinks, time))))]
        );
    }

    private static PortraitMotion At(Clip clip, int[] blinks, int time)
    {
        var motion = clip.Head?.Invoke((double)time / clip.Length) ?? PortraitMotion.Still;
        return motion with
        {
            Breath = clip.Length >= Breath ? 0.5 - Math.Cos((double)time / Breath * Math.Tau) / 2 : 0,
            Sway = motion.Sway + (clip.Length >= Breath ? 1.2 * Math.Sin((double)time / Breath * Math.Tau - 0.8) : 0),
            Eyes = blinks.Select(blink => Lids(time - blink)).FirstOrDefault(lids => lids != null),
        };
    }

    private static string? Lids(int since) =>
        since is < 0 or >= Half * 2 + Closed ? null
        : since is >= Half and < Half + Closed ? "closed"
        : "sleepy";

    /// <summary>The mouth opens and closes with the syllables, with a pause between the words.</summary>
    private static string? Talking(double time) => (int)Math.Round(time / Syllable) % 10 is 1 or 3 or 6 or 8 ? "o" : null;

    /// <summary>Up and down once.</summary>
    private static double Arc(double share) => Math.Sin(share * Math.PI);

    /// <summary>To both sides once.</summary>
    private static double Wave(double share) => Math.Sin(share * Math.Tau);
}
