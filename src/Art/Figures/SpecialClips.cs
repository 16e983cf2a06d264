/*
 * Builds five clips from the poses that Handling supplies and from poses derived here from Poses.
 * Each clip is a list of keys, a time with a pose and often an ease, and the times rise down the
 * list. Effect repeats the time of one key in its clip (530, 520, 640, 760 and 180), so when that
 * key moves, the number has to move with it. All but Change start at handling.Rest, and all but
 * Metamorphosis return to it. The clips are made once, when the instance is constructed, and leave
 * through All.
 */
namespace Art;

/// <summary>What special skills show: three ways to strike, and how somebody becomes another.</summary>
internal sealed class SpecialClips(Handling handling)
{
    /// <summary>Nobody slides back to his place.</summary>
    private static Pose HopBack => Poses.Stand.Legs((-26, 40), (4, 44)) with { X = 7, Y = -9, Torso = 3, Weapon = 14 };

    /// <summary>Leaps up, hangs there for a moment and comes down with all weight.</summary>
    private readonly MotionClip LeapingBlow = new(
        "extra_1",
        false,
        [
            new(0, handling.Rest),
            new(160, (handling.Windup with { X = -6, Torso = 18 }).Feet(4, -6, 9)),
            new(340, (handling.Windup with { X = 4, Y = -40, Mouth = "shout" }).Feet(9, -8, 0, 12, 8), Ease.Out),
            new(460, (handling.Windup with { X = 10, Y = -42, Mouth = "shout" }).Feet(10, -9, 0, 13, 9)),
            new(530, (handling.Stroke with { X = 20 }).Feet(14, -13, 10), Ease.In),
            new(620, (handling.Recoil with { X = 20 }).Feet(14, -13, 11), Ease.Out),
            new(820, (handling.Recoil with { X = 19 }).Feet(14, -13, 9)),
            new(910, HopBack with { X = 10 }, Ease.Out),
            new(1000, handling.Rest, Ease.In),
        ],
        Effect: 530
    );

    /// <summary>Two strokes, the second one with a step ahead.</summary>
    private readonly MotionClip WhirlingBlow = new(
        "extra_2",
        false,
        [
            new(0, handling.Rest),
            new(150, handling.Windup, Ease.Out),
            new(220, handling.Stroke, Ease.In),
            new(290, handling.Recoil, Ease.Out),
            new(450, handling.Windup with { X = 14, Torso = handling.Windup.Torso * 1.4 }),
            new(520, handling.Stroke with { X = handling.Contact.X + 12 }, Ease.In),
            new(640, handling.Recoil with { X = handling.Recoil.X + 12 }, Ease.Out),
            new(750, handling.Recoil with { X = handling.Recoil.X + 9 }),
            new(840, HopBack, Ease.Out),
            new(920, handling.Rest, Ease.In),
        ],
        Effect: 520
    );

    /// <summary>
    /// The two low keys of Lantern, at 240 and 380, start from this. Crouch brings Weapon 18, which
    /// becomes 8 here; the key at 380 sets it once more, to 6.
    /// </summary>
    private static Pose Gathering => Poses.Crouch with { Weapon = 8, Eyes = "closed" };
    /// <summary>
    /// Built on Cast, so Weapon 2, Cape 18 and Effect "cast" come along and hold for the keys at
    /// 640 and 940. Cast's Y of -5 does not: those keys lift it to -14 and -17.
    /// </summary>
    private static Pose Risen => Poses.Cast.Face("sharp", "shout");

    /// <summary>Opens the lamp all the way: gathers light at the ground and lifts it with both arms.</summary>
    private readonly MotionClip Lantern = new(
        "extra_3",
        false,
        [
            new(0, handling.Rest),
            new(240, Gathering.Arms((-46, -20), (-26, -30)).Legs((-52, 92), (-34, 88)).Lean(24, 12)),
            new(380, Gathering.Arms((-50, -24), (-30, -34)).Legs((-54, 94), (-36, 90)).Lean(26, 14) with { Weapon = 6, Effect = "cast" }),
            new(640, Risen.Arms((-130, -22), (112, 24)) with { Y = -14, Torso = -9 }, Ease.Out),
            new(940, Risen.Arms((-134, -22), (120, 20)) with { Y = -17, Torso = -11 }),
            new(1060, Poses.Crouch with { Weapon = 14, Effect = "" }, Ease.In),
            new(1240, handling.Rest, Ease.Out),
        ],
        Effect: 640
    );

    /// <summary>Folds up like a closing book, trembles, and bursts open. The new figure takes over at the end.</summary>
    private readonly MotionClip Metamorphosis = new(
        "metamorphosis",
        false,
        [
            new(0, handling.Rest),
            new(260, Folded with { Effect = "" }),
            new(340, Folded with { X = -1.5 }, Ease.Linear),
            new(400, Folded with { X = 1.5 }, Ease.Linear),
            new(460, Folded with { X = -1.5, Torso = 27 }, Ease.Linear),
            new(520, Folded with { X = 1.5, Torso = 28 }, Ease.Linear),
            new(580, Folded with { Torso = 30 }, Ease.Linear),
            new(760, Open, Ease.Out),
            new(1100, Open with { Y = -25, FarShoulder = -122, NearShoulder = 116 }),
        ],
        Effect: 760
    );

    /// <summary>
    /// Six keys of Metamorphosis, from 260 to 580, vary this pose. The trembling lies in their X,
    /// which changes between -1.5 and 1.5 every 60 with linear ease, while Torso grows to 30. The
    /// key at 260 replaces Effect, so "cast" first appears with the trembling at 340.
    /// </summary>
    private static Pose Folded =>
        Poses.Crouch.Arms((-64, -84), (-40, -96)).Legs((-44, 84), (-30, 80)).Face("closed", "flat").Lean(25, 16) with
        {
            Weapon = 4,
            Effect = "cast",
        };

    /// <summary>
    /// Shared by the end of Metamorphosis and the start of Change. Y is -21 at the burst; the last
    /// key of the one and the first key of the other both lift it to -25. Keep these two equal, or
    /// the figure jumps in height when one clip follows the other.
    /// </summary>
    private static Pose Open =>
        Poses.Cast.Arms((-112, 4), (108, -4)).Legs((-14, 30), (16, 44)).Face("sharp", "shout").Lean(-12, -8) with
        {
            Y = -21,
            Weapon = 20,
        };

    /// <summary>Comes down from the air as another, and shows it.</summary>
    private readonly MotionClip Change = new(
        "change_motion",
        false,
        [
            new(0, Open with { Y = -25 }),
            new(180, Poses.Crouch with { Weapon = 20, Eyes = "closed" }, Ease.In),
            new(400, Poses.Stand.Arms((-104, -14), (40, -98)).Face("sharp", "grin").Lean(-6, 4) with { Weapon = 14 }, Ease.Out),
            new(640, Poses.Stand.Arms((-108, -50), (42, -102)).Face("sharp", "grin").Lean(-7, 5) with { Weapon = 12 }),
            new(820, handling.Rest),
        ],
        Effect: 180
    );

    /// <summary>
    /// Each read makes a new array around the same five clips. The fields are private, so a new
    /// clip can be reached from outside only once it is listed here.
    /// </summary>
    public MotionClip[] All => [LeapingBlow, WhirlingBlow, Lantern, Metamorphosis, Change];
}
