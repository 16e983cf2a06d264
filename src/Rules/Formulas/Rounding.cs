namespace Rules.Formulas;

/// <summary>The ways in which the game makes whole numbers. Which one a value takes is part of its formula.</summary>
public static class Rounding
{
    /// <summary>To the nearest, halves to the even neighbour: 2.5 gives 2, 3.5 gives 4. Status bonuses.</summary>
    public static int HalfToEven(double value) => (int)Math.Round(value, MidpointRounding.ToEven);

    /// <summary>To the nearest, halves away from zero: 2.5 gives 3, −2.5 gives −3. The power of support units.</summary>
    public static int HalfAway(double value) => (int)Math.Round(value, MidpointRounding.AwayFromZero);

    /// <summary>Toward zero: 1.9 gives 1, −1.9 gives −1. Chances and resistances; sum first, then cut.</summary>
    public static int TowardZero(double value) => (int)value;
}
