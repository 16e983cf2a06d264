/*
 * Sends the player's own requests to the server and copies what a reply settles into the shared
 * record App.core.playerVO before the caller's callback runs, so the callback already finds the
 * new values. Name, group, age and public id are taken from the reply, the chosen units from the
 * request. Replies about the units and the tap on the home screen go through achievementProxy
 * first.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Orvane.Proxy;

/// <summary>The player's own record: that he exists, his name, his favourites, his age.</summary>
public sealed partial class PlayerProxy : BaseProxy
{
    /// <summary>Makes a player for this device.</summary>
    public void Create(Action<JToken> callback, AppLoader.ErrorCallback? errorCallback = null) =>
        loader.PostJSON(
            "/api/players.json",
            new JObject { ["os_type"] = (int)App.core.playerVO.osType },
            reply => callback(reply),
            errorCallback
        );

    /// <param name="callback">Gets whether the player is there.</param>
    public void CheckPlayerCreated(Action<bool> callback, AppLoader.ErrorCallback? errorCallback = null) =>
        loader.GetJSON(
            "/api/players/check_player_created.json",
            null,
            reply =>
            {
                // The loader gets its client_id before the callback runs, so that a request which
                // the callback starts, such as Create, already finds it set.
                loader.client_id = (string?)Required(reply, "client_id");
                callback((bool)Required(reply, "player_created"));
            },
            errorCallback
        );

    public void UpdateName(string name, Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON(
            "/api/players/update_name.json",
            new JObject { ["name"] = name },
            reply =>
            {
                // The name is read from the reply and not from the argument, so the record holds
                // the one the server answered with, even if it differs from the one sent.
                App.core.playerVO.name = (string)Required(reply, "name")!;
                callback?.Invoke();
            },
            error_callback
        );

    public void UpdateFavoriteUnit(string unitCode, Action callback) =>
        loader.PostForm("/api/players/favorite_unit.json", new Param { ["unit_code"] = unitCode }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            // The code comes from the request, as the reply is read here for achievements alone.
            // Set in this handler, it leaves the old unit in the record until the server has
            // answered.
            App.core.playerVO.favorite_unit_code = unitCode;
            callback();
        });

    /// <summary>Who stands on the home screen.</summary>
    public void UpdateHomeUnit(string unitCode, Action callback) =>
        loader.PostForm("/api/players/home_unit.json", new Param { ["unit_code"] = unitCode }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            App.core.playerVO.home_unit_code = unitCode;
            callback();
        });

    /// <summary>The player has tapped whoever stands on the home screen.</summary>
    public void UpdateHomeTapAchievement(Action callback) => loader.PostJSON("/api/players/home_tap.json", callback: reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            callback();
        });

    /// <summary>Lets the server choose the player's side.</summary>
    public void SetGroup(Action callback) => loader.PostJSON("/api/players/set_group.json", callback: reply =>
        {
            App.core.playerVO.group = (int)Required(reply, "group");
            callback();
        });

    /// <summary>
    /// The arguments only fill the body: after a call with 15 and 4 the record stays as it was
    /// until the reply comes, and then takes the reply's two numbers.
    /// </summary>
    public void UpdateAge(int yaer, int months, Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON(
            "/api/players/update_age.json",
            new JObject { ["age_yaer"] = yaer, ["age_months"] = months },
            reply =>
            {
                App.core.playerVO.age_yaer = (int)Required(reply, "age_yaer");
                App.core.playerVO.age_months = (int)Required(reply, "age_months");
                callback?.Invoke();
            },
            error_callback
        );

    /// <param name="callback">Gets a signed token that tells a web page who the player is.</param>
    public void GetJWT(Action<string>? callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.GetJSON("/api/players/get_jwt.json", null, reply => callback?.Invoke((string)Required(reply, "encode")!), error_callback);

    /// <summary>Asks for the public id of an account of the PC store.</summary>
    public void GetDisplayId(int viewerId, Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON(
            "/api/users/get_display_id.json",
            new JObject { ["viewer_id"] = viewerId },
            reply =>
            {
                // A reply without an id leaves the record and the saved login alone. Otherwise the
                // id is in the record before Install and Save run.
                if (Given(reply["display_id"]))
                {
                    App.core.playerVO.display_id = reply["display_id"]!.ToString();
                    App.core.playerVO.Install();
                    LoginID.Instance.Save();
                }
                // It runs with or without an id and is not told which, so a caller who needs to
                // know must look at playerVO.display_id.
                callback?.Invoke();
            },
            error_callback
        );
}
