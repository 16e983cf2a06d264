using Orvane.UI;
using Orvane.VO;

namespace Scenes.BattlePass;

/// <summary>One level of a pass.</summary>
public sealed record BattlePassRewardListItemData(
    BattlePassRewardMasterVO normalRewardsMaster,
    BattlePassRewardMasterVO? premiumRewardsMaster,
    BattlePassVO battlePassCurrentInfo
);

/// <summary>The levels, from left to right.</summary>
public sealed class BattlePassRewardScrollView : TableViewController<BattlePassRewardListItemData>
{
    /// <param name="fixPos">Go back to the first level.</param>
    public void Init(List<BattlePassRewardListItemData> levels, bool fixPos) => Initialize(levels, fixPos);

    /// <summary>Scrolls to a level, as far as there is something to scroll.</summary>
    public void SetPlayerPosition(int level)
    {
        var content = CachedScrollRect.Content;
        float last = Math.Max(0, content.Width - Node.Width);
        CachedScrollRect.Stop();
        content.Position = content.Position with { X = -Math.Min((CellWidthAtIndex(0) + spacingWidth) * (level - 1), last) };
        UpdateContents();
    }
}
