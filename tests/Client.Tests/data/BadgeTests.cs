/*
 * Checks the counts and marks on the badges of the menus. BadgeVO takes them either from a message
 * of the server, through UpdateBy, or works them out from the player's record, his items and the
 * masters in a TestWorld. The worked out ones change only when an update is called, so the tests
 * fill the world first, then update and read the values.
 */
using Newtonsoft.Json.Linq;
using Orvane.VO;
using static Orvane.VO.BadgeVO;

namespace Client.Tests.data;

public class BadgeTests
{
    /// <summary>
    /// A count that is missing or null in the message keeps its old value, and a message that is
    /// null changes nothing. The observable presentProperty has to follow the plain field.
    /// </summary>
    [Theory]
    [InlineData("""{ "guild_invitation": 4 }""", 1, 4)]
    [InlineData("""{ "present": 3, "guild_invitation": null }""", 3, 2)]
    [InlineData("{}", 1, 2)]
    public void A_message_of_the_server_changes_only_the_counts_that_it_names(string info, int presents, int invitations)
    {
        var badge = RecordBinder.Read<BadgeVO>("""{ "present": 1, "guild_invitation": 2 }""");
        badge.UpdateBy(JObject.Parse(info));
        badge.UpdateBy(null);
        Assert.Equal((presents, presents, invitations), (badge.present, badge.presentProperty.Value, badge.guild_invitation));
    }

    /// <summary>
    /// The end itself is already too late: one second before noon "ending" and "lasting" give 2, at
    /// noon only "lasting" is left. The memorial one ends at the same moment, from 1 to 0.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 11:59:59", 2, 1)]
    [InlineData("2026/04/01 12:00:00", 1, 0)]
    public void Rewards_count_until_their_achievement_ends(string now, int achievements, int memorial)
    {
        using var world = new TestWorld(
            now,
            """
            {
              "achievement_masters": [
                { "code": "ending", "end_at": "2026/04/01 12:00:00" },
                { "code": "lasting" },
                { "code": "unfinished" },
                { "code": "book", "category": 5 },
                { "code": "memorial", "category": 9, "end_at": "2026/04/01 12:00:00" }
              ]
            }
            """
        );
        world.Core.playerVO = RecordBinder.Read<PlayerVO>(
            """
            {
              "displayable_bounties": [{ "status": 2 }, { "status": 1 }],
              "achievements": [
                { "achievement_code": "ending", "status": 2 },
                { "achievement_code": "lasting", "status": 2 },
                { "achievement_code": "unfinished", "status": 1 },
                { "achievement_code": "book", "status": 2 },
                { "achievement_code": "memorial", "status": 2 }
              ]
            }
            """
        );

        var badge = new BadgeVO();
        badge.UpdateAchievement();
        badge.Update(Kinds.MemorialAchivement);

        Assert.Equal((achievements, achievements + 1), (badge.achievement.Value, badge.achievementAndBounty.Value));
        // The book and memorial categories have counts of their own and must not appear in the
        // general one.
        Assert.Equal((1, memorial), (badge.achievementInBook.Value, badge.memorialAchivement.Value));
    }

    [Fact]
    public void Packs_count_by_the_piece_and_a_forgotten_item_does_no_harm()
    {
        using var world = new TestWorld(
            masters: """{ "item_masters": [{ "code": "pack", "kind": 141 }, { "code": "special", "kind": 142 }, { "code": "rice", "kind": 4 }] }"""
        );
        // The count adds up amounts and not entries: 2 + 3 = 5. Rice is of another kind, and the
        // item without a master is passed over instead of failing.
        world.Core.items = [new ItemVO("pack", 2), new ItemVO("special", 3), new ItemVO("rice", 9), new ItemVO("forgotten", 9)];

        Assert.Equal(5, new BadgeVO().HaveMemorialPackRewardCount);
    }

    [Fact]
    public void A_new_player_finds_quests_events_and_fighters_to_exchange_in_the_sample_data()
    {
        using var world = TestWorld.WithSamples();
        // The record names one area but no achievements, so the marks that are set come from the
        // sample masters, while the count of achievements stays 0.
        world.Core.playerVO = RecordBinder.Read<PlayerVO>("""{ "id": 1, "rank": 1, "areas": [{ "area_code": "code_area_main_0101" }] }""");

        var badge = new BadgeVO();
        badge.UpdateAll();

        Assert.Equal((true, true, true), (badge.mainQuest.Value, badge.events.Value, badge.unitTrade.Value));
        Assert.Equal((0, false), (badge.achievement.Value, badge.unit.Value));
    }
}
