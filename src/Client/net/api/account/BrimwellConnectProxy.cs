using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Scenes.BrimwellConnect;

namespace Orvane.Proxy;

/// <summary>The game server's side of the publisher's accounts: links, take-overs, and what the publisher checks.</summary>
public sealed partial class BrimwellConnectProxy : BaseProxy
{
    /// <summary>Links the player to the account that the tokens name.</summary>
    /// <param name="callback">Hears whether the server has done it.</param>
    public void TokenAPI(string accessToken, string idToken, string nonce, Action<bool>? callback) =>
        loader.PostJSON("/api/take_overes/token_verification_api.json", Tokens(accessToken, idToken, nonce), reply =>
        {
            if (reply["access_token"] is { } access)
                Link.access_token.Value = access.ToString();
            if (reply["id_token"] is { } id)
                Link.id_token.Value = id.ToString();
            bool success = (bool)Required(reply, "success");
            callback?.Invoke(success);
        });

    /// <summary>Brings the linked player to this device.</summary>
    /// <param name="callback">Gets the identifier with which the device logs in from now on.</param>
    public void InheritUserAccount(string accessToken, string idToken, string nonce, string newUUID, Action<string>? callback)
    {
        var body = Tokens(accessToken, idToken, nonce);
        if (!string.IsNullOrEmpty(newUUID))
            body["newUUID"] = newUUID;
        loader.PostJSON("/api/take_overes/inherit_user.json", body, reply =>
        {
            string uuid = Required(reply, "uuid").ToString();
            callback?.Invoke(uuid);
        });
    }

    /// <summary>Asks for the account's own name.</summary>
    public void GetUserInfoAPI(string accessToken, string idToken, string nonce, Action? onComplite) =>
        loader.PostJSON("/api/take_overes/brwl_userinfo_acquisition.json", Tokens(accessToken, idToken, nonce), reply =>
        {
            if (IsEmpty(reply))
            {
                Utils.LogError("値がありません");
                return;
            }
            if (reply["user_id"] is { } user)
                Link.user_id.Value = user.ToString();
            onComplite?.Invoke();
        });

    public void UserDataToUserToken(string userId, string userPassword) =>
        loader.PostJSON(
            "/api/take_overes/userdata_to_user_token.json",
            new JObject { ["user_id"] = userId, ["user_password"] = userPassword }
        );

    public void UpdateUserData() => loader.PostJSON("/api/take_overes/update_userdata.json", callback: _ => Utils.Log("更新完了"));

    private static BrimwellConnectUserData Link => NativeReciver.Instance.userData;

    private static JObject Tokens(string accessToken, string idToken, string nonce) =>
        new()
        {
            ["access_token"] = accessToken,
            ["id_token"] = idToken,
            ["nonce"] = nonce,
            ["os_type_key"] = App.core.playerVO.osTypeKey,
        };
}
