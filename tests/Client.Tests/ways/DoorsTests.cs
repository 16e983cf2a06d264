/*
 * Opens the game's doors one after another and checks where each leads, what refuses it and what
 * becomes of the screens already open. The tests work on a sample game without a server: they
 * change the player's quests, rank or lessons, or move the clock, and then go through Ways,
 * AchievementWays or a dialog. A refusal is read from the message on the screen or from WhyNot.
 * Whatever is changed in the shared master rows is put back within the test. AwaitScene and IsOn
 * tell when a way has reached its end.
 */
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Guild;
using Scenes.Home.Achievement;
using Scenes.Shared;
using Scenes.Shop;
using Scenes.World;
using Scenes.WorldStory;
using static Orvane.VO.ShopHelpMasterVO;

namespace Client.Tests.ways;

/// <summary>Where the game's doors lead, and what keeps them shut.</summary>
public class DoorsTests : GameTest
{
    /// <summary>The player has heard how each event begins: that story would be asked for, and nobody answers here.</summary>
    public DoorsTests() =>
        SampleGame.Begin().seen_story_codes.AddRange(MasterVO.Instance.event_masters.SelectMany(static row => row.eventStoryCodes));

    /// <summary>
    /// What the code means depends on the place: a world, a tower, a quest, an episode or an event.
    /// The same place can lead to different scenes, as a free quest opens the map and a main quest
    /// the story.
    /// </summary>
    [Theory]
    [InlineData(Place.Map, "2", SceneName.World)]
    [InlineData(Place.FreeQuests, "", SceneName.World)]
    [InlineData(Place.SubStories, "", SceneName.World)]
    [InlineData(Place.Towers, "code_tower_0001", SceneName.World)]
    [InlineData(Place.WorldBoss, "", SceneName.World)]
    [InlineData(Place.Quest, "code_quest_free_0103_01", SceneName.World)]
    [InlineData(Place.Quest, "code_quest_main_0102_40", SceneName.WorldStory)]
    [InlineData(Place.Story, "0", SceneName.WorldStory)]
    [InlineData(Place.Event, "", SceneName.EventPage)]
    [InlineData(Place.Event, "code_event_0005", SceneName.EventTowerPage)]
    [InlineData(Place.EventRaids, "", SceneName.EventPage)]
    public void A_way_leads_to_its_scene(Place place, string code, string scene)
    {
        Assert.True(Ways.Open(place, code));
        AwaitScene(scene);
    }

    [Fact]
    public void An_event_with_a_tower_of_its_own_has_no_raids()
    {
        var (rows, events) = (MasterVO.Instance, MasterVO.Instance.event_masters);
        // Leaves this event alone in the list, so that no other one with raids can open the door.
        rows.event_masters = events.FindAll(static row => row.code == "code_event_0005");
        bool isOpen = Ways.Open(Place.EventRaids);
        // Put back before the assertion, so that a failure does not leave the shortened list
        // behind.
        rows.event_masters = events;
        Assert.False(isOpen);
    }

    /// <summary>
    /// Null from WhyNot means that nothing stands in the way. One day after its beginning the war
    /// is open like other events; after four days the general door finds no event any more, as the
    /// war is the only one in the list.
    /// </summary>
    [Theory]
    [InlineData(1, null)]
    [InlineData(4, "現在イベントが開催されておりません")]
    public void The_alliances_event_is_one_like_others_until_its_arena_opens(int days, string? refusal)
    {
        var (rows, events) = (MasterVO.Instance, MasterVO.Instance.event_masters);
        var war = rows.EventMasterDic["code_event_0002"];
        // Advance takes seconds counted from the present, hence the wanted moment less App.Now.
        Time.Advance((war.beginningAt.AddDays(days) - App.Now).TotalSeconds);
        rows.event_masters = [war];
        string? heard = Ways.WhyNot(Place.Event);
        rows.event_masters = events;
        Assert.Equal(refusal, heard);
    }

    /// <summary>
    /// Most doors wait for a quest, the tower for a rank. Its {0} is filled with the rank from the
    /// game's settings; the other texts have no gap and pass through Format unchanged.
    /// </summary>
    [Theory]
    [InlineData(Place.FreeQuests, "", "マップは1部1章5節をクリアすると解放されます")]
    [InlineData(Place.Quest, "code_quest_free_0103_01", "マップは1部1章5節をクリアすると解放されます")]
    [InlineData(Place.SubStories, "", "絆ストーリーは1部3章5節をクリアすると解放されます")]
    [InlineData(Place.Event, "", "イベントは1部1章5節をクリアすると解放されます")]
    [InlineData(Place.Events, "", "イベントは1部1章5節をクリアすると解放されます")]
    [InlineData(Place.Units, nameof(TutorialDatas.KIND.UNIT_GIFT), "ギフトは1部1章5節をクリアすると解放されます")]
    [InlineData(Place.RaidRooms, "", "レイドは1部2章5節をクリアすると解放されます")]
    [InlineData(Place.Weapons, "", "装備は1部2章5節をクリアすると解放されます")]
    [InlineData(Place.Arena, "", "闘技場は1部2章5節をクリアすると解放されます")]
    [InlineData(Place.ScoreAttack, "", "スコアアタックは『灯台の借り主』をクリアすると解放されます")]
    [InlineData(Place.Tower, "code_tower_0001", "黄泉比良坂はプレイヤーLv{0}になると解放されます")]
    [InlineData(Place.PaymentShop, "", "今は先を急ぎましょう！")]
    public void Whoever_comes_too_early_stays_and_hears_why(Place place, string code, string words)
    {
        // Without quests and at rank 1 the player fails both sorts of condition, so one setting
        // serves all the rows.
        App.core.playerVO.quests.Clear();
        App.core.playerVO.rank = 1;
        bool hasLeft = false;

        // The leave callback belongs to a door that opens. A refused one must not call it, or the
        // dialog the player came from would be gone for nothing.
        Assert.False(Ways.Open(place, code, leave: () => hasLeft = true));

        Assert.False(hasLeft);
        Assert.Equal(string.Format(words, App.core.gameInfoVO.tower_useable_rank), Told);
    }

    /// <summary>Banners lead to the others.</summary>
    [Fact]
    public void Of_all_events_of_now_the_first_and_the_last_are_shown()
    {
        var open = MasterVO.Instance.event_masters.FindAll(static row => row.isOpen);
        // With two events or fewer, the first and the last would be all of them and the test would
        // prove nothing.
        Assert.True(open.Count > 2);

        Assert.True(Ways.Open(Place.Events));
        Play(1);

        var shown = Stage.Root.GetAllBelow<EventViewItem>().Select(static item => item.Node.Find("NameText")!.Get<Label>()!.Text);
        // Compares the order as well: the first open event stands before the last.
        Assert.Equal([open[0].name, open[^1].name], shown);
    }

    /// <summary>The towers and the beast as well: both stand there for everybody.</summary>
    [Theory]
    [InlineData(Place.Map, null)]
    [InlineData(Place.Towers, "TowerList(Clone)")]
    [InlineData(Place.WorldBoss, null)]
    public void Whoever_has_just_begun_may_look_at_the_map(Place place, string? list)
    {
        // Quests, areas and the later lessons all go, which leaves a player who has barely begun.
        App.core.playerVO.quests.Clear();
        App.core.playerVO.areas.Clear();
        App.core.playerVO.unlocked_tutorials.RemoveAll(static lesson => lesson > (int)TutorialDatas.KIND.UNIT);

        Assert.True(Ways.Open(place));

        AwaitScene(SceneName.World);
        // No list is named where reaching the map is all that is asked.
        Assert.True(list is null || IsShown(list));
    }

    /// <summary>The lesson leads to the first raid; until then the quests' list alone shows them.</summary>
    [Fact]
    public void Nobody_is_sent_where_a_lesson_is_still_to_lead_him()
    {
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.RAID);
        // The door itself is open; it is the help button that holds the player back while the
        // lesson is missing.
        Assert.True(Ways.IsOpen(Place.RaidRooms));
        SceneLoader.Instance.globalMenu.OnClickRaidHelpButton();
        Assert.Equal(TutorialDatas.TUTORIAL_SHORTMESSAGE_RAID, Told);
        Assert.False(ScreenManager.isOpenAnyScreen);
    }

    /// <summary>
    /// A row without a refusal skips the first half and only checks where the entry leads.
    /// </summary>
    [Theory]
    [InlineData(FUNCITON.TO_WORLD_MAP, SceneName.World, "マップは1部1章5節をクリアすると解放されます")]
    [InlineData(FUNCITON.TO_EVENT, SceneName.EventPage, "イベントは1部1章5節をクリアすると解放されます")]
    [InlineData(FUNCITON.TO_PVP, SceneName.PvPEvent, "闘技場は1部2章5節をクリアすると解放")]
    [InlineData(FUNCITON.TO_TOWER, SceneName.World, null)]
    [InlineData(FUNCITON.TO_UNIT, SceneName.Unit, null)]
    public void The_shops_help_leads_to_where_coins_are_earned(FUNCITON function, string scene, string? refusal)
    {
        // A copy is needed, because Clear empties the very list that is given back its quests
        // below.
        var quests = App.core.playerVO.quests.ToList();
        var help = Dialogs.New<ShopHelpDialog>();
        help.Initialize(null, null, isTradeShop: false);
        DialogManager.Open(help);
        Play(0.5);
        if (refusal is not null)
        {
            App.core.playerVO.quests.Clear();
            help.OnClickListItem((int)function);
            // After a refusal the help must still be open, so that the player can choose something
            // else.
            Assert.Equal((refusal, DialogBase.Mode.Opened), (Told, help.mode));
            App.core.playerVO.quests.AddRange(quests);
        }

        help.OnClickListItem((int)function);

        AwaitScene(scene);
        // The variable still holds its reference, so this can only come true through the type's
        // own comparison, for a dialog that is gone.
        Assert.True(help == null);
    }

    [Theory]
    [InlineData(AchievementMasterVO.KIND_UNIT_GIFT, SceneName.Unit)]
    [InlineData(AchievementMasterVO.KIND_FREE_QUEST_COUNT, SceneName.World)]
    [InlineData(AchievementMasterVO.KIND_FREE_QUEST_KIND, SceneName.World)]
    [InlineData(AchievementMasterVO.KIND_DEFEAT_ENEMY_IN_SCENARIO_RAID, SceneName.EventPage)]
    [InlineData(AchievementMasterVO.KIND_PVP_COUNT, SceneName.PvPEvent)]
    [InlineData(AchievementMasterVO.KIND_HOME_TAP, SceneName.Home)]
    public void A_mission_leads_there_from_wherever_the_player_is(int kind, string scene)
    {
        // Two scenes are visited first and the player ends in the shop. None of the rows expects
        // the shop, so each mission has to bring about a real change of scene.
        Ways.Open(Place.Units);
        AwaitScene(SceneName.Unit);
        Ways.Open(Place.Shop);
        AwaitScene(SceneName.Shop);

        AchievementWays.Go(new() { kind = kind });

        AwaitScene(scene);
    }

    [Fact]
    public void On_the_map_a_quests_list_takes_the_place_of_what_lies_over_it()
    {
        Ways.Open(Place.Map);
        AwaitScene(SceneName.World);
        // A bare screen is enough to stand for anything that may lie over the map.
        ScreenManager.Open(new Node("Screen").Add<ScreenBase>());

        // The map is already the current scene, so the list opens within it and a short wait is
        // enough.
        Ways.Open(Place.Map, "code_quest_free_0103_01");
        Play(1);

        Assert.False(ScreenManager.isOpenAnyScreen);
        Assert.True(IsShown("QuestList(Clone)"));
    }

    /// <summary>
    /// The last column picks the key: true for the quests' button of the main menu, false for an
    /// entry of the shortcuts. Each must close the list that was open.
    /// </summary>
    [Theory]
    [InlineData(Place.Map, "code_quest_free_0103_01", "QuestList(Clone)", false)]
    [InlineData(Place.Map, "code_quest_free_0103_01", "QuestList(Clone)", true)]
    [InlineData(Place.Towers, "", "TowerList(Clone)", false)]
    public void What_the_keys_open_takes_the_place_of_the_maps_list(Place place, string code, string list, bool isQuests)
    {
        Ways.Open(Place.Map);
        AwaitScene(SceneName.World);
        Ways.Open(place, code);
        Play(1);
        Assert.True(IsShown(list));
        var keys = Dialogs.New<ShortcutDialog>();
        keys.Initialize();
        DialogManager.Open(keys);
        Play(1);

        if (isQuests)
            keys.Node.GetBelow<MainMenu>()!.OnClickQuestListButton();
        else
            keys.OnClickItem();
        Play(1);

        Assert.False(IsShown(list));
    }

    /// <summary>The file lies over its list, which comes back with it.</summary>
    [Fact]
    public void Over_a_quests_file_the_keys_take_nothing_away()
    {
        OpenQuestsFile();
        Scenes.Home.QuestListScreen.Show();
        Play(1);

        // Each return takes off one layer: first the list opened from the keys, then the quest's
        // file, then the file's own list.
        PressReturn();
        Assert.True(IsShown("QuestInfoScreen(Clone)"));
        PressReturn();
        Assert.True(IsShown("QuestList(Clone)"));
        PressReturn();
        Assert.False(IsShown("QuestList(Clone)"));

        void PressReturn()
        {
            // Calls the loader's handler for the return button directly, without looking for the
            // button on the screen.
            SceneLoader.Instance.InvokeOnClickReturnButton();
            Play(0.5);
        }
    }

    [Fact]
    public void Of_a_quests_file_nothing_stays_over_an_alliances_page()
    {
        OpenQuestsFile();

        // Both the file and the list under it have to go; closing the file alone would bring its
        // list back.
        GuildHome.MakeRoom();
        Play(1);

        Assert.False(IsShown("QuestInfoScreen(Clone)"));
        Assert.False(IsShown("QuestList(Clone)"));
    }

    [Fact]
    public void The_fighters_stories_end_with_their_screen()
    {
        Ways.Open(Place.SubStories);
        AwaitScene(SceneName.World);
        Play(1);
        // Noted while the stories are open, to prove below that the map does not keep their music.
        var music = SceneLoader.Instance.GetCurrentController()!.bgmName;

        Ways.Open(Place.Map);
        Play(1);

        Assert.Equal("マップ", SceneLoader.Instance.globalMenu.GetTitleText());
        Assert.NotEqual(music, SceneLoader.Instance.GetCurrentController()!.bgmName);
        Ways.Open(Place.SubStories);
        // The scene was the map's all along, so waiting for its name would end at once; the screen
        // itself has to be awaited.
        PlayUntil(() => IsShown("SubStoryScreen(Clone)") && !SceneLoader.Instance.IsSwitching, "the stories");
        // This time the scene is left with the stories still open. On the way back through the
        // towers nothing of them may remain in the title.
        Ways.Open(Place.Home);
        AwaitScene(SceneName.Home);
        Ways.Open(Place.Towers);
        AwaitScene(SceneName.World);
        Assert.Equal("マップ", SceneLoader.Instance.globalMenu.GetTitleText());
    }

    [Fact]
    public void A_door_that_takes_the_place_of_the_fighters_stories_bears_its_own_title()
    {
        Ways.Open(Place.SubStories);
        AwaitScene(SceneName.World);
        Play(1);

        Ways.Open(Place.Slope);
        Play(0.5);

        // The stories' screen closes as the new one opens; its closing must not put the map's
        // title over that of the slope.
        Assert.Equal("塔", SceneLoader.Instance.globalMenu.GetTitleText());
    }

    [Fact]
    public void A_page_over_the_fighters_stories_keeps_its_title_when_they_close()
    {
        Ways.Open(Place.SubStories);
        AwaitScene(SceneName.World);
        Play(1);
        ScreenManager.Open(Dialogs.New<SearchGuildScreen>());

        // Clears what lies beneath the open page, the stories included, while the page itself
        // stays and must keep its own title.
        ScreenManager.ClearAllPreScreenStacks();

        Assert.Equal("同盟", SceneLoader.Instance.globalMenu.GetTitleText());
        // With the stories gone, returning leads straight to the map, and the title must say so.
        ScreenManager.Return();
        Play(0.5);
        Assert.Equal("マップ", SceneLoader.Instance.globalMenu.GetTitleText());
    }

    [Fact]
    public void From_one_story_the_way_to_another_leads_there()
    {
        Ways.Open(Place.Story, "0");
        AwaitScene(SceneName.WorldStory);
        // Any episode from 1 to 9 will do, as long as it differs from 0, where the test begins.
        int other = MasterVO.Instance.chapter_masters.Find(static row => row.episode is > 0 and < 10)!.episode;

        Ways.Open(Place.Story, $"{other}");
        // Both stories share one scene, so its name cannot show the change. The old line has to
        // vanish before AwaitScene means anything.
        PlayUntil(() => !IsOn(0), "the other story");

        AwaitScene(SceneName.WorldStory);
        Assert.True(IsOn(other));
    }

    /// <summary>
    /// With the first part told, quest 0202_50 leads to episode 2 and 0205_50 to episode 3. Without
    /// it, even 0202_50 leads back to episode 0.
    /// </summary>
    [Theory]
    [InlineData("code_quest_main_0202_50", true, 2)]
    [InlineData("code_quest_main_0205_50", true, 3)]
    [InlineData("code_quest_main_0202_50", false, 0)]
    public void A_mission_for_the_story_leads_to_the_line_that_goes_on_towards_its_quest(string quest, bool isFirstPartTold, int episode)
    {
        const string lastOfFirstPart = TutorialDatas.PART_ONE_LAST_QUEST_CODE;
        // An entry the sample may already have is removed first, so that isFirstPartTold alone
        // decides.
        App.core.playerVO.quests.RemoveAll(static own => own.quest_code == lastOfFirstPart);
        if (isFirstPartTold)
            App.core.playerVO.quests.Add(new() { quest_code = lastOfFirstPart, reward_received_at = "2026/01/10 12:00:00" });
        // Episode 1 is none of the expected ones, so the check at the end cannot pass before the
        // mission has led anywhere.
        Ways.Open(Place.Story, "1");
        AwaitScene(SceneName.WorldStory);

        AchievementWays.Go(new() { kind = AchievementMasterVO.KIND_QUEST_CLEAR_NUM, kind_code = quest });

        PlayUntil(() => IsOn(episode), "its line");
    }

    /// <summary>His next battle on the event's page ends there.</summary>
    [Fact]
    public void Whoever_only_looks_at_a_towers_door_stays_in_his_event()
    {
        // Another event is set as the current one beforehand, so that any change made by the door
        // would be seen.
        App.core.currentEventCode = "code_event_0003";

        Assert.True(Ways.Open(Place.Slope));

        Assert.Equal("code_event_0003", App.core.currentEventCode);
    }

    /// <summary>
    /// The days count from the season's beginning. The day before, the refusal names the date; one
    /// day in there is none; after thirty days the contest is over and a text without a date is
    /// given.
    /// </summary>
    [Theory]
    [InlineData(-1, "闘技場は {0:yyyy/MM/dd} より開催")]
    [InlineData(1, null)]
    [InlineData(30, "闘技場は現在開催されていません")]
    public void An_events_contest_says_when_it_opens(int days, string? words)
    {
        var season = MasterVO.Instance.pvp_masters.Find(static row => row.event_code == "code_event_0003")!;
        Time.Advance((season.beginningAt.AddDays(days) - App.Now).TotalSeconds);

        Assert.Equal(words is null ? null : string.Format(words, season.beginningAt), Ways.WhyNot(Place.PvpEvent, "code_event_0003"));
    }

    [Fact]
    public void A_mission_for_an_area_opens_its_list_on_the_map_at_a_quest_that_is_open()
    {
        Ways.Open(Place.Map);
        AwaitScene(SceneName.World);

        // Only the area is given and no quest's code, so the way has to find a quest there by
        // itself.
        AchievementWays.Go(new() { kind = AchievementMasterVO.KIND_QUEST_CLEAR_NUM, area_code = "code_area_main_0103" });
        Play(1);

        Assert.True(IsShown("QuestList(Clone)"));
    }

    /// <summary>
    /// An empty code falls back to world 1; the banner's code "2" names its world.
    /// </summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("2", 2)]
    public void Whoever_wants_to_fight_for_himself_comes_to_the_first_map_or_to_that_of_the_banner(string code, int world)
    {
        Ways.Open(Place.FreeQuests, code);

        AwaitScene(SceneName.World);
        Assert.Equal(world, App.core.currentWorldCode);
    }

    /// <summary>Any quest counts; the story has the first.</summary>
    [Fact]
    public void A_mission_for_any_quest_leads_to_the_story()
    {
        // With no quest done, the story can only go on at its very first line, episode 0.
        App.core.playerVO.quests.Clear();
        // Takes a daily mission from the real master rows, since the point is how such a row, as
        // it stands, is understood.
        var mission = MasterVO.Instance.achievement_masters.Find(static row =>
            row is { kind: AchievementMasterVO.KIND_QUEST_CLEAR_NUM, category: (int)AchievementMasterVO.CATEGORY.DAILY }
        )!;

        AchievementWays.Go(mission);

        AwaitScene(SceneName.WorldStory);
        Assert.True(IsOn(0));
    }

    /// <summary>Nobody answers here. The game would learn that in real time, on a slow machine before it has reached the scene.</summary>
    protected override void AwaitServer() => App.loader.ForgetCalls();

    /// <summary>The story's map shows that line.</summary>
    private bool IsOn(int episode) => Stage.Root.GetBelow<WorldStoryManager>() is var map && map != null && map.episode == episode;

    /// <summary>
    /// Reads the message that is on the screen at this moment, so it has to be asked right after
    /// the refusal.
    /// </summary>
    private string Told => Find("UsualText").Get<Label>()!.Text;

    /// <summary>
    /// Ends at once if the scene is already the current one and nothing is switching. For a way
    /// within the same scene, wait for something on the screen instead.
    /// </summary>
    private void AwaitScene(string scene) =>
        PlayUntil(() => SceneLoader.Instance.currentSceneName == scene && !SceneLoader.Instance.IsSwitching, scene);

    /// <summary>
    /// Leaves the map with a quest's list open and the file of its first quest over it, and checks
    /// that the file is really there before a test goes on.
    /// </summary>
    private void OpenQuestsFile()
    {
        Ways.Open(Place.Map);
        AwaitScene(SceneName.World);
        Ways.Open(Place.Map, "code_quest_free_0103_01");
        Play(1);
        Tap(Stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node.StagePosition);
        Play(1);
        Assert.True(IsShown("QuestInfoScreen(Clone)"));
    }
}
