namespace BattleServer;

public sealed partial class EnemyUnit
{
    /// <summary>Whom an attack on one unit strikes: one who draws attacks, else by the places in the party.</summary>
    public PlayerUnit? find_target_to_individual_attack()
    {
        var party = PartyUnit.random_party(struck_player());
        var engaged = party.FindAll(unit => unit.engaged);
        return (PlayerUnit?)(engaged.Count > 0 ? engaged[battle.random.Range(0, engaged.Count)] : PartyUnit.pick_by_place(party));
    }

    /// <summary>Of several players anyone who still stands is as likely as the others.</summary>
    Player struck_player()
    {
        var standing =
            battle.players.Count == 1 ? battle.players : battle.players.FindAll(player => player.units.Exists(unit => unit.alive));
        return standing.Count > 1 ? standing[battle.random.Range(0, standing.Count)] : standing.FirstOrDefault() ?? battle.players[0];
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
