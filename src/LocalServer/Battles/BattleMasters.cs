/*
 * Answers the battle engine's rule lookups from the master rows: the ratios are fixed at
 * construction, while ability codes are looked up when asked for.
 */
using BattleServer;
using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Battles;

/// <summary>What the battle engine looks up while it runs.</summary>
public sealed class BattleMasters(MasterRows masters) : IBattleMasters
{
    /// <summary>
    /// Read once at construction, so a null ratio throws there and not in mid-battle.
    /// </summary>
    public float special_point_by_damage_ratio_25_50 { get; } = (float)masters.Settings.Ratio("special_point_by_damage_ratio_25_50")!;

    public float special_point_by_damage_ratio_50_75 { get; } = (float)masters.Settings.Ratio("special_point_by_damage_ratio_50_75")!;

    public float special_point_by_damage_ratio_75_100 { get; } = (float)masters.Settings.Ratio("special_point_by_damage_ratio_75_100")!;

    /// <summary>
    /// Null when no row has the code; BattleTags.Expect drops such nulls.
    /// </summary>
    public string? group_code(string active_ability_code) =>
        masters.Find("active_ability_masters", active_ability_code)?.Text("group_code");

    /// <summary>
    /// The lookup gives null for an unknown code instead of throwing.
    /// </summary>
    public IEnumerable<string> collect_next_active_ability_codes(IReadOnlyCollection<string> active_ability_codes) =>
        AbilityChain.Follow(active_ability_codes, code => masters.Find("active_ability_masters", code)?.Text("next_active_ability_code"));
}
