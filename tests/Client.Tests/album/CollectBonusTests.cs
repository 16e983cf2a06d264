/*
 * Plays the window of collection rewards against a local server. The first test writes cards into
 * the server's records, takes all rewards and compares the sums that the client shows with those
 * of the server; the second lets the server refuse a request and checks that the window doesn't
 * outlive the album. Open loads the achievements anew each time, so the window sees what the
 * server holds by then.
 */
using Client.Tests.net;
using LocalServer.Cards;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Client.Tests.album;

/// <summary>What the collection brings, taken in its window.</summary>
public class CollectBonusTests : OnlineTest
{
    /// <summary>Eight cards reach the first goal of each row; HP rises by 0.50 %.</summary>
    [Fact]
    public void Fighters_get_what_is_taken_once_also_when_nobody_waits_to_see_it()
    {
        LogIn();
        // Hp reads the first unit, so the units must have arrived before it is asked.
        PlayUntil(() => IsFree && App.loader.IsLoggedIn && App.core.unitVOs.Count > 0);
        OnServer(records =>
        {
            foreach (var card in MasterVO.Instance.memory_masters.Take(8))
                records.Add(
                    new Card
                    {
                        PlayerId = App.core.playerVO.id,
                        MemorialCardCode = card.code,
                        Count = 1,
                    }
                );
        });
        int before = Hp;
        var dialog = Open();
        Assert.True(Rows(dialog).TrueForAll(IsReached));

        dialog.AllCompleteAction();
        // Taking the rewards needs answers from the server; it is done when no row is still
        // waiting to be taken.
        PlayUntil(() => !Rows(dialog).Exists(IsReached));
        // The window is closed at once, without its animation, so the raised values must arrive
        // even though nobody watches them count up.
        dialog.CloseWithoutAnimation();
        Play(0.1);

        int raised = Hp;
        Assert.Equal(50, Total);
        // The total is in hundredths of a percent, so 50 is 0.50 %. The range leaves room for
        // rounding: with 2000 HP before, about 2010 are expected and 2001 to 2020 accepted.
        Assert.InRange(raised, before + 1, before + before / 100);
        // The window that is opened again is told the sums, not something to add to them.
        Open();
        Assert.Equal((50, raised), (Total, Hp));
        OnServer(records => Assert.Equal(50, CollectBonus.Of(records, Server.World.Masters, App.core.playerVO.id)["hp"]));
    }

    /// <summary>It would lie over the title, and over everything after that.</summary>
    [Fact]
    public void A_window_whose_sums_never_come_goes_with_the_album()
    {
        Enter(Place.Album);
        DialogManager.CloseAll();
        Play(1);
        Server.Faults.Plan(new PlannedFault("memorial_cards/memorial_collect_bonus_attribute", Fault.Refuse, 2, "今日はここまでです。"));
        Tap("AchivementButton");
        PlayUntilMessage();
        Tap("ConfirmButton");
        Play(1);
        Assert.False(IsShown("MemorialAchievementDialog(Clone)"));

        SceneLoader.Instance.globalMenu.OnClickGoHomeButton();
        PlayUntil(() => IsFree && SceneLoader.Instance.currentSceneName == SceneName.Home);
        // Hidden objects are searched too, since a window that is merely hidden would still be
        // there after the album.
        Assert.Null(Stage.Root.GetBelow<MemorialAchievementDialog>(hiddenToo: true));
    }

    private static int Hp => App.core.unitVOs[0].statusVO.hp;

    private static int Total => App.core.playerVO.memorial_collect_bonus.total_hp;

    private static bool IsReached(MemorialAchievementListItemData row) =>
        row.achievementMasterVO.status == (int)AchievementVO.STATUS.ACHIEVED;

    private static List<MemorialAchievementListItemData> Rows(MemorialAchievementDialog dialog) =>
        dialog.Node.GetBelow<MemorialAchievementScrollView>()!.tableData;

    /// <summary>
    /// The window is created in the callback, which may come frames later, so the wait asks for
    /// null first. It is opened only when its content is complete, and returned when its opening
    /// has ended and the game is free again; taps or actions before that could go astray.
    /// </summary>
    private MemorialAchievementDialog Open()
    {
        MemorialAchievementDialog? dialog = null;
        App.proxy.achievementProxy.LoadAchievements(() =>
        {
            dialog = Dialogs.NewForLater<MemorialAchievementDialog>();
            dialog.Initialize();
        });
        PlayUntil(() => dialog != null && dialog.UpdateComplete);
        DialogManager.Open(dialog!);
        PlayUntil(() => dialog!.EndOpen && IsFree);
        return dialog!;
    }
}
