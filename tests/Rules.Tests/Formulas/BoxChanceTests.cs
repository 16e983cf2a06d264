/*
 * Checks the word shown for a chance in thousandths at both edges of its ranges, and how a weight
 * becomes such a chance.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class BoxChanceTests
{
    [Theory]
    [InlineData(1000, "確定")]
    [InlineData(999, "高")]
    [InlineData(201, "高")]
    [InlineData(200, "中")]
    [InlineData(101, "中")]
    [InlineData(100, "低")]
    [InlineData(21, "低")]
    [InlineData(20, "希少")]
    [InlineData(0, "希少")]
    public void Each_word_has_its_range(int thousandths, string word) => Assert.Equal(word, BoxChance.Word(thousandths));

    /// <summary>
    /// 5000000 * 1000 exceeds an int, and a total of zero gives 0 instead of a failed division.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 333)]
    [InlineData(5_000_000, 10_000_000, 500)]
    [InlineData(1, 0, 0)]
    public void Shares_are_rounded_down(int weight, int total, int thousandths) => Assert.Equal(thousandths, BoxChance.Of(weight, total));
}
