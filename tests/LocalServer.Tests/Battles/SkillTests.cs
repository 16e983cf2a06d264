/*
 * Checks the master rows of active skills against the descriptions that players read and against
 * the battle engine that carries the skills out. The tests on texts draw numbers from the Japanese
 * description with the patterns at the end of the class and compare them with the columns of the
 * same row. The last test begins a battle for each unit through Begin and asks TargetSelector
 * whether the unit's skills find anybody.
 */
using System.Text.RegularExpressions;
using BattleServer;
using LocalServer.Battles;
using LocalServer.Masters;
using static BattleServer.ActiveAbilityConst;

namespace LocalServer.Tests.Battles;

/// <summary>What players read about a skill, and what the battle makes of it.</summary>
public partial class SkillTests
{
    /// <summary>
    /// Rows whose first effect has kind 0 are left out. A row without effects would make First
    /// throw. The test on targets takes its skills from the units and passes by this filter.
    /// </summary>
    private static IEnumerable<Row> Skills =>
        Samples.Masters.All("active_ability_masters").Where(row => row.Parts("effects").First().Number("kind") != 0);

    [Fact]
    public void The_texts_tell_the_numbers() => Assert.All(Skills, row =>
        {
            var text = (row.Text("description")).Split('\n')[0];
            // Distinct lets a text name the same duration twice. A row without duration_sec must
            // name none.
            var duration = Seconds().Matches(text).Select(match => int.Parse(match.Groups[1].Value)).Distinct();
            Assert.Equal(row.Has("duration_sec") ? [row.Number("duration_sec")] : [], duration);
            // A text without a count means one blow, and an attack_count of 0 is raised to 1 to
            // match it.
            var times = Times().Match(text) is { Success: true } match ? int.Parse(match.Groups[1].Value) : 1;
            Assert.Equal(Math.Max(1, row.Number("attack_count")), times);
            var values = row.Parts("effects")
                .Select(effect => Math.Abs(effect.Number("main_bonus")))
                .Append(row.Number("reduce_hp_ratio"))
                .ToList();
            // This goes one way only: a percentage in the text must be found in the row, but a
            // bonus that the text leaves out goes unnoticed. Signs are dropped, so a main_bonus of
            // -20 fits "20%".
            Assert.All(Percentages().Matches(text), match => Assert.Contains(int.Parse(match.Groups[1].Value), values));
        });

    [Fact]
    public void Each_level_of_a_special_skill_tells_how_much_stronger_it_is_than_the_first()
    {
        foreach (var levels in Skills.Where(row => row.Flag("special")).GroupBy(row => row.Text("group_code")))
        {
            var first = levels.Single(row => row.Number("level") == 1);
            foreach (var row in levels.Where(row => row.Number("level") > 1))
            {
                var told = Percentages().Match(row.Text("description").Split('\n')[1]);
                // A strength of 1.8 against 1.5 at the first level is a gain of 20, which the
                // second line of the description must tell.
                var gain = Math.Round((Strength(row) / Strength(first) - 1) * 100);
                // The code stands on both sides so that a failure names the skill. A text without
                // a percentage counts as a gain of 0.
                Assert.Equal((row.Text("code"), gain), (row.Text("code"), told.Success ? int.Parse(told.Groups[1].Value) : 0));
            }
        }

        // Takes the first effect with a positive ratio; revision_ratio is asked only where
        // damage_ratio is missing, not where it is 0. A skill with neither counts as 1, so its
        // gain is 0.
        static double Strength(Row row) =>
            row.Parts("effects")
                .Select(effect => effect.Ratio("damage_ratio") ?? effect.Ratio("revision_ratio"))
                .FirstOrDefault(ratio => ratio > 0)
            ?? 1;
    }

    /// <summary>
    /// The cast accepts any number, even one without a name in ABILITY_KIND, hence the check with
    /// IsDefined.
    /// </summary>
    [Fact]
    public void Every_effect_is_one_that_battles_carry_out() =>
        Assert.All(
            Skills.SelectMany(row =>
                row.Parts("effects").Select(effect => (Code: row.Text("code"), Kind: (ABILITY_KIND)effect.Number("kind")))
            ),
            effect => Assert.True(Enum.IsDefined(effect.Kind) && !IDLE_KINDS.Contains(effect.Kind), $"{effect.Code}: {effect.Kind}")
        );

    /// <summary>Fighters reach no party of enemies, only one of them or all.</summary>
    [Fact]
    public void Every_skill_of_a_fighter_finds_its_targets()
    {
        foreach (var unit in Samples.Masters.All("unit_masters"))
        {
            string[] skills = [.. Codes("initial_active_ability_codes"), .. Codes("initial_special_ability_codes")];
            var fighter = new Fighter(101, unit.Text("code")) { SkillCodes = skills };
            var battle = Begin(fighter, new Fighter(102, "code_unit_3416_01"));
            var caster = battle.player_units[0];
            // Something to heal, to raise and to cure.
            caster.real_hp /= 2;
            battle.player_units[1].real_hp = 0;
            foreach (var ability in caster.active_abilities)
            foreach (var effect in ability.effects)
            {
                // 101 and 102 are the numbers given to the two fighters above: the wounded caster
                // himself and his fallen companion. Other kinds of target get index 1.
                caster.target_battle_index = effect.target_kind switch
                {
                    target_const.TARGET_TYPE.ally_one => 101,
                    target_const.TARGET_TYPE.ally_dead => 102,
                    _ => 1,
                };
                Assert.True(TargetSelector.targets_for(caster, effect.target_kind, effect).Count > 0, $"{ability.code}: {effect.kind}");
            }

            IEnumerable<string> Codes(string list) => unit.Texts(list);
        }
    }

    private static BattleServer.Battle Begin(params Fighter[] fighters)
    {
        var started = new BattleStart(Samples.Masters).AgainstWaves(
            ["code_enemy_group_0001"],
            new Participant(1, "", [new Party(fighters)]),
            1,
            default
        );
        // The fixed seed makes each run draw the same random numbers, so a failure can be
        // repeated.
        var setup = new BattleSetup
        {
            battle_id = 1,
            snapshot = started.Records.Tree(),
            masters = new BattleMasters(Samples.Masters),
            random = new BattleServer.Random(1),
        };
        return new Instance(setup, 0).battle;
    }

    /// <summary>
    /// Only the digits right before the sign are caught: "10秒" gives 10, but "1.5秒" would give 5.
    /// </summary>
    [GeneratedRegex(@"(\d+)秒")]
    private static partial Regex Seconds();

    [GeneratedRegex(@"(\d+)回")]
    private static partial Regex Times();

    [GeneratedRegex(@"(\d+)%")]
    private static partial Regex Percentages();
}
