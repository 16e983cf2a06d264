namespace Orvane.Util;

/// <summary>Shows notes on the player's desktop, also when the game has been closed meanwhile.</summary>
public interface INotifier
{
    /// <summary>Shows the text after so many seconds. Several may wait under one id.</summary>
    void Send(int id, string text, int delaySeconds);

    /// <summary>Drops those that have not been shown yet.</summary>
    void Cancel(int id);

    /// <summary>Takes away those that are shown.</summary>
    void Clear(int id);
}
