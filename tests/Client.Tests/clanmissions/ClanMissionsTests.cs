/*
 * Checks the screen of an alliance's missions, which are laid out in tabs by period, and when the
 * home scene presents it. Some tests open a ready sample; others join a war through SampleWar and
 * set single missions before the screen is built, because it shows what is known by then. OpenTab,
 * Rows and TextOf read the result from the nodes on the stage, so they describe what is shown at
 * the moment they are called.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Home;
using Scenes.Home.ClanAchievement;

namespace Client.Tests.clanmissions;

public class ClanMissionsTests : GameTest
{
    /// <summary>
    /// The end is named by its calendar day, so 3 June 03:59:59 reads 6月3日, and its month is left
    /// out where it is that of the beginning, as in 5月1日〜7日. A period of one day, from 04:00 to
    /// 03:59:59, names only its first day, even where it runs into the next month.
    /// </summary>
    [Theory]
    [InlineData("2026/05/30 04:00:00", "2026/06/03 03:59:59", "5月30日〜6月3日")]
    [InlineData("2026/05/01 04:00:00", "2026/05/07 03:59:59", "5月1日〜7日")]
    [InlineData("2026/05/10 04:00:00", "2026/05/11 03:59:59", "5月10日")]
    [InlineData("2026/05/31 04:00:00", "2026/06/01 03:59:59", "5月31日")]
    public void A_tab_tells_from_when_to_when_it_goes(string begin, string end, string text) =>
        Assert.Equal(text, new ClanPeriodTabData(DateTime.Parse(begin), DateTime.Parse(end), "", "", static _ => { }).PeriodText);

    [Fact]
    public void The_period_of_now_is_open_and_tells_what_is_paid_each_time()
    {
        new ClanAchievementScreenSample().Show(Stage);
        Play(0.5);

        Assert.Equal("前半", OpenTab.Node.Find("TitleText")!.Get<Label>()!.Text);
        Assert.Contains(Rows, static row => TextOf(row, "RequireText") == "2/5");
        Assert.Contains(Rows, static row => TextOf(row, "InfiniteText") == "FCを1回見るごとに達成");
        Assert.Contains(Rows, static row => TextOf(row, "InfiniteText") == "1回倒すごとに達成");
        // Rows go from top to bottom, so this is the lowest: the mission already done stands
        // beneath the others.
        Assert.Contains("上の棚から", TextOf(Rows[^1], "MainText"));
    }

    [Fact]
    public void Of_missions_in_steps_the_one_is_shown_that_is_still_to_be_done()
    {
        SampleWar.Join();
        // The first step is done and the second stands at 2 of 3, so one row has to tell 2/3.
        // Single would fail if both steps had a row.
        SampleWar.Reach("1_02_1", AchievementVO.STATUS.COMPLETED);
        SampleWar.Reach("1_02_2", AchievementVO.STATUS.UNACHIEVED, 2);
        var screen = Dialogs.New<ClanAchievementScreen>();
        screen.Initialize("code_event_0002");
        ScreenManager.Open(screen);
        Play(0.5);
        // The mission belongs to this period, whose tab is not the open one, so its rows come only
        // after the tap.
        Tap(Stage.Root.GetAllBelow<ClanPeriodTab>().Single(static tab => TextOf(tab.Node, "TitleText") == "支度").Node.StagePosition);
        Play(0.2);

        Assert.Equal("2/3", TextOf(Rows.Single(static row => TextOf(row, "MainText").StartsWith("手ぶくろの準備")), "RequireText"));
    }

    /// <summary>
    /// One mission from each period, for the three reasons: already done, its time is past, its
    /// time has not come.
    /// </summary>
    [Theory]
    [InlineData("前半", "上の棚から", "このミッションはすでにクリア済みです")]
    [InlineData("支度", "ほうきの素振り", "このミッションの挑戦期間は過ぎています")]
    [InlineData("後半", "仕上げのから拭き", "このミッションはまだ挑戦することができません")]
    public void What_can_not_be_done_now_tells_why(string period, string mission, string words)
    {
        new ClanAchievementScreenSample().Show(Stage);
        Play(0.5);
        Tap(Stage.Root.GetAllBelow<ClanPeriodTab>().Single(tab => TextOf(tab.Node, "TitleText") == period).Node.StagePosition);
        Play(0.2);

        Rows.Single(row => TextOf(row, "MainText").StartsWith(mission)).Get<ClanAchievementListItem>()!.OnClick();
        Play(0.2);

        Assert.Contains(Stage.Root.GetAllBelow<Label>(), label => label.Text == words);
    }

    [Fact]
    public void Each_period_presents_its_missions_once_to_who_logs_in_after_all_other_news()
    {
        SampleWar.Join();
        // The first visit presents the missions, the second in the same period does not, and the
        // third does again because a round has passed.
        for (int visit = 0; visit < 3; visit++)
        {
            if (visit == 2)
            {
                // The next war has come.
                ServerConfig.Instance.SetServerTime($"{App.Now.AddDays(RelativeTime.RoundDays):yyyy/MM/dd HH:mm:ss}");
                // Belonging to an alliance holds for one war, so he joins again for the new one.
                SampleWar.Join();
            }
            HomeSceneController.LoadScene(login: true, null);
            PlayUntil(static () => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.IsSwitching, "home");
            Play(1);
            Assert.Equal(visit != 1, IsShown("ClanAchievementScreen(Clone)"));
            ScreenManager.CloseAllScreen();
            // Home has to be left between the visits, or the next one would not be a new arrival.
            DummySceneController.Load();
            PlayUntil(static () => SceneLoader.Instance.currentSceneName == "Dummy" && !SceneLoader.Instance.IsSwitching, "the way out");
        }
    }

    [Fact]
    public void Who_belongs_to_no_alliance_hears_the_news_while_its_war_is_closing()
    {
        SampleGame.LogIn();
        var war = MasterVO.Instance.EventMasterDic.Find("code_event_0002")!;
        ServerConfig.Instance.SetServerTime($"{war.endAt.AddDays(1):yyyy/MM/dd HH:mm:ss}");
        // Makes sure that the day after the end still lies in the closing time; otherwise the test
        // would pass without trying it.
        Assert.True(war is { isClose: true, isIncludeClanEvent: true });
        SampleGame.KeepHomeQuiet(App.core.playerVO);
        App.core.playerVO.clan_code = "";

        HomeSceneController.Load(login: false);

        // The wait is the check itself: a greeting that gets stuck keeps the flag set. Home may
        // not be there yet in the first frames, hence the question about null.
        PlayUntil(
            () => Stage.Root.GetBelow<HomeManager>() is var home && home != null && !home._eventInformationFlg,
            "an end of the greeting"
        );
    }

    /// <summary>
    /// Fails unless exactly one tab is on.
    /// </summary>
    private Toggle OpenTab =>
        Stage.Root.GetAllBelow<ClanPeriodTab>().Select(static tab => tab.Node.Get<Toggle>()!).Single(static toggle => toggle.IsOn);

    /// <summary>
    /// Sorted by height on the stage, where a greater Y is higher up, so the first is the topmost
    /// whatever the order of the nodes.
    /// </summary>
    private List<Node> Rows =>
        [
            .. Stage
                .Root.GetAllBelow<ClanAchievementListItem>()
                .Select(static row => row.Node)
                .OrderByDescending(static row => row.StagePosition.Y),
        ];

    private static string TextOf(Node row, string name) => row.Find(name)!.Get<Label>()!.Text;
}
