namespace Art;

/// Joint angles in degrees: positive turns clockwise, 0 lets a limb hang down, negative reaches forward.
/// X and Y move the whole figure, Body turns it. Far = the side away from the reader, which holds the weapon.
/// Stance = how far the legs stand apart sideways: who walks puts one foot before the other, or steps would differ.
/// Seated = the hip lies at the height of a seat, however long the legs are.
/// Weapon is an angle against the world, so a raised arm does not tip the lantern.
record Pose(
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
    bool Seated = false
);
