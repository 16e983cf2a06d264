using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.PvP;

/// <summary>What the player's points bring next, and how many are missing.</summary>
public sealed class DisplayToNextRewardCount : Component
{
    public void Initialize(PvpMasterVO season)
    {
        var (reward, remaining) = Next(season.reward_masters, PvPDisplayPointManager.DetailOf(season).point);
        _nextCount.Text = $"{remaining}";
        _itemIcon.Node.Active = reward is { items.Count: > 0 };
        if (reward is { items: [var first, ..] })
            _itemIcon.Initialize(first.item_code, iconSize, first.amount);
    }

    /// <summary>The first in their order that is still ahead; after all of them the one that comes again and again.</summary>
    public static (PvpRewardMasterVO? Reward, int Remaining) Next(List<PvpRewardMasterVO> rewards, int points)
    {
        if (rewards.Find(row => row.total_point > points) is { } ahead)
            return (ahead, ahead.total_point - points);
        if (rewards.Find(static row => row.repeat_point > 0) is not { } again)
            return (null, 0);
        return (again, again.repeat_point - (points - again.total_point) % again.repeat_point);
    }

    private const float iconSize = 128;

    [Bound]
    private Label _nextCount = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;
}
