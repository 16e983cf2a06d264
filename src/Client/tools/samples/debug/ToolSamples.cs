/*
 * Opens the game's test scenes and panels as samples that share no state with one another. Show
 * logs in or opens the header, then loads a scene or creates the tool. Where there are states,
 * Enter works the tool's own controls, so it needs what Show has put on the stage.
 */
using Orvane.Core;
using Orvane.LocalDebug;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Fighters wait and strike, face to face.</summary>
public sealed class EvalBattleSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        EvalBattleSceneController.Load();
    }
}

/// <summary>Every sound of the game by its name.</summary>
public sealed class SoundTestSample : ISample
{
    public IReadOnlyList<string> States => ["plays"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        SceneLoader.Instance.LoadSceneAsync("SoundTest");
    }

    /// <summary>
    /// Runs as a routine on the SceneLoader, because PlayFirst has to wait between its two presses.
    /// </summary>
    public void Enter(Stage stage, string state) => SceneLoader.Instance.StartRoutine(PlayFirst(stage));

    private static IEnumerator<Wait> PlayFirst(Stage stage)
    {
        var first = stage.Root.GetBelow<SoundListItem>()!;
        first.OnClickLoad();
        var play = first.Node.Find("PlayButton")!.Get<Button>()!;
        // The sound may still be loading when OnClickLoad returns, so the press waits until the
        // button can be used.
        yield return Wait.Until(() => play.Interactable);
        play.Press();
    }
}

/// <summary>Whether the catalogue finds what it is asked for.</summary>
public sealed class TestAddressablesSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        TestAddressablesSceneController.Load(null);
    }
}

/// <summary>Every enemy, one at a time.</summary>
public sealed class EnemyTestSample : ISample
{
    public IReadOnlyList<string> States => ["strikes"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Dialogs.New<EnemyTest>(SceneLoader.Instance.mainContentGO);
    }

    public void Enter(Stage stage, string state)
    {
        // Index 3 takes the fourth entry of the list. It is pressed before the attack button, so
        // that the enemy is chosen when the attack begins.
        stage.Root.GetBelow<EnemyTest>()!.Node.Find("Content")![3].Get<Button>()!.Press();
        stage.Root.Find("AttackButton")!.Get<Button>()!.Press();
    }
}

/// <summary>Any fighter announces any special skill.</summary>
public sealed class CutinTestSample : ISample
{
    public IReadOnlyList<string> States => ["plays"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // AfterLogin is called by hand once the login has been done.
        Dialogs.New<CutinTest>(SceneLoader.Instance.mainContentGO).AfterLogin();
    }

    public void Enter(Stage stage, string state)
    {
        // Entry 1 is the second one, so each list needs at least two. The choices have to be made
        // before the cut-in starts.
        foreach (var list in stage.Root.GetAllBelow<ChoiceList>())
            list.Choose(list.tableData[1]);
        stage.Root.GetBelow<CutinTest>()!.startCutin();
    }
}

/// <summary>A page by its address, a fade over a colour, and where objects are.</summary>
public sealed class SmallToolsSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var tools = stage.Assets.Template("templates/debug/SmallTools").Create(SceneLoader.Instance.mainContentGO);
        tools.GetBelow<DebugMenu>()!.LogCreate([tools.Find("Web")!, tools.Find("Image")!]);
    }
}
