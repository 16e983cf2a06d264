namespace BattleServer;

public sealed partial class EnemyUnit
{
    /// <summary>Whom an attack on one unit strikes: one who draws attacks, else by the places in the party.</summary>
    public PlayerUnit? find_target_to_individual_attack()
    {
        var party = PartyUnit.random_party(battle.players[0]);
        var engaged = party.FindAll(unit => unit.engaged);
        return (PlayerUnit?)(engaged.Count > 0 ? engaged[battle.random.Range(0, engaged.Count)] : PartyUnit.pick_by_place(party));
    }

    /// <summary>Whom an attack on a random unit strikes.</summary>
    public PlayerUnit? find_target_to_random_attack()
    {
        var units = battle.player_units.FindAll(unit => !unit.waiting && unit.alive && unit.visible);
        if (units.Exists(unit => unit.engaged))
            units.RemoveAll(unit => !unit.engaged);
        return units.Count > 0 ? units[battle.random.Range(0, units.Count)] : null;
    }
}
