namespace Art;

/// All movements of a fighter, as data. What his weapon decides comes from its handling.
sealed class Clips(Handling handling, int breath)
{
    public static Clips Of(Look look) =>
        new(Handling.Of(look), Build.Named(look.Build).Breath + look.Rhythm * 8 + (look.Eyes == "sleepy" ? 300 : 0));

    /// Most clips start and end at rest, where the next one can take over.
    static readonly Pose Stand = Poses.Stand;

    /// The chest rises, and the arms with it; the feet stay.
    readonly MotionClip Wait = new(
        "wait",
        true,
        [
            new(0, handling.Rest),
            new(
                breath * 2 / 5,
                handling.Rest with
                {
                    Breath = 2.6,
                    Torso = handling.Rest.Torso - 1.5,
                    Head = handling.Rest.Head + 1.5,
                    FarElbow = handling.Rest.FarElbow - 4,
                    NearElbow = handling.Rest.NearElbow - 5,
                    Weapon = handling.Rest.Weapon - 2,
                }
            ),
            new(breath, handling.Rest),
        ]
    );

    readonly MotionClip LookAround = new(
        "wait_normal_1",
        false,
        [
            new(0, handling.Rest),
            new(300, handling.Rest with { Head = -14, Torso = handling.Rest.Torso - 6 }),
            new(800, handling.Rest with { Head = -15, Torso = handling.Rest.Torso - 7, Mouth = "o" }),
            new(1150, handling.Rest with { Head = 12, Torso = handling.Rest.Torso + 9, Mouth = "o" }),
            new(1650, handling.Rest with { Head = 13, Torso = handling.Rest.Torso + 10, Eyes = "happy" }),
            new(2100, handling.Rest),
        ]
    );

    readonly MotionClip Stretch = new(
        "wait_normal_2",
        false,
        [
            new(0, handling.Rest),
            new(350, Poses.Crouch with { Head = 10, Eyes = "closed", Mouth = "flat" }),
            new(
                900,
                Stand with
                {
                    Torso = -8,
                    Head = -12,
                    FarShoulder = -126,
                    FarElbow = -18,
                    NearShoulder = 138,
                    NearElbow = 26,
                    FarHip = -2,
                    NearHip = 4,
                    FarKnee = 0,
                    NearKnee = 0,
                    Weapon = -14,
                    Eyes = "closed",
                    Mouth = "shout",
                }
            ),
            new(
                1400,
                Stand with
                {
                    Torso = -10,
                    Head = -14,
                    FarShoulder = -132,
                    FarElbow = -16,
                    NearShoulder = 148,
                    NearElbow = 18,
                    FarHip = -2,
                    NearHip = 4,
                    FarKnee = 0,
                    NearKnee = 0,
                    Weapon = -18,
                    Eyes = "closed",
                    Mouth = "shout",
                }
            ),
            new(1750, Stand with { Torso = 5, Head = 6, FarShoulder = -40, NearShoulder = 26, Eyes = "sleepy" }, Ease.Out),
            new(2100, handling.Rest),
        ]
    );

    /// The arm with the weapon greets, beside the large head and not behind it.
    static readonly Pose Salute = Stand with
    {
        Torso = -4,
        FarShoulder = -104,
        FarElbow = -22,
        NearShoulder = 24,
        Eyes = "happy",
        Mouth = "grin",
    };

    readonly MotionClip Greet = new(
        "wait_normal_3",
        false,
        [
            new(0, handling.Rest),
            new(220, Poses.Crouch with { Eyes = "happy" }),
            new(
                400,
                Stand with
                {
                    Y = -13,
                    Torso = -4,
                    FarHip = -18,
                    FarKnee = 34,
                    NearHip = 14,
                    NearKnee = 40,
                    FarShoulder = -108,
                    FarElbow = -24,
                    Weapon = -4,
                    Eyes = "happy",
                    Mouth = "grin",
                },
                Ease.Out
            ),
            new(580, Poses.Crouch with { FarShoulder = -108, FarElbow = -34, Weapon = 6, Eyes = "happy", Mouth = "grin" }, Ease.In),
            new(800, Salute with { Head = 6, Weapon = -16 }),
            new(1000, Salute with { Head = 2, FarShoulder = -90, Weapon = 16 }),
            new(1200, Salute with { Head = 6, Weapon = -16 }),
            new(1400, Salute with { Head = 2, FarShoulder = -90, Weapon = 16 }),
            new(1800, handling.Rest),
        ]
    );

    /// Two steps in eight keys. While a foot stands, it goes back as evenly as the ground does; then it swings ahead.
    /// The arms swing against the legs, and the body rolls along.
    static ClipKey[] Steps(Pose pose, int duration, double stride, double standing, double roll, double lift, double hop = 0)
    {
        (double Ahead, double Lift) Foot(double phase)
        {
            double half = stride * standing / 2;
            double stood = 1 - 2 * phase / standing; // from 1 to -1; the foot rolls from heel to toe
            double swung = Math.PI * (phase - standing) / (1 - standing);
            return phase <= standing
                ? (half * stood, 1.7 * Math.Pow(stood, 4))
                : (-half * Math.Cos(swung) - lift * 0.7 * Math.Sin(2 * swung), 1.7 + lift * Math.Sin(swung));
        }
        ClipKey Key(int i)
        {
            double swing = Math.Cos(i * Math.PI / 4);
            var (far, farLift) = Foot(i % 8 / 8.0);
            var (near, nearLift) = Foot((i + 4) % 8 / 8.0);
            var step = pose with
            {
                Y = i % 4 == 3 ? -hop : 0, // the jump of a run lies before the next foot lands
                Stance = 0.2,
                Torso = pose.Torso - swing * roll * 4,
                Head = pose.Head + swing * roll * 3,
                FarShoulder = pose.FarShoulder + swing * roll * 7,
                NearShoulder = pose.NearShoulder - swing * roll * 26 * (1 - pose.Grip),
                Weapon = pose.Weapon + swing * roll * 3,
            };
            return new(i * duration / 8, step.Feet(far, near, hop > 0 ? 3.5 : 1.2 + 2.4 * swing * swing, farLift, nearLift), Ease.Linear);
        }
        return [.. Enumerable.Range(0, 9).Select(Key)];
    }

    readonly MotionClip Walk = new(
        "walk",
        true,
        Steps(
            handling.Ready with
            {
                Torso = handling.Rest.Torso + 4,
                Head = handling.Rest.Head - 3,
            },
            480,
            56,
            0.5,
            handling.Gait,
            3 + handling.Gait * 3
        ),
        Stride: 56
    );

    readonly MotionClip Dash = new(
        "dash",
        true,
        Steps(handling.Ready with { Torso = 18, Head = -9, Cape = 22, Eyes = "sharp" }, 360, 104, 0.25, 1.5, 12, hop: 6),
        Stride: 104
    );

    /// The game carries the figure to its new place between 90 and 330 ms, while it is in the air.
    readonly MotionClip Move = new(
        "move",
        false,
        [
            new(0, handling.Rest),
            new(90, Poses.Crouch),
            new(
                220,
                Stand with
                {
                    Y = -20,
                    Torso = 12,
                    Head = -6,
                    FarHip = -52,
                    FarKnee = 50,
                    NearHip = 30,
                    NearKnee = 44,
                    NearShoulder = -34,
                    NearElbow = -30,
                    Weapon = 26,
                },
                Ease.Out
            ),
            new(330, Poses.Crouch, Ease.In),
            new(460, handling.Rest),
        ]
    );

    readonly MotionClip Attack = new(
        "attack",
        false,
        [
            new(0, handling.Ready),
            new(150, handling.Windup, Ease.Out),
            new(200, handling.Windup with { X = handling.Windup.X - 1.5, Torso = handling.Windup.Torso * 1.15 }),
            new(250, handling.Stroke, Ease.In),
            new(320, handling.Recoil, Ease.Out),
            new(400, handling.Recoil with { X = handling.Recoil.X * 0.8 }),
            new(560, handling.Rest),
        ],
        Effect: 250
    );

    readonly MotionClip Magic = new(
        "magic",
        false,
        [
            new(0, handling.Rest),
            new(260, handling.Windup with { Eyes = "closed" }),
            new(520, handling.Cast, Ease.Out),
            new(760, handling.Cast with { Y = -2, Torso = handling.Cast.Torso - 3, Breath = 2.6 }),
            new(840, handling.Contact, Ease.In),
            new(980, handling.Recoil, Ease.Out),
            new(1200, handling.Rest),
        ],
        Effect: 840
    );

    readonly MotionClip Damage = new(
        "damage",
        false,
        [
            new(0, handling.Rest),
            new(60, Poses.Hurt with { Y = 0, X = -9 }, Ease.Linear),
            new(160, Poses.Hurt with { Y = 0, X = -12, Torso = -27, NearShoulder = -58, FarShoulder = -82, Effect = "" }, Ease.Out),
            new(270, Poses.Crouch with { X = -6, Torso = 13, Head = 6, Weapon = 30, Eyes = "hurt", Mouth = "grit" }),
            new(360, handling.Rest),
        ],
        Effect: 0
    );

    /// Falls over backwards, bounces once and stays.
    readonly MotionClip Down = new(
        "down",
        false,
        [
            new(0, handling.Rest),
            new(90, Poses.Hurt with { Effect = "" }, Ease.Linear),
            new(
                280,
                Poses.Hurt with
                {
                    X = 2,
                    Y = 4,
                    Torso = -16,
                    Head = 12,
                    FarHip = -58,
                    FarKnee = 98,
                    NearHip = -40,
                    NearKnee = 92,
                    FarShoulder = -20,
                    NearShoulder = 20,
                    Eyes = "closed",
                    Effect = "",
                },
                Ease.In
            ),
            new(460, Poses.Fallen with { X = 24, Effect = "" }, Ease.In),
            new(540, Poses.Fallen with { X = 25, Y = -14, Body = -80, FarHip = -26, NearHip = -10, Effect = "" }, Ease.Out),
            new(640, Poses.Fallen, Ease.In),
            new(700, Poses.Fallen),
        ],
        Effect: 460,
        Grounded: false
    );

    /// Rolls over backwards and comes to its feet again. The middle of the curled body travels on a flat line.
    static Pose Rolled(double turn, double x)
    {
        const double reach = 42; // from the point that Body turns around (10 above the ground) to the middle of the curled body
        double angle = turn * Math.PI / 180;
        double height = 39 + 14 * Math.Abs(Math.Cos(angle)); // upright it is taller than it is wide
        height += 24 * Math.Max(0, -Math.Cos(angle + Math.PI / 4)); // and it rolls over its hat
        return Poses.Crouch with
        {
            Body = turn,
            X = x - Math.Sin(angle) * reach,
            Y = 10 + Math.Cos(angle) * reach - height,
            Torso = 26,
            Head = 30,
            FarShoulder = -50,
            FarElbow = -80,
            NearShoulder = -30,
            NearElbow = -86,
            FarHip = -84,
            FarKnee = 104,
            NearHip = -76,
            NearKnee = 104,
            Weapon = turn + 30,
            Eyes = "hurt",
            Mouth = "wave",
        };
    }

    readonly MotionClip Tumble = new(
        "tumble",
        false,
        [
            new(0, handling.Rest),
            new(90, Poses.Hurt with { Y = 2, Effect = "" }, Ease.Linear),
            new(200, Rolled(-45, -6), Ease.In),
            new(270, Rolled(-90, -14), Ease.Linear),
            new(340, Rolled(-135, -22), Ease.Linear),
            new(410, Rolled(-180, -30), Ease.Linear),
            new(480, Rolled(-225, -38), Ease.Linear),
            new(550, Rolled(-270, -46), Ease.Linear),
            new(620, Rolled(-315, -52), Ease.Linear),
            new(700, Rolled(-360, -56), Ease.Out),
            new(820, Poses.Crouch with { Body = -360, X = -56, Y = 7, Weapon = -342, Eyes = "hurt" }),
            new(1000, Stand with { Body = -360, X = -56, Weapon = -352 }),
        ],
        Effect: 90,
        Grounded: false
    );

    readonly MotionClip Win = new(
        "win",
        true,
        [
            new(0, Poses.Crouch with { Eyes = "happy", Mouth = "grin" }),
            new(
                180,
                Stand with
                {
                    Y = -18,
                    Torso = -6,
                    Head = -6,
                    FarShoulder = -114,
                    FarElbow = -10,
                    NearShoulder = 124,
                    NearElbow = 34,
                    FarHip = -22,
                    FarKnee = 52,
                    NearHip = 18,
                    NearKnee = 58,
                    Weapon = 4,
                    Eyes = "happy",
                    Mouth = "shout",
                },
                Ease.Out
            ),
            new(
                360,
                Poses.Crouch with
                {
                    FarShoulder = -108,
                    FarElbow = -16,
                    NearShoulder = 96,
                    NearElbow = 52,
                    Weapon = 8,
                    Eyes = "happy",
                    Mouth = "grin",
                },
                Ease.In
            ),
            new(
                560,
                Stand with
                {
                    Torso = -5,
                    Head = 4,
                    FarShoulder = -112,
                    FarElbow = -8,
                    NearShoulder = 62,
                    NearElbow = -104,
                    Weapon = 6,
                    Eyes = "happy",
                    Mouth = "grin",
                },
                Ease.Out
            ),
            new(
                820,
                Stand with
                {
                    Torso = -3,
                    Head = -4,
                    FarShoulder = -104,
                    FarElbow = -16,
                    NearShoulder = 66,
                    NearElbow = -112,
                    Weapon = 12,
                    Eyes = "happy",
                    Mouth = "grin",
                }
            ),
            new(1000, Poses.Crouch with { Eyes = "happy", Mouth = "grin" }),
        ]
    );

    readonly MotionClip Sit = new(
        "sit",
        true,
        [
            new(0, Poses.Seated),
            new(1100, Poses.Seated with { Torso = -2, Head = 3, FarElbow = -62, NearKnee = 60 }),
            new(2000, Poses.Seated with { Torso = 1, Head = -5, NearKnee = 84, Eyes = "happy" }),
            new(3000, Poses.Seated),
        ],
        Grounded: false
    );

    static readonly Pose Soaking = Poses.Seated with
    {
        FarShoulder = -70,
        FarElbow = -30,
        NearShoulder = 60,
        NearElbow = -40,
        Eyes = "happy",
        Mouth = "smile",
    };

    readonly MotionClip Bath = new(
        "bath",
        true,
        [
            new(0, Soaking),
            new(900, Soaking with { Y = 2, Head = -6, FarShoulder = -84 }),
            new(1800, Soaking with { Y = -1, Head = 5, Mouth = "o" }),
            new(2600, Soaking),
        ],
        Grounded: false
    );

    static readonly Pose Dreaming = Poses.Fallen with { Effect = "", Eyes = "closed", Mouth = "o", Unarmed = true };

    readonly MotionClip Sleep = new(
        "sleep",
        true,
        [new(0, Dreaming), new(1300, Dreaming with { Torso = 7, Head = 7, Mouth = "flat" }), new(2600, Dreaming)],
        Grounded: false
    );

    static readonly Pose Swing = Stand with { Eyes = "happy", Mouth = "grin", Unarmed = true };

    /// From one foot to the other, arms to both sides.
    readonly MotionClip DanceSideways = new(
        "dance_1",
        true,
        [
            new(
                0,
                Swing with
                {
                    X = -6,
                    Torso = -11,
                    Head = 8,
                    FarShoulder = -110,
                    FarElbow = -20,
                    NearShoulder = 30,
                    NearElbow = -70,
                    FarHip = -48,
                    FarKnee = 34,
                }
            ),
            new(240, Swing with { Y = -6, FarShoulder = -80, NearShoulder = 60, NearElbow = 10 }, Ease.Out),
            new(
                480,
                Swing with
                {
                    X = 6,
                    Torso = 11,
                    Head = -8,
                    FarShoulder = -40,
                    FarElbow = -80,
                    NearShoulder = 112,
                    NearElbow = 30,
                    NearHip = 34,
                    NearKnee = 44,
                },
                Ease.In
            ),
            new(720, Swing with { Y = -6, FarShoulder = -80, NearShoulder = 60, NearElbow = 10 }, Ease.Out),
            new(
                960,
                Swing with
                {
                    X = -6,
                    Torso = -11,
                    Head = 8,
                    FarShoulder = -110,
                    FarElbow = -20,
                    NearShoulder = 30,
                    NearElbow = -70,
                    FarHip = -48,
                    FarKnee = 34,
                },
                Ease.In
            ),
        ]
    );

    /// Hops with both hands up.
    readonly MotionClip DanceHopping = new(
        "dance_2",
        true,
        [
            new(
                0,
                Poses.Crouch with
                {
                    Unarmed = true,
                    Eyes = "happy",
                    Mouth = "grin",
                    FarShoulder = -100,
                    NearShoulder = 96,
                    NearElbow = 40,
                }
            ),
            new(
                180,
                Swing with
                {
                    Y = -14,
                    Torso = -6,
                    FarShoulder = -140,
                    NearShoulder = 138,
                    NearElbow = 24,
                    FarHip = -30,
                    FarKnee = 60,
                    NearHip = 12,
                    NearKnee = 50,
                    Mouth = "shout",
                },
                Ease.Out
            ),
            new(
                360,
                Poses.Crouch with
                {
                    Unarmed = true,
                    Eyes = "happy",
                    Mouth = "grin",
                    FarShoulder = -70,
                    NearShoulder = 60,
                    NearElbow = -30,
                },
                Ease.In
            ),
            new(
                540,
                Swing with
                {
                    Y = -14,
                    Torso = 6,
                    FarShoulder = -120,
                    NearShoulder = 120,
                    NearElbow = 40,
                    FarHip = 14,
                    FarKnee = 50,
                    NearHip = -30,
                    NearKnee = 60,
                    Mouth = "shout",
                },
                Ease.Out
            ),
            new(
                720,
                Poses.Crouch with
                {
                    Unarmed = true,
                    Eyes = "happy",
                    Mouth = "grin",
                    FarShoulder = -100,
                    NearShoulder = 96,
                    NearElbow = 40,
                },
                Ease.In
            ),
        ]
    );

    public MotionClip[] All =>
        [
            Wait,
            LookAround,
            Stretch,
            Greet,
            Walk,
            Dash,
            Move,
            Attack,
            Magic,
            Damage,
            Down,
            Tumble,
            Win,
            Sit,
            Bath,
            Sleep,
            DanceSideways,
            DanceHopping,
            .. new SpecialClips(handling).All,
        ];

    public MotionClip Named(string name) => All.First(clip => clip.Name == name);
}
