namespace Art;

/// <summary>An expression replaces eyes, brows, mouth and what the free hand does together. Null = the person's own.</summary>
internal record Expression(
    string? Eyes = null,
    string? Brows = null,
    string? Mouth = null,
    double Blush = 0.3,
    double Tilt = -3,
    string Mark = "",
    double GazeX = 0,
    double GazeY = 0,
    string? Hand = null
);
