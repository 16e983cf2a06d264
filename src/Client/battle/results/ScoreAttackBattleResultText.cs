using Orvane.Core;
using Orvane.Sound;

namespace Orvane.Battle;

/// <summary>One line of the sheet that shows a score attack's result: what was measured, how it was judged, and what came of it.</summary>
public sealed class ScoreAttackBattleResultText : Component
{
    public enum TEXT_DIC_KEY
    {
        REMAINING = 0,
        EVALUATION = 1,
        RESULT = 2,
    }

    /// <summary>What the line says, in the order in which it appears.</summary>
    public Dictionary<TEXT_DIC_KEY, string> Texts { get; private set; } = [];

    /// <summary>Nothing of it is seen yet.</summary>
    public void Initialize(Dictionary<TEXT_DIC_KEY, string> texts)
    {
        Texts = texts;
        foreach (var label in Labels)
            label.Text = "";
    }

    /// <summary>Points are grouped like all amounts, also those that come as plain digits.</summary>
    public void Write(TEXT_DIC_KEY key) =>
        Labels[(int)key].Text = long.TryParse(Texts[key], out long points) ? $"{points:#,0}" : Texts[key];

    public void UpdateAllText()
    {
        foreach (var key in Texts.Keys)
            Write(key);
    }

    /// <summary>Shows or hides all but the line's name.</summary>
    public void ChengeViewText(bool isView)
    {
        foreach (var label in Labels)
            label.Node.Active = isView;
    }

    /// <summary>The line is about the best score under a cost limit.</summary>
    public void UpdateLabel(int cost) => _caption.Text = $"コスト{cost}自己スコア";

    /// <summary>Counts up to a score.</summary>
    public IEnumerator<Wait> CountUp(long from, long to, float seconds)
    {
        SoundManager.Instance.PlaySE(ScoreSounds.DRUM_ROLL);
        for (float passed = 0; passed < seconds && to > 0; passed += Stage.Clock.Step)
        {
            _result.Text = $"{(long)(from + (to - from) * (double)passed / seconds):#,0}";
            yield return Wait.Frame;
        }
        SoundManager.Instance.StopSE();
        SoundManager.Instance.PlaySE(ScoreSounds.DRUM_ROLL_END);
        _result.Text = $"{to:#,0}";
        yield return Wait.Seconds(1);
    }

    [Bound]
    private Label _caption = null!;

    [Bound]
    private Label _remaining = null!;

    [Bound]
    private Label _evaluation = null!;

    [Bound]
    private Label _result = null!;

    private Label[] Labels => [_remaining, _evaluation, _result];
}

/// <summary>The sounds of the sheet.</summary>
internal static class ScoreSounds
{
    public static readonly SEData UNDER_GROUND_IN = new();
    public static readonly SEData DRUM_ROLL = new();
    public static readonly SEData DRAW_TEXT = new();
    public static readonly SEData DRAW_RESULT = new();
    public static readonly SEData NEW_RECORD = new();
    public static readonly SEData DRAW_BALLOON = new();
    public static readonly SEData DRUM_ROLL_END = new();
}
