/*
 * Pins how total experience is spent level by level, giving the level reached and the rest. Both
 * walks share one table and differ only at its end.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class LevelWalkTests
{
    /// <summary>Levels 1 to 3 take 10, 20 and 30.</summary>
    private static int? Required(int level) => level is >= 1 and <= 3 ? level * 10 : null;

    /// <summary>
    /// 60 pays for all three levels and ends at 4, which has no requirement, so whatever is left
    /// over stays.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(9, 1, 9)]
    [InlineData(10, 2, 0)]
    [InlineData(15, 2, 5)]
    [InlineData(59, 3, 29)]
    [InlineData(60, 4, 0)]
    [InlineData(100, 4, 40)]
    public void A_skill_can_end_one_above_its_table(int exp, int level, int left) =>
        Assert.Equal((level, left), LevelWalk.OfSkill(exp, Required));

    /// <summary>
    /// Level 3 is never paid for: 100 - 10 - 20 leaves 70.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(10, 2, 0)]
    [InlineData(15, 2, 5)]
    [InlineData(30, 3, 0)]
    [InlineData(100, 3, 70)]
    public void A_weapon_stops_at_the_top_of_its_table(int exp, int level, int left) =>
        Assert.Equal((level, left), LevelWalk.OfWeapon(exp, Required));
}
