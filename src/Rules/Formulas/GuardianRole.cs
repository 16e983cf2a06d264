namespace Rules.Formulas;

/// <summary>What a fighter brings into the role that he has in his player's guardian.</summary>
public static class GuardianRole
{
    private const int WholeHit = 1000;
    private const int FirstPlaces = 2;
    private const int MostPlaces = 6;
    private const int RanksPerPlace = 10;

    /// <summary>How many fighters may lend the guardian their HP at a player's rank.</summary>
    public static int HpPlaces(int rank) => Math.Min(rank / RanksPerPlace + FirstPlaces, MostPlaces);

    /// <summary>What he keeps off of a hit of an element, in tenths of a percent. His rows tell what gets through.</summary>
    /// <param name="resistance">0 where a row says nothing.</param>
    public static int Cut(int resistance) => resistance == 0 ? 0 : WholeHit - resistance;
}
