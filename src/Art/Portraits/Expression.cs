namespace Art;

/// An expression replaces eyes, brows and mouth together. Null = the character's own, from the one-line description.
record Expression(
    string? Eyes = null,
    string? Brows = null,
    string? Mouth = null,
    double Blush = 0.3,
    double Tilt = -3,
    string Mark = "",
    double GazeX = 0,
    double GazeY = 0
);
