/*
 * Drives the achievement window in a running sample game and checks which rows and tabs it shows,
 * how it tells the time left, and where a tapped mission leads. A test first sets the player's
 * state, through Set or directly on App.core.playerVO, and then calls Open, which builds the
 * window and plays half a second before anything is read. Statuses and places live on the rows of
 * the master dictionary and the time in ServerConfig.Instance, so both outlast a window, and a
 * test that changes them has to think of the next one.
 */
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared;
using MENU = Scenes.Home.Achievement.MainAchievementWindow.MENU;
using STATUS = Orvane.VO.AchievementVO.STATUS;

namespace Client.Tests.missions;

public class MissionsTests : GameTest
{
    /// <summary>
    /// xUnit makes a new instance for each fact and each InlineData row, so every case starts from
    /// a newly begun game.
    /// </summary>
    public MissionsTests() => SampleGame.Begin();

    [Fact]
    public void What_can_be_fetched_comes_first_and_of_a_chain_only_the_next()
    {
        // A mission waiting to be fetched goes to index 0, and 0007 of its chain is left out.
        // Completing 0060 takes it off the list and brings in 0061.
        Set("code_achievement_0008", STATUS.ACHIEVED);
        Set("code_achievement_0060", STATUS.COMPLETED);
        var codes = Codes(Open(MENU.ACHIEVE_TOTAL));

        Assert.Equal("code_achievement_0008", codes[0]);
        Assert.DoesNotContain("code_achievement_0007", codes);
        Assert.DoesNotContain("code_achievement_0060", codes);
        Assert.Contains("code_achievement_0061", codes);
    }

    [Fact]
    public void Who_logs_in_has_his_own_progress_and_not_the_last_players()
    {
        Set("code_achievement_0008", STATUS.COMPLETED);
        Assert.Equal((int)STATUS.COMPLETED, Row("code_achievement_0008").status);

        // The second Begin stands for another login in the same process. The status is kept on the
        // master row, so without a reset the new player would inherit COMPLETED.
        SampleGame.Begin();

        Assert.Equal((int)STATUS.UNACHIEVED, Row("code_achievement_0008").status);
    }

    [Theory]
    [InlineData(0, "code_achievement_0036", "code_achievement_0037")]
    [InlineData(7, "code_achievement_0037", "code_achievement_0036")]
    public void Missions_of_the_pass_come_last_until_it_is_bought(int payment, string first, string last)
    {
        // Row hands out the dictionary's own objects, not copies, so the old places are kept here
        // and put back at the end. With places 2 and 1 the premium row would lead by position
        // alone. Payment 0 must still put it last, while payment 7 lets position decide, and 0037
        // comes first.
        var (free, premium) = (Row("code_achievement_0036"), Row("code_achievement_0037"));
        (int freePlace, int premiumPlace) = (free.position, premium.position);
        (free.position, premium.position) = (2, 1);
        App.core.playerVO.battle_passes = [new() { battle_pass_code = BattlePassMasterVO.CurrentBattlePassCode, payment_log_id = payment }];

        Assert.Equal([first, last], Codes(Open(MENU.BATTLE_PASS)));

        (free.position, premium.position) = (freePlace, premiumPlace);
    }

    [Theory]
    [InlineData(MENU.ACHIEVE_BEGINNER, MENU.ACHIEVE_DAILY)]
    [InlineData(MENU.EVENT, MENU.EVENT)]
    public void The_beginners_page_goes_when_all_of_it_is_done(MENU wanted, MENU shown)
    {
        // Every beginner mission has to be completed before the window is built, since one left
        // open would keep the page.
        foreach (
            var row in AchievementMasterVO.notBookAchievements.Where(static row =>
                row.category == (int)AchievementMasterVO.CATEGORY.BEGINNER
            )
        )
            Set(row.code, STATUS.COMPLETED);
        var window = Open(wanted);

        var tabs = window.Node.GetAllBelow<AchievementCategoryButton>().ToList();
        Assert.DoesNotContain(tabs, static tab => tab.menu == MENU.ACHIEVE_BEGINNER);
        // Comparing with a list of one also proves that no second tab is on. Asking for the
        // vanished beginners' page falls back to the daily one; asking for EVENT is left as it is.
        Assert.Equal([shown], tabs.Where(static tab => tab.isOn).Select(static tab => tab.menu));
    }

    /// <summary>
    /// Days turn at 04:00 and weeks on Monday at 04:00, and what is left is rounded up in the
    /// largest fitting unit. At 03:29:30 there are 30.5 minutes left, shown as 31; on Sunday at
    /// 12:30 there are 15.5 hours, shown as 16; half a minute after the turn a full 24 hours or 7
    /// days is shown.
    /// </summary>
    [Theory]
    [InlineData("2026/04/06 03:29:30", MENU.ACHIEVE_DAILY, "あと31分")]
    [InlineData("2026/04/06 04:00:30", MENU.ACHIEVE_DAILY, "あと24時間")]
    [InlineData("2026/04/06 02:30:00", MENU.ACHIEVE_WEEKLY, "あと2時間")]
    [InlineData("2026/04/06 04:00:30", MENU.ACHIEVE_WEEKLY, "あと7日")]
    [InlineData("2026/04/05 12:30:00", MENU.ACHIEVE_WEEKLY, "あと16時間")]
    public void A_row_tells_when_it_begins_anew(string now, MENU menu, string text)
    {
        ServerConfig.Instance.SetServerTime(now);
        Assert.Equal(text, Open(menu).Node.GetBelow<MainAchievementItem>()!.Node.Find("RemainingTimeText")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData("2026/04/06 03:59:30", "あと1分")]
    [InlineData("2026/04/06 04:00:00", "あと24時間")]
    public void While_the_window_is_open_time_goes_on(string later, string text)
    {
        // The row is taken once and read again after a single frame, so the text must renew itself
        // without the window being reopened. Exactly at 04:00:00 the next day already counts: 24
        // hours, not zero.
        ServerConfig.Instance.SetServerTime("2026/04/06 03:58:30");
        var row = Open(MENU.ACHIEVE_DAILY).Node.GetBelow<MainAchievementItem>()!;

        ServerConfig.Instance.SetServerTime(later);
        Frame();

        Assert.Equal(text, row.Node.Find("RemainingTimeText")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Who_sees_missions_for_the_first_time_is_told_what_they_are_for()
    {
        // Taking the kind out of the unlocked list makes this a player who has not yet been told.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.ACHIEVEMENT);
        Open(MENU.ACHIEVE_DAILY);
        Play(0.5);
        Assert.True(IsShown("NavigationMessageDialog(Clone)"));
    }

    /// <summary>Her words lie over the button that fetches all there is.</summary>
    [Fact]
    public void Whoever_taps_her_words_away_twice_has_fetched_nothing_yet()
    {
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.ACHIEVEMENT);
        Set("code_achievement_0008", STATUS.ACHIEVED);
        Open(MENU.ACHIEVE_TOTAL);
        Play(1.5);
        int fetched = 0;
        var button = Find("AllReceiveButton");
        // The counter hangs on the button itself, so it would notice a tap that got through the
        // dialog.
        button.Get<Button>()!.Click.Add(() => fetched++);

        // Taps go to a place on the stage, so whatever lies uppermost there receives them. The
        // first closes the words; the second, a quarter of a second later, hits the same place and
        // must still not reach the button.
        Tap(button.StagePosition);
        Play(0.25);
        Assert.False(IsShown("NavigationMessageDialog(Clone)"));
        Tap(button.StagePosition);
        Assert.Equal(0, fetched);
    }

    [Fact]
    public void Who_comes_too_early_is_told_so_and_stays()
    {
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.RAID);
        // What comes before it is done, so that its row is in sight.
        foreach (var row in AchievementMasterVO.notBookAchievements)
            if (row is { category: (int)AchievementMasterVO.CATEGORY.BEGINNER, kind: not AchievementMasterVO.KIND_RAID_BATTLE_WIN_NUM })
                Set(row.code, STATUS.COMPLETED);
        // The row is found by the text it shows, which works only if the list has built a node for
        // it.
        var raid = Open(MENU.ACHIEVE_BEGINNER).Node.GetAllBelow<MainAchievementItem>().First(static row => Name(row).Contains("レイド"));

        Tap(raid.Node.StagePosition);

        // The refusal appears as a message, and the window staying open shows that the tap led
        // nowhere.
        Assert.Equal("レイドは1部2章5節をクリアすると解放されます", Find("UsualText").Get<Label>()!.Text);
        Assert.True(IsShown("MainAchievementWindow(Clone)"));
    }

    /// <summary>Home leads there from the beginning. What is closed on the map itself is told there.</summary>
    [Theory]
    [InlineData("はじめての寄り道")]
    [InlineData("返却のはじまり")]
    [InlineData("館を見まわる")]
    [InlineData("注文の多い夜")]
    [InlineData("森の迷子")]
    public void No_mission_calls_the_map_locked_once_there_is_something_to_fight(string name)
    {
        // Leaves a player at the very start, with three quests and two areas, and without the free
        // quest tutorial. That is enough to fight something, so the map has to be open to him.
        App.core.playerVO.quests.RemoveAll(static quest =>
            quest.quest_code is not ("code_quest_main_0101_10" or "code_quest_main_0101_20" or "code_quest_main_0101_30")
        );
        App.core.playerVO.areas.RemoveAll(static area => area.area_code is not ("code_area_main_0101" or "code_area_0010_01"));
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.FREE_QUEST);
        var mission = AchievementMasterVO.notBookAchievements.First(row => row.name.StartsWith(name, StringComparison.Ordinal));

        // Null from WhyNot means that nothing bars the way. Go is tried as well, because the
        // reason and the way itself could disagree.
        Assert.Null(AchievementWays.WhyNot(mission));
        AchievementWays.Go(mission);

        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.World && !SceneLoader.Instance.isLoading, "the map");
    }

    /// <summary>A tap still opens the window that names all that is missing.</summary>
    [Fact]
    public void A_mission_in_a_quest_that_waits_for_the_story_names_the_chapter()
    {
        const string last = "code_quest_main_0102_50";
        var mission = Row("code_achievement_0097");
        // Null while the quest is still there shows that its removal below is the only cause of
        // the refusal.
        Assert.Null(AchievementWays.WhyNot(mission));
        App.core.playerVO.quests.RemoveAll(static quest => quest.quest_code == last);

        Assert.Equal("1部2章『国は貸出中』をクリアすると解放されます", AchievementWays.WhyNot(mission));
        AchievementWays.Go(mission);
        Play(1);
        Assert.True(IsShown("ConfirmDialog(Clone)"));
    }

    [Fact]
    public void A_mission_leads_to_where_it_is_done()
    {
        var row = Open(MENU.ACHIEVE_DAILY).Node.GetAllBelow<MainAchievementItem>().First(static row => Name(row).Contains("腹ごしらえ"));

        Tap(row.Node.StagePosition);

        // The scene's name alone is not enough; loading must be over too before the open dialogs
        // are checked, as the achievement window has to be gone by then.
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void Who_is_to_link_his_account_can_choose_any_service()
    {
        // For this kind Go needs nothing but the kind, so a bare record will do in place of a
        // master row.
        AchievementWays.Go(new() { kind = AchievementMasterVO.KIND_ACOUNT_LINK });
        Play(1);
        Tap("PortalButton");
        Play(1);
        Assert.True(IsShown("PortalLinkButton"));
    }

    [Fact]
    public void Tabs_for_bounties_open_with_the_players_rank_and_show_it_once()
    {
        // Rank 4 is one short of the 5 that the solo tab asks for: the tap brings the message and
        // the tab stays off.
        App.core.playerVO.rank = 4;
        var tab = Open(MENU.ACHIEVE_DAILY).Node.GetAllBelow<AchievementCategoryButton>().First(static tab => tab.menu == MENU.BOUNTY_SOLO);
        Tap(tab.Node.Find("Toggle")!.StagePosition);
        Assert.Equal("プレイヤーLv5で解放されます", Find("UsualText").Get<Label>()!.Text);
        Assert.False(tab.isOn);
        DialogManager.Close();
        Play(1);

        App.core.playerVO.rank = 40;
        Open(MENU.ACHIEVE_DAILY);
        // At rank 40 both bounty tabs open. The guard keeps taps away while this is shown: it is
        // still on after Open's half second and gone a second later. The two categories are then
        // noted in ShownData, which is why the next window has no guard.
        Assert.True(CanvasModal.Instance.IsTapGuard());
        Play(1);
        Assert.False(CanvasModal.Instance.IsTapGuard());
        Assert.Equal([1, 2], ShownData.Instance.lock_break_bounty_categories);
        DialogManager.Close();
        Play(1);
        Open(MENU.ACHIEVE_DAILY);
        Assert.False(CanvasModal.Instance.IsTapGuard());
    }

    /// <summary>
    /// A new ServerConfig drops the time given by SetServerTime, which would otherwise reach the
    /// tests that follow.
    /// </summary>
    protected override void Leave() => ServerConfig.Instance = new ServerConfig();

    private static string Name(MainAchievementItem row) => row.Node.Find("MainText")!.Get<Label>()!.Text;

    private static AchievementMasterVO Row(string code) => MasterVO.Instance.AchievementMasterDic[code];

    /// <summary>
    /// Goes through the proxy, which also brings the status onto the master row, where
    /// Row(code).status reads it.
    /// </summary>
    private static void Set(string code, STATUS status) =>
        App.proxy.achievementProxy.AddOrUpdateAchievement(new() { achievement_code = code, status = (int)status });

    /// <summary>
    /// Reads the data behind the list instead of its nodes, so order and absence can be checked
    /// without scrolling.
    /// </summary>
    private static List<string> Codes(MainAchievementWindow window) =>
        window.Node.GetBelow<AchievementListScrollView>()!.tableData.ConvertAll(static row => row.achievementVO.code);

    /// <summary>
    /// Initialize comes before DialogManager.Open, so the window already knows its page when it is
    /// shown. The half second gives rows and tabs time to be built; callers count it into their own
    /// timing.
    /// </summary>
    private MainAchievementWindow Open(MENU menu)
    {
        var window = Dialogs.New<MainAchievementWindow>();
        window.Initialize(null, menu);
        DialogManager.Open(window);
        Play(0.5);
        return window;
    }
}
