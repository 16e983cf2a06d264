namespace Art;

/// <summary>How two poses are mixed, and how a pose finds the floor.</summary>
internal static class PoseMixer
{
    /// <summary>How poses are mixed</summary>
    public static double Eased(Ease ease, double t) =>
        ease switch
        {
            Ease.In => t * t,
            Ease.Out => 1 - (1 - t) * (1 - t),
            Ease.Sine => 0.5 - Math.Cos(t * Math.PI) / 2,
            _ => t,
        };

    /// <summary>Angles are mixed; face and effect change half way.</summary>
    public static Pose Blend(Pose from, Pose to, double t)
    {
        double Between(double a, double b) => a + (b - a) * t;
        return (t < 0.5 ? from : to) with
        {
            X = Between(from.X, to.X),
            Y = Between(from.Y, to.Y),
            Body = Between(from.Body, to.Body),
            Torso = Between(from.Torso, to.Torso),
            Head = Between(from.Head, to.Head),
            FarShoulder = Between(from.FarShoulder, to.FarShoulder),
            FarElbow = Between(from.FarElbow, to.FarElbow),
            NearShoulder = Between(from.NearShoulder, to.NearShoulder),
            NearElbow = Between(from.NearElbow, to.NearElbow),
            FarHip = Between(from.FarHip, to.FarHip),
            FarKnee = Between(from.FarKnee, to.FarKnee),
            NearHip = Between(from.NearHip, to.NearHip),
            NearKnee = Between(from.NearKnee, to.NearKnee),
            Weapon = Between(from.Weapon, to.Weapon),
            Cape = Between(from.Cape, to.Cape),
            Stance = Between(from.Stance, to.Stance),
            Grip = Between(from.Grip, to.Grip),
            Open = Between(from.Open, to.Open),
            Breath = Between(from.Breath, to.Breath),
        };
    }

    /// <summary>The foot stays flat as far as the ankle allows, then it follows the shin.</summary>
    public static double Foot(double shin) => shin - Math.Clamp(shin, -26, 30);

    /// <summary>The two angles of a jointed limb that bring its end there; the joint in the middle bends forward.</summary>
    public static (double Turn, double Bend) Reach(double ahead, double below, double upper, double lower)
    {
        double reach = Math.Clamp(Math.Sqrt(ahead * ahead + below * below), Math.Abs(upper - lower) + 1, upper + lower - 0.05);
        double bend = Math.Acos((reach * reach - upper * upper - lower * lower) / (2 * upper * lower));
        double turn = -Math.Atan2(ahead, below) - Math.Atan2(lower * Math.Sin(bend), upper + lower * Math.Cos(bend));
        return (turn * 180 / Math.PI, bend * 180 / Math.PI);
    }

    /// <summary>
    /// How far the figure has to move so that its lower sole stands on the floor.
    /// Thigh 12, shin 10, ankle 6 above the sole, heel 5 behind and toes 9 before it.
    /// </summary>
    public static double FloorOffset(Pose pose)
    {
        double Lowest(double hip, double knee)
        {
            double thigh = hip * Math.PI / 180;
            double shin = (hip + knee) * Math.PI / 180;
            double foot = Foot(hip + knee) * Math.PI / 180;
            double ankle = 12 * Math.Cos(thigh) + 10 * Math.Cos(shin);
            return ankle + 6 * Math.Cos(foot) + Math.Max(-5 * Math.Sin(foot), 9 * Math.Sin(foot));
        }
        return 28 - Math.Max(Lowest(pose.FarHip, pose.FarKnee), Lowest(pose.NearHip, pose.NearKnee));
    }
}
