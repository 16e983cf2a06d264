using LocalServer.Masters;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Goals;

/// <summary>What a ready player has done before anybody counted. Goals that last know of it; those of a day or an event begin with him.</summary>
public static class Past
{
    private const int Total = 2;
    private const int Beginner = 4;

    /// <summary>What he reached on the way has been rewarded long ago.</summary>
    /// <param name="deed">What kind of thing he did, with what if that matters, and how often.</param>
    public static void Remember(Records records, MasterRows masters, int playerId, JObject deed, DateTime now)
    {
        var amount = deed.Number("amount");
        foreach (var row in masters.With("achievement_masters", "kind", deed.Number("kind")))
            if (row.Number("category") is Total or Beginner && row.Text("kind_code") == deed.Text("code"))
                records.Add(
                    new Goal
                    {
                        PlayerId = playerId,
                        AchievementCode = row.Text("code"),
                        KindAmount = Math.Min(amount, row.Number("kind_amount")),
                        Status = amount < row.Number("kind_amount") ? GoalStatus.Open : GoalStatus.Rewarded,
                        CountedAt = now,
                    }
                );
    }
}
