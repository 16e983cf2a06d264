namespace Art;

/// <summary>
/// Twenty kinds of furniture. Every maker takes the footprint and the height of the master record and fills them,
/// so one maker serves a stool and a bench. Front = what stands before whoever is inside. The origin of every piece is the back corner of its footprint.
/// </summary>
internal record FurnitureKind(
    string Label,
    string Name,
    double Width,
    double Depth,
    double Height,
    Func<double, double, double, bool, string> Make,
    bool OnWall = false,
    bool Hanging = false,
    Func<double, double, bool, string>? Front = null
);
