namespace Rules.Formulas;

public static class KeyRingLevel
{
    /// <summary>What the level still lacks of the experience gathered since level 1.</summary>
    /// <param name="required">What it takes to rise from a level; nothing when the table has no row for it.</param>
    /// <returns>−1 at the highest level, and where the table has a gap.</returns>
    public static int Remaining(int exp, int level, int maxLevel, Func<int, int?> required)
    {
        if (level >= maxLevel)
            return -1;
        for (var passed = 1; passed < level; passed++)
        {
            if (required(passed) is not { } step)
                return -1;
            exp -= step;
        }
        return required(level) - exp ?? -1;
    }
}
