/*
 * Opens the story chart from the home scene and checks which chapters can be entered and what a
 * closed one says. Titles tie the cells on the stage to the rows of the chapter master. Progress
 * is made by changing the player's list of quests directly, so the chart has to be opened again
 * before it shows the change.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Home;

namespace Client.Tests.storychart;

public class StoryChartTests : GameTest
{
    [Fact]
    public void Every_later_chapter_is_entered_from_the_chart_as_soon_as_it_opens()
    {
        SampleGame.LogIn();
        var later = MasterVO.Instance.chapter_masters.FindAll(static chapter =>
            chapter.part > 1 && chapter.episode != (int)ChapterMasterVO.EPISODE_KIND.SUB
        );
        var quests = later.SelectMany(static chapter => chapter.questMasters).Select(static quest => quest.code).ToHashSet();
        // Takes away what the player has won in the later chapters, so that they have to open one
        // after the other.
        App.core.playerVO.quests.RemoveAll(quest => quests.Contains(quest.quest_code));
        List<string> entered = [];

        // Each round enters one open chapter and then counts its quests as won, which has to open
        // another. If none opens, the NotNull check ends the loop.
        while (later.Find(chapter => !entered.Contains(chapter.title)) is not null)
        {
            OpenChart();
            // A cell will do if its chapter has not been entered and no lock is visible on it.
            var next = Shown().Find(cell => !entered.Contains(TitleOf(cell)) && !IsBelow(cell, "LockItemGO"));
            Assert.NotNull(next);
            string title = TitleOf(next);
            Tap(next.StagePosition);
            AwaitScene("WorldStory");
            Assert.EndsWith(title, Find("ChapterTitleText").Get<Label>()!.Text);
            var chapter = later.Find(row => row.title == title)!;
            Assert.Equal(chapter.episode, StoryBannerStatus.Instance.currentBanner);
            chapter.questMasters.ForEach(static quest =>
                App.core.playerVO.quests.Add(new() { quest_code = quest.code, reward_received_at = "2026/01/10 12:00:00" })
            );
            entered.Add(title);
        }
        Assert.Equal(7, entered.Count);
    }

    [Fact]
    public void A_closed_chapter_tells_what_has_to_be_won_and_a_blank_page_nothing()
    {
        SampleGame.LogIn();
        // Without this one quest the chapter is closed, and the message must give its name.
        App.core.playerVO.quests.RemoveAll(static quest => quest.quest_code == "code_quest_main_0105_50");
        OpenChart();

        // The blank page is tapped first, so that no dialog from the closed chapter can be
        // mistaken for its answer.
        Tap("LaterCorvin");
        Play(0.3);
        Assert.False(DialogManager.isOpenAnyDialog);
        Tap("Corvin");
        Play(0.3);
        string text = Find("ConfirmDialog(Clone)").Find("MainText")!.Get<Label>()!.Text;
        Assert.StartsWith("以下のクエストをクリア後に解放されます\n\n・", text);
        Assert.Contains(MasterVO.Instance.QuestMasterDic["code_quest_main_0105_50"].name, text);
    }

    /// <summary>From the banner at home, as a player opens it.</summary>
    private void OpenChart()
    {
        HomeSceneController.Load(login: false);
        AwaitScene("Home");
        Tap("PagerButton");
        PlayUntil(() => IsShown("StoryChartScreen(Clone)"), "the chart");
    }

    private void AwaitScene(string name)
    {
        PlayUntil(() => SceneLoader.Instance.currentSceneName == name && !SceneLoader.Instance.IsSwitching, name);
        // until it answers taps
        Play(1);
    }

    /// <summary>
    /// Leaves out the cells that show a blank page or the mark of completion, as neither is a
    /// chapter to enter.
    /// </summary>
    private List<Node> Shown() =>
        [
            .. Stage
                .Root.GetAllBelow<StoryChartItem>()
                .Select(static cell => cell.Node)
                .Where(static cell => !IsBelow(cell, "NonePageGO") && !IsBelow(cell, "CompleteGO")),
        ];

    /// <summary>
    /// Hidden nodes are passed over, because a cell can hold its marks without showing them.
    /// </summary>
    private static bool IsBelow(Node cell, string name) => cell.Find(name, hiddenToo: false) != null;

    private static string TitleOf(Node cell) => cell.Find("TitleText")!.Get<Label>()!.Text;
}
