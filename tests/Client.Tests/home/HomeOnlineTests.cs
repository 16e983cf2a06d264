/*
 * Plays home against a local server: its doors, rewards, greetings and lessons. Enter or
 * BeginAtTitle brings the player in, and PlayUntil runs the game until a condition holds, tapping
 * greetings away through PassBy where a test passes it as the meanwhile step. OnServer changes the
 * records behind the client's back, and planned faults make a request fail. What the client has
 * learnt from the replies is then read from App.core or from the screen.
 */
using Client.Tests.ways;
using LocalServer;
using LocalServer.Goals;
using LocalServer.LoginBonuses;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Home;

namespace Client.Tests.home;

/// <summary>What home asks its server for.</summary>
public class HomeOnlineTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Banners_are_there_and_a_mission_is_rewarded_with_two_taps()
    {
        Enter(Place.Home);
        PlayUntil(() => Find("Banners").GetBelow<HomeBannerListItem>()!.TextureLoadEnd, "the banners' pictures");
        Assert.True(Find("Banners").GetBelow<HomeBannerListItem>()!.Node.Get<Engine.Button>()!.Interactable);
        // Read before the taps, as the reward is checked as a rise of 50 over it.
        int power = App.core.playerVO.power;

        Tap("Sign");
        Play(0.5);
        Tap("GetRewardButton");
        PlayUntil(() => Stage.Root.GetBelow<GetItemDialog>() != null, "the reward");

        Assert.Equal(power + 50, App.core.playerVO.power);
    }

    [Theory]
    [InlineData("EventPageButton", "StoryPlayer(Clone)")]
    [InlineData("InventoryButton", "InventoryDialog(Clone)")]
    [InlineData("BookButton", "AchieveBook")]
    [InlineData("MageWarsButton", "MageWarsForceSelectScreen(Clone)")]
    public void Home_has_doors_of_its_own(string button, string place)
    {
        Enter(Place.Home);

        Tap(button);

        // IsFree is asked for as well, so that a door counts as open when the place shows and the
        // game takes input again.
        PlayUntil(() => IsShown(place) && IsFree, place);
    }

    [Fact]
    public void The_beginners_slip_knows_what_was_done_in_a_window_over_home()
    {
        // The one beginner's mission that gets no record below, which leaves it as the next on the
        // slip.
        const string icon = "code_achievement_0013";
        LogInAndWait();
        int player = App.core.playerVO.id;
        // Comes after the login, which gives the player's id, and before home is entered, which
        // then shows the slip from these records.
        OnServer(records =>
        {
            // The old records go first, so that none stands beside those added below.
            records.Of<Goal>(player).ForEach(records.Remove);
            foreach (var mission in MasterVO.Instance.achievement_masters)
                if (mission.category == (int)AchievementMasterVO.CATEGORY.BEGINNER && mission.code != icon)
                    records.Add(
                        new Goal
                        {
                            PlayerId = player,
                            AchievementCode = mission.code,
                            Status = GoalStatus.Rewarded,
                            CountedAt = App.Now,
                        }
                    );
        });
        Enter(Place.Home);
        Tap("Sign");
        Play(0.5);
        Tap("ChallengeButton");
        PlayUntil(static () => DialogManager.isOpenAnyDialog || ScreenManager.isOpenAnyScreen, "the window");
        Play(1);
        bool isChosen = false;
        // Fulfils the mission that is left while a window covers home. The slip must not offer the
        // reward yet.
        App.proxy.playerProxy.UpdateFavoriteUnit(App.core.unitVOs[1].unit_code, () => isChosen = true);
        PlayUntil(() => isChosen && IsFree, "the choice");
        Assert.False(IsShown("GetRewardButton"));
        // The button may have opened a dialog or a screen, so both kinds are closed. The slip has
        // to notice this by itself, since nothing else is called on it.
        DialogManager.DestroyChildObjects();
        ScreenManager.CloseAllScreen();
        PlayUntil(() => IsShown("GetRewardButton"), "the reward");
    }

    [Fact]
    public void A_story_waits_until_the_player_has_heard_what_a_battle_has_brought()
    {
        LogInAndWait();
        // The callback sets the flag as home loads, which holds the story back until the test
        // clears it.
        HomeSceneController.Load(login: false, static () => TutorialPlayer.instance.waitingFlg = 1);
        PlayUntil(() => IsShown("WorldButton") && IsFree, "home");
        // Time in which a story that did not wait would have begun.
        Play(2);
        Assert.False(StoryManager.Instance.IsStoryPlaying);

        TutorialPlayer.instance.waitingFlg = 0;
        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "the story");
    }

    [Fact]
    public void All_stories_and_an_event_greet_the_player_and_each_visit_tells_of_another()
    {
        BeginAtTitle();
        // The order counts: stamps, stories, then an event with film and announcement, then offers
        // and notices.
        Assert.Equal(
            [
                "stamps",
                "StoryPlayer(Clone)",
                "EventPageMovieScreen(Clone)",
                "EventPageDialog(Clone)",
                "RankUpPackDialog(Clone)",
                "HomeInformationWindow(Clone)",
            ],
            Greetings()
        );
        Assert.All(MasterVO.Instance.play_story_masters.Where(static story => story is { PlayHome: true, isActive: true }), static story =>
            Assert.Contains(story.story_code, App.core.playerVO.seen_story_codes)
        );

        // Counts the open events of the kinds that home announces.
        int events = MasterVO.Instance.event_masters.Count(static row =>
            row.isOpen && (row.isIncludeClanEvent || row.isIncludeItemEvent || row.isIncludeAnyTeamBattle)
        );
        for (int told = 1; told <= events; told++)
        {
            Tap("WorldButton");
            AwaitScene("World");
            Tap("Btn_Back");
            // The first event was told in the greetings above. With three events, the first two
            // returns bring one each and the third brings nothing.
            Assert.Equal(told < events ? ["EventPageMovieScreen(Clone)", "EventPageDialog(Clone)"] : [], Greetings());
        }

        List<string> Greetings()
        {
            var seen = new List<string>();
            // One thing comes after another.
            do
            {
                // Being free is not enough, as a greeting may be on the screen. After a further
                // second the loop looks again, because the next one can start late.
                PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && IsFree && !IsGreeted, "home", meanwhile: Note);
                Play(1);
            } while (IsGreeted);
            return seen;

            void Note()
            {
                // Names each greeting once, however many steps it stays on the screen. The dialog
                // for skipping belongs to a story and is left out.
                if (PassBy() is { } what and not "SkipDialog" && !seen.Contains(what))
                    seen.Add(what);
            }
        }
    }

    /// <summary>What shows by itself there shows once: behind the message that leads to the title nobody would see it.</summary>
    [Fact]
    public void Who_comes_home_as_a_new_day_begins_sees_a_new_events_film_when_he_has_logged_in_again()
    {
        Enter(Place.Gacha);
        // A full day, so the day changes at whatever hour the test runs.
        Time.Advance(24 * 60 * 60);
        // Without a record of what was seen, the event's film is due again.
        EventStatus.Instance.event_status_dic.Clear();

        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Home && IsShown("ConfirmButton") && IsFree, "the message");
        // Gives a film that came too early time to show before its absence is checked.
        Play(3);
        Assert.StartsWith("ログインボーナスが更新されました。", Message);
        Assert.False(IsShown("EventPageMovieScreen(Clone)"));

        Tap("ConfirmButton");
        PlayUntil(
            () => IsShown("EventPageMovieScreen(Clone)"),
            "the film",
            meanwhile: () =>
            {
                // The message leads back to the title, where the game has to be started again.
                if (IsShown("StartButton"))
                    Tap("StartButton");
                else
                    PassBy();
            }
        );
    }

    [Fact]
    public void A_story_that_is_refused_keeps_no_news_from_the_player()
    {
        const string story = "code_story_play_0005";
        // The server refuses this story with a message, which the player must confirm below to get
        // on.
        Server.Faults.Plan(new PlannedFault("stories/" + story, Fault.Refuse, Message: "満員です"));
        BeginAtTitle();
        bool isTold = false;
        PlayUntil(
            () => SceneLoader.Instance.currentSceneName == "Home" && IsFree && !IsGreeted,
            "home",
            meanwhile: () =>
            {
                if (IsShown("ConfirmButton"))
                    Tap("ConfirmButton");
                else
                    isTold |= PassBy() == "HomeInformationWindow(Clone)";
            }
        );

        Assert.True(isTold);
        Assert.DoesNotContain(story, App.core.playerVO.seen_story_codes);
    }

    [Fact]
    public void The_stamps_of_the_day_can_follow_a_lesson_at_home()
    {
        Enter(Place.Home);
        int player = App.core.playerVO.id;
        // As for a new player: his first login brings none.
        OnServer(records => records.Of<BonusCard>(player).ForEach(records.Remove));

        // Called directly, in place of playing a lesson to its end.
        Stage.Root.GetBelow<HomeManager>()!.OnEndTutorialKindEnd();

        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.LoginBonus && IsFree, "the stamps of the day");
    }

    [Fact]
    public void Home_can_be_looked_at_alone()
    {
        Enter(Place.Home);

        Tap("HideButton");
        Play(0.5);
        Assert.False(IsShown("WorldButton"));
        // The button hides itself with the others, so the way back is a tap on the figure or the
        // back key.
        Assert.False(IsShown("HideButton"));

        Tap("TapAreaFace");
        Play(0.5);
        Assert.True(IsShown("WorldButton"));

        Tap("HideButton");
        Play(0.5);
        Stage.PressBack();
        Play(0.5);
        Assert.True(IsShown("WorldButton"));
        // The back key has been used up by showing the doors, and does not open a dialog as well.
        Assert.False(DialogManager.isOpenAnyDialog);
    }
}
