/*
 * Checks the snapshot that BattleStart builds for quests, waves and duels before a battle runs.
 * Most tests call Begin, which puts fighters into the same quest at a fixed time, and read the
 * first unit of the result with Unit. They then compare it with the master tables or with a second
 * start that differs in one thing. A few go further and hand the snapshot to the battle itself, to
 * compare tags or to see who wins.
 */
using BattleServer;
using LocalServer.Battles;
using Newtonsoft.Json.Linq;
using Rules.Masters;

namespace LocalServer.Tests.Battles;

public class BattleStartTests
{
    private const string Quest = "code_quest_main_0101_50";

    /// <summary>
    /// The fighter that most tests begin with. They change copies of it with "with", so this one
    /// stays as it is.
    /// </summary>
    private static readonly Fighter Shiori = new(101, "code_unit_3414_01")
    {
        SkillCodes = ["code_active_ability_3414_01_1_01"],
        SpecialSkillCodes = ["code_active_ability_3414_01_S_01"],
    };

    /// <summary>
    /// Fixed, because campaigns depend on the time of the start. With the real clock the results
    /// would change from day to day.
    /// </summary>
    private static readonly DateTime Now = new(2026, 4, 1, 12, 0, 0);

    /// <summary>
    /// Puts the fighters into one party, in the given order, so the first one is what Unit reads.
    /// </summary>
    private static StartedBattle Begin(params Fighter[] fighters) => Begin(new Party(fighters));

    private static StartedBattle Begin(params Party[] parties) =>
        new BattleStart(Samples.Masters).OfQuest(Quest, new Participant(7, "頭首", parties), 9, Now);

    /// <summary>
    /// The first unit in the list alone: whatever a test wants to measure has to stand in front.
    /// </summary>
    private static JToken Unit(StartedBattle battle) => battle.Records["player_data"]["party_units"]![0]!;

    [Fact]
    public void The_snapshot_holds_every_record_that_it_names()
    {
        var snapshot = Begin(Shiori).Records.Tree();
        // Gathers the codes by which one record points to another, wherever they stand in the
        // tree. A new kind of reference has to be added here, or a missing record behind it goes
        // unnoticed.
        var named = snapshot["battle"]!["enemy_group_codes"]!
            .Concat(snapshot.SelectTokens("$..active_ability_codes[*]"))
            .Concat(snapshot.SelectTokens("$..special_ability_codes[*]"))
            .Concat(snapshot.SelectTokens("$..attack_indexes[*]"))
            .Concat(snapshot.SelectTokens("$..next_active_ability_code"))
            .Select(code => (string)code!)
            .ToList();
        // The skill of this fighter turns into another and back.
        Assert.Contains("code_active_ability_3414_01_N_01", named);
        // Records lie at the top of the snapshot under their own code, so a lookup by key is
        // enough.
        Assert.All(named, code => Assert.True(snapshot.ContainsKey(code), code));
    }

    /// <summary>Nobody could end a battle whose report the server does not know.</summary>
    [Fact]
    public void The_server_expects_the_tags_that_the_battle_itself_comes_to()
    {
        var rows = Samples.Masters;
        // One set of tags serves all the battles, and its salts go into the battle below as well.
        // With other salts the two sides could not come to the same tags.
        var tags = new BattleTags(GameFolder.Content);
        var shijima = new Fighter(102, "code_unit_3416_01");
        // Two parties, of which the second has the same fighter under another id and at another
        // level, so that tags taken from the first party alone would show.
        Participant player = new(7, "頭首", [new Party([Shiori, shijima]), new Party([Shiori with { Id = 103, Level = 9 }])]);
        Participant rival = new(8, "好敵手", [new Party([Shiori with { Id = 201, Grade = 4 }, shijima with { Id = 202 }])]);
        var start = new BattleStart(rows);
        // Quests whose targets include no enemy group are left out.
        var quests = rows.All("quest_masters")
            .Where(quest => quest.Texts("target_codes").Any(code => rows.Find("enemy_group_masters", code) is not null));
        // The duel gets the player's first party alone, while the quests get both.
        StartedBattle[] battles =
        [
            .. quests.Select(quest => start.OfQuest(quest.Text("code"), player, 9, Now)),
            start.Duel(player with { Parties = [player.Parties[0]] }, rival, 9, Now),
        ];
        // Guards the filter above: if it let hardly anything through, the loop would pass without
        // having tested much.
        Assert.True(battles.Length > 100);
        Assert.All(battles, started =>
        {
            var stored = new StoredBattle
            {
                Id = 9,
                Code = "",
                PartyKind = PartyKind.Main,
                EnemyGroups = [.. started.EnemyGroups],
            };
            // Writes the expected tags into the stored battle, which has none until then.
            tags.Expect(stored, started, rows);
            // The same start again, but now as the battle sees it: built from the snapshot and not
            // from the server's own objects.
            var battle = new Instance(
                new BattleSetup
                {
                    battle_id = 9,
                    snapshot = started.Records.Tree(),
                    masters = new BattleMasters(rows),
                    random = new BattleServer.Random(1),
                    salts = tags.Salts,
                },
                0
            ).battle;
            var tracker = new BattleTracker(battle);
            // The left side is worked out by the battle, the right side by the server from the
            // start alone.
            Assert.Equal((tracker.param_signature, tracker.enemy_param_signature), (stored.UnitTag, stored.EnemyTag));
        });
    }

    [Fact]
    public void Growth_adds_up()
    {
        var rows = Samples.Masters;
        var grown = Shiori with { Level = 10, Grade = 3, SoulRank = 2 };
        // Each table gives one row, that of the level reached. The rows of lower levels are not
        // added, so they must hold totals and not steps.
        var expected =
            rows.Get("unit_attribute_masters", "code_unit_attribute_3414_01").Number("hp")
            + rows.OfLevel("unit_level_attribute_masters", "code_unit_level_group_4", 10).Number("hp")
            + rows.OfLevel("unit_grade_attribute_masters", "code_unit_grade_group_4", 3).Number("hp")
            + rows.OfLevel("enhancement_attribute_masters", "code_enhancement_group_4", 2).Number("hp");
        Assert.Equal(expected, (int)Unit(Begin(grown))["max_hp"]!);
    }

    [Fact]
    public void Weapons_and_their_stamps_count_on_top()
    {
        var bare = Unit(Begin(Shiori));
        // 5 % of the fighter's own HP, and 80 HP.
        var weapon = new CarriedWeapon("code_weapon_3414_01", 1, ["code_passive_ability_0011_01", "code_passive_ability_0023_01"]);
        var armed = Unit(Begin(Shiori with { Weapons = [weapon] }));
        var own = (int)bare["max_hp"]!;
        var ofWeapon = Samples.Masters.OfLevel("weapon_attribute_masters", "code_weapon_attribute_group_3414_01", 1).Number("hp");
        // The 5 percent are taken from the fighter's own HP, without the weapon's. With 1000 of
        // his own and 200 from the weapon that makes 1000 + 200 + 50 + 80 = 1330.
        Assert.Equal(own + ofWeapon + (int)Math.Round(own * 0.05) + 80, (int)armed["max_hp"]!);
        // The value without weapons leaves out the stamps too, not just the weapon's own HP.
        Assert.Equal(own, (int)armed["max_hp_without_weapons"]!);
    }

    [Fact]
    public void The_partys_passive_works_for_those_whom_it_names()
    {
        // HP for fighters of light.
        const string passive = "code_passive_ability_0031_01";
        var shijima = new Fighter(102, "code_unit_3416_01");
        // Each fighter is compared with himself, so the different HP of the two play no part.
        Assert.True(Hp(Shiori, passive) > Hp(Shiori, ""));
        Assert.Equal(Hp(shijima, ""), Hp(shijima, passive));

        static int Hp(Fighter fighter, string passive) => (int)Unit(Begin(new Party([fighter], PassiveCode: passive)))["max_hp"]!;
    }

    [Fact]
    public void A_full_party_of_one_force_is_stronger()
    {
        // The third force lends recovery and SP.
        string[] force =
        [
            .. Samples.Masters.All("unit_masters").Where(unit => unit.Number("group") == 3).Select(unit => unit.Text("code")),
        ];
        // The ids run from 101 to 104 in the order of the masters.
        var four = force.Take(4).Select((code, place) => new Fighter(101 + place, code)).ToArray();
        var together = Unit(Begin(four));
        // The same fighters without the fourth. Three of a force are not a full party, and the
        // first of them, whom Unit reads, is the same in both.
        var alone = Unit(Begin(four[0], four[1], four[2]));
        Assert.Equal((int)Math.Round((int)alone["total_mind"]! * 1.05), (int)together["total_mind"]!);
        Assert.True((int)together["max_mp"]! > (int)alone["max_mp"]!);
        // HP stay equal, which shows that the bonus touches just what this force lends.
        Assert.Equal((int)alone["max_hp"]!, (int)together["max_hp"]!);
    }

    /// <summary>One player with three parties, or three in a raid with one each.</summary>
    [Theory]
    [InlineData(1, 3, true)]
    [InlineData(3, 1, true)]
    [InlineData(2, 1, false)]
    public void Three_full_parties_of_one_force_are_stronger_still(int players, int partiesOfEach, bool areUnited)
    {
        string[] force =
        [
            .. Samples.Masters.All("unit_masters").Where(unit => unit.Number("group") == 3).Select(unit => unit.Text("code")),
        ];
        var party = new Party([.. force.Take(4).Select((code, place) => new Fighter(101 + place, code))]);
        // The players get the ids from 7 on, and each brings the same party as often as asked.
        var all = Enumerable
            .Range(7, players)
            .Select(id => new Participant(id, "頭首", [.. Enumerable.Repeat(party, partiesOfEach)]))
            .ToArray();
        // The first player leads and the rest join as helpers. With one player that rest is empty,
        // and his three parties have to be enough.
        var together = new BattleStart(Samples.Masters).AgainstWaves(["code_enemy_group_0001"], all[0], 9, Now, all[1..]);
        var alone = (int)Unit(Begin(party))["max_hp"]!;
        // A single full party of this force adds nothing to HP, as the test before shows, so the
        // tenth more can come from the three together alone. Two parties leave the HP as they
        // were.
        Assert.Equal(areUnited ? (int)Math.Round(alone * 1.1) : alone, (int)Unit(together)["max_hp"]!);
    }

    [Fact]
    public void Campaigns_give_an_advantage_while_they_run()
    {
        var ceres = new Participant(7, "頭首", [new Party([new Fighter(101, "code_unit_3332_01")])]);
        Assert.Contains(Advantages(Now), static advantage => (string?)advantage["sp_attack_enemy"] == "code_enemy_0013");
        Assert.Empty(Advantages(Now.AddYears(1)));

        // Starts the battle itself instead of through Begin, which would fix the time.
        JToken Advantages(DateTime now) => Unit(new BattleStart(Samples.Masters).OfQuest(Quest, ceres, 9, now))["sp_attack_units"]!;
    }

    [Fact]
    public void A_duel_is_fought_to_its_end()
    {
        var rival = new Participant(8, "ライバル", [new Party([new Fighter(201, "code_unit_3407_01")])]);
        // Level 20 for the player, while the rival keeps the level that a fighter has by default.
        var started = new BattleStart(Samples.Masters).Duel(
            new Participant(1, "頭首", [new Party([Shiori with { Level = 20 }])]),
            rival,
            9,
            Now
        );
        // Plays the snapshot to the end with a fixed seed, so a start that the battle cannot run
        // fails here as well.
        var battle = new SimulatedBattle(Samples.Masters).Run(started.Records.Tree(), careful: true, seed: 1);
        Assert.Equal(BattleServer.Battle.RESULT.player_won, battle.battle_result);
    }

    /// <summary>オリエル has one that costs a gauge and one that costs half as much again.</summary>
    [Fact]
    public void A_rival_brings_the_points_for_his_cheapest_special_skill()
    {
        const string dear = "code_active_ability_3101_01_S3_01";
        // With both skills the cheaper one decides, although the dear one comes first in the list.
        // With the dear one alone he needs half as much again.
        Assert.Equal(1000, Points([dear, "code_active_ability_3101_01_S_01"]));
        Assert.Equal(1500, Points([dear]));

        int Points(string[] skills)
        {
            var rival = new Fighter(201, "code_unit_3101_01") { SpecialSkillCodes = skills };
            var player = new Participant(1, "頭首", [new Party([Shiori])]);
            var started = new BattleStart(Samples.Masters).Duel(player, new Participant(8, "ライバル", [new Party([rival])]), 9, Now);
            return (int)started.Records["enemy_data"]["enemy_player"]!["special_point"]!;
        }
    }

    /// <summary>He can do nothing but watch, and the lesson goes on after a victory alone.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_beginner_wins_the_duel_in_the_lesson_against_somebody_far_stronger(int seed)
    {
        // Level 9 against level 24. The lesson flag has to make up for the difference.
        var started = new BattleStart(Samples.Masters).Duel(
            new Participant(1, "頭首", [Of(9, "code_unit_3101_01", "code_unit_3312_01", "code_unit_3405_01", "code_unit_3332_01")]),
            new Participant(8, "ライバル", [Of(24, "code_unit_3412_01", "code_unit_3406_01", "code_unit_3405_01", "code_unit_3407_01")]),
            9,
            Now,
            isLesson: true
        );
        // The player gives no orders here, so the victory has to come from the start and not from
        // good play.
        var battle = new SimulatedBattle(Samples.Masters).Run(started.Records.Tree(), careful: false, seed, watches: true);
        Assert.Equal(BattleServer.Battle.RESULT.player_won, battle.battle_result);

        // The level goes into the ids, 900 to 903 on one side and 2400 to 2403 on the other, so
        // the two never share one.
        static Party Of(int level, params string[] codes) =>
            new([.. codes.Select((code, place) => new Fighter(100 * level + place, code) { Level = level })]);
    }

    [Fact]
    public void A_weapon_made_for_a_skill_makes_it_cheaper()
    {
        const string skill = "code_active_ability_3311_01_1_01";
        var becca = new Fighter(101, "code_unit_3311_01") { SkillCodes = [skill] };
        var plain = Begin(becca).Records[skill];
        // The weapon carries no stamps, so the difference comes from the weapon alone. It shows in
        // the skill's own record within the snapshot, not in the unit.
        var favoured = Begin(becca with { Weapons = [new CarriedWeapon("code_weapon_3311_01", 10, [])] }).Records[skill];
        Assert.True((int)favoured["mp"]! < (int)plain["mp"]!);
        Assert.True((int)favoured["special_point"]! > (int)plain["special_point"]!);
    }

    /// <summary>
    /// A whole value such as 1 must still be written as 1.0, or whoever reads the snapshot would
    /// take it for an integer.
    /// </summary>
    [Fact]
    public void Real_numbers_stay_real() =>
        Assert.All((string[])["total_hate_inc_ratio", "total_hate_dec_ratio", "total_atb_adjust_ratio"], name =>
            Assert.Equal(JTokenType.Float, Unit(Begin(Shiori))[name]!.Type)
        );
}
