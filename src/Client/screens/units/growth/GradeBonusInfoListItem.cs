using System.Globalization;
using Orvane.VO;

namespace Scenes.Unit.Grade;

/// <summary>One step of affection and what it brings.</summary>
public sealed class GradeBonusInfoListItem : Component
{
    /// <summary>The grades at which he says something that can be heard again.</summary>
    public static readonly int[] VOICE_PLAY_LEVEL = [3, 5, 7, 10];

    /// <param name="isCurrent">He is there now.</param>
    /// <param name="grade">How far he has come.</param>
    public void Initiaize(
        UnitGradeAttributeMasterVO row,
        PlayStoryMasterVO? story,
        int costReduction,
        bool isCurrent,
        bool hasHomeVoice,
        int grade,
        int burstBreaks,
        Action<int> playVoice
    )
    {
        playVoiceAction = playVoice;
        level = row.level;
        _selectFrame.Active = isCurrent;
        _voiceButton.Node.Active = VOICE_PLAY_LEVEL.Contains(row.level);
        _voiceButton.Interactable = grade >= row.level;
        _levelImageNum.Text = row.level.ToString(CultureInfo.InvariantCulture);
        _bonusText.Text = GradeBonus.TextOf(row, costReduction, hasHomeVoice, burstBreaks).Replace('\n', '　') + StoryText(story);
        _leaderMark.Active = row.isPassiveLvUp;
        Node.Active = true;
    }

    public void OnClickVoiceButton() => playVoiceAction(level);

    [Bound]
    private Label _levelImageNum = null!,
        _bonusText = null!;

    [Bound]
    private Node _selectFrame = null!;

    /// <summary>What he lends his party as its leader rises.</summary>
    [Bound]
    private Node _leaderMark = null!;

    [Bound]
    private Button _voiceButton = null!;

    private Action<int> playVoiceAction = static _ => { };
    private int level;

    private static string StoryText(PlayStoryMasterVO? story) => story is null ? "" : $"\n「{story.title}」の解放条件";
}
