namespace Art;

/// One enemy = one line. Any body takes any eyes, mouth, top and weapon.
record Enemy(
    string Name,
    string Size,
    string Attribute,
    string Body,
    string Main,
    string Second,
    string Eyes = "slit",
    string Mouth = "fangs",
    string Top = "",
    string Hold = ""
);

/// One state = one line. Angles in degrees; Arm lifts the limb towards the heroes, Leg spreads the stride, Jaw 0 to 1.
record EnemyPose(
    string Name,
    double Shift = 0,
    double Lift = 0,
    double Tilt = 0,
    double Height = 1,
    double Arm = 0,
    double Leg = 0,
    double Jaw = 0,
    string? Eyes = null
);
