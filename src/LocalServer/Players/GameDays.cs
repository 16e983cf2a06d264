using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Players;

/// <summary>The game's days as its settings have them.</summary>
public static class GameDays
{
    public static DateTime LastReset(this MasterRows masters, DateTime now) => GameDay.LastReset(now, masters.ResetTime);

    public static DateTime NextReset(this MasterRows masters, DateTime now) => GameDay.NextReset(now, masters.ResetTime);

    public static DateTime LastWeeklyReset(this MasterRows masters, DateTime now) =>
        GameDay.LastWeeklyReset(now, (DayOfWeek)masters.Settings.Number("day_of_week_to_reset_week"), masters.ResetTime);

    public static DateTime LastMonthlyReset(this MasterRows masters, DateTime now) => GameDay.LastMonthlyReset(now, masters.ResetTime);
}
