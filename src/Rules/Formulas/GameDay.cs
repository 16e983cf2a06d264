namespace Rules.Formulas;

/// <summary>The game's day begins at its reset time, not at midnight; the reset instant belongs to the new day.</summary>
public static class GameDay
{
    /// <param name="resetAt">The time of day of the reset; its date does not matter.</param>
    public static DateTime LastReset(DateTime now, DateTime resetAt)
    {
        var today = now.Date + resetAt.TimeOfDay;
        return today <= now ? today : today.AddDays(-1);
    }

    public static DateTime NextReset(DateTime now, DateTime resetAt) => LastReset(now, resetAt).AddDays(1);

    public static DateTime LastWeeklyReset(DateTime now, DayOfWeek day, DateTime resetAt)
    {
        var last = LastReset(now, resetAt);
        return last.AddDays(-((last.DayOfWeek - day + 7) % 7));
    }

    public static DateTime NextWeeklyReset(DateTime now, DayOfWeek day, DateTime resetAt) => LastWeeklyReset(now, day, resetAt).AddDays(7);

    public static DateTime LastMonthlyReset(DateTime now, DateTime resetAt)
    {
        var last = LastReset(now, resetAt);
        return last.AddDays(1 - last.Day);
    }
}
