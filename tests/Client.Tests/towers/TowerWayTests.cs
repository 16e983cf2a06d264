/*
 * Plays runs up a tower against the local server: walls, rest, the top, a new beginning and a
 * refusal. Most tests go in through Enter, which logs in if needed and waits until the steps of
 * the tower are there. Where a run must stand at a certain place, the server's records are changed
 * and the tower is entered again, since the screens show what the client was last told. The two
 * tests of the unit lists build the list alone and fill it by hand.
 */
using System.Numerics;
using Client.Tests.net;
using Engine;
using LocalServer.Towers;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;
using Scenes.World;

namespace Client.Tests.towers;

/// <summary>A run up a tower as a player makes it, with the server behind it.</summary>
public class TowerWayTests : OnlineTest
{
    private const string tower = "code_tower_0004";

    [Fact]
    public void Walls_fall_to_those_who_give_enough_and_the_tired_rest()
    {
        Enter();
        // This changes the server's run only, which must exist by now; the second Enter brings it
        // to the screen.
        StandBefore("code_tower_step_0004_01_05", wall: 3600);
        Enter();
        var manager = Stage.Root.GetBelow<TowerManager>()!;
        manager.OnClickTowerStep();
        PlayUntil(() => Stage.Root.GetBelow<WallScreen>() != null);
        var wall = Stage.Root.GetBelow<WallScreen>()!;
        Play(0.3);
        // The strongest come first; one alone is not enough. They stay chosen if a tap misses the button.
        Choose(1);
        Tap(wall.Node.Find("DecideButton")!.StagePosition - new Vector2(0, 30));
        Play(0.5);
        wall.OnClickDecideButton();
        // A wall that still stands brings up a new screen, so the wait is for one that is not the
        // old one. The pattern with var matches null too, hence the check after it.
        PlayUntil(() => IsFree && Stage.Root.GetBelow<WallScreen>() is var again && again != null && again != wall);
        // The wall is damaged but has not fallen: at least 1 and less than the 3600 it began with.
        Assert.InRange(Run.current_wall_hp, 1, 3599);
        Assert.Equal(1, Run.units.Count(static unit => unit.hp < 1));

        Choose(6);
        Stage.Root.GetBelow<WallScreen>()!.OnClickDecideButton();
        PlayUntil(() => IsFree && Run.current_step_code == "code_tower_step_0004_02_01" && Stage.Root.GetBelow<WallScreen>() == null);
        Play(3);

        manager.OnClickReviveButton();
        PlayUntil(() => Stage.Root.GetBelow<ReviveScreen>() != null);
        Play(0.3);
        Choose(2);
        Stage.Root.GetBelow<ReviveScreen>()!.OnClickDecideButton();
        PlayUntil(() => IsFree && Stage.Root.GetBelow<ReviveScreen>() == null);
        // One was spent on the first try and six on the second, which makes seven. Two have
        // rested, so five are left.
        Assert.Equal(5, Run.units.Count(static unit => unit.hp < 1));
        manager.OnClickReviveButton();
        // The rest has been used, so another click opens no screen.
        Assert.Null(Stage.Root.GetBelow<ReviveScreen>());
    }

    [Fact]
    public void Against_a_wall_go_only_those_who_climb_today()
    {
        LogInAndWait();
        var row = MasterVO.Instance.TowerMasterDic[tower];
        // Only group 1 may climb on the day given here. The shared master row itself is changed,
        // so this must come before the list is initialized with it.
        row.groups = [new() { day = 0, groups = [1] }];
        var list = Dialogs.New<WallScreen>(SceneLoader.Instance.mainContentGO).Node.GetBelow<TowerUnitScrollView>(hiddenToo: true)!;
        var chosen = new List<UnitVO>();
        // All units get 1 hp, which is enough not to count as tired, so that only the group can
        // keep one out.
        list.Initialize(
            row,
            App.core.unitVOs.ConvertAll(static unit => new TowerUnitVO { unit_id = unit.id, hp = 1 }),
            data => chosen.Add(data.unitVO),
            forRevive: false
        );
        list.Show();
        Play(0.5);
        // There can not be more units to offer than this, so every active row is clicked.
        Choose(App.core.unitVOs.Count);
        // The check after this one would pass for an empty list as well.
        Assert.NotEmpty(chosen);
        Assert.All(chosen, static unit => Assert.Equal(1, unit.unitMaster.forceGroup));
    }

    /// <summary>The filter may be of another day.</summary>
    [Theory]
    [InlineData(true, "今夜は、だれも当てはまりません。")]
    [InlineData(false, "だれも休む必要はありません。")]
    public void An_empty_list_of_those_who_could_rest_says_why(bool isHurt, string why)
    {
        LogInAndWait();
        var unit = App.core.unitVOs[0];
        // The filter is set to a kind that the unit does not have: 11 if it is of kind 10, and 10
        // otherwise.
        FilterStatus.Instance.unit_attribute_kinds = [unit.attribute_kind == 10 ? 11 : 10];
        var entry = TowerUnitVO.ConvertFromUnitVO(unit);
        // With 1 hp he could rest but the filter hides him. Unhurt he has no need to, and then
        // that is the reason told, whatever the filter says.
        entry.hp = isHurt ? 1 : entry.hp;
        var list = Dialogs.New<ReviveScreen>().Node.GetBelow<TowerUnitScrollView>(hiddenToo: true)!;
        list.Initialize(MasterVO.Instance.TowerMasterDic[tower], [entry], static _ => { }, forRevive: true);
        list.Show();
        Assert.Equal(why, Find("NoUnitList").Get<Label>()!.Text);
    }

    [Fact]
    public void The_top_is_reached_once_a_week_and_a_free_tower_can_not_be_begun_anew()
    {
        Enter();
        OnServer(records =>
        {
            var run = records.Of<TowerRun>(App.core.playerVO.id).Single(run => run.TowerCode == tower);
            (run.CurrentStepCode, run.LastStepCompletedAt) = ("code_tower_step_0004_03_06", Server.World.Now);
        });
        Enter();
        // Nothing is left to climb.
        PlayUntil(() => Stage.Root.GetAllBelow<TowerStep>().All(static step => step.Node.Find("NextMarker", hiddenToo: false) == null));
        // The further seconds give the scene time to leave if it were going to.
        Play(6);
        Assert.Equal(SceneName.Tower, SceneLoader.Instance.currentSceneName);
        Assert.False(Stage.Root.Find("ResetButton", hiddenToo: true)!.Active);
    }

    /// <summary>Without an event of its own the slope leads to one that is open.</summary>
    [Fact]
    public void Whoever_begins_anew_stands_before_the_slope_on_an_events_page()
    {
        LogInAndWait();
        var slope = MasterVO.Instance.TowerMasterDic["code_tower_0001"];
        TowerSceneController.Load(slope, returningFromAutoRepeat: false, callback: null, isWin: false);
        PlayUntil(() => IsFree && Stage.Root.GetAllBelow<TowerStep>().Any());
        App.core.currentEventCode = "";

        Stage.Root.GetBelow<TowerManager>()!.TowerReset(slope);

        PlayUntil(() => IsShown("YomotuInfoScreen(Clone)") && SceneLoader.Instance.currentSceneName == SceneName.EventPage);
    }

    [Fact]
    public void Whoever_is_not_let_in_hears_why()
    {
        LogInAndWait();
        // The rank is lowered after the login, so it is the attempt to enter that is refused.
        OnServer(static records => records.Find<LocalServer.Players.Player>(App.core.playerVO.id)!.Rank = 1);
        TowerSceneController.Load(MasterVO.Instance.TowerMasterDic[tower], returningFromAutoRepeat: false, callback: null, isWin: false);
        PlayUntilMessage();
        Assert.Equal("この塔には、まだ入れません。", Message);
    }

    /// <summary>
    /// Looked up afresh at each use, so it follows the player's data after an answer from the
    /// server. It is null before the tower has been entered.
    /// </summary>
    private static TowerVO Run => App.core.playerVO.towers.Find(static run => run.tower_code == tower)!;

    /// <summary>
    /// If the tower is already on the stage, its manager is initialized again in place; otherwise
    /// the scene is loaded. Either way it returns only when steps are there and three more seconds
    /// have passed for what still moves.
    /// </summary>
    private void Enter()
    {
        if (App.core.playerVO is null || App.core.unitVOs.Count == 0)
        {
            LogInAndWait();
        }
        if (Stage.Root.GetBelow<TowerManager>() is var manager && manager != null)
            manager.Initialize(MasterVO.Instance.TowerMasterDic[tower], false, false, isWin: false);
        else
            TowerSceneController.Load(
                MasterVO.Instance.TowerMasterDic[tower],
                returningFromAutoRepeat: false,
                callback: null,
                isWin: false
            );
        PlayUntil(() => IsFree && Stage.Root.GetAllBelow<TowerStep>().Any());
        Play(3);
    }

    private void StandBefore(string step, int wall) =>
        OnServer(records =>
        {
            var run = records.Of<TowerRun>(App.core.playerVO.id).Single(run => run.TowerCode == tower);
            (run.CurrentStepCode, run.CurrentWallHp) = (step, wall);
        });

    /// <summary>
    /// Clicks the first rows that are active, in the order of the list. With fewer rows than asked
    /// for it clicks those and does not fail. The rows are copied to a list first, since a click
    /// may change the tree that is being searched.
    /// </summary>
    private void Choose(int count)
    {
        foreach (
            var row in Stage.Root.GetAllBelow<IntegrationUnitListItem>().Where(static row => row.Node.ActiveInTree).Take(count).ToList()
        )
            row.OnClick();
        Frame(0.02);
    }
}
