namespace BattleServer;

public abstract partial class PartyUnit
{
    /// <summary>Whom a single attack aims at in a duel: one who draws attacks, else by the places in the party.</summary>
    public PartyUnit? find_target_to_individual_attack()
    {
        if (opposing_side is not { } side)
            return null;
        var party = random_party(side);
        return party.Find(unit => unit.engaged) ?? pick_by_place(party);
    }

    /// <summary>How often a unit at this place of its party is struck, in per mille.</summary>
    public static int take_damage_ratio_by(int index) =>
        index switch
        {
            0 => 500,
            1 or 2 => 200,
            3 => 100,
            _ => 0,
        };

    /// <summary>Those who stand in one of the player's parties; empty when nobody does. Who has leapt into the air is out of reach.</summary>
    internal static List<PartyUnit> random_party(PlayerBase side)
    {
        var standing = side.units.FindAll(unit => unit.alive && !unit.waiting && unit.visible);
        if (is_one_party(standing))
            return standing;
        var parties = new List<int>();
        foreach (var unit in standing)
        {
            if (!parties.Contains(unit.party_index))
                parties.Add(unit.party_index);
        }
        var party_index = parties[side.battle.random.Range(0, parties.Count)];
        standing.RemoveAll(unit => unit.party_index != party_index);
        return standing;
    }

    static bool is_one_party(List<PartyUnit> units)
    {
        foreach (var unit in units)
        {
            if (unit.party_index != units[0].party_index)
                return false;
        }
        return true;
    }

    /// <summary>One of the party, mostly the one in front.</summary>
    internal static PartyUnit? pick_by_place(List<PartyUnit> party)
    {
        if (party.Count == 0)
            return null;
        var total = 0;
        for (var place = 0; place < MAX_COUNT_IN_PARTY; place++)
        {
            if (is_taken(party, place))
                total += take_damage_ratio_by(place);
        }
        var drawn = party[0].battle.random.Range(0, total);
        var sum = 0;
        foreach (var unit in party)
        {
            sum += take_damage_ratio_by(unit.index);
            if (sum >= drawn)
                return unit;
        }
        return null;
    }

    static bool is_taken(List<PartyUnit> party, int place)
    {
        foreach (var unit in party)
        {
            if (unit.index == place)
                return true;
        }
        return false;
    }

    /// <summary>The player whom this unit's player fights; none against waves.</summary>
    protected abstract PlayerBase? opposing_side { get; }

    /// <summary>Everyone on the other side, the fallen and later waves included.</summary>
    protected abstract IReadOnlyList<Unit> opponents { get; }

    protected abstract List<Unit> alive_opponents { get; }

    /// <summary>The living opponent with the index, or whoever stands in for it.</summary>
    protected abstract Unit? find_opponent(int battle_index);
}
