/*
 * Adds the cost limit's best score, the total over all limits and the reward pages to the score
 * sheet. Initialize writes the standing as it was before this battle; Judge, run by ScoreSheet
 * once the final score is drawn, then stores a better score in the player's own data and counts
 * both lines up to it. Both read the same member list, so Initialize has to run before Judge
 * changes it.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>The sheet of a special score attack: the best score under the chosen cost limit, the sum of all limits, and what it earns.</summary>
public sealed class SpecialScoreAttackBattleResult : ScoreSheet
{
    public void Initialize(UnitVO unit, BattleResultVO result)
    {
        Prepare(unit, result.scoreAttackResultVO);
        // The groups are flattened into one list. Null becomes an empty list, for which no reward
        // page opens.
        rewards = result.sp_score_attack_rewards?.SelectMany(static list => list).ToList() ?? [];
        _spBestText.UpdateLabel(Limit);
        _spBestText.Initialize(score.GetSelectTextDic("_spBestText"));
        _spBestText.UpdateAllText();
        UpdateTotalScoreText();
        _contributionNumText.Text = "";
        _rewardPage.Clear();
    }

    /// <summary>Writes the sum of all limits as it is now.</summary>
    public void UpdateTotalScoreText()
    {
        _totalText.Initialize(score.GetSelectTextDic("_totalText"));
        _totalText.UpdateAllText();
    }

    protected override IEnumerator<Wait> Judge()
    {
        var members = App.core.playerVO.current_sp_score_attack_members;
        var own = members.Find(static member => member.cost == Limit);
        // The first score under a limit counts as a record, even 0; a score equal to the old best
        // does not.
        if (own is null || own.score < score.final_score)
        {
            yield return StartRoutine(AnnounceRecord());
            // Summed before the record is stored, as the count starts here: with bests of 3,000
            // and 5,000, raising the first to 4,000 counts from 8,000 to 9,000.
            long before = members.Sum(static member => (long)member.score);
            int best = own?.score ?? 0;
            if (own is null)
                members.Add(own = new SpScoreAttackMemberVO { cost = Limit });
            own.score = score.final_score;
            // Not waited for, so that both lines count side by side. They take the same time, so
            // waiting for the total is enough.
            StartRoutine(_spBestText.CountUp(best, score.final_score, countSeconds));
            yield return StartRoutine(_totalText.CountUp(before, members.Sum(static member => (long)member.score), countSeconds));
        }
        score.updatedPoint = true;
        yield return Wait.Seconds(0.5);
        // Integer division drops the rest: 12,999 gives 12pt, and anything from 0 to 999 gives
        // 0pt.
        _contributionNumText.Text = $"{score.final_score / 1000:#,0}pt";
        yield return StartRoutine(ShowRewardItems());
    }

    private IEnumerator<Wait> ShowRewardItems()
    {
        foreach (var page in RewardPage.PagesOf(rewards))
        {
            _rewardPage.Show("報酬", "合計スコア報酬を獲得しました", page);
            yield return StartRoutine(Look(BattleResult.ANIMATIONSTATE.EVENTREWARD_END));
            IsRead = !autoClose;
        }
    }

    [Bound]
    private ScoreAttackBattleResultText _spBestText = null!;

    [Bound]
    private ScoreAttackBattleResultText _totalText = null!;

    /// <summary>What the score adds to the work of all players together.</summary>
    [Bound]
    private Label _contributionNumText = null!;

    private const float countSeconds = 1;

    private List<RewardItemVO> rewards = [];

    /// <summary>
    /// Read anew at each use, so it must stay the same from Initialize to Judge, or the label and
    /// the stored record would belong to different limits.
    /// </summary>
    private static int Limit => SpecialScoreAttackStatus.Instance.limit_cost;
}
