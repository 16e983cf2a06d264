using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using MENU = Scenes.Home.Achievement.MainAchievementWindow.MENU;

namespace Orvane.Tools;

/// <summary>The missions, some of them done. Each state is a page.</summary>
public sealed class MissionsSample : ISample
{
    public IReadOnlyList<string> States => [.. Enum.GetNames<MENU>()];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        if (!App.loader.IsLoggedIn)
            App.core.playerVO.achievements = [.. MasterVO.Instance.achievement_masters.Select(Progress)];
        AchievementMasterVO.CachesReset();
        var window = Dialogs.New<MainAchievementWindow>();
        window.Initialize(null, MENU.ACHIEVE_BEGINNER);
        DialogManager.Open(window);
    }

    public void Enter(Stage stage, string state) =>
        stage.Root.GetAllBelow<AchievementCategoryButton>().First(tab => tab.menu.ToString() == state).isOn = true;

    /// <summary>Every third one can be fetched; the others are on their way.</summary>
    private static AchievementVO Progress(AchievementMasterVO row, int place) =>
        new()
        {
            id = place + 1,
            achievement_code = row.code,
            status = (int)(place % 3 == 0 ? AchievementVO.STATUS.ACHIEVED : AchievementVO.STATUS.UNACHIEVED),
            kind_amount = place % 3 == 0 ? row.kind_amount : row.kind_amount * (place % 5) / 5,
        };
}
