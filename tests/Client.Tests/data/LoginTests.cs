/*
 * Checks what a login answer does to the client's shared state. Reading a LoginResultVO with
 * RecordBinder is itself the act of logging in: the returned object is dropped, and the tests look
 * at the world's Core and at other singletons. Master rows must be loaded before that read, since
 * they decide which rooms, units, areas and items are kept. Cases cover a change of account,
 * filtering by rank and by read notices, unknown codes, and team points turned into event items.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

public class LoginTests
{
    /// <summary>
    /// "red" leads through its section to the event "festival" and so to the item "points", whereas
    /// the section of "old" has no row, which breaks the chain.
    /// </summary>
    private const string Masters = """
        {
          "raid_masters": [{ "code": "easy", "required_rank": 5 }, { "code": "hard", "required_rank": 6 }],
          "team_masters": [{ "code": "red", "event_section_code": "section" }, { "code": "old", "event_section_code": "gone" }],
          "event_section_masters": [{ "code": "section", "event_code": "festival" }],
          "item_masters": [{ "code": "points", "kind": 33, "kind_code": "festival" }]
        }
        """;

    /// <summary>
    /// The second answer leaves out parties and items, so anything still there would have come from
    /// the first account.
    /// </summary>
    [Fact]
    public void Another_account_leaves_nothing_of_the_one_before()
    {
        using var world = new TestWorld(masters: Masters);
        RecordBinder.Read<LoginResultVO>(
            """{ "player": { "id": 1, "display_id": "first", "badge": { "present": 1 }, "all_parties": [{ "kind": 1 }] }, "items": [{ "id": 1 }] }"""
        );

        // A static choice outside Core, set away from the value a login restores, so that the
        // reset can be seen.
        MageBattleRankingsResultVO.isMonthly = false;

        RecordBinder.Read<LoginResultVO>("""{ "player": { "id": 2, "bp": 4, "display_id": "second", "badge": { "present": 7 } } }""");

        Assert.Equal((2, 4), (world.Core.playerVO.id, world.Core.playerVO.bpr.Value));
        Assert.Equal("second", LoginID.Instance.display_id);
        Assert.Equal(7, world.Core.badgeVO!.presentProperty.Value);
        Assert.Empty(world.Core.partyVOs);
        Assert.Empty(world.Core.items);
        Assert.True(MageBattleRankingsResultVO.isMonthly);
    }

    /// <summary>
    /// Notice 2 is already read and drops out, while the others keep the order of the answer. The
    /// required rank is inclusive: rank 5 opens "easy" and not "hard", and a room whose raid has no
    /// row is dropped.
    /// </summary>
    [Fact]
    public void Lists_the_notices_not_yet_read_and_the_rooms_that_the_rank_allows()
    {
        using var world = new TestWorld(masters: Masters);
        // Another test may have left notices of the same player.
        SettingsStore.Open(null);
        // Must be stored before the login, which filters the notices as it is read.
        HomeInformation.Instance.ids = [2];
        HomeInformation.Instance.Save();

        RecordBinder.Read<LoginResultVO>(
            """
            {
              "player": { "id": 1, "rank": 5 },
              "home_informations": [{ "id": 3 }, { "id": 2 }, { "id": 1 }],
              "matchings": [{ "id": 1, "raid_code": "hard" }, { "id": 2, "raid_code": "easy" }, { "id": 3, "raid_code": "unknown" }]
            }
            """
        );

        Assert.Equal([3, 1], world.Core.homeInformationVOs.Select(notice => notice.id));
        Assert.Equal(2, Assert.Single(world.Core.currentMatchingList).id);
        Assert.True(world.Core.isExistenceMatchingList.Value);
    }

    /// <summary>
    /// An unknown code removes just the entry that carries it: unit 1 goes entirely, while unit 2
    /// stays and loses a single ability.
    /// </summary>
    [Fact]
    public void What_this_version_does_not_know_is_left_out()
    {
        using var world = new TestWorld(
            masters: """
            {
              "unit_masters": [{ "code": "known" }],
              "active_ability_masters": [{ "code": "known" }],
              "area_masters": [{ "code": "known" }],
              "bounty_masters": [{ "code": "known" }],
              "item_masters": [{ "code": "known" }]
            }
            """
        );
        RecordBinder.Read<LoginResultVO>(
            """
            {
              "player": {
                "id": 1,
                "areas": [{ "area_code": "new" }, { "area_code": "known" }],
                "displayable_bounties": [{ "bounty_code": "new" }, { "bounty_code": "known" }]
              },
              "units": [
                { "id": 1, "unit_code": "new" },
                { "id": 2, "unit_code": "known", "active_abilities": [{ "active_ability_code": "known" }, { "active_ability_code": "new" }] }
              ]
            }
            """
        );
        var unit = Assert.Single(world.Core.unitVOs);
        Assert.Equal(("known", "known"), (unit.unit_code, Assert.Single(unit.active_abilities).active_ability_code));
        Assert.Equal("known", Assert.Single(world.Core.playerVO.areas).area_code);
        Assert.Equal("known", Assert.Single(world.Core.playerVO.displayable_bounties).bounty_code);

        // Nor does a victory fail over what it has brought.
        var prize = new RewardItemVO { item = new ItemVO("new", 3) };
        // An item without a master row is skipped without an exception, and nothing is added to
        // the player's items.
        prize.AddToPlayer();
        Assert.Null(prize.GetItemVO(0));
        Assert.Empty(world.Core.items);
    }

    /// <summary>
    /// Only the entry of the player's own team counts, so red gives 30 and blue's 9 is ignored. If
    /// the answer already holds the item, its 5 stands and the 30 is not added. A team without a
    /// row, without an event or left empty gives nothing.
    /// </summary>
    [Theory]
    [InlineData("red", "[]", 30)]
    [InlineData("red", """[{ "item_code": "points", "num": 5 }]""", 5)]
    [InlineData("old", "[]", 0)]
    [InlineData("unknown", "[]", 0)]
    [InlineData("", "[]", 0)]
    public void Points_for_a_team_become_an_item_of_its_event(string team, string held, int points)
    {
        using var world = new TestWorld(masters: Masters);

        // Two dollar signs make {{ }} the placeholder, which leaves single braces to the JSON.
        RecordBinder.Read<LoginResultVO>(
            $$"""
            {
              "player": { "id": 1, "team_code": "{{team}}", "team_members": [{ "team_code": "blue", "point": 9 }, { "team_code": "red", "point": 30 }, { "team_code": "old", "point": 8 }] },
              "event_items": {{held}}
            }
            """
        );

        // The sum runs over all event items, so points wrongly given for another team would show
        // up as well.
        Assert.Equal(points, world.Core.eventItemVOs.Sum(item => item.num));
    }
}
