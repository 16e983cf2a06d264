using Orvane.Core;
using Orvane.SceneController;
using Scenes.Home;

namespace Orvane.Tools;

/// <summary>All kinds of quests; for somebody who has just begun, most are closed.</summary>
public sealed class QuestListScreenSample : ISample
{
    public IReadOnlyList<string> States => ["closed"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        QuestListScreen.Show();
    }

    public void Enter(Stage stage, string state)
    {
        ScreenManager.CloseAllScreen();
        App.core.playerVO.quests.Clear();
        QuestListScreen.Show();
    }
}
