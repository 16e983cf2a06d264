using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Client.Tests.net;
using Engine;
using LocalServer;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.Home;
using Scenes.Shared.UnitList;

namespace Client.Tests.ways;

/// <summary>With the mouse through the whole game, against a real server.</summary>
[Trait("Seconds", "10")]
public abstract class WayTest(ReadyPlayer player) : OnlineTest(player)
{
    /// <summary>Begins at the title, as the program does, and taps until the player is let in.</summary>
    protected void BeginAtTitle()
    {
        SceneLoader.Instance.LoadSceneAsync("TapStart");
        PlayUntil(() => IsShown("StartButton"), "the title");
        // The first tap ends the opening.
        Tap("StartButton");
        Play(3);
        Tap("StartButton");
        if (LoginID.Instance.uuid.Length > 0)
            return;
        Play(0.5);
        Tap("AgreeButton");
    }

    /// <summary>
    /// The first visit of a day leads home past the stamps of the day, and home greets him with stories, events and notices: he passes them by.
    /// </summary>
    protected void AwaitScene(string name)
    {
        // One thing comes after another.
        do
        {
            PlayUntil(() => SceneLoader.Instance.currentSceneName == name && IsFree && !IsGreeted, name, meanwhile: () => PassBy());
            Play(1);
        } while (IsGreeted);
    }

    /// <summary>Home has something to show before the player may do as he likes.</summary>
    protected bool IsGreeted =>
        Stage.Root.GetBelow<HomeManager>(hiddenToo: true) is var home
        && home != null
        && (
            home._eventInformationFlg
            || Stage.Root.GetBelow<HomeInformationWindow>() != null
            || Stage.Root.GetBelow<RankUpPackDialog>() != null
        );

    /// <summary>One tap onwards through what greets him.</summary>
    /// <returns>What it was; null when there is nothing.</returns>
    protected string? PassBy()
    {
        if (SceneLoader.Instance.currentSceneName == SceneName.LoginBonus)
        {
            // Beside the card, whose gifts answer taps too.
            Tap(new Vector2(0, -300));
            return "stamps";
        }
        foreach (var (screen, button) in greetings)
            if (IsShown(screen) && IsShown(button))
            {
                Tap(button);
                return screen;
            }
        return null;
    }

    /// <summary>One tap onwards through what follows a battle, and what greets him behind it.</summary>
    protected void PassResults()
    {
        if (DialogManager.isOpenAnyDialog)
            DialogManager.TapBeside();
        else if (SceneLoader.Instance.currentSceneName == SceneName.SoloBattle)
            Tap(Vector2.Zero);
        else
            PassBy();
    }

    /// <summary>Each with the button that ends it.</summary>
    private static readonly (string Screen, string Button)[] greetings =
    [
        ("SkipDialog", "YesButton"),
        ("StoryPlayer(Clone)", "SkipButton"),
        ("EventPageMovieScreen(Clone)", "SkipButton"),
        ("EventPageDialog(Clone)", "CloseButton"),
        ("RankUpPackDialog(Clone)", "CloseButton"),
        ("HomeInformationWindow(Clone)", "GoOnButton"),
    ];

    protected override double LongestWait => 600;

    /// <summary>Plays until that holds.</summary>
    /// <param name="meanwhile">What the player does once a second whenever nothing holds him up.</param>
    protected void PlayUntil(Func<bool> holds, string what, Action meanwhile)
    {
        int frame = 0;
        PlayUntil(
            () =>
            {
                if (holds())
                    return true;
                if (frame++ % 60 == 0 && IsFree)
                    meanwhile();
                return false;
            },
            what
        );
    }

    protected override string Situation() => $"{TakePicture()} shows what came instead. {base.Situation()}";

    /// <summary>What a hand points at, in a scene or a dialog; null when the player may do as he likes.</summary>
    protected Vector2? PointedAt =>
        new[] { TutorialPlayer.instance.dialogmodal, TutorialPlayer.instance.modal }
            .Select(static focus => focus.Node.Find("Spot", hiddenToo: false))
            .Where(static spot => spot != null)
            .Select(static spot => (Vector2?)spot!.StagePosition)
            .FirstOrDefault();

    /// <summary>The fighter's face that it points at in a battle; null when there is none.</summary>
    protected Face? PointedFace =>
        PointedAt is { } hand && Stage.Root.GetBelow<BattleUIManager>() is var display && display != null
            ? display.faceManager.faces.FirstOrDefault(face => (face.Portrait.StagePosition - hand).Length() < 60)
            : null;

    /// <summary>On the party screen: lets the game choose, and sets out.</summary>
    protected void FightWithRecommendedParty()
    {
        LetGameChooseParty();
        Tap("StartButton");
        AwaitScene("SoloBattle");
    }

    protected void LetGameChooseParty()
    {
        PlayUntil(() => Stage.Root.GetBelow<AutoDeployDialog>() != null, "the question for a wish", () => Tap("RecommendButtonGO"));
        Play(1);
        Tap(Stage.Root.GetBelow<AutoDeployDialog>()!.Node.Find("StartButton")!.StagePosition);
        PlayUntil(() => IsFree && Stage.Root.GetBelow<AutoDeployDialog>() == null, "a party");
        Play(1);
    }

    /// <summary>As long as it takes to pour.</summary>
    protected void Hold(Vector2 place)
    {
        Stage.Pointer.Down(place);
        Play(1);
        Stage.Pointer.Up(place);
        Frame();
    }

    /// <summary>Drags his portrait onto his special skill, unless the battle is over or he has fallen before it can be used.</summary>
    protected void UseSpecialSkill(Face face)
    {
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Frame();
        var skill = face.specialSkillPanel.SpecialSkillIcons.Last(static skill => skill.HasTarget);
        PlayUntil(() => skill.ableToUse || App.core.isBattleFinished || face.unitInfo is not { alive: true }, "the skill");
        Stage.Pointer.Move(skill.Node.StagePosition);
        Frame();
        Stage.Pointer.Up(skill.Node.StagePosition);
        Frame();
    }

    /// <summary>Ends the test, and leaves a picture of where he stands.</summary>
    /// <param name="where">What is known of it.</param>
    [DoesNotReturn]
    protected void FailStuck(string where) => Assert.Fail($"He is stuck {where}: {Situation()}");

    private string TakePicture()
    {
        // Tests of one class may run side by side.
        string file = Path.Combine(Path.GetTempPath(), $"{GetType().Name}.{Environment.ProcessId}.{++pictures}.png");
        using var display = new PictureDisplay();
        display.Show(Stage);
        display.Save(file);
        return file;
    }

    private static int pictures;
}
