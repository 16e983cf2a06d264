using LocalServer.Masters;
using LocalServer.Quests;
using LocalServer.Requests;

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
    public static void CountSkillsOf(Call call, IEnumerable<string> groupCodes) =>
        CountSkills(
            call,
            Enemies(call, groupCodes)
                .SelectMany(static enemy => enemy.Texts("active_ability_codes"))
                .Select(code => call.Masters.Get("active_ability_masters", code).Text("group_code"))
        );

    /// <param name="skills">The group of each one that was seen.</param>
    public static void CountSkills(Call call, IEnumerable<string> skills)
    {
        foreach (var (group, count) in skills.CountBy(static group => group))
            Progress.Count(call, GoalKind.SkillSeen, count, group);
    }

    /// <summary>Whoever comes with victories from before this was counted has met each of those enemies once.</summary>
    public static void LookBack(Call call)
    {
        if (call.Records.Of<Goal>(call.Player.Id).Exists(goal => KindOf(call, goal) == GoalKind.Beaten))
            return;
        foreach (var quest in new Journey(call).Quests.Where(static quest => quest.RewardReceivedAt is not null))
            if (
                call.Masters.Find("quest_masters", quest.QuestCode) is { } row
                && (QuestTarget)row.Number("target_kind") == QuestTarget.Battle
            )
            {
                CountBeaten(call, row.Texts("target_codes"));
                CountSkillsOf(call, row.Texts("target_codes"));
            }
    }

    private static GoalKind KindOf(Call call, Goal goal) =>
        (GoalKind)(call.Masters.Find("achievement_masters", goal.AchievementCode)?.Number("kind") ?? 0);

    private static IEnumerable<Row> Enemies(Call call, IEnumerable<string> groupCodes) =>
        groupCodes
            .SelectMany(code => call.Masters.Get("enemy_group_masters", code).Texts("enemy_unit_codes"))
            .Select(code => call.Masters.Get("enemy_unit_masters", code));
}
