using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Clans;

/// <summary>
/// The residents in a war: as many stand with each alliance, others in each round, and each alliance has its habits. What they have done follows from
/// the clock.
/// </summary>
/// <param name="clans">The alliances' rows.</param>
internal sealed class Armies(Call call, IReadOnlyList<Row> clans)
{
    /// <summary>What the residents of an alliance do in a usual week: a busy player's share among fifteen.</summary>
    private const double PointsPerWeek = 26_000;

    private readonly Dictionary<DateTime, Dictionary<string, List<(Resident Resident, double Share)>>> rounds = [];

    public IEnumerable<string> Clans => clans.Select(clan => clan.Text("code"));

    /// <summary>None for somebody who is no resident.</summary>
    public string? ClanOf(int playerId, DateTime round) =>
        In(round).FirstOrDefault(clan => clan.Value.Exists(member => member.Resident.PlayerId == playerId)).Key;

    public int PointsOf(string clanCode, DateTime round, DateTime until)
    {
        var all = All(clanCode, round, until);
        return In(round)[clanCode].Sum(member => (int)(all * member.Share));
    }

    public int PointsOf(Resident resident, DateTime round, DateTime until)
    {
        var (clan, members) = In(round).First(clan => clan.Value.Exists(member => member.Resident == resident));
        return (int)(All(clan, round, until) * members.Find(member => member.Resident == resident).Share);
    }

    /// <summary>Who stands where in the round that began then, and does which part of the work.</summary>
    private Dictionary<string, List<(Resident Resident, double Share)>> In(DateTime round)
    {
        if (rounds.TryGetValue(round, out var known))
            return known;
        var dealt = call.Records.All<Resident>().OrderBy(resident => Chance(round, resident.PlayerId).Next()).ToList();
        return rounds[round] = clans
            .Select(
                (clan, place) =>
                {
                    var members = dealt
                        .Where((_, index) => index % clans.Count == place)
                        .Select(resident => (resident, Zeal(resident)))
                        .ToList();
                    var all = members.Sum(member => member.Item2);
                    return (Code: clan.Text("code"), Members: members.ConvertAll(member => (member.resident, member.Item2 / all)));
                }
            )
            .ToDictionary(clan => clan.Code, clan => clan.Members);
    }

    /// <summary>How much of the work is his: more, the more he likes events and the higher his rank.</summary>
    private double Zeal(Resident resident)
    {
        var row = call.Masters.Get("resident_masters", resident.Code);
        return (1 + row.Number("event")) * (20 + row.Number("rank"));
    }

    /// <summary>What an alliance's residents have done together: as their force does.</summary>
    private double All(string clanCode, DateTime from, DateTime until)
    {
        var clan = clans.First(clan => clan.Text("code") == clanCode);
        var habit = new ForceHabit(call.Masters.Get("force_masters", clan.Text("force_code")));
        var luck = 0.9 + 0.2 * Chance(from, clans.ToList().IndexOf(clan)).NextDouble();
        return PointsPerWeek * luck * habit.Weeks(from, until);
    }

    /// <summary>The same chance in every run of the program: what residents have done must not change when it is asked for again.</summary>
    private static Random Chance(DateTime round, int number) =>
        new(unchecked((number + 1) * 7919 ^ (int)(round.Ticks / TimeSpan.TicksPerDay * 104729)));
}
