/*
 * Loads the shared score attack of an event and brings the player's state up to date from the same
 * reply. The places are built by RankingProxy and the rewards by PvpEventProxy, and both are
 * handed to the callback without being added to the player here.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The score attack to which all players contribute.</summary>
public sealed class SpScoreAttackProxy : BaseProxy
{
    /// <param name="callback">Gets the player's places at each cost, and what the contributions have earned.</param>
    public void LoadSpScoreAttackData(
        EventMasterVO eventMasterVO,
        Action<List<SpScoreAttackRankingResultVO>, List<RewardItemVO>>? callback
    ) =>
        loader.GetJSON(
            "/api/sp_score_attacks.json",
            new Param { ["kind_code"] = eventMasterVO.rankingMaster?.kind_code, ["score_attack_code"] = eventMasterVO.score_attack_code },
            reply =>
            {
                var places = App.proxy.rankingProxy.BuildSpScoreAttackRankingResultVO(Required(reply, "ranking_results"));
                var rewards = BuildRewardItems(reply);
                // Held in a static field, so there is one total for the whole client, and a later
                // load for another event overwrites it.
                SpScoreAttackMemberVO.contribution_point = (int)Required(reply, "total_contribution_point");
                var own = App.core.playerVO.ContributionTo(eventMasterVO.score_attack_code);
                // Without a value in the reply the old point stays, rather than falling back to 0.
                own.last_received_point = (int?)reply["last_received_point"] ?? own.last_received_point;
                callback?.Invoke(places, rewards);
            }
        );

    public List<RewardItemVO> BuildRewardItems(JToken json) => PvpEventProxy.CreateRewardItems(Required(json, "rewards"));
}
