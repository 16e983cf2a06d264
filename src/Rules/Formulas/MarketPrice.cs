namespace Rules.Formulas;

/// <summary>What a buyer pays on the market.</summary>
public static class MarketPrice
{
    /// <param name="tax">In percent; a fraction of it is not charged.</param>
    public static long WithTax(long quantity, long price, int tax)
    {
        var sum = quantity * price;
        return sum + sum * tax / 100;
    }
}
