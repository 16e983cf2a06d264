using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The enemies whom all players fight together.</summary>
public sealed class WorldBossProxy : BaseProxy
{
    public void ReceiveReward(string reward_code, Action<List<RewardItemVO>>? callback) =>
        loader.PostJSON("/api/world_boss/receive_reward.json", new JObject { ["world_boss_reward_code"] = reward_code }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            App.core.playerVO.world_boss_last_received_point = (int)Required(reply, "last_received_point");
            var rewards = DecodeAll<RewardItemVO>(Required(reply, "rewards"));
            rewards.ForEach(static reward => reward.AddToPlayer());
            callback?.Invoke(rewards);
        });

    /// <param name="callback">Gets the player's place by all his damage, and by his best battle; −1 for none.</param>
    /// <param name="refused">Runs instead once the player has been told why there is nothing to see.</param>
    public void UpdateEnemyAndLoadSelfRanking(WorldBossMasterVO worldBossMaster, Action<int, int>? callback, Action? refused = null) =>
        loader.GetJSON(
            "/api/world_boss/world_boss_information.json",
            new Param { ["world_boss_code"] = worldBossMaster.code },
            reply =>
            {
                if (Given(Required(reply, "enemies")))
                    foreach (var enemy in reply["enemies"]!)
                        Decode<WorldBossEnemyVO>(enemy).TakeOver();
                if (Given(Required(reply, "attackable_count")))
                    App.core.playerVO.world_boss_attackable_count = (int)reply["attackable_count"]!;
                var own = Required(reply, "self_ranking");
                callback?.Invoke(Place(own, 1), Place(own, 0));
            },
            TellAndTakeBack(refused)
        );

    private static int Place(JToken places, int index) => Given(places) && Given(places[index]) ? (int)places[index]! : -1;
}
