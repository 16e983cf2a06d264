/*
 * Checks what a battle holds right after it is built from a snapshot, before any step is run. The
 * tests describe waves, units, rivals, abilities and passives with SnapshotBuilder, call Start and
 * look at the indexes, links and clocks that were worked out. The last tests expect Start itself
 * to throw when the snapshot does not fit.
 */
namespace BattleServer.Tests;

public class LoadingTests
{
    [Fact]
    public void Waves_are_numbered_through_and_later_ones_wait_off_the_field()
    {
        var battle = new SnapshotBuilder().Wave(new { }, new { }).Wave(new { attribute_barrier_hp = 50 }).Start().battle;

        Assert.False(battle.is_pvp);
        // Indexes of the second wave start at 11, not at 3, so an index also tells the wave.
        Assert.Equal([1, 2, 11], battle.enemy_groups.SelectMany(group => group.enemy_units).Select(unit => unit.battle_index));
        Assert.Equal([1, 2], battle.enemy_groups[0].enemy_units.Select(unit => unit.pos));
        Assert.False(battle.enemy_groups[1].enemy_units[0].active);
        Assert.Equal(50, battle.enemy_groups[1].enemy_units[0].real_barrier_hp);
    }

    [Fact]
    public void Logs_name_an_enemy_by_its_number_and_its_row()
    {
        var battle = new SnapshotBuilder().Wave(new { code = "imp", name = "小鬼" }).Start().battle;

        Assert.Equal("EnemyUnit: battle_index:1, code:#imp, #小鬼", ((EnemyUnit)battle.enemy_units[0]).name_id);
    }

    [Fact]
    public void Units_get_their_abilities_forms_chains_and_passives()
    {
        // Slash leads to cut and cut back to slash, a ring that loading must follow without going
        // round forever.
        var attack = new { kind = 1, target_kind = 11 };
        var unit = new SnapshotBuilder()
            .Ability(
                "slash",
                new
                {
                    special_ability_code = "great_slash",
                    next_active_ability_code = "cut",
                    next_change_count = 2,
                },
                attack
            )
            .Ability("great_slash", new { special = true }, attack)
            .Ability("cut", new { next_active_ability_code = "slash", next_change_count = 1 }, attack)
            .Passive("own", null, new { kind = 1 })
            .Passive("weapon", null, new { kind = 2 })
            .Unit(
                new
                {
                    real_hp = 300,
                    total_hate_inc_ratio = 500f,
                    active_ability_codes = new[] { "slash" },
                    passive_ability_code = "own",
                    weapon_passive_ability_codes = new[] { "weapon" },
                }
            )
            .Start()
            .battle.player_units[0];

        // The hate ratio is 1 + 500 / 1000 = 1.5. The mp was not given and starts at 1000.
        Assert.Equal((300, 1000, 101, 1.5f), (unit.real_hp, unit.real_mp, unit.battle_index, unit.hate_ratio));
        var slash = unit.active_abilities[0];
        // The special form must point back to the very same ability object, not to an equal copy.
        Assert.Same(slash, slash.active_ability_for_special!.switched_special_ability);
        Assert.Equal(["cut", "slash"], unit.next_active_abilities.Keys);
        // The unit's own passive comes before those of its weapon.
        Assert.Equal(["own", "weapon"], unit.passive_abilities.Select(passive => passive.code));
    }

    [Fact]
    public void A_special_form_can_turn_back_into_its_ability()
    {
        var attack = new { kind = 1, target_kind = 11 };
        var unit = new SnapshotBuilder()
            .Ability("slash", new { special_ability_code = "storm" }, attack)
            .Ability("storm", new { next_active_ability_code = "slash", next_change_count = 1 }, attack)
            .Unit(new { active_ability_codes = new[] { "slash" } })
            .Start()
            .battle.player_units[0];

        // Slash names no successor itself; the entry comes from its special form, so loading has
        // to follow the chains of special forms too.
        Assert.Equal(["slash"], unit.next_active_abilities.Keys);
    }

    [Fact]
    public void First_recast_is_shortened_by_chance_and_by_the_head_start()
    {
        var unit = new SnapshotBuilder()
            .Ability("slow", new { charge_type = 1, recast_sec = 20 }, new { kind = 1, target_kind = 11 })
            .Unit(new { total_atb_adjust_ratio = 10f, active_ability_codes = new[] { "slow" } })
            .Start(new FixedRandom(0))
            .battle.player_units[0];

        // With the draw fixed at 0, the adjustment of 10 percent turns 20 seconds into 18. The
        // next recast takes the full 20 again, so 5 seconds fill 25 percent of it.
        Assert.Equal(18_000, unit.active_abilities[0].until_recast_msec);
        unit.active_abilities[0].next_recast(false);
        unit.update_turn(5000);
        Assert.Equal(25, unit.active_abilities[0].recast_ratio);
    }

    [Fact]
    public void Rivals_make_the_battle_a_duel()
    {
        var battle = new SnapshotBuilder()
            .Rival(new { passive_ability_code = "own" })
            .Passive("own", null, new { kind = 1 })
            .Start()
            .battle;

        Assert.True(battle.is_pvp);
        var rival = battle.pvprival_units.Single();
        // Rivals stand on side 2 and count from 201, where the player's units count from 101.
        Assert.Equal(("02", 2, 201), (rival.weapon_kind_code, rival.side.id, rival.battle_index));
        // A rival's passive is held in passive_ability alone; its list stays empty, unlike that of
        // a player's unit.
        Assert.NotNull(rival.passive_ability);
        Assert.Empty(rival.passive_abilities);
    }

    [Fact]
    public void Every_battle_lists_its_waves_a_duel_an_empty_list()
    {
        // Text stands here where a list belongs. Even a duel, which needs no waves, must give a
        // list, and the exception names the field.
        var builder = new SnapshotBuilder().Rival().Battle(new { enemy_group_codes = "" });

        Assert.Contains("enemy_group_codes", Assert.Throws<SnapshotException>(() => builder.Start()).Message);
    }

    [Fact]
    public void A_missing_record_is_named()
    {
        // The unit refers to an ability that the snapshot does not define; the message must carry
        // the missing code so that the record can be found.
        var builder = new SnapshotBuilder().Unit(new { active_ability_codes = new[] { "nowhere" } });

        Assert.Contains("nowhere", Assert.Throws<SnapshotException>(() => builder.Start()).Message);
    }
}
