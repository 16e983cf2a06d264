/*
 * Drives the client's world map as a player would, and checks the list that opens beside an area,
 * how the map moves with it, and what a tap on a quest brings. A test logs in first, then changes
 * the player's data where it needs to, and only then loads the scene, so that the map comes up
 * with those data in place. Most tests load it through Open, some by way of TapEventQuest; what
 * they check is then read from the nodes on the stage, once Play has let the movements run.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared;
using Scenes.World;

namespace Client.Tests.world;

public class AreaListTests : GameTest
{
    [Fact]
    public void An_events_rewards_wait_along_its_gauge()
    {
        var player = SampleGame.LogIn();
        // With the events' stories already seen, none comes between the opening of the map and the
        // look at the gauge.
        player.seen_story_codes.AddRange(MasterVO.Instance.event_masters.SelectMany(static row => row.eventStoryCodes));
        App.core.gameInfoVO.receive_area_reward_per_quests = 1;
        // One finished quest, at one quest for each reward, earns one reward: of all the marks on
        // the gauge a single one may show RewardAvailable.
        player.quests.Add(new() { quest_code = "code_quest_event_0001_01", reward_received_at = "2026/01/10 12:00:00" });

        Open("code_quest_event_0001_01");

        var marks = Stage.Root.GetAllBelow<AreaRewardScale>();
        Assert.Equal(MasterVO.Instance.AreaMasterDic["code_area_event_0001"].containSoloQuestNum, marks.Count);
        Assert.Equal(1, marks.Count(static mark => mark.Node.Find("RewardAvailable", hiddenToo: false) != null));
        // Many events begin and end in the small hours.
        Assert.Matches(@"^開催期間:\d\d/\d\d \d\d:\d\d ～ \d\d/\d\d \d\d:\d\d$", Find("PeriodText").Get<Engine.Label>()!.Text);
        // Home has nothing more to tell him of it.
        Assert.False(EventStatus.Instance.GetEventState("code_event_0001").top_new_flg);
    }

    [Fact]
    public void A_tap_beside_the_list_closes_it_but_not_a_second_one_on_its_area()
    {
        SampleGame.LogIn();
        Open("");
        var forest = Stage.Root.GetAllBelow<WorldAreaSymbol>().Find(static symbol => symbol.areaMasterVO.name == "栞の森")!;
        // Read once, before the map moves: all three taps go to this same point of the stage,
        // wherever the area is by then. The first opens the list, the second, 0.6 seconds later,
        // must leave it open, and the third closes it.
        var place = forest.Node.StagePosition;
        Tap(place);
        Play(0.6);
        Tap(place);
        Play(1);
        Assert.True(IsShown("List"));

        Tap(place);
        Play(0.5);

        Assert.False(IsShown("List"));
        Assert.True(IsShown("WorldB"));
    }

    [Fact]
    public void A_list_that_is_closed_while_it_comes_finds_its_place_and_the_maps_again()
    {
        SampleGame.LogIn();
        Open("");
        var map = Stage.Root.GetBelow<PinchEventHandler>()!.Content;
        var mapPlace = map.Position;
        var forest = Stage.Root.GetAllBelow<WorldAreaSymbol>().Find(static symbol => symbol.areaMasterVO.name == "栞の森")!;
        forest.OnClick();
        Play(1);
        var listPlace = Find("List").StagePosition;
        Tap("Btn_Back");
        Play(0.1);

        // Opened 0.1 seconds into the closing, closed again after 0.05 more, and opened once more
        // without a frame between, so that each movement breaks into the one before. A list that
        // took a place on its way for its resting place would not end at listPlace.
        forest.OnClick();
        Play(0.05);
        Tap("Btn_Back");
        forest.OnClick();
        Play(1);

        Assert.Equal(listPlace, Find("List").StagePosition);
        Tap("Btn_Back");
        Play(1);
        Assert.Equal(mapPlace, map.Position);
    }

    /// <param name="quest">Of the place at the map's right end; none for a tap on it while the clouds still part.</param>
    [Theory]
    [InlineData("code_quest_main_0105_10")]
    [InlineData("")]
    public void A_place_at_the_maps_end_stays_beside_its_list(string quest)
    {
        SampleGame.LogIn();
        // Not through Open, whose further second would let the clouds part: without a quest, the
        // tap must come right after loading. With a quest, the scene opens the list by itself.
        WorldSceneController.LoadWithOpenQuest(null, quest, false, false, false, false, 1);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
        var place = Stage.Root.GetAllBelow<WorldAreaSymbol>().Find(static symbol => symbol.areaMasterVO.name == "燃える文庫")!;
        if (quest.Length == 0)
            place.OnClick();

        Play(4);

        Assert.InRange(place.Node.StagePosition.X, -290, -260);
        Tap("Btn_Back");
        Play(1);
        Assert.True(Stage.Root.GetBelow<PinchEventHandler>()!.Enabled);
    }

    /// <summary>An event's place tells its story the first time.</summary>
    [Fact]
    public void The_map_can_be_moved_though_a_story_has_hidden_its_clouds()
    {
        SampleGame.LogIn();
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
        Stage.Root.GetAllBelow<WorldAreaSymbol>()[0].OnClick();
        Play(0.3);
        // Hides the main content and shows it again by hand, 0.3 seconds after the tap, so that
        // the test need not wait for a story to play.
        SceneLoader.Instance.ChangeMainContent(false);
        Play(0.3);
        SceneLoader.Instance.ChangeMainContent(true);
        Play(0.3);
        Assert.False(IsShown("CloudIn"));

        Tap("Btn_Back");
        Play(1);

        Assert.True(Stage.Root.GetBelow<PinchEventHandler>()!.Enabled);
    }

    [Fact]
    public void A_raid_of_an_event_opens_its_file()
    {
        TapEventQuest("code_quest_raid_event_0001");
        PlayUntil(() => Stage.Root.GetBelow<RaidQuestInfoScreen>() != null, "the raid's file");
    }

    [Fact]
    public void A_quest_without_a_battle_is_told()
    {
        TapEventQuest("code_quest_event_story_0001");
        Assert.Equal("ストーリーを再生しますか？", Find("MainText").Get<Engine.Label>()!.Text);
    }

    /// <summary>
    /// Logs in by itself, so a test calls it first and needs no Open of its own.
    /// </summary>
    private void TapEventQuest(string code)
    {
        var player = SampleGame.LogIn();
        player.seen_story_codes.AddRange(MasterVO.Instance.event_masters.SelectMany(static row => row.eventStoryCodes));
        // The quests that must come before this one count as finished, so that it is open to him.
        player.quests.AddRange(
            MasterVO
                .Instance.QuestMasterDic[code]
                .requiredQuestMasters.Select(static quest => new QuestVO
                {
                    quest_code = quest.code,
                    reward_received_at = "2026/01/10 12:00:00",
                })
        );
        Open(code);
        // Only rows in sight exist.
        var list = Stage.Root.GetBelow<WorldQuestScrollView>()!;
        WorldQuestListItem? row = null;
        // Tries up to 20 places, from 0 to 1900, and plays a moment at each so that its rows come
        // into being. If the quest is at none of them, row stays null and the click below ends the
        // test with an exception.
        for (float place = 0; row == null && place < 2000; place += 100)
        {
            list.setFirstVerticalPosition(place);
            Play(0.1);
            row = list.Node.GetAllBelow<WorldQuestListItem>().Find(row => row.questMaster.code == code);
        }
        row!.OnClick();
        Play(0.5);
    }

    /// <summary>
    /// An empty quest shows the map alone, a code also the list of that quest's area.
    /// </summary>
    private void Open(string quest)
    {
        WorldSceneController.LoadWithOpenQuest(null, quest, false, false, false, false, 1);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
        Play(1);
    }
}
