namespace Art;

/// What special skills show: three ways to strike, and how somebody becomes another.
sealed class SpecialClips(Handling handling)
{
    /// Nobody slides back to his place.
    static Pose HopBack =>
        Poses.Stand with
        {
            X = 7,
            Y = -9,
            Torso = 3,
            FarHip = -26,
            FarKnee = 40,
            NearHip = 4,
            NearKnee = 44,
            Weapon = 14,
        };

    /// Leaps up, hangs there for a moment and comes down with all weight.
    readonly MotionClip LeapingBlow = new(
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

    /// Two strokes, the second one with a step ahead.
    readonly MotionClip WhirlingBlow = new(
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

    /// Opens the lamp all the way: gathers light at the ground and lifts it with both arms.
    readonly MotionClip Lantern = new(
        "extra_3",
        false,
        [
            new(0, handling.Rest),
            new(
                240,
                Poses.Crouch with
                {
                    Torso = 24,
                    Head = 12,
                    FarShoulder = -46,
                    FarElbow = -20,
                    NearShoulder = -26,
                    NearElbow = -30,
                    FarHip = -52,
                    FarKnee = 92,
                    NearHip = -34,
                    NearKnee = 88,
                    Weapon = 8,
                    Eyes = "closed",
                }
            ),
            new(
                380,
                Poses.Crouch with
                {
                    Torso = 26,
                    Head = 14,
                    FarShoulder = -50,
                    FarElbow = -24,
                    NearShoulder = -30,
                    NearElbow = -34,
                    FarHip = -54,
                    FarKnee = 94,
                    NearHip = -36,
                    NearKnee = 90,
                    Weapon = 6,
                    Eyes = "closed",
                    Effect = "cast",
                }
            ),
            new(
                640,
                Poses.Cast with
                {
                    Y = -14,
                    Torso = -9,
                    FarShoulder = -130,
                    NearShoulder = 112,
                    NearElbow = 24,
                    Eyes = "sharp",
                    Mouth = "shout",
                },
                Ease.Out
            ),
            new(
                940,
                Poses.Cast with
                {
                    Y = -17,
                    Torso = -11,
                    FarShoulder = -134,
                    NearShoulder = 120,
                    NearElbow = 20,
                    Eyes = "sharp",
                    Mouth = "shout",
                }
            ),
            new(1060, Poses.Crouch with { Weapon = 14, Effect = "" }, Ease.In),
            new(1240, handling.Rest, Ease.Out),
        ],
        Effect: 640
    );

    /// Folds up like a closing book, trembles, and bursts open. The new figure takes over at the end.
    readonly MotionClip Metamorphosis = new(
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

    static Pose Folded =>
        Poses.Crouch with
        {
            Torso = 25,
            Head = 16,
            FarShoulder = -64,
            FarElbow = -84,
            NearShoulder = -40,
            NearElbow = -96,
            FarHip = -44,
            FarKnee = 84,
            NearHip = -30,
            NearKnee = 80,
            Weapon = 4,
            Eyes = "closed",
            Mouth = "flat",
            Effect = "cast",
        };

    static Pose Open =>
        Poses.Cast with
        {
            Y = -21,
            Torso = -12,
            Head = -8,
            FarShoulder = -112,
            FarElbow = 4,
            NearShoulder = 108,
            NearElbow = -4,
            FarHip = -14,
            FarKnee = 30,
            NearHip = 16,
            NearKnee = 44,
            Weapon = 20,
            Eyes = "sharp",
            Mouth = "shout",
        };

    /// Comes down from the air as another, and shows it.
    readonly MotionClip Change = new(
        "change_motion",
        false,
        [
            new(0, Open with { Y = -25 }),
            new(180, Poses.Crouch with { Weapon = 20, Eyes = "closed" }, Ease.In),
            new(
                400,
                Poses.Stand with
                {
                    Torso = -6,
                    Head = 4,
                    FarShoulder = -104,
                    FarElbow = -14,
                    NearShoulder = 40,
                    NearElbow = -98,
                    Weapon = 14,
                    Eyes = "sharp",
                    Mouth = "grin",
                },
                Ease.Out
            ),
            new(
                640,
                Poses.Stand with
                {
                    Torso = -7,
                    Head = 5,
                    FarShoulder = -108,
                    NearShoulder = 42,
                    NearElbow = -102,
                    Weapon = 12,
                    Eyes = "sharp",
                    Mouth = "grin",
                }
            ),
            new(820, handling.Rest),
        ],
        Effect: 180
    );

    public MotionClip[] All => [LeapingBlow, WhirlingBlow, Lantern, Metamorphosis, Change];
}
