/*
 * Runs the tower page against the local server, so that requests, records and faults are real.
 * OpenPage logs in, marks the tutorial as seen and loads the page; the tests go on by tapping the
 * banner or by calling the proxies. Where something should have happened on the server, its
 * records are changed directly and the client has to find out by itself.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Requests;
using LocalServer.Towers;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventTower;

namespace Client.Tests.eventtower;

/// <summary>A visit to an event's towers with the server behind it.</summary>
public class EventTowerVisitTests : OnlineTest
{
    private const string page = "code_event_0005";
    private const string tower = "code_tower_0002";

    [Fact]
    public void Who_comes_back_from_a_battle_finds_his_tower_hears_what_has_come_of_it_and_sees_who_is_ahead()
    {
        OpenPage();
        PlayUntil(() => IsFree && IsShown("EventTowerToggle(Clone)"));
        Stage.Root.GetBelow<EventTowerToggle>()!.OnclickBanner();
        PlayUntil(() => IsFree && IsShown("EventTowerQuestInfoScreen(Clone)") && !IsShown("BlackScreen"));
        Assert.True(App.core.IsEventTowerBattle);

        // He fights for the step, and wins.
        App.core.selectedStepCode = "code_tower_step_0002_01_01";
        // No battle is played. The client still has step 01 selected while the server's run
        // already stands at 02, and the way back is told of a win; the page must then show step 2.
        OnServer(records =>
            records.Of<TowerRun>(App.core.playerVO.id).Single(run => run.TowerCode == tower).CurrentStepCode = "code_tower_step_0002_01_02"
        );
        DummySceneController.Load(() => new EventTowerPageWayBack().Return(null!, isWin: true, static () => { }));
        // The guard has to be seen before it is waited away, or the outcome might not have begun
        // yet when the step is read.
        PlayUntil(() => IsShown("TapGuard"));
        PlayUntil(() => !IsShown("TapGuard") && IsFree);
        Assert.Equal("2", Find("EventTowerQuestInfoScreen(Clone)").Find("StepText")!.Get<Label>()!.Text);

        SceneLoader.Instance.InvokeOnClickReturnButton();
        PlayUntil(() => IsFree && IsShown("EventTowerToggle(Clone)"));
        Assert.False(App.core.IsEventTowerBattle);
        EventTowerRankingDialog.Create(Stage.Root.GetBelow<EventTowerPageManager>()!);
        PlayUntil(() => Stage.Root.GetBelow<EventTowerRankingListItem>() != null);
    }

    [Fact]
    public void Whoever_is_well_stays_so_whatever_he_puts_on_before_his_battle()
    {
        LogInAndWait();
        var armed = App.core.unitVOs.First(static unit => unit.weaponVOs.Count > 0);
        int player = App.core.playerVO.id;
        Await(Call.Act(Server.World, call =>
            {
                call.Become(call.Records.Find<LocalServer.Players.Player>(player)!);
                var climb = new Climb(call, tower);
                // The run is prepared on the server before the client enters: rested just now, and
                // with the armed unit looked up in it.
                climb.Run.RestedAt = call.Now;
                climb.Of(call.Records.Find<LocalServer.Units.Unit>(armed.id)!);
            }));
        TowerVO? run = null;
        App.proxy.towerProxy.EnterTower(tower, 0, entered => run = entered);
        PlayUntil(() => run is not null && IsFree);
        int full = armed.statusVO.hp;

        bool isOff = false;
        var weapon = armed.weaponVOs[0];
        App.proxy.weaponProxy.UnEquip(weapon, armed, weapon.position, () => isOff = true);
        PlayUntil(() => isOff && IsFree);

        // These two keep the last check from passing for nothing: taking the weapon off must
        // really change the unit's hp, and the unit must belong to the run.
        Assert.NotEqual(full, armed.statusVO.hp);
        Assert.Contains(run!.units, climber => climber.unit_id == armed.id);
        Assert.False(run.IsDamegedChara);
    }

    [Theory]
    [InlineData("towers/spiral_towers", false)]
    [InlineData("towers/code_tower_0002", true)]
    [InlineData("stories/code_story_event_0005_01", true)]
    public void Whatever_the_server_does_not_tell_the_page_comes_out_of_the_dark(string asked, bool isAskedByTap)
    {
        // The spiral towers are asked for while the page opens, so that fault has to be planned
        // beforehand. The other two are planned once the towers are up, and the tap that sends the
        // request follows: the banner for a tower, the story button for a story.
        var fault = new PlannedFault(asked, Fault.NoStatus);
        if (!isAskedByTap)
            Server.Faults.Plan(fault);
        OpenPage();
        if (isAskedByTap)
        {
            PlayUntil(() => IsFree && IsShown("EventTowerToggle(Clone)"));
            Server.Faults.Plan(fault);
            if (asked.StartsWith("towers", StringComparison.Ordinal))
                Stage.Root.GetBelow<EventTowerToggle>()!.OnclickBanner();
            else
                Stage.Root.GetBelow<EventTowerPageTop>()!.OnclickStoryButton();
        }
        PlayUntilMessage();
        Assert.Contains("不明な", Message);
        Expect("[AppLoader] : Unknown STATUS");
        Tap("ConfirmButton");
        PlayUntil(() => IsFree && IsShown("EventTowerToggle(Clone)") && !IsShown("BlackScreen"));
    }

    private void OpenPage()
    {
        LogInAndWait();
        // This needs the login before it and has to precede the load, so that the page opens with
        // its tutorial already seen.
        EventStatus.Instance.GetEventState(page).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventTowerPageSceneController.Load(page, EVENT_ENTER_STATE.Top, null);
    }
}
