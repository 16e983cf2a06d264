namespace Art;

/// What special skills show: three ways to strike, and how somebody becomes another.
static class SpecialClips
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
    public static readonly MotionClip LeapingBlow = new(
        "extra_1",
        false,
        [
            new(0, Poses.Stand),
            new(
                160,
                Poses.Crouch with
                {
                    X = -6,
                    Torso = 18,
                    FarShoulder = -20,
                    NearShoulder = 52,
                    Weapon = 44,
                    Eyes = "sharp",
                    Mouth = "grit",
                }
            ),
            new(
                340,
                Poses.Raised with
                {
                    X = 4,
                    Y = -40,
                    Torso = -10,
                    FarHip = -62,
                    FarKnee = 84,
                    NearHip = 8,
                    NearKnee = 66,
                    NearShoulder = 96,
                    NearElbow = 20,
                    Weapon = -12,
                    Mouth = "shout",
                },
                Ease.Out
            ),
            new(
                450,
                Poses.Raised with
                {
                    X = 10,
                    Y = -42,
                    Torso = -12,
                    FarHip = -66,
                    FarKnee = 88,
                    NearHip = 12,
                    NearKnee = 70,
                    Weapon = -15,
                    Mouth = "shout",
                }
            ),
            new(
                530,
                Poses.Struck with
                {
                    X = 20,
                    Torso = 30,
                    FarHip = -62,
                    FarKnee = 66,
                    NearHip = 30,
                    NearKnee = 44,
                    Weapon = 112,
                },
                Ease.In
            ),
            new(
                700,
                Poses.Struck with
                {
                    X = 20,
                    Torso = 33,
                    FarHip = -66,
                    FarKnee = 72,
                    NearHip = 28,
                    NearKnee = 52,
                    NearShoulder = 78,
                    Weapon = 118,
                    Effect = "",
                },
                Ease.Out
            ),
            new(820, Poses.Crouch with { X = 20, Torso = 14, Weapon = 54, Eyes = "sharp" }),
            new(910, HopBack with { X = 10 }, Ease.Out),
            new(1000, Poses.Stand, Ease.In),
        ],
        Effect: 530
    );

    /// Two strokes, the second one upwards.
    public static readonly MotionClip WhirlingBlow = new(
        "extra_2",
        false,
        [
            new(0, Poses.Stand),
            new(150, Poses.Raised),
            new(220, Poses.Struck with { Effect = "" }, Ease.In),
            new(
                340,
                Poses.Crouch with
                {
                    X = 14,
                    FarHip = -56,
                    FarKnee = 62,
                    NearHip = 30,
                    NearKnee = 34,
                    Torso = 24,
                    Head = -8,
                    FarShoulder = -18,
                    FarElbow = -10,
                    NearShoulder = 64,
                    Weapon = 146,
                    Eyes = "sharp",
                    Mouth = "grit",
                },
                Ease.Out
            ),
            new(
                430,
                Poses.Crouch with
                {
                    X = 14,
                    FarHip = -56,
                    FarKnee = 62,
                    NearHip = 30,
                    NearKnee = 34,
                    Torso = 26,
                    FarShoulder = -12,
                    FarElbow = -6,
                    NearShoulder = 68,
                    Weapon = 152,
                    Eyes = "sharp",
                    Mouth = "grit",
                }
            ),
            new(
                520,
                Poses.Stand with
                {
                    X = 20,
                    Y = -12,
                    Torso = -10,
                    Head = -6,
                    FarShoulder = -112,
                    FarElbow = -8,
                    NearShoulder = 50,
                    NearElbow = 10,
                    FarHip = -40,
                    FarKnee = 40,
                    NearHip = 26,
                    NearKnee = 16,
                    Weapon = 12,
                    Cape = 26,
                    Eyes = "sharp",
                    Mouth = "shout",
                    Effect = "slash",
                },
                Ease.In
            ),
            new(
                640,
                Poses.Stand with
                {
                    X = 21,
                    Y = -8,
                    Torso = -11,
                    Head = -8,
                    FarShoulder = -116,
                    NearShoulder = 58,
                    FarHip = -32,
                    FarKnee = 44,
                    NearHip = 20,
                    NearKnee = 26,
                    Weapon = -14,
                    Eyes = "sharp",
                    Mouth = "shout",
                },
                Ease.Out
            ),
            new(750, Poses.Crouch with { X = 16, Weapon = 24, Eyes = "sharp" }, Ease.In),
            new(840, HopBack, Ease.Out),
            new(920, Poses.Stand, Ease.In),
        ],
        Effect: 520
    );

    /// Opens the lamp all the way: gathers light at the ground and lifts it with both arms.
    public static readonly MotionClip Lantern = new(
        "extra_3",
        false,
        [
            new(0, Poses.Stand),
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
            new(1240, Poses.Stand, Ease.Out),
        ],
        Effect: 640
    );

    /// Folds up like a closing book, trembles, and bursts open. The new figure takes over at the end.
    public static readonly MotionClip Metamorphosis = new(
        "metamorphosis",
        false,
        [
            new(0, Poses.Stand),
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
    public static readonly MotionClip Change = new(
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
            new(820, Poses.Stand),
        ],
        Effect: 180
    );

    public static readonly MotionClip[] All = [LeapingBlow, WhirlingBlow, Lantern, Metamorphosis, Change];
}
