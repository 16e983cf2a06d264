namespace Art;

/// States of the enemies, and one attack in key poses.
static class EnemyMotion
{
    public static readonly EnemyPose Wait = new("待機");

    public static readonly EnemyPose[] Small =
    {
        Wait,
        new("攻撃", Shift: -14, Lift: 15, Tilt: -20, Height: 1.06, Arm: 46, Leg: 16, Jaw: 0.8),
        new("魔法", Lift: 9, Arm: 34, Leg: -8, Jaw: 0.5, Eyes: "cast"),
        new("被弾", Shift: 9, Tilt: 15, Height: 0.86, Arm: -24, Leg: 14, Jaw: 0.4, Eyes: "hurt"),
        new("戦闘不能", Shift: -4, Lift: 55, Tilt: 172, Arm: -18, Leg: 12, Eyes: "down"),
    };

    public static readonly EnemyPose[] Large =
    {
        Wait,
        new("攻撃", Shift: -16, Lift: 7, Tilt: -13, Height: 1.04, Arm: 52, Jaw: 1),
        new("魔法", Lift: 10, Arm: 24, Jaw: 0.5, Eyes: "cast"),
        new("被弾", Shift: 9, Tilt: 8, Height: 0.91, Arm: -14, Jaw: 0.3, Eyes: "hurt"),
        new("戦闘不能", Tilt: 4, Height: 0.6, Arm: -10, Jaw: 0, Eyes: "down"),
    };

    /// The attack: key poses at the end of each phase; milliseconds for small and medium enemies, large ones take 1.5 times as long
    public static readonly (EnemyPose pose, int ms, string easing)[] Attack =
    {
        (Wait, 0, ""),
        (new("溜め", Shift: 9, Tilt: 9, Height: 0.84, Arm: -20, Leg: 8), 180, "in"),
        (new("命中", Shift: -42, Lift: 10, Tilt: -20, Height: 1.08, Arm: 46, Leg: 16, Jaw: 0.8), 70, "linear"),
        (new("止め", Shift: -44, Lift: 0, Tilt: -8, Height: 0.8, Arm: 52, Leg: 10, Jaw: 0.6), 70, "静止"),
        (new("戻り", Shift: 0, Height: 1.03), 220, "out"),
    };
}
