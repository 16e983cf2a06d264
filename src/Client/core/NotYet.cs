using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core;

/// <summary>Tells the player that something is still being built. Whoever builds it removes the call; the tests list those that are left.</summary>
public static class NotYet
{
    public static void Tell(string feature) => ShortMessage.Show($"{feature}はただいま準備中です");

    /// <summary>What this badge counts can't be opened yet: it would call the player for nothing.</summary>
    public static bool IsBehind(BadgeVO.Kinds badge) => badge is BadgeVO.Kinds.Unit;
}
