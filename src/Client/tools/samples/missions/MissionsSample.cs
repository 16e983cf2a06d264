/*
 * Opens the window of missions and leads through its pages. Show makes up achievements and
 * bounties only while the loader is not logged in, so that data from a login is kept. Open then
 * builds the window anew. The states are the names of the window's own MENU, so a new page there
 * becomes a state by itself, and one more state reopens the window at rank 1.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using MENU = Scenes.Home.Achievement.MainAchievementWindow.MENU;

namespace Orvane.Tools;

/// <summary>The missions, some of them done. Each state is a page, or what somebody finds who has just begun.</summary>
public sealed class MissionsSample : ISample
{
    public IReadOnlyList<string> States => [.. Enum.GetNames<MENU>(), beginner];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        if (!App.loader.IsLoggedIn)
        {
            // Places count from 0. Places 0, 3 and 6 are done with the full amount; place 4 has
            // four fifths of it, so 8 of 10, and place 5 has nothing yet, as 5 % 5 is 0.
            App.core.playerVO.achievements = [.. MasterVO.Instance.achievement_masters.Select(Progress)];
            App.core.playerVO.displayable_bounties = [Bounty("code_bounty_0002", 5, 2, 0), Bounty("code_bounty_0003", 1, 1, 0)];
            ShownData.Instance.lock_break_bounty_categories = [(int)BountyMasterVO.CATEGORY.ENEMY];
        }
        Open();
    }

    public void Enter(Stage stage, string state)
    {
        if (state == beginner)
        {
            DialogManager.CloseWithoutAnimation();
            App.core.playerVO.rank = 1;
            Open();
            return;
        }
        // First throws if no tab carries the state's name, so each page in MENU needs its tab.
        stage.Root.GetAllBelow<AchievementCategoryButton>().First(tab => tab.menu.ToString() == state).isOn = true;
    }

    private const string beginner = "beginner";

    private static void Open()
    {
        // The caches go before the window is built, so that nothing kept from an earlier opening
        // is shown.
        AchievementMasterVO.CachesReset();
        var window = Dialogs.New<MainAchievementWindow>();
        window.Initialize(null, MENU.ACHIEVE_BEGINNER);
        DialogManager.Open(window);
    }

    /// <summary>
    /// A bounty counts as achieved when the third count is 0 and the first two are equal: 1, 1, 0
    /// is achieved, while 5, 2, 0 is still ordered.
    /// </summary>
    private static BountyVO Bounty(string code, int first, int second, int third) =>
        new()
        {
            bounty_code = code,
            status = (int)(third == 0 && first == second ? BountyVO.STATUS.ACHIEVED : BountyVO.STATUS.ORDERED),
            first_count = first,
            second_count = second,
            third_count = third,
        };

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
