using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Goals;

/// <summary>What a ready player has done before anybody counted. Goals that last know of it; those of a day or an event begin with him.</summary>
public static class Past
{
    /// <summary>Writes down so much for all goals of the kind; rewards of those that are reached by it wait to be fetched.</summary>
    public static void Remember(Records records, MasterRows masters, int playerId, GoalKind kind, int amount, DateTime now)
    {
        foreach (var row in masters.With("achievement_masters", "kind", (int)kind))
            if ((GoalCategory)row.Number("category") is GoalCategory.Total or GoalCategory.Beginner && row.Text("kind_code").Length == 0)
                records.Add(
                    new Goal
                    {
                        PlayerId = playerId,
                        AchievementCode = row.Text("code"),
                        KindAmount = Math.Min(amount, row.Number("kind_amount")),
                        Status = amount < row.Number("kind_amount") ? GoalStatus.Open : GoalStatus.Reached,
                        CountedAt = now,
                    }
                );
    }
}
