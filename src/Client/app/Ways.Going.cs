using Orvane.SceneController;

namespace Orvane.Core;

public static partial class Ways
{
    /// <summary>Goes there, or tells why that is not possible yet.</summary>
    /// <param name="leave">Closes what the player comes from; runs first, and only when he is let in.</param>
    /// <returns>Whether the player was let in.</returns>
    public static bool Open(Place place, string code = "", Action? leave = null)
    {
        if (WhyNot(place, code) is { } refusal)
        {
            ShortMessage.Show(refusal);
            return false;
        }
        leave?.Invoke();
        ways.Value[place].Enter(code);
        return true;
    }

    /// <summary>Leads to a place that the player did not look for himself, if he knows it already.</summary>
    public static bool Send(Place place, string code = "", Action? leave = null) => IsUnlockTutorial(place) && Open(place, code, leave);

    /// <summary>Whether the player knows the place. If not, he hears what will show it to him.</summary>
    public static bool IsUnlockTutorial(Place place)
    {
        if (IsKnown(place))
            return true;
        ShortMessage.Show(WhyNotSent(place)!);
        return false;
    }
}
