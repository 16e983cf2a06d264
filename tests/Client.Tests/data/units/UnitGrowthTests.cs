/*
 * Checks what growing brings a unit: its place in the soul gauge, the gains of a grade, the
 * highest status it can reach and the part of its status it lends as a supporter. The values come
 * from master tables keyed by group code and level, so each test builds a small world whose rows
 * make the sums easy to follow. Some results depend on neighbouring rows, not only on the row
 * asked for.
 */
using Orvane.VO;

namespace Client.Tests.data.units;

public class UnitGrowthTests
{
    /// <summary>
    /// Rows with the same grade form one colour, and the gauge is the place within it, counted from
    /// 1. Levels 0 to 2 share the default grade, so level 2 is 3 of 3; level 3 starts again at 1 of
    /// 2.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 3)]
    [InlineData(2, 3, 3)]
    [InlineData(3, 1, 2)]
    [InlineData(4, 2, 2)]
    public void The_soul_gauge_counts_within_a_colour(int level, int gauge, int full)
    {
        using var world = new TestWorld(
            masters: """
            { "enhancement_grade_masters": [{ "level": 0 }, { "level": 1 }, { "level": 2 }, { "level": 3, "grade": 1 }, { "level": 4, "grade": 1 }] }
            """
        );

        Assert.Equal((gauge, full), (EnhancementGradeMasterVO.GetSoulGauge(level), EnhancementGradeMasterVO.GetMaxSoulGauge(level)));
    }

    /// <summary>
    /// Level 3 names its picture second, behind the coin, so a look at the first reward alone would
    /// miss it. Level 1 has no reward list at all.
    /// </summary>
    private const string Grades = """
        {
          "unit_grade_attribute_masters": [
            { "group_code": "g", "level": 1 },
            { "group_code": "g", "level": 2, "passive_ability_code": "", "reward_item_masters": [{ "item_code": "coin", "amount": 5 }] },
            { "group_code": "g", "level": 3, "passive_ability_code": "p", "reward_item_masters": [{ "item_code": "coin", "amount": 5 }, { "item_code": "picture", "amount": 1 }] },
            { "group_code": "g", "level": 4, "passive_ability_code": "p", "reward_item_masters": [{ "item_code": "picture", "amount": 2 }] }
          ],
          "item_masters": [{ "code": "coin", "kind": 30 }, { "code": "picture", "kind": 140, "kind_code": "m" }],
          "memory_masters": [{ "code": "m" }]
        }
        """;

    /// <summary>
    /// A passive counts as gained only when its code is set and differs from the level before:
    /// level 3 brings p, level 4 merely keeps it. An amount of 2 instead of 1 marks the picture at
    /// level 4 as the break picture.
    /// </summary>
    [Theory]
    [InlineData(1, false, false, false, false)]
    [InlineData(2, false, true, false, false)]
    [InlineData(3, true, true, true, false)]
    [InlineData(4, false, true, true, true)]
    public void A_grade_tells_what_it_brings(int grade, bool passive, bool reward, bool picture, bool breakPicture)
    {
        using var world = new TestWorld(masters: Grades);
        var row = world.Masters.UnitGradeAttributeMasterDic["g"][grade];

        Assert.Equal(
            (passive, reward, picture, breakPicture),
            (row.isPassiveLvUp, row.isRewardItem, row.haveMemoryIllustration, row.isBBMemoryIllustration)
        );
        Assert.Equal(picture ? "m" : null, row.GetMemoryMaster?.code);
    }

    private const string Grown = """
        {
          "application_config": { "support_unit_status_ratio": 150 },
          "unit_masters": [
            {
              "code": "u", "unit_attribute_code": "base", "unit_level_attribute_group_code": "level",
              "unit_grade_attribute_group_code": "grade", "enhancement_attribute_group_code": "soul"
            }
          ],
          "unit_attribute_masters": [{ "code": "base", "hp": 1, "offense": 300 }, { "code": "other", "hp": 5000 }],
          "unit_level_masters": [{ "level": 1 }, { "level": 2 }],
          "unit_level_attribute_masters": [{ "group_code": "level", "level": 1 }, { "group_code": "level", "level": 2, "hp": 20, "offense": 30 }],
          "unit_grade_attribute_masters": [{ "group_code": "grade", "level": 1 }, { "group_code": "grade", "level": 2, "hp": 300, "offense": 3 }],
          "enhancement_masters": [{ "code": "e1", "unit_code": "u", "level": 1 }],
          "enhancement_attribute_masters": [{ "group_code": "soul", "level": 0 }, { "group_code": "soul", "level": 1, "hp": 333, "agility": 9 }]
        }
        """;

    /// <summary>
    /// Sort type 9 reads hp: 1 + 20 + 300 + 333 = 654. The 1 comes from the row of unit u, not the
    /// 5000 of the row the method is called on. Type 11 reads offense, 300 + 30 + 3, and 14
    /// agility; 5 gives 0.
    /// </summary>
    [Theory]
    [InlineData(9, 654)]
    [InlineData(11, 333)]
    [InlineData(14, 9)]
    [InlineData(5, 0)]
    public void The_highest_status_adds_the_last_row_of_each_table(int sortType, int value)
    {
        using var world = new TestWorld(masters: Grown);

        Assert.Equal(value, world.Masters.UnitAttributeMasterDic["other"].MaxStatus(sortType, world.Masters.UnitMasterDic["u"]));
    }

    [Fact]
    public void A_supporter_lends_a_part_of_its_soul_rank_alone()
    {
        using var world = new TestWorld(masters: Grown);

        var lent = StatusVO.AdjustStatusForSupportUnit(
            new UnitVO
            {
                unit_code = "u",
                job_level = 2,
                grade = 2,
                enhancement_code = "e1",
            }
        );

        // The ratio of 150 counts in thousandths and the result is cut: 333 gives 49.95 and so 49,
        // and 9 gives 1.35 and so 1. Level and grade rows add nothing, and offense is 0 because
        // the soul row has none.
        Assert.Equal((49, 1, 0), (lent.hp, lent.agility, lent.offense));
    }
}
