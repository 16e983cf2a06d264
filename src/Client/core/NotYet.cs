using Orvane.SceneController;

namespace Orvane.Core;

/// <summary>Tells the player that something is still being built. Whoever builds it removes the call; the tests list those that are left.</summary>
public static class NotYet
{
    public static void Tell(string feature) => ShortMessage.Show($"{feature}はただいま準備中です");
}
