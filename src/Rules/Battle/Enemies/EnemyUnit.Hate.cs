namespace BattleServer;

/// <remarks>Hate moves the clients' markers and taunts; whom the enemy strikes doesn't depend on it.</remarks>
public sealed partial class EnemyUnit
{
    public void init_hate(PlayerUnit player_unit) => hate[player_unit.battle_index] = 1;

    public override float hate_modify(Unit unit, float value) => HateTable.Raise(hate, unit, value);

    public override void hate_fix(Unit unit, int value) => hate[unit.battle_index] = value;

    public override void clear_hate(Unit unit) => HateTable.Clear(hate, unit);

    /// <summary>Among equals chance decides, as soon as the hate is in earnest. One who can't be struck comes up only when all are so.</summary>
    public override (Unit? unit, int hate) find_highest_hate_unit()
    {
        var (highest, equals, strikable) = (float.MinValue, 0, 0);
        PlayerUnit? first = null;
        foreach (var unit in battle.player_units)
        {
            if (hate_towards(unit) is not { } amount || amount < highest)
                continue;
            if (amount > highest)
                (first, highest, equals, strikable) = (unit, amount, 0, 0);
            equals++;
            if (can_be_struck(unit))
                strikable++;
        }
        var hated =
            highest < 2 ? find_most_hated()
            : equals > 1 ? pick_hated(highest, equals, strikable)
            : first;
        return (hated, first == null ? 0 : (int)highest);
    }

    /// <summary>The battle index of the player unit it hates least, among those in sight, and how much; none when it hates nobody.</summary>
    public (int battle_index, float hate)? find_lowest_hate_unit()
    {
        (int battle_index, float hate)? lowest = null;
        foreach (var unit in battle.player_units)
        {
            if (hate_towards(unit) is { } amount && !(amount >= lowest?.hate))
                lowest = (unit.battle_index, amount);
        }
        return lowest;
    }

    /// <summary>None for those out of sight, and those it has never met.</summary>
    float? hate_towards(PlayerUnit unit) => unit.visible && hate.TryGetValue(unit.battle_index, out var amount) ? amount : null;

    static bool can_be_struck(PlayerUnit unit) => !unit.side.knockback && unit.alive && !unit.waiting;

    /// <summary>One of the equals who are hated by exactly so much, if possible one who can be struck.</summary>
    PlayerUnit? pick_hated(float amount, int equals, int strikable)
    {
        var drawn = battle.random.Range(0, strikable > 0 ? strikable : equals);
        foreach (var unit in battle.player_units)
        {
            if (hate_towards(unit) == amount && (strikable == 0 || can_be_struck(unit)) && drawn-- == 0)
                return unit;
        }
        return null;
    }

    /// <summary>The first of the most hated who can be struck, else the last of the least hated.</summary>
    PlayerUnit? find_most_hated()
    {
        PlayerUnit? most = null;
        PlayerUnit? least = null;
        var (highest, lowest) = (float.MinValue, float.MaxValue);
        foreach (var unit in battle.player_units)
        {
            if (hate_towards(unit) is not { } amount)
                continue;
            if (amount > highest && can_be_struck(unit))
                (most, highest) = (unit, amount);
            if (amount <= lowest)
                (least, lowest) = (unit, amount);
        }
        return most ?? least;
    }
}
