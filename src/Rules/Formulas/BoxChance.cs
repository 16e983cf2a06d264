namespace Rules.Formulas;

/// <summary>How likely a box holds something, and the word that a player reads for it.</summary>
public static class BoxChance
{
    /// <summary>In thousandths, rounded down.</summary>
    public static int Of(int weight, int totalWeight) => totalWeight == 0 ? 0 : (int)(weight * 1000L / totalWeight);

    public static string Word(int thousandths) =>
        thousandths switch
        {
            1000 => "確定",
            > 200 => "高",
            > 100 => "中",
            < 21 => "希少",
            _ => "低",
        };
}
