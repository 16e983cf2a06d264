namespace Art;

/// All movements of the figures, as data.
static class Clips
{
    /// The data: every clip starts and ends in a pose that the next one can take over
    static readonly Pose Stand = Poses.Stand;

    static readonly Pose Breath = Stand with
    {
        Torso = -1.5,
        Head = 2,
        FarShoulder = -45,
        FarElbow = -54,
        NearShoulder = 19,
        NearElbow = -26,
        FarHip = -9,
        FarKnee = 12,
        NearHip = 1,
        NearKnee = 12,
        Weapon = 7,
    };

    public static readonly MotionClip Wait = new("wait", true, [new(0, Stand), new(800, Breath), new(1600, Stand)]);

    public static readonly MotionClip LookAround = new(
        "wait_normal_1",
        false,
        [
            new(0, Stand),
            new(300, Stand with { Head = -14, Torso = -7, FarShoulder = -30, NearShoulder = 6, NearElbow = -40 }),
            new(800, Stand with { Head = -15, Torso = -8, FarShoulder = -28, NearShoulder = 4, NearElbow = -44, Mouth = "o" }),
            new(
                1150,
                Stand with
                {
                    Head = 12,
                    Torso = 11,
                    FarShoulder = -62,
                    NearShoulder = 30,
                    NearElbow = -30,
                    FarHip = -14,
                    FarKnee = 16,
                    Mouth = "o",
                }
            ),
            new(
                1650,
                Stand with
                {
                    Head = 13,
                    Torso = 12,
                    FarShoulder = -64,
                    NearShoulder = 32,
                    NearElbow = -34,
                    FarHip = -14,
                    FarKnee = 16,
                    Eyes = "happy",
                }
            ),
            new(2100, Stand),
        ]
    );

    public static readonly MotionClip Stretch = new(
        "wait_normal_2",
        false,
        [
            new(0, Stand),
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
            new(2100, Stand),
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

    public static readonly MotionClip Greet = new(
        "wait_normal_3",
        false,
        [
            new(0, Stand),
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
            new(1800, Stand),
        ]
    );

    /// A step in four keys; the standing leg goes back evenly, so the foot keeps its place on the ground.
    static Pose Step(Pose pose, (double Hip, double Knee) far, (double Hip, double Knee) near, double swing, double hop = 0) =>
        pose with
        {
            FarHip = far.Hip,
            FarKnee = far.Knee,
            NearHip = near.Hip,
            NearKnee = near.Knee,
            NearShoulder = pose.NearShoulder + swing,
            NearElbow = pose.NearElbow - Math.Abs(swing) * 0.3,
            FarShoulder = pose.FarShoulder - swing * 0.3,
            Torso = pose.Torso + swing * 0.12,
            Head = pose.Head - swing * 0.06,
            Y = hop,
        };

    static ClipKey[] Steps(
        Pose pose,
        int stepTime,
        double swing,
        (double Hip, double Knee)[] stand,
        (double Hip, double Knee)[] fly,
        double hop
    )
    {
        double[] arm = [-1, -0.7, 0, 0.7];
        var keys = new List<ClipKey>();
        for (int i = 0; i <= 8; i++)
        {
            int phase = i % 4;
            bool farStands = i % 8 < 4;
            double side = farStands ? 1 : -1;
            double lift = phase == 3 ? -hop : 0; // the jump of a run lies before the next foot lands
            keys.Add(
                new(
                    i * stepTime / 4,
                    Step(
                        pose,
                        farStands ? stand[phase] : fly[phase],
                        farStands ? fly[phase] : stand[phase],
                        arm[phase] * side * swing,
                        lift
                    ),
                    Ease.Linear
                )
            );
        }
        return keys.ToArray();
    }

    public static readonly MotionClip Walk = new(
        "walk",
        true,
        Steps(
            Stand with
            {
                Stance = 0.2,
                Torso = 4,
                Head = -2,
                NearShoulder = 4,
                NearElbow = -26,
                FarShoulder = -42,
                FarElbow = -46,
                Weapon = 14,
            },
            240,
            30,
            [(-30, 6), (-22, 21), (0, 5), (15, 4)],
            [(28, 10), (24, 46), (-6, 66), (-32, 40)],
            0
        ),
        Stride: 44
    );

    public static readonly MotionClip Dash = new(
        "dash",
        true,
        Steps(
            Stand with
            {
                Stance = 0.2,
                Torso = 17,
                Head = -9,
                NearShoulder = 10,
                NearElbow = -66,
                FarShoulder = -30,
                FarElbow = -62,
                Weapon = 34,
                Cape = 22,
                Eyes = "sharp",
            },
            180,
            58,
            [(-38, 16), (-14, 14), (12, 5), (36, 4)],
            [(40, 50), (16, 98), (-34, 86), (-50, 46)],
            4
        ),
        Stride: 66
    );

    /// The game carries the figure to its new place between 90 and 330 ms, while it is in the air.
    public static readonly MotionClip Move = new(
        "move",
        false,
        [
            new(0, Stand),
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
            new(460, Stand),
        ]
    );

    public static readonly MotionClip Attack = new(
        "attack",
        false,
        [
            new(0, Stand),
            new(70, Poses.Crouch with { X = -2, FarShoulder = -34, Weapon = 26, Eyes = "sharp" }, Ease.Out),
            new(180, Poses.Raised),
            new(250, Poses.Struck, Ease.In),
            new(
                320,
                Poses.Struck with
                {
                    X = 14,
                    Torso = 26,
                    NearHip = 46,
                    Weapon = 112,
                    FarShoulder = -70,
                    NearShoulder = 76,
                    Effect = "",
                },
                Ease.Out
            ),
            new(
                430,
                Poses.Crouch with
                {
                    X = 7,
                    Torso = 15,
                    FarShoulder = -42,
                    FarElbow = -34,
                    NearShoulder = 40,
                    FarHip = -54, // it steps back
                    FarKnee = 60,
                    NearHip = 20,
                    NearKnee = 20,
                    Weapon = 62,
                    Eyes = "sharp",
                    Mouth = "flat",
                },
                Ease.Linear
            ),
            new(540, Stand, Ease.Out),
        ],
        Effect: 250
    );

    public static readonly MotionClip Magic = new(
        "magic",
        false,
        [
            new(0, Stand),
            new(
                260,
                Poses.Crouch with
                {
                    Head = 8,
                    FarShoulder = -58,
                    FarElbow = -66,
                    NearShoulder = -36,
                    NearElbow = -70,
                    Weapon = 4,
                    Eyes = "closed",
                    Mouth = "flat",
                }
            ),
            new(520, Poses.Cast with { Y = -7 }, Ease.Out),
            new(760, Poses.Cast with { Y = -10, Torso = -7, FarShoulder = -126, NearShoulder = 56 }),
            new(
                840,
                Poses.Cast with
                {
                    Y = -2,
                    Torso = 12,
                    Head = -4,
                    FarShoulder = -92,
                    FarElbow = -8,
                    NearShoulder = -78,
                    NearElbow = -12,
                    Weapon = 42,
                    Eyes = "sharp",
                    Mouth = "shout",
                },
                Ease.In
            ),
            new(
                960,
                Poses.Cast with
                {
                    Y = 0,
                    Torso = 13,
                    Head = -4,
                    FarShoulder = -90,
                    FarElbow = -6,
                    NearShoulder = -76,
                    NearElbow = -10,
                    Weapon = 46,
                    Eyes = "sharp",
                    Mouth = "shout",
                    Effect = "",
                }
            ),
            new(1200, Stand, Ease.Out),
        ],
        Effect: 840
    );

    public static readonly MotionClip Damage = new(
        "damage",
        false,
        [
            new(0, Stand),
            new(60, Poses.Hurt with { Y = 0, X = -9 }, Ease.Linear),
            new(160, Poses.Hurt with { Y = 0, X = -12, Torso = -27, NearShoulder = -58, FarShoulder = -82, Effect = "" }, Ease.Out),
            new(270, Poses.Crouch with { X = -6, Torso = 13, Head = 6, Weapon = 30, Eyes = "hurt", Mouth = "grit" }),
            new(360, Stand),
        ],
        Effect: 0
    );

    /// Falls over backwards, bounces once and stays.
    public static readonly MotionClip Down = new(
        "down",
        false,
        [
            new(0, Stand),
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

    public static readonly MotionClip Tumble = new(
        "tumble",
        false,
        [
            new(0, Stand),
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

    public static readonly MotionClip Win = new(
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

    static readonly Pose Seated = Stand with
    {
        FarShoulder = -52,
        FarElbow = -58,
        NearShoulder = 22,
        NearElbow = -62,
        FarHip = -82,
        FarKnee = 76,
        NearHip = -74,
        NearKnee = 74,
        Unarmed = true,
        Seated = true,
    };

    /// On a seat: the origin lies below the seat, where the feet would stand.
    public static readonly MotionClip Sit = new(
        "sit",
        true,
        [
            new(0, Seated),
            new(1100, Seated with { Torso = -2, Head = 3, FarElbow = -62, NearKnee = 60 }),
            new(2000, Seated with { Torso = 1, Head = -5, NearKnee = 84, Eyes = "happy" }),
            new(3000, Seated),
        ],
        Grounded: false
    );

    static readonly Pose Soaking = Seated with
    {
        FarShoulder = -70,
        FarElbow = -30,
        NearShoulder = 60,
        NearElbow = -40,
        Eyes = "happy",
        Mouth = "smile",
    };

    public static readonly MotionClip Bath = new(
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

    public static readonly MotionClip Sleep = new(
        "sleep",
        true,
        [new(0, Dreaming), new(1300, Dreaming with { Torso = 7, Head = 7, Mouth = "flat" }), new(2600, Dreaming)],
        Grounded: false
    );

    static readonly Pose Swing = Stand with { Eyes = "happy", Mouth = "grin", Unarmed = true };

    /// From one foot to the other, arms to both sides.
    public static readonly MotionClip DanceSideways = new(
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
    public static readonly MotionClip DanceHopping = new(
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

    public static readonly MotionClip[] All =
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
        .. SpecialClips.All,
    ];

    public static MotionClip Named(string name) => All.First(clip => clip.Name == name);
}
