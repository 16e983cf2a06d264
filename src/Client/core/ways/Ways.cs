using Orvane.SceneController;

namespace Orvane.Core;

/// <summary>Leads to every place of the game.</summary>
public static class Ways
{
    public const string login = "login";

    /// <summary>Goes there, or tells why it is too early.</summary>
    /// <returns>Whether the player was let in.</returns>
    public static bool Open(Place place, string code = "")
    {
        var way = ways.Value[place];
        if (way.Refusal is { } refusal)
        {
            ShortMessage.Show(refusal);
            return false;
        }
        way.Enter(code);
        return true;
    }

    public static bool IsOpen(Place place) => ways.Value[place].Refusal is null;

    /// <summary>Finds them before the first is asked for: for another thread, while the title waits for its tap.</summary>
    public static void Prepare() => _ = ways.Value;

    private static readonly Lazy<Dictionary<Place, Way>> ways = new(static () => OneOfEach.Of<Way>().ToDictionary(static way => way.Place));
}
