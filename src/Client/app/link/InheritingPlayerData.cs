using Orvane.Core;
using Orvane.Util;

namespace Scenes.BrimwellConnect;

/// <summary>Begins a login at the publisher's account service, in the player's own browser. <see cref="NativeReciver"/> hears of its end.</summary>
public sealed class InheritingPlayerData
{
    /// <summary>The game's name at the account service: a setting of the build.</summary>
    public static string ClientId { get; set; } = "luminart";

    /// <param name="fromTitle">An account is to be taken over; otherwise the player's own one is linked.</param>
    public void InheritingAPI(bool fromTitle)
    {
        NativeReciver.Instance.userData.from_title.Value = fromTitle;
        TokenAPI(fromTitle);
        OpenURL(RequestCreate());
    }

    /// <summary>Fills in what is new with each request.</summary>
    public void TokenAPI(bool fromTitle)
    {
        string nonce = reqestFragment["nonce"] = Guid.NewGuid().ToString();
        string state = reqestFragment["state"] = Guid.NewGuid().ToString();
        reqestFragment["redirect_uri"] = NativeReciver.CallbackAddress;
        NativeReciver.Instance.userData.nonce.Value = nonce;
        NativeReciver.Instance.Expect(state);
    }

    /// <summary>The address of the service's page.</summary>
    public string RequestCreate()
    {
        foreach (var (key, _) in reqestFragment.Where(entry => entry.Value.Length == 0))
            Utils.LogWarning($"key:{key}の値が取得できませんでした");
        var values = reqestFragment.Where(entry => entry.Value.Length > 0).Select(entry => $"{entry.Key}={entry.Value}");
        return ServerConfig.Instance.vaskHost + "/brimwell/authorization?" + string.Join('&', values);
    }

    public void OpenURL(string url) => Browser.Open(url);

    /// <summary>The request's values in their order.</summary>
    private readonly OrderedDictionary<string, string> reqestFragment = new()
    {
        ["response_type"] = "id_token%20token",
        ["scope"] = "openid",
        ["client_id"] = ClientId,
        ["state"] = "",
        ["redirect_uri"] = "",
        ["nonce"] = "",
        ["access_token"] = "",
        ["id_token"] = "",
        ["max_age"] = "7200",
    };
}
