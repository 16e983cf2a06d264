using System.Numerics;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.ways;

public class TowerWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Its_story_is_told_at_the_foot_of_the_slope()
    {
        StandAtTheFoot();
        Tap("StartButton");
        Await("the story", static () => StoryManager.Instance.IsStoryPlaying);
        AwaitScene("SoloBattle");
    }

    [Fact]
    public void Whoever_climbs_without_a_stop_hears_the_stories_too()
    {
        StandAtTheFoot();
        var step = MasterVO.Instance.TowerMasterDic["code_tower_0001"].floors[0].steps[0];
        step.after_story_code = "code_story_tower_0001_02_02";

        Tap("AutoRepeatButtonGO");
        Await("the question", () => IsShown("TowerAutoRepeatDialog(Clone)"));
        Play(1);
        Tap(Stage.Root.GetBelow<TowerAutoRepeatDialog>()!.Node.Find("DecideButton")!.StagePosition);

        Await("the story", static () => StoryManager.Instance.IsStoryPlaying);
        AwaitScene("SoloBattle");
        BattleAuto.Instance.is_auto = true;
        Await("the story that follows", static () => StoryManager.Instance.IsStoryPlaying);
        Await("the next step", () => App.core.currentBattleVO!.quest_code != step.code, meanwhile: () => PassBy());
    }

    /// <summary>With a party that is ready to climb.</summary>
    private void StandAtTheFoot()
    {
        Enter(Place.Home);
        TowerSceneController.Load(
            MasterVO.Instance.TowerMasterDic["code_tower_0001"],
            returningFromAutoRepeat: false,
            callback: null,
            isWin: false
        );
        AwaitScene("Tower");
        OpenParty();
        LetGameChooseParty();
    }

    [Fact]
    public void A_step_is_won_and_the_fighter_walks_to_the_next()
    {
        Enter(Place.Home);
        Tap("WorldButton");
        AwaitScene("World");
        Tap(
            Stage
                .Root.GetAllBelow<WorldAreaSymbol>()
                .First(static symbol => symbol.areaMasterVO.kind == (int)AreaMasterVO.Kinds.Tower)
                .Node.StagePosition
        );
        Await("the towers", () => Stage.Root.GetAllBelow<WorldTowerListItem>().Any());
        Play(1);
        Tap(Stage.Root.GetAllBelow<WorldTowerListItem>().First(static row => row.towerMaster.code == "code_tower_0004").Node.StagePosition);
        Await("its entrance", () => IsShown("EnterButton"));
        Play(1);
        Tap("EnterButton");
        AwaitScene("Tower");
        OpenParty();
        FightWithRecommendedParty();
        BattleAuto.Instance.is_auto = true;
        Await("the result", () => IsShown("BattleResult"));
        Await("the tower", () => SceneLoader.Instance.currentSceneName == "Tower", meanwhile: () => Tap(Vector2.Zero));
        AwaitScene("Tower");
        Await("its steps", () => Stage.Root.GetAllBelow<TowerStep>().Any());
        Play(3);
        var steps = Stage.Root.GetAllBelow<TowerStep>().ToList();
        Assert.True(steps.Exists(static step => step.IsCleared));
        var walker = Stage.Root.GetBelow<TowerUnitChip>()!;
        var next = steps.Find(static step => step.IsCurrent)!;
        Assert.InRange(next.Node.StagePosition.X - walker.Node.StagePosition.X, 0, 40);

        Time.Advance(TimeSpan.FromDays(7).TotalSeconds);
        Await("the week's end", () => Stage.Root.GetBelow<ConfirmDialog>() != null);
        Play(0.5);
        Tap("ConfirmButton");
        AwaitScene("Home");
    }

    private void OpenParty()
    {
        Await("its steps", () => Stage.Root.GetAllBelow<TowerStep>().Any());
        Play(3);
        Tap(Stage.Root.GetAllBelow<TowerStep>().First(static step => step.IsCurrent).Node.Find("NextMarker")!.StagePosition);
        Await("the step's file", () => IsShown("BattleButton"));
        Play(1);
        Tap("BattleButton");
        Await("the party", () => IsShown("PartyEditScreen(Clone)"));
        Play(0.1);
        Await("its figures", () => Find("RecommendButtonGO").Get<Engine.Button>()!.Answers);
    }
}
