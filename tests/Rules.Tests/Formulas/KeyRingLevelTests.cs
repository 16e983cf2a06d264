/*
 * Pins the experience missing for the next level, where exp is the total since level 1: at level
 * 3, 100 + 100 + 120 - 250 leaves 70. The top level, or one without a requirement, gives -1.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class KeyRingLevelTests
{
    [Theory]
    [InlineData(30, 1, 5, 70)]
    [InlineData(250, 3, 5, 70)]
    [InlineData(250, 5, 5, -1)]
    [InlineData(250, 1, 1, -1)]
    [InlineData(400, 4, 9, -1)]
    public void Tells_what_the_level_still_lacks(int exp, int level, int maxLevel, int lacking) =>
        Assert.Equal(lacking, KeyRingLevel.Remaining(exp, level, maxLevel, at => at switch
                {
                    1 or 2 => 100,
                    3 => 120,
                    _ => null,
                }));
}
