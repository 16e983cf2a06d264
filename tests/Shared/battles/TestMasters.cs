namespace BattleServer.Tests;

/// <summary>Master data in which every ability has a group and none has a successor.</summary>
public sealed class TestMasters : IBattleMasters
{
    public string? group_code(string active_ability_code) => $"group of {active_ability_code}";

    public IEnumerable<string> collect_next_active_ability_codes(IReadOnlyCollection<string> active_ability_codes) => [];

    public float special_point_by_damage_ratio_25_50 => 2;

    public float special_point_by_damage_ratio_50_75 => 3;

    public float special_point_by_damage_ratio_75_100 => 4;
}
