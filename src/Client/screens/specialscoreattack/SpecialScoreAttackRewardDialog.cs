/*
 * Builds the reward dialog with two views, one for ranking places and one for contributions, of
 * which the tab toggle shows one at a time. Show makes the dialog, fills it and only then hands it
 * to DialogManager. Ranking rows come from the list passed in, while the contribution view gets
 * just the event code.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.SpecialScoreAttack;

/// <summary>What the contest of few words gives: for places, and for what all players have reached together.</summary>
public sealed class SpecialScoreAttackRewardDialog : DialogBase
{
    public static void Show(List<RankingRewardMasterVO> rankingRewards, string eventCode)
    {
        var dialog = Dialogs.New<SpecialScoreAttackRewardDialog>();
        dialog.Initialize(rankingRewards, eventCode);
        DialogManager.Open(dialog);
    }

    public void Initialize(List<RankingRewardMasterVO> rankingRewards, string eventCode)
    {
        CreateRankingRewardCells(rankingRewards);
        _contributionScrollView.Initialize(eventCode);
        // Called once by hand so that the views agree with the tab's starting state before the
        // dialog opens.
        OnClickToggle();
    }

    public void CreateRankingRewardCells(List<RankingRewardMasterVO> rankingRewards)
    {
        // Earlier copies are not removed, so a second call adds its rows below them. An empty list
        // leaves no rows.
        foreach (var reward in rankingRewards)
        {
            var cell = _rankingCellBase.Node.Copy(_rankingCellBase.Node.Parent!);
            cell.Active = true;
            cell.Get<SpecialScoreAttackRankingRewardListItem>()!.Initialize(reward);
        }
    }

    public void OnClickToggle()
    {
        _rankingScrollView.Active = _rankingTab.IsOn;
        _contributionScrollView.Node.Active = !_rankingTab.IsOn;
    }

    /// <summary>Copied for each band of places.</summary>
    [Bound]
    private SpecialScoreAttackRankingRewardListItem _rankingCellBase = null!;

    [Bound]
    private Node _rankingScrollView = null!;

    [Bound]
    private SpecialScoreAttackContributionScrollView _contributionScrollView = null!;

    [Bound]
    private Toggle _rankingTab = null!;
}

/// <summary>What some places give.</summary>
public sealed class SpecialScoreAttackRankingRewardListItem : Component
{
    public void Initialize(RankingRewardMasterVO rankingReward)
    {
        _topRankValue.Text = $"{rankingReward.top_rank}";
        // Places 1 to 1 read "1" and "位"; places 4 to 10 read "4" and "〜10位".
        _worstRankValue.Text = rankingReward.worst_rank == rankingReward.top_rank ? "位" : $"〜{rankingReward.worst_rank}位";
        _rewards.Fill(rankingReward.items.Select(static item => (item.item_code, item.amount)));
    }

    [Bound]
    private Label _topRankValue = null!,
        _worstRankValue = null!;

    [Bound]
    private RewardStrip _rewards = null!;
}
