/*
 * Answers the engine's lookups from the client's master data, reading it anew at each call and
 * keeping no copy.
 */
using BattleServer;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>What the engine looks up in the client's master data while a battle runs.</summary>
internal sealed class MasterDataOfBattle(MasterVO masters) : IBattleMasters
{
    public float special_point_by_damage_ratio_25_50 => masters.application_config.special_point_by_damage_ratio_25_50;

    public float special_point_by_damage_ratio_50_75 => masters.application_config.special_point_by_damage_ratio_50_75;

    public float special_point_by_damage_ratio_75_100 => masters.application_config.special_point_by_damage_ratio_75_100;

    /// <summary>
    /// A code that the master data lacks gives null, not an exception: GetValueOrDefault finds no
    /// record and ?. passes the null on.
    /// </summary>
    public string? group_code(string active_ability_code) =>
        masters.ActiveAbilityMasterDic.GetValueOrDefault(active_ability_code)?.group_code;

    public IEnumerable<string> collect_next_active_ability_codes(IReadOnlyCollection<string> active_ability_codes) =>
        ActiveAbilityMasterVO.collect_next_active_ability_codes(active_ability_codes);
}
