/*
 * Climbs towers in three ways: one step begun by hand with its story, a series on auto repeat that
 * puts its stories off, and one step won by way of the world map. The first two start from
 * StandAtTheFoot, which loads a tower directly and stops on the party screen with a party chosen,
 * so that each test can pick its own button. OpenParty leads from the tower's steps to that screen
 * and serves all three.
 */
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
        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "the story");
        AwaitScene("SoloBattle");
    }

    /// <param name="isQuit">The game is to close at the end: nobody is there to read.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_story_holds_up_whoever_climbs_without_a_stop_and_he_hears_them_on_his_way_home(bool isQuit)
    {
        StandAtTheFoot();
        var steps = MasterVO.Instance.TowerMasterDic["code_tower_0001"].floors[0].steps;
        // These codes go into the loaded master data, so they must be in place before the climb
        // starts. The first step's own story before the battle makes the third.
        steps[0].after_story_code = "code_story_tower_0002_01_02";
        steps[1].after_story_code = "code_story_tower_0001_02_02";
        string[] stories = [steps[0].before_story_code, steps[0].after_story_code, steps[1].after_story_code];
        var player = App.core.playerVO;
        // An advanced player may have seen them already, and then neither the empty check on the
        // way nor the order at the end would show anything.
        player.seen_story_codes.RemoveAll(stories.Contains);

        Tap("AutoRepeatButtonGO");
        PlayUntil(() => IsShown("TowerAutoRepeatDialog(Clone)"), "the question");
        Play(1);
        if (isQuit)
            Tap("CheckButton");
        // Looked up inside the dialog, so that a button of the same name elsewhere cannot take the
        // tap.
        Tap(Stage.Root.GetBelow<TowerAutoRepeatDialog>()!.Node.Find("DecideButton")!.StagePosition);
        BattleAuto.Instance.is_auto = true;
        PlayUntil(() => App.core.currentBattleVO?.quest_code == steps[1].code, "the second step");
        // By now the first step lies behind him, with a story before and one after it, and neither
        // may count as seen.
        Assert.Empty(player.seen_story_codes.Intersect(stories));

        // No room for another weapon: the series ends.
        player.max_weapon_count = 0;
        PlayUntil(() => DialogManager.isOpenAnyDialog, "the end of the series");
        Play(1);
        Tap(isQuit ? "CancelButton" : "ConfirmButton");
        AwaitScene("Tower");
        // Where keeps the order in which they were seen, so this asks for all three, once each, in
        // the order of the climb. Hearing the second step's story before the first step's would
        // fail.
        Assert.Equal(stories, player.seen_story_codes.Where(stories.Contains));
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
        // StartButton is not tapped here, unlike in FightWithRecommendedParty: the callers go on
        // with StartButton or AutoRepeatButtonGO.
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
        PlayUntil(() => Stage.Root.GetAllBelow<WorldTowerListItem>().Any(), "the towers");
        Play(1);
        Tap(Stage.Root.GetAllBelow<WorldTowerListItem>().First(static row => row.towerMaster.code == "code_tower_0004").Node.StagePosition);
        PlayUntil(() => IsShown("EnterButton"), "its entrance");
        Play(1);
        Tap("EnterButton");
        AwaitScene("Tower");
        OpenParty();
        FightWithRecommendedParty();
        BattleAuto.Instance.is_auto = true;
        PlayUntil(() => IsShown("BattleResult"), "the result");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Tower", "the tower", meanwhile: () => Tap(Vector2.Zero));
        AwaitScene("Tower");
        PlayUntil(() => Stage.Root.GetAllBelow<TowerStep>().Any(), "its steps");
        // The fighter needs time to walk before his place is measured.
        Play(3);
        var steps = Stage.Root.GetAllBelow<TowerStep>().ToList();
        Assert.True(steps.Exists(static step => step.IsCleared));
        var walker = Stage.Root.GetBelow<TowerUnitChip>()!;
        var next = steps.Find(static step => step.IsCurrent)!;
        // He must stand level with the next step or up to 40 to its left. With the step at 300, a
        // fighter at 260 or 300 passes, and one at 259 or 301 fails.
        Assert.InRange(next.Node.StagePosition.X - walker.Node.StagePosition.X, 0, 40);

        // Seven full days cross the end of a week from whatever day the test runs on: from a
        // Wednesday they reach the next Wednesday.
        Time.Advance(TimeSpan.FromDays(7).TotalSeconds);
        PlayUntil(() => Stage.Root.GetBelow<ConfirmDialog>() != null, "the week's end");
        Play(0.5);
        Tap("ConfirmButton");
        AwaitScene("Home");
    }

    private void OpenParty()
    {
        PlayUntil(() => Stage.Root.GetAllBelow<TowerStep>().Any(), "its steps");
        Play(3);
        // The marker belongs to the current step. The wait above matters because First throws when
        // there are no steps yet.
        Tap(Stage.Root.GetAllBelow<TowerStep>().First(static step => step.IsCurrent).Node.Find("NextMarker")!.StagePosition);
        PlayUntil(() => IsShown("BattleButton"), "the step's file");
        Play(1);
        Tap("BattleButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"), "the party");
        Play(0.1);
        // The screen shows before its button answers, and LetGameChooseParty begins by tapping
        // just this one.
        PlayUntil(() => Find("RecommendButtonGO").Get<Engine.Button>()!.Answers, "its figures");
    }
}
