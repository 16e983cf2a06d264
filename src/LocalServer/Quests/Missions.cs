/*
 * Checks a quest's three missions against a battle's outcome and the fighters sent into it, and
 * pays those newly achieved. Reward goes through the three slots in order; a slot pays only if its
 * time in the quest's record is empty and IsMet holds for its conditions. The time is then written
 * into that record, which keeps later victories from paying again.
 */
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Units;

namespace LocalServer.Quests;

/// <summary>What a quest asks for beyond winning. Each mission is rewarded once.</summary>
public sealed class Missions(Call call, Row quest, IReadOnlyCollection<int> unitIds, Outcome outcome)
{
    private const string First = "first_mission_code";
    private const string Second = "second_mission_code";
    private const string Third = "third_mission_code";

    /// <summary>Players see them as the quest's conditions.</summary>
    public static bool AreIn(Row quest) => quest.Text(First).Length > 0 && quest.Text(Second).Length > 0 && quest.Text(Third).Length > 0;

    /// <returns>The reward of the first, second and third mission, for those that were achieved now.</returns>
    public Reward?[] Reward(Quest progress) =>
        [
            Reward(First, progress.FirstMissionCompletedAt, at => progress.FirstMissionCompletedAt = at),
            Reward(Second, progress.SecondMissionCompletedAt, at => progress.SecondMissionCompletedAt = at),
            Reward(Third, progress.ThirdMissionCompletedAt, at => progress.ThirdMissionCompletedAt = at),
        ];

    /// <summary>
    /// The caller hands over the slot's time and a setter for it, so that one method serves three
    /// separate properties of the record.
    /// </summary>
    private Reward? Reward(string name, DateTime? completedAt, Action<DateTime> complete)
    {
        if (completedAt is not null || call.Masters.Find("mission_masters", quest.Text(name)) is not { } mission)
            return null;
        // Conditions must all hold in the same battle; a mission that lists none counts as met.
        if (!mission.Texts("condition_codes").All(IsMet))
            return null;
        complete(call.Now);
        return Rewarding.Give(call, mission.Text("reward_code"), mission.Number("reward_amount"));
    }

    private bool IsMet(string code)
    {
        var condition = call.Masters.Get("mission_condition_masters", code);
        // An upper limit for the fallen, the time and the cost, but a minimum for the fighters of
        // a force. With 90 for the time, a TotalTime up to 90000 passes.
        var value = condition.Number("value");
        var units = call.Records.Of<Unit>(call.Player.Id).Where(unit => unitIds.Contains(unit.Id));
        return (MissionKind)condition.Number("kind") switch
        {
            MissionKind.Fallen => outcome.Fallen <= value,
            MissionKind.Seconds => outcome.TotalTime <= value * 1000,
            MissionKind.Force => units.Count(unit => Fighters.Force(unit, call.Masters) == condition.Number("unit_group")) >= value,
            MissionKind.Cost => units.Sum(unit => Fighters.Cost(unit, call.Masters)) <= value,
            _ => false,
        };
    }
}
