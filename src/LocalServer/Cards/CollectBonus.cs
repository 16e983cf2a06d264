using LocalServer.Goals;
using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Cards;

/// <summary>What a collection of memories lends all fighters of its owner: the rewards that he has taken for it.</summary>
public static class CollectBonus
{
    /// <summary>By the name of the number that is raised, in hundredths of a percent.</summary>
    public static IReadOnlyDictionary<string, int> Of(Records records, MasterRows masters, int playerId) =>
        records
            .Of<Goal>(playerId)
            .Where(static goal => goal.Status == GoalStatus.Rewarded)
            .Select(goal => masters.Find("achievement_masters", goal.AchievementCode))
            .Where(static row => (GoalCategory?)row?.Number("category") == GoalCategory.CollectBonus)
            .SelectMany(static row => row!.Parts("reward_item_masters"))
            .GroupBy(reward => masters.Get("item_masters", reward.Text("item_code")).Text("kind_code"))
            .ToDictionary(static gains => gains.Key, static gains => gains.Sum(static reward => reward.Number("amount")));

    /// <summary>The bonuses under the names that clients have for them.</summary>
    public static Dictionary<string, int> Totals(Records records, MasterRows masters, int playerId) =>
        Of(records, masters, playerId).ToDictionary(static total => "total_" + total.Key, static total => total.Value);
}
