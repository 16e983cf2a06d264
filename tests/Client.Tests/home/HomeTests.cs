using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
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
        Play(6);
        Assert.False(IsShown("Message"));

        Tap("TapAreaFace");

        PlayUntil(() => IsShown("Message"), "an answer");
    }

    /// <summary>The story goes on with a quest for rank 18.</summary>
    [Theory]
    [InlineData(15, "次の節へ進めます")]
    [InlineData(14, "次は推奨ランク18")]
    public void Home_calls_to_the_story_and_warns_whoever_is_not_ready_for_it(int rank, string call)
    {
        SampleGame.LogIn();
        App.core.playerVO.quests.RemoveAll(static quest => quest.quest_code.Contains("_main_0104_"));
        App.core.playerVO.rank = rank;

        OpenHome();

        Assert.Equal(call, Stage.Root.Find("MainAppealWord")!.Get<Label>()!.Text);
    }

    /// <summary>The chapter after the one that was read last is for rank 36.</summary>
    [Theory]
    [InlineData(32, "code_chapter_main_0204")]
    [InlineData(36, "code_chapter_main_0205")]
    public void The_story_goes_on_in_the_line_that_was_read_last_unless_that_is_too_hard(int rank, string chapter)
    {
        var player = SampleGame.LogIn();
        player.rank = rank;
        player.quests.RemoveAll(static quest => quest.quest_code.Contains("_main_02") || quest.quest_code.Contains("_main_03"));
        player.quests.Add(new() { quest_code = "code_quest_main_0203_50", reward_received_at = "2026/01/10 12:00:00" });
        StoryBannerStatus.Instance.currentBanner = (int)ChapterMasterVO.EPISODE_KIND.MIRETH;

        Assert.Equal(chapter, MainMenu.CurrentChapter()!.code);
    }

    [Fact]
    public void Who_comes_home_brings_his_room_and_his_voice()
    {
        SampleGame.LogIn();
        OpenHome();
        string before = App.core.playerVO.home_unit_code;
        string code = App.core.unitVOs.Last(static unit => SpokenLine.TapVoicePaths(unit.unit_code).Count > 0).unit_code;
        Assert.NotEqual(before, code);
        App.core.playerVO.home_unit_code = code;

        ProfileUnitScreen.ShowHomeCharacter();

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
        home.SetHomeBg(usual);
        Play(1);
        Assert.Same(usualPlace, background.Place);

        background.Place = null;
        home.SetHomeBg("gameobject/nowhere");
        PlayUntil(() => background.Place == usualPlace, "the usual room");
        Expect("'gameobject/nowhere'");
    }

    [Fact]
    public void Who_comes_home_for_his_profile_sees_a_new_events_film_first_and_may_see_it_again()
    {
        SampleGame.LogIn();
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        EventStatus.Instance.GetEventState(news.code).movie_view_flg_num = 0;
        EventStatus.Instance.GetEventState(news.code).dialog_view_flg_num = 0;

        HomeSceneController.LoadFor(SceneLoader.Instance.globalMenu.OnClickProfileButton);
        SeeTheFilm();
        SeeTheAnnouncement();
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
            Assert.False(DialogManager.instance.Node.HasActiveChild);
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

    [Theory]
    [InlineData(25, true)]
    [InlineData(23, false)]
    public void An_event_is_told_of_only_while_it_lasts_another_day(int hoursLeft, bool isTold)
    {
        SampleGame.LogIn();
        var news = MakeNews();
        Time.Advance((news.endAt.AddHours(-hoursLeft) - App.Now).TotalSeconds);

        OpenHome();
        Play(2);

        Assert.Equal(isTold, IsShown("EventPageMovieScreen(Clone)"));
    }

    [Fact]
    public void Whoever_hears_what_a_battle_has_brought_is_told_of_an_event_with_his_next_visit()
    {
        SampleGame.LogIn();
        MakeNews();
        HomeSceneController.Load(login: false, static () => TutorialPlayer.instance.waitingFlg = 1);
        PlayUntil(() => IsShown("WorldButton") && !SceneLoader.Instance.isLoading, "home");
        Play(2);
        var home = Stage.Root.GetBelow<HomeManager>()!;
        Assert.Equal((true, false), (home._eventInformationFlg, SceneLoader.Instance.httpConnectionModalIsActive));

        TutorialPlayer.instance.waitingFlg = 0;
        Play(2);
        Assert.Equal((false, false), (home._eventInformationFlg, IsShown("EventPageMovieScreen(Clone)")));

        DummySceneController.Load(static () => HomeSceneController.Load(login: false));
        PlayUntil(() => IsShown("EventPageMovieScreen(Clone)"), "the event's film");
    }

    /// <summary>Only this event is new to the player.</summary>
    private static EventMasterVO MakeNews()
    {
        foreach (var row in MasterVO.Instance.event_masters)
            EventStatus.Instance.GetEventState(row.code).top_new_flg = false;
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        var seen = EventStatus.Instance.GetEventState(news.code);
        (seen.movie_view_flg_num, seen.dialog_view_flg_num, seen.top_new_flg) = (0, 0, true);
        return news;
    }

    [Fact]
    public void On_a_feast_day_its_greeting_comes_first()
    {
        Time.Advance((new DateTime(App.Now.Year, 12, 31, 21, 0, 0) - App.Now).TotalSeconds);
        SampleGame.LogIn().home_unit_code = "code_unit_3312_01";
        string greeting = App
            .core.voiceMasters.Find(static voice =>
                voice is { unit_code: "code_unit_3312_01", kind: (int)VoiceMasterVO.KIND_ENUM.SPECIAL_LOGIN }
            )!
            .message;

        HomeSceneController.Load(login: true);

        PlayUntil(() => Stage.Root.GetAllBelow<Label>().Exists(label => label.Text == greeting), "his greeting");
    }

    [Fact]
    public void Whoever_has_found_an_event_by_himself_is_told_of_it_no_more()
    {
        SampleGame.LogIn();
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        var seen = EventStatus.Instance.GetEventState(news.code);
        (seen.movie_view_flg_num, seen.dialog_view_flg_num, seen.top_new_flg) = (0, 0, false);

        HomeSceneController.Load(login: false);
        PlayUntil(
            () =>
                Stage.Root.GetBelow<HomeManager>() is var home
                && home != null
                && !home._eventInformationFlg
                && !SceneLoader.Instance.IsSwitching,
            "home"
        );
        Play(1);

        Assert.False(IsShown("EventPageMovieScreen(Clone)") || IsShown("EventPageDialog(Clone)"));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void Nobody_is_asked_to_an_event_where_all_doors_are_locked(int rank, bool isAsked)
    {
        SampleGame.LogIn().rank = rank;
        foreach (var row in MasterVO.Instance.event_masters)
            EventStatus.Instance.GetEventState(row.code).top_new_flg = false;
        var seen = EventStatus.Instance.GetEventState("code_event_2000_0110_item");
        (seen.movie_view_flg_num, seen.dialog_view_flg_num, seen.top_new_flg) = (0, 0, true);

        HomeSceneController.Load(login: false);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.IsSwitching, "home");
        Play(3);

        Assert.Equal(isAsked, IsShown("EventPageMovieScreen(Clone)") || IsShown("EventPageDialog(Clone)"));
    }

    /// <summary>The announcement of a war leads there, over home.</summary>
    [Fact]
    public void Notices_wait_until_the_player_has_chosen_his_alliance()
    {
        SampleGame.LogIn();
        App.core.homeInformationVOs = [Notice()];
        var news = MasterVO.Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })!;
        EventStatus.Instance.GetEventState(news.code).dialog_view_flg_num = 0;
        HomeSceneController.Load(login: false);
        PlayUntil(() => IsShown("EventPageDialog(Clone)"), "the announcement");
        Play(1);

        ClanSelectScreen.Open(new() { code = "code_event_0002" }, null);
        Stage.Root.GetBelow<EventPageDialog>()!.Close();
        Play(2);
        Assert.False(IsShown("HomeInformationWindow(Clone)"));
        ScreenManager.CloseAllScreen();
        PlayUntil(() => IsShown("HomeInformationWindow(Clone)"), "the notice");
    }

    [Fact]
    public void Offers_for_a_new_rank_wait_until_the_notices_are_put_away_and_the_errand_waits_for_both()
    {
        SampleGame.LogIn();
        App.core.homeInformationVOs = [Notice()];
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
        PlayUntil(() => IsShown("HomeInformationWindow(Clone)"), "the notice");
        Play(1);
        Assert.Equal((false, false), (IsShown("RankUpPackDialog(Clone)"), isErrandDone));

        Tap("GoOnButton");
        PlayUntil(() => IsShown("RankUpPackDialog(Clone)"), "the offer");
        Play(1);
        Assert.False(isErrandDone);

        Tap("CloseButton");
        PlayUntil(() => isErrandDone, "the errand");
    }

    [Fact]
    public void The_button_of_a_ranks_packs_goes_with_the_last_of_them()
    {
        SampleGame.LogIn();
        App.core.playerVO.rank_up_groups = [Ending(5), Ending(8)];
        OpenHome();
        Assert.StartsWith("00:00:0", Find("RankUpPackTimer").Get<Label>()!.Text);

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
        App.core.playerVO.quests.RemoveAll(static quest => quest.quest_code == "code_quest_main_0102_50");
        var next = AchievementMasterVO
            .notBookAchievements.Where(static goal => goal.category == (int)AchievementMasterVO.CATEGORY.BEGINNER)
            .MinBy(static goal => goal.position)!;
        CompleteAllBut(next);
        int kind = next.kind;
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
        Complete(goals[0]);
        OpenHome();
        Play(1);
        Assert.False(IsShown("Slip"));

        Tap("Sign");
        PlayUntil(() => IsShown("Slip"), "the slip");
        var guide = Stage.Root.GetBelow<BeginnerMissionGuideModule>()!;
        Assert.Equal(goals[1].name, guide.Node.Find("TitleText")!.Get<Label>()!.Text);

        App.Instance!.ClickAndroidEscapeButton();
        Play(0.5);
        Assert.False(IsShown("Slip"));
        Assert.False(DialogManager.isOpenAnyDialog);
        App.Instance!.ClickAndroidEscapeButton();
        PlayUntil(() => DialogManager.isOpenAnyDialog, "the question whether to leave");

        foreach (var goal in goals.Skip(1))
        {
            guide.Initialize();
            Assert.True(guide.Node.Find("ChallengeButton")!.Active, goal.name);
            Complete(goal);
        }
        guide.Initialize();
        Assert.False(guide.Node.Active);
    }

    [Fact]
    public void A_goal_that_a_beginner_cant_work_on_yet_waits_behind_the_others()
    {
        SampleGame.LogIn();
        CompleteAllBut([
            .. AchievementMasterVO.notBookAchievements.Where(static goal =>
                goal.kind is AchievementMasterVO.KIND_RAID_BATTLE_WIN_NUM or AchievementMasterVO.KIND_ROOM_ITEM
            ),
        ]);
        OpenHome();
        var guide = Stage.Root.GetBelow<BeginnerMissionGuideModule>()!;
        Assert.StartsWith("ふたを開ける三人", Title());

        App.core.playerVO.quests.RemoveAll(static quest => quest.quest_code == TutorialDatas.TUTORIAL_RAID4_QUEST_CODE);
        guide.Initialize();
        Assert.StartsWith("座る場所をつくる", Title());

        string Title() => guide.Node.Find("TitleText")!.Get<Label>()!.Text;
    }

    [Theory]
    [InlineData(0, "", "code_chapter_main_0204")]
    [InlineData(3, "", "code_chapter_main_0203")]
    [InlineData(0, "code_chapter_main_0204", "code_chapter_main_0201")]
    [InlineData(1, "code_chapter_main_0201 code_chapter_main_0204", "code_chapter_main_0202")]
    [InlineData(2, "all", "code_chapter_main_0202")]
    public void Adventure_leads_to_a_line_of_the_story_with_something_left_to_read(int lastLine, string read, string next)
    {
        SampleGame.LogIn();
        var unread = MasterVO.Instance.chapter_masters.FindAll(row => row.part > 1 && read != "all" && !read.Contains(row.code));
        var quests = unread.SelectMany(static chapter => chapter.questMasters).Select(static quest => quest.code).ToHashSet();
        App.core.playerVO.quests.RemoveAll(quest => quests.Contains(quest.quest_code));
        StoryBannerStatus.Instance.currentBanner = lastLine;

        Assert.Equal(next, MainMenu.CurrentChapter()!.code);
    }

    private static void CompleteAllBut(params AchievementMasterVO[] left) =>
        AchievementMasterVO.notBookAchievements.Except(left).ToList().ForEach(Complete);

    private static void Complete(AchievementMasterVO goal) =>
        App.proxy.achievementProxy.AddOrUpdateAchievement(
            new() { achievement_code = goal.code, status = (int)AchievementVO.STATUS.COMPLETED }
        );

    [Fact]
    public void An_alliances_event_that_ends_without_a_story_leaves_the_word_to_other_news()
    {
        var player = SampleGame.LogIn();
        SampleGame.ForgetRows();
        var war = MasterVO.Instance.EventMasterDic.Find("code_event_0002")!;
        (war.beginningAt, war.endAt) = (App.Now.AddDays(-9), App.Now.AddDays(-1));
        war.closeAt = App.Now.AddDays(1);
        war.section_masters.ForEach(static section => section.story_code = "");
        player.clan_code = MasterVO.Instance.ClanMasterDic.Keys.First();
        var festival = MasterVO.Instance.event_masters.First(static row => row is { isOpen: true, isIncludeItemEvent: true });
        festival.endAt = App.Now.AddDays(2);
        EventStatus.Instance.event_status_dic.Remove(festival.code);
        OpenHome();
        PlayUntil(() => IsShown("EventPageMovieScreen(Clone)"), "the film of another event");
    }

    private void OpenHome()
    {
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
    }

    private static HomeInformationVO Notice() =>
        new()
        {
            id = 1,
            beginning_at = Day(-1),
            end_at = Day(1),
        };

    private static string Day(int days) => App.Now.AddDays(days).ToString();
}
