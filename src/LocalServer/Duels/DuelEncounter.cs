using System.Text.Json.Nodes;
using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Duels;

/// <summary>A duel against the parties with which another player awaits his rivals.</summary>
public sealed class DuelEncounter(bool isEvent) : Encounter
{
    private const int MostParties = 3;

    /// <summary>How much a duel between equals moves their rates.</summary>
    private const int Stake = 32;
    private const double Spread = 400;

    /// <summary>What a victory or a defeat brings, by the place of the rival among the three.</summary>
    private static readonly string[] Places = ["hight", "middle", "low"];

    public override JObject Begin(Call call, Order order, StoredBattle battle)
    {
        var contest = Contest(call, order.EventCode, call.Now);
        var rivals = Standing.Of(call.Records, call.Player.Id).RivalIds;
        var rival = call.Records.Find<Player>(order.Code);
        if (rival is null || !rivals.Contains(rival.Id))
            throw new Refusal("この相手とは、今は戦えません。");
        Expedition.Choose(call, order.UnitIds, MostParties, contest.Number("limit_cost"));
        if (isEvent)
            Points.SpendEbp(call.Player, 1);
        else
            Points.SpendBp(call.Player, 1);
        battle.RivalId = rival.Id;
        battle.RivalRank = rivals.IndexOf(rival.Id);
        var awaits = Rivals
            .Parties(call, rival.Id)
            .ConvertAll(party => Expedition.PartyOf(call, rival.Id, party.UnitIds, party.LeaderIndex, party.SelectedPassiveAbilityCode));
        var reply = new BattleStart(call.Masters).Duel(
            Expedition.Lead(call, order.UnitIds, order.PartyKind),
            Expedition.Of(rival, awaits),
            battle.Id,
            call.Now
        );
        reply["rival_info"] = View(reply["local_battle"]!["enemy_data"]!);
        return reply;
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, JsonObject reply)
    {
        Progress.Count(call, GoalKind.Duels);
        var (own, other) = (Standing.Of(call.Records, call.Player.Id), Standing.Of(call.Records, battle.RivalId));
        var expected = 1 / (1 + Math.Pow(10, (other.Rate - own.Rate) / Spread));
        var change = (int)Math.Round(Stake * ((outcome.Won ? 1 : 0) - expected));
        own.Rate = Math.Max(0, own.Rate + change);
        other.Rate = Math.Max(0, other.Rate - change);
        own.WinCount += outcome.Won ? 1 : 0;
        own.RivalIds = [];
        // What was open when the duel began counts to its end.
        var contest = Contest(call, battle.EventCode, battle.StartedAt);
        var prize = contest.Text($"{Places[battle.RivalRank]}_{(outcome.Won ? "win" : "lose")}_reward_code");
        var items = Prizes(call, prize);
        reply["reward"] = Json.Join(
            new
            {
                Money = 0,
                Exp = 0,
                WinItems = outcome.Won ? items : null,
                LoseItems = outcome.Won ? null : items,
            }
        );
        reply["pvp_master"] = Json.Join(contest);
    }

    /// <summary>The contest that the client names; without a name, the one that is always open.</summary>
    private static JObject Contest(Call call, string code, DateTime at) =>
        call.Masters.All("pvp_masters").FirstOrDefault(row => (code.Length == 0 || row.Text("code") == code) && row.IsOpen(at))
        ?? throw new Refusal("イベント期間が終了しました");

    private static List<object> Prizes(Call call, string code)
    {
        var row = call.Masters.Get("reward_masters", code);
        var items = new List<object>();
        for (var place = 1; row.Text($"item{place}_code") is { Length: > 0 } item; place++)
            items.Add(new { Kind = 0, RewardItem = Rewarding.Give(call, item, row.Number($"item{place}_amount")) });
        return items;
    }

    /// <summary>The rival as the battle's screen reads him: it counts parties from 1, and knows fighters by their codes.</summary>
    private static JObject View(JToken rival)
    {
        var view = (JObject)rival.DeepClone();
        foreach (var unit in view["party_units"]!)
        {
            unit["unit_id"] = unit["code"];
            unit["party_index"] = (int)unit["party_index"]! + 1;
        }
        return view;
    }
}
