namespace Rules.Formulas;

/// <summary>Remaining times as a player reads them: a begun unit counts whole, but as numbers what is left of the last one counts as none.</summary>
public static class TimeLeft
{
    public static int Days(TimeSpan left) => left.Days == 0 ? 0 : (int)Math.Ceiling(left.TotalDays);

    public static int Hours(TimeSpan left) => (long)left.TotalHours == 0 ? 0 : (int)Math.Ceiling(left.TotalHours);

    public static int Minutes(TimeSpan left) => (long)left.TotalMinutes == 0 ? 0 : (int)Math.Ceiling(left.TotalMinutes);

    /// <summary>"あと2日", "あと3時間", "あと31分". Here the last unit counts whole, too.</summary>
    public static string Words(TimeSpan left)
    {
        var hours = (float)left.TotalHours;
        return hours >= 24 ? $"あと{(int)Math.Floor(hours / 24 + 1)}日"
            : left.TotalHours < 1 ? $"あと{(int)Math.Floor(left.TotalMinutes + 1)}分"
            : $"あと{(int)Math.Floor(hours + 1)}時間";
    }
}
