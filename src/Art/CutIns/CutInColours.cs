/*
 * Keeps a fixed table of four colours for each attribute, which CutIn looks up through Of for its
 * band, speed lines and card.
 */
namespace Art;

/// <summary>Four tones of one attribute, from the torn page to the flash.</summary>
internal sealed record CutInColours(string Deep, string Middle, string Bright, string Light)
{
    /// <summary>
    /// The light tone of fire is a shared colour: changing BrightBrass changes it here too.
    /// </summary>
    private static readonly Dictionary<string, CutInColours> Known = new()
    {
        ["fire"] = new("#5A1A22", "#B8382A", "#F08A3A", BrightBrass),
        ["water"] = new("#123A5C", "#1F6CA6", "#5DB4DE", "#D9F3F4"),
        ["wind"] = new("#12463A", "#23805F", "#7CC48E", "#E4F5CF"),
        ["light"] = new("#6A4312", "#C98A22", "#F7CF5A", "#FFF7DC"),
        ["dark"] = new("#1E1740", "#43348A", "#8E7FD0", "#E6DFFA"),
        ["holy"] = new("#1C4052", "#3F7F98", "#A6D3DE", "#FBFDF6"),
        ["curse"] = new("#42102E", "#8C2A62", "#DA72A6", "#FBDDE9"),
    };

    public static IEnumerable<string> Attributes => Known.Keys;

    /// <summary>
    /// An attribute without an entry throws KeyNotFoundException; there is no fallback colour.
    /// </summary>
    public static CutInColours Of(string attribute) => Known[attribute];
}
