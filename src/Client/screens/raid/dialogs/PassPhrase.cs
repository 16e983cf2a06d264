using Orvane.Core;
using Orvane.SceneController;
using Rules.Protocol;

namespace Scenes.Raid;

/// <summary>The words that close a host's room to all who don't know them.</summary>
internal static class PassPhrase
{
    /// <summary>Remembers it for the next room as well. An empty one leaves the room open.</summary>
    /// <returns>False for one that is too short or too long; the player has been told.</returns>
    public static bool Save(string phrase)
    {
        if (phrase.Length > 0 && !Fits(phrase))
            return false;
        SecretRoomKey.Instance.secretKey = phrase;
        SecretRoomKey.Instance.Save();
        return true;
    }

    public static bool Fits(string phrase)
    {
        if (phrase.Length is >= GameLimits.ShortestRaidPhrase and <= GameLimits.LongestRaidPhrase)
            return true;
        ShortMessage.Show($"合言葉は{GameLimits.ShortestRaidPhrase}〜{GameLimits.LongestRaidPhrase}文字で指定してください");
        return false;
    }
}
