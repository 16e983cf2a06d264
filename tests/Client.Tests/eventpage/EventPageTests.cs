/*
 * Plays the event page offline, with sample data, a movable clock and master rows packed for the
 * day. A test usually moves the clock, reads rows with TakeRows, marks story and help as known
 * with Know, and loads the page with Open, which returns once a new page stands in its Top state.
 * From there it presses buttons or changes the page's state and reads what is shown. App.core,
 * MasterVO.Instance and EventStatus.Instance carry the state between these steps, so their order
 * matters: the clock before the rows, and both before the page.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Rules.Masters;
using Scenes.EventPage;
using Scenes.World;
using State = Scenes.EventPage.EventPageManager.State;

namespace Client.Tests.eventpage;

/// <summary>The page of events as their rows make it, without a server.</summary>
public class EventPageTests : GameTest
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so each begins with its own login. The login
    /// comes first because the next line writes to the player it provides.
    /// </summary>
    public EventPageTests()
    {
        SampleGame.LogIn();
        App.core.playerVO.clan_code = "code_clan_0001";
    }

    [Fact]
    public void A_round_is_played_from_opening_to_closing_and_each_page_opens_in_each_state()
    {
        // Holds one entry such as "大返却祭 2" for each state already visited. Add returns false for a
        // repeat, so the slow OpenAll runs once per state, and the final comparison shows that
        // none was missed.
        var seen = new SortedSet<string>();
        // Clients take new rows with each login: here it is one in each half of the round.
        foreach (var (from, to) in new[] { (round, round.AddDays(20)), (round.AddDays(20), round.AddDays(38)) })
        {
            // The rows are packed for the current time, so the clock has to move before they are
            // read.
            MoveTo(from);
            TakeRows();
            // Pairs each event with the seconds just after its parts begin and after it ends: a
            // part that begins at 04:00:00 is visited at 04:00:01. The filter below is half open,
            // so a moment on the border between the halves belongs to the second alone.
            var moments = MasterVO
                .Instance.event_masters.Where(HasPage)
                .SelectMany(static vo => Moments(vo).Select(moment => (vo, moment)));
            foreach (
                var (vo, moment) in moments
                    .Where(entry => from <= entry.moment && entry.moment < to)
                    .OrderBy(static entry => entry.moment)
                    .ToList()
            )
            {
                // Playing the pages moves time on as well, and events may share a moment. The
                // clock is therefore only ever pushed forward here, never back.
                if (moment > App.Now)
                    MoveTo(moment);
                Know(vo);
                Open(vo.code);
                if (seen.Add($"{vo.name} {(vo.isClose ? "終" : vo.currentSectionMasterVO!.section_number)}"))
                    OpenAll();
            }
        }
        // Ordinal order puts the digits before 終, so the end of an event stands after its numbered
        // parts.
        Assert.Equal(
            [
                "うるう日の落としもの 3",
                "うるう日の落としもの 終",
                "同盟大そうじ 1",
                "同盟大そうじ 2",
                "同盟大そうじ 3",
                "同盟大そうじ 終",
                "大返却祭 1",
                "大返却祭 2",
                "大返却祭 3",
                "大返却祭 終",
            ],
            seen.Order(StringComparer.Ordinal)
        );
    }

    [Fact]
    public void A_quest_that_opens_the_next_part_breaks_its_lock_before_the_list_comes()
    {
        const string first = "code_quest_event_0001_01";
        var vo = MasterVO.Instance.EventMasterDic.Find("code_event_0001")!;
        Know(vo);
        // With 1 as the last lock shown and the first quest won, the step from 1 to 2 is still
        // due. The ground must play "1~2" and come to rest in "Loop_02".
        EventStatus.Instance.GetEventState(vo.code).quest_new_lock_open_anim_num = 1;
        App.core.playerVO.quests.Add(new() { quest_code = first, reward_received_at = "2026/04/01 03:00:00" });
        (App.core.currentEventQuestCode, App.core.currentEventAreaCode) = (first, "code_area_event_0001");

        // Asks for the quest list, but the lock that is due goes first and leaves the page at Top.
        EventPageSceneController.Load(vo.code, EVENT_ENTER_STATE.Quest, null);
        PlayUntil(() => Ground == "1~2", "the lock");
        PlayUntil(() => Page.CurrentState == State.Top, "the page");
        Assert.Equal("Loop_02", Ground);

        SceneLoader.Instance.ReturnActionPlay();
        PlayUntil(() => Page == null, "another place");
        // The very same call as before now leads straight to the list, as the lock has already
        // been broken.
        EventPageSceneController.Load(vo.code, EVENT_ENTER_STATE.Quest, null);
        PlayUntil(() => Page != null && Page.CurrentState == State.Quest, "the list");
    }

    [Fact]
    public void The_lock_of_a_part_that_was_earned_before_its_day_breaks_on_that_day()
    {
        const string code = "code_event_0001";
        MoveTo(round);
        TakeRows();
        var vo = MasterVO.Instance.EventMasterDic.Find(code)!;
        // Both quests are won long before the third part begins, so only the date still holds its
        // lock.
        foreach (string won in (string[])["code_quest_event_0001_01", "code_quest_event_0001_02"])
            App.core.playerVO.quests.Add(new() { quest_code = won });
        var last = vo.section_masters.MaxBy(static section => section.section_number)!;
        // An hour too early the counter must stop at 2, although the quests for the next step are
        // won.
        MoveTo(last.beginningAt.AddHours(-1));
        Know(vo);
        Open(code);
        Play(5);
        Assert.Equal(2, EventStatus.Instance.GetEventState(code).quest_new_lock_open_anim_num);

        // The rows stay the same; only the clock passes the beginning. Know is repeated because
        // the current story may be another one by now.
        MoveTo(last.beginningAt.AddHours(1));
        Know(vo);
        Open(code);

        // A door does not answer while its lock breaks. Seeing it refuse first and answer later
        // proves that the animation ran now and came to its end.
        PlayUntil(() => !Door().Get<Button>()!.Interactable, "its lock");
        Play(5);
        Assert.True(Door().Get<Button>()!.Interactable);

        // Looked up at each call, because Open replaces the page and its buttons.
        Node Door() => Find("QuestButton3");
    }

    [Fact]
    public void Once_an_event_is_over_its_page_still_shows_its_own_help_rewards_and_raids()
    {
        const string code = "code_event_0001";
        MoveTo(round);
        TakeRows();
        var vo = MasterVO.Instance.EventMasterDic.Find(code)!;
        MoveTo(vo.endAt.AddDays(2));
        // Makes sure that another event is running. Without it the checks below could not tell the
        // page's own help, rewards and raids from those of the open event.
        Assert.True(MasterVO.Instance.event_masters.Exists(static row => row is { code: "code_event_0003", isOpen: true }));
        Know(vo);
        Open(code);

        Assert.Equal((4, true), (vo.tutorialPageCount, vo.isIncludeItemEvent));
        Assert.NotEmpty(vo.totalPointRewardMasters);
        Page.ChangeRaidState();
        PlayUntil(() => Stage.Root.GetBelow<WorldQuestListItem>() != null, "the raids");
        Assert.Equal(
            ["code_quest_raid_event_0001"],
            Stage.Root.GetAllBelow<WorldQuestListItem>().Select(static row => row.questMaster.code)
        );

        // The slope is there for everybody, event or not.
        Page.ChangeTopState();
        Play(0.5);
        var slope = Stage.Root.GetBelow<EventPageTopTowerButton>()!;
        // The button is locked, yet pressing it still brings up its information screen.
        Assert.True(slope.Node.Find("LockGO")!.Active);
        slope.OnClickButton();
        Play(0.5);
        Assert.True(IsShown("YomotuInfoScreen(Clone)"));
    }

    /// <summary>
    /// Kind 0 shows the button locked in full colour, 1 shows it locked and grey, and 2 hides it
    /// altogether.
    /// </summary>
    [Theory]
    [InlineData(0, true, false, true)]
    [InlineData(1, true, true, true)]
    [InlineData(2, false, false, false)]
    public void What_is_not_open_yet_looks_as_its_row_says(int viewKind, bool isShown, bool isGrey, bool isLocked)
    {
        TakeRows();
        var vo = MasterVO.Instance.EventMasterDic.Find("code_event_0001")!;
        // The row must be changed after TakeRows, which would replace it, and before Open, which
        // builds the button from it.
        var row = vo.section_masters.SelectMany(static section => section.button_masters).First(static button => button.isRaidButton);
        (row.view_kind, row.beginning_at) = (viewKind, "2026/04/03 04:00:00");
        Know(vo);
        Open(vo.code);

        // Hidden buttons are included because kind 2 leaves the button in the tree, only inactive.
        // Those below "Kinds" are left out, or Single would find more than one.
        var button = Stage
            .Root.GetAllBelow<EventPageTopRaidButton>(hiddenToo: true)
            .Single(static button => button.Node.Parent!.Name != "Kinds");
        Assert.Equal(isShown, button.Node.ActiveInTree);
        Assert.Equal(isGrey, button.Get<Button>()!.Face!.Colour != Colour.White);
        // Only a visible lock counts, so for the hidden button the search finds nothing.
        Assert.Equal(isLocked, button.Node.Find("LockGO", hiddenToo: false) != null);
        if (!isShown)
            return;
        button.OnClickButton();
        // The day in the refusal comes from the beginning set above: 2026/04/03 becomes 04/03.
        Assert.Equal("レイドクエストは04/03から開催されます", Find("MainText").Get<Label>()!.Text);
    }

    /// <summary>
    /// Rewards lie at 100, 200 and 300, and from there at every further 100. So 150 points lack 50
    /// to 200, 250 lack 50 to 300, exactly 300 lack 100 to 400, and 450 lack 50 to 500.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(150, 50)]
    [InlineData(250, 50)]
    [InlineData(300, 100)]
    [InlineData(450, 50)]
    public void The_list_tells_how_much_the_next_reward_takes(int gathered, int missing)
    {
        var vo = MasterVO.Instance.EventMasterDic.Find("code_event_0001")!;
        TakeRows();
        var rewards = MasterVO.Instance.event_section_reward_masters;
        // Serves as a pattern for section code and items. The reference outlives the clearing of
        // the list.
        var row = rewards.Find(reward => reward.event_section_code == vo.section_masters[0].code)!;
        rewards.Clear();
        // The second number is the repeat distance: zero makes a single reward of kind 1, anything
        // else a repeating one of kind 10.
        rewards.AddRange(
            new[] { (100, 0), (200, 0), (300, 100) }.Select(reward => new EventSectionRewardMasterVO
            {
                event_section_code = row.event_section_code,
                reward_kind = reward.Item2 == 0 ? 1 : 10,
                total_point = reward.Item1,
                repeat_point = reward.Item2,
                items = row.items,
            })
        );
        // Points are held as a number of the event's point item, so the total is set through the
        // player's items.
        App.core.eventItemVOs =
        [
            new()
            {
                event_code = vo.code,
                item_code = vo.pointItem!.code,
                num = gathered,
            },
        ];
        Know(vo);
        Open(vo.code);

        Page.ChangeRaidState();

        Assert.Equal($"{missing}", Find("NextPointText").Get<Label>()!.Text);
    }

    [Fact]
    public void An_event_that_comes_round_again_is_new_again()
    {
        const string code = "code_event_0001";
        // Sets the marks of a player who has seen film and help and has no new raids, so that the
        // new round has something to undo.
        var seen = EventStatus.Instance.GetEventState(code);
        (seen.movie_view_flg_num, seen.tutorial_view_flg_num, seen.raid_new_flg) = (2, 2, false);
        EventStatus.Instance.Save();
        // As long as the round lasts, asking again gives the same object and with it the marks
        // just set.
        Assert.Same(seen, EventStatus.Instance.GetEventState(code));

        MoveTo(round);
        TakeRows();

        // A new round resets the film and the raid mark, but help that was read stays read. That
        // the film is known from before is kept apart in knows_film.
        seen = EventStatus.Instance.GetEventState(code);
        Assert.Equal((0, 2, true), (seen.movie_view_flg_num, seen.tutorial_view_flg_num, seen.raid_new_flg));
        Assert.True(seen.knows_film);
    }

    [Fact]
    public void A_door_whose_lock_breaks_while_the_page_is_shown_anew_opens_all_the_same()
    {
        var vo = MasterVO.Instance.EventMasterDic.Find("code_event_0001")!;
        Know(vo);
        Open(vo.code);
        // Refresh has to fall into the middle of the animation, so the test first waits for a door
        // that does not answer.
        PlayUntil(() => Doors().Exists(static door => !door.Interactable), "a lock that breaks");

        Page.Refresh();
        Play(5);

        Assert.All(Doors(), static door => Assert.True(door.Interactable));

        // Reads the doors at each call, so the check after Refresh sees those that stand there
        // then.
        List<Button> Doors() => Stage.Root.GetAllBelow<EventPageTopButtonBase>().ConvertAll(static door => door.Get<Button>()!);
    }

    /// <summary>As a mission does that leads to the raids.</summary>
    [Fact]
    public void A_window_opens_after_the_last_one_has_gone_without_a_word()
    {
        var vo = MasterVO.Instance.EventMasterDic.Find("code_event_0001")!;
        Know(vo);
        Open(vo.code);
        Page.ShowTutorialPopup();
        Play(0.5);
        // Removes the window without closing it, so nothing tells the page that it has gone. The
        // next one must open all the same.
        DialogManager.DestroyChildObjects();
        Play(0.5);

        Page.ShowTutorialPopup();

        PlayUntil(
            () => DialogManager.isOpenAnyDialog && DialogManager.instance.Node.GetBelow<DialogBase>()!.mode == DialogBase.Mode.Opened,
            "the window"
        );
        DialogManager.Close();
        PlayUntil(() => Page.CurrentState == State.Top, "the way back");
    }

    [Fact]
    public void Whoever_has_looked_at_a_raid_comes_back_over_the_list_to_the_first_view()
    {
        var vo = MasterVO.Instance.EventMasterDic.Find("code_event_0001")!;
        Know(vo);
        Open(vo.code);
        Page.ChangeRaidState();
        Page.ChangeQuestInfoState("code_quest_raid_event_0001");
        PlayUntil(() => IsShown("RaidQuestInfoScreen(Clone)"), "the raid");

        // Each return takes one step back: from the raid to the list, which is there at once, and
        // then to the first view, which is waited for.
        SceneLoader.Instance.InvokeOnClickReturnButton();
        Assert.Equal(State.Raid, Page.CurrentState);
        SceneLoader.Instance.InvokeOnClickReturnButton();

        PlayUntil(() => Page != null && Page.CurrentState == State.Top, "the first view");
    }

    /// <summary>When the first events of a round open.</summary>
    private static readonly DateTime round = new(2026, 5, 5, 4, 0, 0);

    /// <summary>
    /// Searched at each read, so it follows a reload. It is null while no page stands; the mark at
    /// the end only quiets the compiler.
    /// </summary>
    private EventPageManager Page => Stage.Root.GetBelow<EventPageManager>()!;

    /// <summary>How the event's place behind the page looks.</summary>
    private string Ground => Page == null || Page.questButtonParent == null ? "" : Page.questButtonParent.Parent!.Get<Animator>()!.State;

    /// <summary>
    /// The moment is read with an offset of zero. A DateTime of local kind would throw here
    /// wherever the local offset differs.
    /// </summary>
    private void MoveTo(DateTime moment) => Time.Set(new DateTimeOffset(moment, TimeSpan.Zero));

    /// <summary>As a client has them that logs in on this day.</summary>
    private static void TakeRows()
    {
        // Packs the rows for App.Now, so MoveTo belongs before this. Rows fetched earlier belong
        // to the former set; look them up again to change or check the new ones.
        var rows = RecordBinder.Read<MasterVO>(MasterPacker.Pack(Path.Combine(ContentFolders.Content, "master"), App.Now));
        MasterAsset.Instance = new MasterAsset { masterVO = rows };
        rows.Initialize();
    }

    /// <summary>Teams are told by the server alone, and two kinds of events have pages of their own.</summary>
    private static bool HasPage(EventMasterVO vo) => vo.code is "code_event_0001" or "code_event_0002" or "code_event_0006";

    /// <summary>Just after something has opened or closed.</summary>
    private static IEnumerable<DateTime> Moments(EventMasterVO vo) =>
        vo
            .section_masters.Select(static section => section.beginningAt)
            .Append(vo.endAt)
            .Distinct()
            .Order()
            .Select(static moment => moment.AddSeconds(1))
            .Where(moment => vo.beginningAt <= moment && moment <= vo.closeAt);

    /// <summary>Its story and its help have been told.</summary>
    private static void Know(EventMasterVO vo)
    {
        // The current story can change as time passes, so this is called again after the clock has
        // moved on.
        App.core.playerVO.seen_story_codes.Add(vo.currentStoryCode);
        EventStatus.Instance.GetEventState(vo.code).tutorial_view_flg_num = 2;
    }

    private void Open(string code)
    {
        // The old page may still stand at Top. Comparing with it keeps the wait from ending before
        // the new page has come. Without Know, story or help would come in between.
        var before = Page;
        EventPageSceneController.Load(code, EVENT_ENTER_STATE.Top, null);
        PlayUntil(
            () => Page is var page && page != null && page != before && page.CurrentState == State.Top && IsShown("Front"),
            "the page"
        );
    }

    /// <summary>What needs no server: lists, the help, and refusals.</summary>
    private void OpenAll()
    {
        // The buttons are read once, so each round must lead back to the same page for the next
        // one to be pressed.
        var buttons = Stage.Root.GetAllBelow<EventPageTopButtonBase>();
        foreach (
            var button in buttons.Where(static button =>
                button
                    is EventPageTopQuestButton
                        or EventPageTopRaidButton
                        or EventPageTopStoryLookingBackButton
                        or EventPageTopTutorialButton
            )
        )
        {
            button.OnClickButton();
            Assert.NotEqual(State.Top, Page.CurrentState);
            // Some buttons open a window, others change the view. A window may be closed only when
            // it is fully open; a confirmation needs its own button, any other is closed directly.
            if (Page.CurrentState == State.PopupWindow)
            {
                var window = DialogManager.instance.Node.GetBelow<DialogBase>()!;
                PlayUntil(() => window.mode == DialogBase.Mode.Opened, "the window");
                Play(0.6);
                if (window is ConfirmDialog)
                    Tap("ConfirmButton");
                else
                    window.Close();
            }
            else
                SceneLoader.Instance.InvokeOnClickReturnButton();
            PlayUntil(() => Page.CurrentState == State.Top, "the way back");
        }
    }
}
