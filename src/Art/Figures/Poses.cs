namespace Art;

/// <summary>Key poses for still pictures. Moving figures use Clips.</summary>
internal static class Poses
{
    public static readonly Pose Stand = new();

    public static readonly Pose Crouch = Stand.Arms((-40, -58), (36, -44)).Legs((-34, 62), (-22, 60)).Lean(9, -2) with { Weapon = 18 };

    public static readonly Pose Cast = Stand.Arms((-118, -22), (46, -70)).Legs((-8, 18), (10, 26)).Face("closed", "o").Lean(-4, -8) with
    {
        Y = -5,
        Weapon = 2,
        Cape = 18,
        Effect = "cast",
    };

    public static readonly Pose Hurt = Stand.Arms((-64, 34), (-40, 44)).Legs((-26, 6), (-2, 30)).Face("hurt", "wave").Lean(-20, -14) with
    {
        X = -6,
        Y = 2,
        Weapon = 58,
        Cape = -16,
        Effect = "hit",
    };

    public static readonly Pose Fallen = Stand.Arms((-30, -20), (10, -10)).Legs((-12, 18), (10, 6)).Face("down", "wave").Lean(4, 10) with
    {
        X = 26,
        Y = -9,
        Body = -84,
        Weapon = 86,
        Effect = "down",
    };

    /// <summary>On a seat: the origin lies below it, where the feet would stand.</summary>
    public static readonly Pose Seated = Stand.Arms((-52, -58), (22, -62)).Legs((-82, 76), (-74, 74)) with
    {
        Unarmed = true,
        Seated = true,
    };

    /// <summary>For heads in frames: the arms stay out of the picture.</summary>
    public static readonly Pose Bust = Stand with { FarShoulder = -10, FarElbow = -5 };
}
