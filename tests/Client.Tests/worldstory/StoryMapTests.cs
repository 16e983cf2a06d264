/*
 * Drives the story map on sample data: which quest comes next, how the fighter walks there, how
 * chapters and towers answer, and how fighters' own stories open. Each test starts from a map that
 * has finished loading with the fighter on it. Tests that need progress add done quests to the
 * player's records and then have the map or the story screen show them. What they check is the
 * resulting list, the texts and the dialogs.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.WorldStory;

namespace Client.Tests.worldstory;

public class StoryMapTests : GameTest
{
    /// <summary>
    /// Third on its line, at index 2; the quests before it are done in the sample.
    /// </summary>
    private const string current = "code_quest_main_0102_30";

    /// <summary>
    /// xUnit makes a new instance for each test, so each begins with a freshly shown map. The waits
    /// go from scene to fighter, then one second lets things settle.
    /// </summary>
    public StoryMapTests()
    {
        new WorldStorySample().Show(Stage);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.WorldStory && !SceneLoader.Instance.isLoading, "the map");
        PlayUntil(() => Stage.Root.GetBelow<Orvane.Util.ChipController>() != null, "the fighter");
        Play(1);
    }

    /// <summary>
    /// Looked up anew on each use, hidden ones included, because one test switches this very node
    /// off and still reaches it through here.
    /// </summary>
    private WorldStoryLineManager Line => Stage.Root.GetBelow<WorldStoryLineManager>(hiddenToo: true)!;

    /// <summary>
    /// Only the player's records change here; the walking tests call UpdateTowerList afterwards to
    /// have the map take it in.
    /// </summary>
    private static void Finish(string quest) =>
        App.core.playerVO.quests.Add(new QuestVO { quest_code = quest, reward_received_at = "2026/01/10 12:00:00" });

    [Fact]
    public void The_next_quest_is_the_first_that_is_not_done_and_the_names_of_the_others_say_what_comes_first()
    {
        Assert.Equal(current, Line.getCurrentChapter()!.questMaster.code);
        Assert.Equal(5, Line.worldStoryItemList.Count);

        // On a quest still out of reach the first control opens nothing, while the name plate
        // opens a dialog naming what must come first.
        TapLast("ButtonRayCast");
        Assert.False(DialogManager.isOpenAnyDialog);
        TapLast("NamePlate");
        Assert.Contains("表紙だけの王国", Find("MainText").Get<Label>()!.Text);

        void TapLast(string control)
        {
            Line.worldStoryItemList[4].Node.Find(control, hiddenToo: false)!.Get<Button>()!.Press();
            Play(0.5);
        }
    }

    [Fact]
    public void The_fighter_walks_on_when_a_quest_is_done()
    {
        // Quest 30 done makes 40 the next, so the fighter goes from index 2 to index 3 of the
        // list.
        Finish(current);
        Line.UpdateTowerList();
        Assert.True(Line.isPlayingAnim);
        Play(2);

        Assert.False(Line.isPlayingAnim);
        Assert.Equal("code_quest_main_0102_40", Line.getCurrentChapter()!.questMaster.code);
        Assert.True(Line.worldStoryItemList[3].Node.Holds(Stage.Root.GetBelow<Orvane.Util.ChipController>()!.Node));
    }

    [Fact]
    public void Who_is_hidden_on_his_way_has_arrived_when_he_is_seen_again()
    {
        Finish(current);
        Line.UpdateTowerList();
        // Short enough to catch him on his way; the test above gives the whole walk two seconds.
        Play(0.3);
        Line.Node.Active = false;
        Play(0.1);
        Line.Node.Active = true;
        Play(0.1);

        var fighter = Stage.Root.GetBelow<Orvane.Util.ChipController>()!.Node;
        Assert.Equal(Line.worldStoryItemList[3].charChipParent.StagePosition, fighter.StagePosition);
    }

    [Fact]
    public void A_chapter_leads_on_only_when_it_is_done()
    {
        // The chapter holding the current quest is unfinished, so no arrow leads on. In the one
        // before it nothing is left to do, which is why getCurrentChapter gives null there and the
        // right arrow works.
        Assert.False(IsShown("RightArrowButton"));
        Tap("LeftArrowButton");
        Play(0.2);
        Assert.Contains("灯りがひとつ多い", Find("ChapterTitleText").Get<Label>()!.Text);
        Assert.Null(Line.getCurrentChapter());

        Tap("RightArrowButton");
        Play(0.2);
        Assert.Contains("国は貸出中", Find("ChapterTitleText").Get<Label>()!.Text);
    }

    [Fact]
    public void A_tower_opens_the_parties_and_a_done_one_asks_to_tell_its_story_again()
    {
        // Index 0 is done and asks first; index 2 is the current quest and goes straight to the
        // party.
        Line.worldStoryItemList[0].OnClickTower();
        Play(0.5);
        Assert.Equal("このストーリーを再生しますか？", Find("MainText").Get<Label>()!.Text);
        Tap("NoButton");
        Play(0.5);

        Tap(Line.worldStoryItemList[2].Node.Find("WorldStoryTower")!.StagePosition);
        Play(0.5);
        Assert.True(IsShown("PartyEditScreen(Clone)"));
        Assert.False(SceneLoader.Instance.globalMenu.headerGO.ActiveInTree);
    }

    [Fact]
    public void A_won_quest_without_a_story_says_so()
    {
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_main_0102_10"];
        var (before, after) = (quest.before_story_code, quest.after_story_code);
        // The rows belong to all tests.
        quest.before_story_code = quest.after_story_code = "";
        try
        {
            Line.worldStoryItemList[0].OnClickTower();
            Play(0.5);
            Assert.Equal("このエリアにはストーリーがありません", Find("UsualText").Get<Label>()!.Text);
            Assert.False(DialogManager.isOpenAnyDialog);
        }
        finally
        {
            (quest.before_story_code, quest.after_story_code) = (before, after);
        }
    }

    /// <summary>His second chapter begins with something that is asked for, and goes on with what that unlocks.</summary>
    [Fact]
    public void A_fighter_s_next_chapter_follows_his_first()
    {
        WorldStorySample.OpenFightersStories();
        var chapter = MasterVO.Instance.ChapterMasterDic.Find("code_chapter_sub_3231_01")!;
        var screen = SubStoryScreen.Show(Stage.Root.GetBelow<Scenes.World.QuestInfoScreenContainer>()!, "code_unit_3231_01");
        var story = Stage.Root.GetBelow<WorldSubStoryManager>()!;
        Play(0.5);
        string title = story.Node.Find("ChapterTitleText")!.Get<Label>()!.Text;
        Assert.Equal("表札のない家", title);
        var line = story.Node.GetAllBelow<WorldStoryLineListItem>().Select(static item => item.questMaster).ToList();
        // The order matters: the request comes first and can be entered, while the quest after it
        // is still shut.
        Assert.Equal([2, 1], line.Select(static quest => quest.target_kind));
        Assert.Equal((true, false), (line[0].ableToEnter, line[1].ableToEnter));

        screen.OpenQuestInfo(line[0].code);
        PlayUntil(() => IsShown("DeliveryQuestInfoScreen(Clone)"), "what is asked for");
        Assert.True(chapter.IsClear);
    }

    [Fact]
    public void Another_fighter_brings_his_own_story()
    {
        Assert.Single(SubStoryScreen.OpenStories());
        Finish("code_quest_sub_3231_02");
        Finish("code_quest_sub_3231_03");
        WorldStorySample.OpenFightersStories();
        SubStoryScreen.Show(Stage.Root.GetBelow<Scenes.World.QuestInfoScreenContainer>()!);
        Play(0.5);
        var fighters = Stage.Root.GetAllBelow<UnitSubStoryToggle>();
        // A fighter may have several chapters but gets one toggle, so chapters are counted by
        // distinct unit code.
        var stories = MasterVO.Instance.chapter_masters.Where(static chapter => chapter.episode == (int)ChapterMasterVO.EPISODE_KIND.SUB);
        Assert.Equal(stories.DistinctBy(static chapter => chapter.sub_story_unit_code).Count(), fighters.Count);

        Tap(fighters[1].Node.StagePosition);
        Play(0.5);

        var told = Stage.Root.GetBelow<WorldSubStoryManager>()!.Node.GetBelow<WorldStoryLineListItem>()!;
        Assert.Equal("code_unit_3231_01", told.questMaster.unit_code);
        // The item can show either of two towers, so whichever is active is tapped.
        Tap(
            told.Node.Find("WorldStoryTower")!.Active
                ? told.Node.Find("WorldStoryTower")!.StagePosition
                : told.Node.Find("EndWorldStoryTower")!.StagePosition
        );
        Play(0.5);
        Assert.Equal("このストーリーを再生しますか？", Find("MainText").Get<Label>()!.Text);
    }
}
