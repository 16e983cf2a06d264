using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.PvP;

/// <summary>What the points of a season bring.</summary>
public sealed class PvpRewardDialog : DialogBase
{
    public void Initialize(PvpMasterVO season, PvpDetailVO detail) =>
        _scrollView.Fill(season.reward_masters.Select(reward => new PvpRewardListItemData(reward, detail.point)));

    [Bound]
    private PvpRewardScrollView _scrollView = null!;
}

public sealed class PvpRewardListItemData(PvpRewardMasterVO reward, int points)
    : PointRewardListItemData(
        reward.total_point,
        reward.repeat_point,
        (reward.items ?? []).Select(static item => (item.item_code, item.amount)),
        points
    );

public sealed class PvpRewardListItem : PointRewardListItem<PvpRewardListItemData>;

public sealed class PvpRewardScrollView : PointRewardScrollView<PvpRewardListItemData>;
