using LocalServer.Battles;
using LocalServer.Events;
using LocalServer.Goals;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Duels;

/// <summary>A duel against the party with which another player awaits his rivals.</summary>
public sealed class DuelEncounter : Encounter
{
    /// <summary>What a victory or a defeat brings, by the place of the rival among the three.</summary>
    private static readonly string[] Places = ["hight", "middle", "low"];

    /// <param name="code">That of the season: each bounds what a party may cost.</param>
    public override PartyRules RulesOf(Call call, string code) =>
        new(call, "", Season.Find(call, code)?.Row.Number("limit_cost") ?? Expedition.CostLimit(call));

    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var season = SeasonOf(call, order.EventCode, call.Now);
        var rival = call.Records.Find<Player>(order.Code);
        if (
            rival is null
            || Rivals.PlaceOf(call, rival, season) is not { } place
            || Rivals.Parties(call, rival.Id) is not { Count: > 0 } awaiting
        )
            throw new Refusal("この相手とは、今は戦えません。");
        Expedition.Choose(call, order.UnitIds, mostParties: 1, RulesOf(call, season.Code).MostCost);
        battle.Cost = Pay(call, season);
        var score = season.Score;
        (score.StakedWinCount, score.WinCount) = (score.WinCount, 0);
        score.BestPower = Math.Max(score.BestPower, Rivals.Power(call, call.Player, order.UnitIds));
        battle.RivalId = rival.Id;
        battle.RivalRank = place;
        // In the arena no leader lends his party anything, whatever his usual ones have of him.
        var awaits = awaiting.ConvertAll(party => Expedition.PartyOf(call, rival.Id, party.UnitIds, party.LeaderIndex, passive: ""));
        var started = new BattleStart(call.Masters).Duel(
            Expedition.Lead(call, order.UnitIds, order.PartyKind),
            Expedition.Of(rival, awaits) with
            {
                Channel = "",
            },
            battle.Id,
            call.Now,
            isLesson: Rivals.IsNew(call, call.Player)
        );
        return started with { RivalInfo = View(started.Records["enemy_data"]) };
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        Progress.Count(call, GoalKind.Duels);
        Duelist.Settle(call.Records, call.Player.Id, battle.RivalId, outcome.Won);
        Duelist.Of(call.Records, call.Player.Id).RivalIds = [];
        // The season counts in which the duel began, also when it has ended since.
        var season = SeasonOf(call, battle.EventCode, battle.StartedAt);
        Gate.Tell(call, season, battle, outcome.Won);
        if (outcome.Won)
        {
            Duelist.Of(call.Records, call.Player.Id).HasWon = true;
            var score = season.Score;
            score.WinCount = score.StakedWinCount + 1;
            score.MaxWinCount = Math.Max(score.MaxWinCount, score.WinCount);
        }
        var prize = season.Row.Text($"{Places[battle.RivalRank]}_{(outcome.Won ? "win" : "lose")}_reward_code");
        var (given, ofEvents) = EventRound.Tell(call, () => season.Give(prize, finders: new Finders(call, battle.UnitIds)));
        var items = given.ConvertAll(static reward => new { Kind = 0, RewardItem = reward });
        reply["reward"] = Json.Join(
            new
            {
                Money = 0,
                Exp = 0,
                WinItems = outcome.Won ? items : null,
                LoseItems = outcome.Won ? null : items,
                EventRewards = ofEvents.Concat(season.GiveDue()),
            }
        );
        reply["pvp_master"] = season.Row;
    }

    /// <summary>The rivals stay: they may have been drawn since.</summary>
    public override void Abandon(Call call, StoredBattle battle)
    {
        Duelist.Settle(call.Records, call.Player.Id, battle.RivalId, won: false);
        if (FindSeason(call, battle.EventCode, battle.StartedAt) is { } season)
            Gate.Tell(call, season, battle, won: false);
    }

    /// <summary>The first duel is a lesson, and free.</summary>
    private static ItemKind Pay(Call call, Season season)
    {
        var (player, duelist) = (call.Player, Duelist.Of(call.Records, call.Player.Id));
        var isFree = Rivals.IsNew(call, player) && !duelist.HasFought;
        duelist.HasFought = true;
        if (isFree)
            return default;
        if (season.IsOfEvent)
        {
            Points.SpendEbp(player, 1);
            return ItemKind.EventBp;
        }
        Points.SpendBp(player, 1);
        return ItemKind.Bp;
    }

    /// <summary>The season that the client names; without a name, the first that is open.</summary>
    private static Season SeasonOf(Call call, string code, DateTime at) => FindSeason(call, code, at) ?? throw Refusal.EventIsOver();

    private static Season? FindSeason(Call call, string code, DateTime at) =>
        Season
            .All(call)
            .Select(season => season.At(at))
            .FirstOrDefault(season => (code.Length == 0 || season.Code == code) && season.Row.IsOpen(at));

    /// <summary>The rival as the battle's screen reads him: it knows fighters by their codes, and only whole numbers.</summary>
    private static JObject View(JToken rival)
    {
        var view = (JObject)rival.DeepClone();
        foreach (var unit in view["party_units"]!.Cast<JObject>())
        {
            unit["unit_id"] = unit["code"];
            unit["default_battle_effect"] = new JObject { ["name"] = unit["default_battle_effect"] };
            foreach (var number in unit.Properties().Where(static entry => entry.Value.Type == JTokenType.Float))
                number.Value = (int)number.Value;
        }
        return view;
    }
}
