namespace BattleServer;

/// <remarks>Hate moves the clients' markers and taunts; whom the enemy strikes doesn't depend on it.</remarks>
public sealed partial class EnemyUnit
{
    public void init_hate(PlayerUnit player_unit) => hate[player_unit.battle_index] = 1;

    public override float hate_modify(Unit unit, float value) => HateTable.Raise(hate, unit, value);

    public override void hate_fix(Unit unit, int value) => hate[unit.battle_index] = value;

    public override void clear_hate(Unit unit) => HateTable.Clear(hate, unit);

    /// <summary>Among equals chance decides, as soon as the hate is in earnest. One who can't be struck comes up only when all are so.</summary>
    public override (Unit? unit, int hate) find_highest_hate_unit(bool include_invisibled = false)
    {
        var (highest, equals, strikable) = (float.MinValue, 0, 0);
        PlayerUnit? first = null;
        foreach (var unit in battle.player_units)
        {
            if (hate_towards(unit, include_invisibled) is not { } amount || amount < highest)
                continue;
            if (amount > highest)
                (first, highest, equals, strikable) = (unit, amount, 0, 0);
            equals++;
            if (can_be_struck(unit))
                strikable++;
        }
        var hated =
            highest < 2 ? find_most_hated(include_invisibled)
            : equals > 1 ? pick_hated(highest, equals, strikable, include_invisibled)
            : first;
        return (hated, first == null ? 0 : (int)highest);
    }

    /// <summary>The battle index of the player unit it hates least, and how much; none when it hates nobody.</summary>
    public (int battle_index, float hate)? find_lowest_hate_unit(bool include_invisibled = false) =>
        hate_sort_list(include_invisibled) is [var lowest, ..] ? lowest : null;

    /// <summary>The battle indexes of those it hates, and how much, from the lowest to the highest.</summary>
    public List<(int battle_index, float hate)> hate_sort_list(bool include_invisibled = false) =>
        [
            .. battle
                .player_units.Where(unit => hate_towards(unit, include_invisibled) != null)
                .Select(unit => (unit.battle_index, hate: hate[unit.battle_index]))
                .OrderBy(static entry => entry.hate),
        ];

    /// <summary>None for those it has never met, and mostly for those out of sight.</summary>
    float? hate_towards(PlayerUnit unit, bool include_invisibled) =>
        (unit.visible || include_invisibled) && hate.TryGetValue(unit.battle_index, out var amount) ? amount : null;

    static bool can_be_struck(PlayerUnit unit) => !unit.side.knockback && unit.alive && !unit.waiting;

    /// <summary>One of the equals who are hated by exactly so much, if possible one who can be struck.</summary>
    PlayerUnit? pick_hated(float amount, int equals, int strikable, bool include_invisibled)
    {
        var drawn = battle.random.Range(0, strikable > 0 ? strikable : equals);
        foreach (var unit in battle.player_units)
        {
            if (hate_towards(unit, include_invisibled) == amount && (strikable == 0 || can_be_struck(unit)) && drawn-- == 0)
                return unit;
        }
        return null;
    }

    /// <summary>The first of the most hated who can be struck, else the last of the least hated.</summary>
    PlayerUnit? find_most_hated(bool include_invisibled)
    {
        PlayerUnit? most = null;
        PlayerUnit? least = null;
        var (highest, lowest) = (float.MinValue, float.MaxValue);
        foreach (var unit in battle.player_units)
        {
            if (hate_towards(unit, include_invisibled) is not { } amount)
                continue;
            if (amount > highest && can_be_struck(unit))
                (most, highest) = (unit, amount);
            if (amount <= lowest)
                (least, lowest) = (unit, amount);
        }
        return most ?? least;
    }
}
