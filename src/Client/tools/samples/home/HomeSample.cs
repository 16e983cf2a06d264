/*
 * Shows the home screen and what can come up on it. Show logs in and loads home; Enter finds the
 * HomeManager there and calls it directly, presses a button, or changes the player's data first
 * and then has the screen follow.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;

namespace Orvane.Tools;

/// <summary>Home, as after a battle.</summary>
public sealed class HomeSample : ISample
{
    /// <summary>What greets the player, what can be offered to him, and the room alone.</summary>
    public IReadOnlyList<string> States => ["film", "event", "offers", "alone", "alliance", "room"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
    }

    public void Enter(Stage stage, string state)
    {
        var home = stage.Root.GetBelow<HomeManager>()!;
        // Both "film" and "event" use the first event of the master data, which must hold at least
        // one.
        var news = MasterVO.Instance.event_masters[0];
        switch (state)
        {
            case "film":
                home.OpenEventMovie(news);
                break;
            case "event":
                home.OpenEventPageDialog(news);
                break;
            case "offers":
                ShowOffers(stage, home);
                break;
            case "alone":
                stage.Root.Find("HideButton")!.Get<Button>()!.Press();
                break;
            case "alliance":
                SampleWar.Join();
                // Home is already open, so it is left for the dummy scene and loaded again from
                // there, now that the player has joined.
                DummySceneController.Load(static () => HomeSceneController.Load(login: false));
                break;
            case "room":
                home.GetMainMenu.LockRoom(true);
                // The room is locked at once and unlocked 1.5 seconds later, so that the lock is
                // seen before it opens.
                stage.Timers.Delay(1.5, home.GetMainMenu.PlayUnLockRoomAnim);
                break;
        }
    }

    private static void ShowOffers(Stage stage, HomeManager home)
    {
        var player = App.core.playerVO;
        // One offer for reaching rank 40, made yesterday and with three payable days, so that it
        // is still open.
        player.rank_up_groups =
        [
            new()
            {
                achieved_rank = 40,
                created_at = App.Now.AddDays(-1).ToString(),
                payable_day = 3,
                payments = [new()],
            },
        ];
        // The button is switched on first, and then set up from the groups given above.
        stage.Root.Find("RankUpPackButton")!.Active = true;
        home.SetRankUpBtn();
        // Without badge data the badges are left alone.
        if (App.core.badgeVO is { } badge)
            (badge.presentProperty.Value, badge.achievementAndBounty.Value, badge.information.Value) = (120, 12, true);
    }
}
