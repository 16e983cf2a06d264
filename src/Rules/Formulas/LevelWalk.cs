namespace Rules.Formulas;

/// <summary>
/// The level that experience collected since level 1 leads to, and what is left of it.
/// <c>required</c> tells what it takes to rise from a level; nothing when the table ends below that level.
/// </summary>
public static class LevelWalk
{
    /// <summary>Experience beyond the table leads one level above its highest row.</summary>
    public static (int Level, int Left) OfSkill(int exp, Func<int, int?> required)
    {
        var level = 1;
        while (exp > 0 && required(level) is { } step && exp >= step)
        {
            exp -= step;
            level++;
        }
        return (level, exp);
    }

    /// <summary>
    /// What a skill has behind it: its experience, or all that its level stands for when it was raised in another way. What is added comes on top,
    /// so that no book is wasted on levels that it has already.
    /// </summary>
    public static int BehindSkill(int exp, int level, Func<int, int?> required) => Math.Max(exp, ToSkillLevel(level, required));

    /// <summary>A skill that is raised by whole levels keeps what it has learnt towards the next one.</summary>
    public static int RaisedSkill(int exp, int level, int raised, Func<int, int?> required) =>
        BehindSkill(exp, level, required) + ToSkillLevel(raised, required) - ToSkillLevel(level, required);

    private static int ToSkillLevel(int level, Func<int, int?> required) =>
        Enumerable.Range(1, Math.Max(0, level - 1)).Sum(below => required(below) ?? 0);

    /// <summary>Never passes the highest row of the table: experience beyond it stays left over.</summary>
    public static (int Level, int Left) OfWeapon(int exp, Func<int, int?> required)
    {
        var level = 1;
        while (exp > 0 && required(level) is { } step && exp >= step && required(level + 1) is not null)
        {
            exp -= step;
            level++;
        }
        return (level, exp);
    }
}
