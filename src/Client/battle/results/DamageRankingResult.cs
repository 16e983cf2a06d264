/*
 * Plays the page after a race for damage. Initialize stores the numbers and puts the labels at
 * their start; Steps then shows the fighter, counts the damage up and, if the best was reached,
 * counts that up too and shows the rewards. The steps share state, which tells SkipTextAnimation
 * when a count runs and BattleResult when the page is done.
 */
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Battle;

/// <summary>After a race for damage: how much it was, whether it is the player's best, and what that earns.</summary>
public sealed class DamageRankingResult : ResultBody
{
    /// <param name="beast">Whom they struck.</param>
    /// <param name="best">What the player had reached before.</param>
    public void Initialize(UnitVO? unit, EnemyUnitMasterVO beast, long totalDamage, long best, List<RewardItemVO> rewards)
    {
        Reset();
        _beast.Set(beast);
        (featured, this.totalDamage, this.best, this.rewards) = (unit, totalDamage, best, rewards);
        _currentTotalDamageText.Value = 0;
        _bestTotalDamageText.Value = best;
        _newRecord.Active = false;
        _rewardPage.Clear();
    }

    /// <summary>Ends a count that runs, and turns no page.</summary>
    public void SkipTextAnimation()
    {
        if (state == BattleResult.ANIMATIONSTATE.COUNTUP_TEXT)
            Tap();
    }

    protected override IEnumerator<Wait> Steps()
    {
        if (featured is null)
            Utils.LogError("表示すべき最大ダメージユニットのコードが設定されていません");
        else
            _winnerPortrait.Show(featured);
        // Without damage there is no count and no record. The check matters when best is 0 as
        // well, since 0 would pass as reaching it.
        if (totalDamage > 0)
        {
            yield return StartRoutine(CountUp(_currentTotalDamageText, 0));
            yield return StartRoutine(UpdateBestTotalDamage());
        }
        // Pages in BattleResult waits for this state before it leaves, so every path through the
        // steps has to end here.
        state = BattleResult.ANIMATIONSTATE.ALL_END;
    }

    [Bound]
    private NumberLabel _currentTotalDamageText = null!;

    [Bound]
    private NumberLabel _bestTotalDamageText = null!;

    [Bound]
    private Node _newRecord = null!;

    [Bound]
    private EnemyIcon _beast = null!;

    private const float countSeconds = 1;

    private UnitVO? featured;
    private long totalDamage;
    private long best;
    private List<RewardItemVO> rewards = [];

    private IEnumerator<Wait> UpdateBestTotalDamage()
    {
        // An equal result goes on: with a best of 800, both 800 and 1000 earn the sign and the
        // reward pages, 799 neither.
        if (totalDamage < best)
            yield break;
        yield return StartRoutine(CountUp(_bestTotalDamageText, best));
        _newRecord.Active = true;
        yield return StartRoutine(EventShowOp());
    }

    /// <summary>What the best so far earns.</summary>
    private IEnumerator<Wait> EventShowOp()
    {
        // The wait stands before each page, so the record can be seen before the first one covers
        // it. No wait follows the last page here; it stays up while Steps reaches the end.
        foreach (var page in RewardPage.PagesOf(rewards))
        {
            yield return StartRoutine(Look(BattleResult.ANIMATIONSTATE.RECORD_TOTAL_DAMAGE_END));
            _beast.Node.Active = false;
            _rewardPage.Show("報酬", "ダメージ達成報酬を獲得しました", page);
        }
    }

    /// <summary>
    /// Runs a label from the given number to totalDamage. From 800 to 1000 it shows 900 at half the
    /// share.
    /// </summary>
    private IEnumerator<Wait> CountUp(NumberLabel number, long from)
    {
        state = BattleResult.ANIMATIONSTATE.COUNTUP_TEXT;
        // The share is widened to double because a float holds whole numbers exactly just up to
        // about 16.7 million, and damage is a long.
        var counting = Tween.Number(0, 1, countSeconds, share => number.Value = from + (totalDamage - from) * (double)share).Start();
        yield return StartRoutine(Last(countSeconds));
        // Ends the tween before the exact number is written, so that no late step of it can
        // overwrite the result.
        counting.Finish();
        number.Value = totalDamage;
    }
}
