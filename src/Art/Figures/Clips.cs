/*
 * Builds the movements of one fighter as lists of timed poses, which MotionClip.At blends into the
 * pose for a moment. Of derives the handling and the breathing time from a look; the constructor
 * then fills every clip field, and All and Named hand the clips out. Poses that depend on the
 * weapon come from the handling, the rest from static poses that all fighters share and that are
 * varied by copying. Static fields are filled from top to bottom, so Stand has to stay above the
 * poses made from it, and Merry above Swung, Between and Hopping.
 */
namespace Art;

/// <summary>All movements of a fighter, as data. What his weapon decides comes from its handling.</summary>
internal sealed class Clips(Handling handling, int breath)
{
    /// <summary>
    /// The breath sets only the length of Wait; the special clips do not get it. A tall, sleepy
    /// look with a Rhythm of 10 breathes every 2400 + 80 + 300 = 2780 ms, and its chest is highest
    /// at 1112. The sum must stay above zero, because a loop divides by its duration. A build that
    /// is not known throws.
    /// </summary>
    public static Clips Of(Look look) =>
        new(Handling.Of(look), Build.Named(look.Build).Breath + look.Rhythm * 8 + (look.Eyes == "sleepy" ? 300 : 0));

    /// <summary>Most clips start and end at rest, where the next one can take over.</summary>
    private static readonly Pose Stand = Poses.Stand;

    /// <summary>The chest rises, and the arms with it; the feet stay.</summary>
    private readonly MotionClip Wait = new(
        "wait",
        true,
        [
            new(0, handling.Rest),
            new(
                breath * 2 / 5,
                handling.Rest.Lean(handling.Rest.Torso - 1.5, handling.Rest.Head + 1.5) with
                {
                    Breath = 2.6,
                    FarElbow = handling.Rest.FarElbow - 4,
                    NearElbow = handling.Rest.NearElbow - 5,
                    Weapon = handling.Rest.Weapon - 2,
                }
            ),
            new(breath, handling.Rest),
        ]
    );

    /// <summary>
    /// Torso angles are added to those of the rest, so the arms and weapon keep the hold of any
    /// handling; the head's angles are absolute.
    /// </summary>
    private readonly MotionClip LookAround = new(
        "wait_normal_1",
        false,
        [
            new(0, handling.Rest),
            new(300, handling.Rest.Lean(handling.Rest.Torso - 6, -14)),
            new(800, handling.Rest.Lean(handling.Rest.Torso - 7, -15) with { Mouth = "o" }),
            new(1150, handling.Rest.Lean(handling.Rest.Torso + 9, 12) with { Mouth = "o" }),
            new(1650, handling.Rest.Lean(handling.Rest.Torso + 10, 13) with { Eyes = "happy" }),
            new(2100, handling.Rest),
        ]
    );

    /// <summary>
    /// Both stretching keys share these legs, so the feet stay put while the arms reach further.
    /// </summary>
    private static readonly Pose Stretched = Stand.Legs((-2, 0), (4, 0)).Face("closed", "shout");

    /// <summary>
    /// After a short dip the stretch is held from 900 to 1400 by a small drift of 6 to 10 degrees
    /// in the arms, which keeps the figure from freezing.
    /// </summary>
    private readonly MotionClip Stretch = new(
        "wait_normal_2",
        false,
        [
            new(0, handling.Rest),
            new(350, Poses.Crouch.Face("closed", "flat") with { Head = 10 }),
            new(900, Stretched.Arms((-126, -18), (138, 26)).Lean(-8, -12) with { Weapon = -14 }),
            new(1400, Stretched.Arms((-132, -16), (148, 18)).Lean(-10, -14) with { Weapon = -18 }),
            new(1750, Stand.Lean(5, 6) with { FarShoulder = -40, NearShoulder = 26, Eyes = "sleepy" }, Ease.Out),
            new(2100, handling.Rest),
        ]
    );

    /// <summary>The arm with the weapon greets, beside the large head and not behind it.</summary>
    private static readonly Pose Salute = Stand.Face("happy", "grin") with
    {
        Torso = -4,
        FarShoulder = -104,
        FarElbow = -22,
        NearShoulder = 24,
    };

    /// <summary>
    /// Y = -13 is the height of the hop alone, as the clip is grounded; negative is up. Ease.Out
    /// slows the rise and Ease.In speeds the fall. From 800 on, arm and weapon swing to and fro
    /// every 200 ms, twice.
    /// </summary>
    private readonly MotionClip Greet = new(
        "wait_normal_3",
        false,
        [
            new(0, handling.Rest),
            new(220, Poses.Crouch with { Eyes = "happy" }),
            new(
                400,
                Stand.Arms((-108, -24), (16, -22)).Legs((-18, 34), (14, 40)).Face("happy", "grin") with
                {
                    Y = -13,
                    Torso = -4,
                    Weapon = -4,
                },
                Ease.Out
            ),
            new(580, Poses.Crouch.Face("happy", "grin") with { FarShoulder = -108, FarElbow = -34, Weapon = 6 }, Ease.In),
            new(800, Salute with { Head = 6, Weapon = -16 }),
            new(1000, Salute with { Head = 2, FarShoulder = -90, Weapon = 16 }),
            new(1200, Salute with { Head = 6, Weapon = -16 }),
            new(1400, Salute with { Head = 2, FarShoulder = -90, Weapon = 16 }),
            new(1800, handling.Rest),
        ]
    );

    /// <summary>
    /// Two steps in eight keys. While a foot stands, it goes back as evenly as the ground does; then it swings ahead.
    /// The arms swing against the legs, and the body rolls along.
    /// </summary>
    private static ClipKey[] Steps(Pose pose, int duration, double stride, double standing, double roll, double lift, double hop = 0)
    {
        (double Ahead, double Lift) Foot(double phase)
        {
            // The foot stands from +half to -half. Walk gives 56 * 0.5 / 2 = 14, so it goes back
            // 28 units in half a loop, just as far as the ground.
            double half = stride * standing / 2;
            // Needs a standing share above 0 and below 1. The fourth power below keeps the sole
            // low in the middle and raises it to 1.7 only at both ends.
            double stood = 1 - 2 * phase / standing; // from 1 to -1; the foot rolls from heel to toe
            // Runs from 0 to pi over the rest of the loop, so that the swing begins at -half and
            // ends at +half.
            double swung = Math.PI * (phase - standing) / (1 - standing);
            // Both branches meet at -half and 1.7, so the foot does not jump. The doubled sine
            // lets it trail first and then reach too far: in Dash it is 18.5 ahead at phase 0.875
            // and comes back to 13 to land.
            return phase <= standing
                ? (half * stood, 1.7 * Math.Pow(stood, 4))
                : (-half * Math.Cos(swung) - lift * 0.7 * Math.Sin(2 * swung), 1.7 + lift * Math.Sin(swung));
        }
        // Makes one eighth of the loop; i runs from 0 to 8.
        ClipKey Key(int i)
        {
            // 1 when the far foot lands ahead, 0 two keys later, -1 when the near foot lands.
            double swing = Math.Cos(i * Math.PI / 4);
            // The remainder makes key 8 equal to key 0, which closes the loop.
            var (far, farLift) = Foot(i % 8 / 8.0);
            // Half a loop behind the far foot. With a standing share of 0.5 both feet are down at
            // keys 0 and 4; with 0.25 neither is at keys 3 and 7, which is where the hop goes.
            var (near, nearLift) = Foot((i + 4) % 8 / 8.0);
            // The head turns against the torso and so stays steadier. A Grip of 1 holds the near
            // arm still, 0 lets it swing in full.
            var step = pose.Lean(pose.Torso - swing * roll * 4, pose.Head + swing * roll * 3) with
            {
                Y = i % 4 == 3 ? -hop : 0, // the jump of a run lies before the next foot lands
                Stance = 0.2,
                FarShoulder = pose.FarShoulder + swing * roll * 7,
                NearShoulder = pose.NearShoulder - swing * roll * 26 * (1 - pose.Grip),
                Weapon = pose.Weapon + swing * roll * 3,
            };
            // Linear, because easing would slow the standing foot at every key and make it slide.
            // A walk has a key every 60 ms, a dash every 45.
            return new(i * duration / 8, step.Feet(far, near, hop > 0 ? 3.5 : 1.2 + 2.4 * swing * swing, farLift, nearLift), Ease.Linear);
        }
        // Nine keys for eight steps: the last one closes the loop and gives the clip its duration.
        return [.. Enumerable.Range(0, 9).Select(Key)];
    }

    /// <summary>
    /// The stride stands here twice, for the feet and for whoever moves the figure; both must be
    /// equal. Gait sets the roll and the height of the steps.
    /// </summary>
    private readonly MotionClip Walk = new(
        "walk",
        true,
        Steps(handling.Ready.Lean(handling.Rest.Torso + 4, handling.Rest.Head - 3), 480, 56, 0.5, handling.Gait, 3 + handling.Gait * 3),
        Stride: 56
    );

    /// <summary>
    /// 104 units in 360 ms is about two and a half times the pace of Walk. Here too both strides
    /// must agree.
    /// </summary>
    private readonly MotionClip Dash = new(
        "dash",
        true,
        Steps(handling.Ready.Lean(18, -9) with { Cape = 22, Eyes = "sharp" }, 360, 104, 0.25, 1.5, 12, hop: 6),
        Stride: 104
    );

    /// <summary>The game carries the figure to its new place between 90 and 330 ms, while it is in the air.</summary>
    private readonly MotionClip Move = new(
        "move",
        false,
        [
            new(0, handling.Rest),
            new(90, Poses.Crouch),
            new(220, Stand.Arms((-48, -50), (-34, -30)).Legs((-52, 50), (30, 44)).Lean(12, -6) with { Y = -20, Weapon = 26 }, Ease.Out),
            new(330, Poses.Crouch, Ease.In),
            new(460, handling.Rest),
        ]
    );

    /// <summary>
    /// Starts at Ready, not at rest. Effect has to be the time of the Stroke key. The swing from
    /// 200 to 250 lasts as long as the 50 ms that a slash trail looks back.
    /// </summary>
    private readonly MotionClip Attack = new(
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

    /// <summary>
    /// Effect belongs to the Contact key at 840; move both together. Between 520 and 760 the cast
    /// is held with a slight rise.
    /// </summary>
    private readonly MotionClip Magic = new(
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

    /// <summary>
    /// The blow has already landed when the clip starts, hence Effect 0. Y is cleared because a
    /// grounded clip would add it as a jump.
    /// </summary>
    private readonly MotionClip Damage = new(
        "damage",
        false,
        [
            new(0, handling.Rest),
            new(60, Poses.Hurt with { Y = 0, X = -9 }, Ease.Linear),
            new(160, Poses.Hurt with { Y = 0, X = -12, Torso = -27, NearShoulder = -58, FarShoulder = -82, Effect = "" }, Ease.Out),
            new(270, Poses.Crouch.Face("hurt", "grit").Lean(13, 6) with { X = -6, Weapon = 30 }),
            new(360, handling.Rest),
        ],
        Effect: 0
    );

    /// <summary>Falls over backwards, bounces once and stays.</summary>
    private readonly MotionClip Down = new(
        "down",
        false,
        [
            new(0, handling.Rest),
            new(90, Poses.Hurt with { Effect = "" }, Ease.Linear),
            new(
                280,
                Poses.Hurt.Legs((-58, 98), (-40, 92)).Lean(-16, 12) with
                {
                    X = 2,
                    Y = 4,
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

    /// <summary>Rolls over backwards and comes to its feet again. The middle of the curled body travels on a flat line.</summary>
    private static Pose Rolled(double turn, double x)
    {
        // Body turns the figure around a point near the feet, so X and Y have to make up for the
        // way the middle would swing.
        const double reach = 42; // from the point that Body turns around (10 above the ground) to the middle of the curled body
        double angle = turn * Math.PI / 180;
        // 53 when upright or upside down, 39 when lying on its side.
        double height = 39 + 14 * Math.Abs(Math.Cos(angle)); // upright it is taller than it is wide
        // Nothing until -135 degrees, the full 24 at -225, nothing again from -315.
        height += 24 * Math.Max(0, -Math.Cos(angle + Math.PI / 4)); // and it rolls over its hat
        // At -90 the height is 39, so Y = 10 + 0 - 39 = -29 and X = x + 42; at -360 Y is -1 and X
        // is x again.
        return Poses.Crouch.Arms((-50, -80), (-30, -86)).Legs((-84, 104), (-76, 104)).Face("hurt", "wave").Lean(26, 30) with
        {
            Body = turn,
            X = x - Math.Sin(angle) * reach,
            Y = 10 + Math.Cos(angle) * reach - height,
            Weapon = turn + 30,
        };
    }

    /// <summary>
    /// From 200 to 620 each key turns 45 degrees in 70 ms, linear for an even roll. Ungrounded,
    /// since Rolled works out Y itself. Body stays at -360 to the end, so the values run on without
    /// unwinding, and the figure finishes 56 units behind its start.
    /// </summary>
    private readonly MotionClip Tumble = new(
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

    /// <summary>
    /// Loops from crouch to crouch and does not pass through the rest.
    /// </summary>
    private readonly MotionClip Win = new(
        "win",
        true,
        [
            new(0, Poses.Crouch.Face("happy", "grin")),
            new(
                180,
                Stand.Arms((-114, -10), (124, 34)).Legs((-22, 52), (18, 58)).Face("happy", "shout").Lean(-6, -6) with
                {
                    Y = -18,
                    Weapon = 4,
                },
                Ease.Out
            ),
            new(360, Poses.Crouch.Arms((-108, -16), (96, 52)).Face("happy", "grin") with { Weapon = 8 }, Ease.In),
            new(560, Stand.Arms((-112, -8), (62, -104)).Face("happy", "grin").Lean(-5, 4) with { Weapon = 6 }, Ease.Out),
            new(820, Stand.Arms((-104, -16), (66, -112)).Face("happy", "grin").Lean(-3, -4) with { Weapon = 12 }),
            new(1000, Poses.Crouch.Face("happy", "grin")),
        ]
    );

    /// <summary>
    /// Ungrounded, because the seated pose sets its own height and the moving knees must not shift
    /// it.
    /// </summary>
    private readonly MotionClip Sit = new(
        "sit",
        true,
        [
            new(0, Poses.Seated),
            new(1100, Poses.Seated.Lean(-2, 3) with { FarElbow = -62, NearKnee = 60 }),
            new(2000, Poses.Seated.Lean(1, -5) with { NearKnee = 84, Eyes = "happy" }),
            new(3000, Poses.Seated),
        ],
        Grounded: false
    );

    private static readonly Pose Soaking = Poses.Seated.Arms((-70, -30), (60, -40)).Face("happy", "smile");

    /// <summary>
    /// Y goes from 2 down to 1 up, a gentle bobbing that belongs to the pose itself.
    /// </summary>
    private readonly MotionClip Bath = new(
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

    /// <summary>
    /// Begins with the pose in which Down ends, but without weapon or effect.
    /// </summary>
    private static readonly Pose Dreaming = Poses.Fallen.Face("closed", "o") with { Effect = "", Unarmed = true };

    /// <summary>
    /// One slow breath in 2600 ms; grounding would place the lying body by its soles.
    /// </summary>
    private readonly MotionClip Sleep = new(
        "sleep",
        true,
        [new(0, Dreaming), new(1300, Dreaming.Lean(7, 7) with { Mouth = "flat" }), new(2600, Dreaming)],
        Grounded: false
    );

    /// <summary>
    /// Unarmed passes on to every pose copied from this one.
    /// </summary>
    private static readonly Pose Merry = Stand.Face("happy", "grin") with { Unarmed = true };
    private static readonly Pose Swung = Merry.Arms((-110, -20), (30, -70)).Lean(-11, 8) with { X = -6, FarHip = -48, FarKnee = 34 };
    /// <summary>
    /// Serves both ways across; its 6 units of lift make each change of side a small hop.
    /// </summary>
    private static readonly Pose Between = Merry.Arms((-80, -50), (60, 10)) with { Y = -6 };

    /// <summary>From one foot to the other, arms to both sides.</summary>
    private readonly MotionClip DanceSideways = new(
        "dance_1",
        true,
        [
            new(0, Swung),
            new(240, Between, Ease.Out),
            new(480, Merry.Arms((-40, -80), (112, 30)).Lean(11, -8) with { X = 6, NearHip = 34, NearKnee = 44 }, Ease.In),
            new(720, Between, Ease.Out),
            new(960, Swung, Ease.In),
        ]
    );

    /// <summary>
    /// Comes from Crouch and not from Merry, so it has to put the weapon away itself.
    /// </summary>
    private static readonly Pose Landed = Poses.Crouch.Arms((-100, -58), (96, 40)).Face("happy", "grin") with { Unarmed = true };
    private static readonly Pose Hopping = Merry with { Y = -14, Mouth = "shout" };

    /// <summary>Hops with both hands up.</summary>
    private readonly MotionClip DanceHopping = new(
        "dance_2",
        true,
        [
            new(0, Landed),
            new(180, Hopping.Arms((-140, -50), (138, 24)).Legs((-30, 60), (12, 50)) with { Torso = -6 }, Ease.Out),
            new(360, Landed.Arms((-70, -58), (60, -30)), Ease.In),
            new(540, Hopping.Arms((-120, -50), (120, 40)).Legs((14, 50), (-30, 60)) with { Torso = 6 }, Ease.Out),
            new(720, Landed, Ease.In),
        ]
    );

    /// <summary>
    /// Each call makes a new array and new special clips, while the clips above remain the same
    /// objects. Names should differ, as the first match wins.
    /// </summary>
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

    /// <summary>
    /// Looks for the clip's own name, such as "dance_1", not the field's, and throws if there is
    /// none. It builds the whole list each time, so keep the result when sampling many moments.
    /// </summary>
    public MotionClip Named(string name) => All.First(clip => clip.Name == name);
}
