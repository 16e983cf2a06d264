/*
 * Checks the player's record: what reading it changes in Core, and how stamina, currencies, caps,
 * party cost and rank are worked out. Tests start a TestWorld with a clock and the master rows
 * below, then log a player in from JSON; only the currency test does without both. World.Pass
 * moves the clock, and the stamina methods must be called again after it, since they compare
 * stored times with the present one.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

public class PlayerTests
{
    /// <summary>
    /// The required experience is a running total from rank 1, not the step from one rank to the
    /// next: rank 3 needs 250 in all, 150 more than rank 2.
    /// </summary>
    private const string Masters = """
        {
          "application_config": {
            "max_ap": 999, "recover_ap_interval_seconds": 180, "max_bp": 5, "max_ebp": 3, "limit_money": 1000, "expanded_cost": 5
          },
          "player_rank_masters": [
            { "rank": 1, "total_required_exp": 0, "max_ap": 10, "max_unit_cost": 40 },
            { "rank": 2, "total_required_exp": 100, "max_ap": 12, "max_unit_cost": 42 },
            { "rank": 3, "total_required_exp": 250, "max_ap": 14, "max_unit_cost": 44 }
          ]
        }
        """;

    /// <summary>
    /// The record is read before it is assigned, so what happens during reading still meets the
    /// player who was in Core before.
    /// </summary>
    private static PlayerVO LogIn(TestWorld world, string player) => world.Core.playerVO = RecordBinder.Read<PlayerVO>(player);

    [Fact]
    public void A_record_of_the_own_player_renews_parties_badges_and_id_but_one_of_another_does_not()
    {
        using var world = new TestWorld(masters: Masters);
        LogIn(world, """{ "id": 1, "display_id": "me", "badge": { "present": 2 } }""");

        // The result of Read is thrown away here and below: the test is about what reading alone
        // does to LoginID and Core. The id decides whether the record belongs to the logged-in
        // player.
        RecordBinder.Read<PlayerVO>("""{ "id": 2, "display_id": "other", "badge": { "present": 9 }, "all_parties": [{ "kind": 1 }] }""");
        Assert.Equal(("me", 2, 0), (LoginID.Instance.display_id, world.Core.badgeVO!.presentProperty.Value, world.Core.partyVOs.Count));

        RecordBinder.Read<PlayerVO>("""{ "id": 1, "display_id": "new", "badge": { "present": 3 }, "all_parties": [{ "kind": 1 }] }""");
        Assert.Equal(("new", 3, 1), (LoginID.Instance.display_id, world.Core.badgeVO!.presentProperty.Value, world.Core.partyVOs.Count));

        // As a rival, he comes with his name alone.
        RecordBinder.Read<PlayerVO>("""{ "id": 1, "name": "私" }""");
        // Neither badge nor parties are in this record, and their absence must not wipe what Core
        // holds.
        Assert.Equal((3, 1), (world.Core.badgeVO!.presentProperty.Value, world.Core.partyVOs.Count));
    }

    /// <summary>
    /// The second named by the end still counts: at 12:00:00 the rank's 40 grows by expanded_cost 5
    /// to 45. One second past the end the cost is 40 again, but the purchase is remembered.
    /// Unreadable text is treated like an empty one.
    /// </summary>
    [Theory]
    [InlineData("", false, false, 40)]
    [InlineData("2026/04/01 11:59:59", true, false, 40)]
    [InlineData("2026/04/01 12:00:00", true, true, 45)]
    [InlineData("no time", false, false, 40)]
    public void Parties_may_cost_more_until_the_expansion_ends(string until, bool everBought, bool expanded, int cost)
    {
        using var world = new TestWorld("2026/04/01 12:00", Masters);
        var player = LogIn(world, $$"""{ "id": 1, "rank": 1, "cost_expanded_until": "{{until}}" }""");

        Assert.Equal((everBought, expanded, cost), (player.isUsedFirstExpand, player.isExpandedCost, player.max_unit_cost));
    }

    [Fact]
    public void Stamina_comes_back_by_the_servers_text_and_then_by_the_own_timer()
    {
        using var world = new TestWorld("2026/04/01 12:00", Masters);
        var player = LogIn(world, """{ "id": 1, "rank": 1, "ap": 8, "next_ap_recovery_at": "2026/04/01 12:00:01" }""");

        player.UpdateAp();
        Assert.Equal(8, player.ap);
        world.Pass(TimeSpan.FromSeconds(1));
        // The second call in the same moment must add nothing, or stamina would grow with the
        // number of calls instead of with time.
        player.UpdateAp();
        player.UpdateAp();
        Assert.Equal(9, player.ap);
        world.Pass(TimeSpan.FromSeconds(180));
        player.UpdateAp();
        Assert.True(player.IsMaxAp);

        player.UpdateNextApRecovery();
        player.ap -= 5;
        world.Pass(TimeSpan.FromSeconds(100));
        // The timer was set at 12:03:01, so the next point is due at 12:06:01. This call at
        // 12:04:41 must not start the 180 seconds anew.
        player.UpdateNextApRecovery();
        Assert.Equal(new DateTime(2026, 4, 1, 12, 6, 1), player.nextApRecoveryAt);
    }

    [Theory]
    [InlineData(120, 70, 50)]
    [InlineData(50, 0, 50)]
    [InlineData(30, 0, 30)]
    public void Spending_takes_the_given_currency_before_the_bought_one(int total, int free, int paid)
    {
        var player = new PlayerVO
        {
            free_power = 100,
            paid_power = 50,
            power = total,
        };
        // Setting power splits the new total. From 150 down to 120 the free part pays 30; down to
        // 30 it pays its whole 100 and the bought part the other 20. The order in the initializer
        // matters, as power needs both parts in place.
        Assert.Equal((free, paid), (player.free_power, player.paid_power));
    }

    [Fact]
    public void Balances_are_cut_to_their_caps_and_stamina_may_stay_above_the_ranks_limit()
    {
        using var world = new TestWorld(masters: Masters);
        var player = LogIn(world, """{ "id": 1, "rank": 1, "ap": 500, "bp": 7, "money": 2000 }""");
        (player.bpr.Value, player.ebpr.Value) = (7, 2);

        player.Normalize();

        // Stamina 500 is above the rank's 10 but below max_ap 999, so it stays. The plain bp field
        // keeps its 7 while bpr is cut to 5.
        Assert.Equal((500, 7, 5, 2, 1000), (player.ap, player.bp, player.bpr.Value, player.ebpr.Value, player.money));
    }

    /// <summary>
    /// The battle's rank_exp is the new total and replaces the player's own: with 99 before and 100
    /// after, rank 2 is reached with 0 inside it. Progress is counted from the start of the rank
    /// and not capped, so 300 at rank 2 gives 200. Rank 4 has no row and gives 0.
    /// </summary>
    [Theory]
    [InlineData(1, 99, 0, 1, 99, 99)]
    [InlineData(1, 99, 100, 2, 100, 0)]
    [InlineData(2, 300, 0, 3, 200, 50)]
    [InlineData(4, 300, 0, 3, 0, 50)]
    public void Experience_leads_to_a_rank_and_a_finished_battle_already_counts(
        int rank,
        int exp,
        int afterBattle,
        int will,
        int within,
        int willWithin
    )
    {
        using var world = new TestWorld(masters: Masters);
        var player = LogIn(world, $$"""{ "id": 1, "rank": {{rank}}, "rank_exp": {{exp}} }""");
        if (afterBattle > 0)
            world.Core.currentBattleVO = new BattleVO { battleResultVO = new BattleResultVO { rank_exp = afterBattle } };

        Assert.Equal((will, within, willWithin), (player.GetWillRank(), player.current_rank_exp, player.will_rank_exp));
    }

    /// <summary>
    /// The step is the difference of two totals: 250 - 100 = 150 for rank 2. A missing row on
    /// either side, as for ranks 0 and 3, gives 0.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 100)]
    [InlineData(2, 150, 250)]
    [InlineData(3, 0, 0)]
    [InlineData(0, 0, 0)]
    public void A_rank_needs_experience_for_the_next_one(int rank, int next, int requiredForNext)
    {
        using var world = new TestWorld(masters: Masters);

        Assert.Equal((next, requiredForNext), (PlayerRankMasterVO.NextRankExp(rank), PlayerRankMasterVO.RequiredRankExpFor(rank + 1)));
    }
}
