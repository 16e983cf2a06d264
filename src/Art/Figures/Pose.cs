namespace Art;

/// <summary>
/// Joint angles in degrees: positive turns clockwise, 0 lets a limb hang down, negative reaches forward.
/// X and Y move the whole figure, Body turns it. Far = the side away from the reader, which holds the weapon.
/// Stance = how far the legs stand apart sideways: who walks puts one foot before the other, or steps would differ.
/// Seated = the hip lies at the height of a seat, however long the legs are.
/// Weapon is an angle against the world, so a raised arm does not tip the lantern.
/// Grip = how far the near hand has taken hold of the weapon: of its shaft, or of the string, which follows the hand.
/// Open = how much further scissors are open than they are carried: 1 is wide, -0.45 is shut.
/// Breath = units that the chest rises by. Trail = the poses that the weapon has just swung through.
/// </summary>
internal record Pose(
    double X = 0,
    double Y = 0,
    double Body = 0,
    double Torso = 0,
    double Head = 0,
    double FarShoulder = -48,
    double FarElbow = -50,
    double NearShoulder = 16,
    double NearElbow = -22,
    double FarHip = -4,
    double FarKnee = 2,
    double NearHip = 6,
    double NearKnee = 2,
    double Weapon = 8,
    double Cape = 0,
    string? Eyes = null,
    string? Mouth = null,
    string Effect = "",
    double Hair = 0,
    double Stance = 1,
    bool Unarmed = false,
    bool Seated = false,
    double Grip = 0,
    double Open = 0,
    double Breath = 0,
    IReadOnlyList<Pose>? Trail = null
)
{
    public Pose Arms((double Shoulder, double Elbow) far, (double Shoulder, double Elbow) near) =>
        this with
        {
            FarShoulder = far.Shoulder,
            FarElbow = far.Elbow,
            NearShoulder = near.Shoulder,
            NearElbow = near.Elbow,
        };

    public Pose Legs((double Hip, double Knee) far, (double Hip, double Knee) near) =>
        this with
        {
            FarHip = far.Hip,
            FarKnee = far.Knee,
            NearHip = near.Hip,
            NearKnee = near.Knee,
        };

    public Pose Lean(double torso, double head) => this with { Torso = torso, Head = head };

    public Pose Face(string eyes, string mouth) => this with { Eyes = eyes, Mouth = mouth };

    /// <summary>
    /// Sets the feet: so far before the hip, so high above the floor, while the hip sinks. The knees find their own angles.
    /// </summary>
    public Pose Feet(double far, double near, double sink, double farLift = 0, double nearLift = 0)
    {
        var (farHip, farKnee) = PoseMixer.Reach(far, 22 - sink - farLift, 12, 10);
        var (nearHip, nearKnee) = PoseMixer.Reach(near, 22 - sink - nearLift, 12, 10);
        return this with { FarHip = farHip, FarKnee = farKnee, NearHip = nearHip, NearKnee = nearKnee };
    }
}
