/*
 * Checks how a TargetSelector decides whether an ability is worth using and whom it should go to.
 * Judge builds a battle and a selector for the caster's ability, Mark puts statuses straight into
 * unit fields without a cast, and the tests then call select or select_force. The answer comes in
 * two parts: the returned bool, and the target left in caster.target_battle_index, where allies
 * count from 101, enemies from 1, and 0 means that no single target was set. A selector sees the
 * present state of the battle, so one can be asked again after units have changed.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer.Tests;

public class TargetSelectorTests
{
    /// <summary>Three units of one party and a fourth of another, against three enemies. Unit 101 judges the ability.</summary>
    static (Battle battle, PlayerUnit caster, TargetSelector selector) Judge(
        ABILITY_KIND kind,
        TARGET_TYPE target_kind,
        int main_bonus = 0,
        ABILITY_KIND? second = null
    )
    {
        // With a second kind the ability has two effects; without one, only the effect under test.
        object[] effects =
        [
            new
            {
                kind,
                target_kind,
                main_bonus,
            },
            .. second == null ? Array.Empty<object>() : [new { kind = second }],
        ];
        // Nobody starts with "spell". It is defined here so that the tests on echo and silence can
        // hand it to a unit later.
        var battle = new SnapshotBuilder()
            .Ability("ability", null, effects)
            .Ability("spell", new { silence_flg = true, recast_sec = 10 }, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "ability" } })
            .Unit()
            .Unit()
            .Unit(new { party_index = 1 })
            .Wave(new { }, new { }, new { })
            .Start(new FixedRandom(0))
            .battle;
        // The caster is unit 101, in one party with 102 and 103; 104 stands in party 1 and shows
        // whether a choice reaches beyond the own party.
        var caster = battle.player_units[0];
        var ability = caster.active_abilities[0];
        return (battle, caster, new TargetSelector(battle, caster, ability.main_effect, ability));
    }

    /// <summary>Gives the unit the status that an ability of this kind brings.</summary>
    static void Mark(Unit unit, ABILITY_KIND kind)
    {
        // The same object may go into two lists below. The tests only need the lists to be filled,
        // so the value 1 has no further meaning.
        var stacked = new StackedStatus("ability", unit.battle.timer.add(60, true, null), 1);
        var status = new Status { value = 1 };
        // Each case writes the fields that make the selector take the status as present. Kinds
        // judged both as help and as harm, such as attack_damage, _double, offense and mind, fill
        // both sides at once, so one Mark serves both tests.
        switch (kind)
        {
            case ABILITY_KIND.speed:
                unit.speed_debuff_timers.Add(stacked);
                break;
            case ABILITY_KIND.attack_damage:
                unit.attack_damage_buff_timers.Add(stacked);
                unit.attack_damage_debuff_timers.Add(stacked);
                break;
            case ABILITY_KIND.defence_damage:
                unit.defence_damage_buff_timers.Add(stacked);
                break;
            case ABILITY_KIND.critical:
                unit.critical_debuff_timers.Add(stacked);
                break;
            case ABILITY_KIND._double:
                unit._double_buff_timers.Add(stacked);
                unit._double_debuff_timers.Add(stacked);
                break;
            case ABILITY_KIND.resist:
                unit.resist_debuff_timers.Add(stacked);
                break;
            // Fills the good side of resistance, which is why a test of resist below marks the
            // caster with anti_resist.
            case ABILITY_KIND.anti_resist:
                unit.resist_buff_timers.Add(stacked);
                break;
            case ABILITY_KIND.offense:
                // Offense is kept by element, here 10, and the bad side needs a negative value.
                unit.offense_buff_timers[10] = status;
                unit.offense_debuff_timers[10] = new() { value = -1 };
                break;
            case ABILITY_KIND.mind:
                unit.mind_buff_timer = unit.mind_debuff_timer = status;
                break;
            case ABILITY_KIND.anti_regene:
                unit.anti_hot_timer = status;
                break;
            case ABILITY_KIND.maximize:
                // Neither this kind nor skin is told by a timer: a ratio or some hp on the unit is
                // the sign.
                unit._maximized_ratio = 2;
                break;
            case ABILITY_KIND.skin:
                unit.skin_hp = 1;
                break;
            case ABILITY_KIND.poison or ABILITY_KIND.threshold_poison:
                unit.dot_timer = status;
                break;
            case ABILITY_KIND.stun or ABILITY_KIND.threshold_stun:
                unit.stun_timer = status;
                break;
            case ABILITY_KIND.silence or ABILITY_KIND.threshold_silence:
                unit.silence_timer = status;
                break;
            case ABILITY_KIND.protect:
                unit.protect_buff_timer = status;
                break;
            default:
                // Finds the field by the name of the kind, as counter gives counter_timer. It must
                // be a public field of that exact name; otherwise GetField returns null and the
                // test fails with a NullReferenceException at run time, since the compiler cannot
                // check the name.
                typeof(Unit).GetField($"{kind}_timer")!.SetValue(unit, status);
                break;
        }
    }

    /// <summary>
    /// Goes through the target kinds one by one with a fresh battle for each, because the marks of
    /// the step before would otherwise count. The main_bonus puts the kind on its helpful side.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.speed, 1)]
    [InlineData(ABILITY_KIND.attack_damage, 1)]
    [InlineData(ABILITY_KIND.defence_damage, 0)]
    [InlineData(ABILITY_KIND.critical, 0)]
    [InlineData(ABILITY_KIND._double, 1)]
    [InlineData(ABILITY_KIND.offense, 1)]
    [InlineData(ABILITY_KIND.mind, 1)]
    [InlineData(ABILITY_KIND.counter, 0)]
    [InlineData(ABILITY_KIND.physic_drain, 0)]
    [InlineData(ABILITY_KIND.protect, 0)]
    [InlineData(ABILITY_KIND.rebirth, 0)]
    [InlineData(ABILITY_KIND.cover, 0)]
    [InlineData(ABILITY_KIND.engage, 0)]
    [InlineData(ABILITY_KIND.parry, 0)]
    [InlineData(ABILITY_KIND.fast_recast, 0)]
    [InlineData(ABILITY_KIND.heal_all, 0)]
    [InlineData(ABILITY_KIND.anti_status_decline, 0)]
    [InlineData(ABILITY_KIND.fast_special, 0)]
    [InlineData(ABILITY_KIND.maximize, 0)]
    [InlineData(ABILITY_KIND.skin, 0)]
    public void A_good_status_is_worth_it_until_all_have_it(ABILITY_KIND kind, int main_bonus)
    {
        var (battle, caster, selector) = Judge(kind, TARGET_TYPE.ally_all, main_bonus);
        Assert.True(selector.select());
        // All but the caster get the status, and one unit without it is enough for select to
        // agree.
        foreach (var unit in battle.player_units.Skip(1))
            Mark(unit, kind);
        Assert.True(selector.select());
        Mark(caster, kind);
        Assert.False(selector.select());
        // select_force does not mind that everybody has the status already.
        Assert.True(selector.select_force());

        (battle, caster, selector) = Judge(kind, TARGET_TYPE.ally_party, main_bonus);
        // Unit 104 stays without the status, but it is of another party and must not count.
        foreach (var unit in battle.player_units.Take(3))
            Mark(unit, kind);
        Assert.False(selector.select());

        (_, caster, selector) = Judge(kind, TARGET_TYPE.ally_self, main_bonus);
        Assert.True(selector.select());
        Mark(caster, kind);
        Assert.False(selector.select());

        (_, _, selector) = Judge(kind, TARGET_TYPE.ally_one, main_bonus);
        Assert.True(selector.select());

        (_, _, selector) = Judge(kind, TARGET_TYPE.enemy_all, main_bonus);
        // Help is never meant for enemies, even when none of them has the status.
        Assert.False(selector.select());
    }

    /// <summary>
    /// The same idea turned round: here main_bonus puts the kind on its harmful side, and an ally
    /// is refused as a target.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.speed, 0)]
    [InlineData(ABILITY_KIND.attack_damage, 0)]
    [InlineData(ABILITY_KIND.defence_damage, 1)]
    [InlineData(ABILITY_KIND._double, 0)]
    [InlineData(ABILITY_KIND.offense, 0)]
    [InlineData(ABILITY_KIND.mind, 0)]
    [InlineData(ABILITY_KIND.resist, 0)]
    [InlineData(ABILITY_KIND.anti_resist, 0)]
    [InlineData(ABILITY_KIND.anti_regene, 0)]
    [InlineData(ABILITY_KIND.fog, 0)]
    [InlineData(ABILITY_KIND.poison, 0)]
    [InlineData(ABILITY_KIND.threshold_poison, 0)]
    [InlineData(ABILITY_KIND.stun, 0)]
    [InlineData(ABILITY_KIND.threshold_stun, 0)]
    [InlineData(ABILITY_KIND.silence, 0)]
    [InlineData(ABILITY_KIND.threshold_silence, 0)]
    public void A_bad_status_goes_to_an_enemy_without_it(ABILITY_KIND kind, int main_bonus)
    {
        var (battle, caster, selector) = Judge(kind, TARGET_TYPE.enemy_one, main_bonus);
        // Enemies 1 and 3 are marked, so 2 is the only sensible target.
        foreach (var enemy in battle.enemy_units.Where(enemy => enemy.battle_index != 2))
            Mark(enemy, kind);
        Assert.True(selector.select());
        Assert.Equal(2, caster.target_battle_index);

        // Index 1 is the enemy with battle_index 2, the last one without the status. Now select
        // gives up, while select_force still finds a target.
        Mark(battle.enemy_units[1], kind);
        Assert.False(selector.select());
        Assert.True(selector.select_force());

        (_, _, selector) = Judge(kind, TARGET_TYPE.ally_one, main_bonus);
        Assert.False(selector.select());
    }

    /// <summary>
    /// Enemy 2 has the least hp and would be chosen, as poison shows. Its anti_status_decline makes
    /// speed and resist pass on to enemy 3, the next weakest.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.speed, 3)]
    [InlineData(ABILITY_KIND.resist, 3)]
    [InlineData(ABILITY_KIND.poison, 2)]
    public void A_guard_keeps_off_what_lowers_values_and_nothing_else(ABILITY_KIND kind, int target)
    {
        var (battle, caster, selector) = Judge(kind, TARGET_TYPE.enemy_all);
        battle.enemy_units[1].real_hp = 10;
        battle.enemy_units[2].real_hp = 20;
        Mark(battle.enemy_units[1], ABILITY_KIND.anti_status_decline);

        Assert.True(selector.select_force());
        Assert.Equal(target, caster.target_battle_index);
    }

    /// <summary>A kind without a line in <see cref="TargetSelector.select"/> is used by nobody who decides for himself, and nothing else tells.</summary>
    [Fact]
    public void Only_these_kinds_are_never_chosen_for_comrades_in_need()
    {
        // The order matters: the list is compared item by item with Enum.GetValues, which sorts by
        // number. A new kind that the selector never picks has to be entered at its place by
        // value.
        ABILITY_KIND[] never =
        [
            ABILITY_KIND.berserker,
            ABILITY_KIND.taunt, // answers an enemy's hate
            ABILITY_KIND.revive,
            ABILITY_KIND.prevent_stance, // answers an enemy's stance
            ABILITY_KIND.dispel,
            ABILITY_KIND.collapse,
            ABILITY_KIND.mp_damage,
            ABILITY_KIND.stack_buff,
            ABILITY_KIND.switch_ability_mode,
        ];

        Assert.Equal(
            never,
            Enum.GetValues<ABILITY_KIND>().Where(static kind => !Enum.GetValues<TARGET_TYPE>().Any(target => IsChosen(kind, target)))
        );

        // Tries both signs, because the sign of main_bonus decides whether many kinds help or
        // harm.
        static bool IsChosen(ABILITY_KIND kind, TARGET_TYPE target) =>
            Helps(kind, target, main_bonus: -1) || Helps(kind, target, main_bonus: 1);

        // Makes the need as great as possible: everyone is at 1 hp, without mp and poisoned, and
        // the last unit has fallen so that resurrection finds somebody. Using select_force keeps a
        // status already present from hiding a kind.
        static bool Helps(ABILITY_KIND kind, TARGET_TYPE target, int main_bonus)
        {
            var (battle, _, selector) = Judge(kind, target, main_bonus);
            foreach (var unit in battle.player_units)
                (unit.real_hp, unit.real_mp, unit.dot_timer) = (1, 0, new());
            battle.player_units[^1].real_hp = 0;
            return selector.select_force();
        }
    }

    /// <summary>
    /// For a single target select does not refuse when all have the status, unlike for a party or
    /// for all; it falls back to the caster, 101.
    /// </summary>
    [Fact]
    public void A_buff_for_one_prefers_those_without_it()
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.counter, TARGET_TYPE.ally_one);
        caster.counter_timer = battle.player_units[1].counter_timer = new();
        Assert.True(selector.select());
        Assert.Equal(103, caster.target_battle_index);

        foreach (var unit in battle.player_units)
            unit.counter_timer = new();
        Assert.True(selector.select());
        Assert.Equal(101, caster.target_battle_index);
    }

    /// <summary>
    /// Full hp is 1000. Heals start at 700 and regene at 750, so 710 and 760 are just too healthy.
    /// For a group one wounded member is enough, and the target stays 0; all_ally_heal instead
    /// names the weakest, 104 at 600 before 102 at 700.
    /// </summary>
    [Theory]
    // Nobody has lost enough.
    [InlineData(ABILITY_KIND.heal, TARGET_TYPE.ally_one, 710, 1000, false, 0)]
    [InlineData(ABILITY_KIND.heal, TARGET_TYPE.ally_party, 710, 100, false, 0)]
    [InlineData(ABILITY_KIND.heal, TARGET_TYPE.ally_self, 100, 1000, false, 0)]
    [InlineData(ABILITY_KIND.all_ally_heal, TARGET_TYPE.ally_all, 710, 1000, false, 0)]
    [InlineData(ABILITY_KIND.regene, TARGET_TYPE.ally_one, 760, 100, false, 0)]
    // 102 is of the own party, 104 is not.
    [InlineData(ABILITY_KIND.heal, TARGET_TYPE.ally_one, 700, 100, true, 102)]
    [InlineData(ABILITY_KIND.heal, TARGET_TYPE.ally_party, 700, 1000, true, 0)]
    [InlineData(ABILITY_KIND.heal, TARGET_TYPE.ally_all, 1000, 700, true, 0)]
    [InlineData(ABILITY_KIND.sometimes_party_heal, TARGET_TYPE.ally_one, 700, 1000, true, 102)]
    [InlineData(ABILITY_KIND.all_ally_heal, TARGET_TYPE.ally_all, 700, 600, true, 104)]
    [InlineData(ABILITY_KIND.regene, TARGET_TYPE.ally_one, 750, 100, true, 102)]
    [InlineData(ABILITY_KIND.regene, TARGET_TYPE.ally_all, 1000, 750, true, 0)]
    // Nobody is ill: they heal.
    [InlineData(ABILITY_KIND.detoxify, TARGET_TYPE.ally_one, 700, 100, true, 102)]
    [InlineData(ABILITY_KIND.cure, TARGET_TYPE.ally_one, 710, 100, false, 0)]
    public void Healing_is_for_those_who_have_lost_enough(
        ABILITY_KIND kind,
        TARGET_TYPE target_kind,
        int hp_of_102,
        int hp_of_104,
        bool expected,
        int target
    )
    {
        // Only 102 and 104 are hurt. The caster stays at full hp, so ally_self is refused however
        // badly the others fare.
        var (battle, caster, selector) = Judge(kind, target_kind);
        battle.player_units[1].real_hp = hp_of_102;
        battle.player_units[3].real_hp = hp_of_104;

        // The target is read before select_force runs, as that call may set another one. Forced,
        // the heal is accepted in every row, even where nobody has lost enough.
        Assert.Equal(expected, selector.select());
        Assert.Equal(target, caster.target_battle_index);
        Assert.True(selector.select_force());
    }

    /// <summary>
    /// Each kind has its own limit: refresh for one takes 102 at 800 but refuses the party,
    /// mp_averaging refuses at 510 and agrees at 500, and mp_heal agrees even when 102 has all its
    /// mp. Enemies are refused even with 102 at 0.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.refresh, TARGET_TYPE.ally_one, 800, true, 102)]
    [InlineData(ABILITY_KIND.refresh, TARGET_TYPE.ally_party, 800, false, 0)]
    [InlineData(ABILITY_KIND.refresh, TARGET_TYPE.ally_self, 800, false, 0)]
    [InlineData(ABILITY_KIND.mp_averaging, TARGET_TYPE.ally_party, 510, false, 0)]
    [InlineData(ABILITY_KIND.mp_averaging, TARGET_TYPE.ally_party, 500, true, 0)]
    [InlineData(ABILITY_KIND.mp_heal, TARGET_TYPE.ally_one, 990, true, 102)]
    [InlineData(ABILITY_KIND.mp_heal, TARGET_TYPE.ally_all, 1000, true, 0)]
    [InlineData(ABILITY_KIND.mp_heal, TARGET_TYPE.ally_self, 1000, true, 101)]
    [InlineData(ABILITY_KIND.mp_heal, TARGET_TYPE.enemy_one, 0, false, 0)]
    [InlineData(ABILITY_KIND.refresh, TARGET_TYPE.enemy_one, 0, false, 0)]
    public void Mp_go_to_those_who_lack_them(ABILITY_KIND kind, TARGET_TYPE target_kind, int mp_of_102, bool expected, int target)
    {
        var (battle, caster, selector) = Judge(kind, target_kind);
        battle.player_units[1].real_mp = mp_of_102;

        Assert.Equal(expected, selector.select());
        Assert.Equal(target, caster.target_battle_index);
    }

    /// <summary>
    /// Unit 103 is ill but at full hp, so only the ailment can bring it the cure. Detoxify answers
    /// poison and not stun. A cure for a party or for all sets the caster, 101, as target, not the
    /// one who is ill.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.detoxify, TARGET_TYPE.ally_one, ABILITY_KIND.stun, 0)]
    [InlineData(ABILITY_KIND.detoxify, TARGET_TYPE.ally_one, ABILITY_KIND.poison, 103)]
    [InlineData(ABILITY_KIND.cure, TARGET_TYPE.ally_one, ABILITY_KIND.stun, 103)]
    [InlineData(ABILITY_KIND.cure, TARGET_TYPE.ally_party, ABILITY_KIND.stun, 101)]
    [InlineData(ABILITY_KIND.cure, TARGET_TYPE.ally_all, ABILITY_KIND.stun, 101)]
    [InlineData(ABILITY_KIND.condition_recovery, TARGET_TYPE.ally_one, ABILITY_KIND.silence, 103)]
    [InlineData(ABILITY_KIND.condition_recovery, TARGET_TYPE.enemy_one, ABILITY_KIND.silence, 0)]
    public void A_cure_goes_to_the_ill_whatever_their_hp(ABILITY_KIND kind, TARGET_TYPE target_kind, ABILITY_KIND ailment, int target)
    {
        var (battle, caster, selector) = Judge(kind, target_kind);
        Mark(battle.player_units[2], ailment);

        // A target of 0 in the row stands for a refusal, so the expected answer is taken from it.
        Assert.Equal(target != 0, selector.select());
        Assert.Equal(target, caster.target_battle_index);
    }

    /// <summary>
    /// A pure attack is always worth it, but one joined with a heal, in either order, or a drain
    /// waits until the caster is below 1000; a single lost point is enough. Dispel and
    /// prevent_stance are refused even though an enemy is aimed at.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.attack, null, 1000, true)]
    [InlineData(ABILITY_KIND.jump, null, 1000, true)]
    [InlineData(ABILITY_KIND.critical_attack, null, 1000, true)]
    [InlineData(ABILITY_KIND.random_attack, null, 1000, true)]
    [InlineData(ABILITY_KIND.attack, ABILITY_KIND.heal, 1000, false)]
    [InlineData(ABILITY_KIND.attack, ABILITY_KIND.heal, 999, true)]
    [InlineData(ABILITY_KIND.heal, ABILITY_KIND.attack, 1000, false)]
    [InlineData(ABILITY_KIND.drain, null, 1000, false)]
    [InlineData(ABILITY_KIND.drain, null, 999, true)]
    [InlineData(ABILITY_KIND.attack_all, null, 1000, true)]
    [InlineData(ABILITY_KIND.immediate_recast, null, 1000, true)]
    [InlineData(ABILITY_KIND.dispel, null, 1000, false)]
    [InlineData(ABILITY_KIND.prevent_stance, null, 1000, false)]
    public void An_attack_that_heals_waits_for_a_wound(ABILITY_KIND kind, ABILITY_KIND? second, int hp, bool expected)
    {
        var (_, caster, selector) = Judge(kind, TARGET_TYPE.enemy_one, second: second);
        caster.real_hp = hp;
        // Set beforehand to show that select leaves the chosen enemy alone, whether it agrees or
        // not.
        caster.target_battle_index = 3;

        Assert.Equal(expected, selector.select());
        Assert.Equal(3, caster.target_battle_index);
    }

    /// <summary>
    /// The sparing way to give mp: one ally must be down to 700 and a party to 500, where plain
    /// select already agrees at 990. A null target means a refusal, while 0 means that the group is
    /// served without a single target.
    /// </summary>
    [Theory]
    [InlineData(TARGET_TYPE.ally_one, 700, 102)]
    [InlineData(TARGET_TYPE.ally_one, 710, null)]
    [InlineData(TARGET_TYPE.ally_party, 500, 0)]
    [InlineData(TARGET_TYPE.ally_party, 510, null)]
    [InlineData(TARGET_TYPE.ally_all, 510, null)]
    [InlineData(TARGET_TYPE.ally_self, 100, null)]
    public void Mp_can_be_kept_for_those_who_need_them(TARGET_TYPE target_kind, int mp_of_102, int? target)
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.mp_heal, target_kind);
        battle.player_units[1].real_mp = mp_of_102;

        Assert.Equal(target != null, selector.select_for_mp_heal(force: false));
        Assert.Equal(target ?? 0, caster.target_battle_index);
    }

    /// <summary>
    /// The caster is the only one wounded and is poisoned too. Leaving out the poisoned therefore
    /// leaves nobody, while the same call without that argument agrees.
    /// </summary>
    [Theory]
    [InlineData(TARGET_TYPE.ally_one)]
    [InlineData(TARGET_TYPE.ally_party)]
    [InlineData(TARGET_TYPE.ally_all)]
    [InlineData(TARGET_TYPE.ally_self)]
    public void Regeneration_can_be_kept_from_the_poisoned(TARGET_TYPE target_kind)
    {
        var (_, caster, selector) = Judge(ABILITY_KIND.regene, target_kind);
        caster.real_hp = 100;
        Mark(caster, ABILITY_KIND.poison);

        Assert.False(selector.select_for_hot(75, 100, 1, by_hp: true, with_poisoned: false));
        Assert.True(selector.select_for_hot(75, 100, 1, by_hp: true));
    }

    [Fact]
    public void A_target_can_be_set_in_further_ways()
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.heal, TARGET_TYPE.ally_one);
        // A new list, but of the battle's own units, so hp set through it changes the battle. The
        // first of them is the caster.
        List<Unit> units = [.. battle.player_units];
        units[0].real_hp = 900;
        units[3].real_hp = 10;

        // 102 and 103 are level at full hp, and the tie goes to 103.
        Assert.True(selector.set_target_real_hp_highest(units));
        Assert.Equal(103, caster.target_battle_index);
        // The caster stands second in the list and is still taken first; when he is missing, the
        // other unit is.
        Assert.True(selector.set_target_prior_self([units[1], caster]));
        Assert.Equal(101, caster.target_battle_index);
        Assert.True(selector.set_target_prior_self([units[1]]));
        Assert.Equal(102, caster.target_battle_index);
        // Here the caster is only the last resort: alone he is chosen, beside 103 he is passed
        // over.
        Assert.True(selector.set_target_prior_others([caster]));
        Assert.Equal(101, caster.target_battle_index);
        Assert.True(selector.set_target_prior_others([caster, units[2]]));
        Assert.Equal(103, caster.target_battle_index);
        // An empty list is the one case in which nobody can be drawn.
        Assert.False(selector.set_target_random([]));
        // Whoever was drawn is a target, whatever his number.
        units[1].battle_index = 0;
        Assert.True(selector.set_target_random([units[1]]));
        Assert.Equal(0, caster.target_battle_index);
    }

    /// <summary>
    /// The caster has 50 hate with every enemy. Unit 102 has 60 with enemy 2 and 40 with the
    /// others, so one enemy still prefers somebody else and the taunt is worth it.
    /// </summary>
    [Fact]
    public void A_taunt_is_worth_it_until_all_enemies_hate_the_caster()
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.taunt, TARGET_TYPE.enemy_all);
        foreach (EnemyUnit enemy in battle.enemy_units)
        {
            enemy.hate_fix(caster, 50);
            enemy.hate_fix(battle.player_units[1], enemy.battle_index == 2 ? 60 : 40);
        }
        Assert.True(selector.select());
        Assert.Equal(101, caster.target_battle_index);

        // 70 lifts the caster above the 60 of unit 102, so all three enemies hate him most.
        // Forced, the selector points to 102 instead.
        battle.enemy_units[1].hate_fix(caster, 70);
        Assert.False(selector.select());
        Assert.True(selector.select_force());
        Assert.Equal(102, caster.target_battle_index);
    }

    /// <summary>
    /// The effect names no element. Enemy 2 differs on element 10 and enemy 3 only on element 11;
    /// the choice of 2 shows that the mine is judged by element 10.
    /// </summary>
    [Fact]
    public void A_mine_lies_where_its_element_hurts_most()
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.mine, TARGET_TYPE.enemy_one);
        battle.enemy_units[1].total_resistance_attr10 = 900;
        battle.enemy_units[2].total_resistance_attr11 = 100;

        Assert.True(selector.select());
        Assert.Equal(2, caster.target_battle_index);
    }

    /// <summary>
    /// Enemy 2 alone has a stance running. Without any stance the same kind is refused, as a row of
    /// the attack test shows.
    /// </summary>
    [Fact]
    public void A_stance_is_prevented_where_there_is_one()
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.prevent_stance, TARGET_TYPE.enemy_one);
        ((EnemyUnit)battle.enemy_units[1]).stance_timer = battle.timer.add(60, false, null);

        Assert.True(selector.select());
        Assert.Equal(2, caster.target_battle_index);
    }

    /// <summary>
    /// With nobody fallen there is nothing to do. Then 102 and 104 fall and 104 is chosen, so being
    /// of another party does not shut a unit out.
    /// </summary>
    [Fact]
    public void The_strongest_of_the_fallen_rises_first()
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.resurrection, TARGET_TYPE.ally_dead);
        Assert.False(selector.select());

        battle.player_units[1].real_hp = battle.player_units[3].real_hp = 0;
        Assert.True(selector.select());
        Assert.Equal(104, caster.target_battle_index);
    }

    /// <summary>
    /// Though aimed at the party, these kinds look at the caster alone: he is the target, and once
    /// he has the status select refuses, while 102 and 103 still go without.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.resist, -1)]
    [InlineData(ABILITY_KIND.hp_burst, 0)]
    public void Some_statuses_the_unit_keeps_for_itself(ABILITY_KIND kind, int main_bonus)
    {
        var (battle, caster, selector) = Judge(kind, TARGET_TYPE.ally_party, main_bonus);
        Assert.True(selector.select());
        Assert.Equal(101, caster.target_battle_index);

        // Both statuses are set for both rows, so the test need not tell the kinds apart.
        caster.hp_burst_buff_timer = new();
        Mark(caster, ABILITY_KIND.anti_resist);
        Assert.False(selector.select());
    }

    /// <summary>
    /// Only 102 has a spell, so its waiting time alone decides. About two seconds is the limit:
    /// 2001 ms still passes and 2100 does not.
    /// </summary>
    [Theory]
    [InlineData(TARGET_TYPE.ally_one, 102)]
    [InlineData(TARGET_TYPE.ally_party, 0)]
    [InlineData(TARGET_TYPE.ally_all, 0)]
    public void An_echo_is_for_those_whose_attack_is_nearly_ready(TARGET_TYPE target_kind, int target)
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.echo_cast, target_kind);
        var ally = battle.player_units[1];
        ally.active_abilities = [new ActiveAbility(ally, "spell", 0)];
        ally.active_abilities[0].until_recast_msec = 2001;
        Assert.True(selector.select());

        ally.active_abilities[0].until_recast_msec = 2100;
        // The call before may have set a target. Clearing it makes sure that the one checked below
        // comes from the last select.
        caster.target_battle_index = 0;
        Assert.False(selector.select());

        ally.active_abilities[0].until_recast_msec = 2000;
        Assert.True(selector.select());
        Assert.Equal(target, caster.target_battle_index);

        // An ally who already has the echo needs no second one, and no other ally has a spell to
        // repeat.
        Mark(ally, ABILITY_KIND.echo_cast);
        Assert.False(selector.select());
    }

    /// <summary>
    /// While no enemy knows a spell, 3 is taken. Once enemy 2 gets one that has silence_flg set,
    /// the choice moves to it.
    /// </summary>
    [Fact]
    public void Silence_strikes_the_one_who_knows_a_spell()
    {
        var (battle, caster, selector) = Judge(ABILITY_KIND.silence, TARGET_TYPE.enemy_all);
        Assert.True(selector.select());
        Assert.Equal(3, caster.target_battle_index);

        battle.enemy_units[1].active_abilities = [new ActiveAbility(battle.enemy_units[1], "spell", 0)];
        Assert.True(selector.select());
        Assert.Equal(2, caster.target_battle_index);
    }

    /// <summary>
    /// The caster lacks the status, which would be reason enough to use it; the full points of his
    /// side alone make select refuse.
    /// </summary>
    [Fact]
    public void Faster_special_points_are_of_no_use_when_they_are_full()
    {
        var (_, caster, selector) = Judge(ABILITY_KIND.fast_special, TARGET_TYPE.ally_self);
        caster.side.special_point = MAX_FC_POINT;

        Assert.False(selector.select());
    }
}
