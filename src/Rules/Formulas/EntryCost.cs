namespace Rules.Formulas;

/// <summary>What entering a raid takes.</summary>
public static class EntryCost
{
    /// <param name="count">The full number of entry items.</param>
    /// <param name="rate">The campaign's divisor; below 1 there is no discount.</param>
    public static int Discounted(int count, int rate) => count < 1 || rate < 1 ? count : (int)MathF.Ceiling((float)count / rate);
}
