namespace Art;

/// <summary>
/// Pose of the half figure: joints in portrait units, measured from the middle of the head.
/// Carry = the hand with the weapon (viewer's right); Free = the other one.
/// </summary>
internal record PortraitPose(
    string Free = "",
    double CarryElbowX = 172,
    double CarryElbowY = 352,
    double CarryX = 164,
    double CarryY = 252,
    double Weapon = 7,
    double WeaponSize = 4.2
);
