/*
 * Checks how a gain reaches the player: through the inventory proxy, through AddToPlayer of
 * RewardItemVO and BattleRewardItemVO, and through the slots of a RewardMasterVO. Where game state
 * matters, a test opens a TestWorld on the rows in Masters, logs in, grants something, and then
 * reads the player's counters or the stacks in world.Core. The log-in comes before the grant
 * because the gain lands in the state of that player. The expected numbers follow from Masters, so
 * a changed limit, date or coin count there moves them.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

public class RewardTests
{
    /// <summary>
    /// The rows decide where a gain goes: power, money and bp end in counters, while jam, coin and
    /// badge end in stacks. The item for a weapon is tied to it by kind_code, not by its own code.
    /// fry1 names fry2 as its successor and fry2 names none, so a fighter with fry2 stands at the
    /// end of the chain.
    /// </summary>
    private const string Masters = """
        {
          "application_config": { "limit_power": 100, "max_ap": 999, "max_bp": 5, "max_ebp": 5, "limit_money": 1000 },
          "item_masters": [
            { "code": "power", "kind": 3 }, { "code": "paid", "kind": 10 }, { "code": "money", "kind": 6 }, { "code": "bp", "kind": 66 },
            { "code": "jam", "kind": 999 }, { "code": "badge", "kind": 32 }, { "code": "coin", "kind": 31 },
            { "code": "shears item", "kind": 1, "kind_code": "shears" }
          ],
          "event_masters": [
            { "code": "fair", "beginning_at": "2026/04/01 04:00:00", "end_at": "2026/04/08 04:00:00", "close_at": "2026/04/10 04:00:00" }
          ],
          "unit_masters": [{ "code": "becca", "coin_item_code": "coin", "coin_count": 3 }],
          "active_ability_level_masters": [{ "level": 1, "required_exp": 10 }, { "level": 2, "required_exp": 30 }],
          "active_ability_masters": [
            { "code": "fry1", "group_code": "fry", "level": 1, "next_active_ability_code": "fry2" },
            { "code": "fry2", "group_code": "fry", "level": 2 }
          ]
        }
        """;

    [Fact]
    public void Counters_take_money_and_points_and_stacks_take_the_rest()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        (player.free_power, player.paid_power, player.money, player.bp) = (50, 20, 990, 4);
        var inventory = App.proxy.inventoryProxy;

        inventory.AddItemVO("power", 29);
        Assert.Equal((79, 20), (player.free_power, player.paid_power));
        // Free and paid power count together against limit_power: 79 + 20 is 99 already, and one
        // more, which would make 100, is not credited.
        inventory.AddItemVO("power", 1);
        Assert.Equal(79, player.free_power);
        // Money is cut to its limit instead of refused: 990 + 50 ends at 1000.
        inventory.AddItemVO("money", 50);
        Assert.Equal(1000, player.money);
        // A gain may lift bp above max_bp, 4 + 4 being 8, while bpr stays at 5.
        inventory.AddItemVO("bp", 4);
        Assert.Equal((8, 5), (player.bp, player.bpr.Value));
        Assert.Empty(world.Core.items);

        inventory.AddItemVO("jam", 2);
        Assert.Equal((0, 2), (world.Core.items[0].id, world.Core.items[0].num));
        // The first stack got id 0. With 41 in its place, the next new stack must take 42, and
        // more jam must join the old stack (2 + 3) and keep its id.
        world.Core.items[0].id = 41;
        inventory.AddItemVO("coin", 1);
        inventory.AddItemVO("jam", 3);
        Assert.Equal([("jam", 41, 5), ("coin", 42, 1)], world.Core.items.Select(stack => (stack.item_code, stack.id, stack.num)));
    }

    /// <summary>
    /// Both days lie before close_at, but only the first lies before end_at. So end_at decides: 2 +
    /// 5 makes 7 on the 7th, and the count stays 2 on the 9th. The ordinary stack gets its 5 either
    /// way.
    /// </summary>
    [Theory]
    [InlineData("2026/04/07 12:00", 7)]
    [InlineData("2026/04/09 12:00", 2)]
    public void An_event_coin_also_counts_for_its_event_while_that_is_open(string now, int result)
    {
        using var world = new TestWorld(now, Masters);
        world.LogIn();
        world.Core.eventItemVOs = [new EventItemVO("fair", "badge") { num = 2 }];

        new RewardItemVO { item = new ItemVO("badge", 5) }.AddToPlayer();

        Assert.Equal((5, result), (world.Core.items[0].num, world.Core.eventItemVOs[0].num));
    }

    [Theory]
    [InlineData("fry2", "fry2", 3)]
    [InlineData("fry1", "fry2", 0)]
    [InlineData("fry1", "fry1", 0)]
    public void A_fighter_comes_once_and_then_as_coins_when_he_has_nothing_to_learn(string ownedSkill, string grantedSkill, int coins)
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        // Both grants carry the same id and unit_code and differ only in skill and exp, so the
        // second one meets a fighter who is already owned.
        UnitVO Becca(string skill) =>
            RecordBinder.Read<UnitVO>(
                $$"""{ "id": 7, "unit_code": "becca", "active_abilities": [{ "active_ability_code": "{{skill}}", "exp": {{(skill == "fry2" ? 10 : 0)}} }] }"""
            );

        new RewardItemVO { units = [Becca(ownedSkill)] }.AddToPlayer();
        Assert.Single(world.Core.unitVOs);
        Assert.Empty(world.Core.items);

        new RewardItemVO { units = [Becca(grantedSkill)] }.AddToPlayer();
        Assert.Single(world.Core.unitVOs);
        // Three coins, the coin_count of becca, come only if the owned skill is fry2. A fighter
        // with fry1 still has fry2 ahead and yields none; the sum over no stacks is 0.
        Assert.Equal(coins, world.Core.items.Sum(stack => stack.num));
    }

    [Fact]
    public void Weapons_stand_for_an_item_when_there_is_none()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        var reward = RecordBinder.Read<RewardItemVO>(
            """{ "weapons": [{ "id": 1, "weapon_code": "shears" }, { "id": 2, "weapon_code": "shears" }] }"""
        );

        // Without an item the code is found through the row whose kind_code is the weapon's code,
        // and the number is the count of weapons. item_master stays null all the same.
        Assert.Equal(("shears item", 2, null), (reward.item_code, reward.num, reward.item_master));
        Assert.Equal(("shears item", 2, 3), (reward.GetItemVO(3)!.item_code, reward.GetItemVO(3)!.num, reward.GetItemVO(3)!.dropKind));
        reward.AddToPlayer();
        Assert.Equal([1, 2], player.weapons.Select(weapon => weapon.id));

        // With neither item nor weapons the code is empty rather than null, and GetItemVO gives
        // null, so callers must check it.
        var nothing = RecordBinder.Read<RewardItemVO>("{}");
        Assert.Equal(("", 0, null), (nothing.item_code, nothing.num, nothing.GetItemVO(1)));
    }

    [Fact]
    public void A_weapon_without_a_place_is_told_and_not_owned()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        var drop = RecordBinder.Read<BattleRewardItemVO>(
            """{ "kind": 10, "reward_item": { "item": null, "units": [], "weapons": [], "sent": { "item_code": "shears item", "num": 1 } } }"""
        );

        drop.AddToPlayer();

        // The drop takes code and number from "sent" and dropKind from its own kind, so it can be
        // shown although stacks and weapons stay empty.
        Assert.Equal(("shears item", 1, 10), (drop.item!.item_code, drop.item.num, drop.item.dropKind));
        Assert.Empty(world.Core.items);
        Assert.Empty(player.weapons ?? []);
    }

    [Fact]
    public void Empty_slots_of_a_fixed_reward_are_left_out()
    {
        // Slot 2 is empty and slot 4 was never set; both are skipped, and the others keep their
        // order.
        var reward = new RewardMasterVO
        {
            item1_code = "a",
            item1_amount = 1,
            item2_code = "",
            item3_code = "c",
            item3_amount = 3,
            item5_code = "e",
            item5_amount = 5,
        };

        Assert.Equal([("a", 1), ("c", 3), ("e", 5)], reward.dropItems.Select(drop => (drop.item_code, drop.drop_num)));
    }
}
