namespace Art;

/// Key poses for still pictures. Moving figures use Clips.
static class Poses
{
    public static readonly Pose Stand = new();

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

    /// On a seat: the origin lies below it, where the feet would stand.
    public static readonly Pose Seated = Stand with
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

    /// For heads in frames: the arms stay out of the picture.
    public static readonly Pose Bust = Stand with { FarShoulder = -10, FarElbow = -5 };
}
