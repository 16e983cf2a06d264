using Orvane.Tools;

namespace Client.Tests.battle;

public class ChanceBattleTests : BattleTest
{
    /// <summary><c>./bench soak screen</c> plays many more.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 20), WeakWave];

    /// <summary>Its second wave is one weak enemy, who falls in the moment in which he enters.</summary>
    private const int WeakWave = 52;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_screen_shows_what_the_engine_holds_to_the_end(int seed) => Assert.Null(new ChanceBattle(seed, Step).FindFault());
}
