/*
 * Checks the furniture of a garden: sums and limits of a room, production, footprints, the limited
 * shop, and the server's answer that renews the session. Furniture finds its cost, size and limits
 * by garden_object_code in the masters, so most tests build a world first. The count of placed
 * items spans the gardens in world.Core.gardenVOs, which therefore has to be filled before it is
 * read. The last test checks the party bonuses of the samples.
 */
using System.Numerics;
using Orvane.VO;

namespace Client.Tests.data;

public class GardenTests
{
    /// <summary>
    /// The limit of 2 exists for kind 4 alone, the sofa's. The crystal has neither times nor
    /// is_sold_always, which makes it the odd one out in the shop test.
    /// </summary>
    private const string Masters = """
        {
          "garden_object_masters": [
            { "code": "sofa", "kind": 4, "cost": 3, "width": 2, "depth": 3, "height": 2, "is_sold_always": true },
            { "code": "tree", "kind": 20, "cost": 4, "produce_interval": 30, "max_stack_count": 5, "is_sold_always": true },
            { "code": "window", "kind": 16, "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/08 04:00" },
            { "code": "crystal", "kind": 99 }
          ],
          "garden_object_attribute_masters": [{ "code": "sofa", "hp": 20 }],
          "garden_object_kind_masters": [{ "kind": 4, "limit": 2 }],
          "garden_product_masters": [{ "object_code": "tree", "item_code": "coin", "item_count": 1 }],
          "item_masters": [{ "code": "item_sofa", "kind": 7, "kind_code": "sofa" }, { "code": "item_tree", "kind": 7, "kind_code": "tree" }]
        }
        """;

    [Fact]
    public void A_room_adds_up_its_furniture()
    {
        using var world = new TestWorld(masters: Masters);
        var room = Room("white", "sofa", "tree");
        world.Core.gardenVOs = [room, Room("red", "sofa", "sofa")];
        Assert.Equal(20, room.totalStatus.hp);
        Assert.True(room.NotOverSetNum(4));

        room.objects.Add(new GardenObjectVO(world.Masters.item_masters[0], 2));
        // The list is changed directly, so the room has to be told before its sums are read again.
        // They become 20 + 20 = 40 hit points and a cost of 3 + 4 + 3 = 10.
        room.OnObjectChanged();

        Assert.Equal((40, 10), (room.totalStatus.hp, room.cost));
        // Two sofas reach the limit of 2, so no third fits. Kind 14 has no limit row and stays
        // free.
        Assert.False(room.NotOverSetNum(4));
        Assert.True(room.NotOverSetNum(14));
        var placed = GardenVO.ItemCodeToInGardenNumSet;
        Assert.Equal((2, 2), (placed["item_sofa"]["white"], placed["item_sofa"]["red"]));
        // A garden without the item has no entry at all, so a reader must not expect a zero for
        // "red".
        Assert.Equal(["white"], placed["item_tree"].Keys);
    }

    /// <summary>
    /// From 10:25 to 12:00 are 95 minutes, which at 30 minutes a piece make 3 full stacks. Without
    /// a time of collection the tree is full, at its max_stack_count of 5. The sofa has no interval
    /// and holds none.
    /// </summary>
    [Theory]
    [InlineData("tree", "2026/04/01 10:25", 3)]
    [InlineData("tree", "", 5)]
    [InlineData("sofa", "", 0)]
    public void Only_producing_objects_hold_stacks(string code, string collected, int stacks)
    {
        using var world = new TestWorld("2026/04/01 12:00", Masters);

        Assert.Equal(stacks, new GardenObjectVO { garden_object_code = code, last_produced_at = collected }.currentStackNum);
    }

    [Fact]
    public void An_object_turns_its_footprint_but_not_the_size_of_its_picture()
    {
        using var world = new TestWorld(masters: Masters);
        var sofa = new GardenObjectVO { garden_object_code = "sofa", inversed = true };

        // Turning swaps width 2 and depth 3 in the footprint. The pixel sizes stay the same, and
        // the picture is 64 higher than the footprint.
        Assert.Equal(new Vector2(3, 2), sofa.collision);
        Assert.Equal(new Vector2(160, 80), sofa.colPixel);
        Assert.Equal(new Vector2(160, 144), sofa.texPixel);
    }

    [Fact]
    public void Reading_a_place_and_writing_it_back_moves_nothing()
    {
        var placed = new GardenObjectVO();
        for (var tenths = -500; tenths <= 500; tenths++)
        {
            placed.position_x = tenths;
            // Not an idle line: the getter converts to a place in space and the setter converts
            // back. Cutting instead of rounding on the way could shift a value by one, so a
            // thousand steps on both sides of zero are tried.
            placed.pos3d = placed.pos3d;
            Assert.Equal(tenths, placed.position_x);
        }
    }

    /// <summary>
    /// The window alone decides, with its first second included. Sofa and tree are sold at any time
    /// and do not count as limited; the crystal would keep the shop open on all three dates if it
    /// counted.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 03:59:59", false)]
    [InlineData("2026/04/01 04:00", true)]
    [InlineData("2026/04/08 04:00:01", false)]
    public void Crystals_do_not_open_the_shop_for_limited_furniture(string now, bool open)
    {
        using var world = new TestWorld(now, Masters);

        Assert.Equal(open, GardenObjectMasterVO.HasEventGardenShop);
    }

    [Fact]
    public void The_servers_answer_renews_the_session()
    {
        using var world = new TestWorld();
        world.LogIn();

        // The result is dropped on purpose: reading the answer itself writes the gardens, the
        // hunting status and the next achievement into the session. The login comes first because
        // the achievement lands on the player.
        RecordBinder.Read<GardenResultVO>(
            """{ "gardens": [{ "id": 3 }], "hunting_status": 2, "next_challenge_achievement": { "achievement_code": "x" } }"""
        );

        Assert.Equal((3, 2), (Assert.Single(world.Core.gardenVOs).id, world.Core.huntingStatus));
        Assert.Equal("x", world.Core.playerVO.next_challenge_achievement.achievement_code);
    }

    private static GardenVO Room(string code, params string[] objects) =>
        new() { garden_code = code, objects = [.. objects.Select(name => new GardenObjectVO { garden_object_code = name })] };

    /// <summary>Costs are named one by one and units counted, so a sum of costs would be met by everybody.</summary>
    [Fact]
    public void The_samples_ask_camping_parties_for_units_that_exist()
    {
        using var world = TestWorld.WithSamples();
        var costs = world.Masters.unit_masters.Select(unit => unit.cost).ToHashSet();

        foreach (var bonus in world.Masters.training_camp_party_bonus_masters)
        {
            // Bonuses that count units need a number above zero; the one that sums special levels
            // is exempt.
            if (bonus.kind != (int)TrainingCampPartyBonusMasterVO.KIND.SPECIAL_LEVEL_SUM)
                Assert.True(bonus.target_num > 0, bonus.description);
            // Subset takes the larger set first: each cost that a bonus names must be that of some
            // unit.
            if (bonus.kind == (int)TrainingCampPartyBonusMasterVO.KIND.COST)
                Assert.Subset(costs, bonus.kind_values.ToHashSet());
        }
    }
}
