using System.Numerics;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.WorldStory;

namespace Client.Tests.ways;

/// <summary>A player, mostly a new one, who does what he is shown, and otherwise goes on with the story.</summary>
public abstract class GuidedWayTest(ReadyPlayer player = ReadyPlayer.Fresh) : WayTest(player)
{
    protected static bool IsCleared(string quest) => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is { isCleared: true };

    /// <summary>That he has followed last: a lesson in two parts is the same again before and after it.</summary>
    private Vector2? hand;
    private bool hasLost;

    private static TutorialPlayer Guide => TutorialPlayer.instance;

    /// <summary>What he is shown now; null when he may do as he likes.</summary>
    protected string? Guidance() =>
        IsShown("NameChangeDialog(Clone)") ? "the question for his name"
        : Guide.playing ? $"the lesson {Find("LessonTitle").Get<Label>()!.Text} after the hand at {hand}"
        : Stage.Root.GetBelow<NavigationMessageDialog>() is var words && words != null
            ? "the navigator's words " + words.Node.Find("MessageText")!.Get<Label>()!.Text
        : PointedAt is { } place ? $"the hand in {SceneLoader.Instance.currentSceneName} at {place}"
        : null;

    /// <summary>Taps are answered. What has become of a fighter waits for one behind the tap guard.</summary>
    protected bool MayAct => IsFree || IsGrowthTold;

    /// <summary>It keeps all else out of reach, and a tap anywhere leads on.</summary>
    private bool IsGrowthTold => IsShown("GrowthResult(Clone)") || IsShown("MemoryStoryMessage(Clone)");

    /// <summary>What he does who looks at the hand first, then at what lies on top, and wants to go on.</summary>
    protected void Act()
    {
        if (IsShown("NameChangeDialog(Clone)"))
            TellName();
        else if (IsGrowthTold)
            Tap(Vector2.Zero);
        else if (PointedFace is var face && face != null)
            UseSpecialSkill(face);
        else if (PointedAt is { } place)
            Follow((hand = place).Value);
        else if (StoryManager.Instance.IsStoryPlaying)
            Tap(IsShown("YesButton") ? "YesButton" : "SkipButton");
        else if (Stage.Root.GetBelow<NavigationMessageDialog>() is var words && words != null)
            Tap(words.Node.Find("MessageText")!.StagePosition);
        else if (Stage.Root.GetBelow<UnitGetScreen>() is var newcomer && newcomer != null)
            Meet(newcomer.Node);
        else if (Guide.playing || IsShown("BattleResult"))
            Tap(Vector2.Zero);
        else if (DialogManager.isOpenAnyDialog)
            AnswerDialog();
        else if (IsShown("EndSkipButton"))
            Tap("EndSkipButton");
        else if (IsShown("PartyEditScreen(Clone)"))
            SetOut();
        else if (IsShown("RedoingDecisionButton"))
            Tap("RedoingDecisionButton");
        else if (IsShown("DefeatResult"))
            AdmitDefeat();
        else if (SceneLoader.Instance.currentSceneName == SceneName.SoloBattle)
            Fight();
        else
            GoOnFrom(SceneLoader.Instance.currentSceneName);
    }

    /// <summary>Most of what the hand shows is tapped; a fighter is fed by holding, and carried to his presents.</summary>
    private void Follow(Vector2 place)
    {
        if (IsAt(place, "InjectionButtonImage"))
            Hold(place);
        else if (IsAt(place, "ChipParent"))
            Drag(place, Find("bg").StagePosition);
        else
            Tap(place);
    }

    private bool IsAt(Vector2 place, string name) => IsShown(name) && Vector2.Distance(place, Find(name).StagePosition) < 5;

    protected virtual void Fight() => BattleAuto.Instance.is_auto = true;

    /// <summary>Nothing keeps him: to the next quest.</summary>
    protected virtual void GoOnFrom(string scene)
    {
        // His last tap went through a window that was closing, onto the name of a quest.
        if (scene == SceneName.WorldStory && IsShown("BattleButton"))
            Tap("CloseButton");
        else if (scene == SceneName.WorldStory)
            TapWhenRested(Stage.Root.GetBelow<WorldStoryLineManager>()!.getCurrentChapter()!.Node.Find("ButtonRayCast")!.StagePosition);
        else if (scene == SceneName.Home && !IsGreeted)
            Tap("ScenarioButton");
        else if (scene == SceneName.Home)
            PassBy();
        else
            Tap(Vector2.Zero);
    }

    /// <summary>The same party would lose again.</summary>
    private void AdmitDefeat()
    {
        hasLost = true;
        Tap(Find("DefeatResult").Find("Next")!.StagePosition);
    }

    private void SetOut()
    {
        if (hasLost)
        {
            Train();
            LetGameChooseParty();
        }
        hasLost = false;
        TapWhenRested("StartButton");
    }

    /// <summary>Chance may have given him fighters who never win as they are: his money goes to the weakest.</summary>
    private void Train()
    {
        while (true)
        {
            var weakest = App.core.unitVOs.MinBy(static unit => unit.job_level)!;
            int price = MasterVO.Instance.UnitLevelMasterDic[weakest.job_level].required_exp - weakest.exp;
            if (weakest.job_level >= weakest.max_level || price > App.core.playerVO.money)
                return;
            bool hasGrown = false;
            App.proxy.unitProxy.LevelUpWithMoney(weakest, price, weakest.job_level + 1, _ => hasGrown = true);
            PlayUntil(() => hasGrown && IsFree, "his next level");
        }
    }

    /// <summary>Whoever has lost too often waits until he can pay again.</summary>
    protected void TapWhenRested(string button) => TapWhenRested(Find(button).StagePosition);

    /// <inheritdoc cref="TapWhenRested(string)"/>
    private void TapWhenRested(Vector2 place)
    {
        if (IsShown("UsualText") && Find("UsualText").Get<Label>()!.Text.StartsWith(StaminaShortage.Text, StringComparison.Ordinal))
            Time.Advance(3600);
        Tap(place);
    }

    /// <summary>A new fighter says something before he joins.</summary>
    private void Meet(Node newcomer)
    {
        if (IsShown("EndObject"))
            Tap(newcomer.Find("CloseButton")!.StagePosition);
        else if (IsShown("NextObject"))
            Tap("NextObject");
        else
            Tap(Vector2.Zero);
    }

    private void AnswerDialog()
    {
        // The things in it are controls as well, and would only explain themselves.
        if (DialogManager.instance.GetTopDialog()!.Get<GetItemDialog>() != null)
        {
            Tap(new Vector2(-500, 200));
            return;
        }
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
