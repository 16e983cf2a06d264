using LocalServer.Masters;
using LocalServer.Requests;
using Newtonsoft.Json.Linq;

namespace LocalServer.Goals;

/// <summary>What a player learns about his enemies, for the book of everyone.</summary>
public static class Observation
{
    /// <param name="groupCodes">The groups of enemies, as they came.</param>
    /// <param name="times">How often he has beaten all of them.</param>
    public static void CountBeaten(Call call, IEnumerable<string> groupCodes, int times = 1)
    {
        foreach (var (name, count) in Enemies(call, groupCodes).CountBy(static enemy => enemy.Text("name_group")))
            Progress.Count(call, GoalKind.Beaten, count * times, name);
    }

    /// <summary>Whoever has beaten an enemy has seen what it can do; one who reads over the battle has not.</summary>
    public static void CountSkills(Call call, IEnumerable<string> groupCodes)
    {
        var skills = Enemies(call, groupCodes)
            .SelectMany(static enemy => enemy.Texts("active_ability_codes"))
            .CountBy(code => call.Masters.Get("active_ability_masters", code).Text("group_code"));
        foreach (var (group, count) in skills)
            Progress.Count(call, GoalKind.SkillSeen, count, group);
    }

    private static IEnumerable<JObject> Enemies(Call call, IEnumerable<string> groupCodes) =>
        groupCodes
            .SelectMany(code => call.Masters.Get("enemy_group_masters", code).Texts("enemy_unit_codes"))
            .Select(code => call.Masters.Get("enemy_unit_masters", code));
}
