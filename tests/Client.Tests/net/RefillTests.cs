/*
 * Checks how stamina and rank change on the client and on the server, and that both agree. The
 * tests log in to a local server, change its records through OnServer where needed, move the time
 * by hand and then compare the session with what the server keeps or sends. The first ones deal
 * with stamina that is bought, comes back with time or is reported late. The others raise the
 * experience and follow the celebration, which has to be shown and closed before the waiting
 * callbacks go on.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.net;

public class RefillTests : OnlineTest
{
    [Fact]
    public void Stamina_is_bought_at_its_price_as_the_server_has_it()
    {
        LogInAndWait();
        var player = App.core.playerVO;
        // Copied as numbers before the purchase, because the player object itself is changed by
        // it.
        var (ap, power) = (player.ap, player.power);
        SceneLoader.Instance.globalMenu.OnClickActionPointConfirmButton();
        Play(0.4);
        Tap("PlusButton");
        Tap("DecideButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        var prices = App.core.gameInfoVO;
        // One tap on plus makes two portions, so both the stamina gained and the power paid are
        // counted twice.
        var expected = (ap + 2 * prices.paid_ap, power - 2 * prices.paid_ap_power);
        Assert.Equal(expected, (player.ap, player.power));
        // A new login fetches the values again, so this compares what the server has kept and not
        // what the client has reckoned.
        LogInAndWait();
        Assert.Equal(expected, (App.core.playerVO.ap, App.core.playerVO.power));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_has_come_back_with_time_is_told_to_whoever_plays_or_returns(bool wasAway)
    {
        LogInAndWait();
        int id = App.core.playerVO.id;
        OnServer(records =>
        {
            // Empties the record on the server, with the next point due in three minutes. The
            // login after it brings this state to the client.
            var kept = records.Find<LocalServer.Players.Player>(id)!;
            (kept.Ap, kept.NextApRecoveryAt, kept.Ebp) = (0, Server.World.Now.AddMinutes(3), 0);
        });
        LogInAndWait();
        Play(1);
        var player = App.core.playerVO;
        Assert.Equal(0, player.ap);
        // He still reads what his last battle has brought, which tells of no more.
        var unread = new BattleResultVO();
        App.core.currentBattleVO = new() { battleResultVO = unread };
        // Two hours at a point every three minutes make 40, the amount awaited below.
        Time.Advance(2 * 60 * 60);
        // Whoever was away asks by himself on his return; whoever stayed is told by the server's
        // own turn, which is run by hand here.
        if (wasAway)
            App.proxy.userProxy.Resume();
        else
            Await(Server.World.Life.Live());
        PlayUntil(() => player.ap >= 40);
        Time.Advance(60 * 60);
        // With this it comes back on the server, which says so with the next minute.
        App.proxy.inventoryProxy.LoadInventory(static () => { });
        Play(0.1);
        Await(Server.World.Life.Live());
        PlayUntil(() => player.ebp == 1);
        // The unread result must have followed the player, or the old values would come back when
        // he closes it.
        Assert.Equal((player.ap, player.bp, player.ebp), (unread.ap, unread.bp, unread.ebp));
    }

    /// <summary>What the server says by itself and what it answers come on two lines.</summary>
    [Fact]
    public void News_that_comes_after_a_newer_answer_is_put_right_within_the_minute()
    {
        LogInAndWait();
        var player = App.core.playerVO;
        App.proxy.userProxy.Resume();
        Play(1);
        // The value before the purchase is kept, to be written over the newer one below as late
        // news would do.
        int late = player.ap;
        bool isBought = false;
        App.proxy.paymentShopProxy.BuyAP(1, () => isBought = true);
        PlayUntil(() => isBought);
        player.ap = late;
        // The server's next turn tells the true value again, which is the old one plus a single
        // portion.
        Await(Server.World.Life.Live());
        PlayUntil(() => player.ap == late + App.core.gameInfoVO.paid_ap);
    }

    [Fact]
    public void A_new_rank_is_celebrated_before_the_game_goes_on()
    {
        LogInAndWait();
        var player = App.core.playerVO;
        int rank = player.rank;
        // Experience for two ranks at once, so one celebration must lead straight to rank + 2.
        player.rank_exp = MasterVO.Instance.player_rank_masters.Find(row => row.rank == rank + 2)!.total_required_exp;
        int wentOn = 0;
        App.CheckRankUp(() => wentOn++);
        // Somebody else asks while the voice is on its way.
        App.CheckRankUp(() => wentOn++);
        PlayUntil(() => IsShown("PlayerRankUpDialog(Clone)"));
        Assert.Equal(rank + 2, player.rank);
        Play(1);
        Tap("TitleText");
        // Both callers wait, but the first tap lets only one go on; the other needs the second
        // tap. None may be lost or called twice.
        Assert.Equal(1, wentOn);
        Play(3);
        Tap("TitleText");
        Assert.Equal(2, wentOn);
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>What the client counts by itself is what the server lets him spend.</summary>
    [Fact]
    public void The_room_that_a_new_rank_makes_for_stamina_fills_with_time()
    {
        LogInAndWait();
        var player = App.core.playerVO;
        int full = player.ap;
        Assert.True(player.IsMaxAp);
        player.rank_exp = MasterVO.Instance.player_rank_masters.Find(row => row.rank == player.rank + 1)!.total_required_exp;
        // The server gets the same rank and experience as the client is about to reach, since the
        // two are compared from here on.
        Raise(player.id, player.rank + 1, player.rank_exp);
        Assert.Equal(full, OnBothSides());
        App.CheckRankUp(static () => { });
        PlayUntil(() => IsShown("PlayerRankUpDialog(Clone)"));
        // The stamina has not changed, but the new rank allows more, so the same amount is no
        // longer full and starts to grow.
        Assert.False(player.IsMaxAp);
        Assert.Equal(full, OnBothSides());
        Time.Advance(App.core.gameInfoVO.recover_ap_interval_seconds);
        Assert.Equal(full + 1, OnBothSides());

        // Loads the inventory, compares the client's stamina with the server's record and returns
        // the value both share.
        int OnBothSides()
        {
            App.proxy.inventoryProxy.LoadInventory(static () => { });
            Play(2);
            OnServer(records => Assert.Equal(player.ap, records.Find<LocalServer.Players.Player>(player.id)!.Ap));
            return player.ap;
        }
    }

    /// <summary>As a raid's room does when its time is up.</summary>
    [Fact]
    public void Whoever_closes_the_celebration_the_game_goes_on()
    {
        LogInAndWait();
        var player = App.core.playerVO;
        player.rank_exp = MasterVO.Instance.player_rank_masters.Find(row => row.rank == player.rank + 1)!.total_required_exp;
        int wentOn = 0;
        App.CheckRankUp(() => wentOn++);
        PlayUntil(() => IsShown("PlayerRankUpDialog(Clone)"));
        Play(1);
        // Closes the dialog without a tap on it; the callback must run all the same, and once.
        DialogManager.CloseAll();
        Play(0.5);
        Assert.Equal(1, wentOn);
    }

    /// <summary>As a raid's next room does when it ends while the player reads what the last battle brought.</summary>
    [Fact]
    public void A_screen_that_closes_meanwhile_takes_no_new_rank_away()
    {
        LogInAndWait();
        var player = App.core.playerVO;
        int rank = player.rank;
        player.rank_exp = MasterVO.Instance.player_rank_masters.Find(row => row.rank == rank + 1)!.total_required_exp;
        // An empty screen is opened so that it can be closed between the check and the
        // celebration. The dialog must still come after that.
        ScreenManager.Open(new Node("Room").Add<ScreenBase>());
        int wentOn = 0;
        App.CheckRankUp(() => wentOn++);
        ScreenManager.Return();
        PlayUntil(() => IsShown("PlayerRankUpDialog(Clone)"), "the new rank", seconds: 10);
        Assert.Equal(rank + 1, player.rank);
        Play(4);
        Tap("TitleText");
        Play(0.5);
        Assert.Equal(1, wentOn);
        Assert.True(IsFree);
    }

    [Fact]
    public void A_rise_that_nobody_saw_is_celebrated_once_after_the_next_login()
    {
        LogInAndWait();
        int rank = App.core.playerVO.rank;
        int experience = MasterVO.Instance.player_rank_masters.Find(row => row.rank == rank + 1)!.total_required_exp;
        // Only the server's record rises; the client hears nothing of it in this session.
        Raise(App.core.playerVO.id, rank + 1, experience);

        StartAgain();
        LogInAndWait();
        App.Instance!.OnInitializeComplete();
        PlayUntil(() => IsShown("PlayerRankUpDialog(Clone)"));
        Assert.Equal(rank + 1, App.core.playerVO.rank);

        // The second start finds the rise already celebrated. Loading the next scene is the sign
        // that the game has gone on, so the absence of a dialog is checked only then.
        StartAgain();
        LogInAndWait();
        App.Instance!.OnInitializeComplete();
        PlayUntil(() => SceneLoader.Instance.isLoading);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>
    /// Sets rank and experience together, so that the record does not hold a rank without its
    /// experience.
    /// </summary>
    private void Raise(int playerId, int rank, int experience) =>
        OnServer(records =>
        {
            var player = records.Find<LocalServer.Players.Player>(playerId)!;
            (player.Rank, player.RankExp) = (rank, experience);
        });
}
