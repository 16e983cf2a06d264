/*
 * Checks when a gacha is open, what time and draws are left, and how rarity and featured items are
 * found through the masters. A gacha may depend on the clock, on the creation time of the player
 * and on the items owned, so tests first build a world, then log in, then set these, and ask last.
 * Limits on draws are kept apart: they sit on GachaVO, which compares the player's counts with the
 * master that its gacha_code names. The last test checks the stamp cards of the samples.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class GachaTests
{
    /// <summary>
    /// "draw" has a price for one shot and "ten" a price for ten shots alone, so each shows which
    /// price decides. "jam" has a kind that stands for neither unit nor weapon.
    /// </summary>
    private const string Masters = """
        {
          "item_masters": [
            { "code": "ticket", "kind": 40 }, { "code": "soul", "kind": 20, "kind_code": "becca" },
            { "code": "shears", "kind": 1, "kind_code": "shears" }, { "code": "jam", "kind": 999 }
          ],
          "unit_masters": [{ "code": "becca", "rarity": 5 }],
          "weapon_masters": [{ "code": "shears", "rarity": 3 }],
          "gacha_masters": [
            { "code": "usual", "kind": 10, "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" },
            { "code": "newcomers", "kind": 14, "limited_available_hours": 48 },
            { "code": "draw", "kind": 40, "currency_item_code": "ticket", "price": 3, "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" },
            { "code": "ten", "kind": 40, "currency_item_code": "ticket", "ten_shot_price": 10, "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" }
          ]
        }
        """;

    /// <summary>
    /// Windows include both ends. For newcomers the window runs from the creation of the player:
    /// 10:00 on the 1st plus 48 hours is 10:00:00 on the 3rd, still open. An item gacha outlives
    /// its end while the tickets pay for a draw, 3 for "draw" and 10 for "ten", but tickets do not
    /// open it before its beginning.
    /// </summary>
    [Theory]
    [InlineData("usual", "2026/04/01 04:59:59", 99, false)]
    [InlineData("usual", "2026/04/01 05:00:00", 0, true)]
    [InlineData("usual", "2026/04/08 04:59:59", 0, true)]
    [InlineData("usual", "2026/04/08 05:00:00", 99, false)]
    [InlineData("newcomers", "2026/04/03 10:00:00", 0, true)]
    [InlineData("newcomers", "2026/04/03 10:00:01", 0, false)]
    [InlineData("draw", "2026/04/01 04:59:59", 99, false)]
    [InlineData("draw", "2026/04/08 05:00:00", 2, false)]
    [InlineData("draw", "2026/04/08 05:00:00", 3, true)]
    [InlineData("ten", "2026/04/08 05:00:00", 9, false)]
    [InlineData("ten", "2026/04/08 05:00:00", 10, true)]
    public void Is_open_in_its_window_and_an_item_gacha_while_there_is_something_to_spend(string gacha, string now, int tickets, bool open)
    {
        using var world = new TestWorld(now, Masters);
        world.LogIn().created_at = "2026/04/01 10:00:00";
        world.Core.items.Add(new ItemVO("ticket", tickets));

        Assert.Equal(open, world.Masters.GachaMasterDic[gacha].isOpen);
    }

    /// <summary>
    /// Hours are rounded up: from 03:00 on the 7th to 04:59:59 on the 8th is a second short of 26.
    /// Days are rounded up as well, here to 2, but with less than one day left they are 0 and not
    /// 1.
    /// </summary>
    [Theory]
    [InlineData("usual", "2026/04/07 03:00:00", 2, 26)]
    [InlineData("usual", "2026/04/07 06:00:00", 0, 23)]
    [InlineData("newcomers", "2026/04/02 09:00:00", 2, 25)]
    public void Tells_what_is_left_of_its_time(string gacha, string now, int days, int hours)
    {
        using var world = new TestWorld(now, Masters);
        world.LogIn().created_at = "2026/04/01 10:00:00";
        var master = world.Masters.GachaMasterDic[gacha];

        Assert.Equal((days, hours), (master.remaining_days, master.remaining_hours));
        // A gacha without any times reports -1 days, which keeps it apart from one in its last
        // day, with 0.
        Assert.Equal(-1, new GachaMasterVO().remaining_days);
    }

    /// <summary>
    /// The daily and total limits close at the number itself, 3 of 3 or 10 of 10, whereas step 3 of
    /// 3 is still open and 4 closes. A gacha without limits stays open for the same counts.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, true)]
    [InlineData(3, 0, 0, false)]
    [InlineData(2, 10, 0, false)]
    [InlineData(2, 9, 3, true)]
    [InlineData(2, 9, 4, false)]
    public void The_player_has_a_limited_number_of_draws(int today, int ever, int step, bool open)
    {
        using var world = new TestWorld(
            masters: """{ "gacha_masters": [{ "code": "g", "daily_count": 3, "max_count": 10, "max_step_count": 3 }, { "code": "free" }] }"""
        );
        Assert.Equal(
            open,
            new GachaVO
            {
                gacha_code = "g",
                daily_count = today,
                count = ever,
                step_count = step,
            }.isOpen
        );
        Assert.True(
            new GachaVO
            {
                gacha_code = "free",
                daily_count = today,
                count = ever,
                step_count = step,
            }.isOpen
        );
    }

    [Fact]
    public void Features_what_is_of_the_kind_of_its_first_item()
    {
        using var world = new TestWorld(masters: Masters);
        GachaMasterVO Featuring(params List<string> items) => new() { recommended_item_codes = items };

        // The first item sets the kind, and items of other kinds are dropped. When the first is of
        // neither kind, as "jam" is, the list stays whole.
        Assert.Equal(["soul"], Featuring("soul", "shears", "jam").filtered_recommended_item_codes);
        Assert.Equal(GachaMasterVO.RECOMMENDED_KIND.WEAPON, Featuring("shears", "soul").recommended_kind);
        Assert.Equal(["jam", "soul"], Featuring("jam", "soul").filtered_recommended_item_codes);
        // Rarity belongs to the unit or weapon that kind_code names, not to the item; without one
        // it is 0.
        Assert.Equal([5, 3, 0], new[] { "soul", "shears", "jam" }.Select(item => new GachaItemMasterVO { item_code = item }.rarity));
    }

    [Fact]
    public void A_reward_without_fighter_or_weapon_is_common()
    {
        using var world = new TestWorld(masters: Masters);
        GachaResultRewardVO Reward(string json) => RecordBinder.Read<GachaResultRewardVO>(json);

        // Here the fallback is 1, not the 0 of a gacha item. A weapon takes its rarity from the
        // masters, while the unit in this answer brings its own; 3 is enough to be rare.
        Assert.Equal((1, false), (Reward("""{ "item": { "item_code": "jam" } }""").rarity, Reward("{}").isRare));
        Assert.Equal(
            (3, true),
            (Reward("""{ "weapons": [{ "weapon_code": "shears" }] }""").rarity, Reward("""{ "unit": { "rarity": 3 } }""").isRare)
        );
    }

    [Fact]
    public void The_samples_fill_their_stamp_cards()
    {
        using var world = TestWorld.WithSamples();

        foreach (var card in world.Masters.gacha_stamp_card_masters.GroupBy(stamp => (stamp.code, stamp.stamp_card_count)))
            Assert.Equal(Enumerable.Range(1, 10), card.Select(stamp => stamp.stamp_count));
    }
}
