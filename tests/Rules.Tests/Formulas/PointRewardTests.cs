/*
 * Pins which reward comes after the points of the last one received. The lowest threshold strictly
 * above them wins, whatever the order of the list, and once none is left a repeating reward takes
 * over, if there is one.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class PointRewardTests
{
    private sealed record Reward(string Name, int Points, int Repeat = 0);

    /// <summary>
    /// Out of order on purpose of the cases: the lowest must be searched for, and of the two at 100
    /// the earlier one wins.
    /// </summary>
    private static readonly Reward[] Once = [new("300", 300), new("100", 100), new("100 again", 100), new("200", 200)];
    private static readonly Reward[] Repeating = [.. Once, new("for ever", 300, 50)];

    /// <summary>
    /// At 299 the plain reward at 300 still goes before the repeating one with the same points.
    /// </summary>
    [Theory]
    [InlineData(0, "100", "100")]
    [InlineData(99, "100", "100")]
    [InlineData(100, "200", "200")]
    [InlineData(299, "300", "300")]
    [InlineData(300, null, "for ever")]
    [InlineData(5000, null, "for ever")]
    public void The_next_reward_lies_above_the_last_one(int lastReceived, string? once, string? repeating)
    {
        Assert.Equal(once, Next(Once, lastReceived)?.Name);
        Assert.Equal(repeating, Next(Repeating, lastReceived)?.Name);
    }

    [Fact]
    public void Without_rewards_there_is_no_next_one() => Assert.Null(Next([], 0));

    private static Reward? Next(Reward[] rewards, int lastReceived) =>
        PointReward.Next(rewards, reward => reward.Points, reward => reward.Repeat, lastReceived);
}
