/*
 * Turns tables of key poses into finished frames for the movements of an enemy, once looking left
 * and once looking right. All picks the light or the heavy table, Draw handles one clip for one
 * direction, Poses fills the time between the keys, and EnemyBody.Assemble makes pieces of each
 * pose. Both tables hold the same seven clip names. Nothing is kept between calls, so the frames
 * are built anew whenever the result is enumerated.
 */
namespace Art;

/// <summary>All movements of the enemies. Small ones hop and tumble, large ones heave and deflate, half as slow again.</summary>
internal static class EnemyMotion
{
    /// <summary>
    /// The neutral pose, shared with EnemyPortrait. It has to stay above Light and Heavy: static
    /// fields are filled in the order they are written, and further down it would still be null
    /// when the tables read it.
    /// </summary>
    public static readonly EnemyPose Rest = new();

    /// <summary>One key: the pose that is complete at a time (ms), and the way there.</summary>
    private sealed record Key(int Time, EnemyPose Pose, Ease Ease = Ease.Sine);

    /// <summary>
    /// Keys start at 0 and rise in time; the last one gives the length of the clip. In looping
    /// clips the first and last poses are equal, so the repeat has no jump. Effect, where set, is
    /// the time of one of the clip's own keys.
    /// </summary>
    private sealed record Clip(string Name, bool Loop, Key[] Keys, int? Effect = null, double? Stride = null);

    private const int Step = 66;

    private static readonly Clip[] Light =
    [
        new("wait", true, [new(0, Rest), new(800, new(Height: 0.96, Arm: 3, Tilt: -1)), new(1600, Rest)]),
        new(
            "walk",
            true,
            [
                new(0, new(Height: 0.9)),
                new(120, new(Lift: 9, Tilt: -7, Height: 1.05, Leg: 14, Arm: 8), Ease.Out),
                new(240, new(Height: 0.9), Ease.In),
                new(360, new(Lift: 9, Tilt: 4, Height: 1.05, Leg: -14, Arm: -6), Ease.Out),
                new(480, new(Height: 0.9), Ease.In),
            ],
            Stride: 44
        ),
        new("attack", false, Attack(1), 250),
        new(
            "magic",
            false,
            [
                new(0, Rest),
                new(200, new(Height: 0.82, Arm: -16, Eyes: "cast")),
                new(420, new(Lift: 11, Arm: 34, Leg: -8, Height: 1.07, Jaw: 0.5, Eyes: "cast"), Ease.Out),
                new(640, new(Lift: 9, Arm: 40, Leg: -4, Height: 1.04, Jaw: 0.5, Eyes: "cast")),
                new(720, new(Shift: -12, Tilt: -12, Arm: 52, Height: 0.92, Jaw: 0.8, Eyes: "cast"), Ease.In),
                new(980, Rest, Ease.Out),
            ],
            720
        ),
        new(
            "damage",
            false,
            [
                new(0, Rest),
                new(60, new(Shift: 9, Tilt: 15, Height: 0.86, Arm: -24, Leg: 14, Jaw: 0.4, Eyes: "hurt"), Ease.Out),
                new(160, new(Shift: 11, Tilt: 11, Height: 0.94, Arm: -18, Leg: 8, Jaw: 0.4, Eyes: "hurt")),
                new(340, Rest),
            ],
            0
        ),
        new(
            "down",
            false,
            [
                new(0, Rest),
                new(70, new(Shift: 9, Tilt: 15, Height: 0.86, Arm: -24, Leg: 14, Jaw: 0.4, Eyes: "hurt"), Ease.Out),
                new(240, new(Shift: 6, Lift: 74, Tilt: 96, Arm: -20, Leg: 20, Eyes: "hurt"), Ease.Out),
                new(420, new(Shift: -4, Lift: 50, Tilt: 176, Height: 0.9, Arm: -18, Leg: 16, Eyes: "down"), Ease.In),
                new(500, new(Shift: -4, Lift: 57, Tilt: 170, Arm: -26, Leg: 6, Eyes: "down"), Ease.Out),
                new(600, new(Shift: -4, Lift: 55, Tilt: 172, Arm: -18, Leg: 12, Eyes: "down")),
            ],
            420
        ),
        new(
            "win",
            true,
            [
                new(0, new(Height: 0.86)),
                new(180, new(Lift: 22, Tilt: -10, Height: 1.08, Arm: 44, Leg: 12, Jaw: 0.8), Ease.Out),
                new(360, new(Height: 0.84, Arm: 20), Ease.In),
                new(540, new(Lift: 22, Tilt: 8, Height: 1.08, Arm: 44, Leg: -12, Jaw: 0.8), Ease.Out),
                new(720, new(Height: 0.86), Ease.In),
            ]
        ),
    ];

    /// <summary>
    /// The 375 beside Attack(1.5) is the 250 ms key of the blow times 1.5. It is written by hand,
    /// so a new slowness or key time needs a new number here.
    /// </summary>
    private static readonly Clip[] Heavy =
    [
        new("wait", true, [new(0, Rest), new(1200, new(Height: 0.98, Arm: 4, Tilt: -0.6)), new(2400, Rest)]),
        new(
            "walk",
            true,
            [
                new(0, new(Height: 0.98)),
                new(200, new(Lift: 4, Tilt: -4, Leg: 9, Arm: 8), Ease.Out),
                new(400, new(Height: 0.97), Ease.In),
                new(600, new(Lift: 4, Tilt: 3, Leg: -9, Arm: -8), Ease.Out),
                new(800, new(Height: 0.98), Ease.In),
            ],
            Stride: 48
        ),
        new("attack", false, Attack(1.5), 375),
        new(
            "magic",
            false,
            [
                new(0, Rest),
                new(320, new(Height: 0.94, Arm: -12, Eyes: "cast")),
                new(640, new(Lift: 10, Arm: 24, Height: 1.03, Jaw: 0.5, Eyes: "cast"), Ease.Out),
                new(960, new(Lift: 12, Arm: 32, Height: 1.03, Jaw: 0.5, Eyes: "cast")),
                new(1080, new(Shift: -10, Tilt: -7, Arm: 46, Height: 0.97, Jaw: 1, Eyes: "cast"), Ease.In),
                new(1480, Rest, Ease.Out),
            ],
            1080
        ),
        new(
            "damage",
            false,
            [
                new(0, Rest),
                new(90, new(Shift: 9, Tilt: 8, Height: 0.91, Arm: -14, Jaw: 0.3, Eyes: "hurt"), Ease.Out),
                new(210, new(Shift: 10, Tilt: 6, Height: 0.95, Arm: -10, Jaw: 0.3, Eyes: "hurt")),
                new(500, Rest),
            ],
            0
        ),
        new(
            "down",
            false,
            [
                new(0, Rest),
                new(110, new(Shift: 9, Tilt: 8, Height: 0.91, Arm: -14, Jaw: 0.3, Eyes: "hurt"), Ease.Out),
                new(420, new(Shift: 3, Tilt: -5, Height: 0.98, Arm: 8, Jaw: 0.3, Eyes: "hurt")),
                new(800, new(Tilt: 4, Height: 0.56, Arm: -12, Eyes: "down"), Ease.In),
                new(900, new(Tilt: 4, Height: 0.63, Arm: -8, Eyes: "down"), Ease.Out),
                new(1040, new(Tilt: 4, Height: 0.6, Arm: -10, Eyes: "down")),
            ],
            800
        ),
        new(
            "win",
            true,
            [
                new(0, Rest),
                new(420, new(Tilt: -6, Height: 1.03, Arm: 46, Jaw: 1), Ease.Out),
                new(760, new(Tilt: 3, Height: 0.97, Arm: 30, Jaw: 0.5)),
                new(1200, Rest),
            ]
        ),
    ];

    /// <summary>Plain names look left, towards the reader's left; the same with "_R" look right.</summary>
    public static IEnumerable<MotionFrames> All(Enemy enemy) =>
        (enemy.Heavy ? Heavy : Light).SelectMany(clip => new[] { Draw(enemy, clip, false), Draw(enemy, clip, true) });

    /// <summary>Wind-up, blow, a moment of rest, return. The blow lands at the start of the third phase.</summary>
    private static Key[] Attack(double slowness)
    {
        // Slowed blows lean, rise and squash half as much, while Shift, Arm, Leg and Jaw keep
        // their full size. At the 180 key the height is 1 - 0.16 = 0.84 for light enemies and 1 -
        // 0.08 = 0.92 for heavy ones.
        double reach = slowness > 1 ? 0.5 : 1;
        // Times are written for slowness 1 and stretched here. With 1.5 the keys fall at 0, 270,
        // 375, 480, 720 and 810.
        Key At(int time, EnemyPose pose, Ease ease = Ease.Sine) => new((int)(time * slowness), pose, ease);
        return
        [
            At(0, Rest),
            At(180, new(Shift: 9, Tilt: 9 * reach, Height: 1 - 0.16 * reach, Arm: -20, Leg: 8), Ease.In),
            At(250, new(Shift: -42, Lift: 10 * reach, Tilt: -20 * reach, Height: 1 + 0.08 * reach, Arm: 46, Leg: 16, Jaw: 1), Ease.Linear),
            At(320, new(Shift: -44, Tilt: -8 * reach, Height: 1 - 0.2 * reach, Arm: 52, Leg: 10, Jaw: 0.5), Ease.Linear),
            At(480, new(Height: 1 + 0.03 * reach), Ease.Out),
            At(540, Rest),
        ];
    }

    private static MotionFrames Draw(Enemy enemy, Clip clip, bool right) =>
        new(
            right ? clip.Name + "_R" : clip.Name,
            clip.Keys[^1].Time,
            clip.Loop,
            clip.Effect,
            clip.Stride,
            false,
            [.. Poses(clip).Select(moment => (moment.Time, EnemyBody.Assemble(enemy, moment.Pose, right).Pieces))]
        );

    /// <summary>
    /// Yields the first key once, then for each pair of neighbours the steps after the earlier key
    /// up to and including the later one. A key shared by two pairs therefore gives one frame, not
    /// two.
    /// </summary>
    private static IEnumerable<(int Time, EnemyPose Pose)> Poses(Clip clip)
    {
        yield return (0, clip.Keys[0].Pose);
        foreach (var (from, to) in clip.Keys.Zip(clip.Keys.Skip(1)))
        {
            // Frames for this gap, to the nearest whole number: 800 ms give 12.12, so 12, and 70
            // ms give 1. Without the minimum a gap of 33 ms or less would round to none, and its
            // later key would be lost.
            int count = Math.Max(1, (int)Math.Round((double)(to.Time - from.Time) / Step));
            for (int i = 1; i <= count; i++)
            {
                // The ease of the key being approached counts; one set on the first key of a clip
                // would do nothing. Blend switches jaw and eyes when this eased share, not the
                // time, reaches 0.5.
                double share = PoseMixer.Eased(to.Ease, (double)i / count);
                // Whole milliseconds, cut off: the 800 ms gap gives 66, 133, 200 and so on. At i =
                // count the time is exactly that of the key, so a frame exists at the Effect time.
                yield return (from.Time + (to.Time - from.Time) * i / count, EnemyPose.Blend(from.Pose, to.Pose, share));
            }
        }
    }
}
