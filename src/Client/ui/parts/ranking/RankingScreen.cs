/*
 * Shows a ranking in two views, the list of places and the list of rewards, of which isReward
 * tells the current one. Initialize has to come first: it sets the ranking master that the
 * requests use and tells _terms which term is the latest. The toggle and the arrows then lead to
 * LoadTerm or LoadRewards, which ask the ranking proxy and take over the result in their
 * callbacks.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The places of a ranking, this time or an earlier one, and what they give.</summary>
public class RankingScreen : ScreenBase
{
    protected virtual RankingVO.KIND rankingKind => RankingVO.KIND.TOWER;

    /// <summary>Shows a ranking as it stands now.</summary>
    public virtual void Initialize(RankingResultVO result, string code, RankingMasterVO rankingMaster)
    {
        this.rankingMaster = rankingMaster;
        // Must come before UpdateData, since _terms.Show compares the count with the latest term
        // to decide which arrows are active.
        _terms.Begin(result);
        ShowView(reward: false);
        UpdateData(result, code);
    }

    public void UpdateData(RankingResultVO result, string code)
    {
        rankingResultVO = result;
        this.code = code;
        UpdateRankingGroup();
        var (from, to) = (result.beginning_at, result.end_at);
        _terms.Show(result.count, $"第{result.count}回目 ({Utils.PeriodText(from, to)})");
    }

    /// <summary>Fetches the shown view again.</summary>
    /// <param name="code">What is ranked from then on; null leaves it.</param>
    /// <param name="shown">Runs when it has arrived.</param>
    public void UpdateRewardOrRanking(string? code = null, Action? shown = null)
    {
        // Rewards are asked for by code alone, places by code and term, so a refresh of the places
        // stays on the term shown.
        if (isReward)
            LoadRewards(code ?? this.code, shown);
        else
            LoadTerm(_terms.Count, code, shown);
    }

    public void OnClickToggleButton()
    {
        // Goes first, because the refresh below reads isReward to choose its request.
        ShowView(!isReward);
        UpdateRewardOrRanking();
    }

    public void OnClickLeftButton() => LoadTerm(_terms.Before);

    public void OnClickRightButton() => LoadTerm(_terms.After);

    private void OnClickClose() => onReturnClick();

    [Bound]
    private Label _title = null!,
        _rewardButtonLabel = null!;

    [Bound]
    private Node _rankingGroup = null!,
        _rewardGroup = null!,
        _rewardNothingText = null!;

    [Bound]
    private RankingTerms _terms = null!;

    [Bound]
    private RankingScrollView _rankingScrollView = null!;

    [Bound]
    private RankingRewardScrollView _rewardScrollView = null!;

    private RankingResultVO rankingResultVO = null!;
    private RankingMasterVO rankingMaster = null!;
    private bool isReward;
    private string code = "";

    private void ShowView(bool reward)
    {
        isReward = reward;
        _rankingGroup.Active = !reward;
        _rewardGroup.Active = reward;
        _title.Text = reward ? "報酬" : "ランキング";
        _rewardButtonLabel.Text = reward ? "ランキング" : "ランキング報酬";
    }

    /// <summary>The number above the list changes with the list: a refused request leaves both.</summary>
    private void LoadTerm(int count, string? code = null, Action? shown = null) =>
        App.proxy.rankingProxy.LoadRanking(rankingMaster, code ?? this.code, count, result =>
        {
            // The screen may be gone when the answer arrives; then nothing is updated and shown
            // doesn't run.
            if (this == null)
                return;
            UpdateData(result, code ?? this.code);
            shown?.Invoke();
        });

    private void LoadRewards(string code, Action? shown) => App.proxy.rankingProxy.LoadRankingRewards(rankingMaster, code, rewards =>
        {
            if (this == null)
                return;
            // Stored only with the answer: until then, requests that name no code still use the
            // earlier one.
            this.code = code;
            UpdateRewardGroup(rewards);
            shown?.Invoke();
        });

    private void UpdateRankingGroup()
    {
        // May be null. No place is marked as the player's then, but the separate row for the own
        // place is still built, around null.
        var own = rankingResultVO.self_ranking;
        _rankingScrollView.Fill(
            rankingResultVO.rankings.Select(place => new RankingListItemVO(place, own is not null && place.ranker_id == own.ranker_id)),
            new(own, isOwn: true)
        );
    }

    private void UpdateRewardGroup(List<RankingRewardMasterVO> rewards)
    {
        _rewardNothingText.Active = rewards.Count == 0;
        // Rows take their medals from their index, so the rewards must come with the best place
        // first.
        _rewardScrollView.Initialize(rewards, fixedPosition: true);
    }
}
