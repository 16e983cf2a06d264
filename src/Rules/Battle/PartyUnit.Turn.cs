namespace BattleServer;

public abstract partial class PartyUnit
{
    /// <summary>Takes the turn.</summary>
    public abstract void attack();

    /// <summary>Works the time between two turns out from the agility.</summary>
    public void init_speed() => throw new NotImplementedException();

    /// <summary>In a duel: begins to hate a unit of the other side.</summary>
    public void pvp_init_hate(PartyUnit opponent) => hate[opponent.battle_index] = 1;

    /// <summary>Whom a single attack aims at in a duel: by the places in the party.</summary>
    public abstract PartyUnit? find_target_to_individual_attack();
}
