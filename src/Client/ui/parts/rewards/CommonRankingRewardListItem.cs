using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Common;

public sealed class CommonRankingRewardListItemData
{
    public required RankingRewardMasterVO rankingReward;
    public bool isCurrentRank;
}

/// <summary>What some places of a ranking give.</summary>
public sealed class CommonRankingRewardListItem : TableViewCell<CommonRankingRewardListItemData>
{
    public override void UpdateContent(CommonRankingRewardListItemData itemData)
    {
        var reward = itemData.rankingReward;
        _bgImage.Colour = itemData.isCurrentRank ? _currentBgColor : Colour.White;
        _rewards.Fill(reward.items.Select(item => (item.item_code, item.amount)));
        var assets = App.uiAssets;
        _rankingTopFrameRawImage.Picture = reward.top_rank switch
        {
            1 => assets.iconRankingGold,
            2 => assets.iconRankingSilver,
            3 => assets.iconRankingBronze,
            _ => assets.iconRankingNormal,
        };
        // The medals of the first three have their number on them.
        _rankingTopNumText.Text = reward.top_rank > 3 ? $"{reward.top_rank}" : "";
        _rankingBottomNumText.Text = reward.top_rank < reward.worst_rank ? $"～{reward.worst_rank}位" : "";
    }

    [Bound]
    private Image _bgImage = null!,
        _rankingTopFrameRawImage = null!;

    [Bound]
    private Colour _currentBgColor = Colour.White;

    [Bound]
    private Label _rankingTopNumText = null!,
        _rankingBottomNumText = null!;

    [Bound]
    private RewardStrip _rewards = null!;
}

public sealed class CommonRankingRewardScrollView : TableViewController<CommonRankingRewardListItemData>;

public sealed class CommonAllianceRewardScrollView : TableViewController<CommonRankingRewardListItemData>;
