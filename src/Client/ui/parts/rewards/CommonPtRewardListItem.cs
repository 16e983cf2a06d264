using Orvane.VO;

namespace Scenes.Common;

/// <summary>A reward of an event, for the points of the player or of his alliance.</summary>
public sealed class CommonPtRewardListItemData(EventSectionRewardMasterVO reward, long points)
    : PointRewardListItemData(
        reward.total_point,
        reward.repeat_point,
        (reward.items ?? []).Select(static item => (item.item_code, item.amount)),
        points
    );

public sealed class CommonPtRewardListItem : PointRewardListItem<CommonPtRewardListItemData>;

public sealed class CommonPtRewardScrollView : PointRewardScrollView<CommonPtRewardListItemData>;
