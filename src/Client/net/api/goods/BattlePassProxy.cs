/*
 * Loads battle passes, trades items for pass experience and collects rewards. Loaded passes are
 * kept in the player's list, one for each code asked for. Both ways of collecting rewards end in
 * the private Receive, which posts the request, hands the rewards to the dialog that also adds
 * them to the player, and then calls back.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The season's track of rewards.</summary>
public sealed class BattlePassProxy : BaseProxy
{
    public void GetBattlePass(string code, Action<BattlePassVO>? callback) =>
        loader.GetJson<BattlePassVO>($"/api/battle_passes/{code}.json", callback: pass =>
        {
            // A known pass is replaced in its place, so loading it again makes no second entry.
            // The new object takes over: whoever still holds the old one does not see later
            // changes.
            var passes = App.core.playerVO.battle_passes;
            int place = passes.FindIndex(known => known.battle_pass_code == code);
            if (place < 0)
                passes.Add(pass!);
            else
                passes[place] = pass!;
            callback?.Invoke(pass!);
        });

    /// <summary>Turns things into experience of the pass.</summary>
    public void ExchangeBattlePassExp(string exchangeItemCode, int count, Action<ItemVO>? callback) =>
        loader.PostJson<ItemVO>(
            "/api/battle_passes/exchange_exp.json",
            new Param { ["exchange_code"] = exchangeItemCode, ["count"] = count },
            item =>
            {
                // The code must have an exchange row, as First throws when there is none. The cost
                // is worked out from that row and not read from the reply: a price of 5 and a
                // count of 3 take 15 of the currency item.
                var exchange = MasterVO.Instance.battle_pass_exchange_masters.First(row => row.code == exchangeItemCode);
                App.core.TakeItem(exchange.currency_item_code, exchange.price * count);
                // The item from the reply is only passed on. It is not put into the inventory
                // here.
                callback?.Invoke(item!);
            }
        );

    /// <param name="isPayment">From the track of those who have bought the pass.</param>
    public void ReceiveRewards(string battlePassCode, int level, bool isPayment, Action<List<RewardItemVO>>? callback) =>
        Receive(
            "receive_rewards",
            new JObject
            {
                ["battle_pass_code"] = battlePassCode,
                ["level"] = level,
                ["is_payment"] = isPayment,
            },
            callback
        );

    /// <param name="isApCheck">Stamina stays where it is.</param>
    public void ReceiveAllRewards(string battlePassCode, bool isApCheck, Action<List<RewardItemVO>>? callback) =>
        Receive("receive_all_rewards", new JObject { ["battle_pass_code"] = battlePassCode, ["is_without_ap"] = isApCheck }, callback);

    /// <summary>Adds rewards to what the player has and shows them.</summary>
    public void GetItemDialogPop(List<RewardItemVO> rewards, string dialogText) => GetItemDialog.Receive(rewards, dialogText);

    /// <summary>
    /// The first argument is the last part of the address. The reply itself is the list of rewards,
    /// with no key around it.
    /// </summary>
    private void Receive(string what, JObject body, Action<List<RewardItemVO>>? callback) =>
        loader.PostJSON($"/api/battle_passes/{what}.json", body, reply =>
        {
            var rewards = DecodeAll<RewardItemVO>(reply);
            // Comes before the callback, so the rewards are already the player's when the caller
            // hears of them. A caller that added them again would count them twice.
            GetItemDialogPop(rewards, "以下のアイテムを入手しました");
            callback?.Invoke(rewards);
        });
}
