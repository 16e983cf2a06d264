namespace Rules.Formulas;

/// <summary>Remaining times as a player reads them: a begun unit counts whole, but what is left of the last one counts as none.</summary>
public static class TimeLeft
{
    public static int Days(TimeSpan left) => left.Days == 0 ? 0 : (int)Math.Ceiling(left.TotalDays);

    public static int Hours(TimeSpan left) => (long)left.TotalHours == 0 ? 0 : (int)Math.Ceiling(left.TotalHours);

    public static int Minutes(TimeSpan left) => (long)left.TotalMinutes == 0 ? 0 : (int)Math.Ceiling(left.TotalMinutes);
}
