/*
 * Cells for a table of team battle rewards: each takes one master record, picks its heading by the
 * team's rank and hands the items to a reward strip.
 */
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Common;

public sealed class TeamBattleRankingRewardListItemData
{
    public required TeamRewardMasterVO rankingReward;
}

/// <summary>What the winning team gets, or the other one.</summary>
public sealed class TeamBattleRewardListItem : TableViewCell<TeamBattleRankingRewardListItemData>
{
    public override void UpdateContent(TeamBattleRankingRewardListItemData itemData)
    {
        // Only rank 1 reads as the winner; 2, 0 or anything else gets the loser's heading.
        _teamLabelText.Text = itemData.rankingReward.team_rank == 1 ? "勝者チーム報酬" : "敗者チーム報酬";
        _rewards.Fill(itemData.rankingReward.items.Select(item => (item.item_code, item.amount)));
    }

    [Bound]
    private Label _teamLabelText = null!;

    [Bound]
    private RewardStrip _rewards = null!;
}

public sealed class TeamBattleRewardScrollView : TableViewController<TeamBattleRankingRewardListItemData>;
