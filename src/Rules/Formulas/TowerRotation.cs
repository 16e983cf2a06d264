namespace Rules.Formulas;

/// <summary>Each day another group of fighters may climb a tower.</summary>
public static class TowerRotation
{
    /// <summary>Which day of the rotation it is, from 0; below 0 before its start, and null where there is nothing to rotate.</summary>
    public static int? DayOf(DateTime now, DateTime beginning, int days) => days < 1 ? null : (now - beginning).Days % days;
}
