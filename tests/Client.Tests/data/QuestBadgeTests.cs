/*
 * Checks when a BadgeVO calls the player's attention to quests, events, exchange, training and
 * draws, and which quests an item lists as its sources. A test puts master rows and a clock into a
 * TestWorld, and Badge then sets the player in Core and makes a fresh BadgeVO, which takes its
 * answers from that shared state. The checks are read directly, except for the garden flag, which
 * is read after an Update. Many rows in the JSON are there only because they must not count.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

public class QuestBadgeTests
{
    /// <summary>
    /// The player in these tests never has the area far, so the quest free stays out of the count.
    /// The last quest is of kind 1 like main but names no chapter.
    /// </summary>
    private const string Quests = """
        {
          "area_masters": [{ "code": "town" }, { "code": "far" }],
          "chapter_masters": [{ "code": "one" }],
          "quest_masters": [
            { "code": "main", "kind": 1, "area_code": "town", "chapter_code": "one" },
            { "code": "sub", "kind": 4, "area_code": "town", "recommended_rank": 42, "only_once": true },
            { "code": "free", "kind": 2, "area_code": "far" },
            { "code": "code_quest_main_0205_50", "kind": 1, "area_code": "town" }
          ]
        }
        """;

    /// <summary>
    /// The player must be in Core before the badge is asked, as the badge is given no player of its
    /// own.
    /// </summary>
    private static BadgeVO Badge(TestWorld world, string player)
    {
        world.Core.playerVO = RecordBinder.Read<PlayerVO>(player);
        return new BadgeVO();
    }

    /// <summary>
    /// The reward date goes with the code because these entries stand for finished quests, not for
    /// quests merely begun.
    /// </summary>
    private static string Cleared(params string[] quests) =>
        string.Join(", ", quests.Select(quest => $$"""{ "quest_code": "{{quest}}", "reward_received_at": "2026/03/01 12:00" }"""));

    [Fact]
    public void New_quests_count_in_the_areas_that_the_player_has_reached_and_the_main_story_comes_first()
    {
        using var world = new TestWorld(masters: Quests);

        var fresh = Badge(world, $$"""{ "areas": [{ "area_code": "town" }], "quests": [] }""");
        // The quest sub is new, yet CheckQuestList is false: while a main quest is new, that one
        // goes first. The recommended rank of 42 does not keep sub from counting for a player
        // without a rank.
        Assert.Equal((true, true, false, false), (fresh.HasNewMainQuest, fresh.CheckKizuna, fresh.CheckFree, fresh.CheckQuestList));

        var storyDone = Badge(world, $$"""{ "areas": [{ "area_code": "town" }], "quests": [{{Cleared("main")}}] }""");
        // The kind 1 quest without a chapter is still not cleared here, but it does not make
        // HasNewMainQuest true. With the story done, sub now reaches CheckQuestList.
        Assert.Equal((false, true, true), (storyDone.HasNewMainQuest, storyDone.CheckKizuna, storyDone.CheckQuestList));

        var allDone = Badge(world, $$"""{ "areas": [{ "area_code": "town" }], "quests": [{{Cleared("main", "sub")}}] }""");
        Assert.Equal((false, false), (allDone.CheckKizuna, allDone.CheckQuestList));
    }

    /// <summary>
    /// Both cases have the same quest cleared, so the score alone makes the difference; 0 means not
    /// yet played.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void The_score_attack_calls_until_there_is_a_score(int score, bool calls)
    {
        using var world = new TestWorld(masters: Quests);
        var badge = Badge(
            world,
            $$"""{ "quests": [{{Cleared("code_quest_main_0205_50")}}], "score_attack_member": { "score": {{score}} } }"""
        );
        Assert.Equal(calls, badge.CheckScoreAttack);
    }

    [Fact]
    public void An_open_event_and_its_tower_are_new_until_seen()
    {
        using var world = new TestWorld(
            "2026/04/01 12:00",
            """
            {
              "event_masters": [{ "code": "now" }, { "code": "over", "end_at": "2026/04/01 11:59:59" }],
              "event_section_masters": [{ "code": "section", "event_code": "now" }],
              "event_section_button_masters": [{ "event_section_code": "section", "kind": 11 }],
              "tower_masters": [{ "code": "tower", "required_item_code": "ticket" }]
            }
            """
        );
        var badge = Badge(world, "{}");
        Assert.Equal((true, true), (badge.CheckEvents, badge.CheckSlope));

        // Clearing the flag of this one event is enough to silence CheckEvents, which shows that
        // the event over, ended a second before the present time, adds nothing.
        EventStatus.Instance.GetEventState("now").top_new_flg = false;
        badge.SeeSlope();
        Assert.Equal((false, false), (badge.CheckEvents, badge.CheckSlope));
    }

    /// <param name="owned">Those of the two fighters on offer whom the player has, each with the level of his first skill; there are two.</param>
    [Theory]
    [InlineData(new[] { "a2" }, true)]
    [InlineData(new[] { "a2", "b1" }, true)]
    [InlineData(new[] { "a2", "b2" }, false)]
    public void The_exchange_calls_while_it_has_somebody_new_or_something_to_teach(string[] owned, bool calls)
    {
        // The ability levels end at 2. Lacking b altogether makes the exchange call, and so does b
        // at level 1, which can still rise; with both fighters at 2 there is nothing left to
        // offer.
        using var world = new TestWorld(
            masters: """
            {
              "unit_trade_masters": [{ "code": "one", "unit_code": "a" }, { "code": "two", "unit_code": "b" }],
              "active_ability_masters": [{ "code": "skill_1", "level": 1 }, { "code": "skill_2", "level": 2 }],
              "active_ability_level_masters": [{ "level": 1 }, { "level": 2 }]
            }
            """
        );
        var badge = Badge(world, "{}");
        // The first letter is the unit code and the rest the skill level, so "b1" becomes unit b
        // with skill_1.
        world.Core.unitVOs =
        [
            .. owned.Select(static unit => new UnitVO
            {
                unit_code = unit[..1],
                active_abilities = [new() { active_ability_code = "skill_" + unit[1..] }],
            }),
        ];
        Assert.Equal((calls, calls), (badge.CheckUnitTrade, badge.CheckQuestList));
    }

    /// <summary>
    /// The end itself counts as over: at 12:00:00 the second camp is completed and leaves the list
    /// of seconds. Before that the list is 1 and 3601, shortest first although the JSON has the
    /// later camp first. The camp with status 0 would add 1801 seconds but is left out.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 11:59:59", false, new[] { 1, 3601 })]
    [InlineData("2026/04/01 12:00:00", true, new[] { 3600 })]
    public void A_training_is_over_at_its_end(string now, bool completed, int[] secondsLeft)
    {
        using var world = new TestWorld(now);
        var badge = Badge(
            world,
            """
            {
              "progress_training_camp_parties": [
                { "status": 1, "end_at": "2026/04/01 13:00:00" }, { "status": 1, "end_at": "2026/04/01 12:00:00" }, { "status": 0, "end_at": "2026/04/01 12:30:00" }
              ]
            }
            """
        );
        // The garden value is renewed for the kind that is asked for, so Update has to come before
        // reading it.
        badge.Update(BadgeVO.Kinds.Garden);
        Assert.Equal(completed, badge.garden.Value);
        Assert.Equal(secondsLeft, world.Core.playerVO.GetCompleteTrainingCampSeconds());
    }

    /// <summary>
    /// Ten tickets meet the price of 10 exactly and nine do not. With nine, the answer must be
    /// false in spite of the two other draws: the one paid in orb, while the player has 500
    /// free_power, and the one without a price, which zero tickets would otherwise satisfy.
    /// </summary>
    [Theory]
    [InlineData(10, true)]
    [InlineData(9, false)]
    public void A_draw_calls_when_the_player_holds_its_tickets(int tickets, bool calls)
    {
        using var world = new TestWorld(
            masters: """
            {
              "item_masters": [{ "code": "ticket", "kind": 40 }, { "code": "orb", "kind": 3 }],
              "gacha_masters": [
                { "code": "paid", "kind": 10, "currency_item_code": "orb", "price": 1 },
                { "code": "broken", "kind": 10, "currency_item_code": "ticket" },
                { "code": "tickets", "kind": 10, "currency_item_code": "ticket", "price": 10 }
              ]
            }
            """
        );
        var badge = Badge(world, """{ "free_power": 500 }""");
        world.Core.items = [new ItemVO("ticket", tickets)];
        Assert.Equal(calls, badge.GachaCount);
    }

    [Fact]
    public void An_item_knows_the_quests_that_drop_it_now()
    {
        using var world = new TestWorld(
            "2026/04/01 12:00",
            """
            {
              "item_masters": [{ "code": "honey" }],
              "quest_masters": [
                { "code": "twice", "drop_item_masters": [{ "item_code": "honey", "drop_ratio": 30, "drop_num": 1 }, { "item_code": "honey", "drop_ratio": 5, "drop_num": 9 }] },
                { "code": "over", "end_at": "2026/03/01", "drop_item_masters": [{ "item_code": "honey", "drop_ratio": 10 }] },
                { "code": "other", "drop_item_masters": [{ "item_code": "jam", "drop_ratio": 10 }] }
              ]
            }
            """
        );
        var honey = world.Masters.ItemMasterDic["honey"];
        // One pair remains for the quest that lists honey twice. Its ratio 30 and its number 1
        // come from the same row, so the larger number 9 of the rarer drop is not mixed in. The
        // quest that has ended and the one with only jam are missing.
        Assert.Equal([new("twice", 30)], honey.quest_code_to_drop_ratio);
        Assert.Equal([new("twice", 1)], honey.quest_code_to_drop_num);
    }
}
