using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Residents;
using Rules.Formulas;

namespace LocalServer.Rankings;

/// <summary>
/// The ranking of something that comes round again: an event, a season, a war. Each round is a term, and stays to be looked up when the next one
/// has begun.
/// </summary>
/// <param name="row">What comes round; its times are those of the running round.</param>
/// <param name="name">What is counted in it, the same as in <see cref="Board"/>.</param>
/// <param name="residents">What a resident has reached from the beginning of a round up to a moment in it.</param>
public class RoundRanking(Call call, Row row, string name, Func<Resident, DateTime, DateTime, long>? residents = null) : Ranking(call)
{
    private readonly Call call = call;
    private readonly DateTime beginning = row.Time("beginning_at") ?? DateTime.MinValue;
    private readonly DateTime end = row.Time("end_at") ?? DateTime.MaxValue;

    /// <summary>Counted from when the residents have moved in.</summary>
    public override int Latest { get; } =
        1
        + Math.Max(
            0,
            (int)Math.Ceiling(((row.Time("beginning_at") ?? DateTime.MinValue) - Opening(call)).TotalDays / RelativeTime.RoundDays)
        );

    /// <summary>Where players' <see cref="Standing"/>s of the running round are kept.</summary>
    public static string Board(Row row, string name) => Board(row.Time("beginning_at") ?? DateTime.MinValue, name);

    /// <summary>Where those of the round that began then are kept.</summary>
    public static string Board(DateTime beginning, string name) => $"{name} {beginning:yyyyMMdd}";

    /// <summary>The term that ran at that time.</summary>
    public int TermAt(DateTime time) => Latest - (int)Math.Ceiling((beginning - time).TotalDays / RelativeTime.RoundDays);

    public override DateTime BeginningOf(int count) => beginning.AddDays((count - Latest) * RelativeTime.RoundDays);

    public override DateTime EndOf(int count) => end.AddDays((count - Latest) * RelativeTime.RoundDays);

    protected override string BoardOf(int count) => Board(BeginningOf(count), name);

    protected override IEnumerable<Place> Residents(int count)
    {
        var (from, to) = (BeginningOf(count), EndOf(count) < call.Now ? EndOf(count) : call.Now);
        return residents is null
            ? []
            : call
                .Records.All<Resident>()
                .Select(resident => PlaceOf(resident, residents(resident, from, to), from))
                .Where(place => place.Value > 0);
    }
}
