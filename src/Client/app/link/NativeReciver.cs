using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;

namespace Scenes.BrimwellConnect;

/// <summary>
/// Waits for the player to come back from a login at the publisher's account service, and hands what he brings to the game server: it links
/// his account, or takes one over. Neither tokens nor the address that carries them are ever logged.
/// </summary>
public sealed class NativeReciver : Component
{
    public const string CallbackAddress = OwnAddress.Scheme + "://callback";

    public static NativeReciver Instance => Stage.Only(ref instance);

    /// <summary>Read when somebody asks: hardly anybody does, and the title would wait for it.</summary>
    public BrimwellConnectUserData userData => field ??= new();

    /// <summary>From now on the answer to that request counts, and no other.</summary>
    public void Expect(string state)
    {
        waitingState = state;
        post?.Dispose();
        post = OwnAddress.Await(state);
    }

    /// <summary>Takes the whole address with which the browser came back.</summary>
    public void NativeDelegate(string resultMessage) => nativeResultMessage = resultMessage;

    public void AfterDelegate()
    {
        string address = nativeResultMessage;
        int query = address.IndexOf('?');
        if (!address.StartsWith(CallbackAddress, StringComparison.Ordinal) || query < 0)
            return;
        var items = address[(query + 1)..].Split('?')[0].Split('&');
        if (waitingState.Length == 0 || ValueOf(items, "state") != waitingState)
            return;
        waitingState = "";
        string accessToken = ValueOf(items, "access_token");
        string idToken = ValueOf(items, "id_token");
        if (accessToken.Length > 0)
            userData.access_token.Value = accessToken;
        if (idToken.Length > 0)
            userData.id_token.Value = idToken;
        if (accessToken.Length == 0 || idToken.Length == 0)
            return;
        if (userData.nonce.Value.Length == 0)
            Utils.LogError("nonceが取得できませんでした");
        else
            TokenAPI(accessToken, idToken, userData.nonce.Value);
    }

    public void TokenAPI(string acssessToken, string idToken, string nonce)
    {
        var proxy = App.proxy.brimwellConnectProxy;
        if (userData.from_title.Value)
            proxy.InheritUserAccount(acssessToken, idToken, nonce, Guid.NewGuid().ToString(), TakeOver);
        else
            proxy.TokenAPI(acssessToken, idToken, nonce, success => Tell(success ? "登録が完了しました。" : "登録に失敗しました。"));
    }

    public void DebugUserDataToUserToken() { }

    protected override void OnUpdate()
    {
        if (post?.Received is { } address)
        {
            post.Dispose();
            post = null;
            NativeDelegate(address);
        }
        if (nativeResultMessage.Length == 0)
            return;
        if (nativeResultMessage != old_nativeResultMessage)
            AfterDelegate();
        old_nativeResultMessage = nativeResultMessage;
        nativeResultMessage = "";
    }

    protected override void OnDestroyed() => post?.Dispose();

    private static NativeReciver? instance;

    private string nativeResultMessage = "";
    private string old_nativeResultMessage = "";
    private string waitingState = "";
    private OwnAddress.Post? post;

    /// <summary>Tokens may end with signs of equality.</summary>
    private static string ValueOf(string[] items, string key)
    {
        string item = Array.FindLast(items, item => item.StartsWith(key, StringComparison.Ordinal)) ?? "";
        int begin = item.IndexOf('=');
        return begin < 0 ? "" : item[(begin + 1)..];
    }

    private static void TakeOver(string uuid)
    {
        if (uuid.Length > 0)
        {
            LoginID.Instance.ChangeTo(uuid);
            // This device does not know yet what else he has linked.
            LoginID.Instance.isReCooperation = true;
            LoginID.Instance.Save();
        }
        Tell(uuid.Length > 0 ? "データ連携に成功しました。" : "データ連携に失敗しました。");
    }

    private static void Tell(string text) => DialogManager.Open(ConfirmDialog.Build("データ連携", text, null, "決定"));
}
