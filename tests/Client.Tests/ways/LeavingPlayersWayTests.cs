using System.Numerics;
using Engine;
using LocalServer;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;
using Scenes.WorldStory;

namespace Client.Tests.Ways;

/// <summary>A new player who does what he is shown, and closes the game in the middle of each thing that he is shown.</summary>
public class LeavingPlayersWayTests() : WayTest(ReadyPlayer.Fresh)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_does_what_he_is_shown_reaches_the_end_of_the_first_steps(bool leaves)
    {
        var shown = new List<string>();
        BeginAtTitle();
        for (int frame = 0; !IsCleared(TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE); frame++)
        {
            if (frame > longestWay)
                Assert.Fail($"He is stuck after: {string.Join(", ", shown)}; {TakePicture()} shows where.");
            GoOn(1.0 / 30);
            if (frame % 10 > 0 || !IsFree)
                continue;
            if (Guidance() is { } step && !shown.Contains(step))
            {
                shown.Add(step);
                if (leaves)
                {
                    StartAgain();
                    // Battles that he leaves cost him all the same: he comes back when he can pay again.
                    Time.Advance(minutesAway * 60);
                    BeginAtTitle();
                    continue;
                }
            }
            Act();
        }
        Assert.InRange(shown.Count, 12, 20);
    }

    private const int longestWay = 90_000;
    private const int minutesAway = 10;

    /// <summary>That he has followed last: a lesson in two parts is the same again before and after it.</summary>
    private Vector2? hand;

    private static bool IsCleared(string quest) => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is { isCleared: true };

    private static TutorialPlayer Guide => TutorialPlayer.instance;

    /// <summary>What he is shown now; null when he may do as he likes.</summary>
    private string? Guidance() =>
        IsShown("NameChangeDialog(Clone)") ? "the question for his name"
        : Guide.playing ? $"the lesson {Find("LessonTitle").Get<Label>()!.Text} after the hand at {hand}"
        : Stage.Root.GetBelow<NavigationMessageDialog>() is var words && words != null
            ? "the navigator's words " + words.Node.Find("MessageText")!.Get<Label>()!.Text
        : PointedAt is { } place ? $"the hand in {SceneLoader.Instance.currentSceneName} at {place}"
        : null;

    /// <summary>What he does who looks at the hand first, then at what lies on top, and wants to go on.</summary>
    private void Act()
    {
        if (IsShown("NameChangeDialog(Clone)"))
            TellName();
        else if (PointedAt is not null && SceneLoader.Instance.currentSceneName == SceneName.SoloBattle)
            UseSpecialSkill();
        else if (PointedAt is { } place)
            Tap((hand = place).Value);
        else if (StoryManager.Instance.IsStoryPlaying)
            Tap(IsShown("YesButton") ? "YesButton" : "SkipButton");
        else if (IsShown("MessageText"))
            Tap("MessageText");
        else if (Guide.playing || IsShown("BattleResult"))
            Tap(Vector2.Zero);
        else if (DialogManager.isOpenAnyDialog)
            AnswerDialog();
        else if (IsShown("EndSkipButton"))
            Tap("EndSkipButton");
        else if (IsShown("PartyEditScreen(Clone)"))
            Tap("StartButton");
        else if (IsShown("Retry"))
            Tap("Retry");
        else if (SceneLoader.Instance.currentSceneName == SceneName.SoloBattle)
            BattleAuto.Instance.is_auto = true;
        else if (SceneLoader.Instance.currentSceneName == SceneName.WorldStory)
            Tap(Stage.Root.GetBelow<WorldStoryLineManager>()!.getCurrentChapter()!.Node.Find("ButtonRayCast")!.StagePosition);
        else if (SceneLoader.Instance.currentSceneName == SceneName.Home)
            Tap("AdventureButton");
        else
            Tap(Vector2.Zero);
    }

    private void AnswerDialog()
    {
        var dialog = DialogManager.instance.GetTopDialog()!;
        var answers = Stage.KeyboardFocus.WithinReach().Where(control => dialog.Holds(control.Node)).ToList();
        Tap(answers.Count == 0 ? Vector2.Zero : answers[^1].Node.StagePosition);
    }

    private void TellName()
    {
        Tap("InputField");
        Stage.Keyboard.Type("灯火");
        Tap("SubmitButton");
    }
}
