using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>The sheet of a score attack: at its end a new best score, and whether the player rises.</summary>
public sealed class ScoreAttackBattleResult : ScoreSheet
{
    public void Initialize(UnitVO unit, ScoreAttackResultVO result)
    {
        Prepare(unit, result);
        _bestText.Initialize(result.GetSelectTextDic("_bestText"));
        _bestText.UpdateAllText();
        _gradUpText.Node.Parent!.Active = false;
    }

    protected override IEnumerator<Wait> Judge()
    {
        var standing = App.core.playerVO.score_attack_member;
        if (standing.score < score.final_score)
        {
            yield return StartRoutine(AnnounceRecord());
            yield return StartRoutine(_bestText.CountUp(standing.score, score.final_score, countSeconds));
            standing.score = score.final_score;
        }
        _gradUpText.Text = OutlookOf(standing);
        _gradUpText.Node.Parent!.Active = true;
        SoundManager.Instance.PlaySE(ScoreSounds.DRAW_BALLOON);
        yield return Wait.Seconds(0.6);
    }

    [Bound]
    private ScoreAttackBattleResultText _bestText = null!;

    [Bound]
    private Label _gradUpText = null!;

    private const float countSeconds = 1;

    /// <summary>Where the score leads when the term ends. A border below 0 does not exist.</summary>
    private static string OutlookOf(ScoreAttackMemberVO standing) =>
        standing.highest_border >= 0 && standing.score >= standing.highest_border ? "大きく昇級できそうです！"
        : standing.higher_border >= 0 && standing.score >= standing.higher_border ? "昇級できそうです！"
        : standing.score < standing.keep_border ? "降級しそうです……"
        : "いまの級を守れそうです。";
}
