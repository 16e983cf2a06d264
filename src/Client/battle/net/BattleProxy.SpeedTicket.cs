/*
 * Asks the server to win a quest useNum times and books the reply on the player. OnSpeedTicket
 * takes the cost, adds the rewards, then takes over the server's totals and counts the runs and
 * tickets. The caller's callback gets the rewards last, when the player's data already hold them,
 * so it must not add them again.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// A cleared quest can be won again and again without fighting it.
public sealed partial class BattleProxy
{
    /// <param name="useNum">How often.</param>
    /// <param name="callback">Gets the rewards of each time.</param>
    public void UseSpeedTicket(
        List<int> unitIds,
        List<int> supportUnitIds,
        string questCode,
        int useNum,
        string? event_code,
        Action<List<BattleRewardVO>> callback
    ) =>
        loader.PostJSON(
            "/api/battles/use_speed_ticket.json",
            new JObject
            {
                ["unit_ids"] = new JArray(unitIds),
                ["support_unit_ids"] = new JArray(supportUnitIds),
                ["quest_code"] = questCode,
                ["num"] = useNum,
                ["event_code"] = event_code,
            },
            reply => callback(OnSpeedTicket(reply, unitIds, questCode, useNum))
        );

    private List<BattleRewardVO> OnSpeedTicket(JToken reply, List<int> unitIds, string questCode, int useNum)
    {
        App.proxy.achievementProxy.UpdateAchievement(reply);
        var results = Required(reply, "speed_ticket_results");
        var player = App.core.playerVO;
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        // An AP cost is not taken from a stack: player_ap from the reply replaces the player's ap
        // below.
        if (!MasterVO.Instance.ItemMasterDic[quest.required_item_code].isAP)
            TakeFromStack(quest.required_item_code, (int)Required(results, "reduce_num"));
        player.UpdateNextApRecovery();
        var rewards = Required(results, "battle_rewards").Select(BuildBattleRewardVO).ToList();
        rewards.ForEach(AddReward);
        // After a battle a page of the result says where they are.
        if (
            rewards.Exists(static reward =>
                reward.battleRewardItemVOs.Exists(static item => item.kind == (int)BattleRewardItemVO.KIND.OVER_WEAPON)
            )
        )
            InventoryProxy.TellOfSent();
        // Follows AddReward, which must run before the server's totals are taken over. A reply
        // without rank_exp keeps the old value.
        player.ap = (int)Required(reply, "player_ap");
        player.rank_exp = (int?)reply["rank_exp"] ?? player.rank_exp;
        // Units in the reply take precedence. Without them the exp is summed here: three rewards
        // of 100 give 300.
        if (Given(reply["units"]))
            UpdateUnitVOs(reply["units"]!);
        else
            UpdateUnitExp(unitIds, rewards.Sum(static reward => reward.exp));
        if (Given(results["displayable_bounties"]))
            player.TakeBounties(DecodeAll<BountyVO>(results["displayable_bounties"]));
        if (quest.daily_count_limit > 0 && player.quests.Find(played => played.quest_code == questCode) is { } progress)
            progress.daily_count += useNum;
        // Tickets go by useNum, one for each run, whereas the server gives the count of the
        // required item as reduce_num.
        if (MasterVO.Instance.item_masters.Find(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.SPEED_TICKET) is { } ticket)
            App.proxy.inventoryProxy.ReduceItem(ticket.code, useNum);
        return rewards;
    }

    /// <summary>
    /// Each unit learns the full exp, not a share of it; an id that finds no unit is passed over.
    /// </summary>
    private static void UpdateUnitExp(List<int> unitIds, int exp) => unitIds.ForEach(id => UnitVO.FindBy(id)?.Learn(exp));
}
