using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;

namespace Orvane.Tools;

/// <summary>The chart of the main story: for somebody who has read all that there is, and for one who still reads what all share.</summary>
public sealed class StoryChartScreenSample : ISample
{
    public IReadOnlyList<string> States => ["half-way"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        Open();
    }

    public void Enter(Stage stage, string state)
    {
        ScreenManager.CloseAllScreen();
        // Two of the forces have told a little.
        App.core.playerVO.quests.RemoveAll(static quest =>
            MasterVO.Instance.QuestMasterDic[quest.quest_code].chapter_code is not ("code_chapter_main_0203" or "code_chapter_main_0201")
            && string.CompareOrdinal(quest.quest_code, "code_quest_main_02") > 0
        );
        Open();
    }

    private static void Open()
    {
        var screen = Dialogs.New<StoryChartScreen>();
        screen.Initialize();
        ScreenManager.Open(screen, behindHeader: false, backModal: true);
    }
}
