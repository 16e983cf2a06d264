/*
 * Checks the rules that the game's records share: when a time window holds, what a lookup without
 * a code gives, when two records are equal, and how the server's clock runs. A TestWorld sets the
 * clock that IsAvailable() and App.Now read, and is disposed at the end of a test. Tests that pass
 * a time to IsAvailable themselves need no world.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class BaseRecordTests
{
    /// <summary>
    /// Both ends are inclusive to the second, and an empty end leaves that side open, while
    /// unreadable text closes the window. An offset is converted first: 21:00 at +09:00 is 12:00 on
    /// the world's clock.
    /// </summary>
    [Theory]
    [InlineData("", "", "2026/04/01 12:00", true)]
    [InlineData("2026/04/01 12:00", "", "2026/04/01 12:00:00", true)]
    [InlineData("2026/04/01 12:00", "", "2026/04/01 11:59:59", false)]
    [InlineData("", "2026/04/01 12:00", "2026/04/01 12:00:00", true)]
    [InlineData("", "2026/04/01 12:00", "2026/04/01 12:00:01", false)]
    [InlineData("2026-04-01T21:00:00+09:00", "", "2026/04/01 12:00", true)]
    [InlineData("2026-04-01T21:00:01+09:00", "", "2026/04/01 12:00", false)]
    [InlineData("soon", "", "2026/04/01 12:00", false)]
    [InlineData("", "never", "2026/04/01 12:00", false)]
    public void Both_ends_belong_to_the_window(string beginning, string end, string now, bool available)
    {
        using var world = new TestWorld(now);

        Assert.Equal(available, new TerminableVO { beginning_at = beginning, end_at = end }.IsAvailable());
    }

    [Fact]
    public void The_window_is_read_once_and_moves_only_by_its_setters()
    {
        // The first IsAvailable reads the text and keeps the result, so the later text of May
        // changes nothing. Setting endAt moves the window but leaves the text as it was; the time
        // asked for then equals the end, which still counts.
        var row = new TerminableVO { end_at = "2026/04/01 12:00" };
        var later = new DateTime(2026, 4, 2);
        Assert.False(row.IsAvailable(later));

        row.end_at = "2026/05/01 12:00";
        Assert.False(row.IsAvailable(later));

        row.endAt = later;
        Assert.True(row.IsAvailable(later));
        Assert.Equal("2026/05/01 12:00", row.end_at);
    }

    [Theory]
    [InlineData(null, null, true)]
    [InlineData("2026/04/01", null, true)]
    [InlineData("2026/04/01", "2026/04/02", false)]
    public void Without_datenull_only_an_open_end_counts(string? beginning, string? end, bool available) =>
        Assert.Equal(available, new TerminableVO { beginning_at = beginning!, end_at = end! }.IsAvailable(false, DateTime.MaxValue));

    [Fact]
    public void A_record_without_a_code_finds_no_row()
    {
        using var world = new TestWorld();
        object?[] found =
        [
            new PresentVO().itemMasterVO,
            new AchievementRewardItemMasterVO().GetItemMaster(),
            new LoginBonusVO().master,
            new LoginBonusItemMasterVO().item_master,
            new GachaItemMasterVO().key_ring_master,
            new RewardItemVO { item = new ItemVO() }.item_master,
        ];
        Assert.All(found, Assert.Null);
    }

    /// <summary>
    /// The == operator looks at the id alone, so a unit and an enemy with id 3 match, while
    /// Equals(object) tells their classes apart. The hash set keeps one of two units with id 3, so
    /// their hash codes must agree too.
    /// </summary>
    [Fact]
    public void Records_are_equal_by_id_and_Equals_also_compares_their_class()
    {
        BaseVO unit = new UnitVO { id = 3 };
        BaseVO enemy = new EnemyUnitVO { id = 3 };

        Assert.True(unit == enemy);
        Assert.False(unit.Equals((object)enemy));
        Assert.True(unit.Equals((object)new UnitVO { id = 3 }));
        Assert.False(unit == null);
        Assert.True((BaseVO?)null == null);
        Assert.Single(
            new HashSet<BaseVO>
            {
                unit,
                new UnitVO { id = 3 },
            }
        );
    }

    [Fact]
    public void The_servers_clock_runs_on_from_the_time_it_told()
    {
        using var world = new TestWorld("2020/01/01 00:00");
        Assert.Equal(new DateTime(2020, 1, 1), Orvane.Core.App.Now);

        // The server's time replaces the world's, and 90 seconds later it reads 12:01:30. The
        // unreadable text must leave the running clock untouched.
        Orvane.Core.ServerConfig.Instance.SetServerTime("2026/04/01 12:00:00");
        world.Pass(TimeSpan.FromSeconds(90));
        Orvane.Core.ServerConfig.Instance.SetServerTime("half past rubbish");

        Assert.Equal(new DateTime(2026, 4, 1, 12, 1, 30), Orvane.Core.App.Now);
    }
}
