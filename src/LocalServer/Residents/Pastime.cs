using LocalServer.Masters;

namespace LocalServer.Residents;

/// <summary>
/// The residents live on while nobody plays: what they have done of something follows from the clock alone, so that it needs no server that
/// runs all the time. The same moment always gives the same, and a later one never less.
/// </summary>
public static class Pastime
{
    /// <param name="residentId">Who does it.</param>
    /// <param name="row">What he is like: when he is up.</param>
    /// <param name="from">Since when.</param>
    /// <param name="perDay">How much of it he does on a usual day; on some he does half as much, on some half as much again.</param>
    public static int Done(int residentId, Row row, DateTime from, DateTime now, double perDay)
    {
        if (now <= from)
            return 0;
        var done = 0.0;
        for (var day = from.Date; day <= now; day = day.AddDays(1))
        {
            var zeal = 0.5 + Luck(residentId, day).NextDouble();
            done += perDay * zeal * (Awake(row, day, now) - Awake(row, day, from));
        }
        return (int)done;
    }

    /// <summary>What chance has in store for him on that day: the same in every run of the program.</summary>
    public static Random Luck(int residentId, DateTime day) =>
        new(unchecked((residentId * 7919) ^ (int)(day.Ticks / TimeSpan.TicksPerDay * 104729)));

    /// <summary>Which part of his waking hours of that day he has behind him.</summary>
    private static double Awake(Row row, DateTime day, DateTime now)
    {
        var hour = (now - day).TotalHours;
        var (past, all) = (0.0, 0.0);
        foreach (var (begin, end) in Neighbourhood.HoursOf(row))
        {
            all += end - begin;
            past += Math.Clamp(hour - begin, 0, end - begin);
        }
        return all == 0 ? 0 : past / all;
    }
}
