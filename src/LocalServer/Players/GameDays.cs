using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Players;

/// <summary>The game's days as its settings have them.</summary>
public static class GameDays
{
    public static DateTime LastReset(this MasterRows masters, DateTime now) => GameDay.LastReset(now, ResetTime(masters));

    public static DateTime NextReset(this MasterRows masters, DateTime now) => GameDay.NextReset(now, ResetTime(masters));

    public static DateTime LastWeeklyReset(this MasterRows masters, DateTime now) =>
        GameDay.LastWeeklyReset(now, (DayOfWeek)masters.Settings.Number("day_of_week_to_reset_week"), ResetTime(masters));

    public static DateTime LastMonthlyReset(this MasterRows masters, DateTime now) => GameDay.LastMonthlyReset(now, ResetTime(masters));

    private static DateTime ResetTime(MasterRows masters) => masters.Settings.Time("date_time_string_to_reset_day")!.Value;
}
