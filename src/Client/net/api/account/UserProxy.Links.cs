/*
 * Ties the account to Twitter, Facebook and the portal, and unties it again, by requests to the
 * server. Link and Unlink carry the plain cases, while the portal calls post for themselves
 * because their callbacks get a token from the reply. None of these touch the tokens in LoginID;
 * SetCurrentCooperations fetches those from the server and saves them, and the login sends them
 * along.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Orvane.Proxy;

// The links of the account to others, through which it can be found again.
public sealed partial class UserProxy
{
    public void SetTwitterLink(string token, Action? callback, Action? errorCallback) =>
        Link("/api/users/twitter_cooperation.json", new JObject { ["twitter_token"] = token }, callback, errorCallback);

    public void ResetTwitterLink(Action? callback) => Unlink("/api/users/reset_twitter_cooperation", callback);

    public void SetFacebookLink(string token, Action? callback, Action? errorCallback) =>
        Link("/api/users/facebook_cooperation.json", new JObject { ["facebook_token"] = token }, callback, errorCallback);

    public void ResetFacebookLink(Action? callback) => Unlink("/api/users/reset_facebook_cooperation", callback);

    /// <param name="callback">Gets the portal's token.</param>
    public void SetPortalLink(string email, string password, Action<string>? callback, Action? errorCallback = null) =>
        loader.PostJSON(
            "/api/users/portal_cooperation.json",
            new JObject { ["email"] = email, ["password"] = password },
            reply => callback?.Invoke((string)reply["portal_token"]!),
            errorCallback is null ? null : _ => errorCallback()
        );

    public void ResetPortalLink(Action? callback) => Unlink("/api/users/reset_portal_cooperation", callback);

    /// <summary>Asks for the token with which the account can be taken over. The password goes in the body: addresses are written down.</summary>
    public void GetPortalToken(string email, string password, Action<string>? callback) =>
        loader.PostJSON("/api/users/generate_portal_token", new JObject { ["email"] = email, ["password"] = password }, reply =>
            callback?.Invoke((string)reply["portal_token"]!)
        );

    /// <summary>Takes over the links that the server knows of.</summary>
    public void SetCurrentCooperations(Action? callback) => loader.GetJSON("/api/users/current_cooperations", null, reply =>
        {
            var account = LoginID.Instance;
            // A null in the reply keeps the token that the device holds. If portal_token is null
            // and twitter_token is "b", portalToken stays and twitterToken becomes "b".
            account.portalToken = (string?)Required(reply, "portal_token") ?? account.portalToken;
            account.twitterToken = (string?)Required(reply, "twitter_token") ?? account.twitterToken;
            account.facebookToken = (string?)Required(reply, "facebook_token") ?? account.facebookToken;
            // The flag is cleared only after the tokens have been taken over, and before Save, so
            // that a failed request leaves it standing.
            account.isReCooperation = false;
            account.Save();
            callback?.Invoke();
        });

    /// <summary>
    /// The loader gets an error handler even when errorCallback is null, whereas SetPortalLink
    /// passes null on in that case.
    /// </summary>
    private static void Link(string url, JObject token, Action? callback, Action? errorCallback) =>
        loader.PostJSON(url, token, _ => callback?.Invoke(), _ => errorCallback?.Invoke());

    /// <summary>
    /// The request has no body and no error handler, so the callback hears of success alone.
    /// </summary>
    private static void Unlink(string url, Action? callback) => loader.PostJSON(url, callback: _ => callback?.Invoke());
}
