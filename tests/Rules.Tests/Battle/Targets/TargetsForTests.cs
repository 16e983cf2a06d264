/*
 * Checks whom TargetSelector.targets_for picks for a kind of target, on both sides of a duel and
 * for a monster facing players. The tests build a battle with SnapshotBuilder, then kill units,
 * lift them into the air or set their aim directly on the battle's objects before asking. Player
 * ids start at 101 and rival ids at 201, so Targets reduces them to id % 100 and one expected list
 * serves both sides of a duel.
 */
using static BattleServer.target_const;

namespace BattleServer.Tests;

public class TargetsForTests
{
    /// <summary>
    /// Units 1 and 2 stay in the default party while 3 and 4 go to party 1, so a result of 1 and 3
    /// covers a side where 1 alone covers a party.
    /// </summary>
    static SnapshotBuilder TwoParties() => new SnapshotBuilder().Unit().Unit().Unit(new { party_index = 1 }).Unit(new { party_index = 1 });

    /// <summary>
    /// The remainder drops the hundreds that tell the sides apart: 103 and 203 both become 3. The
    /// assertions compare sequences, so the order of the targets counts too.
    /// </summary>
    static IEnumerable<int> Targets(Unit unit, TARGET_TYPE kind) =>
        TargetSelector.targets_for(unit, kind).Select(target => target.id % 100);

    /// <summary>
    /// Units 2 and 4 are dead here. An aim at 102 therefore finds nobody as ally_one but finds 2 as
    /// ally_dead. Both kinds of enemy party stay empty in a duel, although the opponents do have
    /// two parties.
    /// </summary>
    [Theory]
    [InlineData(TARGET_TYPE.ally_one, 101, new[] { 1 })]
    [InlineData(TARGET_TYPE.ally_one, 102, new int[0])]
    [InlineData(TARGET_TYPE.ally_party, 0, new[] { 1 })]
    [InlineData(TARGET_TYPE.ally_all, 0, new[] { 1, 3 })]
    [InlineData(TARGET_TYPE.ally_self, 0, new[] { 1 })]
    [InlineData(TARGET_TYPE.ally_dead, 102, new[] { 2 })]
    [InlineData(TARGET_TYPE.ally_party_dead, 0, new[] { 2 })]
    [InlineData(TARGET_TYPE.ally_all_dead, 0, new[] { 2, 4 })]
    [InlineData(TARGET_TYPE.enemy_party, 0, new int[0])]
    [InlineData(TARGET_TYPE.enemy_main_party, 0, new int[0])]
    [InlineData(TARGET_TYPE.NONE, 0, new int[0])]
    public void Both_sides_of_a_duel_find_their_own(TARGET_TYPE kind, int target, int[] expected)
    {
        var battle = TwoParties().Rival().Rival().Rival(new { party_index = 1 }).Rival(new { party_index = 1 }).Start().battle;
        foreach (var unit in new PartyUnit[] { battle.player_units[0], battle.pvprival_units[0] })
        {
            // Moves the aim to the unit's own side: 102 stays 102 for unit 101 and becomes 202 for
            // rival 201. Zero is left alone, because the shift would turn it into 100 for the
            // rival.
            unit.target_battle_index = target == 0 ? 0 : target + unit.id - 101;
            unit.side.units[1].real_hp = unit.side.units[3].real_hp = 0;

            Assert.Equal(expected, Targets(unit, kind));
        }
    }

    [Theory]
    [InlineData(TARGET_TYPE.enemy_one, new[] { 3 })]
    [InlineData(TARGET_TYPE.enemy_all, new[] { 1, 3 })]
    [InlineData(TARGET_TYPE.enemy_random, new[] { 3 })]
    public void Both_sides_of_a_duel_find_the_other(TARGET_TYPE kind, int[] expected)
    {
        // Once unit 2 is dead, 1 and 3 remain, and the fixed draw of 0.9 falls on the last of
        // them, which is why enemy_random expects 3.
        var battle = new SnapshotBuilder().Unit().Unit().Unit().Rival().Rival().Rival().Start(new FixedRandom(0.9f)).battle;
        battle.player_units[1].real_hp = battle.pvprival_units[1].real_hp = 0;
        battle.player_units[0].target_battle_index = 203;
        battle.pvprival_units[0].target_battle_index = 103;

        Assert.Equal(expected, Targets(battle.player_units[0], kind));
        Assert.Equal(expected, Targets(battle.pvprival_units[0], kind));
    }

    /// <summary>
    /// A monster has no party, so ally_party and ally_party_dead are empty. Its aim of 2 leads to
    /// the monster with id 1, and ally_dead follows that aim too, although the dead monster is 2.
    /// </summary>
    [Theory]
    [InlineData(TARGET_TYPE.ally_one, new[] { 1 })]
    [InlineData(TARGET_TYPE.ally_party, new int[0])]
    [InlineData(TARGET_TYPE.ally_all, new[] { 0, 1 })]
    [InlineData(TARGET_TYPE.ally_self, new[] { 0 })]
    [InlineData(TARGET_TYPE.ally_dead, new[] { 1 })]
    [InlineData(TARGET_TYPE.ally_party_dead, new int[0])]
    [InlineData(TARGET_TYPE.ally_all_dead, new[] { 2 })]
    [InlineData(TARGET_TYPE.enemy_party, new[] { 1 })]
    [InlineData(TARGET_TYPE.enemy_all, new[] { 1, 3, 4 })]
    [InlineData(TARGET_TYPE.enemy_main_party, new[] { 1 })]
    [InlineData(TARGET_TYPE.enemy_random, new[] { 1 })]
    public void A_monster_strikes_parties_and_has_none(TARGET_TYPE kind, int[] expected)
    {
        // A draw of 0 takes the first candidate, so enemy_random gives 1.
        var battle = TwoParties().Wave(new { }, new { }, new { }).Start(new FixedRandom(0)).battle;
        battle.enemy_units[2].real_hp = battle.player_units[1].real_hp = 0;
        battle.enemy_units[0].target_battle_index = 2;

        Assert.Equal(expected, Targets(battle.enemy_units[0], kind));
    }

    [Fact]
    public void An_aim_at_no_ally_is_mended_by_the_effect()
    {
        var battle = TwoParties()
            .Ability("heal", null, new { kind = 3, target_kind = 1 })
            .Unit(new { active_ability_codes = new[] { "heal" } })
            .Start()
            .battle;
        var unit = battle.player_units[4];
        // Index 1 belongs to no ally, since theirs run from 101 to 105. Given the effect as well,
        // the selector turns to the wounded ally, 102.
        unit.target_battle_index = 1;
        battle.player_units[1].real_hp = 900;

        var targets = TargetSelector.targets_for(unit, TARGET_TYPE.ally_one, unit.active_abilities[0].main_effect);

        Assert.Equal([102], targets.Select(target => target.id));
    }

    [Theory]
    [InlineData(TARGET_TYPE.enemy_one)]
    [InlineData(TARGET_TYPE.enemy_all)]
    [InlineData(TARGET_TYPE.enemy_random)]
    public void Neither_side_of_a_duel_reaches_who_is_in_the_air(TARGET_TYPE kind)
    {
        var battle = new SnapshotBuilder().Unit().Rival().Start().battle;
        var (unit, rival) = (battle.player_units[0], battle.pvprival_units[0]);
        (unit.target_battle_index, rival.target_battle_index) = (rival.id, unit.id);

        // Being in the air hides a unit from its opponent but does not stop it from aiming: the
        // rival finds nobody, while the unit still finds the rival.
        unit.jump = true;
        Assert.Empty(Targets(rival, kind));
        Assert.Equal([1], Targets(unit, kind));
        (unit.jump, rival.jump) = (false, true);
        Assert.Empty(Targets(unit, kind));
    }

    [Fact]
    public void Nobody_aims_at_a_unit_in_the_air()
    {
        var battle = TwoParties().Start().battle;
        // Unit 102 drops out of its own party's list as well as the monster's, so being in the air
        // shields it from friend and foe alike.
        battle.player_units[1].jump = true;

        Assert.Equal([1], Targets(battle.player_units[0], TARGET_TYPE.ally_party));
        Assert.Equal([1, 3, 4], Targets(battle.enemy_units[0], TARGET_TYPE.enemy_all));
        Assert.Equal([1], Targets(battle.enemy_units[0], TARGET_TYPE.enemy_main_party));
    }
}
