using Orvane.VO;

namespace Scenes.Common;

/// <summary>A reward of an event, for the points of the player or of his alliance.</summary>
public sealed class CommonPtRewardListItemData(EventSectionRewardMasterVO reward, long points)
    : PointRewardListItemData(
        reward.total_point,
        reward.repeat_point,
        (reward.items ?? []).Select(static item => (item.item_code, item.amount)),
        points
    )
{
    /// <summary>For the player's own points.</summary>
    public EventSectionRewardMasterVO? eventRewardMaster => reward.isClanTotalPointReward ? null : reward;

    /// <summary>For those of his alliance.</summary>
    public EventSectionRewardMasterVO? eventClanRewardMaster => reward.isClanTotalPointReward ? reward : null;
}

public sealed class CommonPtRewardListItem : PointRewardListItem<CommonPtRewardListItemData>;

public sealed class CommonPtRewardScrollView : PointRewardScrollView<CommonPtRewardListItemData>;
