using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Rewards;

/// <summary>What comes next on a scale of points: after the last reward one of them comes again and again.</summary>
/// <param name="Target">The points that it takes.</param>
public sealed record NextReward(Row Row, long Target)
{
    /// <param name="last">The points up to which rewards have been given.</param>
    public static NextReward? After(int last, IEnumerable<Row> rewards) =>
        PointReward.Next(rewards, row => row.Number("total_point"), row => row.Number("repeat_point"), last) is { } next
            ? new(next, next.Number("repeat_point") is > 0 and var step ? (long)last + step : next.Number("total_point"))
            : null;
}
