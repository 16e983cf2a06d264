using LocalServer.Players;

namespace LocalServer.Rankings;

/// <param name="Value">As clients read it: a number, or a text that tells more.</param>
/// <param name="At">When he came so far: whoever was there before stands before him.</param>
public sealed record Place(int Rank, Player Player, long Value, DateTime At);

/// <summary>
/// Who has come how far in something, term by term. A subject names its rankings with <see cref="Subject.RankingOf"/>; what they all show, and how
/// clients ask for it, stands in <see cref="RankingRoutes"/>.
/// </summary>
public abstract class Ranking
{
    /// <summary>The number of the running term, from 1.</summary>
    public virtual int Latest => 1;

    public abstract DateTime BeginningOf(int count);

    public virtual DateTime EndOf(int count) => BeginningOf(count + 1).AddSeconds(-1);

    /// <summary>The highest first.</summary>
    public abstract List<Place> Places(int count);

    /// <summary>Puts those who have come as far in the order in which they did.</summary>
    protected static List<Place> InOrder(IEnumerable<(Player Player, long Value, DateTime At)> all) =>
        [
            .. all.OrderByDescending(place => place.Value)
                .ThenBy(place => place.At)
                .Select((place, index) => new Place(index + 1, place.Player, place.Value, place.At)),
        ];
}
