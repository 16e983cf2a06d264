using System.Collections.Concurrent;
using System.Numerics;
using Engine;
using LocalServer;
using LocalServer.Requests;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;
using Scenes.WorldStory;

namespace Client.Tests.Ways;

/// <summary>A new player who does what he is shown. He closes the game in the middle of each thing, or the server refuses him.</summary>
public class LeavingPlayersWayTests() : WayTest(ReadyPlayer.Fresh)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_does_what_he_is_shown_reaches_the_end_of_the_first_steps(bool leaves)
    {
        var shown = new List<string>();
        DoWhatIsShown(shown, () =>
        {
            if (!IsFree)
                return true;
            if (Guidance() is not { } step || shown.Contains(step))
                return false;
            shown.Add(step);
            if (!leaves)
                return false;
            StartAgain();
            // Battles that he leaves cost him all the same: he comes back when he can pay again.
            Time.Advance(minutesAway * 60);
            BeginAtTitle();
            return true;
        });
        Assert.InRange(shown.Count, 12, 20);
    }

    [Fact]
    public void Who_is_refused_each_kind_of_request_once_reaches_it_too()
    {
        var refused = new ConcurrentDictionary<string, bool>();
        Server.Faults.Whim = path => refused.TryAdd(path, true) ? new PlannedFault(path, Fault.Refuse, Message: "満員です") : null;
        DoWhatIsShown(refused.Keys, () =>
        {
            // He may read why, even while other taps are held off.
            if (!IsShown("ConfirmButton"))
                return !IsFree;
            Tap("ConfirmButton");
            return true;
        });
        Assert.InRange(refused.Count, 20, 60);
        Logged.Clear();
    }

    /// <summary>From the title to the end of the first steps.</summary>
    /// <param name="past">What lies behind him, for the report if he is stuck.</param>
    /// <param name="isKeptFromIt">Something else comes first.</param>
    private void DoWhatIsShown(IEnumerable<string> past, Func<bool> isKeptFromIt)
    {
        BeginAtTitle();
        for (int frame = 0; !IsCleared(TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE); frame++)
        {
            if (frame > longestWay)
                Assert.Fail($"He is stuck after: {string.Join(", ", past)}; {TakePicture()} shows where.");
            GoOn(1.0 / 30);
            if (frame % 10 == 0 && !isKeptFromIt())
                Act();
        }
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
        var answers = Stage.KeyboardFocus.WithinReach().Where(control => DialogManager.instance.Node.Holds(control.Node)).ToList();
        Tap(answers.Count == 0 ? Vector2.Zero : answers[^1].Node.StagePosition);
    }

    private void TellName()
    {
        if (Find("InputField").Get<TextField>()!.Text.Length == 0)
        {
            Tap("InputField");
            Stage.Keyboard.Type("灯火");
        }
        Tap("SubmitButton");
    }
}
