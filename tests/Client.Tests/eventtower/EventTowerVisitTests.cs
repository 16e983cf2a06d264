using Client.Tests.net;
using Engine;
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
        bool isIn = false;
        LogIn(() => isIn = true);
        PlayUntil(() => isIn && IsFree);
        EventStatus.Instance.GetEventState(page).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventTowerPageSceneController.Load(page, EVENT_ENTER_STATE.Top, null);
        PlayUntil(() => IsFree && IsShown("EventTowerToggle(Clone)"));
        Stage.Root.GetBelow<EventTowerToggle>()!.OnclickBanner();
        PlayUntil(() => IsFree && IsShown("EventTowerQuestInfoScreen(Clone)") && !IsShown("BlackScreen"));
        Assert.True(App.core.IsEventTowerBattle);

        // He fights for the step, and wins.
        App.core.selectedStepCode = "code_tower_step_0002_01_01";
        OnServer(records =>
            records.Of<TowerRun>(App.core.playerVO.id).Single(run => run.TowerCode == tower).CurrentStepCode = "code_tower_step_0002_01_02"
        );
        DummySceneController.Load(() => new EventTowerPageWayBack().Return(null!, isWin: true, static () => { }));
        PlayUntil(() => IsShown("Hurry"));
        PlayUntil(() => !IsShown("Hurry") && IsFree);
        Assert.Equal("2", Find("EventTowerQuestInfoScreen(Clone)").Find("StepText")!.Get<Label>()!.Text);

        SceneLoader.Instance.InvokeOnClickReturnButton();
        PlayUntil(() => IsFree && IsShown("EventTowerToggle(Clone)"));
        Assert.False(App.core.IsEventTowerBattle);
        EventTowerRankingDialog.Create(Stage.Root.GetBelow<EventTowerPageManager>()!);
        PlayUntil(() => Stage.Root.GetBelow<EventTowerRankingListItem>() != null);
    }
}
