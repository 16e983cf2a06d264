namespace Art;

/// <summary>
/// How somebody stands there when nothing happens. Hand = what the free one does; Lean = degrees of the shoulders;
/// Turn = how far the breast turns towards the thing that is carried; Away = seen from the other side, and feels quietly.
/// </summary>
internal sealed record Manner(string Hand, double Lean, double Turn, bool Away, Expression Rest)
{
    private static readonly Dictionary<string, Manner> Known = new()
    {
        ["guiding"] = new("finger", -3, 0.6, false, new(Brows: "up", Tilt: -4, GazeX: 2, GazeY: -1)),
        ["merry"] = new("wave", 4, 0.8, false, new(Brows: "up", Tilt: 5, GazeX: 3, GazeY: -2)),
        ["bold"] = new("hip", -5, 1, false, new(Brows: "cocked", Tilt: 4, GazeX: 4, GazeY: -1)),
        ["proud"] = new("hip", 4, -0.6, false, new(Brows: "stern", Tilt: -2, GazeX: -4, GazeY: -3)),
        ["tender"] = new("heart", 3, 0.5, true, new(Brows: "worry", Tilt: 5, GazeX: 2, GazeY: 4)),
        ["shy"] = new("heart", 5, -1, true, new(Brows: "worry", Blush: 0.5, Tilt: 6, GazeX: -5, GazeY: 3)),
        ["dreamy"] = new("chin", -4, 0.6, true, new(Brows: "high", Tilt: 6, GazeX: 4, GazeY: -4)),
        ["sly"] = new("brim", -5, 1, false, new(null, "cocked", "smirk", Tilt: -6, GazeX: 5)),
        ["strict"] = new("behind", -1.5, 0.9, true, new(Brows: "stern", Tilt: 0, GazeX: 4)),
        ["hushing"] = new("hush", 3, 0.4, false, new(Brows: "cocked", Tilt: -4, GazeX: 3, GazeY: 1)),
        ["drowsy"] = new("cheek", 6, 0.4, true, new("dozing", "high", "o", Tilt: -9, GazeX: -3, GazeY: 4)),
    };

    public static Manner Of(Look who) => Known[who.Manner];

    /// <summary>How this person shows one of the six feelings.</summary>
    public Expression Show(Expression mood) =>
        mood == PortraitFace.Calm ? Rest
        : Away && Array.IndexOf(PortraitFace.Six, mood) is > 0 and var feeling ? PortraitFace.Quiet[feeling - 1]
        : mood;
}
