/*
 * Checks what an event derives from its own times, its sections, its special attack rows and its
 * buttons. The first tests use small masters and a fixed clock, so that each boundary can be set
 * to the second. The later ones load the sample data through TestWorld.WithSamples and hold its
 * rows to rules that tie sections, rewards, raids and items together. In both, properties such as
 * isOpen or currentSectionMasterVO depend on the world's clock, so the clock must be set before
 * they are read.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class EventTests
{
    /// <summary>
    /// Rows differ in one respect at a time: "endless" lacks a close_at, "broken" has unreadable
    /// times, and the vote has no times at all. Sections s3 and s3b share the number 3 to force a
    /// tie, and s4 has no story. The attack row "w" names an item that no section drops, and "bad"
    /// has the right item but empty times.
    /// </summary>
    private const string Masters = """
        {
          "event_masters": [
            { "code": "e", "image_name": "x", "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/08 04:00", "close_at": "2026/04/10 04:00" },
            { "code": "endless", "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/08 04:00" },
            { "code": "broken", "beginning_at": "2026/04/01 04:00", "end_at": "soon", "close_at": "later" }
          ],
          "event_section_masters": [
            { "code": "s1", "event_code": "e", "section_number": 1, "event_kind": 10, "story_code": "one", "tutorial_page_count": 2,
              "free_quest_drop_item_code": "stamp", "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/04 04:00" },
            { "code": "vote", "event_code": "e", "section_number": 1, "event_kind": 60, "tutorial_page_count": 4 },
            { "code": "s3", "event_code": "e", "section_number": 3, "event_kind": 10, "story_code": "three", "tutorial_page_count": 1,
              "beginning_at": "2026/04/03 04:00" },
            { "code": "s3b", "event_code": "e", "section_number": 3, "event_kind": 33, "beginning_at": "2026/04/03 04:00" },
            { "code": "s4", "event_code": "e", "section_number": 4, "event_kind": 33, "tutorial_page_count": 8, "beginning_at": "2026/04/05 04:00" }
          ],
          "sp_attack_masters": [
            { "code": "u", "sp_attack_from": "code_unit_1", "sp_attack_item": "stamp", "beginning_at": "2026/04/02 04:00", "end_at": "2026/04/03 04:00" },
            { "code": "w", "sp_attack_from": "code_weapon_1", "sp_attack_item": "other", "beginning_at": "2026/04/02 04:00", "end_at": "2026/04/03 04:00" },
            { "code": "bad", "sp_attack_from": "code_weapon_1", "sp_attack_item": "stamp", "beginning_at": "", "end_at": "" }
          ]
        }
        """;

    /// <summary>
    /// The phases overlap. At the very second of end_at the event is open, in view and closing at
    /// once; a second later it is no longer open but still in view until close_at, that second
    /// included. Without a close_at it stays in view, even in 2099, and an unreadable end makes it
    /// count as ended from the start.
    /// </summary>
    [Theory]
    [InlineData("e", "2026/04/01 03:59:59", "")]
    [InlineData("e", "2026/04/01 04:00:00", "open view")]
    [InlineData("e", "2026/04/08 04:00:00", "open view close")]
    [InlineData("e", "2026/04/08 04:00:01", "view close")]
    [InlineData("e", "2026/04/10 04:00:00", "view close")]
    [InlineData("e", "2026/04/10 04:00:01", "end")]
    [InlineData("endless", "2026/04/08 04:00:01", "view close")]
    [InlineData("endless", "2099/01/01", "view close")]
    [InlineData("broken", "2026/04/02", "end")]
    public void An_event_opens_closes_and_ends(string code, string now, string phases)
    {
        using var world = new TestWorld(now, Masters);
        var row = world.Masters.event_masters.Single(row => row.code == code);

        var holds = new[] { (row.isOpen, "open"), (row.isView, "view"), (row.isClose, "close"), (row.isEnd, "end") };

        Assert.Equal(phases, string.Join(" ", holds.Where(phase => phase.Item1).Select(phase => phase.Item2)));
    }

    [Fact]
    public void The_end_of_an_event_can_be_moved()
    {
        using var world = new TestWorld("2026/04/10 05:00", Masters);
        var row = world.Masters.event_masters[0];

        // The clock stands an hour past the close_at of the row, so isView can hold only through
        // the new value.
        row.closeAt = new DateTime(2026, 4, 11, 23, 5, 7);

        Assert.Equal(new DateTime(2026, 4, 11, 23, 5, 7), row.closeAt);
        Assert.True(row.isView);
    }

    /// <summary>
    /// Pages add up over the open sections, without the 4 of the vote: on the 3rd, s1 and s3 give 2
    /// + 1 = 3; on the 5th, s1 is over and s3 and s4 give 1 + 8 = 9. The total of 11 is 2 + 1 + 8
    /// whatever the time. As s4 has no story, the story of s3 goes on. The stamp drops while s1 is
    /// open, which ends at 04:00 on the 4th.
    /// </summary>
    [Theory]
    [InlineData("2026/03/31", null, "", 0, 0)]
    [InlineData("2026/04/02 12:00", "s1", "one", 2, 1)]
    [InlineData("2026/04/03 12:00", "s3", "three", 3, 1)]
    [InlineData("2026/04/04 12:00", "s3", "three", 1, 0)]
    [InlineData("2026/04/05 12:00", "s4", "three", 9, 0)]
    // The event is over.
    [InlineData("2026/04/09 12:00", "s4", "three", 9, 0)]
    public void The_open_section_with_the_highest_number_leads(string now, string? current, string story, int pages, int drops)
    {
        using var world = new TestWorld(now, Masters);
        var row = world.Masters.event_masters[0];

        // The vote has no time of its own, so it would be open before the event, too.
        if (current is null)
            world.Masters.event_section_masters.RemoveAll(section => section.isVote);

        // With equal numbers the section listed first wins here: s1 over the vote, and s3 over
        // s3b.
        Assert.Equal(current, row.currentSectionMasterVO?.code);
        Assert.Equal(story, row.currentStoryCode);
        Assert.Equal(pages, row.tutorialPageCount);
        Assert.Equal(11, row.totalTutorialPageCount);
        Assert.Equal(drops, row.dropItems.Count);
    }

    [Fact]
    public void Teams_can_be_seen_before_their_section_opens_and_clans_cannot()
    {
        using var world = new TestWorld("2026/04/01 12:00", Masters);
        var row = world.Masters.event_masters[0];

        // Section s3b opens two days after this clock, yet teamSection already finds it, while
        // isIncludeEventKind does not report a team battle. The next section is null although
        // later ones are waiting: the current number is 1, and no section has the number 2.
        Assert.Equal("s3b", row.teamSection?.code);
        Assert.True(row.isIncludeAnyTeamBattle);
        Assert.False(row.isIncludeEventKind((int)EVENT_KINDS.TeamBattle));
        Assert.Null(row.nextSectionMaster);
    }

    /// <summary>
    /// Unlike the window of the event, this one excludes both ends: 04:00:00 fails on the first day
    /// and on the last. Weapons stay false in all rows, since one weapon row names another item and
    /// the other has no times.
    /// </summary>
    [Theory]
    [InlineData("2026/04/02 04:00:00", false)]
    [InlineData("2026/04/02 04:00:01", true)]
    [InlineData("2026/04/03 04:00:00", false)]
    public void Some_units_find_more_while_their_campaign_runs(string now, bool units)
    {
        using var world = new TestWorld(now, Masters);
        var row = world.Masters.event_masters[0];

        Assert.Equal((units, false), (row.isHaveUnitSpecialItemEvent, row.isHaveWeaponSpecialItemEvent));
    }

    /// <summary>
    /// Two digits are a minimum: 3 becomes 03, while 123 keeps its three.
    /// </summary>
    [Theory]
    [InlineData(3, "texture2d/event/e/Tutorial/event_tutorial_03")]
    [InlineData(123, "texture2d/event/e/Tutorial/event_tutorial_123")]
    public void Pages_of_the_rules_are_numbered_with_two_digits(int page, string path) =>
        Assert.Equal(path, new EventMasterVO { code = "e" }.GetEventTutorialImagePath(page));

    /// <summary>An event opens the page of its first section, and one with a special score attack only for players far into the story.</summary>
    [Fact]
    public void The_samples_give_towers_and_special_score_attacks_events_of_their_own()
    {
        using var world = TestWorld.WithSamples();
        var towers = world.Masters.TowerMasterDic;

        foreach (var sections in world.Masters.event_masters.Select(row => row.section_masters))
        {
            // Sections of one event must agree: either all are special score attacks or none is. A
            // mix would fail both halves of the condition.
            Assert.True(sections.TrueForAll(section => section.isSpScoreAttack) || !sections.Exists(section => section.isSpScoreAttack));
            // An event with quest buttons may show neither a character button nor one that leads
            // to an event tower; buttons to other towers are allowed.
            if (sections.Exists(section => section.quest_button_masters.Count > 0))
                Assert.DoesNotContain(sections.SelectMany(section => section.button_masters), button =>
                    button.isNpcButton || (button.isTowerButton && towers[button.kind_code].IsEventTower)
                );
        }
    }

    [Fact]
    public void The_samples_show_rewards_and_counters_until_an_event_closes_and_end_its_votes_before()
    {
        using var world = TestWorld.WithSamples();
        foreach (var row in world.Masters.event_masters.Where(static row => row.closeAt > row.endAt))
        {
            // A day past the end, the event must still be within its closing time. An event that
            // closes sooner than that would not test the state meant here.
            world.MoveTo($"{row.endAt.AddDays(1):yyyy/MM/dd HH:mm}");
            var sections = row.section_masters;
            bool hasCounter = sections.Exists(static section => section.button_masters.Exists(static button => button.isShopButton));
            var rewards = sections.Where(static section => !section.isVote).SelectMany(static section => section.total_point_rewards);
            Assert.Equal(hasCounter, row.currentShopCode is not null);
            // The lists are compared in order, so the rewards must follow the order of the
            // sections, with those of votes left out.
            Assert.Equal(rewards, row.totalPointRewardMasters);
            Assert.Empty(row.available_vote_sections);
        }
    }

    [Fact]
    public void The_samples_reward_votes_and_contributions()
    {
        using var world = TestWorld.WithSamples();
        var sections = world.Masters.event_section_masters;

        Assert.All(sections.Where(section => section.isVote), vote =>
            Assert.Contains(vote.reward_masters, reward => reward.repeat_point > 0)
        );

        // Players scroll from tier to tier along the same borders.
        var tiers = sections.Single(section => section.isSpScoreAttack).reward_masters.GroupBy(reward => reward.total_contribution_point);
        Assert.Single(tiers.Select(tier => string.Join(' ', tier.Select(reward => reward.total_point))).Distinct());
    }

    /// <summary>The raids behind an event's button are of a kind of their own, apart from those of the lobby.</summary>
    [Fact]
    public void The_samples_have_raids_for_the_events_that_lead_to_them()
    {
        using var world = TestWorld.WithSamples();

        foreach (var row in world.Masters.event_masters.Where(row => row.available_sections.Exists(HasRaids)))
        {
            // The kind of quest follows from the event: item events and team battles use
            // EVENT_STORY, others INFLUENCE_RAID. The raid must also be available on the day of
            // the samples, as the button is.
            var kind =
                row.isIncludeItemEvent || row.isIncludeAnyTeamBattle ? QuestMasterVO.KIND.EVENT_STORY : QuestMasterVO.KIND.INFLUENCE_RAID;
            Assert.Contains(world.Masters.quest_masters, quest => quest.isRaid && quest.kind == (int)kind && quest.IsAvailable());
        }

        static bool HasRaids(EventSectionMasterVO section) => section.button_masters.Exists(button => button.isRaidButton);
    }

    [Theory]
    [InlineData("2026/04/01 12:00", EVENT_KINDS.Item, ItemMasterVO.ITEM_KIND.COIN_FOR_EVENT)]
    [InlineData("2026/04/14 12:00", EVENT_KINDS.TeamBattle, ItemMasterVO.ITEM_KIND.COIN_FOR_TEAM)]
    [InlineData("2026/04/14 12:00", EVENT_KINDS.Pvp, ItemMasterVO.ITEM_KIND.PVP_EVENT_POINT)]
    public void The_samples_count_points_for_the_event_that_they_are_won_in(string day, EVENT_KINDS section, ItemMasterVO.ITEM_KIND points)
    {
        using var world = TestWorld.WithSamples(day);
        // The day has to fall within a sample event of this kind, or First throws before the item
        // is looked for. The item is tied to its event through kind_code, so a right kind with the
        // code of another event is not enough.
        var row = world.Masters.event_masters.First(row => row.isIncludeEventKind((int)section));

        Assert.Contains(world.Masters.item_masters, item => item.kind == (int)points && item.kind_code == row.code);
    }
}
