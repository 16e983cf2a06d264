namespace Orvane.Core;

public sealed partial class App
{
    /// <summary>Tells the player when he has reached a new rank, then goes on.</summary>
    public static void CheckRankUp(Action? callback, bool isAfterBattle = false, bool autoClose = false) => callback?.Invoke();
}
