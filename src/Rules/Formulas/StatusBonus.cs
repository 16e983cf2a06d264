namespace Rules.Formulas;

/// <summary>What a fighter's numbers gain from passives, the memorial collection and the beginners' help, and what it lends as a supporter.</summary>
public static class StatusBonus
{
    public const float BeginnerRatio = 0.2f;

    /// <summary>What a hundredth of a percent from the memorial collection is of a fighter's number.</summary>
    public const decimal MemorialShare = 0.0001m;

    /// <summary>What it adds to a chance or a resistance, which are counted per mille.</summary>
    public const decimal MemorialRate = 0.1m;

    /// <summary>The memorial share of a number, kept exact until all bonuses are added.</summary>
    public static double Memorial(int value, decimal factor) => (double)(value * factor);

    public static int Beginner(int value) => Rounding.HalfToEven((float)value * BeginnerRatio);

    /// <summary>What a weapon's passive adds to a number.</summary>
    /// <param name="ratio">Per mille.</param>
    public static int Passive(int value, int ratio) => Rounding.TowardZero(value * ratio / 1000.0);

    /// <summary>What is added to HP, SP, attack, defence, recovery and agility: each share rounded by itself.</summary>
    public static int OfPoints(double passive, double memorial, int beginner) =>
        Rounding.HalfToEven(passive) + Rounding.HalfToEven(memorial) + beginner;

    /// <summary>What is added to a chance or a resistance: the shares are summed first, then cut.</summary>
    public static int OfRate(double passive, double memorial) => Rounding.TowardZero(passive + memorial);

    /// <summary>What a supporting fighter lends of one of its numbers.</summary>
    /// <param name="ratio">Per mille.</param>
    public static int Lent(int value, int ratio) => Rounding.TowardZero(ratio / 1000.0 * value);
}
