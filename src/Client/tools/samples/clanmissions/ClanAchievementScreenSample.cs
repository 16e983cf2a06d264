using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.ClanAchievement;
using static Orvane.VO.AchievementVO.STATUS;

namespace Orvane.Tools;

/// <summary>The missions of an alliance in the middle of its war, and a period that has none.</summary>
public sealed class ClanAchievementScreenSample : ISample
{
    public IReadOnlyList<string> States => ["empty"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        war = SampleWar.Join();
        SampleWar.Reach("2_01_1", COMPLETED);
        SampleWar.Reach("2_05_1", UNACHIEVED, 2);
        Open();
    }

    public void Enter(Stage stage, string state)
    {
        ScreenManager.CloseAllScreen();
        var missions = MasterVO.Instance.achievement_masters;
        MasterVO.Instance.achievement_masters = [];
        Open();
        // All samples share the rows.
        MasterVO.Instance.achievement_masters = missions;
    }

    private string war = "";

    private void Open()
    {
        var screen = Dialogs.New<ClanAchievementScreen>();
        screen.Initialize(war);
        ScreenManager.Open(screen, behindHeader: false, backModal: true);
    }
}
