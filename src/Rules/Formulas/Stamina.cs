namespace Rules.Formulas;

/// <summary>Stamina comes back point by point up to the rank's limit. Rewards may lift it higher, where it stays.</summary>
public static class Stamina
{
    /// <summary>
    /// One check of the clock: at most one point, and the next one counts from now, however late the check comes.
    /// Without a next time stamina is full.
    /// </summary>
    public static (int Points, DateTime? NextAt) Recover(int points, int limit, DateTime nextAt, DateTime now, int secondsPerPoint)
    {
        if (points >= limit || now < nextAt)
            return (points, nextAt);
        points++;
        return (points, points >= limit ? null : now.AddSeconds(secondsPerPoint));
    }

    public static int SecondsUntilFull(int points, int limit, int secondsPerPoint) => Math.Max(0, limit - points) * secondsPerPoint;
}
