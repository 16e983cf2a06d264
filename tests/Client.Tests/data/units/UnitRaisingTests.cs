/*
 * Checks when a unit may rise in level, grade and soul rank, and what its grade brings it. The
 * tests build a TestWorld on the one Masters table before they read a unit, because the unit finds
 * its rows there without being handed the world. Where ownership matters, a player logs in next,
 * Give stocks the player's items, and world.Own adds the unit. Expected values follow from the
 * table, so a changed row can shift several tests.
 */
using Orvane.Battle;
using Orvane.VO;

namespace Client.Tests.data.units;

public class UnitRaisingTests
{
    /// <summary>
    /// Some rows are decoys. The present row for unit v asks for no items, so if unit_code were
    /// ignored, a unit of grade 1 with nothing at all could rise. Level 3 has no required_exp and
    /// ends the level table, whereas grade 4 has one although no grade follows it.
    /// </summary>
    private const string Masters = """
        {
          "unit_masters": [{
            "code": "u", "rarity": 4, "cost": 12, "burst_break_count": 2, "unit_attribute_code": "base", "unit_level_attribute_group_code": "levels",
            "unit_grade_attribute_group_code": "grades", "enhancement_attribute_group_code": "souls", "passive_ability_group_code": "p"
          }],
          "unit_level_masters": [{ "level": 1, "required_exp": 100 }, { "level": 2, "required_exp": 200 }, { "level": 3 }],
          "unit_level_attribute_masters": [
            { "group_code": "levels", "level": 1 }, { "group_code": "levels", "level": 2 }, { "group_code": "levels", "level": 3 }
          ],
          "unit_grade_masters": [
            { "level": 1, "required_exp": 2 }, { "level": 2, "required_exp": 2 }, { "level": 3, "required_exp": 2 }, { "level": 4, "required_exp": 2 }
          ],
          "unit_grade_attribute_masters": [
            { "group_code": "grades", "level": 1, "passive_ability_code": "p1" },
            { "group_code": "grades", "level": 2, "passive_ability_code": "p1", "discounted_cost": 1, "reward_item_masters": [{ "item_code": "memory", "amount": 2 }] },
            { "group_code": "grades", "level": 3, "passive_ability_code": "p2", "discounted_cost": 2, "reward_item_masters": [{ "item_code": "memory", "amount": 1 }] },
            { "group_code": "grades", "level": 4, "passive_ability_code": "p2", "discounted_cost": 2 }
          ],
          "unit_grade_present_masters": [
            { "code": "to 2", "unit_code": "u", "level": 2, "required_item_masters": [{ "item_code": "cake", "quantity": 2 }, { "item_code": "tea", "quantity": 1 }] },
            { "code": "to 2 of another", "unit_code": "v", "level": 2 }
          ],
          "passive_ability_masters": [{ "code": "p1", "group_code": "p" }, { "code": "p2", "group_code": "p" }],
          "enhancement_masters": [
            { "code": "soul 1", "unit_code": "u", "level": 1, "required_money": 50, "required_item_masters": [{ "item_code": "wick", "quantity": 3 }] },
            { "code": "soul 2", "unit_code": "u", "level": 2 }
          ],
          "enhancement_grade_masters": [{ "level": 0, "grade": 2 }, { "level": 1, "grade": 2 }, { "level": 2, "grade": 3 }],
          "item_masters": [
            { "code": "soul", "kind": 20, "kind_code": "u" }, { "code": "other soul", "kind": 20, "kind_code": "v" },
            { "code": "cake" }, { "code": "tea" }, { "code": "wick" }, { "code": "memory", "kind": 140 },
            { "code": "ticket", "kind": 110, "kind_code": "4" }, { "code": "lesser ticket", "kind": 110, "kind_code": "3" }
          ]
        }
        """;

    /// <summary>
    /// Won exp counts towards the threshold but is booked only with a rise. 90 + 30 = 120 passes
    /// the 100 of level 1 and leaves 20, while 90 + 9 = 99 falls short and exp stays at 90.
    /// </summary>
    [Theory]
    [InlineData(1, 90, 3, 30, 2, 20)]
    [InlineData(1, 90, 3, 9, 1, 90)]
    [InlineData(1, 90, 3, 10, 2, 0)]
    [InlineData(1, 90, 3, 1000, 2, 990)] // One level at a time.
    [InlineData(2, 200, 2, 0, 2, 200)] // Held back by the player's rank.
    [InlineData(3, 999, 100, 0, 3, 999)] // At the end of the table.
    public void Catches_up_with_a_risen_player(int level, int exp, int rank, int won, int newLevel, int newExp)
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn(rank);
        // UpdateLevel takes no reward as an argument, so the battle has to stand in the core
        // before the call.
        var battle = new BattleVO { battleResultVO = new BattleResultVO { reward = new BattleRewardVO { exp = won } } };
        (world.Core.currentBattleVO, world.Core.currentSoloBattle) = (battle, new SoloBattle("", isTutorial: false) { record = battle });
        var unit = world.Own($$"""{ "id": 7, "unit_code": "u", "job_level": {{level}}, "exp": {{exp}} }""");

        // Without the battle flag the reward stays out, and no row can rise on its own exp: 90 is
        // short of 100, 200 is held by rank 2, and level 3 is the last.
        unit.UpdateLevel(isAfterBattle: false);
        Assert.Equal((level, exp), (unit.job_level, unit.exp));
        unit.UpdateLevel(isAfterBattle: true);
        Assert.Equal((newLevel, newExp), (unit.job_level, unit.exp));
    }

    /// <summary>
    /// Two souls of the unit or the full set of presents are enough by themselves. Presents are
    /// looked up by the grade they lead to, so at grade 1 the row of level 2 applies.
    /// </summary>
    [Theory]
    [InlineData(1, "", false)]
    [InlineData(1, "soul 1", false)]
    [InlineData(1, "soul 2", true)]
    [InlineData(1, "other soul 2", false)]
    [InlineData(1, "cake 2", false)]
    [InlineData(1, "cake 2, tea 1", true)]
    [InlineData(2, "cake 2, tea 1", false)] // No presents lead to this grade.
    [InlineData(2, "soul 2", true)]
    [InlineData(4, "soul 2, cake 2, tea 1", false)] // The last grade.
    public void Souls_or_presents_raise_the_grade(int grade, string owned, bool able)
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        Give(world, owned);
        var unit = world.Own($$"""{ "id": 7, "unit_code": "u", "grade": {{grade}} }""");

        Assert.Equal(able, unit.ableToGradeUp);
    }

    [Fact]
    public void Presents_given_before_do_not_count_for_a_grade_without_any()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        Give(world, "cake 2, tea 1");
        var unit = world.Own("""{ "id": 7, "unit_code": "u", "grade": 1 }""");
        Assert.True(unit.able_to_present);

        // The same unit has been read once already, so the answer must follow the new grade
        // although cake and tea are still owned.
        unit.grade = 2;
        Assert.False(unit.able_to_present);
    }

    /// <summary>
    /// The price is that of the next soul rank. Soul 1 needs 3 wicks and 50 money, both in full;
    /// soul 2 asks for nothing, so empty pockets suffice; after soul 2 no row follows.
    /// </summary>
    [Theory]
    [InlineData("", "wick 3", 50, true)]
    [InlineData("", "wick 3", 49, false)]
    [InlineData("", "wick 2", 50, false)]
    [InlineData("", "", 50, false)]
    [InlineData("soul 1", "", 0, true)]
    [InlineData("soul 2", "wick 3", 50, false)]
    public void Items_and_money_raise_the_soul_rank(string reached, string owned, int money, bool able)
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn().money = money;
        Give(world, owned);
        var unit = world.Own($$"""{ "id": 7, "unit_code": "u", "enhancement_code": "{{reached}}" }""");

        Assert.Equal(able, unit.ableToEnhance);
    }

    /// <summary>
    /// The ticket's kind_code has to equal the unit's rarity, here 4. Soul 1 is level 1 and maps to
    /// grade 2 in enhancement_grade_masters, soul 2 is level 2 and maps to grade 3, where a ticket
    /// no longer helps.
    /// </summary>
    [Theory]
    [InlineData("soul 1", "ticket 1", true)]
    [InlineData("soul 1", "lesser ticket 1", false)]
    [InlineData("soul 2", "ticket 1", false)]
    public void Tickets_raise_units_of_their_rarity_below_gold(string reached, string owned, bool able)
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        Give(world, owned);
        var unit = world.Own($$"""{ "id": 7, "unit_code": "u", "enhancement_code": "{{reached}}" }""");

        Assert.Equal(able, unit.ableToEnhanceByTicket);
    }

    [Fact]
    public void Grades_bring_passives_memories_and_a_lower_cost()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own("""{ "id": 7, "unit_code": "u", "grade": 2 }""");

        // The discount of the current grade alone comes off the base cost: 12 - 1 = 11 here and 12
        // - 2 = 10 at grade 3, not 9. The next passive grade is 3 because p1 gives way to p2
        // there.
        Assert.Equal((11, "p1", 3, 3), (unit.cost, unit.PassiveAbilityMaster!.code, unit.GetNextPassiveGrade, unit.GetFirstMemorialGrade));
        unit.grade = 3;
        // Grade 4 keeps p2, so no later grade changes the passive and the answer is -1.
        Assert.Equal((10, "p2", -1), (unit.cost, unit.PassiveAbilityMaster!.code, unit.GetNextPassiveGrade));
    }

    /// <summary>
    /// The values fit one break for every five grades, capped at the master's burst_break_count of
    /// 2, so grade 30 gives 2 and not 6.
    /// </summary>
    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    [InlineData(10, 2)]
    [InlineData(30, 2)]
    public void Grades_open_burst_breaks(int grade, int breaks)
    {
        using var world = new TestWorld(masters: Masters);

        Assert.Equal(breaks, new UnitVO { unit_code = "u", grade = grade }.currentMaxBreakLevel);
    }

    /// <summary>
    /// Item codes may contain spaces, as in "other soul 2", so the last space parts code from
    /// amount. The slice keeps that space, which int.Parse accepts in front of a number. An empty
    /// string gives no items.
    /// </summary>
    private static void Give(TestWorld world, string items) =>
        world.Core.items.AddRange(
            items
                .Split(", ", StringSplitOptions.RemoveEmptyEntries)
                .Select(
                    (item, index) => new ItemVO(item[..item.LastIndexOf(' ')], int.Parse(item[item.LastIndexOf(' ')..])) { id = index + 1 }
                )
        );
}
