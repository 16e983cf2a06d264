using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Raids;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Clans;

/// <summary>What an alliance asks of its players while it is at war. Whatever a battle completes is paid at once.</summary>
internal static class WarMissions
{
    public static void Count(Call call, War war, StoredBattle battle, Outcome outcome)
    {
        Progress.Count(call, GoalKind.ClanSpecials, outcome.SeenSpecials.Count);
        foreach (var row in call.Masters.All("achievement_masters").Where(row => (GoalKind)row.Number("kind") == GoalKind.ClanSpecialSeen))
        {
            var group = call.Masters.Get("active_ability_masters", row.Text("kind_code")).Text("group_code");
            if (outcome.SeenSpecials.Contains(group))
                Progress.Count(call, GoalKind.ClanSpecialSeen, code: row.Text("kind_code"));
        }
        if (!IsRaidOf(call, war, battle.Code))
            return;
        Progress.Count(call, GoalKind.ClanRaids);
        if (!outcome.Won)
            return;
        foreach (
            var enemy in battle.EnemyGroups.SelectMany(code => call.Masters.Get("enemy_group_masters", code).Texts("enemy_unit_codes"))
        )
        {
            var name = call.Masters.Get("enemy_unit_masters", enemy).Text("name_group");
            Progress.Count(call, GoalKind.ClanRaidEnemy, code: name);
            Progress.Count(call, GoalKind.ClanRaidEnemies, code: name);
        }
    }

    /// <summary>Pays what was reached, and tells it in the reply.</summary>
    public static void Pay(Call call, Fields reply)
    {
        var reached = Progress
            .Of(call)
            .FindAll(goal =>
                goal.Status == GoalStatus.Reached
                && call.Masters.Find("achievement_masters", goal.AchievementCode) is { } row
                && call.IsOpen(row)
                && (GoalKind)row.Number("kind") is >= GoalKind.ClanSpecials and <= GoalKind.ClanRaids
            );
        if (reached.Count == 0)
            return;
        var rewards = reached.ConvertAll(goal => GoalRoutes.Pay(call, goal));
        reply["completed_achievements"] = reached;
        reply["achievement_reward_items"] = rewards;
    }

    private static bool IsRaidOf(Call call, War war, string code) =>
        call.Masters.Find("raid_masters", code) is not null
        && call.Masters.Find("area_masters", RaidEncounter.QuestOf(call, code).Text("area_code"))?.Text("event_code") == war.Code;
}
