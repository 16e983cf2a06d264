/*
 * Follows a player through an event with a server answering: story, film and help on the first
 * visit, rewards, draws, and the ways back. The clock is moved before LogInAndWait, since a client
 * takes its rows at login. Tests about other things mark story and help as seen before they load
 * the page, which would otherwise begin with them. TapUntil and PlayUntil then press buttons by
 * name until the next screen is there.
 */
using System.Numerics;
using Client.Tests.net;
using Engine;
using LocalServer.Quests;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.World;

namespace Client.Tests.eventpage;

/// <summary>Visits to an event with the server behind it.</summary>
public class EventVisitTests : OnlineTest
{
    private const string teams = "code_event_0003";

    /// <summary>As the calendar has it in the round of the first day.</summary>
    private const int daysToTeams = 12;

    /// <param name="leavesFilm">With the button while it runs, or with a tap anywhere once it has ended.</param>
    [Theory]
    [InlineData("SkipButton")]
    [InlineData("EndTapArea")]
    public void Who_comes_for_the_first_time_hears_the_story_sees_his_team_s_film_and_reads_the_help(string leavesFilm)
    {
        Time.Advance(TimeSpan.FromDays(daysToTeams).TotalSeconds);
        LogInAndWait();

        EventViewDialog.EventPageSceneLoad(teams);
        // The chain follows the order of a first visit: skip the story, confirm that, leave the
        // film, hear the team's name, close the help. Each step waits for what the next one taps,
        // so a screen left out or out of order stops the test.
        TapUntil("SkipButton", "SkipDialog");
        TapUntil("YesButton", "EventPageMovieScreen(Clone)");
        TapUntil(leavesFilm, "ConfirmButton");
        Assert.Contains(MasterVO.Instance.TeamMasterDic[App.core.playerVO.team_code].name, Message);
        TapUntil("ConfirmButton", "EventPageTutorialDialog(Clone)");
        TapUntil("CloseButton", "YourTeamImage");

        // Exactly one button may carry the player's team, and exactly one the mark of advancing;
        // none or two would fail.
        Assert.Single(Stage.Root.GetAllBelow<EventPageTopTeamBattleResultButton>(), static button =>
            button.Node.Find("YourTeamImage", hiddenToo: false) != null
        );
        Assert.Single(Stage.Root.GetAllBelow<EventPageTopTeamBattleResultButton>(), static button =>
            button.Node.Find("AdvanceImage", hiddenToo: false) != null
        );
    }

    [Fact]
    public void Whoever_clicks_on_from_the_story_has_the_help_still_before_him()
    {
        const string help = "EventPageTutorialDialog(Clone)";
        // A point beside the buttons, as from someone who simply taps on through the story.
        var beside = new Vector2(0, -300);
        LogInAndWait();
        EventViewDialog.EventPageSceneLoad("code_event_0001");
        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "the story");

        // The condition itself clicks and waits a second, so the clicking goes on through the
        // story until the help has come.
        PlayUntil(IsThereAfterClick, "the help");
        // Help that came by itself survives the first further click, which may still be meant for
        // the story. The second closes it.
        Assert.True(IsThereAfterClick());
        Assert.False(IsThereAfterClick());

        // Whoever asks for it knows that it comes.
        Tap(Stage.Root.GetBelow<EventPageTopTutorialButton>()!.Node.StagePosition);
        PlayUntil(() => IsShown(help));
        Play(0.5);
        // Help that was asked for has no such grace: the first click beside it closes it.
        Assert.False(IsThereAfterClick());

        bool IsThereAfterClick()
        {
            Tap(beside);
            Play(1);
            return IsShown(help);
        }
    }

    [Fact]
    public void Three_quests_of_one_place_bring_a_reward_that_is_fetched_there()
    {
        const string feast = "code_event_0001";
        string[] quests = ["code_quest_event_0001_01", "code_quest_event_0001_11", "code_quest_event_0001_12"];
        LogInAndWait();
        // The quests are won on the server alone. The client learns of them only through the
        // second login below.
        OnServer(records =>
        {
            foreach (string quest in quests)
                new Journey(records, Server.World.Masters, App.core.playerVO.id, Server.World.Now).Clear(quest);
        });
        LogInAndWait();
        var vo = MasterVO.Instance.EventMasterDic.Find(feast)!;
        App.core.playerVO.seen_story_codes.Add(vo.currentStoryCode);
        EventStatus.Instance.GetEventState(feast).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventPageSceneController.Load(feast, EVENT_ENTER_STATE.Top, null);
        PlayUntil(() => IsFree && IsShown("QuestButton1"));
        // Remembered before the reward is fetched, so that the gain of exactly 10 can be checked
        // without knowing the balance.
        int power = App.core.playerVO.free_power;
        TapUntil("QuestButton1", "AreaReward");

        // Tapping the chest goes on until the window with the reward opens; by then the power has
        // been added and the mark of a waiting reward must be gone.
        TapUntil("Scale(Clone)", "GetItemDialog(Clone)");

        Assert.Equal(power + 10, App.core.playerVO.free_power);
        Assert.False(IsShown("RewardAvailable"));
    }

    /// <summary>The page stays a few days longer, and so long its tickets are good.</summary>
    [Fact]
    public void The_door_to_the_draw_leads_there_also_when_the_event_has_ended()
    {
        const string feast = "code_event_0001";
        // After eleven days the event is over but its page can still be entered, which is the time
        // in which the door must stay unlocked.
        Time.Advance(TimeSpan.FromDays(11).TotalSeconds);
        LogInAndWait();
        App.core.playerVO.seen_story_codes.Add(MasterVO.Instance.EventMasterDic.Find(feast)!.currentStoryCode);
        EventStatus.Instance.GetEventState(feast).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventPageSceneController.Load(feast, EVENT_ENTER_STATE.Top, null);
        PlayUntil(() => IsFree && Stage.Root.GetBelow<EventPageTopGachaButton>() != null, "the page");
        var door = Stage.Root.GetBelow<EventPageTopGachaButton>()!;
        Assert.False(door.Node.Find("LockGO")!.Active);

        door.OnClickButton();

        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Gacha && IsFree, "the draws");
    }

    /// <summary>A bounty may lead into an event that its player has never visited.</summary>
    [Fact]
    public void Its_story_begins_when_the_news_of_the_battle_has_been_told()
    {
        LogInAndWait();
        // The callback raises the waiting flag as the news would, and the test lowers it by hand.
        // So it decides itself when the news is over.
        WorldSceneController.LoadWithOpenQuest(
            static () => TutorialPlayer.instance.waitingFlg = 1,
            "code_quest_event_0001_01",
            isWin: true,
            isWorldScene: false,
            isPvPScene: false,
            iSubStoryList: false,
            initWorldCode: 1
        );
        PlayUntil(() => IsFree && IsShown("EventData"));
        // Two seconds give a story that starts too early the time to show itself.
        Play(2);
        Assert.False(StoryManager.Instance.IsStoryPlaying);

        TutorialPlayer.instance.waitingFlg = 0;
        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "the story");
    }

    /// <summary>The first list of the map that a player opens may be an event's.</summary>
    [Fact]
    public void Its_story_begins_when_the_lesson_about_free_quests_is_over()
    {
        LogInAndWait();
        Ways.Open(Place.Map);
        PlayUntil(() => IsFree && Stage.Root.GetBelow<WorldManager>() != null, "the map");
        // Taking the lesson from the list makes it due again. This happens once the map stands, so
        // that the lesson begins with the opening of the area.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.FREE_QUEST);

        Stage.Root.GetBelow<WorldManager>()!.FindArea("大返却祭")!.OnClick();
        PlayUntil(static () => TutorialPlayer.instance.playing, "the lesson");
        Play(2);
        // The story must not even be getting ready while the lesson runs, so the state is checked
        // and not just whether it plays.
        Assert.Equal(StoryManager.State.None, StoryManager.Instance.CurrentState);

        TutorialPlayer.instance.Close();
        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "the story");
    }

    [Fact]
    public void A_story_of_old_is_told_from_its_list_which_shows_so_afterwards()
    {
        const string feast = "code_event_0001";
        LogInAndWait();
        var vo = MasterVO.Instance.EventMasterDic.Find(feast)!;
        App.core.playerVO.seen_story_codes.Add(vo.currentStoryCode);
        EventStatus.Instance.GetEventState(feast).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventPageSceneController.Load(feast, EVENT_ENTER_STATE.StoryLookingBack, null);
        PlayUntil(() => IsFree && IsShown("RaidQuestListItem(Clone)"));
        Play(1);
        var row = Stage.Root.GetBelow<EventPageStoryLookingBack>()!.Node.GetBelow<WorldQuestListItem>()!;
        // The row has to start as unread, or the check at the end would prove nothing.
        Assert.False(row.questMaster.isCleared);

        row.OnClick();
        TapUntil("YesButton", "StoryPlayer(Clone)");
        TapUntil("SkipButton", "SkipDialog");
        TapUntil("YesButton", "RaidQuestListItem(Clone)");

        // Asks the row held since the beginning, so the story must have marked the same quest that
        // the list showed.
        PlayUntil(() => row.questMaster.isCleared);
    }

    [Fact]
    public void Whoever_looks_at_his_party_twice_still_finds_back_to_the_event()
    {
        const string feast = "code_event_0001";
        LogInAndWait();
        var vo = MasterVO.Instance.EventMasterDic.Find(feast)!;
        App.core.playerVO.seen_story_codes.Add(vo.currentStoryCode);
        EventStatus.Instance.GetEventState(feast).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventPageSceneController.Load(feast, EVENT_ENTER_STATE.DamageRanking, null);
        PlayUntil(() => IsFree && Stage.Root.GetBelow<DamageRankingQuestInfoScreen>() != null);
        // Two visits, because a way back that piles up with each visit would not show after one.
        for (int visit = 0; visit < 2; visit++)
        {
            Stage.Root.GetBelow<DamageRankingQuestInfoScreen>()!.OnClickBattleButton();
            PlayUntil(() => IsFree && IsShown("PartyEditScreen(Clone)"));
            Play(1);
            ScreenManager.Return();
            Play(1);
        }

        // A single return must lead to the first view, with no party screen left over in between.
        SceneLoader.Instance.InvokeOnClickReturnButton();

        PlayUntil(() =>
            Stage.Root.GetBelow<EventPageManager>() is var page && page != null && page.CurrentState == EventPageManager.State.Top
        );
    }

    /// <summary>Taps whenever the button answers, until the next thing is there.</summary>
    private void TapUntil(string button, string next) =>
        PlayUntil(() =>
        {
            // Looked at before tapping, so that no tap too many falls on the screen that has just
            // come.
            if (IsShown(next))
                return true;
            // The order matters: the button is searched for only when it is shown, and tapped only
            // when it would answer. Until then the round passes without a tap.
            if (IsFree && IsShown(button) && Find(button).Get<Button>()!.Answers)
                Tap(button);
            // Even after a tap the answer is no; whether it led anywhere is seen in a later round,
            // when time has passed.
            return false;
        });
}
