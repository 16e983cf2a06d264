/*
 * Checks, kind by kind, whether a party of three meets a camp bonus's wish, given as numbers or
 * names and a target count.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class CampBonusTests
{
    private static readonly CampMember[] party =
    [
        new("oriel", 20, 15, 40, 3, 2, [3], 3, 4),
        new("finn", 12, 12, 20, 1, 0, [2], 1, 0),
        new("wels", 12, 9, 25, 2, 1, [1, 2], 3, 2),
    ];

    /// <summary>
    /// For kind 4 the value is a minimum: all three reach 20, but only two reach 21. The unknown
    /// kind 11 is refused even with a target of 0.
    /// </summary>
    [Theory]
    [InlineData(1, "12", 2, true)]
    [InlineData(1, "20 21", 2, false)]
    [InlineData(2, "", 2, true)]
    [InlineData(2, "", 3, false)]
    [InlineData(3, "12 15", 2, true)]
    [InlineData(4, "20", 3, true)]
    [InlineData(4, "21", 3, false)]
    [InlineData(5, "2", 2, true)]
    [InlineData(6, "1", 2, true)]
    [InlineData(7, "1", 1, true)]
    [InlineData(8, "3", 2, true)]
    // A sum asks for nobody in particular.
    [InlineData(9, "6", 99, true)]
    [InlineData(9, "7", 0, false)]
    [InlineData(11, "", 0, false)]
    public void A_wish_is_met_by_enough_of_the_party(int kind, string values, int target, bool isMet) =>
        Assert.Equal(
            isMet,
            CampBonus.IsMet(kind, [.. values.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)], [], target, party)
        );

    /// <summary>
    /// Only finn is in the party, so one match is reached and two are not.
    /// </summary>
    [Fact]
    public void Fighters_are_wished_for_by_name() =>
        Assert.True(CampBonus.IsMet(10, [], ["finn", "becca"], 1, party) && !CampBonus.IsMet(10, [], ["finn", "becca"], 2, party));
}
