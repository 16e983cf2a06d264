namespace Scenes.Unit.LevelUp;

/// <summary>
/// Money that flows into a fighter for as long as the player holds on, one for each point of experience: faster with every level, and with a
/// pause after each, so that nobody gets one too many. What does not fill a level flows back.
/// </summary>
internal sealed class ExperiencePour
{
    /// <param name="exp">What he has in his level already.</param>
    /// <param name="required">The experience from a level to the next.</param>
    public ExperiencePour(int level, int exp, int maxLevel, int money, Func<int, int> required)
    {
        (firstLevel, firstExp, this.maxLevel, this.required) = (level, exp, maxLevel, required);
        (Level, Money, Required) = (level, money, required(level));
        Exp = rest = exp;
    }

    public bool IsHeld { get; private set; }

    public int Level { get; private set; }

    public int Exp { get; private set; }

    /// <summary>What is left as it is shown; only whole levels will be paid for.</summary>
    public int Money { get; private set; }

    /// <summary>From this level to the next.</summary>
    public int Required { get; private set; }

    public int Gained => Level - firstLevel;

    /// <summary>A level has just filled.</summary>
    public bool IsResting => pause < 0;

    public bool IsAtTop => Level >= maxLevel;

    /// <summary>What the next level still takes from what he had.</summary>
    public int ToNext => Required - (Gained == 0 ? firstExp : 0);

    /// <summary>What the highest level takes from here.</summary>
    public int ToTop => ToNext + CostBetween(firstLevel + 1, maxLevel);

    /// <summary>What the whole levels cost that were gained.</summary>
    public int Cost => required(firstLevel) - firstExp + CostBetween(firstLevel + 1, Level);

    /// <summary>Levels fill so many times a second.</summary>
    public float Speed => Gained * faster + faster;

    public void Press()
    {
        pause = 0;
        IsHeld = true;
    }

    public void Release() => IsHeld = false;

    /// <returns>Whether a level was gained.</returns>
    public bool Step(float seconds)
    {
        if (pause < 0)
        {
            pause += seconds;
            return false;
        }
        int step = (int)(seconds * (int)(Speed * Required + 1)) + 1;
        if (IsHeld)
            return !IsAtTop && Money > 0 && Fill(Math.Min(step, Money));
        int back = Math.Min(step, Exp - rest);
        Exp -= back;
        Money += back;
        return false;
    }

    private const float faster = 1.5f;

    private readonly int firstLevel;
    private readonly int firstExp;
    private readonly int maxLevel;
    private readonly Func<int, int> required;

    /// <summary>What he has in the level that is being filled, without what was poured.</summary>
    private int rest;

    /// <summary>Below 0 while nothing flows.</summary>
    private float pause;

    private bool Fill(int amount)
    {
        if (Exp + amount < Required)
        {
            Exp += amount;
            Money -= amount;
            return false;
        }
        Money -= Required - Exp;
        Exp = rest = 0;
        Level++;
        Required = IsAtTop ? 0 : required(Level);
        pause = -1 / Speed;
        return true;
    }

    private int CostBetween(int first, int end)
    {
        int cost = 0;
        for (int at = first; at < end; at++)
            cost += required(at);
        return cost;
    }
}
