namespace Rules.Formulas;

/// <summary>What several draws at once cost: five and ten may have prices of their own.</summary>
public static class DrawPrice
{
    public const int NotForSale = -1;

    /// <param name="ten">Of ten at once; whatever is above one times ten is taken so many times.</param>
    /// <param name="ratio">How many times ten at once.</param>
    public static int Of(int count, int one, int five, int ten, int ratio = 1) =>
        count switch
        {
            10 => ten < 0 ? NotForSale : ten * ratio,
            5 when five > 0 => five,
            _ => one < 0 ? NotForSale : one * count,
        };
}
