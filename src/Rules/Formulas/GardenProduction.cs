namespace Rules.Formulas;

/// <summary>What an object of the garden produces while nobody looks.</summary>
public static class GardenProduction
{
    /// <param name="interval">Minutes for each stack; 0 produces nothing.</param>
    public static int Stacks(DateTime lastCollected, DateTime now, int interval, int most)
    {
        if (interval == 0 || now < lastCollected)
            return 0;
        return (int)Math.Min(most, (long)(now - lastCollected).TotalMinutes / interval);
    }
}
