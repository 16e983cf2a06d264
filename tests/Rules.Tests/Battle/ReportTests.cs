/*
 * Checks the report that a battle leaves on its instance: the outcome, what is left of each unit,
 * and the three tags that let a server compare its own knowledge with the client's. A tag is a
 * hash over joined text, so order and spelling of each part matter. Tests write down the expected
 * text and hash it with Tag, or let BattleTracker.tags_of work it out from the snapshot. The tags
 * ps and ep describe the units as they began, while the other fields tell how they ended.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace BattleServer.Tests;

public class ReportTests
{
    /// <summary>
    /// SHA-256 over the UTF-8 bytes, written as Base64. One character more or less in the text
    /// gives a wholly different tag, so a failing test does not show which part differs.
    /// </summary>
    static string Tag(string text) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    static Document ReportOf(Battle battle)
    {
        // The report exists only after this call, so all changes to the battle must be made before
        // it.
        battle.write_results_to_redis();
        return battle.instance.report!;
    }

    [Fact]
    public void The_report_tells_the_outcome_and_what_is_left_of_each_unit()
    {
        var battle = new SnapshotBuilder().Unit().Unit().Wave(new { }).Wave(new { attribute_barrier_hp = 50 }).Start().battle;
        // A win in the tutorial is reported as result_code 1, the same code that a common victory
        // gets.
        battle.battle_result = Battle.RESULT.tutorial_won;
        battle.total_time = 12_000;
        battle.player_units[1].real_hp = 0;
        // The enemy of the second wave has 300 HP left and the first still has its 1000, yet
        // enemy_hp is 300. The first wave is left out of this sum, though its unit stands in the
        // ep tag.
        battle.enemy_units[1].real_hp = 300;
        battle.battle_report["101/take"] = -900;
        battle.battle_report["101/take-count"] = 3;
        battle.special_ability_manager.used_special_ability_codes_by_units[101] = ["nova", "nova"];

        // The whole text is compared, which fixes the order of the keys too. The line breaks are
        // only for reading and are taken out before comparing.
        Assert.Equal(
            $$$"""
            {"battle_id":1,"result_code":1,"total_time":12000,"player_count":1,"enemy_hp":300,"enemy_barrier_hp":50,"surrender":false,
            "units":[{"id":101,"dead":false,"real_hp":1000,"real_mp":1000},{"id":102,"dead":true,"real_hp":0,"real_mp":1000}],
            "ab":"{{{Tag("1|1|12000|report[101/take|-900][101/take-count|3]")}}}",
            "ps":"{{{Tag("1" + PARAMS + "unit" + PARAMS + "unit")}}}",
            "ep":"{{{Tag("1" + PARAMS + "enemy" + PARAMS + "enemy")}}}",
            "battle_report":{"101/take":-900,"101/take-count":3},
            "seen_special_ability_group_codes":["group of nova","group of nova"]}
            """.ReplaceLineEndings(""),
            ReportOf(battle).ToString()
        );
    }

    /// <summary>Element, maximum HP, offense, defense and the five resistances of a plain unit.</summary>
    const string PARAMS = "10" + "1000" + "100" + "0" + "1000" + "1000" + "1000" + "1000" + "1000";

    [Fact]
    public void Entries_of_the_tags_stand_in_plain_character_order()
    {
        var battle = new SnapshotBuilder()
            .Ability("b", new { special_ability_code = "Z" }, new { kind = 1, target_kind = 11 })
            .Ability("a", new { special_ability_code = "Z" }, new { kind = 1, target_kind = 11 })
            .Ability("Z", new { special = true }, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "b", "a" } })
            .Start()
            .battle;
        // Characters are compared, not numbers: 101/give comes before 9/give because 1 precedes 9,
        // and before 101/give-count because the shorter text goes first. The ability codes b and a
        // are sorted into ab in the same way.
        foreach (var key in new[] { "9/give", "101/give", "101/give-count" })
            battle.battle_report[key] = 1;

        var report = ReportOf(battle);
        Assert.Equal(Tag("1|-1|0|report[101/give|1][101/give-count|1][9/give|1]"), report["ab"].Text);
        Assert.Equal(Tag($"1{PARAMS}abunit"), report["ps"].Text);

        // The server, which checks it, knows the abilities as they were at the beginning.
        foreach (var ability in battle.player_units[0].active_abilities)
            ability.do_special();
        // Makes sure that the forms were really exchanged; otherwise the equal tags on the next
        // line would prove nothing.
        Assert.Equal("Z", battle.player_units[0].active_abilities[0].code);
        Assert.Equal(report["ps"].Text, ReportOf(battle)["ps"].Text);
    }

    [Fact]
    public void The_server_knows_the_units_as_it_gave_them_out_whatever_has_changed_their_hp()
    {
        var builder = new SnapshotBuilder()
            .Passive(
                "vigour",
                null,
                new
                {
                    kind = 1,
                    ratio = 200,
                    condition_kind = 1,
                }
            )
            .Unit(new { passive_ability_code = "vigour", active_ability_codes = Array.Empty<string>() })
            .Wave(new { });
        // The snapshot stands for what the server gave out. The tags expected below are worked out
        // from it and not from the battle, whose units have changed by then.
        var snapshot = builder.Build();
        var instance = builder.Start();
        var battle = instance.battle;
        battle.started = true;
        instance.step(SnapshotBuilder.NOW);
        instance.step(SnapshotBuilder.NOW);
        // The only enemy has fallen, so the next step ends the battle and writes the report
        // itself.
        battle.enemy_units[0].real_hp = 0;
        instance.step(SnapshotBuilder.NOW);

        // The passive has lifted 1000 HP by a fifth to 1200, which proves that the live value
        // differs from the one in the tag.
        Assert.Equal((1200, 1), (battle.player_units[0].max_hp, instance.report!["result_code"].Int));
        var (units, enemies) = BattleTracker.tags_of(
            1,
            [(JObject)snapshot["player_data"]!["party_units"]![0]!],
            snapshot["group_1"]!["enemy_units"]!.Cast<JObject>(),
            battle.setup.masters,
            battle.setup.salts
        );
        Assert.Equal((units, enemies), (instance.report["ps"].Text, instance.report["ep"].Text));
    }

    [Fact]
    public void Units_of_one_code_share_the_abilities_of_the_last()
    {
        var battle = new SnapshotBuilder()
            .Ability("a", null, new { kind = 1, target_kind = 11 })
            .Unit(new { code = "twin" })
            .Unit(new { code = "twin", active_ability_codes = new[] { "a" } })
            .Start()
            .battle;

        // The first twin was given no ability, yet an a stands before both codes: abilities are
        // looked up by unit code, and the later entry counts for both.
        Assert.Equal(Tag($"1{PARAMS}aunit{PARAMS}aunit"), ReportOf(battle)["ps"].Text);
    }

    [Fact]
    public void In_a_duel_the_rivals_units_are_the_enemies()
    {
        var battle = new SnapshotBuilder().Rival(new { max_hp = 700 }).Start().battle;

        var report = ReportOf(battle);
        Assert.Equal((700, 0), (report["enemy_hp"].Int, report["enemy_barrier_hp"].Int));
        // The replaced piece is element 10, maximum HP 1000 and offence 100 written without gaps;
        // only the HP in the middle becomes 700.
        Assert.Equal(Tag("1" + PARAMS.Replace("101000100", "10700100") + "enemy"), report["ep"].Text);
    }
}
