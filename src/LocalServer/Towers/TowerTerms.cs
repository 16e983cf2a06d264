using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Towers;

/// <summary>The weeks for which towers are climbed.</summary>
public static class TowerTerms
{
    public const int Days = 7;

    public static DateTime Begin(MasterRows masters, DateTime now) => GameDay.LastWeeklyReset(now, DayOfWeek.Monday, masters.ResetTime);
}
