using Orvane.Util;
using Orvane.VO;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.Core;

// The steps of the login. Those that wait for a request leave its failures to the request pipeline, which tells the player and shows the title;
// those that wait for the live connection give up after a while.
public sealed partial class App
{
    /// <summary>Seconds of real time.</summary>
    private const double realtimePatience = 15;

    /// <summary>Packages are looked up one by one, so there is no list to fetch: a frame passes, and no chain runs inside the call that begins it.</summary>
    private Promise DownloadManifest()
    {
        Utils.Log("Download manifest...");
        var nextFrame = new Promise();
        Stage.Timers.NextFrame(nextFrame.Resolve);
        return nextFrame;
    }

    /// <summary>The master data are dropped on the way back to the title, and only then loaded again.</summary>
    private static Promise GameMasters()
    {
        Utils.Log("Load MasterVO...");
        if (MasterAsset.Instance.masterVO is not null)
            return Promise.Resolved();
        var loaded = new Promise();
        proxy.gameProxy.Masters(loaded.Resolve);
        return loaded;
    }

    private static Promise UuidLogin()
    {
        VantorSdkWrapper.Instance.ChooseEdition();
        var loggedIn = new Promise();
        proxy.userProxy.Login(loggedIn.Resolve);
        return loggedIn.Then(() =>
        {
            LetGoOfOldLinks();
            Utils.Log("UUIDログイン成功");
            return CheckIsPlayerExist();
        });
    }

    private static Promise DebugLogin(int user_id)
    {
        var loggedIn = new Promise();
        proxy.userProxy.DebugLogin(user_id, loggedIn.Resolve);
        return loggedIn.Then(CheckIsPlayerExist);
    }

    private static Promise CheckIsPlayerExist()
    {
        bool exists = !string.IsNullOrEmpty(loader.client_id);
        Utils.Log(exists ? "ゲーム初期化: 成功" : "ゲーム初期化: 失敗しました、プレイヤー未作成です。");
        return exists ? Promise.Resolved() : Promise.Rejected(new PlayerNotFoundException());
    }

    private Promise StartRealtime() => PlayerFayeStartUp().Then(MatchingListFayeStartUp).Then(ChatFayeStartUp).Then(SystemFayeStartUp);

    private Promise ReopenPlaces()
    {
        proxy.fayeProxy.ReopenPlaces();
        return Promise.Resolved();
    }

    private Promise PlayerFayeStartUp()
    {
        fayeProxyCreated = true;
        proxy.fayeProxy.CreateClient();
        return Await(proxy.fayeProxy.OpenPlayerCh);
    }

    private Promise MatchingListFayeStartUp() => Await(proxy.fayeProxy.OpenMatchingListCh);

    private Promise ChatFayeStartUp() => Await(proxy.fayeProxy.OpenChatCh);

    private Promise SystemFayeStartUp() => Await(proxy.fayeProxy.OpenSystemCh);

    /// <summary>The store edition confirms its login with the store.</summary>
    private Promise CheckVantorLogin()
    {
        if (!VantorSdkWrapper.Instance.IsVantor_APP)
            return Promise.Resolved();
        var confirmed = new Promise();
        VantorSdkWrapper.Instance.VantorLogin(confirmed.Resolve, () => confirmed.Reject(new StoreLoginException()));
        return confirmed;
    }

    private Promise Await(Action<Action> begin)
    {
        var step = new Promise();
        var patience = Stage.Timers.Delay(
            realtimePatience,
            () => step.Reject(new TimeoutException("The live connection has not been confirmed.")),
            realTime: true
        );
        step.Done(patience.Dispose, _ => patience.Dispose());
        begin(step.Resolve);
        return step;
    }

    /// <summary>An account that was taken over or begins anew must not be found again through the links of the old one.</summary>
    private static void LetGoOfOldLinks()
    {
        var account = LoginID.Instance;
        if (account.isAccountRecover)
        {
            ResetTokens();
            account.isAccountRecover = false;
        }
        if (account.isInitAccount)
            ReleaseTokens();
    }

    private static void ResetTokens()
    {
        if (!LoginID.Instance.CanLoginFacebook())
            return;
        proxy.userProxy.ResetFacebookLink(null);
        LoginID.Instance.ClearFacebookToken();
    }

    private static void ReleaseTokens()
    {
        proxy.userProxy.ResetTwitterLink(LoginID.Instance.ClearTwitterToken);
        proxy.userProxy.ResetFacebookLink(null);
    }
}
