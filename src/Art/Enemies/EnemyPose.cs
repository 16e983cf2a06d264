namespace Art;

/// <summary>One state = one line. Angles in degrees; Arm lifts the limb towards the heroes, Leg spreads the stride, Jaw 0 to 1.</summary>
internal sealed record EnemyPose(
    double Shift = 0,
    double Lift = 0,
    double Tilt = 0,
    double Height = 1,
    double Arm = 0,
    double Leg = 0,
    double Jaw = 0,
    string? Eyes = null
)
{
    /// <summary>Jaw and eyes are drawn, not moved: they change half way.</summary>
    public static EnemyPose Blend(EnemyPose from, EnemyPose to, double share)
    {
        double Between(double a, double b) => a + (b - a) * share;
        return (share < 0.5 ? from : to) with
        {
            Shift = Between(from.Shift, to.Shift),
            Lift = Between(from.Lift, to.Lift),
            Tilt = Between(from.Tilt, to.Tilt),
            Height = Between(from.Height, to.Height),
            Arm = Between(from.Arm, to.Arm),
            Leg = Between(from.Leg, to.Leg),
        };
    }
}
