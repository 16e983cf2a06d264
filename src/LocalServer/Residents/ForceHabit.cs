using LocalServer.Masters;

namespace LocalServer.Residents;

/// <summary>How those of one of the four forces spread their work over the week: each day has its weight, and its busy hours.</summary>
/// <param name="row">Of "force_masters".</param>
public sealed class ForceHabit(Row row)
{
    private const double PerMille = 1000;

    private readonly List<int> weekdays = [.. row.Numbers("weekday_points")];
    private readonly int begin = row.Numbers("busy_hours").First();
    private readonly int end = row.Numbers("busy_hours").Last();

    public static ForceHabit Of(MasterRows masters, int force) =>
        new(masters.All("force_masters").First(row => row.Number("group") == force));

    /// <summary>Which part of a usual week's work falls between two moments.</summary>
    public double Weeks(DateTime from, DateTime until)
    {
        var done = 0.0;
        // The hours after midnight belong to the day before.
        for (var day = from.Date.AddDays(-1); day <= until; day = day.AddDays(1))
            done += weekdays[((int)day.DayOfWeek + 6) % 7] * (Past(day, until) - Past(day, from));
        return done / PerMille;
    }

    private double Past(DateTime day, DateTime moment) => Math.Clamp(((moment - day).TotalHours - begin) / (end - begin), 0, 1);
}
