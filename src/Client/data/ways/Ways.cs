using Orvane.Core.Tutorial;

namespace Orvane.Core;

/// <summary>Leads to every place of the game, and knows which of them are open.</summary>
public static partial class Ways
{
    public const string login = "login";

    /// <returns>What he hears whom something would send there in vain; null when it would lead him there.</returns>
    public static string? WhyNotSent(Place place, string code = "") =>
        IsKnown(place) ? WhyNot(place, code) : TutorialDatas.TutorialUnlockMessage[ways.Value[place].Lesson];

    /// <returns>What a player hears who may not go there; null when he may.</returns>
    public static string? WhyNot(Place place, string code = "") => ways.Value[place].WhyLocked(code) ?? ways.Value[place].WhyClosed(code);

    public static bool IsOpen(Place place, string code = "") => WhyNot(place, code) is null;

    /// <summary>The player has come far enough for it, whether or not anything goes on there now.</summary>
    public static bool IsUnlocked(Place place, string code = "") => ways.Value[place].WhyLocked(code) is null;

    /// <summary>The player has had the lesson that shows it to him, or it needs none.</summary>
    public static bool IsKnown(Place place) =>
        ways.Value[place].Lesson is var lesson && (lesson == TutorialDatas.KIND.NONE || TutorialDatas.HasHad(lesson));

    /// <summary>Finds them before the first is asked for: for another thread, while the title waits for its tap.</summary>
    public static void Prepare() => _ = ways.Value;

    private static readonly Lazy<Dictionary<Place, Way>> ways = new(static () => OneOfEach.Of<Way>().ToDictionary(static way => way.Place));
}
