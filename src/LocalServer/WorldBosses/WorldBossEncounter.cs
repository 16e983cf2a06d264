/*
 * Ties one battle to the HP that everybody shares. Begin refuses or charges the player, then puts
 * the enemy's remaining HP into the battle; End hands the damage to WorldBoss.Strike. Both build
 * the boss anew through Find, which first counts the residents' blows up to now, so End works on
 * the HP of that moment and not on what Begin saw.
 */
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.WorldBosses;

/// <summary>A battle against the boss's present enemy, as all the others have left it.</summary>
public sealed class WorldBossEncounter : Encounter
{
    public override int PartyCount(Call call) => 3;

    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var (boss, enemy) = Find(call, order.Code);
        if (!boss.IsOpen)
            throw new Refusal("ワールドボスは、今はいません。");
        if (boss.Current != enemy)
            throw new Refusal("この相手とは、今は戦えません。");
        Expedition.Choose(call, order.UnitIds, PartyCount(call), RulesOf(call, order.Code).MostCost);
        // Comes after the checks on boss and enemy, so that their refusals cost neither the item
        // nor one of the day's attacks.
        boss.SetOut();
        battle.Cost = ItemKind.WorldBossAp;
        var started = new BattleStart(call.Masters).AgainstWaves(
            [enemy.Text("enemy_group_code")],
            Expedition.Lead(call, order.UnitIds, order.PartyKind),
            battle.Id,
            call.Now
        );
        started.Battle["enemy_hp"] = boss.HpOf(enemy);
        return started;
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        var (boss, enemy) = Find(call, battle.Code);
        // The enemy may have fallen meanwhile: points and ranking score still count, and Strike
        // takes HP only where some is left.
        boss.Strike(enemy, outcome.Damage, battle.UnitIds);
        // It was taken when he set out; clients take it now.
        reply["required_item_code"] = boss.Row.Text("required_item_code");
        reply["required_item_num"] = 1;
    }

    private static (WorldBoss Boss, Row Enemy) Find(Call call, string code)
    {
        var enemy = call.Masters.Find("world_boss_enemy_masters", code) ?? throw Refusal.Unreadable("code");
        return (WorldBoss.Find(call, enemy.Text("world_boss_code"))!, enemy);
    }
}
