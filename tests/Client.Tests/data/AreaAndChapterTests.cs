/*
 * Checks how chapters are found and what areas offer, on small sets of masters that each test
 * loads into a TestWorld. The player's progress is a list of QuestVO, where a quest with a reward
 * date counts as cleared. The chapter tests share the Chapters text; the area tests write their
 * own, since their cases change the masters as well.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class AreaAndChapterTests
{
    /// <summary>
    /// Part 1 has chapters without an episode, parts 2 and 3 have numbered ones, so a step over a
    /// border also changes how a chapter is matched. The story of one unit stands apart as episode
    /// 999, and just three chapters have quests.
    /// </summary>
    private const string Chapters = """
        {
          "chapter_masters": [
            { "code": "1-1", "part": 1, "chapter": 1 },
            { "code": "1-2", "part": 1, "chapter": 2 },
            { "code": "2-1a", "part": 2, "chapter": 1, "episode": 1 },
            { "code": "2-1c", "part": 2, "chapter": 1, "episode": 3 },
            { "code": "2-2c", "part": 2, "chapter": 2, "episode": 3 },
            { "code": "3-1c", "part": 3, "chapter": 1, "episode": 3 },
            { "code": "own", "part": 1, "chapter": 1, "episode": 999, "sub_story_unit_code": "becca" }
          ],
          "quest_masters": [
            { "code": "a", "chapter_code": "1-1" },
            { "code": "b", "chapter_code": "1-2" },
            { "code": "c", "chapter_code": "own" }
          ]
        }
        """;

    /// <summary>
    /// Chapter 0 of part 2 means the last of part 1, and the missing chapter 3 of part 2 means the
    /// first of part 3 with the same episode. Beyond the first and the last part there is nothing,
    /// so null comes back.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 3, "1-2")]
    [InlineData(2, 2, 3, "2-2c")]
    [InlineData(2, 3, 3, "3-1c")]
    [InlineData(1, 3, 1, "2-1a")]
    [InlineData(3, 2, 3, null)]
    [InlineData(1, 0, 0, null)]
    public void Chapters_lead_over_the_borders_of_their_part(int part, int chapter, int episode, string? code)
    {
        using var world = new TestWorld(masters: Chapters);

        Assert.Equal(code, ChapterMasterVO.GetChapter(part, chapter, episode, "")?.code);
    }

    /// <summary>
    /// With a cleared, chapter 1-2 is next. With both cleared the last chapter is still given,
    /// unless withoutLast asks for null instead. The story of a unit is found only with its unit
    /// code.
    /// </summary>
    [Theory]
    [InlineData("", 0, "", false, "1-1")]
    [InlineData("a", 0, "", false, "1-2")]
    [InlineData("a b", 0, "", false, "1-2")]
    [InlineData("a b", 0, "", true, null)]
    [InlineData("", 999, "becca", false, "own")]
    [InlineData("", 999, "", false, null)]
    public void The_current_chapter_is_the_first_with_something_left(
        string cleared,
        int episode,
        string unit,
        bool withoutLast,
        string? code
    )
    {
        using var world = new TestWorld(masters: Chapters);
        world.Core.playerVO.quests =
        [
            .. cleared.Split(' ').Select(quest => new QuestVO { quest_code = quest, reward_received_at = "2026/03/01" }),
        ];

        Assert.Equal(code, ChapterMasterVO.GetCurrentChapter(episode, withoutLast, unit, 0)?.code);
    }

    /// <summary>
    /// The next reward is due at (received + 1) * perQuests: with one received, 12 cleared pass 10;
    /// with two, they miss 15. Zero quests per reward gives none rather than a division by zero,
    /// and an area of kind 1 gives none either.
    /// </summary>
    [Theory]
    [InlineData(5, 3, 0, 4, false)]
    [InlineData(5, 3, 0, 5, true)]
    [InlineData(5, 3, 1, 12, true)]
    [InlineData(5, 3, 2, 12, false)]
    [InlineData(0, 3, 0, 12, false)]
    [InlineData(5, 1, 0, 12, false)]
    public void An_area_rewards_every_so_many_cleared_quests(int perQuests, int kind, int received, int cleared, bool canReceive)
    {
        var quests = string.Join(
            ", ",
            Enumerable
                .Range(0, 12)
                .Select(number => $$"""{ "code": "{{number}}", "area_code": "forest", "kind": 2 }""")
                .Append("""{ "code": "weekly", "area_code": "forest", "kind": 2, "required_wdays": [1] }""")
        );
        using var world = new TestWorld(
            masters: $$"""
            {
              "application_config": { "receive_area_reward_per_quests": {{perQuests}} },
              "area_masters": [{ "code": "forest", "kind": {{kind}} }],
              "quest_masters": [{{quests}}]
            }
            """
        );
        world.Core.playerVO.quests =
        [
            .. Enumerable
                .Range(0, cleared)
                .Select(number => number.ToString())
                .Append("weekly")
                .Append("gone")
                .Select(quest => new QuestVO { quest_code = quest, reward_received_at = "2026/03/01" }),
        ];

        Assert.Equal(canReceive, new AreaVO { area_code = "forest", reward_received_count = received }.CanReceiveReward);
    }

    [Fact]
    public void An_area_names_each_fighter_with_a_story_there_once()
    {
        using var world = new TestWorld(
            masters: """
            {
              "area_masters": [{ "code": "forest" }],
              "quest_masters": [
                { "code": "1", "area_code": "forest", "kind": 4, "unit_code": "a" },
                { "code": "2", "area_code": "forest", "kind": 4, "unit_code": "a" },
                { "code": "3", "area_code": "forest", "kind": 2, "unit_code": "c" },
                { "code": "4", "area_code": "forest", "kind": 4, "unit_code": "b" }
              ]
            }
            """
        );

        // Numbers begin at 1, so 0 gives an empty text, as does 3 past the end. The second quest
        // of a is not counted again, and that of c is of another kind.
        Assert.Equal(["", "a", "b", ""], Enumerable.Range(0, 4).Select(world.Masters.AreaMasterDic["forest"].GetSubStoryUnitCode));
    }
}
