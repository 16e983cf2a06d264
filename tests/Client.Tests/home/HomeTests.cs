/*
 * Plays home with a sample game and no server of its own: the figure who waits there, his room and
 * words, the order of greetings, and the buttons that come and go. Most of the arranging is done
 * on App.core, MasterVO and EventStatus before OpenHome or HomeSceneController loads the scene,
 * because home decides on its greetings from them. Time passes through Play and PlayUntil. The
 * master rows are shared with other tests, so a test that changes one has to put it back or have
 * the rows forgotten.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.Home;
using Scenes.Shared;

namespace Client.Tests.home;

public class HomeTests : GameTest
{
    [Fact]
    public void Who_waits_at_home_answers_when_he_is_tapped()
    {
        SampleGame.LogIn();
        OpenHome();
        // Whatever he says on arrival is over by then, so a message seen later is the answer to
        // the tap.
        Play(6);
        Assert.False(IsShown("Message"));

        Tap("TapAreaFace");

        PlayUntil(() => IsShown("Message"), "an answer");
    }

    /// <summary>Many tap the word rather than the small picture over it.</summary>
    [Fact]
    public void The_word_below_a_door_is_part_of_it()
    {
        SampleGame.LogIn();
        OpenHome();
        Play(6);
        foreach (string name in new[] { "PresentBoxButton", "RoomButton", "InventoryButton", "BattlePassButton" })
        {
            var door = Find(name);
            var word = door.Find("Word")!;
            // Tests a point 12 units to the right of the word's middle. What is hit there must lie
            // within the door, or the tap would go elsewhere.
            Assert.True(door.Holds(Stage.HitTest(word.StagePosition + new Vector2(12, 0))), name);
        }
    }

    [Fact]
    public void Words_at_home_go_with_the_voice_unless_they_are_told_to_stay()
    {
        SampleGame.LogIn();
        OpenHome();
        Play(6);
        var fighter = Stage.Root.GetBelow<HomeFaceSceneGroup>()!;
        // The first words are cut off from their voice, and are still there after 20 seconds until
        // HideMessage takes them away. The second ones are left alone and go within the same time.
        fighter.ShowMessageExec(isTouch: true);
        fighter.CancelShowingMessage(stopVoice: true);
        Play(20);
        Assert.True(IsShown("Message"));
        fighter.HideMessage();
        Assert.False(IsShown("Message"));
        fighter.ShowMessageExec(isTouch: true);
        Play(20);
        Assert.False(IsShown("Message"));
    }

    /// <summary>Experience is no use to whoever has the highest rank.</summary>
    [Fact]
    public void Home_calls_to_the_story_while_it_goes_on_and_brings_something()
    {
        SampleGame.LogIn();
        // Leaves part of the main story undone, so that there is something to call to.
        App.core.playerVO.quests.RemoveAll(static quest => quest.quest_code.Contains("_main_0104_"));
        // The same unread story calls at rank 1 and is silent at the highest rank.
        foreach (var (rank, calls) in new[] { (1, true), (PlayerRankMasterVO.MaximumRank, false) })
        {
            App.core.playerVO.rank = rank;
            HomeSceneController.Load(login: false);
            PlayUntil(static () => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.IsSwitching, "home");
            Assert.Equal(calls, IsShown("MainAppeal"));
            // Home is left between the two rounds, so that the second load enters it anew with the
            // other rank.
            DummySceneController.Load();
            PlayUntil(static () => SceneLoader.Instance.currentSceneName == "Dummy" && !SceneLoader.Instance.IsSwitching, "the way out");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_door_to_events_has_its_mark_until_the_player_has_been_to_all(bool hasBeenThere)
    {
        SampleGame.LogIn();
        if (hasBeenThere)
            MasterVO.Instance.event_masters.ForEach(static row => EventStatus.Instance.Visit(row.code));
        // As the list of quests has left it.
        App.core.badgeVO!.events.Value = hasBeenThere;

        OpenHome();

        Assert.Equal(!hasBeenThere, Find("EventPageButton").Find("NewImage", hiddenToo: false) != null);
    }

    [Fact]
    public void Who_comes_home_brings_his_room_and_his_voice()
    {
        SampleGame.LogIn();
        OpenHome();
        string before = App.core.playerVO.home_unit_code;
        // Takes a unit with lines for a tap, since a unit without any would meet the last check at
        // once.
        string code = App.core.unitVOs.Last(static unit => SpokenLine.TapVoicePaths(unit.unit_code).Count > 0).unit_code;
        // If he were the one at home already, the test would show nothing.
        Assert.NotEqual(before, code);
        App.core.playerVO.home_unit_code = code;

        ProfileUnitScreen.ShowHomeCharacter();

        // Done when each of his voice files can be found among the loaded assets.
        PlayUntil(
            () => SpokenLine.TapVoicePaths(code).TrueForAll(static voice => SceneLoader.Instance.FindAsset<object>(voice) is not null),
            "his voice"
        );
    }

    [Fact]
    public void The_last_room_that_is_asked_for_stays_and_a_missing_one_gives_way_to_the_usual()
    {
        SampleGame.LogIn();
        OpenHome();
        var home = Stage.Root.GetBelow<HomeManager>()!;
        var background = Stage.Root.Find("Background")!.Get<Scenery>()!;
        string usual = HomeMasterVO.Current!.bgPath;
        var usualPlace = SceneLoader.Instance.FindAsset<SceneryPlan>(usual);

        home.SetHomeBg(MasterVO.Instance.home_masters.Find(row => row.bgPath != usual)!.bgPath);
        // Asked for before the other room can have come, so the later request must win whichever
        // is loaded first.
        home.SetHomeBg(usual);
        Play(1);
        Assert.Same(usualPlace, background.Place);

        // Emptied first, so that the usual room can be back just by giving way for the missing
        // one.
        background.Place = null;
        home.SetHomeBg("gameobject/nowhere");
        PlayUntil(() => background.Place == usualPlace, "the usual room");

        var homes = MasterVO.Instance.home_masters;
        // With no rows there is no usual room to fall back on, and the background ends up empty.
        MasterVO.Instance.home_masters = [];
        home.SetHomeBg("gameobject/nowhere");
        PlayUntil(() => background.Place is null, "the old room to go");
        MasterVO.Instance.home_masters = homes;
        // The missing room was asked for twice, so its name is expected twice.
        Expect("'gameobject/nowhere'");
        Expect("'gameobject/nowhere'");
    }

    [Fact]
    public void Who_comes_home_for_his_profile_sees_a_new_events_film_first_and_may_see_it_again()
    {
        SampleGame.LogIn();
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        // Zero in both marks makes the event news: neither film nor announcement has been seen.
        EventStatus.Instance.GetEventState(news.code).movie_view_flg_num = 0;
        EventStatus.Instance.GetEventState(news.code).dialog_view_flg_num = 0;

        // The profile is the errand for which he comes home; it has to wait for the event.
        HomeSceneController.LoadFor(SceneLoader.Instance.globalMenu.OnClickProfileButton);
        SeeTheFilm();
        SeeTheAnnouncement();
        // The announcement offers the film again, and after it the announcement returns. The
        // profile is still waiting then.
        Tap("IntroductionButton");
        SeeTheFilm();
        SeeTheAnnouncement();
        Assert.False(IsShown("ProfileDialog(Clone)"));
        Tap("CloseButton");

        PlayUntil(() => IsShown("ProfileDialog(Clone)"), "his profile");

        void SeeTheFilm()
        {
            PlayUntil(() => IsShown("EventPageMovieScreen(Clone)"), "the event's film");
            Play(1);
            // While the film runs, no dialog may be open along with it.
            Assert.False(DialogManager.instance.Node.HasActiveChild);
            // The film is skipped once its pictures are there.
            PlayUntil(() => !SceneLoader.Instance.IsNowAssetsLoading, "all pictures");
            Tap("SkipButton");
        }

        void SeeTheAnnouncement()
        {
            PlayUntil(() => IsShown("EventPageDialog(Clone)"), "its announcement");
            Play(1);
            Assert.False(IsShown("EventPageMovieScreen(Clone)"));
            Assert.True(DialogManager.instance.modalParent.HasActiveChild);
        }
    }

    [Fact]
    public void Whoever_hears_what_a_battle_has_brought_is_told_of_an_event_afterwards()
    {
        SampleGame.LogIn();
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        EventStatus.Instance.GetEventState(news.code).movie_view_flg_num = 0;
        // Sets the flag during loading, as if a battle's news were still being told.
        HomeSceneController.Load(login: false, static () => TutorialPlayer.instance.waitingFlg = 1);
        PlayUntil(() => IsShown("WorldButton") && !SceneLoader.Instance.isLoading, "home");
        Play(2);
        var home = Stage.Root.GetBelow<HomeManager>()!;
        // Home remembers that it has an event to tell of, and does not block the player with the
        // connection window while it waits.
        Assert.Equal((true, false), (home._eventInformationFlg, SceneLoader.Instance.httpConnectionModalIsActive));

        TutorialPlayer.instance.waitingFlg = 0;
        PlayUntil(() => IsShown("EventPageMovieScreen(Clone)"), "the event's film");
    }

    /// <summary>Its pictures may come late.</summary>
    [Fact]
    public void A_film_that_something_else_has_covered_can_be_left_afterwards()
    {
        SampleGame.LogIn();
        var film = Dialogs.New<EventPageMovieScreen>();
        film.Initialize(MasterVO.Instance.event_masters[0], closeButtonFlg: false, null, "");
        ScreenManager.Open(film);
        // Covers the film before its pictures have come, so that loading ends while it is out of
        // sight.
        QuestListScreen.Show();
        PlayUntil(static () => !SceneLoader.Instance.IsNowAssetsLoading, "its pictures");
        Assert.False(IsShown("EndTapArea"));
        ScreenManager.Return();
        // The area that ends the film must be there when it is uncovered, although loading ended
        // earlier.
        Assert.True(IsShown("EndTapArea"));
    }

    /// <summary>Another event's page leads there too.</summary>
    [Fact]
    public void An_event_that_the_player_has_found_himself_is_no_news()
    {
        SampleGame.LogIn();
        foreach (var row in MasterVO.Instance.event_masters)
        {
            var seen = EventStatus.Instance.GetEventState(row.code);
            (seen.movie_view_flg_num, seen.dialog_view_flg_num) = (0, 0);
            // The visit comes after the marks are cleared, so it alone has to keep the event from
            // being announced.
            EventStatus.Instance.Visit(row.code);
        }
        OpenHome();
        Play(3);
        Assert.False(IsShown("EventPageMovieScreen(Clone)") || IsShown("EventPageDialog(Clone)"));
    }

    [Fact]
    public void On_a_feast_day_its_greeting_comes_first()
    {
        // Moves the clock to nine in the evening of the last day of the current year, which falls
        // in the month the greeting is meant for.
        Time.Advance((new DateTime(App.Now.Year, 12, 31, 21, 0, 0) - App.Now).TotalSeconds);
        SampleGame.LogIn().home_unit_code = "code_unit_3312_01";
        // The words are looked up by unit, kind and month, so the test holds whatever they say.
        string greeting = App
            .core.voiceMasters.Find(static voice =>
                voice
                    is {
                        unit_code: "code_unit_3312_01",
                        kind: (int)VoiceMasterVO.KIND_ENUM.HOME_GAME_START,
                        is_once_play: true,
                        start_month: 12
                    }
            )!
            .message;

        // Loaded as a login, unlike in OpenHome, since this kind of greeting belongs to the start
        // of a game.
        HomeSceneController.Load(login: true);

        PlayUntil(() => Stage.Root.GetAllBelow<Label>().Exists(label => label.Text == greeting), "his greeting");
    }

    /// <summary>The announcement of a war leads there, over home.</summary>
    [Fact]
    public void Notices_wait_until_the_player_has_chosen_his_alliance()
    {
        SampleGame.LogIn();
        App.core.homeInformationVOs = [Notice()];
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        // Makes the announcement due again; the mark of the film is left as it is.
        EventStatus.Instance.GetEventState(news.code).dialog_view_flg_num = 0;
        HomeSceneController.Load(login: false);
        PlayUntil(() => IsShown("EventPageDialog(Clone)"), "the announcement");
        Play(1);

        // Opened before the announcement is closed, so there is no moment between the two in which
        // the notice could slip in.
        ClanSelectScreen.Open(new() { code = "code_event_0002" }, null);
        Stage.Root.GetBelow<EventPageDialog>()!.Close();
        Play(2);
        Assert.False(IsShown("HomeInformationWindow(Clone)"));
        // With the choice out of the way the notice follows by itself.
        ScreenManager.CloseAllScreen();
        PlayUntil(() => IsShown("HomeInformationWindow(Clone)"), "the notice");
    }

    [Fact]
    public void Offers_for_a_new_rank_come_with_the_notices_and_the_errand_waits_for_both()
    {
        SampleGame.LogIn();
        App.core.homeInformationVOs = [Notice()];
        // Offered since yesterday for three days, so it is still running.
        var offer = new RankUpGroupVO
        {
            achieved_rank = 40,
            created_at = Day(-1),
            payable_day = 3,
            payments = [new() { image_name = "pack_rank" }],
        };
        App.core.playerVO.rank_up_groups = [offer];
        bool isErrandDone = false;

        HomeSceneController.LoadFor(() => isErrandDone = true);
        PlayUntil(() => IsShown("HomeInformationWindow(Clone)") && IsShown("RankUpPackDialog(Clone)"), "the notice and the offer");
        Play(1);

        // Closes the offer. The notice stays, and the errand must not start while it does.
        Tap("CloseButton");
        Play(1);
        Assert.Equal((false, true, false), (IsShown("RankUpPackDialog(Clone)"), IsShown("HomeInformationWindow(Clone)"), isErrandDone));

        Tap("GoOnButton");
        PlayUntil(() => isErrandDone, "the errand");
    }

    [Fact]
    public void The_button_of_a_ranks_packs_goes_with_the_last_of_them()
    {
        SampleGame.LogIn();
        // Two offers that end five and eight seconds from now.
        App.core.playerVO.rank_up_groups = [Ending(5), Ending(8)];
        OpenHome();
        Assert.StartsWith("00:00:0", Find("RankUpPackTimer").Get<Label>()!.Text);

        // After six seconds the first offer is over and the second still holds the button. Four
        // more, ten in all, take it past the end of that one too.
        Play(6);
        Assert.True(IsShown("RankUpPackButton"));
        Play(4);
        Assert.False(IsShown("RankUpPackButton"));

        static RankUpGroupVO Ending(double seconds) =>
            new()
            {
                created_at = App.Now.AddDays(-1).AddSeconds(seconds).ToString(Rules.Formulas.RelativeTime.Format),
                payable_day = 1,
                payments = [new() { image_name = "pack_rank" }],
            };
    }

    [Fact]
    public void Who_is_asked_to_make_equipment_too_early_hears_when_he_may()
    {
        SampleGame.LogIn();
        // Making equipment depends on this quest, which the message below names as part 1, chapter
        // 2, section 5.
        App.core.playerVO.quests.RemoveAll(static quest => quest.quest_code == "code_quest_main_0102_50");
        var next = AchievementMasterVO
            .notBookAchievements.Where(static goal => goal.category == (int)AchievementMasterVO.CATEGORY.BEGINNER)
            .MinBy(static goal => goal.position)!;
        // With the others done, the slip can show just this goal.
        CompleteAllBut(next);
        int kind = next.kind;
        // Turns the goal into one about making equipment, which the player cannot do yet.
        next.kind = AchievementMasterVO.KIND_EQUIP_PRODUCE_NUM;
        try
        {
            OpenHome();
            Play(1);
            Tap("Sign");
            Play(0.5);
            Tap("ChallengeButton");
            Assert.Contains(Stage.Root.GetAllBelow<Label>(), static label => label.Text == "装備は1部2章5節をクリアすると解放されます");
        }
        finally
        {
            // All tests share the rows.
            next.kind = kind;
        }
    }

    [Fact]
    public void Home_glitters_and_has_the_music_ready_for_the_result_of_an_alliances_fights()
    {
        SampleGame.LogIn();
        // Set before home loads, as the music is fetched along with it.
        App.core.playerVO.clan_result_flg = true;
        OpenHome();

        Assert.True(IsShown("Snow"));
        Assert.NotNull(SceneLoader.Instance.FindAsset<object>(ClanResultScreen.BGM_PATH));
    }

    [Fact]
    public void Beginners_see_what_to_do_next_until_all_of_it_is_done()
    {
        SampleGame.LogIn();
        var goals = AchievementMasterVO
            .notBookAchievements.Where(static goal => goal.category == (int)AchievementMasterVO.CATEGORY.BEGINNER)
            .OrderBy(static goal => goal.position)
            .ToList();
        // One goal is done beforehand, so the slip has to pass over it and show the second.
        Complete(goals[0]);
        OpenHome();
        Play(1);
        Assert.False(IsShown("Slip"));

        Tap("Sign");
        PlayUntil(() => IsShown("Slip"), "the slip");
        var guide = Stage.Root.GetBelow<BeginnerMissionGuideModule>()!;
        Assert.Equal(goals[1].name, guide.Node.Find("TitleText")!.Get<Label>()!.Text);

        // The first press closes the slip and nothing else; the second finds nothing open and asks
        // whether to leave.
        App.Instance!.ClickAndroidEscapeButton();
        Play(0.5);
        Assert.False(IsShown("Slip"));
        Assert.False(DialogManager.isOpenAnyDialog);
        App.Instance!.ClickAndroidEscapeButton();
        PlayUntil(() => DialogManager.isOpenAnyDialog, "the question whether to leave");
        Play(0.5);

        // Fetched in a window over home, which does not tell home that it closes when a mission leads away from it.
        Complete(goals[1]);
        // Removes the windows without closing them properly. The slip must still move on to the
        // third goal.
        DialogManager.DestroyChildObjects();
        PlayUntil(() => guide.Node.Find("TitleText")!.Get<Label>()!.Text == goals[2].name, "the next goal");

        foreach (var goal in goals.Skip(2))
        {
            // Reads the goals afresh. While one is left the slip offers its button; after the
            // last, it goes away altogether.
            guide.Initialize();
            Assert.True(guide.Node.Find("ChallengeButton")!.Active, goal.name);
            Complete(goal);
        }
        guide.Initialize();
        Assert.False(guide.Node.Active);
    }

    [Fact]
    public void The_beginners_slip_lies_over_the_doors_of_his_alliance()
    {
        SampleGame.LogIn();
        SampleWar.Join();
        OpenHome();
        Play(1);
        // Noted before the slip opens, so that the taps below go to where the doors were.
        var doors = new[] { "ClanInfoButton", "ClanAchievementButton" }.Select(name => Find(name).StagePosition).ToList();

        Tap("Sign");
        PlayUntil(() => IsShown("Slip"), "the slip");
        Play(0.5);
        foreach (var door in doors)
        {
            Tap(door);
            Play(0.5);
            // A tap that went through the slip would open a screen or switch the scene. Neither
            // may happen, and the slip stays.
            Assert.Equal((false, false, true), (ScreenManager.isOpenAnyScreen, SceneLoader.Instance.IsSwitching, IsShown("Slip")));
        }
    }

    [Theory]
    [InlineData(0, "", "code_chapter_main_0204")]
    [InlineData(3, "", "code_chapter_main_0203")]
    [InlineData(0, "code_chapter_main_0204", "code_chapter_main_0201")]
    [InlineData(1, "code_chapter_main_0201 code_chapter_main_0204", "code_chapter_main_0202")]
    [InlineData(2, "all", "code_chapter_main_0202")]
    public void The_story_goes_on_in_a_line_with_something_left_to_read_whatever_rank_it_recommends(int lastLine, string read, string next)
    {
        SampleGame.LogIn().rank = 1;
        // Chapters named in read keep their quests in the player's list; the others after part one
        // lose theirs and become unread. With "all" nothing is taken away.
        var unread = MasterVO.Instance.chapter_masters.FindAll(row => row.part > 1 && read != "all" && !read.Contains(row.code));
        var quests = unread.SelectMany(static chapter => chapter.questMasters).Select(static quest => quest.code).ToHashSet();
        App.core.playerVO.quests.RemoveAll(quest => quests.Contains(quest.quest_code));
        StoryBannerStatus.Instance.currentBanner = lastLine;

        Assert.Equal(next, MainMenu.CurrentChapter()!.code);
    }

    private static void CompleteAllBut(AchievementMasterVO left) =>
        AchievementMasterVO.notBookAchievements.Except([left]).ToList().ForEach(Complete);

    /// <summary>
    /// Writes the goal as completed straight into the client's achievements, adding it or replacing
    /// what is there.
    /// </summary>
    private static void Complete(AchievementMasterVO goal) =>
        App.proxy.achievementProxy.AddOrUpdateAchievement(
            new() { achievement_code = goal.code, status = (int)AchievementVO.STATUS.COMPLETED }
        );

    [Fact]
    public void An_alliances_event_that_ends_without_a_story_leaves_the_word_to_other_news()
    {
        var player = SampleGame.LogIn();
        // Comes before the rows are changed, as they are shared.
        SampleGame.ForgetRows();
        var war = MasterVO.Instance.EventMasterDic.Find("code_event_0002")!;
        (war.beginningAt, war.endAt) = (App.Now.AddDays(-9), App.Now.AddDays(-1));
        // The war ended yesterday and closes tomorrow, so it is in between: over, but not gone.
        war.closeAt = App.Now.AddDays(1);
        war.section_masters.ForEach(static section => section.story_code = "");
        // He belongs to an alliance, which makes the war his concern.
        player.clan_code = MasterVO.Instance.ClanMasterDic.Keys.First();
        var festival = MasterVO.Instance.event_masters.First(static row => row is { isOpen: true, isIncludeItemEvent: true });
        festival.endAt = App.Now.AddDays(2);
        // With its record gone, the film of the other event is due.
        EventStatus.Instance.event_status_dic.Remove(festival.code);
        OpenHome();
        PlayUntil(() => IsShown("EventPageMovieScreen(Clone)"), "the film of another event");
    }

    /// <summary>
    /// Comes home without a login. What home is to greet with has to be arranged before this call.
    /// </summary>
    private void OpenHome()
    {
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
    }

    /// <summary>
    /// Runs from yesterday to tomorrow, so it is current when the test is played.
    /// </summary>
    private static HomeInformationVO Notice() =>
        new()
        {
            id = 1,
            beginning_at = Day(-1),
            end_at = Day(1),
        };

    private static string Day(int days) => App.Now.AddDays(days).ToString();
}
