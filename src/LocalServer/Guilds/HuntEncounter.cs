using LocalServer.Battles;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Guilds;

/// <summary>
/// A battle against the alliance's beast as the others have left it. Several can fight it at the same time: what each takes from it adds up.
/// </summary>
public sealed class HuntEncounter : Encounter
{
    public override bool IsInHall(Call call, Order order) => true;

    public override IReadOnlyCollection<int> RestingUnitIds(Call call) =>
        [.. Hunting.Of(call).Resting.Select(static fighter => fighter.UnitId)];

    public override bool IsTurnSpent(Call call, StoredBattle battle) =>
        GuildBook.Of(call.Records, call.Player.Id) is not null && RestingUnitIds(call).Any(battle.UnitIds.Contains);

    public override int PartyCount(Call call) => Hunting.Of(call).Row.Number("party_num");

    public override int BarrierElement(Call call)
    {
        var hunting = Hunting.Of(call);
        return hunting.Hunt.BarrierHp > 0 ? hunting.Boss.Number("attribute_barrier_kind") : 0;
    }

    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var hunting = Hunting.Of(call);
        var hunt = hunting.Hunt;
        if (hunt.Status != HuntStatus.Hunting || hunt.Code != order.Code)
            throw new Refusal("強敵は、今はいません。");
        Expedition.Choose(call, order.UnitIds, PartyCount(call), RulesOf(call, order.Code).MostCost);
        if (hunting.Resting.Any(fighter => order.UnitIds.Contains(fighter.UnitId)))
            throw new Refusal("もう戦った闘士は、明日の朝まで休みます。");
        hunting.SendOut(order.UnitIds.Where(static id => id != 0));
        var group = hunting.Row.Text("enemy_group_code");
        var started = new BattleStart(call.Masters).AgainstWaves(
            [group],
            Expedition.Lead(call, order.UnitIds, order.PartyKind),
            battle.Id,
            call.Now
        );
        started.Battle["hunting_id"] = hunt.Id;
        started.Battle["enemy_hp"] = hunt.Hp;
        started.Battle["enemy_barrier_hp"] = hunt.BarrierHp;
        // For the engine 0 stands for a barrier that nobody has touched.
        if (hunt.BarrierHp == 0)
            started.Records.Change(group)["enemy_units"]![0]!["attribute_barrier_hp"] = 0;
        return started;
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        // Who has left the alliance meanwhile strikes for nobody.
        if (GuildBook.Of(call.Records, call.Player.Id) is not null)
        {
            var met = call.Records.Find<HallBattle>(battle.HallId)!.Snapshot["battle"]!;
            Hunting
                .Of(call)
                .Strike(
                    (int)met["hunting_id"]!,
                    (int)met["enemy_hp"]! - outcome.EnemyHp,
                    // What the last blow had left went on into its HP.
                    (int)met["enemy_barrier_hp"]! - Math.Max(0, outcome.EnemyBarrierHp)
                );
        }
        if (outcome.Won)
            reply["reward"] = NoSpoils();
    }
}
