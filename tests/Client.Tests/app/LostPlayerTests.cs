/*
 * Follows a login from the title after the device or the server has lost track of the player, and
 * checks by his id who is playing in the end. PlayAndLeave first makes a known player and comes
 * back to the title; a test then spoils the settings or the account's uuid and taps StartButton.
 * Where the game asks its own server for the player it remembers, a ServerScript gives the answer,
 * while the login itself goes to the test's server. PlayStoresEdition does the same with an
 * account of the store.
 */
using Client.Tests.net;
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Accounts;
using Orvane.Core;
using Rules.Protocol;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Client.Tests.app;

/// <summary>Somebody has played, and then this device or its server no longer knows him.</summary>
public class LostPlayerTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_device_that_has_forgotten_its_player_goes_on_as_the_one_whom_the_games_own_server_remembers()
    {
        int player = PlayAndLeave();
        // The script prints this with printf's %b, which reads backslashes as escapes. Doubled
        // here, they come out single again.
        string answer = KeptPlayer.Write(OnServer(Account.LastPlayed)).Replace(@"\", @"\\");
        // The script names the address of the test's server as ready, waits for one line and
        // answers it with the kept player.
        using var server = new ServerScript($"echo ready {Server.Address}\nread question\nprintf '%b\\n' '{answer}'");
        // Settings opened without a file take the place of those that knew the player, so the
        // device starts out knowing nobody.
        SettingsStore.Open(null);
        Tap("StartButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)"), "the question");
        Play(1);
        Assert.Contains(App.core.playerVO.name, Message);
        Assert.Contains("遊んだ記録は残っています。", Message);
        // Nobody becomes somebody new by one tap.
        Tap("NoButton");
        Play(1);
        Assert.Contains("以前のデータにアクセスできなくなります。", Message);
        // A no to the warning leads back to the first question, where yes means the remembered
        // player.
        Tap("NoButton");
        Play(1);
        Tap("YesButton");
        AwaitScene("Home");
        Assert.Equal(player, App.core.playerVO.id);
    }

    [Fact]
    public void A_server_that_does_not_know_the_player_makes_a_new_one_only_when_he_wants_that()
    {
        int player = PlayAndLeave();
        // A uuid that this server has never given out makes the login fail as it would on a
        // foreign server.
        LoginID.Instance.uuid = "of another server";
        Tap("StartButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)"), "the question");
        Play(1);
        Assert.StartsWith("この端末のプレイヤーの記録が、サーバーに見つかりません。", Message);
        Assert.Equal("ログイン失敗", Find("TitleText").Get<Label>()!.Text);
        Tap("NoButton");
        Play(1);
        // After a no the title can be used again and the account is untouched, so the next tap
        // must lead to the same question.
        Assert.True(IsFree);
        Assert.Equal("of another server", LoginID.Instance.uuid);

        Tap("StartButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)"), "the question");
        Play(1);
        Tap("YesButton");
        AwaitScene("Home");
        Assert.NotEqual(player, App.core.playerVO.id);
    }

    /// <summary>Older games kept the account of the PC store's edition in the place of the device's own.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_was_lost_over_the_stores_edition_is_found_again(bool goesOn)
    {
        int player = PlayAndLeave();
        string name = App.core.playerVO.name;
        // Taken before the store's edition is played, so that it describes the device's own
        // player.
        string answer = KeptPlayer.Write(OnServer(Account.LastOnDevice)).Replace(@"\", @"\\");
        string ofStore = PlayStoresEdition();
        int storesPlayer = App.core.playerVO.id;
        using var server = new ServerScript($"echo ready {Server.Address}\nread question\nprintf '%b\\n' '{answer}'");
        App.ReturnToTitle();
        PlayUntil(() => IsShown("StartButton") && IsFree, "the title");
        // Puts the store's account where the device keeps its own, which is the state that older
        // games left behind.
        LoginID.Instance.uuid = ofStore;
        Tap("StartButton");
        Play(3);
        Tap("StartButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)"), "the question");
        Play(1);
        Assert.Contains("PCストア版", Message);
        Assert.Contains(name, Message);
        // Yes at once goes on as the old player. No leads to a second message, and yes to that one
        // makes somebody new, who is neither the old player nor the store's.
        if (!goesOn)
        {
            Tap("NoButton");
            Play(1);
        }
        Tap("YesButton");
        AwaitScene("Home");
        Assert.NotEqual(storesPlayer, App.core.playerVO.id);
        Assert.Equal(goesOn, App.core.playerVO.id == player);
        Assert.NotEqual(ofStore, LoginID.Instance.uuid);
    }

    [Fact]
    public void Where_only_the_stores_edition_was_played_its_player_goes_on()
    {
        string ofStore = PlayStoresEdition();
        int player = App.core.playerVO.id;
        // Nobody else has played on this device, so there is no one to offer, and the login must
        // go through without a question.
        LoginID.Instance.uuid = ofStore;
        LogInAndWait();
        Assert.Equal(player, App.core.playerVO.id);
    }

    [Fact]
    public void Whoever_stands_where_he_stood_yesterday_is_told_so()
    {
        LogInAndWait();
        App.core.restoredFrom = new DateTime(2026, 4, 1, 23, 40, 0);
        // Called by hand to reach the moment at which the restored copy is announced. The message
        // must name the date set above, and confirming it clears restoredFrom, so that it is told
        // once.
        App.Instance!.OnInitializeComplete();
        Play(1);
        Assert.Contains("4月1日 23:40の控えに戻しました。", Message);
        Tap("ConfirmButton");
        AwaitScene("Home");
        Assert.Equal(default, App.core.restoredFrom);
    }

    /// <returns>The account of whom the store has named.</returns>
    private string PlayStoresEdition()
    {
        try
        {
            StoreLauncher.Launch(Server.World.Settings.DataFolder);
            LogInAndWait();
            // The uuid is read before the finally block runs, so it is still the store's. Once
            // IsStoreEdition is false, LoginID speaks for the device's own account again.
            return LoginID.Instance.uuid;
        }
        finally
        {
            VantorSdkWrapper.IsStoreEdition = false;
        }
    }

    /// <summary>
    /// Plays until home is reached, goes back to the title and returns the player's id. The first
    /// tap on StartButton is made here and stays at the title; the question or the login follows on
    /// the next tap, which is left to the caller.
    /// </summary>
    private int PlayAndLeave()
    {
        BeginAtTitle();
        AwaitScene("Home");
        App.ReturnToTitle();
        PlayUntil(() => IsShown("StartButton") && IsFree, "the title");
        Tap("StartButton");
        Play(3);
        return App.core.playerVO.id;
    }
}
