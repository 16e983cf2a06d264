using Orvane.Tools;

namespace Client.Tests.battle;

public class ChanceBattleTests : BattleTest
{
    /// <summary><c>./bench soak screen</c> plays many more.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_screen_shows_what_the_engine_holds_to_the_end(int seed) => Assert.Null(new ChanceBattle(seed, Step).FindFault());
}
