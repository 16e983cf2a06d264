namespace Art;

/// Key poses for still pictures. Moving figures use Clips.
static class Poses
{
    public static readonly Pose Stand = new();

    public static readonly Pose Walk = new(
        Y: 1,
        Torso: 3,
        Head: -2,
        FarShoulder: -38,
        FarElbow: -40,
        NearShoulder: 34,
        NearElbow: -18,
        FarHip: -30,
        FarKnee: 16,
        NearHip: 26,
        NearKnee: 22,
        Weapon: 16,
        Cape: 14
    );

    public static readonly Pose Crouch = Stand with
    {
        Torso = 9,
        Head = -2,
        FarShoulder = -40,
        FarElbow = -58,
        NearShoulder = 36,
        NearElbow = -44,
        FarHip = -34,
        FarKnee = 62,
        NearHip = -22,
        NearKnee = 60,
        Weapon = 18,
    };

    /// The weapon goes up before the face, or the large head would hide what is coming; the front foot lifts and stamps down.
    public static readonly Pose Raised = Stand with
    {
        X = -6,
        Torso = -9,
        Head = 3,
        FarShoulder = -108,
        FarElbow = -10,
        NearShoulder = -46,
        NearElbow = -40,
        FarHip = -50,
        FarKnee = 52,
        NearHip = -20,
        NearKnee = 30,
        Weapon = -8,
        Cape = -8,
        Eyes = "sharp",
        Mouth = "grit",
    };

    public static readonly Pose Hit = new(
        X: 7,
        Y: 4,
        Torso: 20,
        Head: -10,
        FarShoulder: -86,
        FarElbow: -6,
        NearShoulder: 64,
        NearElbow: -20,
        FarHip: -46,
        FarKnee: 34,
        NearHip: 38,
        NearKnee: 12,
        Weapon: 98,
        Cape: 34,
        Eyes: "sharp",
        Mouth: "shout",
        Effect: "slash"
    );

    public static readonly Pose Struck = Hit with { X = 12, Y = 0 };

    public static readonly Pose Cast = new(
        Y: -5,
        Torso: -4,
        Head: -8,
        FarShoulder: -118,
        FarElbow: -22,
        NearShoulder: 46,
        NearElbow: -70,
        FarHip: -8,
        FarKnee: 18,
        NearHip: 10,
        NearKnee: 26,
        Weapon: 2,
        Cape: 18,
        Eyes: "closed",
        Mouth: "o",
        Effect: "cast"
    );

    public static readonly Pose Hurt = new(
        X: -6,
        Y: 2,
        Torso: -20,
        Head: -14,
        FarShoulder: -64,
        FarElbow: 34,
        NearShoulder: -40,
        NearElbow: 44,
        FarHip: -26,
        FarKnee: 6,
        NearHip: -2,
        NearKnee: 30,
        Weapon: 58,
        Cape: -16,
        Eyes: "hurt",
        Mouth: "wave",
        Effect: "hit"
    );

    public static readonly Pose Fallen = new(
        X: 26,
        Y: -9,
        Body: -84,
        Torso: 4,
        Head: 10,
        FarShoulder: -30,
        FarElbow: -20,
        NearShoulder: 10,
        NearElbow: -10,
        FarHip: -12,
        FarKnee: 18,
        NearHip: 10,
        NearKnee: 6,
        Weapon: 86,
        Eyes: "down",
        Mouth: "wave",
        Effect: "down"
    );

    /// For heads in frames: the arms stay out of the picture.
    public static readonly Pose Bust = Stand with { FarShoulder = -10, FarElbow = -5 };
}
