/*
 * Plays sample battles by name and seed and checks that their text repeats for one seed, changes
 * with another, tells of all the events listed and holds a line that reports a victory.
 */
using Orvane.Tools;

namespace Client.Tests.tools;

public class SampleBattleTests
{
    [Theory]
    [InlineData(
        "waves",
        "第2隊",
        "が現れた",
        "の構えが崩れた",
        "障壁-",
        "姿を変える",
        "跳び上がる",
        "読みかえし",
        "は毒で",
        "に気絶",
        "に沈黙",
        "「反撃」",
        "「追い風速達便」"
    )]
    [InlineData("duel", "大閂の関", "援護", "「反撃」", "に沈黙")]
    public void The_same_seed_tells_the_same_battle_to_its_report(string name, params string[] events)
    {
        var lines = BattleText.Of(name, 1).ToList();

        // The battle is told a second time here and compared line by line.
        Assert.Equal(lines, BattleText.Of(name, 1));
        Assert.NotEqual(lines, BattleText.Of(name, 2));
        Assert.All(events, seen => Assert.Contains(lines, line => line.Contains(seen)));
        Assert.Contains(lines, line => line.StartsWith("結果報告　勝利"));
    }
}
