/*
 * Checks the tower page of an event through EventTowerPageSample, which shows the page and can
 * enter a named state. Open waits until the towers are listed and only then enters the state a
 * test asks for; from there the tests call the page's own methods and play time forward. What they
 * read back comes mostly from the step screen, through Steps and Labels. Master data is shared
 * with other tests, so whoever rearranges it has to put it back.
 */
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
    /// <summary>
    /// Each row pairs an outcome with the animation it begins with and a floor label that must be
    /// on the map at the end. After "won", for example, the steps start in RISE_ANIM and "7階" is
    /// among the labels once SELECTING is reached.
    /// </summary>
    [Theory]
    [InlineData("won", State.RISE_ANIM, "7階")]
    [InlineData("floor", State.BATTLE_ANIM, "11階")]
    [InlineData("hidden boss", State.BATTLE_ANIM, "EXステージ1")]
    [InlineData("top", State.CLEARD_ANIM, "EXステージ1")]
    public void Whoever_comes_back_is_told_the_outcome_once_and_then_chooses(string outcome, State first, string stands)
    {
        Open(outcome);
        Assert.Equal(first, Steps._stepScreenState);
        // The guard must be seen once before its absence means anything: without this wait the
        // check at the end would also pass for a page that never put it up.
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

        // The change comes while the guard is still up, so the running animation is cut off and
        // must leave neither the steps nor the dark behind.
        Stage.Root.GetBelow<EventTowerPageManager>()!.ChangeTopState();
        Play(3);

        Assert.True(IsShown("EventTowerToggle(Clone)"));
        Assert.False(IsShown("BlackScreen"));
    }

    [Fact]
    public void A_boss_of_whom_nobody_knew_comes_out_of_the_dark()
    {
        Open("hidden boss");
        PlayUntil(() => Steps._stepScreenState == State.EX_DISP_ANIM, "the dark");
        // The state is reached before the boss is there. Both halves matter: hidden now, shown a
        // moment later, and with a figure below him.
        Assert.False(IsShown("BossObj"));
        PlayUntil(() => IsShown("BossObj"), "the boss");
        Assert.NotNull(Find("BossObj").GetBelow<Orvane.Util.ChipController>());
    }

    [Fact]
    public void The_map_looks_up_to_the_last_step_and_back()
    {
        Open("steps");
        PlayUntil(() => !IsShown("BlackScreen"), "the steps");
        var map = Steps.Node.Find("Map")!.Find("Content")!;
        // One call scrolls out and back. After 1.5 seconds the map is expected near -355, and 1.6
        // seconds later near 350; the tolerance of 20 allows for the frame on which the reading
        // falls.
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
        // Groups count from 0, so this is the lowest floor, whose first step is 1. The button for
        // the player's own step must then lead from there to 16.
        Steps.OnSelectedStepGroupToggle(0);
        Frame();
        Assert.Equal("1", Find("StepText", "EventTowerQuestInfoScreen(Clone)"));
        Steps.OnClickFoundCurrentButton();
        Frame();
        Assert.Equal("16", Find("StepText", "EventTowerQuestInfoScreen(Clone)"));
    }

    [Fact]
    public void Another_floor_is_chosen_once_everybody_stands_on_this_one()
    {
        Open("steps");
        PlayUntil(() => !IsShown("BlackScreen"), "the steps");
        Steps.OnSelectedStepGroupToggle(1);
        // The master of that floor has still to come.
        Steps.OnSelectedStepGroupToggle(0);
        // Neither the way back to floor 0 nor an index far beyond the floors may have an effect
        // while the steps are loading: the labels still show "11階", which belongs to floor 1.
        Steps.OnSelectedStepGroupToggle(99);
        Assert.Contains("11階", Labels);
        // When all step buttons report IsLoadEnd the lock is gone, and the same call that was
        // ignored before now brings "1階".
        PlayUntil(() => Stage.Root.GetAllBelow<EventTowerStepButton>().TrueForAll(static step => step.IsLoadEnd), "the boss");
        Steps.OnSelectedStepGroupToggle(0);
        Assert.Contains("1階", Labels);
    }

    [Fact]
    public void A_map_that_is_pulled_past_its_top_slips_from_the_hand_back_to_where_the_player_stands()
    {
        Open("steps");
        PlayUntil(() => !IsShown("BlackScreen"), "the steps");
        Play(1);
        var map = Steps.Node.Find("Map")!.Get<Engine.ScrollView>()!;
        // The map is put 355 away from its top. Twelve moves of 30 make 360, just enough to pass
        // it.
        map.Content.Position = new(0, -355);
        var hand = map.Node.StagePosition + new System.Numerics.Vector2(0, 200);
        Stage.Pointer.Down(hand);
        for (int i = 0; i < 12; i++)
        {
            Frame();
            hand.Y -= 30;
            Stage.Pointer.Move(hand);
        }
        Frame();
        // Read while the pointer is still down: the map has let go by itself and lies at 0, not
        // wherever the hand has gone.
        Assert.Equal((0f, false), (map.Content.Position.Y, map.IsDragged));
        Stage.Pointer.Up(hand);
        Frame();
    }

    /// <summary>The map has room for ten steps, and for one that nobody knew of.</summary>
    [Theory]
    [InlineData(9, "9階")]
    [InlineData(10, "10階")]
    [InlineData(11, "10階")]
    public void On_a_floor_with_more_steps_than_places_whoever_has_won_can_always_go_on(int won, string highest)
    {
        Open("steps");
        // Two steps of the upper floor are lent to the lower one, so that a run can pass the tenth
        // place. The row with 11 wins reads steps[11], so the lower floor must hold at least
        // twelve steps by then.
        var floors = MasterVO.Instance.TowerMasterDic["code_tower_0002"].floors;
        // Other tests climb the same tower.
        var (lower, upper) = (floors[0].steps, floors[1].steps);
        (floors[0].steps, floors[1].steps) = ([.. lower, .. upper[..2]], upper[2..]);
        try
        {
            GoOnFrom(won, floors[0].steps);
            Assert.Contains(highest, Labels);
            Assert.DoesNotContain("11階", Labels);
        }
        finally
        {
            (floors[0].steps, floors[1].steps) = (lower, upper);
        }
    }

    private void GoOnFrom(int won, List<TowerStepMasterVO> steps)
    {
        // won counts from 1 while the list counts from 0: with 9 won, steps[8] is the step just
        // fought for and steps[9] the one the run stands on now.
        App.core.selectedStepCode = steps[won - 1].code;
        var run = new TowerVO
        {
            tower_code = "code_tower_0002",
            current_step_code = steps[won].code,
            last_step_completed_at = "",
            units = [],
        };
        var page = Stage.Root.GetBelow<EventTowerPageManager>()!;
        // The page goes back to its towers first, so that the quest state is entered afresh and as
        // the return from a battle.
        page.ChangeTopState();
        page.ChangeQuestState(run, isBackbyBattle: true);
        PlayUntil(() => !IsShown("BlackScreen"), "the steps");
        PlayUntil(() => Steps._stepScreenState == State.SELECTING && !IsShown("TapGuard"), "his choice");
    }

    [Fact]
    public void Lines_come_one_after_the_other_where_chance_is_not_asked()
    {
        Open("over");
        var navi = Stage.Root.GetBelow<EventTowerTopNavi>()!;
        // The first line marks the start of the round, and the loop ends when it comes again.
        // Equal counts with and without duplicates show that no other line came twice in between,
        // and the list must not be empty, or a navigator with a single line would pass.
        string first = Next();
        var others = new List<string>();
        for (string line = Next(); line != first; line = Next())
            others.Add(line);
        Assert.Equal(others.Count, others.Distinct().Count());
        Assert.NotEmpty(others);

        string Next()
        {
            navi.UpdateDisplay(random: false);
            return navi.Node.Find("TalkText")!.Get<Engine.Label>()!.Text;
        }
    }

    [Fact]
    public void The_rewards_of_another_tower_can_be_chosen_once_the_list_has_come_to_the_player_s_step()
    {
        Open("rewards");
        Play(0.5);
        var tower = Stage.Root.GetBelow<EventTowerRewardTowerToggle>()!.Get<Engine.Button>()!;
        Stage.Root.GetBelow<EventTowergRewardScrollView>()!.SetPlayerPosition(5);
        // Moving the list to the player's step locks the toggle at once; a single frame later it
        // must answer again.
        Assert.False(tower.Interactable);
        Frame();
        Assert.True(tower.Interactable);
    }

    [Fact]
    public void What_the_scene_has_loaded_already_is_there_at_once()
    {
        Open("over");
        var assets = EventTowerPageAssets.Instance;
        // The second load of the same event must report itself finished without a frame being
        // played, and may not add to the loaded assets.
        int count = assets.loadedAssets.Count;
        assets.Load(MasterVO.Instance.EventMasterDic.Find("code_event_0005")!);
        Assert.Equal((true, count), (assets.isLoadFinish, assets.loadedAssets.Count));
    }

    /// <summary>
    /// Keyed by name because the theory passes only the key and looks the action up again. A new
    /// way back to the towers needs just an entry here, as WaysToTop reads the keys.
    /// </summary>
    private static readonly Dictionary<string, Action<EventTowerPageManager>> waysToTop = new()
    {
        ["a jump that leads nowhere"] = static page => page.ChangeSceneJumpState(new() { kind = 100 }),
        ["a quest's file"] = static page =>
        {
            page.ChangeState(EventTowerPageManager.State.QuestInfo);
            page.CloseQuestInfo(null);
        },
        ["a step while no tower is shown"] = static page =>
            page.ChangeQuestInfoScreen(MasterVO.Instance.TowerMasterDic["code_tower_0002"].floors[0].steps[0]),
        ["a lock of which nobody knows"] = static page => page.LockBreak(),
        ["another scene over it"] = static page =>
        {
            page.Hide();
            page.Show();
        },
        ["a way back that is no more needed"] = static page =>
        {
            page.ShowPrevButton();
            page.HidePrevButton();
            Assert.Null(SceneLoader.Instance.CurrentAction);
        },
    };

    public static TheoryData<string> WaysToTop => [.. waysToTop.Keys];

    [Theory]
    [MemberData(nameof(WaysToTop))]
    public void From_everywhere_the_page_comes_back_to_its_towers(string from)
    {
        Open("over");
        var page = Stage.Root.GetBelow<EventTowerPageManager>()!;
        waysToTop[from](page);
        PlayUntil(() => page.CurrentState == EventTowerPageManager.State.Top && IsShown("EventTowerToggle(Clone)"), "the towers");
        Assert.False(IsShown("BlackScreen"));
    }

    /// <summary>
    /// The days are counted from the end of the event: one day before it the recovery is shown, one
    /// day after it is not, though the towers themselves are still listed.
    /// </summary>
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
        // The title in the menu tells which screen is in charge. It must change when the quest
        // list opens and be back after the first return; the second return then leaves the steps
        // themselves.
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

    /// <summary>
    /// Hidden ones are found too, since a test asks whether the steps are inactive after they were
    /// left; a search among visible nodes would find nothing to ask.
    /// </summary>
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
