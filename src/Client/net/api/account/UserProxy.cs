/*
 * Brings the player into the game: Login chooses between the device's identifier and the store's
 * viewer, and both ways fill a form that SendLogin posts. OnLogin then stores the account in
 * LoginID and sets up the header before the callback runs. OnLoginRefused may lead back to Login,
 * either as a plain retry or through Register. DebugLogin goes its own way and leaves LoginID
 * untouched.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.BrimwellConnect;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.Proxy;

/// <summary>Logs in, and tells the server that the player is back.</summary>
public sealed partial class UserProxy : BaseProxy
{
    /// <summary>Logs in with this device's identifier, or makes one and registers it.</summary>
    public void Login(Action? callback)
    {
        if (VantorSdkWrapper.Instance.IsVantor_APP)
        {
            VantorLogin(callback);
            return;
        }
        var account = LoginID.Instance;
        // The new identifier is not saved here but in OnLogin, once the server has accepted it.
        // Until then it stays in LoginID with isNew set, so another try in the same run registers
        // the same uuid and makes no second one.
        if (account.uuid.Length == 0)
        {
            account.uuid = Guid.NewGuid().ToString();
            account.isNew = true;
        }
        var form = new Param();
        if (account.isNew)
            form["register"] = true;
        form["uuid"] = account.uuid;
        AddLinks(form);
        // The identifier arrives by callback, so the form can be sent only from inside it.
        App.RequestAdvertisingIdentifierAsync(identifier =>
        {
            form["advertising_id"] = identifier;
            SendLogin(form, callback);
        });
    }

    /// <summary>Logs in as whom the store's launcher has named.</summary>
    public void VantorLogin(Action? callback)
    {
        var form = new Param();
        AddLinks(form);
        form["advertising_id"] = "";
        form["viewer_id"] = VantorSdkWrapper.Instance.viewerId;
        form["onetime_token"] = VantorSdkWrapper.Instance.onetimeToken;
        SendLogin(form, callback);
    }

    /// <param name="user_id">0 for the one before.</param>
    public void DebugLogin(int user_id, Action? callback)
    {
        // DebugLogin(42) followed by DebugLogin(0) sends 42 twice. A 0 with no call before it
        // sends 0, the field's starting value.
        prevUserId = user_id == 0 ? prevUserId : user_id;
        var link = NativeReciver.Instance.userData;
        var form = new Param
        {
            ["user_id"] = prevUserId,
            ["access_token"] = link.access_token.Value,
            ["id_token"] = link.id_token.Value,
            ["nonce"] = link.nonce.Value,
            ["os_type"] = (int)App.core.playerVO.osType,
        };
        loader.PostJson<LoginResultVO>("/api/users/debug_login", form, login =>
        {
            ServerConfig.Instance.SetConfig(login!);
            InitializeGlobalMenu(login!);
            callback?.Invoke();
        });
    }

    public void LoginBonus(Action? callback) => loader.GetJson<LoginBonusResultVO>("/api/users/login_bonus", null, bonus =>
        {
            App.core.loginBonusVOs = bonus!.login_bonuses;
            App.core.scoreAttackLoginRsultVO = bonus.score_attack_login_result;
            callback?.Invoke();
        });

    public void GetLoginBonusVO(string code, Action<LoginBonusVO>? callBack) =>
        loader.GetJson<LoginBonusVO>("/api/login_bonus/detail.json", new Param { ["code"] = code }, bonus => callBack?.Invoke(bonus!));

    /// <summary>Tells the server that the player has come back to the game, whatever he was waiting for when he left.</summary>
    public void Resume(Action? callback = null) =>
        loader.SendBesideVeils(() => loader.GetJson<Nothing>("/api/users/resume", null, _ => callback?.Invoke()));

    /// <summary>Sets the header up for the player.</summary>
    public void InitializeGlobalMenu(LoginResultVO loginResultVO)
    {
        // The header then stays as it is, but the login still counts: OnLogin goes on to its
        // callback.
        if (!loginResultVO.player.IsPersisted)
            return;
        // The same menu object serves each login, so what an earlier one set up is disposed of
        // before it is filled again.
        App.sceneLoader.globalMenu.Dispose();
        App.sceneLoader.globalMenu.Initialize(loginResultVO.player);
    }

    private const string loginFailed = "ログイン失敗";

    private int prevUserId;

    private static void AddLinks(Param form)
    {
        var account = LoginID.Instance;
        form["facebook_token"] = account.facebookToken;
        form["twitter_token"] = account.twitterToken;
        form["portal_token"] = account.portalToken;
    }

    private void SendLogin(Param form, Action? callback)
    {
        form["os_type"] = (int)App.core.playerVO.osType;
        loader.PostJson<LoginResultVO>(
            "/api/users/login",
            form,
            login => OnLogin(login, callback),
            refusal => OnLoginRefused(refusal, callback)
        );
    }

    /// <exception cref="FormatException">The answer names no account: this device must not forget its own over it.</exception>
    private void OnLogin(LoginResultVO? login, Action? callback)
    {
        // This check must stay ahead of the writes below, so that an empty answer leaves the saved
        // uuid as it was.
        if (string.IsNullOrEmpty(login?.uuid))
            throw new FormatException("The login names no account.");
        ServerConfig.Instance.SetConfig(login);
        LoginID.Instance.uuid = login.uuid;
        // With isNew cleared before Save, the next Login sends no "register".
        LoginID.Instance.isNew = LoginID.Instance.hasLeft = false;
        LoginID.Instance.Save();
        InstallAttribution.SetCustomerUserId(login.uuid);
        InitializeGlobalMenu(login);
        callback?.Invoke();
    }

    private void OnLoginRefused(ServerRequest request, Action? callback)
    {
        // Whatever else went wrong has been told already.
        if (!AppLoader.HasRefused(request))
            return;
        // The header is text, so the status is cast to its number first; the bare enum would be
        // formatted as its name.
        bool isUnknown = request.Header("App-Status") == $"{(int)AppLoader.STATUS.USER_NOT_FOUND}";
        // Only outside the store's edition is a new registration offered. There Login turns to
        // VantorLogin, which sends neither uuid nor "register", so Register would merely repeat
        // the refused request.
        if (isUnknown && !VantorSdkWrapper.Instance.IsVantor_APP)
            LostPlayer.Seek(loginFailed, AppLoader.MessageOf(request), () => Login(callback), () => Register(callback));
        else if (isUnknown)
            Tell(AppLoader.MessageOf(request));
        else
            OlderCopy.OfferIfItHelps(() => Tell("ログインできませんでした。"));

        static void Tell(string what) => DialogManager.Open(ConfirmDialog.Build(loginFailed, what, App.GoOnAfterFailure, "決定"));
    }

    /// <summary>The device begins anew on a server that has never heard of it.</summary>
    private void Register(Action? callback)
    {
        // The uuid is kept, since Login makes one only if it is empty. The same identifier goes
        // out again, now with "register".
        LoginID.Instance.isNew = true;
        Login(callback);
    }
}
