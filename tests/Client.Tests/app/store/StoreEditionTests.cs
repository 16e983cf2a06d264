/*
 * Checks the edition that the PC store launches: what the launcher's arguments mean, whose player
 * is logged in, and when the store's token is renewed. StoreLauncher.Launch prepares a launch as
 * the store would do it, and LogInAndTellWho logs in and gives the player's id for comparing.
 * VantorSdkWrapper.IsStoreEdition decides whether LoginID speaks for the store's account or the
 * device's own. It is static, so Leave switches it off.
 */
using Client.Tests.net;
using LocalServer.Accounts;
using Orvane.Core;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Client.Tests.app.store;

public class StoreEditionTests : OnlineTest
{
    [Theory]
    [InlineData("", null)]
    [InlineData("/viewer_id=1 /onetime_token=2 /access_token=3", "1 2 3")]
    [InlineData("/access_token=3 /viewer_id=1 /onetime_token=2 /onetime_token=4", "1 4 3")]
    [InlineData("viewer_id=1 /Viewer_id=1 /unknown=2", "  ")]
    [InlineData("/viewer_id=onetime_token=2", "onetime_token=2  ")]
    public void Reads_what_the_launcher_tells(string arguments, string? expected)
    {
        // The first entry stands where a program's own name does and must be ignored: with nothing
        // after it the result is null. Order is free, and of a repeated name the last counts, so 2
        // and then 4 gives 4. A missing slash, another case or an unknown name fills nothing, but
        // still yields a model: two spaces. A value may contain an equals sign itself.
        string[] told = ["/viewer_id=program", .. arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        var model = VantorSdkArgsModel.Parse(told, "/");
        Assert.Equal(expected, model is null ? null : $"{model.ViewerId} {model.OnetimeToken} {model.AccessToken}");
    }

    [Fact]
    public void The_store_says_who_plays_on_whatever_device()
    {
        StoreLauncher.Launch(Server.World.Settings.DataFolder);
        int player = LogInAndTellWho();
        Assert.True(VantorSdkWrapper.Instance.IsCompletedInitialized);

        // From here on it is another device: the connection is cut, the settings are empty and the
        // viewer is forgotten. Only the launcher can still say who plays.
        App.proxy.fayeProxy.Disconnect();
        SettingsStore.Open(null);
        VantorSdkWrapper.Instance.viewerId = "";
        StoreLauncher.Launch(Server.World.Settings.DataFolder);
        Assert.Equal(player, LogInAndTellWho());
    }

    [Fact]
    public void Whoever_tries_the_stores_edition_finds_his_own_player_as_he_was()
    {
        int own = LogInAndTellWho();
        // Gives the own account a link to the portal, so that a mix-up with the store's account
        // would show in that too.
        LoginID.Instance.portalToken = "linked";
        LoginID.Instance.Save();
        var account = (LoginID.Instance.uuid, LoginID.Instance.display_id, LoginID.Instance.portalToken);

        StoreLauncher.Launch(Server.World.Settings.DataFolder);
        Assert.NotEqual(own, LogInAndTellWho());
        Assert.NotEqual(account.display_id, LoginID.Instance.display_id);
        Assert.False(LoginID.Instance.CanLoginPortal());
        // Nor is he whom a device goes on with that has lost its player.
        Assert.Equal(account.uuid, OnServer(Account.LastOnDevice)!.Uuid);

        // Nothing is loaded or restored by the test: switching the edition off must be enough to
        // bring back all three values.
        VantorSdkWrapper.IsStoreEdition = false;
        Assert.Equal(account, (LoginID.Instance.uuid, LoginID.Instance.display_id, LoginID.Instance.portalToken));
        Assert.Equal(own, LogInAndTellWho());
    }

    [Fact]
    public void An_old_token_is_renewed_before_a_purchase_and_admits_nobody_later()
    {
        StoreLauncher.Launch(Server.World.Settings.DataFolder);
        LogInAndTellWho();
        var store = VantorSdkWrapper.Instance;
        string first = store.onetimeToken;
        bool mayBuy = false;
        // One second below the limit the token is kept and the purchase may go on at once. At 6900
        // it is renewed first, so the callback comes only after the server's answer.
        store.tokenSeconds = 6899;
        store.BeforeBuyVantorGameContent(() => mayBuy = true, () => { });
        Assert.True(mayBuy);
        Assert.Equal(first, store.onetimeToken);

        mayBuy = false;
        store.tokenSeconds = 6900;
        store.BeforeBuyVantorGameContent(() => mayBuy = true, () => { });
        PlayUntil(() => mayBuy);
        Assert.NotEqual(first, store.onetimeToken);

        bool isRefused = false;
        // The token replaced above is put back; the server must no longer accept it.
        store.onetimeToken = first;
        store.VantorLogin(() => { }, () => isRefused = true);
        PlayUntil(() => isRefused);
    }

    [Fact]
    public void A_launcher_that_the_store_does_not_know_gets_nobody_in()
    {
        // "game" stands in the program's place and is not read. The three values after it were not
        // given out by the server.
        VantorSdkArgsModel.LaunchArguments = ["game", "/viewer_id=1", "/onetime_token=2", "/access_token=3"];
        VantorSdkWrapper.IsStoreEdition = true;
        LogIn();
        PlayUntilMessage();
        Assert.Equal("お店の入館証が古くなりました。ゲームを起動しなおしてください。", Message);
    }

    /// <summary>
    /// Switched off before the base class cleans up, so that this happens with the device's own
    /// account.
    /// </summary>
    protected override void Leave()
    {
        VantorSdkWrapper.IsStoreEdition = false;
        base.Leave();
    }

    private int LogInAndTellWho()
    {
        LogInAndWait();
        return App.core.playerVO.id;
    }
}
