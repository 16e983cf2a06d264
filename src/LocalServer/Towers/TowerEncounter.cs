using LocalServer.Battles;
using LocalServer.Items;
using LocalServer.Parties;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Towers;

/// <summary>The battle on a step of a tower, into which fighters go with what the last one has left them.</summary>
public sealed class TowerEncounter : Encounter
{
    private const int PerMille = 1000;

    public override bool IsInHall(Call call, Order order) => true;

    /// <summary>A tower's rule on cost stands in place of what the player's rank allows, also where it allows more.</summary>
    public override PartyRules RulesOf(Call call, string code)
    {
        var choice = Climb.At(call, code).Run.RuleChoiceCode;
        var rules = new PartyRules(call, choice);
        return rules.MostCost < int.MaxValue ? rules : new PartyRules(call, choice, Expedition.CostLimit(call));
    }

    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var climb = Climb.At(call, order.Code);
        var step = climb.Step;
        if (!climb.Run.Initialized || (TowerStep)step.Number("kind") != TowerStep.Enemy)
            throw new Refusal("この段には、今は挑めません。");
        var rules = RulesOf(call, order.Code);
        var parties = Expedition.Choose(call, order.UnitIds, step.Number("party_num"), rules.MostCost);
        rules.Check(parties);
        climb.Admit(parties.SelectMany(party => party));
        Spend(call, battle, ItemCodes.First(call.Masters, ItemKind.Ap), step.Number("required_ap"));
        var started = new BattleStart(call.Masters).AgainstWaves(
            [.. step.Texts("kind_codes")],
            Expedition.Lead(call, order.UnitIds, order.PartyKind),
            battle.Id,
            call.Now
        );
        foreach (var fighter in started.Records.Change("player_data")["party_units"]!)
            climb.SendOut(call.Records.Find<Unit>((int)fighter["id"]!)!, fighter);
        return started;
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        var climb = Climb.At(call, battle.Code, isLeaving: true);
        var fighters = call.Records.Find<HallBattle>(battle.HallId)!.Snapshot["player_data"]!["party_units"]!;
        foreach (var left in outcome.Fighters)
            climb.TakeBack(call.Records.Find<Unit>(left.Id)!, fighters.First(fighter => (int)fighter["id"]! == left.Id), left);
        if (!outcome.Won)
            return;
        var finders = new Finders(call, battle.UnitIds);
        var found = climb
            .Tower.Parts("drop_items")
            .Where(drop => drop.Number("drop_type") == 0 && call.World.Chance.Next(PerMille) < drop.Number("drop_ratio"))
            .Select(drop => Give(call, drop.Text("item_code"), drop.Number("drop_num") + finders.More(drop.Text("item_code"))))
            .ToList();
        if (climb.IsOfEvent)
            found.AddRange(climb.TakeReward().Select(item => Give(call, item.Text("item_code"), item.Number("num"))));
        else
            Find(call, climb);
        reply["reward"] = Json.Join(
            new
            {
                Money = 0,
                Exp = 0,
                Items = found,
            }
        );
        climb.Advance(battle.StartedAt);
    }

    private static object Give(Call call, string item, int count) => new { Kind = 0, RewardItem = Rewarding.Give(call, item, count) };

    /// <summary>On some steps the player finds a chest, unless he carries as many as he can.</summary>
    private static void Find(Call call, Climb climb)
    {
        var chests = climb.Step.Parts("chests").ToList();
        var ratio = climb.Step.Has("dropping_tower_chest_ratio") ? climb.Step.Number("dropping_tower_chest_ratio") : PerMille;
        if (
            chests.Count == 0
            || climb.Run.Chests.Count >= call.Masters.Settings.Number("max_tower_chest_count")
            || call.World.Chance.Next(PerMille) >= ratio
        )
            return;
        climb.Run.Chests.Add(
            new Chest
            {
                Id = climb.Run.Chests.Select(chest => chest.Id).DefaultIfEmpty(climb.Run.Id * 100).Max() + 1,
                Code = chests[call.World.Chance.Next(chests.Count)].Text("code"),
                DroppedAt = call.Now,
            }
        );
    }
}
