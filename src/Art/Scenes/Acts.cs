namespace Art;

/// What people do in small pictures: one word, one pose. Words for eyes and mouths may follow it.
static class Acts
{
    /// Moments of everybody's own clips, where the weapon decides.
    static readonly Dictionary<string, (string Clip, int Time)> Moments = new()
    {
        ["stand"] = ("wait", 0),
        ["walk"] = ("walk", 0),
        ["run"] = ("dash", 45),
        ["swing"] = ("attack", 200),
        ["strike"] = ("attack", 250),
        ["cast"] = ("magic", 700),
        ["lie"] = ("sleep", 0),
    };

    static readonly Pose Stand = Poses.Stand;
    static readonly Pose Free = Stand with { Unarmed = true };
    static readonly Pose Seated = Poses.Seated with { Unarmed = false };

    /// Sits on the ground, or on anything of that height.
    static readonly Pose Low = Stand with
    {
        Y = 21,
        Torso = 4,
        FarHip = -88,
        FarKnee = 10,
        NearHip = -78,
        NearKnee = 6,
        FarShoulder = -46,
        FarElbow = -60,
        NearShoulder = 20,
        NearElbow = -40,
    };

    static readonly Dictionary<string, Pose> Known = new()
    {
        ["cower"] = Grounded(
            Poses.Crouch with
            {
                Torso = 20,
                Head = 12,
                FarShoulder = -80,
                FarElbow = -90,
                NearShoulder = -50,
                NearElbow = -100,
                Eyes = "hurt",
                Mouth = "wave",
            }
        ),
        ["reach"] = Stand with
        {
            Torso = -5,
            Head = -12,
            FarShoulder = -122,
            FarElbow = -16,
            NearShoulder = 34,
            NearElbow = -30,
            NearHip = 12,
            NearKnee = 16,
            Weapon = 0,
            Mouth = "o",
        },
        ["offer"] = Stand with { Torso = 6, FarShoulder = -74, FarElbow = -14, NearShoulder = -52, NearElbow = -34, Weapon = 0 },
        ["carry"] = Stand with { Torso = -4, FarShoulder = -38, FarElbow = -28, NearShoulder = -40, NearElbow = -74, Weapon = 0, Grip = 1 },
        ["point"] = Free with { Torso = -3, FarShoulder = -98, FarElbow = -4, NearShoulder = 30, NearElbow = -96, Mouth = "shout" },
        ["call"] = Stand with
        {
            Torso = -6,
            Head = -8,
            FarShoulder = -88,
            FarElbow = -20,
            NearShoulder = -70,
            NearElbow = -100,
            Eyes = "closed",
            Mouth = "shout",
        },
        ["hush"] = Stand with { Torso = 5, Head = 4, NearShoulder = -66, NearElbow = -92, Mouth = "o" },
        ["sneak"] = Grounded(
            Poses.Crouch with
            {
                Torso = 14,
                Head = -6,
                FarShoulder = -76,
                FarElbow = -40,
                NearShoulder = -30,
                NearElbow = -90,
                FarHip = -56,
                FarKnee = 54,
                NearHip = 14,
                NearKnee = 40,
                Weapon = 0,
            }
        ),
        ["bend"] = Stand with
        {
            Torso = 58,
            Head = 36,
            FarShoulder = 34,
            FarElbow = -10,
            NearShoulder = 44,
            NearElbow = -8,
            Weapon = -64,
            Eyes = "closed",
            Cape = 30,
        },
        ["doze"] = Seated with
        {
            Torso = 22,
            Head = 30,
            FarShoulder = -40,
            FarElbow = -60,
            NearShoulder = -30,
            NearElbow = -70,
            Eyes = "closed",
            Mouth = "o",
            Unarmed = true,
        },
        ["sit"] = Seated,
        ["read"] = Seated with { FarShoulder = -36, FarElbow = -30, NearShoulder = -30, NearElbow = -68, Head = 8, Weapon = 0, Grip = 1 },
        ["nap"] = Low with
        {
            Torso = -16,
            Head = -10,
            FarShoulder = -8,
            FarElbow = -70,
            NearShoulder = 30,
            NearElbow = -70,
            Eyes = "closed",
            Mouth = "o",
            Unarmed = true,
        },
        ["soak"] = Free with { FarShoulder = -100, FarElbow = 40, NearShoulder = 100, NearElbow = -40, Eyes = "happy" },
        ["climb"] = Free with
        {
            Torso = 6,
            Head = -14,
            FarShoulder = -128,
            FarElbow = -20,
            NearShoulder = -58,
            NearElbow = -62,
            FarHip = -66,
            FarKnee = 76,
            NearHip = -8,
            NearKnee = 20,
        },
        ["drift"] = Grounded(
            Stand with
            {
                FarHip = -26,
                FarKnee = 16,
                NearHip = 26,
                NearKnee = 30,
                Torso = -4,
                Head = 16,
                FarShoulder = -84,
                FarElbow = -6,
                NearShoulder = -72,
                NearElbow = -8,
                Weapon = 0,
                Eyes = "closed",
                Mouth = "o",
            }
        ),
    };

    public static bool Knows(string word) => Moments.ContainsKey(word) || Known.ContainsKey(word);

    public static Pose Of(Look who, string word) =>
        Moments.TryGetValue(word, out var moment)
            ? Clips.Of(who).Named(moment.Clip).At(moment.Time) with
            {
                Effect = "",
                Trail = null,
            }
            : Known[word];

    static Pose Grounded(Pose pose) => pose with { Y = pose.Y + PoseMixer.FloorOffset(pose) };
}
