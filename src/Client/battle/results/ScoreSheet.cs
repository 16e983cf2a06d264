using Orvane.Core;
using Orvane.VO;
using static Orvane.Battle.ScoreAttackBattleResultText;

namespace Orvane.Battle;

/// <summary>How a score came about, line by line. A tap writes all lines at once; the final score is always drawn.</summary>
public abstract class ScoreSheet : ResultBody
{
    /// <summary>Writes all lines at once; the final score follows.</summary>
    public void OnClickSkip()
    {
        if (state == BattleResult.ANIMATIONSTATE.DRAW_SCORE)
            Tap();
    }

    protected ScoreAttackResultVO score { get; private set; } = null!;

    protected void Prepare(UnitVO unit, ScoreAttackResultVO score)
    {
        Reset();
        (featured, this.score) = (unit, score);
        foreach (var line in _lines)
            line.Initialize(score.GetSelectTextDic("_" + line.Node.Name));
        _finalText.Initialize(score.GetSelectTextDic("_finalText"));
        _newRecord.Active = false;
    }

    protected override IEnumerator<Wait> Steps()
    {
        state = BattleResult.ANIMATIONSTATE.DRAW_SCORE;
        SoundManager.Instance.PlaySE(ScoreSounds.UNDER_GROUND_IN);
        _winnerPortrait.Show(featured);
        yield return StartRoutine(Last(1));
        yield return StartRoutine(DrawLines());
        state = BattleResult.ANIMATIONSTATE.DRAW_FIANL_SCORE;
        // Whoever hurries still sees the lines before the score.
        if (isTapped)
            yield return Wait.Seconds(1);
        SoundManager.Instance.PlaySE(ScoreSounds.DRAW_RESULT);
        _finalText.UpdateAllText();
        yield return Wait.Seconds(1);
        yield return StartRoutine(Judge());
        state = BattleResult.ANIMATIONSTATE.ALL_END;
    }

    /// <summary>What the final score means for the player.</summary>
    protected abstract IEnumerator<Wait> Judge();

    protected IEnumerator<Wait> AnnounceRecord()
    {
        _newRecord.Active = true;
        yield return Wait.Seconds(0.4);
        SoundManager.Instance.PlaySE(ScoreSounds.NEW_RECORD);
        yield return Wait.Seconds(0.6);
    }

    /// <summary>Each bears the name of what it shows.</summary>
    [Bound]
    private ScoreAttackBattleResultText[] _lines = null!;

    [Bound]
    private ScoreAttackBattleResultText _finalText = null!;

    [Bound]
    private Node _newRecord = null!;

    private UnitVO featured = null!;

    private IEnumerator<Wait> DrawLines()
    {
        foreach (var line in _lines)
        foreach (var key in line.Texts.Keys)
        {
            // What a tap writes at once makes no sound.
            if (!isTapped)
                SoundManager.Instance.PlaySE(key == TEXT_DIC_KEY.RESULT ? ScoreSounds.DRAW_RESULT : ScoreSounds.DRAW_TEXT);
            line.Write(key);
            if (!isTapped)
                yield return StartRoutine(Last(1));
        }
    }
}
