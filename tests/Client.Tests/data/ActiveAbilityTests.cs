/*
 * Checks the slot of an active ability: its level, its recast and the chain of abilities that
 * follow one another. TestWorld loads the Masters text, in which a1, b and c form a ring and a3
 * leads nowhere, and a slot finds its master there by its code. The recast test needs no masters,
 * only a Stage with a clock moved by hand.
 */
using Engine;
using Orvane.VO;

namespace Client.Tests.data;

public class ActiveAbilityTests
{
    private const string Masters = """
        {
          "active_ability_masters": [
            { "code": "a1", "group_code": "a", "level": 1, "recast_sec": 10, "next_active_ability_code": "b" },
            { "code": "a3", "group_code": "a", "level": 3, "recast_sec": 8 },
            { "code": "b", "level": 1, "next_active_ability_code": "c" },
            { "code": "c", "level": 1, "next_active_ability_code": "a1" }
          ],
          "active_ability_level_masters": [{ "level": 1, "required_exp": 10 }, { "level": 2, "required_exp": 20 }, { "level": 3, "required_exp": 30 }]
        }
        """;

    [Fact]
    public void A_slot_follows_its_code()
    {
        using var world = new TestWorld(masters: Masters);
        var slot = new ActiveAbilityVO { active_ability_code = "a1", exp = 25 };
        Assert.Equal((1, false), (slot.level, slot.GetIsMaxLevel));
        // The argument is experience to be added: 25 + 4 stays below the 30 of level 3, 25 + 5
        // reaches it. The level itself comes from the code, not from exp.
        Assert.Equal((false, true), (slot.IsMaxLevel(4), slot.IsMaxLevel(5)));

        slot.UpdateCode("a3");
        Assert.Equal((3, true), (slot.level, slot.GetIsMaxLevel));

        slot.UpdateCode("gone");
        Assert.Null(slot.master);
        Assert.Null(new ActiveAbilityVO().master);
    }

    /// <summary>
    /// The master's 10 seconds count unless the battle has set its own maximum. The shortening is
    /// in thousandths: 200 takes 2000 from 10000. The 12500 of the battle come out as 12 whole
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10000)]
    [InlineData(0, 200, 8000)]
    [InlineData(12500, 0, 12000)]
    public void A_recast_begins_in_full(int setByBattle, int shorter, int left)
    {
        using var world = new TestWorld(masters: Masters);
        var slot = new ActiveAbilityVO { active_ability_code = "a1", real_time_max_recast = setByBattle };

        slot.UpdateLeftMSecToMax(shorter);

        Assert.Equal(left, slot.left_msec);
    }

    [Fact]
    public void A_recast_runs_down_in_game_time_and_stops_at_nothing()
    {
        var time = new ManualTime();
        var stage = new Stage(time);
        stage.Clock.Scale = 0.5f;
        var slot = new ActiveAbilityVO { left_msec = 130 };

        // Each frame lasts 0.1 seconds, at half speed 50 milliseconds: 130, 80, 30, and then 0
        // instead of -20.
        var left = Enumerable.Range(0, 3).Select(_ => PassFrame()).ToList();

        Assert.Equal([80, 30, 0], left);

        int PassFrame()
        {
            time.Advance(0.1);
            stage.Frame();
            slot.UpdateLeftMSec();
            return slot.left_msec;
        }
    }

    [Fact]
    public void A_chain_that_leads_back_ends()
    {
        using var world = new TestWorld(masters: Masters);

        // The codes given at the start are left out of the result, and a code already met is not
        // followed again, which ends the ring.
        Assert.Equal(["b", "c"], ActiveAbilityMasterVO.collect_next_active_ability_codes(["a1"]));
        Assert.Equal(["a1"], ActiveAbilityMasterVO.collect_next_active_ability_codes(["b", "c", "a3"]));
    }
}
