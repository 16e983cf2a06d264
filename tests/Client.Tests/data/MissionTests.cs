/*
 * Checks mission texts, the opening times and progress of achievements, memorial bonus texts and
 * the receiving of presents. Achievement rows are master data, while progress belongs to the
 * player in the world's Core, so a row has to look up its own progress by code. That lookup is
 * cached statically, and CachesReset is needed when the player's achievements are replaced.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class MissionTests
{
    /// <summary>
    /// Conditions without a text are left out together with their line: "unknown" has no row, and
    /// "nobody" names unit group 9. The break stands between lines only, with none at the end.
    /// </summary>
    [Theory]
    [InlineData("""["deaths", "unknown", "nobody", "time"]""", "倒されたユニットが3体以内でクリア\n合計120秒以内でクリア")]
    [InlineData("""["force"]""", "ミレス系ユニットを2体以上編成してクリア")]
    [InlineData("[]", "")]
    public void A_mission_reads_one_condition_a_line(string conditions, string text)
    {
        using var world = new TestWorld(
            masters: """
            {
              "mission_condition_masters": [
                { "code": "deaths", "kind": 1, "value": 3 }, { "code": "time", "kind": 2, "value": 120 },
                { "code": "force", "kind": 3, "unit_group": 3, "value": 2 }, { "code": "nobody", "kind": 3, "unit_group": 9, "value": 2 }
              ]
            }
            """
        );
        Assert.Equal(text, RecordBinder.Read<MissionMasterVO>($$"""{ "condition_codes": {{conditions}} }""").missionTexts);
    }

    /// <summary>
    /// Exactly 12:00:00 and exactly 13:00:00 are both closed, which differs from the inclusive
    /// limits of items and titles.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 12:00:00", false)]
    [InlineData("2026/04/01 12:00:01", true)]
    [InlineData("2026/04/01 12:59:59", true)]
    [InlineData("2026/04/01 13:00:00", false)]
    public void Neither_end_belongs_to_an_achievements_time(string now, bool open)
    {
        using var world = new TestWorld(now);
        Assert.Equal(open, new AchievementMasterVO { beginning_at = "2026/04/01 12:00", end_at = "2026/04/01 13:00" }.IsOpen);
    }

    [Fact]
    public void Progress_is_looked_for_until_it_is_there_and_again_after_a_reset()
    {
        using var world = new TestWorld(masters: """{ "achievement_masters": [{ "code": "a" }] }""");
        var row = world.Masters.achievement_masters[0];
        // Without progress the row reports status 1 and amount 0. This miss must not be cached, or
        // the achievement set next would not be found.
        Assert.Equal((1, 0), (row.status, row.current_kind_amount));

        world.Core.playerVO.achievements = [new AchievementVO { achievement_code = "a", status = 2 }];
        Assert.Equal(2, row.status);

        world.Core.playerVO.achievements = [new AchievementVO { achievement_code = "a", status = 3 }];
        // Makes the row look again, now that another object holds its progress.
        AchievementMasterVO.CachesReset();
        Assert.Equal(3, row.status);
    }

    /// <summary>
    /// Amounts are hundredths of a percent: 150 / 100 gives 1.50, with two decimals kept.
    /// </summary>
    [Theory]
    [InlineData("hp", 5, "HP +0.05%")]
    [InlineData("defense", 150, "防御力 +1.50%")]
    [InlineData("counter_ratio", 1200, "反撃率 +12.00%")]
    public void A_memorial_bonus_reads_as_percent(string status, int amount, string text) =>
        Assert.Equal(text, MemorialCollectBonusData.GetUpStatusText(status, amount));

    /// <summary>
    /// An empty received_at means not yet received, and receivedAt is then DateTime.MinValue. A
    /// present that arrives with a time is already closed.
    /// </summary>
    [Fact]
    public void A_present_can_be_received_once()
    {
        using var world = new TestWorld("2026/04/01 12:00");
        var present = new PresentVO { received_at = "" };
        Assert.Equal((true, DateTime.MinValue), (present.CanReceive, present.receivedAt));

        present.Receive();
        // Moving the clock on shows that the moment of receiving was stored, not read anew: it
        // stays 12:00.
        world.Pass(TimeSpan.FromHours(1));
        Assert.Equal((false, new DateTime(2026, 4, 1, 12, 0, 0)), (present.CanReceive, present.receivedAt));
        Assert.False(new PresentVO { received_at = "2026/03/01 08:00" }.CanReceive);
    }
}
