/*
 * Puts the player into a clan and collects the clan's rewards. Join and SelectJoin differ in who
 * chooses, but share Joined, which stores the new clan_code and renews the channels before the
 * caller hears of it. ReceiveReward likewise brings the local player up to date before its
 * callback.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The clans of an event.</summary>
public sealed partial class ClanProxy : BaseProxy
{
    /// <summary>Lets the server choose one.</summary>
    /// <param name="callback">Gets its code.</param>
    /// <param name="refused">Runs instead when it could not be.</param>
    public void Join(Action<string>? callback, Action? refused = null) =>
        loader.PostJSON("/api/clans/join.json", callback: Joined(callback), errorCallback: TellAndTakeBack(refused));

    public void SelectJoin(string selectCode, Action<string>? callback, Action? refused = null) =>
        loader.PostJSON(
            "/api/clans/select_join.json",
            new JObject { ["clan_code"] = selectCode },
            Joined(callback),
            TellAndTakeBack(refused)
        );

    public void ReceiveReward(string clan_reward_code, Action<List<RewardItemVO>>? callback) =>
        loader.PostJSON("/api/clans/receive_reward.json", new JObject { ["clan_reward_code"] = clan_reward_code }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            // Taken over from the reply as it stands, not added up from the rewards.
            App.core.playerVO.clan_last_received_point = (int)Required(reply, "clan_last_received_point");
            var rewards = DecodeAll<RewardItemVO>(Required(reply, "rewards"));
            // The rewards are already with the player when callback gets them; adding them there
            // would count them twice.
            rewards.ForEach(static reward => reward.AddToPlayer());
            callback?.Invoke(rewards);
        });

    private static AppLoader.Callback Joined(Action<string>? callback) =>
        reply =>
        {
            // Without a clan_code the player's clan and channels stay as they were, and callback
            // is not run.
            if (!Given(reply["clan_code"]))
                return;
            App.core.playerVO.clan_code = (string)reply["clan_code"]!;
            // From now on he hears what his alliance says, and which rooms it opens.
            App.proxy.fayeProxy.OpenChatCh();
            // Closed before it is opened, so that the list is subscribed to anew after clan_code
            // has changed.
            App.proxy.fayeProxy.CloseMatchingListCh();
            App.proxy.fayeProxy.OpenMatchingListCh();
            callback?.Invoke(App.core.playerVO.clan_code);
        };
}
