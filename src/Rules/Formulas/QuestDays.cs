namespace Rules.Formulas;

/// <summary>Quests that open on certain weekdays only. Their days are the game's: Monday's quest runs until Tuesday's reset.</summary>
public static class QuestDays
{
    /// <param name="weekdays">0 is Sunday. None means every day.</param>
    public static bool IsOpen(IReadOnlyCollection<int>? weekdays, DateTime now, DateTime resetAt) =>
        weekdays is null or { Count: 0 } || weekdays.Contains((int)GameDay.LastReset(now, resetAt).DayOfWeek);
}
