/*
 * Sends votes for a character and loads the ranking of an event. A vote's reply is worked through
 * in a fixed order: goals, the new total, the price in vote items, the rewards, and last the
 * callback, which therefore sees the player's things up to date. What was spent is worked out here
 * from the master rows, while the rewards come from the server.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;

namespace Orvane.Proxy;

/// <summary>The vote for the favourite character.</summary>
public sealed class VoteProxy : BaseProxy
{
    /// <param name="callback">Gets how many votes the character has now.</param>
    public void Vote(string eventCode, string vote_code, int vote_amount, Action<int>? callback) =>
        loader.PostJSON(
            "/api/vote_charas/vote.json",
            new JObject
            {
                ["event_code"] = eventCode,
                ["vote_code"] = vote_code,
                ["vote_amount"] = vote_amount,
            },
            reply =>
            {
                App.proxy.achievementProxy.UpdateAchievement(reply);
                // Going through text accepts the total both as a JSON number and as a quoted one.
                // Anything that is no whole number throws here, before items are taken or rewards
                // shown.
                int votes = int.Parse(Required(reply, "last_amount").ToString(), CultureInfo.InvariantCulture);
                // Tells which item pays for the vote. The event's sections are checked when the
                // reply comes, and the first open one of the vote kind counts. With none, nothing
                // is taken from the inventory.
                var section = MasterVO
                    .Instance.EventMasterDic.Find(eventCode)
                    ?.section_masters.Find(static section => section is { isOpen: true, event_kind: (int)EventKind.Vote });
                if (section is not null)
                    App.proxy.inventoryProxy.ReduceItem(section.required_vote_item_code, vote_amount);
                GetItemDialog.Receive(
                    PvpEventProxy.CreateRewardItems(Required(reply, "rewards")),
                    "総投票数報酬として以下のアイテムを入手しました"
                );
                callback?.Invoke(votes);
            }
        );

    public void LoadRanking(string eventCode, Action<List<VoteCharaRankingVO>>? callback) =>
        loader.GetJSON("/api/vote_charas/ranking.json", new Param { ["event_code"] = eventCode }, reply =>
            callback?.Invoke(BuildVOs<VoteCharaRankingVO>(Required(reply, "rankings")))
        );
}
