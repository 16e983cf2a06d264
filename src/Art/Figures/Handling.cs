namespace Art;

/// <summary>
/// How a kind of weapon is carried and used: all clips of its owner are made of these poses.
/// Gait = how much the body swings along while walking: heavy people roll, clerks glide.
/// Missile = what flies from the weapon's tip when it strikes from afar: a clip of its own, which the game moves to the enemy.
/// </summary>
internal sealed record Handling(Pose Rest, Pose Windup, Pose Contact, Pose Recoil, Pose Cast, double Gait, string Missile = "")
{
    /// <summary>Who walks has lifted what rested on the floor, just enough to carry it.</summary>
    public Pose Ready => Rest with { Weapon = Rest.Weapon > 90 ? Rest.Weapon - 24 : Rest.Weapon };

    /// <summary>What leaves no missile leaves a stroke in the air, and so does a pen.</summary>
    public Pose Stroke => Contact with { Effect = Missile is "" or "ink" ? "slash" : "" };

    /// <summary>
    /// One line of the tables below: how far ahead, torso and head, shoulder and elbow of the far and of the near arm, the weapon.
    /// </summary>
    private static Pose Held(
        double x,
        (double Torso, double Head) body,
        (double Shoulder, double Elbow) far,
        (double Shoulder, double Elbow) near,
        double weapon,
        double grip = 0
    ) => new(x, 0, 0, body.Torso, body.Head, far.Shoulder, far.Elbow, near.Shoulder, near.Elbow, Weapon: weapon, Grip: grip);

    /// <summary>Both hands before the belly, the point towards the enemy; a cut from above that runs on.</summary>
    private static readonly Handling Blade = new(
        Rest: Held(0, (4, -2), (10, -92), (16, -22), 40, grip: 1).Feet(7, -8, 1.5),
        Windup: Held(-7, (-12, 5), (-106, -4), (-62, -16), -4).Feet(5, -9, 4, 4),
        Contact: Held(13, (21, -8), (-84, -4), (72, -16), 98).Feet(14, -15, 6),
        Recoil: Held(15, (27, -10), (-52, -6), (84, -20), 128).Feet(14, -16, 8),
        Cast: Held(0, (-3, 6), (-38, -82), (-30, -70), 2, grip: 1).Feet(4, -4, 0),
        Gait: 1
    );

    /// <summary>
    /// Its head rests on the floor until it is needed; it comes down with the whole body, and jumps back from what it hits.
    /// </summary>
    private static readonly Handling Hammer = new(
        Rest: Held(0, (7, -3), (-14, -38), (26, -80), 180).Feet(6, -9, 2),
        Windup: Held(-9, (-16, 8), (-112, -6), (16, -22), 2, grip: 0.5).Feet(4, -10, 6, 5),
        Contact: Held(12, (30, -14), (-64, -14), (16, -22), 104, grip: 1).Feet(13, -12, 10),
        Recoil: Held(10, (18, -8), (-78, -16), (16, -22), 78, grip: 1).Feet(12, -12, 8),
        Cast: Held(0, (4, 8), (-96, -24), (16, -22), 4, grip: 0.6).Feet(7, -7, 3),
        Gait: 1.7
    );

    /// <summary>A fencer: side on, one hand behind the back; straight in, straight out. Scissors snap shut where they arrive.</summary>
    private static readonly Handling Thrust = new(
        Rest: Held(0, (-4, 2), (-46, -38), (44, -84), 62).Feet(9, -6, 1.5),
        Windup: Held(-14, (-12, 6), (34, -118), (62, -70), 86).Feet(10, -9, 5) with
        {
            Open = 1,
        },
        Contact: Held(20, (24, -12), (-94, 0), (102, -8), 90).Feet(18, -19, 11) with
        {
            Open = -0.45,
        },
        Recoil: Held(12, (8, -4), (-58, -52), (74, -40), 76).Feet(14, -13, 6) with
        {
            Open = 0.4,
        },
        Cast: Held(0, (-5, -6), (-124, -16), (50, -80), 6).Feet(4, -5, 0),
        Gait: 0.7
    );

    /// <summary>The bow hangs from a loose arm; the other hand pulls the string to the chin, waits, and lets go.</summary>
    private static readonly Handling Bow = new(
        Rest: Held(0, (-2, 0), (-34, -22), (20, -16), 24).Feet(6, -6, 0.8),
        Windup: Held(-4, (-8, 4), (-90, 2), (98, -170), 0, grip: 1).Feet(10, -10, 3),
        Contact: Held(-2, (-5, 2), (-92, 2), (104, -46), 4).Feet(10, -10, 2.5),
        Recoil: Held(-5, (-9, 4), (-84, 0), (112, -24), 36).Feet(9, -10, 3),
        Cast: Held(0, (-14, -8), (-116, 2), (74, -166), -26, grip: 1).Feet(8, -8, 1),
        Gait: 1.2,
        Missile: "arrow"
    );

    /// <summary>Carried ahead, so that others see the way; shielded with the free hand, then opened towards the enemy.</summary>
    private static readonly Handling Lamp = new(
        Rest: Held(0, (-2, 1), (-70, -28), (14, -60), 11).Feet(5, -5, 0.8),
        Windup: Held(-5, (10, 2), (-44, -10), (-66, -18), 14).Feet(6, -9, 9),
        Contact: Held(9, (16, -8), (-98, 0), (82, 4), 38).Feet(14, -14, 6),
        Recoil: Held(3, (-3, -2), (-118, -10), (78, 16), -6).Feet(9, -10, 3),
        Cast: Held(0, (-5, -8), (-128, -14), (74, 26), 0).Feet(5, -5, 0),
        Gait: 0.5,
        Missile: "spark"
    );

    /// <summary>A cook: hand on the hip, weight on one leg; swings from behind the back, low, and up as if to turn an egg.</summary>
    private static readonly Handling Pan = new(
        Rest: Held(0, (-5, 5), (-30, -74), (48, -104), 22).Feet(8, -3, 0.8),
        Windup: Held(-7, (14, -2), (62, 6), (-50, -30), 222).Feet(7, -10, 8),
        Contact: Held(12, (2, -4), (-92, -6), (60, -50), 64).Feet(12, -13, 4),
        Recoil: Held(12, (-10, -8), (-124, -14), (70, -40), 8).Feet(10, -13, 2),
        Cast: Held(0, (2, 4), (-70, -24), (-64, -40), 30).Feet(6, -6, 1.5),
        Gait: 1.5
    );

    /// <summary>A clerk, upright; the plume has been dipped up to the hand, and the ink flies on when it stops.</summary>
    private static readonly Handling Quill = new(
        Rest: Held(0, (-3, 4), (-64, -34), (40, -70), 22).Feet(3, -3, 0),
        Windup: Held(-6, (-10, 7), (-104, -20), (44, -78), -6).Feet(4, -8, 3, 3),
        Contact: Held(7, (13, -6), (-88, 0), (58, -84), 78).Feet(13, -13, 5),
        Recoil: Held(7, (15, -8), (-66, 0), (60, -84), 104).Feet(13, -13, 6),
        Cast: Held(0, (-5, -8), (-122, -4), (44, -76), 12).Feet(3, -3, 0),
        Gait: 0.4,
        Missile: "ink"
    );

    /// <summary>Whatever else somebody holds: a stamp, an open umbrella, the moon.</summary>
    private static readonly Handling Anything = Hammer with { Rest = Poses.Stand };

    /// <summary>Who uses a weapon how, and how far its tip is from the hand; a hanging lamp lies below it.</summary>
    private static readonly Dictionary<string, (Handling Handling, double Reach)> Weapons = new()
    {
        ["sword"] = (Blade, 48),
        ["greatsword"] = (Blade, 73),
        ["opener"] = (Blade, 66),
        ["hammer"] = (Hammer, 52),
        ["mallet"] = (Hammer, 44),
        ["gavel"] = (Hammer, 64),
        ["polehammer"] = (Hammer, 72),
        ["umbrella"] = (Thrust, 48),
        ["parasol"] = (Thrust, 52),
        ["lost-umbrella"] = (Thrust, 48),
        ["bookmark"] = (Thrust, 72),
        ["scissors"] = (Thrust, 46),
        ["clockhands"] = (Thrust, 60),
        ["bow"] = (Bow, 0),
        ["shortbow"] = (Bow, 0),
        ["lantern"] = (Lamp, 38),
        ["lighthouse"] = (Lamp, 46),
        ["scepter"] = (Lamp, 56),
        ["shaded-lamp"] = (Lamp, -18),
        ["date-lamp"] = (Lamp, -16),
        ["waking-lamp"] = (Lamp, 28),
        ["pan"] = (Pan, 30),
        ["tray"] = (Pan, 32),
        ["duster"] = (Pan, 40),
        ["quill"] = (Quill, 58),
        ["plume"] = (Quill, 48),
    };

    /// <summary>
    /// How somebody uses his weapon. Whoever has a short one steps closer, and with a long one he makes room,
    /// so that every blow lands where the enemy stands.
    /// </summary>
    public static Handling Of(Look look)
    {
        const double enemy = 74; // before the feet
        var handling = Known(look).Handling;
        double missing = handling.Missile == "" ? Math.Clamp(enemy - Figure.Tip(look, handling.Contact).x, -24, 24) : 0;
        Pose Moved(Pose pose, double way) => pose with { X = pose.X + way / Build.Named(look.Build).Legs };
        double bowed = look.Age == "old" ? 6 : 0; // age and temper show in how somebody stands
        double nods =
            look.Eyes == "sleepy" ? 6
            : look.Eyes == "merry" ? -5
            : 0;
        return handling with
        {
            Rest = handling.Rest with { Torso = handling.Rest.Torso + bowed, Head = handling.Rest.Head + nods },
            Windup = Moved(handling.Windup, Math.Min(0, missing * 0.6)) with { Eyes = "sharp", Mouth = "flat" },
            Contact = Moved(handling.Contact, missing) with { Eyes = "sharp", Mouth = "shout" },
            Recoil = Moved(handling.Recoil, missing) with { Eyes = "sharp", Mouth = "flat" },
            Cast = handling.Cast with { Eyes = "closed", Mouth = "o", Effect = "cast" },
        };
    }

    public static double Reach(Look look) => Known(look).Reach;

    private static (Handling Handling, double Reach) Known(Look look) => Weapons.GetValueOrDefault(look.Weapon, (Anything, 0));
}
