/*
 * Checks what an enemy does in its turns: its attack table, stances, silence, echo and the head
 * start of a new wave. `Enemy` builds a battle around one enemy whose table is made of `Row`s, and
 * `Turns` makes it act by calling `ai_attack` directly, without waiting for its clock. The outcome
 * is read from the instance's messages. Reading takes them away, so `Codes` returns just the
 * actions since it was last called.
 */
namespace BattleServer.Tests;

public class EnemyTurnTests
{
    [Fact]
    public void An_enemy_goes_through_its_attack_table_as_its_hp_fall()
    {
        // The first action "c" is used once, ahead of the table. Then the row for 100 percent goes
        // round: a, b, a.
        var instance = Enemy(new { first_action_ability_code = "c", ais = new[] { Row(100, "a", "b"), Row(50, "b") } });
        var enemy = instance.battle.enemy_units[0];

        Assert.Equal(["c", "a", "b", "a"], Turns(instance, 4));
        // Without a threshold in between the drawn row goes on.
        enemy.real_hp = 600;
        Assert.Equal(["b", "a"], Turns(instance, 2));
        // 490 of 1000 hp is below the threshold of 50 percent, so the second row takes over, which
        // holds nothing but "b".
        enemy.real_hp = 490;
        Assert.Equal(["b", "b"], Turns(instance, 2));
    }

    /// <summary>
    /// In the first case the only row asks for 30 percent while the enemy is at full hp, so no row
    /// applies; in the second the row applies but is empty. Either way the clock must be set to
    /// 5000 anew, or the enemy would be due for ever.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(100)]
    public void An_enemy_whose_table_has_nothing_to_do_spends_its_turn(int hp_ratio)
    {
        var instance = Enemy(new { ais = new[] { Row(hp_ratio) } });

        Assert.Empty(Turns(instance, 1));

        Assert.Equal(5000, instance.battle.enemy_units[0].until_next_turn_msec);
    }

    [Fact]
    public void A_silenced_enemy_passes_its_spells_over_without_spending_its_turn()
    {
        var instance = Enemy(new { ais = new[] { Row(100, "spell", "a") } });
        var enemy = instance.battle.enemy_units[0];
        enemy.silence_timer = new();

        Assert.Empty(Turns(instance, 1));
        // A negative clock keeps the turn due. The place in the table has moved on nevertheless,
        // so the next call reaches "a" instead of meeting the spell again.
        Assert.Equal(-1, enemy.until_next_turn_msec);
        Assert.Equal(["a"], Turns(instance, 1));
    }

    /// <summary>
    /// The stance withstands 300 points: 200 + 150 goes beyond that and breaks it, while 200 + 100
    /// uses it up exactly.
    /// </summary>
    [Theory]
    [InlineData(-200, -150, true)]
    // What is used up to the last point still holds.
    [InlineData(-200, -100, false)]
    public void Enough_damage_breaks_a_stance(int first_hit, int second_hit, bool breaks)
    {
        var instance = Enemy(new { ais = new[] { Row(100, "charge") } });
        var battle = instance.battle;
        var (enemy, unit) = ((EnemyUnit)battle.enemy_units[0], battle.player_units[0]);

        enemy.ai_attack();
        Assert.Equal(("CHARGE", 300), Stance(instance.Infos("prepare_stance").Single()));
        enemy.damageProc([first_hit], new Effect(), unit);
        enemy.damageProc([second_hit], new Effect(), unit);
        // Damage that reaches the hp without `damageProc` does not count against the stance;
        // otherwise this single point would break the one that is used up to 300.
        enemy.hp_modify([-1], unit);
        Assert.Equal(breaks, enemy.broken);
        Assert.Equal(breaks ? 1 : 0, instance.Infos("prevent_stance").Count(info => info["break_flg"].Truth));
        // Each hit keeps its number, also the one that broke the stance.
        Assert.Equal(
            [first_hit, second_hit],
            enemy.pop_effect_infos().Where(effect => effect.Object.Has("hp_value")).Select(effect => effect["hp_value"][0].Int)
        );

        // The stance lasts the 8 seconds of `recast_sec`, after which its ability strikes. A
        // broken one no longer strikes; `do_broken_action` uses its `break_ability_code` "a"
        // instead.
        battle.timer.update(8000);
        Assert.Equal(breaks ? [] : ["charge"], Codes(instance));
        if (breaks)
        {
            enemy.do_broken_action();
            Assert.Equal(["a"], Codes(instance));
        }
        // Both ways must leave the stance fully cleared, or the remains would weigh on the next
        // one.
        Assert.Equal((false, null, 0), (enemy.broken, enemy.stance_timer, enemy.stance_break_hp));
        Assert.Null(enemy.use_active_ability);
    }

    [Fact]
    public void A_stance_that_ends_early_does_not_strike()
    {
        // Clearing the stance has to cancel the strike that is already scheduled, not just the
        // display: the timer runs past the 8 seconds and nothing may come.
        var instance = Enemy(new { ais = new[] { Row(100, "charge") } });
        var enemy = (EnemyUnit)instance.battle.enemy_units[0];

        enemy.ai_attack();
        enemy.clear_stance_timer();
        instance.battle.timer.update(8000);

        Assert.Empty(Codes(instance));
        Assert.Null(enemy.use_active_ability);
    }

    [Fact]
    public void A_stance_is_seen_to_end_though_its_ability_reaches_nobody()
    {
        var instance = Enemy(new { ais = new[] { Row(100, "pray") } });
        var enemy = (EnemyUnit)instance.battle.enemy_units[0];
        // The fog keeps the prayer from reaching anybody. The client must still be told that the
        // stance is over, with `break_flg` false because nobody broke it.
        enemy.fog_timer = new() { value = 100 };

        enemy.ai_attack();
        instance.battle.timer.update(8000);

        Assert.False(instance.Infos("prevent_stance").Single()["break_flg"].Truth);
    }

    [Fact]
    public void An_echo_repeats_the_attack()
    {
        var instance = Enemy(new { ais = new[] { Row(100, "a") } });
        instance.battle.enemy_units[0].echo_cast_timer = new();

        Assert.Equal(["a", "a"], Turns(instance, 1));
    }

    /// <summary>
    /// With a `per_msec` of 5000 the wait starts from 1000, and a draw of 0.9 shortens it by 0.9 *
    /// 500 = 450 to 550. With 3000 it starts from -1000, already due, and the draw changes nothing.
    /// The check allows 1 ms either way for rounding.
    /// </summary>
    [Theory]
    [InlineData(5000, 0f, 1000)]
    [InlineData(5000, 0.9f, 550)]
    // One so fast that its turn has come already gets no head start.
    [InlineData(3000, 0.9f, -1000)]
    public void A_wave_enters_with_a_random_head_start(int per_msec, float drawn, int until_next_turn_msec)
    {
        var instance = new SnapshotBuilder().Wave(new { }).Wave(new { per_msec }).Start(new FixedRandom(drawn));
        var enemy = instance.battle.enemy_groups[1].enemy_units[0];

        enemy.gush(1);

        Assert.InRange(enemy.until_next_turn_msec, until_next_turn_msec - 1, until_next_turn_msec + 1);
        Assert.Equal((true, 11), (enemy.active, instance.Infos("gush_enemy").Single()["battle_index"].Int));
    }

    /// <summary>
    /// Codes used in the tables must be among the abilities registered here, and "charge" relies on
    /// "a" for its broken action. The player's unit has 100,000 hp so that it outlives the blows of
    /// several turns.
    /// </summary>
    static Instance Enemy(object enemy) =>
        new SnapshotBuilder()
            .Ability("a", null, Hit)
            .Ability("b", null, Hit)
            .Ability("c", null, Hit)
            .Ability("spell", new { silence_flg = true }, Hit)
            .Ability(
                "charge",
                new
                {
                    stance_name = "CHARGE",
                    break_hp = 300,
                    recast_sec = 8,
                    break_ability_code = "a",
                },
                Hit
            )
            .Ability("pray", new { stance_name = "PRAYER", recast_sec = 8 }, new { kind = 3, target_kind = 4 })
            .Unit(new { max_hp = 100_000 })
            .Wave(enemy)
            .Start();

    static object Hit => new { kind = 1, target_kind = 11 };

    /// <summary>
    /// The parameter names become the keys of the enemy's data, so renaming one here would change
    /// what the battle reads.
    /// </summary>
    static object Row(int hp_ratio, params string[] attack_indexes) =>
        new
        {
            hp_ratio,
            ratio = 1,
            attack_indexes,
        };

    static List<string?> Turns(Instance instance, int count)
    {
        for (var turn = 0; turn < count; turn++)
            ((EnemyUnit)instance.battle.enemy_units[0]).ai_attack();
        return Codes(instance);
    }

    static List<string?> Codes(Instance instance) => [.. instance.Infos("action").Select(action => action["action"]["code"].Text)];

    static (string?, int) Stance(Document info) => (info["name"].Text, info["break_hp"].Int);
}
