namespace BattleServer;

/// <summary>What a battle looks up in the master data.</summary>
public interface IBattleMasters
{
    /// <summary>The group of an active ability; none when no row has the code.</summary>
    string? group_code(string active_ability_code);

    /// <summary>Every ability code that follows the given ones in their chains, the given ones left out.</summary>
    IEnumerable<string> collect_next_active_ability_codes(IReadOnlyCollection<string> active_ability_codes);

    /// <summary>The factor on a unit's special points for a hit of 25 to 50 % of its maximum HP.</summary>
    float special_point_by_damage_ratio_25_50 { get; }

    float special_point_by_damage_ratio_50_75 { get; }

    float special_point_by_damage_ratio_75_100 { get; }
}
