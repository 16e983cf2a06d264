using LocalServer.Masters;
using LocalServer.Requests;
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

    /// <summary>Ends the request of whoever names another reward by its code, or hasn't come so far.</summary>
    public static NextReward Reached(NextReward? next, string code, int points) =>
        next?.Row.Text("code") != code ? throw new Refusal("この報酬は、受け取れません。")
        : points < next.Target ? throw new Refusal("褒賞点が足りません。")
        : next;
}
