using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.Battle;

/// <summary>The sheet of a score attack: at its end a new best score, and whether the player rises.</summary>
public sealed class ScoreAttackBattleResult : ScoreSheet
{
    public void Initialize(UnitVO unit, ScoreAttackResultVO result)
    {
        Prepare(unit, result);
        _bestText.Initialize(result.GetSelectTextDic("_bestText"));
        _bestText.UpdateAllText();
        _outlook.Active = false;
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
        ShowOutlook(standing);
        yield return Wait.Seconds(0.4);
        SoundManager.Instance.PlaySE(ScoreSounds.DRAW_BALLOON);
        yield return Wait.Seconds(0.6);
    }

    [Bound]
    private ScoreAttackBattleResultText _bestText = null!;

    [Bound]
    private Node _outlook = null!,
        _becomes = null!;

    [Bound]
    private Label _gradUpText = null!;

    [Bound]
    private GradeBadge _gradeNow = null!,
        _gradeThen = null!;

    private const float countSeconds = 1;

    /// <summary>How many grades the player moves, and what is said of it.</summary>
    private static readonly (int Step, string Words)[] outlooks =
    [
        (2, "大きく昇級できそうです！"),
        (1, "昇級できそうです！"),
        (0, "いまの級を守れそうです。"),
        (-1, "降級しそうです……"),
    ];

    /// <summary>The best outlook that the score is enough for. A border below 0 does not exist.</summary>
    private static int TexturesIndex(ScoreAttackMemberVO standing) =>
        standing.highest_border >= 0 && standing.score >= standing.highest_border ? 0
        : standing.higher_border >= 0 && standing.score >= standing.higher_border ? 1
        : standing.score < standing.keep_border ? 3
        : 2;

    /// <summary>Where the score leads when the term ends.</summary>
    private void ShowOutlook(ScoreAttackMemberVO standing)
    {
        var (step, words) = outlooks[TexturesIndex(standing)];
        int grade = Math.Max(1, standing.grade);
        _gradeNow.Show(grade);
        _gradeThen.Show(grade + step);
        _gradeNow.Node.Active = _becomes.Active = step != 0;
        _gradUpText.Text = words;
        _outlook.Active = true;
    }
}
