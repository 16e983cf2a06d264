using LocalServer.Battles;
using LocalServer.Quests;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.DamageRaces;

/// <summary>
/// A battle that nobody wins: it lasts until the time is up or all have fallen, and whoever does not give up has done it. Whoever does has seen how
/// it would go, and has had his try.
/// </summary>
public sealed class RaceEncounter : QuestEncounter
{
    public override bool IsInHall(Call call, Order order) => true;

    public override StartedBattle Begin(Call call, Order order, StoredBattle battle) =>
        (QuestKind?)call.Masters.Find("quest_masters", order.Code)?.Number("kind") == QuestKind.DamageRace
            ? base.Begin(call, order, battle)
            : throw Refusal.Unreadable("code");

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        if (outcome.Surrendered)
        {
            reply["quest_result"] = new QuestResult(CountTry(call, battle), Area: null, Reward: []);
            return;
        }
        base.End(call, battle, outcome with { Won = true }, reply);
        var rewards = new DamageRace(call, call.Masters.Get("quest_masters", battle.Code)).Note(outcome.Damage, () =>
            RankedParty.AsFought(call, battle, fighter => call.Records.Find<Unit>((int)fighter["id"]!))
        );
        reply["total_damage_rewards"] = rewards;
    }

    public override void Abandon(Call call, StoredBattle battle) => CountTry(call, battle);

    private static Quest CountTry(Call call, StoredBattle battle) => new Journey(call).CountTry(battle.Code, battle.StartedAt);
}
