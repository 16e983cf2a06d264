namespace Rules.Formulas;

/// <summary>Rewards along a scale of points: each is given once, and when all are given, one of them may repeat.</summary>
public static class PointReward
{
    /// <summary>The reward to earn next, or null. Of rewards with equal points the one that stands first counts.</summary>
    /// <param name="points">Where a reward stands on the scale.</param>
    /// <param name="repeat">Above 0 for the reward that repeats after the last.</param>
    /// <param name="lastReceived">The points up to which rewards have been given.</param>
    public static T? Next<T>(IEnumerable<T> rewards, Func<T, int> points, Func<T, int> repeat, int lastReceived)
        where T : class
    {
        var inOrder = rewards.OrderBy(points).ToList();
        return inOrder.Find(reward => points(reward) > lastReceived) ?? inOrder.Find(reward => repeat(reward) > 0);
    }
}
