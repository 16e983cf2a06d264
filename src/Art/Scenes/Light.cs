namespace Art;

/// <summary>
/// The hour of a small picture: the colours of its air from the top to the horizon.
/// By day the light falls into rooms in a slant, at night it is the round pool of a lantern.
/// Next = the hour that follows, for the picture that a full set of cards opens.
/// </summary>
internal sealed record Light(string Top, string Air, string Low, string Next, bool Stars = false, bool Day = false)
{
    private static readonly Dictionary<string, Light> Known = new()
    {
        ["moon"] = new("#0D2A35", "#3C737F", "#E3C390", "dawn", Stars: true),
        ["blue"] = new("#101F45", "#3C5F96", "#B9C6D8", "dawn", Stars: true),
        ["dusk"] = new("#3A2657", "#B0606A", "#FFC27A", "moon"),
        ["dawn"] = new("#4A7FA0", "#E0A68C", "#FFE9B8", "dusk", Day: true),
        ["day"] = new("#4C93A6", "#9CC5B4", "#FBEBC0", "dusk", Day: true),
        ["green"] = new("#17403A", "#6C9560", "#E6DE93", "moon", Day: true),
        ["rain"] = new("#1B3242", "#527C8A", "#A5BDB8", "day"),
        ["snow"] = new("#24405E", "#8FB0C6", "#F4E2C8", "blue"),
        ["storm"] = new("#221B3E", "#5C5590", "#C3A9C4", "dawn"),
        ["lamp"] = new("#4A2029", "#A2683F", "#F6C877", "dawn"),
        ["fire"] = new("#3B1622", "#B2543A", "#FFBE62", "lamp"),
        ["vault"] = new("#241E40", "#6D5C90", "#DDB592", "lamp"),
    };

    public static Light Named(string name) => Known[name];
}
