/*
 * Plays the World scene from the player's side: ways in and out, areas and their symbols, other
 * worlds, errands, the fighters' own stories, and what the header says. Most tests log in, call
 * OpenMap and tap symbols by area name through TapSymbol; others enter through LoadWithOpenQuest
 * or LoadWithOpenTower to land on a certain quest or tower. Waits end on scene names or visible
 * nodes, and short plays let movements finish before the next tap. The errand kept in
 * WorldManager.DeliveryQuestCode is static and survives a change of scene, which some tests rely
 * on and must clean up.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared;
using Scenes.Shared.UnitList;
using Scenes.World;
using Scenes.WorldStory;

namespace Client.Tests.world;

public class WorldMapTests : GameTest
{
    [Fact]
    public void From_home_a_player_taps_his_way_to_a_quest_and_back()
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
        // The button can be there while the scene is still loading, so both are waited for before
        // it is tapped.
        PlayUntil(() => IsShown("WorldButton") && !SceneLoader.Instance.isLoading, "home");
        Play(1);

        Tap("WorldButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
        Play(1);
        TapSymbol("栞の森");
        PlayUntil(() => IsShown("List"), "the area's quests");
        Play(1);
        Tap(Stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node.StagePosition);
        PlayUntil(() => IsShown("BattleButton"), "the quest");
        Play(1);

        // Each step back closes one layer: first the quest, then the area's list, and only the
        // third leaves the map for home.
        Tap("Btn_Back");
        Play(1);
        Assert.True(IsShown("List"));
        Tap("Btn_Back");
        Play(1);
        Assert.False(IsShown("List"));
        Tap("Btn_Back");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
        // Its lists lay beside the header, which outlives the map.
        Assert.Equal(0, SceneLoader.Instance.globalMenu.DialogHolder.ChildCount);
    }

    [Fact]
    public void A_quest_can_open_with_its_parties_and_leads_back_to_its_list()
    {
        SampleGame.LogIn();
        OpenMap();
        TapSymbol("栞の森");
        PlayUntil(() => IsShown("List"), "the area's quests");
        Play(1);
        var map = Stage.Root.GetBelow<WorldManager>()!;
        // The quest is taken from the data of the list on show, so its area is the one the player
        // must find himself in again.
        map.OpenQuestInfo(Stage.Root.GetBelow<WorldQuestScrollView>()!.tableData[0]._questMaster.code, isDirectOpenPartyEdit: true);
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"), "the parties");
        Play(1);
        // Closing the parties leads to the area's list, though the quest was opened past its file.
        Stage.Root.GetBelow<PartyEditScreen>()!.Close();
        PlayUntil(() => IsShown("List"), "the area's quests");

        map.OpenEventInfo("code_event_0001");
        // Hidden nodes are not counted here, so this holds as soon as the symbols are out of
        // sight, and JumpWorld has to bring them back.
        Assert.Empty(Stage.Root.GetAllBelow<WorldAreaSymbol>());
        map.JumpWorld();
        Assert.NotEmpty(Stage.Root.GetAllBelow<WorldAreaSymbol>());
    }

    [Fact]
    public void Areas_out_of_sight_are_pointed_to_from_the_edge()
    {
        SampleGame.LogIn();
        OpenMap();
        // At its first size the map shows every area, so each pointer is there but inactive.
        Assert.DoesNotContain(Pointers(), static pointer => pointer.Active);

        var map = Stage.Root.GetBelow<PinchEventHandler>()!;
        // Doubling the map and moving to a corner pushes an area out of sight. The short play
        // gives the pointers time to follow.
        map.Content.Scale = new(2);
        map.NormalizedPosition = new(1, 0);
        Play(0.1);

        var pointer = Assert.Single(Pointers(), static pointer => pointer.Active);
        // Stage positions count from the middle. A pointer at 5 percent of the width of 1136
        // stands at -0.45 * 1136 = -511.2, give or take 1.
        Assert.Equal((0.05f - 0.5f) * 1136, pointer.StagePosition.X, 1f);
    }

    /// <summary>Whoever began as a newcomer never has the tower's lesson.</summary>
    [Fact]
    public void The_towers_mark_goes_out_for_whoever_has_entered_one_of_them()
    {
        var player = SampleGame.LogIn();
        // The mark needs both: a lesson not yet had and no tower entered. They are set before the
        // map opens, since the symbol reads them then.
        player.unlocked_tutorials.Remove((int)TutorialDatas.KIND.TOWER);
        player.towers = [];
        OpenMap();
        var hill = Stage.Root.GetAllBelow<WorldAreaSymbol>().First(static area => area.areaMasterVO.kind == (int)AreaMasterVO.Kinds.Tower);
        var mark = hill.Node.Find("TowerMention")!;
        Assert.True(mark.Active);

        // The last tower that is available now is entered, and the lesson stays unlearnt, so that
        // entering alone must put the mark out.
        player.towers = [new() { tower_code = hill.areaMasterVO.towerMasterVOs.FindLast(static tower => tower.IsAvailable())!.code }];
        // The symbol is already built and is asked to look again. The same mark node is checked
        // before and after.
        hill.UpdateDispIcon();

        Assert.False(mark.Active);
    }

    [Fact]
    public void Another_world_has_areas_of_its_own()
    {
        SampleGame.LogIn();
        OpenMap();
        Tap("WorldB");
        // The change of worlds takes time, so the test waits for an area known to lie in the other
        // one before it looks at anything else.
        PlayUntil(
            () => Stage.Root.GetAllBelow<WorldAreaSymbol>().Exists(static area => area.areaMasterVO.name == "大閂の関"),
            "the other world"
        );
        Play(1);
        Assert.Equal(2, App.core.currentWorldCode);
        Assert.DoesNotContain(Stage.Root.GetAllBelow<WorldAreaSymbol>(), static area => area.areaMasterVO.name == "夜の港町");

        Tap("WorldA");
        PlayUntil(
            () => Stage.Root.GetAllBelow<WorldAreaSymbol>().Exists(static area => area.areaMasterVO.name == "夜の港町"),
            "the first one"
        );
        Play(1);
        // Coming back builds the first world's symbols anew, and an event's symbol must have its
        // remaining time again.
        var feast = Stage.Root.GetAllBelow<WorldAreaSymbol>().Find(static area => area.eventMasterVO is { isView: true })!;
        Assert.StartsWith("残り:", feast.Node.Find("OpeningpPeriodText")!.Get<Engine.Label>()!.Text);
    }

    [Fact]
    public void An_events_days_are_counted_on_after_a_list_has_closed()
    {
        SampleGame.LogIn();
        OpenMap();
        var areas = Stage.Root.GetAllBelow<WorldAreaSymbol>();
        // The label itself is kept, not only its text, so the last check looks at the same symbol
        // and not at one built later.
        var period = areas
            .Find(static area => area.eventMasterVO is { isView: true })!
            .Node.Find("OpeningpPeriodText")!
            .Get<Engine.Label>()!;
        string before = period.Text;

        areas.Find(static area => area.areaMasterVO.name == "栞の森")!.OnClick();
        Play(1);
        // A whole day passes while the list covers the map. The text must have changed once the
        // list is closed, which fails if counting stops for good when a list opens.
        Time.Advance(24 * 60 * 60);
        Tap("Btn_Back");
        Play(1);

        Assert.NotEqual(before, period.Text);
    }

    [Fact]
    public void Who_stands_on_the_map_is_taken_to_another_world_for_its_quest()
    {
        SampleGame.LogIn();
        OpenMap();
        // Any quest of world 2 will do, while the map stands in its first world. The master data
        // must hold one.
        var quest = MasterVO.Instance.quest_masters.Find(static quest => quest.areaMaster.world == 2)!;

        WorldSceneController.LoadWithOpenQuest(null, quest.code, false, true, false, false, 1);
        Play(1);

        Assert.Equal(quest.areaMaster.name, Find("AreaNameText").Get<Engine.Label>()!.Text);
        // With the area's list closed, the world behind it must be the quest's own: its name in
        // the header and its area among the symbols.
        Tap("Btn_Back");
        Play(1);
        Assert.Equal("関西", Find("AreaText").Get<Engine.Label>()!.Text);
        Assert.Contains(Stage.Root.GetAllBelow<WorldAreaSymbol>(), area => area.areaMasterVO == quest.areaMaster);
    }

    [Fact]
    public void A_lesson_finds_the_marked_place_by_its_name()
    {
        SampleGame.LogIn();
        OpenMap();
        bool isTapped = false;
        // No node bears this name, so the modal must stay inactive and not block the stage.
        TutorialPlayer.instance.modal.Set("Nobody", () => isTapped = true);
        Play(0.1);
        Assert.False(TutorialPlayer.instance.isModalActive);

        // Area symbols share this name, so the name alone can't tell them apart. A tap on another
        // area must not count, only one on the place the lesson means.
        TutorialPlayer.instance.modal.Set("WorldAreaSymbol(Clone)", () => isTapped = true);
        Play(0.1);
        TapSymbol("栞の森");
        Assert.False(isTapped);
        TapSymbol("稽古場 ruz");
        Assert.True(isTapped);
    }

    [Fact]
    public void A_quest_with_missions_shows_which_are_done()
    {
        var player = SampleGame.LogIn();
        const string quest = "code_quest_challenge_0103_01";
        // Only the second mission has a date, so of the three shown only the middle one is done.
        player.quests.Add(new() { quest_code = quest, second_mission_completed_at = "2026/01/10 12:00:00" });
        OpenMap();

        Stage.Root.GetBelow<QuestInfoScreenContainer>()!.Open(quest, viewjoin: true, null, null);
        Play(0.5);

        Assert.Equal([false, true, false], Stage.Root.GetAllBelow<MissionInfo>().Select(static mission => mission.isFinished));
    }

    /// <summary>
    /// The request comes from one area. Winning either quest of that area brings the player back to
    /// it, while a quest from elsewhere leads to the list of its own area.
    /// </summary>
    [Theory]
    [InlineData("code_quest_free_0102_01", true)]
    [InlineData("code_quest_free_0102_04", true)]
    [InlineData("code_quest_free_0103_01", false)]
    public void Whoever_fetches_what_somebody_asks_for_comes_back_to_him(string won, bool isWhereItIsFound)
    {
        SampleGame.LogIn().quests.Add(new() { quest_code = "code_quest_free_0102_01", reward_received_at = "2026/01/10 12:00:00" });
        OpenMap();
        const string delivery = "code_quest_delivery_0102_01";
        WorldSceneController.LoadWithOpenQuest(null, delivery, false, true, false, false, 1);
        PlayUntil(() => Stage.Root.GetBelow<DeliveryQuestInfoScreen>() != null, "his request");

        // The map is left and loaded again, as after a battle. The errand has to outlast that, and
        // it was set by nothing but the opened request.
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "another place");
        WorldSceneController.LoadWithOpenQuest(null, won, true, false, false, false, 1);
        // Either outcome ends the wait, so that a wrong one fails at the check below and not by
        // running out of time.
        PlayUntil(() => Stage.Root.GetBelow<DeliveryQuestInfoScreen>() != null || IsShown("AreaNameText"), "the map");
        Play(1);
        Assert.Equal(isWhereItIsFound, Stage.Root.GetBelow<DeliveryQuestInfoScreen>() != null);
        // The request covers the list, so it is closed before the area's name is read.
        if (isWhereItIsFound)
            Tap("Btn_Back");
        Play(0.5);
        Assert.Equal(isWhereItIsFound ? "栞の森" : "灯火の港", Find("AreaNameText").Get<Engine.Label>()!.Text);
        // The errand is static and would follow into later tests, where it could open a request
        // nobody expects.
        WorldManager.DeliveryQuestCode = "";
    }

    /// <summary>He has asked for it in his own story.</summary>
    [Fact]
    public void Whoever_fetches_something_for_a_fighter_comes_back_to_the_fighters_stories()
    {
        var player = SampleGame.LogIn();
        player.seen_story_codes.Add("code_story_sub_3231_02");
        // Both quests count as won: the one the player comes back from and the fighter's first,
        // which precedes the one with the request.
        foreach (string done in new[] { "code_quest_free_0102_01", "code_quest_sub_3231_01" })
            player.quests.Add(new() { quest_code = done, reward_received_at = "2026/01/10 12:00:00" });
        // The errand is set directly instead of by opening the request, so this test depends only
        // on the way back.
        WorldManager.DeliveryQuestCode = "code_quest_sub_3231_02";
        WorldSceneController.LoadWithOpenQuest(null, "code_quest_free_0102_01", true, false, false, false, 1);
        PlayUntil(() => Stage.Root.GetBelow<DeliveryQuestInfoScreen>() != null && !SceneLoader.Instance.IsSwitching, "his request");
        Play(1);
        Assert.Equal("絆ストーリー", SceneLoader.Instance.globalMenu.GetTitleText());
        // The request covers the line of his quests from the first moment: who stands there must have come all the same.
        var story = Stage.Root.GetBelow<WorldSubStoryManager>(hiddenToo: true)!;
        PlayUntil(() => story.Node.GetBelow<Orvane.Util.ChipController>(hiddenToo: true) != null, "the fighter on the line");
        WorldManager.DeliveryQuestCode = "";
    }

    [Fact]
    public void The_map_lies_open_when_the_fighters_own_stories_are_closed()
    {
        SampleGame.LogIn();
        WorldSceneController.LoadWithOpenQuest(null, "code_quest_sub_3101_01", true, false, false, false, 1);
        PlayUntil(() => IsShown("SubStoryScreen(Clone)"), "the fighters' own stories");
        Play(1);
        Assert.Equal("絆ストーリー", SceneLoader.Instance.globalMenu.GetTitleText());

        Tap("Btn_Back");
        Play(1);

        // The header must change back with the screen, and the tap that follows proves that
        // nothing invisible still covers the map.
        Assert.Equal("マップ", SceneLoader.Instance.globalMenu.GetTitleText());
        TapSymbol("栞の森");
        Play(1);
        Assert.True(IsShown("List"));
    }

    /// <summary>It had lain over the parties that set out for one of his quests.</summary>
    [Fact]
    public void An_areas_list_makes_room_for_the_story_of_a_fighter()
    {
        SampleGame.LogIn();
        OpenMap();
        TapSymbol("栞の森");
        Play(1);
        Tap(Stage.Root.GetBelow<SubStoryTab>()!.Node.StagePosition);
        PlayUntil(() => IsShown("SubStoryScreen(Clone)"), "his story");
        Play(1);
        // The list must be gone and not merely covered. Going back from the story brings it in
        // again, and a second step back closes it.
        Assert.Null(Stage.Root.GetBelow<WorldQuestListManager>());

        Tap("Btn_Back");
        Play(1);
        Assert.False(IsShown("SubStoryScreen(Clone)"));
        Assert.NotNull(Stage.Root.GetBelow<WorldQuestListManager>());
        Tap("Btn_Back");
        Play(1);
        Assert.Null(Stage.Root.GetBelow<WorldQuestListManager>());
    }

    [Fact]
    public void A_fighters_own_quest_ends_the_errand_for_somebody_else()
    {
        SampleGame.LogIn();
        OpenMap();
        WorldSceneController.LoadWithOpenQuest(null, "code_quest_delivery_0102_01", false, true, false, false, 1);
        PlayUntil(() => Stage.Root.GetBelow<DeliveryQuestInfoScreen>() != null, "his request");
        Play(1);
        Tap("Btn_Back");
        Play(1);
        const string own = "code_quest_sub_3101_01";
        // Opening a fighter's own quest must drop the errand that the request has just set. The
        // test goes through the screen itself and not through the scene's loading.
        SubStoryScreen.Show(Stage.Root.GetBelow<QuestInfoScreenContainer>()!).OpenQuestInfo(own);
        Play(1);

        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "another place");
        // The player comes back from that quest after the map was left. An errand still remembered
        // would show the old request over the fighters' stories.
        WorldSceneController.LoadWithOpenQuest(null, own, true, false, false, false, 1);
        PlayUntil(() => IsShown("SubStoryScreen(Clone)"), "the fighters' own stories");
        Play(1);

        Assert.Null(Stage.Root.GetBelow<DeliveryQuestInfoScreen>());
    }

    /// <summary>
    /// The way out must work with one layer open, the list, and with two, the list and a quest's
    /// file above it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_menus_way_to_the_map_leads_out_of_an_area(bool isQuestOpen)
    {
        SampleGame.LogIn();
        OpenMap();
        TapSymbol("栞の森");
        Play(1);
        if (isQuestOpen)
        {
            Tap(Stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node.StagePosition);
            PlayUntil(() => IsShown("BattleButton"), "the quest");
            Play(1);
        }

        Tap("Btn_menu");
        Play(1);
        Tap("WorldButton");
        Play(1);

        Assert.False(IsShown("BattleButton"));
        Assert.False(IsShown("List"));
        // The button to the other world belongs to the bare map, so seeing it, and then opening a
        // different area, proves that no rest of the old one is left.
        Assert.True(IsShown("WorldB"));
        TapSymbol("灯火の港");
        Play(1);
        Assert.True(IsShown("List"));
    }

    [Theory]
    [InlineData(9, "黄泉比良坂はプレイヤーLv10になると解放されます")]
    [InlineData(10, "黄泉比良坂")]
    public void Towers_wait_for_a_players_rank(int rank, string told)
    {
        SampleGame.LogIn().rank = rank;
        // The limit is set here so that ranks 9 and 10 stand on either side of it whatever the
        // game's data say.
        App.core.gameInfoVO.tower_useable_rank = 10;
        WorldSceneController.LoadWithOpenTower(null, MasterVO.Instance.tower_masters[0].code);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");

        // The whole text is compared. The refusal also begins with the tower's name, so looking
        // for a part of it would let both cases pass.
        Assert.Contains(Stage.Root.GetAllBelow<Engine.Label>(), label => label.Text == told);
    }

    [Fact]
    public void A_bosss_row_counts_what_was_filled_up_meanwhile()
    {
        SampleGame.LogIn();
        OpenMap();
        TapSymbol("栞の森");
        PlayUntil(() => Stage.Root.GetBelow<WorldQuestListItem>() != null, "the area's quests");
        Play(1);
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_challenge_0102_02"];
        // The first row of the list is given another quest, one whose row shows stamina against
        // cost.
        Stage.Root.GetBelow<WorldQuestListItem>()!.UpdateContent(new(quest, static () => { }));
        Assert.Contains(Stage.Root.GetAllBelow<Engine.Label>(), label => label.Text == $"{App.core.playerVO.ap}/{quest.required_item_num}");
        // The row is not filled again after this change. It must notice the new stamina by itself
        // within the short play, and the expected text is made from the new value.
        App.core.playerVO.ap += 40;
        Play(0.1);
        Assert.Contains(Stage.Root.GetAllBelow<Engine.Label>(), label => label.Text == $"{App.core.playerVO.ap}/{quest.required_item_num}");
    }

    [Fact]
    public void The_nest_of_raids_leads_to_where_they_are_hosted()
    {
        SampleGame.LogIn();
        OpenMap();
        TapSymbol("大口の巣");
        // The wait is the whole test: it fails if the groups of raids don't appear.
        PlayUntil(() => Stage.Root.GetBelow<RaidSelectQuestGroupManager>() != null, "the groups of raids");
    }

    [Fact]
    public void The_header_names_the_map_again_when_all_screens_close()
    {
        SampleGame.LogIn();
        OpenMap();
        RaidRecruitingManager.instance.Initialized("");
        RaidQuestInfoScreen.Show(MasterVO.Instance.QuestMasterDic["code_quest_raid_0003"], viewjoin: false, null);
        Play(1);
        // This makes sure the raid's screen really changed the title, or the last check would
        // prove nothing.
        Assert.Equal("レイド", SceneLoader.Instance.globalMenu.GetTitleText());
        ScreenManager.CloseAllScreen();
        Play(1);
        Assert.Equal("マップ", SceneLoader.Instance.globalMenu.GetTitleText());
    }

    private void OpenMap()
    {
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
        // The loading is over before the map has settled. Symbols are tapped by their place on the
        // stage, so they must have come to rest first.
        Play(1.5);
    }

    /// <summary>
    /// Gives the pointers among the direct children of Cursors, inactive ones too, so callers have
    /// to ask for Active themselves. The list is made anew at each call.
    /// </summary>
    private List<Engine.Node> Pointers()
    {
        var cursors = Stage.Root.Find("Cursors")!;
        return
        [
            .. Enumerable.Range(0, cursors.ChildCount).Select(index => cursors[index]).Where(static node => node.Name == "Pointer(Clone)"),
        ];
    }

    /// <summary>
    /// Taps the place where the symbol stands instead of calling its handler, so whatever lies
    /// above it gets the tap, as for a player. The area must be in the world on show, or First
    /// throws.
    /// </summary>
    private void TapSymbol(string area) =>
        Tap(Stage.Root.GetAllBelow<WorldAreaSymbol>().First(symbol => symbol.areaMasterVO.name == area).Node.StagePosition);
}
