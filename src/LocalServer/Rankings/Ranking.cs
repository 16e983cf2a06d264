using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Rankings;

/// <param name="Rank">Counted from 1.</param>
/// <param name="At">When he came so far: whoever was there before stands before him.</param>
/// <param name="Power">How strong his party is.</param>
public sealed record Place(int Rank, Player Player, long Value, DateTime At, int Power);

/// <summary>
/// Who has come how far in something, term by term. A subject names its rankings with <see cref="Subject.RankingOf"/> and keeps what players
/// reach as their <see cref="Standing"/>s; what all rankings show, and how clients ask for it, stands in <see cref="RankingRoutes"/>.
/// </summary>
public abstract class Ranking(Call call)
{
    /// <summary>The number of the running term, from 1.</summary>
    public virtual int Latest => 1;

    /// <summary>What was ranked before the running term: the same in the term before, as a rule. Null when there was nothing.</summary>
    public virtual (Ranking Ranking, int Count)? Former => Latest > 1 ? (this, Latest - 1) : null;

    public abstract DateTime BeginningOf(int count);

    public virtual DateTime EndOf(int count) => BeginningOf(count + 1).AddSeconds(-1);

    /// <summary>The first places.</summary>
    public List<Place> Top(int count, int most) =>
        Number(InOrder(call.Records.First<Standing>(BoardOf(count), most).Select(PlaceOf).Concat(Residents(count))).Take(most), 1);

    /// <summary>Where a player stands; none when he has not taken part.</summary>
    public Place? Of(int count, Player player) => Around(count, player, 0).SingleOrDefault();

    /// <summary>Where a player stands, between those who are next to him.</summary>
    /// <param name="reach">How many on each side.</param>
    public List<Place> Around(int count, Player player, int reach)
    {
        if (Standing.Find(call, player, BoardOf(count)) is not { } standing)
            return [];
        var own = PlaceOf(standing);
        var residents = InOrder(Residents(count)).ToList();
        var split = residents.TakeWhile(resident => IsAhead(resident, own)).Count();
        var ahead = Near(true).Concat(residents.Take(split));
        var behind = Near(false).Concat(residents.Skip(split));
        List<Place> places = [.. InOrder(ahead).TakeLast(reach), own, .. InOrder(behind).Take(reach)];
        return Number(places, call.Records.Ahead(standing) + split + 1 - places.IndexOf(own));

        IEnumerable<Place> Near(bool ahead) => call.Records.Near(standing, ahead, reach).Select(PlaceOf);
    }

    /// <summary>What else clients read of a place.</summary>
    public virtual object? Details(Place place) => null;

    /// <summary>The name under which a term's <see cref="Standing"/>s are kept.</summary>
    protected abstract string BoardOf(int count);

    /// <summary>How far the residents have come, in any order: it follows from the clock, and nobody keeps it.</summary>
    protected virtual IEnumerable<Place> Residents(int count) => [];

    /// <summary>When the residents have moved in: nothing was ranked before.</summary>
    protected static DateTime Opening(Call call) => call.Records.Find<Player>(call.Records.All<Resident>()[0].PlayerId)!.CreatedAt;

    protected Place PlaceOf(Resident resident, long value, DateTime at) =>
        new(0, call.Records.Find<Player>(resident.PlayerId)!, value, at, Strength.Of(call, resident));

    private Place PlaceOf(Standing standing)
    {
        var player = call.Records.Find<Player>(standing.PlayerId)!;
        return new Place(0, player, standing.Value, standing.At, standing.Power ??= Strength.Of(call, player));
    }

    private static bool IsAhead(Place one, Place other) => one.Value > other.Value || (one.Value == other.Value && one.At < other.At);

    private static IEnumerable<Place> InOrder(IEnumerable<Place> places) =>
        places.OrderByDescending(place => place.Value).ThenBy(place => place.At);

    private static List<Place> Number(IEnumerable<Place> places, int first) =>
        [.. places.Select((place, index) => place with { Rank = first + index })];
}
