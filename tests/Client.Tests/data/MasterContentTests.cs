/*
 * Checks the checkers of the master data, along with the relative times written in sample rows.
 * Small JSON documents, each with one deliberate mistake, go through RowCheck or MasterContent,
 * and the test demands exactly one problem whose text holds the expected words. RowCheck compares
 * the client's rows with those of the server, while MasterContent looks at one document alone.
 * RelativeTime.Resolve turns texts starting with "today" into dates and is tested with a present
 * passed in, so it needs no world.
 */
using System.Text;
using Orvane.Tools;
using Orvane.VO;
using Orvane.VO.Checks;
using Rules.Formulas;

namespace Client.Tests.data;

/// <summary>
/// A new check in MasterContent runs over all the small documents below too. If it objects to one
/// of them, that case fails with two problems although its own check still works; the document then
/// needs the missing row.
/// </summary>
public class MasterContentTests
{
    /// <summary>
    /// The call is given no rows, unlike the cases below, so a failure points to the data and not
    /// to a sample written here. Assert.Empty prints the problems it found.
    /// </summary>
    [Fact]
    public void The_games_rows_have_no_problems() => Assert.Empty(RowCheck.FindProblems());

    /// <summary>
    /// The first text is the client's document and the second the server's. Units must be completed
    /// one for one, so a missing 'v' is named. Areas are looser: 'b' also lacks a server row, yet
    /// only the surplus 'c' is reported. A server list that the client does not have at all, such
    /// as the shop items, is accepted, but its codes and ids are still checked. Rows are counted
    /// from 1 in the messages.
    /// </summary>
    [Theory]
    [InlineData(
        "{}",
        """{ "shop_item_masters": [{ "code": "a", "item_code": "code_item_x" }] }""",
        "row 1: item_code 'code_item_x' leads nowhere"
    )]
    [InlineData(
        """{ "unit_masters": [{ "code": "u" }, { "code": "v" }] }""",
        """{ "unit_masters": [{ "code": "u" }] }""",
        "server/unit_masters.json: does not complete 'v'"
    )]
    [InlineData(
        """{ "enemy_group_masters": [{ "code": "code_g", "enemy_unit_codes": ["code_e", "code_f"] }], "enemy_unit_masters": [{ "code": "code_e" }] }""",
        "{}",
        "enemy_group_masters.json, row 1: enemy_unit_codes 'code_f' leads nowhere"
    )]
    [InlineData(
        """{ "clan_battle_masters": [{ "code": "a", "end_at": "2026/04/01" }, { "code": "b" }] }""",
        "{}",
        "clan_battle_masters.json, row 2: end_at must not be left out"
    )]
    [InlineData(
        """{ "area_masters": [{ "code": "a" }, { "code": "b" }] }""",
        """{ "area_masters": [{ "code": "a" }, { "code": "c" }] }""",
        "server/area_masters.json: completes 'c', which area_masters.json does not have"
    )]
    [InlineData(
        "{}",
        """{ "shop_item_masters": [{ "code": "a", "id": 1 }, { "code": "b", "id": 1 }] }""",
        "row 2: id '1' is that of row 1 already"
    )]
    public void What_only_both_folders_together_tell_is_named(string master, string server, string problem)
    {
        var (rows, ofServer) = (Encoding.UTF8.GetBytes(master), Encoding.UTF8.GetBytes(server));
        // All three checks run for each case, so a mistake reported by two of them fails as surely
        // as one reported by none.
        MasterProblem[] found =
        [
            .. RowCheck.LostCodes(rows, ofServer),
            .. RowCheck.Unsaid(rows, ofServer),
            .. RowCheck.OfServer(rows, ofServer),
        ];
        // Contains allows a case to give just the telling part of the message, while Single still
        // forbids a second problem.
        Assert.Contains(problem, Assert.Single(found).ToString());
    }

    /// <summary>A list without rows would be missed by no check that follows codes into it.</summary>
    [Fact]
    public void Every_list_of_the_store_has_sample_rows()
    {
        // Must be open before MasterVO.Instance is read, and until the assertion: the query below
        // runs only when Assert.Empty walks through it.
        using var world = TestWorld.WithSamples();
        // GetFields returns public fields only, so a list kept as a property or in a private field
        // is not covered. Names are selected so that a failure tells which lists need a sample
        // row.
        var empty = typeof(MasterVO)
            .GetFields()
            .Where(field => field.GetValue(MasterVO.Instance) is System.Collections.ICollection { Count: 0 })
            .Select(field => field.Name);
        Assert.Empty(empty);
    }

    /// <summary>
    /// Early cases cover the form of a row: double codes, unknown names, wrong types, month 13.
    /// Later ones cover meaning across rows. A bounty's 'e1' is an enemy's code, but the group is
    /// called 'e'. Exchange counter d is the fourth where three are seen. Weights 3 and 97 give u,
    /// the only unit of rarity 5, 3 / 100 = 3%, against a promised 5%. That document also gives
    /// both units a soul item, because the soul check would otherwise add a second problem. For 'u'
    /// without enhancement rows, level 1 is named and level 0 is not.
    /// </summary>
    [Theory]
    [InlineData("""{ "item_masters": [{ "code": "a" }, { "code": "a" }] }""", "item_masters.json, row 2: ")]
    [InlineData("""{ "item_masters": [{ "code": "a", "nmae": "x" }] }""", "item_masters.json, row 1: no field is called 'nmae'")]
    [InlineData("""{ "itm_masters": [] }""", "itm_masters.json, row 1: the master store has no list of this name")]
    [InlineData(
        """{ "quest_masters": [{ "code": "q", "first_time_reward_masters": [{ "kind": 1 }] }] }""",
        "no field is called 'first_time_reward_masters.kind'"
    )]
    [InlineData("""{ "item_masters": [{ "code": "a", "kind": "x" }] }""", "expected a whole number")]
    [InlineData("""{ "event_masters": [{ "code": "e", "end_at": "2026/13/01" }] }""", "event_masters.json, row 1: '2026/13/01' is no time")]
    [InlineData(
        """{ "item_masters": [{ "code": "a" }], "raid_masters": [{ "code": "r", "required_item_code": "b" }] }""",
        "raid_masters.json, row 1: required_item_code 'b' leads nowhere: item_masters has no such code"
    )]
    [InlineData(
        """{ "enemy_unit_masters": [{ "code": "e1", "name_group": "e" }], "bounty_masters": [{ "code": "b", "category": 1, "first_kind_code": "e1" }] }""",
        "bounty_masters.json, row 1: no group is called 'e1'"
    )]
    [InlineData(
        """
            {
              "enemy_group_masters": [{ "code": "g" }],
              "raid_masters": [{ "code": "r", "enemy_group_code": "g" }],
              "quest_masters": [{ "code": "p", "target_kind": 3, "target_codes": ["r"] }, { "code": "q", "target_kind": 3, "target_codes": ["r"] }]
            }
            """,
        "quest_masters.json, row 2: raid r belongs to an earlier quest; give q one of its own"
    )]
    [InlineData(
        """{ "shop_masters": [{ "code": "a", "kind": 5 }, { "code": "b", "kind": 5 }, { "code": "c", "kind": 5 }, { "code": "d", "kind": 5 }] }""",
        "d is not seen: 3 other exchange counters are open"
    )]
    [InlineData("""{ "achievement_masters": [{ "code": "a", "category": 5, "kind": 10 }] }""", "kind_code '' names no target of its kind")]
    [InlineData(
        """{ "quest_masters": [{ "code": "a", "required_item_num": 5, "exp": 80 }, { "code": "b", "required_item_num": 5, "exp": 101, "recommended_rank": 60 }] }""",
        "quest_masters.json, row 2: pays 101 experience, and may pay 100 for what it costs"
    )]
    [InlineData(
        """{ "unit_masters": [{ "code": "u" }, { "code": "v" }], "item_masters": [{ "code": "a", "kind": 20, "kind_code": "u" }] }""",
        "item_masters.json: no row gives 'v' a soul"
    )]
    [InlineData(
        """{ "event_masters": [{ "code": "e" }], "event_section_masters": [{ "code": "s", "event_code": "e", "event_kind": 60 }] }""",
        "event_section_masters.json, row 1: vote_masters has no row for it"
    )]
    [InlineData(
        """
            {
              "enhancement_grade_masters": [{ "level": 0 }, { "level": 1 }],
              "enhancement_attribute_masters": [{ "group_code": "g", "level": 0 }]
            }
            """,
        "enhancement_attribute_masters.json: 'g' has no row for level 1"
    )]
    [InlineData(
        """{ "enhancement_grade_masters": [{ "level": 0 }, { "level": 1 }], "unit_masters": [{ "code": "u" }] }""",
        "enhancement_masters.json: 'u' has no row for level 1"
    )]
    [InlineData(
        """{ "active_ability_masters": [{ "code": "s", "charge_type": 2 }] }""",
        "active_ability_masters.json, row 1: would never be shown to recover in a battle"
    )]
    [InlineData(
        """
            {
              "unit_masters": [{ "code": "u", "rarity": 5 }, { "code": "v", "rarity": 4 }],
              "item_masters": [{ "code": "a", "kind": 20, "kind_code": "u" }, { "code": "b", "kind": 20, "kind_code": "v" }],
              "gacha_masters": [{ "code": "g", "probability_description_normal": "LR 5%" }],
              "gacha_item_masters": [{ "gacha_code": "g", "item_code": "a", "weight": 3 }, { "gacha_code": "g", "item_code": "b", "weight": 97 }]
            }
            """,
        "gacha_masters.json, row 1: promises LR 5%, but its rows give 3%"
    )]
    [InlineData(
        """
            {
              "active_ability_masters": [{ "code": "s", "required_buff_codes": ["poison", "refuge"] }],
              "buff_masters": [{ "code": "poison", "kind": 12 }, { "code": "refuge", "kind": 60 }]
            }
            """,
        "active_ability_masters.json, row 1: asks for refuge, whose kind no skill can use up"
    )]
    public void A_problem_names_the_file_and_the_row(string document, string problem) =>
        Assert.Contains(problem, Assert.Single(new MasterContent(Encoding.UTF8.GetBytes(document)).FindProblems()).ToString());

    /// <summary>
    /// Effects of kinds 1 and 12 need at least one entry in main_bonus_attrs, while kind 3 may
    /// leave it empty.
    /// </summary>
    [Theory]
    [InlineData(1, "", false)]
    [InlineData(12, "", false)]
    [InlineData(12, "31", true)]
    [InlineData(3, "", true)]
    public void What_hurts_needs_an_element(int kind, string element, bool isRight)
    {
        // The element is pasted between the brackets, so "" makes an empty list and "31" a list of
        // one number.
        string rows =
            $$"""{ "active_ability_masters": [{ "code": "s", "effects": [{ "kind": {{kind}}, "main_bonus_attrs": [{{element}}] }] }] }""";

        // Runs this check alone, so the bare row is not judged by the others. Being right means
        // that no problem comes back.
        Assert.Equal(isRight, !new DamageHasAnElement().Run(new MasterContent(Encoding.UTF8.GetBytes(rows))).Any());
    }

    /// <summary>
    /// The present is one second before midnight, to show that its time of day is dropped: "today"
    /// is 00:00:00 of 1 April, and today+30 is 1 May. Text that does not start with "today" comes
    /// back unchanged, so an absolute time keeps its form without seconds.
    /// </summary>
    [Theory]
    [InlineData("today", "2026/04/01 00:00:00")]
    [InlineData("today 05:00", "2026/04/01 05:00:00")]
    [InlineData("today-3 05:00", "2026/03/29 05:00:00")]
    [InlineData("today+30 04:59:59", "2026/05/01 04:59:59")]
    [InlineData("2026/04/02 05:00", "2026/04/02 05:00")]
    [InlineData("今日 today", "今日 today")]
    public void Times_of_the_samples_count_from_today(string text, string time) =>
        Assert.Equal(time, RelativeTime.Resolve(text, new DateTime(2026, 4, 1, 23, 59, 59)));

    /// <summary>
    /// The result may lie before the day asked, as 11 April does for 23 April, or after it, as 26
    /// June does for 12 June. In a round that is left out it is an empty string, not an exception.
    /// </summary>
    [Theory]
    [InlineData("2026-04-23", "2026/04/11 04:00:00")]
    [InlineData("2026-05-05", "")]
    [InlineData("2026-06-12", "2026/06/26 04:00:00")]
    public void What_alternates_has_no_time_in_the_rounds_between(string now, string time) =>
        Assert.Equal(time, RelativeTime.Resolve("today@12-2 04:00 every other round", DateTime.Parse(now)));

    /// <summary>
    /// Once a text starts with "today", the rest must fit exactly: no space before the offset, two
    /// digits for the hour, an hour that exists, and the full words "every other round". Failing
    /// loudly keeps a typing error from passing as an ordinary text. The date given plays no part.
    /// </summary>
    [Theory]
    [InlineData("today -3")]
    [InlineData("today 05:00 every round")]
    [InlineData("today+1 25:00")]
    [InlineData("today 5:00")]
    public void A_misspelt_relative_time_is_an_error(string text) =>
        Assert.Throws<FormatException>(() => RelativeTime.Resolve(text, DateTime.UnixEpoch));
}
