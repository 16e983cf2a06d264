namespace Art;

/// <summary>
/// A battle ground in one line. Colours are hex; the words choose what stands in each layer.
/// Far holds the one landmark of the place; Inlay is what lies flat on its floor.
/// </summary>
internal record Place(
    string File,
    string Name,
    string Air,
    string SkyTop,
    string Horizon,
    string Sky,
    string Far,
    string Middle,
    string Floor,
    string FloorColour,
    string Wings,
    string Front,
    string Weather,
    int Seed,
    string Inlay = ""
);

/// <summary>How far away a thing stands: the air in front of it, and the line it still gets.</summary>
internal readonly record struct Depth(string Air, double Mist, double Line)
{
    public string Tone(string colour) => Mix(colour, Air, Mist);

    public string Pen => Tone(Ink);
    public string Edge => Line > 0 ? $"stroke=\"{Pen}\" stroke-width=\"{N(Line)}\"" : "";

    public string Shape(string outline, string colour, double light = 5, string inside = "") =>
        TwoTone(outline, Tone(colour), Line, -light, -light, line: Pen, inside: inside);
}
