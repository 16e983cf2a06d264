using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Scenes.EventTower;
using Scenes.Home;
using State = Scenes.EventTower.EventTowerStepScreen.StepScreenState;

namespace Client.Tests.eventtower;

/// <summary>What the steps of an event's tower tell, without a server.</summary>
public class EventTowerPageTests : GameTest
{
    [Theory]
    [InlineData("won", State.RISE_ANIM, "7階")]
    [InlineData("floor", State.BATTLE_ANIM, "11階")]
    [InlineData("hidden boss", State.BATTLE_ANIM, "EXステージ1")]
    [InlineData("top", State.CLEARD_ANIM, "EXステージ1")]
    public void Whoever_comes_back_is_told_the_outcome_once_and_then_chooses(string outcome, State first, string stands)
    {
        Open(outcome);
        Assert.Equal(first, Steps._stepScreenState);
        PlayUntil(() => IsShown("TapGuard"), "its beginning");

        PlayUntil(() => Steps._stepScreenState == State.SELECTING, "its end");

        Assert.False(IsShown("TapGuard"));
        Assert.Contains(Labels, label => label == stands);
    }

    [Fact]
    public void Whoever_leaves_while_something_is_told_finds_the_towers()
    {
        Open("floor");
        PlayUntil(() => IsShown("TapGuard"), "its beginning");

        Stage.Root.GetBelow<EventTowerPageManager>()!.ChangeTopState();
        Play(3);

        Assert.True(IsShown("EventTowerToggle(Clone)"));
        Assert.False(IsShown("BlackScreen"));
    }

    [Fact]
    public void The_map_looks_up_to_the_last_step_and_back()
    {
        Open("steps");
        PlayUntil(() => !IsShown("BlackScreen"), "the steps");
        var map = Steps.Node.Find("Map")!.Find("Content")!;
        Steps.Node.GetBelow<EventTowerStepAnimation>()!.StartScrollAnim(map);
        Play(1.5);
        Assert.Equal(-355, map.Position.Y, tolerance: 20f);
        Play(1.6);
        Assert.Equal(350, map.Position.Y, tolerance: 20f);
    }

    [Fact]
    public void A_floor_tells_of_its_first_step_and_the_player_s_own_of_his_step()
    {
        Open("upper steps");
        PlayUntil(() => !IsShown("BlackScreen"), "the steps");
        Steps.OnSelectedStepGroupToggle(0);
        Frame();
        Assert.Equal("1", Find("StepText", "EventTowerQuestInfoScreen(Clone)"));
        Steps.OnClickFoundCurrentButton();
        Frame();
        Assert.Equal("16", Find("StepText", "EventTowerQuestInfoScreen(Clone)"));
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(1, false)]
    public void Once_the_towers_are_closed_nobody_waits_there_for_his_recovery(int daysAfter, bool waits)
    {
        SampleGame.LogIn();
        var towers = MasterVO.Instance.EventMasterDic.Find("code_event_0005")!;
        ServerConfig.Instance.SetServerTime($"{towers.endAt.AddDays(daysAfter):yyyy/MM/dd HH:mm:ss}");
        new EventTowerPageSample().Show(Stage);
        PlayUntil(() => IsShown("EventTowerToggle(Clone)"), "the towers");
        Assert.Equal(waits, IsShown("Recovery"));
    }

    /// <summary>Nothing of them hangs in the way of what the keys open.</summary>
    [Fact]
    public void What_the_keys_open_lies_over_the_steps_and_leads_back_to_them()
    {
        Open("upper steps");
        PlayUntil(() => !IsShown("BlackScreen"), "the steps");
        const string title = "イベント";
        Assert.Equal(title, SceneLoader.Instance.globalMenu.GetTitleText());

        QuestListScreen.Show();
        Play(0.5);
        Assert.NotEqual(title, SceneLoader.Instance.globalMenu.GetTitleText());
        SceneLoader.Instance.InvokeOnClickReturnButton();
        Play(0.5);

        Assert.Equal((true, title), (Steps.Node.ActiveInTree, SceneLoader.Instance.globalMenu.GetTitleText()));
        SceneLoader.Instance.InvokeOnClickReturnButton();
        Play(0.5);
        Assert.False(Steps.Node.ActiveInTree);
    }

    private EventTowerStepScreen Steps => Stage.Root.GetBelow<EventTowerStepScreen>(hiddenToo: true)!;

    private IEnumerable<string> Labels =>
        Stage.Root.GetAllBelow<EventTowerStepButton>().Select(static button => button.Node.Find("StepText")!.Get<Engine.Label>()!.Text);

    private string Find(string label, string within) => Find(within).Find(label)!.Get<Engine.Label>()!.Text;

    private void Open(string state)
    {
        var sample = new EventTowerPageSample();
        sample.Show(Stage);
        PlayUntil(() => IsShown("EventTowerToggle(Clone)"), "the towers");
        sample.Enter(Stage, state);
    }
}
