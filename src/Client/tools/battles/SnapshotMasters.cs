using BattleServer;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace Orvane.Tools;

/// <summary>The master data of a battle whose snapshot has all that the battle looks up.</summary>
internal sealed class SnapshotMasters(JObject snapshot) : IBattleMasters
{
    public float special_point_by_damage_ratio_25_50 => 1.5f;

    public float special_point_by_damage_ratio_50_75 => 2;

    public float special_point_by_damage_ratio_75_100 => 3;

    public string? group_code(string active_ability_code) => (string?)snapshot[active_ability_code]?["group_code"];

    public IEnumerable<string> collect_next_active_ability_codes(IReadOnlyCollection<string> active_ability_codes) =>
        AbilityChain.Follow(active_ability_codes, code => (string?)snapshot[code]?["next_active_ability_code"]);
}
