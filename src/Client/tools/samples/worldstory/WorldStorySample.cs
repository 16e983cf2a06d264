/*
 * Loads the story's map for a player whose progress is cut back, then opens something on it for
 * each state. Show changes the quest list before it loads the scene. Enter works with the map
 * manager and the quest container found on the stage. The two fighter states first add a finished
 * quest through OpenFightersStories.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Orvane.Tools;

/// <summary>The second chapter on the story's map, two of its quests done.</summary>
public sealed class WorldStorySample : ISample
{
    public IReadOnlyList<string> States => ["won", "quest", "delivery", "fighters", "fighter"];

    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        SceneLoader.Instance.globalMenu.Initialize(player);
        // From here on the story is still to be told.
        int first = player.quests.FindIndex(static quest => quest.quest_code == "code_quest_main_0102_30");
        // Drops the found quest and all after it: with first at 10 of 25 quests, 15 go. The login
        // must supply that quest, since FindIndex otherwise gives -1 and RemoveRange throws.
        player.quests.RemoveRange(first, player.quests.Count - first);
        // Added after the cut, which would otherwise remove it as well.
        player.quests.Add(new QuestVO { quest_code = "code_quest_sub_3231_01", reward_received_at = "2026/01/10 12:00:00" });
        WorldStorySceneController.Load(0, null, (int)WorldStorySceneController.RELOAD_OPTION.NONE, -1);
    }

    /// <summary>The last quest of the third chapter leads to them.</summary>
    public static void OpenFightersStories() =>
        App.core.playerVO.quests.Add(new QuestVO { quest_code = "code_quest_main_0103_50", reward_received_at = "2026/01/10 12:00:00" });

    public void Enter(Stage stage, string state)
    {
        var map = stage.Root.GetBelow<Scenes.WorldStory.WorldStoryManager>()!;
        switch (state)
        {
            case "won":
                var chapter = ChapterMasterVO.GetCurrentChapter(0, false, "", -1)!;
                // Initializes the loaded map once more, now with DEFEAT_ANDMOVE where Show used
                // NONE.
                map.Initialize(chapter, WorldStorySceneController.RELOAD_OPTION.DEFEAT_ANDMOVE);
                break;
            case "quest":
                map.OpenQuestInfo("code_quest_main_0102_30");
                break;
            case "fighters":
                // Comes before the screen is shown, so that the quest is in the list by then.
                OpenFightersStories();
                Scenes.WorldStory.SubStoryScreen.Show(stage.Root.GetBelow<QuestInfoScreenContainer>()!);
                break;
            case "fighter":
                OpenFightersStories();
                Scenes.WorldStory.SubStoryScreen.Show(stage.Root.GetBelow<QuestInfoScreenContainer>()!, "code_unit_3231_01", isAlone: true);
                break;
            case "delivery":
                stage.Root.GetBelow<QuestInfoScreenContainer>()!.OpenDelivery("code_quest_delivery_0102_01", null, null);
                break;
        }
    }
}
