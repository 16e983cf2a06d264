using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

public class QuestBadgeTests
{
    private const string Quests = """
        {
          "area_masters": [{ "code": "town" }, { "code": "far" }],
          "chapter_masters": [{ "code": "one" }],
          "quest_masters": [
            { "code": "main", "kind": 1, "area_code": "town", "chapter_code": "one" },
            { "code": "sub", "kind": 4, "area_code": "town", "only_once": true },
            { "code": "free", "kind": 2, "area_code": "far" },
            { "code": "code_quest_main_0103_50", "kind": 1, "area_code": "town" },
            { "code": "code_quest_main_0205_50", "kind": 1, "area_code": "town" }
          ]
        }
        """;

    private const string opensKizuna = "code_quest_main_0103_50";

    private static BadgeVO Badge(TestWorld world, string player)
    {
        world.Core.playerVO = RecordBinder.Read<PlayerVO>(player);
        return new BadgeVO();
    }

    private static string Cleared(params string[] quests) =>
        string.Join(", ", quests.Select(quest => $$"""{ "quest_code": "{{quest}}", "reward_received_at": "2026/03/01 12:00" }"""));

    [Fact]
    public void New_quests_count_in_the_areas_that_the_player_has_reached_and_the_main_story_comes_first()
    {
        using var world = new TestWorld(masters: Quests);

        var fresh = Badge(world, $$"""{ "areas": [{ "area_code": "town" }], "quests": [{{Cleared(opensKizuna)}}] }""");
        Assert.Equal((true, true, false, false), (fresh.HasNewMainQuest, fresh.CheckKizuna, fresh.CheckFree, fresh.CheckQuestList));

        var storyDone = Badge(world, $$"""{ "areas": [{ "area_code": "town" }], "quests": [{{Cleared(opensKizuna, "main")}}] }""");
        Assert.Equal((false, true, true), (storyDone.HasNewMainQuest, storyDone.CheckKizuna, storyDone.CheckQuestList));

        var allDone = Badge(world, $$"""{ "areas": [{ "area_code": "town" }], "quests": [{{Cleared(opensKizuna, "main", "sub")}}] }""");
        Assert.Equal((false, false), (allDone.CheckKizuna, allDone.CheckQuestList));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Deliveries_beside_the_story_call_nobody_to_the_map(int target, bool calls)
    {
        using var world = new TestWorld(
            masters: Quests
                .Replace("\"code\": \"free\"", $"\"code\": \"free\", \"target_kind\": {target}")
                .Replace("{ \"code\": \"main\"", "{ \"code\": \"code_quest_main_0101_50\", \"area_code\": \"town\" }, { \"code\": \"main\"")
        );
        var badge = Badge(world, $$"""{ "areas": [{ "area_code": "far" }], "quests": [{{Cleared("code_quest_main_0101_50")}}] }""");
        Assert.Equal(calls, badge.CheckFree);
    }

    [Theory]
    [InlineData(42, 38, false, true)]
    [InlineData(42, 39, true, false)]
    public void A_story_for_higher_ranks_leaves_the_call_to_other_quests(int recommended, int rank, bool calls, bool othersCall)
    {
        using var world = new TestWorld(
            masters: Quests.Replace("\"code\": \"main\"", $"\"code\": \"main\", \"recommended_rank\": {recommended}")
        );
        var badge = Badge(world, $$"""{ "rank": {{rank}}, "areas": [{ "area_code": "town" }], "quests": [{{Cleared(opensKizuna)}}] }""");
        Assert.Equal((true, calls, othersCall), (badge.HasNewMainQuest, badge.CallsToMainQuest, badge.CheckQuestList));
    }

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
              "quest_masters": [{ "code": "code_quest_main_0101_50" }],
              "event_masters": [{ "code": "now" }, { "code": "over", "end_at": "2026/04/01 11:59:59" }],
              "event_section_masters": [{ "code": "section", "event_code": "now" }],
              "event_section_button_masters": [{ "event_section_code": "section", "kind": 11 }],
              "tower_masters": [{ "code": "tower", "required_item_code": "ticket" }]
            }
            """
        );
        var badge = Badge(world, "{}");
        Assert.False(badge.CheckEvents);
        badge = Badge(world, $$"""{ "quests": [{{Cleared("code_quest_main_0101_50")}}] }""");
        Assert.Equal((true, true), (badge.CheckEvents, badge.CheckSlope));

        EventStatus.Instance.GetEventState("now").top_new_flg = false;
        badge.SeeSlope();
        Assert.Equal((false, false), (badge.CheckEvents, badge.CheckSlope));
    }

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
        badge.Update(BadgeVO.Kinds.Garden);
        Assert.Equal(completed, badge.garden.Value);
        Assert.Equal(secondsLeft, world.Core.playerVO.GetCompleteTrainingCampSeconds());
    }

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
        Assert.Equal([new("twice", 30)], honey.quest_code_to_drop_ratio);
        Assert.Equal([new("twice", 1)], honey.quest_code_to_drop_num);
    }
}
