/*
 * Checks what the effects of one ability do to their targets: their order, misses, widened
 * targets, and what becomes of the fallen. The tests call cast_ability directly and so leave out
 * the turn and its costs. It returns the units reached, effect by effect, with repeats, and most
 * assertions compare that list. FixedRandom(0) replaces the dice, so that chances and random
 * choices come out the same on each run.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class CastingTests
{
    /// <summary>
    /// These are the raw numbers that the snapshot expects for kind and target_kind. As constants
    /// they can also stand in the InlineData attributes.
    /// </summary>
    const int ATTACK = 1;
    const int HEAL = 3;
    const int ALLY_SELF = 4;
    const int ENEMY_ALL = 13;

    /// <summary>
    /// The two revivals are defined last but move to the front, keeping their own order of 10
    /// before 20. The second cast checks that sorting again changes nothing and that revive_hp
    /// doesn't add up from cast to cast.
    /// </summary>
    [Fact]
    public void Revivals_are_cast_first_and_stay_first()
    {
        var battle = Start(
            [new { }],
            Effect(ATTACK, ENEMY_ALL),
            Effect(HEAL, ALLY_SELF),
            Effect(21, ALLY_SELF, main_bonus: 10),
            Effect(21, ALLY_SELF, main_bonus: 20)
        );

        Cast(battle);
        Cast(battle);

        var effects = battle.player_units[0].active_abilities[0].effects;
        Assert.Equal([(21, 10), (21, 20), (1, 0), (3, 0)], effects.Select(effect => ((int)effect.kind, effect.main_bonus)));
        Assert.Equal(300, battle.player_units[0].revive_hp);
    }

    [Fact]
    public void The_next_effect_strikes_who_is_left_and_a_drain_leaves_its_caster_out()
    {
        // The enemy with 50 hp falls to the drain, so the stun reaches only the other one. The
        // drain also lists its caster, as the one who gains hp; the stun that follows must not
        // take that entry for a target.
        var battle = Start([new { max_hp = 50 }, new { }], Effect(4, ENEMY_ALL), Effect(14, ENEMY_ALL));
        var (unit, enemies) = (battle.player_units[0], battle.enemy_units);

        Assert.Equal([enemies[0], enemies[1], unit, enemies[1]], Cast(battle));
        Assert.Equal((true, false), (enemies[1].stunned, unit.stunned));
    }

    [Fact]
    public void An_ability_ends_when_all_its_targets_have_fallen()
    {
        // Both enemies fall to the first effect. The heal behind it would find its target, the
        // caster, but is no longer reached, so his hp stay at 500.
        var battle = Start([new { max_hp = 50 }, new { max_hp = 100 }], Effect(ATTACK, ENEMY_ALL), Effect(HEAL, ALLY_SELF));
        battle.player_units[0].real_hp = 500;

        Assert.Equal(battle.enemy_units, Cast(battle));
        Assert.Equal(500, battle.player_units[0].real_hp);
    }

    [Theory]
    [InlineData(ATTACK, 1, 1)]
    [InlineData(2009, 3, 1)]
    [InlineData(14, 0, 0)]
    public void A_miss_shows_on_the_targets_of_attacks_alone(int kind, int reached, int shown)
    {
        var battle = Start([new { }], Effect(kind, ENEMY_ALL));
        var (unit, enemy) = (battle.player_units[0], battle.enemy_units[0]);
        // A fog of 1 is enough, since the roll of 0 lies below it. A missed attack still counts
        // its targets, the random one once per hit, but shows one miss. A missed stun reaches
        // nobody and shows nothing.
        unit.fog_timer = new() { value = 1 };
        unit.active_abilities[0].attack_count = 3;

        Assert.Equal(reached, Cast(battle).Count);

        var effects = enemy.pop_effect_infos();
        Assert.Equal((shown, 1000, false), (effects.Count, enemy.real_hp, enemy.stunned));
        // This also passes for the stun, whose list is empty.
        Assert.All(effects, effect => Assert.True(effect["miss"].Truth));
    }

    /// <summary>
    /// The sign that hurts depends on the kind: a speed of -20 lowers the unit, while
    /// defence_damage does so at 20. A stun isn't a decline and gets through despite its negative
    /// bonus.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.speed, -20, true)]
    [InlineData(ABILITY_KIND.speed, 20, false)]
    [InlineData(ABILITY_KIND.defence_damage, 20, true)]
    [InlineData(ABILITY_KIND.defence_damage, -20, false)]
    [InlineData(ABILITY_KIND.stun, -20, false)]
    public void Protection_against_decline_stops_what_lowers_the_unit(ABILITY_KIND kind, int main_bonus, bool stopped)
    {
        var battle = Start([new { }, new { }], Effect((int)kind, ENEMY_ALL, main_bonus));
        var enemies = battle.enemy_units;
        enemies[0].anti_status_decline_timer = new();

        // Both enemies are returned as reached, even the protected one; only the missing effect
        // info tells that nothing took hold. The second enemy has no protection and serves as the
        // comparison.
        Assert.Equal(enemies, Cast(battle));
        Assert.Equal((stopped ? 0 : 1, 1), (enemies[0].pop_effect_infos().Count, enemies[1].pop_effect_infos().Count));
    }

    [Fact]
    public void A_random_attack_spreads_its_hits_over_the_opponents()
    {
        var battle = Start([new { }, new { }], Effect(2009, ENEMY_ALL));
        var (unit, enemies) = (battle.player_units[0], battle.enemy_units);
        unit.active_abilities[0].attack_count = 3;

        // A roll of 0 picks the first enemy each time, so its three hits of 200 add up to 600 and
        // the second enemy is untouched.
        Assert.Equal([enemies[0], enemies[0], enemies[0]], Cast(battle));
        Assert.Equal((400, 1000), (enemies[0].real_hp, enemies[1].real_hp));

        // A monster's opponents are the fighters.
        enemies[0].cast_ability(new ActiveAbility(enemies[0], "it", 0));
        Assert.Equal((800, 400), (unit.real_hp, enemies[0].real_hp));
    }

    [Fact]
    public void Statuses_of_the_caster_widen_attacks_and_heals_to_groups()
    {
        var battle = new SnapshotBuilder()
            .Ability("attack", null, Effect(ATTACK, 11))
            .Ability("stun", null, Effect(14, 11))
            .Ability("heal", null, Effect(HEAL, 1))
            .Unit(new { active_ability_codes = new[] { "attack", "stun", "heal" } })
            .Unit()
            .Wave(new { }, new { })
            .Start(new FixedRandom(0))
            .battle;
        var unit = battle.player_units[0];
        int[] Reached() => [.. unit.active_abilities.Select(ability => unit.cast_ability(ability).Count)];

        Assert.Equal([1, 1, 1], Reached());
        // One empty status serves both fields, as only their presence counts. The attack and the
        // heal then reach two units each, while the stun still reaches one, because it is neither.
        unit.attack_all_timer = unit.heal_all_timer = new();
        Assert.Equal([2, 1, 2], Reached());
    }

    /// <summary>
    /// Kind 59 heals its caster in any case, and the activation_ratio decides whether the others
    /// share it: at 1000 both units are healed, at 0 one. An ordinary heal ignores that chance.
    /// </summary>
    [Theory]
    [InlineData(1000, 59, 2)]
    [InlineData(0, 59, 1)]
    [InlineData(1000, HEAL, 1)]
    public void Some_heals_reach_the_whole_party_with_luck(int activation_ratio, int kind, int reached)
    {
        var effect = new
        {
            kind,
            target_kind = ALLY_SELF,
            activation_ratio,
            revision_attr = 5,
            revision_ratio = 1.5f,
        };
        var battle = new SnapshotBuilder()
            .Ability("it", null, effect)
            .Unit(
                new
                {
                    active_ability_codes = new[] { "it" },
                    real_hp = 500,
                    total_mind = 101,
                }
            )
            .Unit(new { real_hp = 500 })
            .Start(new FixedRandom(0))
            .battle;

        Assert.Equal(reached, Cast(battle).Count);
        // The caster's mind of 101 times 1.5 is 151.5, cut to 151, so 500 becomes 651. A party
        // member who is reached gains the same amount.
        Assert.Equal([651, reached > 1 ? 651 : 500], battle.player_units.Select(unit => unit.real_hp));
    }

    [Theory]
    [InlineData(4, ENEMY_ALL)]
    [InlineData(ATTACK, ENEMY_ALL)]
    public void A_monster_that_falls_to_a_counter_attack_stays_down(int kind, int target_kind)
    {
        var battle = Start([new { max_hp = 50 }], Effect(kind, target_kind), Effect(HEAL, ALLY_SELF));
        var enemy = (EnemyUnit)battle.enemy_units[0];
        // The counter kills the monster with its 50 hp in the middle of its own ability. Neither
        // the drain nor the heal that follows may lift it above 0 again, or the wave would never
        // count as dead.
        battle.player_units[0].counter_timer = new();

        enemy.cast_ability(new ActiveAbility(enemy, "it", 0));

        Assert.Equal((0, false), (enemy.real_hp, enemy.active));
        Assert.True(Battle.all_dead(battle.enemy_units));
    }

    [Theory]
    [InlineData(HEAL)]
    [InlineData(29)]
    public void Nothing_brings_a_fallen_monster_back(int kind)
    {
        const int ALLY_ALL_DEAD = 8;
        // The caster is a monster here, so the target kind means its own side. The fallen one is
        // found and returned as a target, yet the heal and the burst leave its hp at 0.
        var battle = Start([new { }, new { }], Effect(kind, ALLY_ALL_DEAD));
        var (caster, fallen) = (battle.enemy_units[0], battle.enemy_units[1]);
        fallen.hp_modify([-1000], battle.player_units[0]);

        Assert.Equal([fallen], caster.cast_ability(new ActiveAbility(caster, "it", 0)));
        Assert.Equal(0, fallen.real_hp);
    }

    static List<Unit> Cast(Battle battle) => battle.player_units[0].cast_ability(battle.player_units[0].active_abilities[0]);

    /// <summary>A unit whose ability "it" has these effects.</summary>
    static Battle Start(object[] wave, params object[] effects) =>
        new SnapshotBuilder()
            .Ability("it", null, effects)
            .Unit(new { active_ability_codes = new[] { "it" } })
            .Wave(wave)
            .Start(new FixedRandom(0))
            .battle;

    /// <summary>
    /// One shape serves the different kinds; drain_ratio, for instance, is there for the drain. The
    /// property names become the keys of the snapshot, so renaming a parameter would change the
    /// data.
    /// </summary>
    static object Effect(int kind, int target_kind, int main_bonus = 0) =>
        new
        {
            kind,
            target_kind,
            main_bonus,
            drain_ratio = 0.5f,
            revision_attr = 6,
            revision_ratio = 1f,
        };
}
