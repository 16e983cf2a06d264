using Orvane.Tools;

namespace Client.Tests.battle;

public class ChanceBattleTests : BattleTest
{
    /// <summary><c>./bench soak screen</c> plays many more.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 20)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_screen_shows_what_the_engine_holds_to_the_end(int seed) => Assert.Null(new ChanceBattle(seed, Step).FindFault());
}
