/*
 * Counts a finished battle toward the player's war goals, then pays those that are reached. Settle
 * is the way in: it lists the enemies that fell in a won raid of this war, lets Count raise the
 * goals, and hands Pay a rule for how often a mission was done. Count has to run first, because
 * Pay goes by the status that the goals have by then.
 */
using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Masters;
using LocalServer.Raids;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.Clans;

/// <summary>
/// What an alliance asks of its players while it is at war. Whatever a battle completes is paid at once, and some of it for each time that it was done.
/// </summary>
internal static class WarMissions
{
    public static void Settle(Call call, War war, StoredBattle battle, Outcome outcome, Fields reply)
    {
        // Stays empty for a lost battle or one that is no raid of this war, so no enemy is counted
        // then.
        List<string> fallen = outcome.Won && IsRaidOf(call, war, battle.Code) ? NamesOf(call, battle.EnemyGroups) : [];
        Count(call, war, battle, outcome, fallen);
        // A number marks a mission that begins anew, null one that GoalRoutes.Pay settles. Two
        // fallen enemies with the name in kind_code give 2, and so twice the reward.
        Pay(call, reply, row => (GoalKind)row.Number("kind") switch
            {
                GoalKind.ClanSpecials => outcome.SeenSpecials.Count,
                GoalKind.ClanRaidEnemies => fallen.Count(name => name == row.Text("kind_code")),
                _ => null,
            });
    }

    private static void Count(Call call, War war, StoredBattle battle, Outcome outcome, List<string> fallen)
    {
        Progress.Count(call, GoalKind.ClanSpecials, outcome.SeenSpecials.Count);
        // A row names one ability while SeenSpecials is searched by group, so the ability is
        // turned into its group first.
        foreach (var row in call.Masters.All("achievement_masters").Where(row => (GoalKind)row.Number("kind") == GoalKind.ClanSpecialSeen))
        {
            var group = call.Masters.Get("active_ability_masters", row.Text("kind_code")).Text("group_code");
            if (outcome.SeenSpecials.Contains(group))
                Progress.Count(call, GoalKind.ClanSpecialSeen, code: row.Text("kind_code"));
        }
        // A raid counts from here on even when it was lost, only without fallen enemies.
        if (!IsRaidOf(call, war, battle.Code))
            return;
        Progress.Count(call, GoalKind.ClanRaids);
        foreach (var name in fallen)
        {
            Progress.Count(call, GoalKind.ClanRaidEnemy, code: name);
            Progress.Count(call, GoalKind.ClanRaidEnemies, code: name);
        }
    }

    /// <summary>Pays what was reached, and tells it in the reply.</summary>
    /// <param name="timesOf">How often a mission was done that begins anew each time; none for all others.</param>
    private static void Pay(Call call, Fields reply, Func<Row, int?> timesOf)
    {
        // The last test rests on the numeric order of GoalKind: a kind moved into or out of this
        // range changes what is paid here.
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
        // A goal may be reached although this battle added nothing to it; Math.Max then still pays
        // it once instead of zero times.
        var rewards = reached.ConvertAll(goal =>
            call.Masters.Get("achievement_masters", goal.AchievementCode) is var row && timesOf(row) is { } times
                ? PayAndBeginAnew(call, goal, row, Math.Max(1, times))
                : GoalRoutes.Pay(call, goal)
        );
        // Both lists keep the same order, so clients can match each goal with its rewards by
        // position.
        reply["completed_achievements"] = reached;
        reply["achievement_reward_items"] = rewards;
    }

    private static List<Reward> PayAndBeginAnew(Call call, Goal goal, Row row, int times)
    {
        (goal.Status, goal.KindAmount, goal.CountedAt) = (GoalStatus.Open, 0, call.Now);
        return
        [
            .. row.Parts("reward_item_masters").Select(item => Rewarding.Give(call, item.Text("item_code"), item.Number("amount") * times)),
        ];
    }

    /// <summary>
    /// Repeated names are kept, since each entry stands for one fallen enemy.
    /// </summary>
    private static List<string> NamesOf(Call call, IEnumerable<string> enemyGroups) =>
        [
            .. enemyGroups
                .SelectMany(code => call.Masters.Get("enemy_group_masters", code).Texts("enemy_unit_codes"))
                .Select(enemy => call.Masters.Get("enemy_unit_masters", enemy).Text("name_group")),
        ];

    /// <summary>
    /// The raid leads to its quest, the quest to its area, and the area's event_code has to be the
    /// war's; an unknown area means no.
    /// </summary>
    private static bool IsRaidOf(Call call, War war, string code) =>
        call.Masters.Find("raid_masters", code) is not null
        && call.Masters.Find("area_masters", RaidEncounter.QuestOf(call, code).Text("area_code"))?.Text("event_code") == war.Code;
}
