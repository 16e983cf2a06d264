/*
 * Checks what a QuestMasterVO tells about itself: whether it is open, how often it can still be
 * entered, whom one meets there and what drops. One set of master rows serves the tests that need
 * quests linked to areas, enemies, events and campaigns; the others build their records by hand.
 * The present time comes from TestWorld and decides which event and which campaign count, so the
 * dates in the cases belong to the dates in the rows. Changing a row can therefore touch several
 * tests at once.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class QuestTests
{
    /// <summary>
    /// The day begins at 05:00 here. The quests ring1 and ring2 require each other on purpose, and
    /// the third campaign has times that cannot be read.
    /// </summary>
    private const string Masters = """
        {
          "application_config": { "date_time_string_to_reset_day": "2000/01/01 05:00" },
          "area_masters": [{ "code": "forest" }, { "code": "shut", "end_at": "2026/03/31" }],
          "item_masters": [{ "code": "jam" }, { "code": "soul" }, { "code": "badge" }],
          "mission_masters": [{ "code": "m" }],
          "enemy_unit_masters": [{ "code": "dog" }, { "code": "crab" }, { "code": "chair" }],
          "enemy_group_masters": [
            { "code": "dogs", "enemy_unit_codes": ["dog", "dog"] },
            { "code": "mixed", "enemy_unit_codes": ["dog", "crab"] },
            { "code": "chairs", "enemy_unit_codes": ["chair"] }
          ],
          "raid_masters": [{ "code": "raid", "enemy_group_code": "chairs" }],
          "event_masters": [{ "code": "feast", "beginning_at": "2026/04/01", "end_at": "2026/04/10" }],
          "event_section_masters": [
            {
              "code": "s", "event_code": "feast", "event_kind": 10, "section_number": 1, "beginning_at": "2026/04/01", "end_at": "2026/04/10",
              "free_quest_enemy_group_code": "chairs", "free_quest_drop_item_code": "badge", "free_quest_drop_item_num": 1
            }
          ],
          "unit_masters": [{ "code": "unit_becca" }],
          "sp_attack_masters": [
            { "sp_attack_from": "unit_becca", "sp_attack_item": "jam", "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/03 05:00" },
            { "sp_attack_from": "weapon_shears", "sp_attack_enemy": "crab", "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/03 05:00" },
            { "sp_attack_from": "unit_becca", "sp_attack_item": "jam", "sp_attack_enemy": "dog", "beginning_at": "", "end_at": "soon" }
          ],
          "quest_masters": [
            { "code": "first", "kind": 2, "area_code": "forest", "target_kind": 1, "target_codes": ["dogs"] },
            { "code": "second", "kind": 2, "area_code": "forest", "target_kind": 1, "target_codes": ["dogs", "mixed"], "required_quest_codes": ["first"] },
            { "code": "once", "kind": 2, "area_code": "forest", "target_kind": 1, "target_codes": ["dogs"], "only_once": true },
            { "code": "monday", "kind": 7, "area_code": "forest", "target_kind": 1, "required_wdays": [1] },
            { "code": "window", "kind": 3, "area_code": "forest", "target_kind": 1, "target_codes": ["dogs"], "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" },
            { "code": "nowhere", "kind": 2, "area_code": "shut" },
            { "code": "raid", "kind": 10, "area_code": "forest", "target_kind": 3, "target_codes": ["raid"] },
            { "code": "deliver", "kind": 2, "area_code": "forest", "target_kind": 2, "target_codes": ["parcel"] },
            { "code": "ring1", "target_kind": 1, "target_codes": ["dogs"], "required_quest_codes": ["ring2"] },
            { "code": "ring2", "target_kind": 1, "target_codes": ["mixed"], "required_quest_codes": ["ring1"] },
            {
              "code": "drops", "kind": 4, "area_code": "forest", "target_kind": 1, "target_codes": ["dogs"], "boss_flg": true,
              "drop_item_masters": [{ "item_code": "jam" }, { "item_code": "soul", "drop_type": 2 }, { "item_code": "badge", "drop_type": 3 }]
            },
            {
              "code": "circular", "kind": 4, "area_code": "forest", "target_kind": 1, "target_codes": ["chairs"], "boss_flg": true,
              "drop_item_masters": [{ "item_code": "jam", "drop_type": 2 }]
            }
          ]
        }
        """;

    [Theory]
    [InlineData("森", "森/迷子のしおり")]
    [InlineData("迷子のしおり", "迷子のしおり")]
    [InlineData(null, "迷子のしおり")]
    public void A_quest_is_named_after_its_place_unless_both_have_the_same_name(string? place, string told) =>
        Assert.Equal(told, new QuestMasterVO { name = "迷子のしおり" }.Under(place));

    /// <summary>
    /// Weekday 1 is Monday, and 2026/04/06 is one. Because the day turns at 05:00, Monday's quest
    /// is still shut at 04:59:59 that morning and still open at 04:59:59 on Tuesday. Both limits of
    /// window are inside its time. The quest nowhere has no dates of its own and is shut by its
    /// area, which ended on 2026/03/31.
    /// </summary>
    [Theory]
    [InlineData("first", "2026/04/01 12:00", "", true)]
    [InlineData("second", "2026/04/01 12:00", "", false)]
    [InlineData("second", "2026/04/01 12:00", "first", true)]
    [InlineData("once", "2026/04/01 12:00", "", true)]
    [InlineData("once", "2026/04/01 12:00", "once", false)]
    [InlineData("nowhere", "2026/04/01 12:00", "", false)]
    [InlineData("monday", "2026/04/06 04:59:59", "", false)]
    [InlineData("monday", "2026/04/06 05:00:00", "", true)]
    [InlineData("monday", "2026/04/07 04:59:59", "", true)]
    [InlineData("window", "2026/04/01 04:59:59", "", false)]
    [InlineData("window", "2026/04/01 05:00:00", "", true)]
    [InlineData("window", "2026/04/08 04:59:59", "", true)]
    [InlineData("window", "2026/04/08 05:00:00", "", false)]
    public void Opens_in_its_time_after_those_before_it(string quest, string now, string cleared, bool open)
    {
        using var world = new TestWorld(now, Masters);
        // With an empty code the entry matches none of the quests asked about, which is the same
        // as having cleared nothing.
        world.Core.playerVO.quests = [new QuestVO { quest_code = cleared, reward_received_at = "2026/03/01 12:00" }];

        Assert.Equal(open, world.Masters.QuestMasterDic[quest].ableToEnter);
    }

    /// <summary>
    /// A limit of 0 means no limit: the rest is 99999 and no text is shown. The rest is not held at
    /// 0, so 4 entries of 3 give -1, in the number and in the text.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 99999, "")]
    [InlineData(3, 0, 3, "あと3回")]
    [InlineData(3, 3, 0, "あと0回")]
    [InlineData(3, 4, -1, "あと-1回")]
    public void Tells_how_often_it_can_still_be_entered_today(int limit, int entered, int left, string text)
    {
        using var world = new TestWorld();
        world.Core.playerVO.quests = [new QuestVO { quest_code = "q", daily_count = entered }];
        var quest = new QuestMasterVO { code = "q", daily_count_limit = limit };

        Assert.Equal((left, text), (quest.RestDailyCount, quest.RestDailyCountText));
    }

    /// <summary>
    /// The event feast runs on this day and adds its group chairs behind the quest's own, but only
    /// for kind 2 quests that can be repeated. The quest window gets the badge without the group,
    /// and once gets neither. The chairs of raid come from its raid row, and deliver has no groups,
    /// hence null instead of an empty list.
    /// </summary>
    [Theory]
    [InlineData("first", "dogs chairs", true)]
    [InlineData("once", "dogs", false)]
    [InlineData("window", "dogs", true)]
    [InlineData("raid", "chairs", true)]
    [InlineData("deliver", null, true)]
    public void Open_events_leave_something_in_all_battles_and_send_enemies_to_free_ones(string code, string? groups, bool dropsBadges)
    {
        using var world = new TestWorld("2026/04/02 12:00", Masters);
        var quest = world.Masters.QuestMasterDic[code];

        Assert.Equal(groups?.Split(' '), quest.enemyGroupMasters?.Select(group => group.code));
        Assert.Equal(dropsBadges, quest.DropItemsWithEvent.Exists(static drop => drop.item_code == "badge"));
    }

    [Fact]
    public void Counts_every_appearance_but_meets_an_enemy_for_the_first_time_once()
    {
        // In May the event is over; otherwise its chairs would join this kind 2 quest and the
        // count of 0 below would fail.
        using var world = new TestWorld("2026/05/01 12:00", Masters);
        var quest = world.Masters.QuestMasterDic["second"];

        // The groups are dog, dog and dog, crab, so three dogs and one crab appear.
        Assert.Equal((3, 1, 0), (quest.GetEnemyNum("dog"), quest.GetEnemyNum("crab"), quest.GetEnemyNum("chair")));
        // The required quest first already showed the dog, so only the crab is new.
        Assert.Equal(["crab"], quest.sarchFirstContactEnemies!.Select(enemy => enemy.code));
        Assert.Null(world.Masters.QuestMasterDic["deliver"].sarchFirstContactEnemies);
        // Looking back from ring1 leads to ring2 and from there to ring1 again. The search has to
        // remember where it has been, or it would not end.
        Assert.Equal(["dog", "crab"], world.Masters.QuestMasterDic["ring1"].sarchBeforeContactedEnemies.Select(enemy => enemy.code));
    }

    /// <summary>
    /// A drop of type 2 shows only while a campaign applies, and here both limits are outside it:
    /// 05:00:00 on the first day gives jam alone, one second later soul joins. The campaign looks
    /// for jam, which the quest drops has as a plain item. The type 3 badge is not listed in these
    /// cases, even while the event runs.
    /// </summary>
    [Theory]
    [InlineData("drops", "2026/04/01 05:00:00", "jam")]
    [InlineData("drops", "2026/04/01 05:00:01", "jam soul")]
    [InlineData("drops", "2026/04/03 05:00:00", "jam")]
    // The fighter's bonus is for an item that only the bonus itself would bring.
    [InlineData("circular", "2026/04/02 12:00:00", "")]
    public void Special_drops_need_a_bonus_that_runs(string quest, string now, string items)
    {
        using var world = new TestWorld(now, Masters);

        Assert.Equal(items, string.Join(' ', world.Masters.QuestMasterDic[quest].currentDropItemMasters.Select(drop => drop.item_code)));
    }

    /// <summary>
    /// Outside the two readable campaigns the answers must be false, so the row with the times ""
    /// and "soon" may neither count as running nor stop the others from being read. The crab is
    /// found through the second group of its quest.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 05:00:00", false, false)]
    [InlineData("2026/04/02 12:00:00", true, true)]
    [InlineData("2026/04/03 05:00:00", false, false)]
    public void A_campaign_with_unreadable_times_leaves_the_others_alone(string now, bool drops, bool crab)
    {
        using var world = new TestWorld(now, Masters);

        Assert.Equal(drops, world.Masters.QuestMasterDic["drops"].isHaveUnitSpecialItemQuest);
        Assert.Equal(crab, world.Masters.QuestMasterDic["second"].isSpecialAttackWeaponQuest);
        Assert.False(world.Masters.QuestMasterDic["deliver"].isSpecialQuest);
    }

    /// <summary>
    /// Item and type together make a find, so jam of type 2 stands beside plain jam. Of the plain
    /// ones the 30 wins over 10 and 20, and of two equal ones the earlier is kept. The result
    /// follows the places of the kept rows: soul comes before jam, although a weaker jam was first
    /// in the list.
    /// </summary>
    [Fact]
    public void Finds_are_shown_once_each_at_their_best_chance()
    {
        DropItem[] drops =
        [
            new() { item_code = "jam", drop_ratio = 10 },
            new() { item_code = "soul", drop_ratio = 5 },
            new() { item_code = "jam", drop_ratio = 30 },
            new() { item_code = "jam", drop_ratio = 20 },
            new()
            {
                item_code = "jam",
                drop_ratio = 10,
                drop_type = 2,
            },
            new() { item_code = "soul", drop_ratio = 5 },
        ];

        Assert.Equal([drops[1], drops[2], drops[4]], DropItem.BestOf(drops));
    }
}
