/*
 * Checks what a unit does when its turn comes and how long it waits for the next one. The tests
 * set commands, timers and flags straight on a started battle, call init_speed or attack, and read
 * the outcome from the enemy's hp and until_next_turn_msec. A plain attack takes 100 of an enemy's
 * 1000 hp, so 900 means that one was struck.
 */
using static BattleServer.PartyUnit;

namespace BattleServer.Tests;

public class UnitTurnTests
{
    /// <summary>
    /// The wait is 6000 ms less 30 for each point of agility above 100: 120 gives 6000 - 20 * 30 =
    /// 5400 ms. At 1000 the sum would be negative, and the floor of half a second holds instead.
    /// </summary>
    [Theory]
    [InlineData(100, 6)]
    [InlineData(120, 5.4f)]
    [InlineData(250, 1.5f)]
    [InlineData(1000, 0.5f)]
    public void Agility_shortens_the_turns_but_each_takes_some_time(int agility, float seconds)
    {
        var battle = new SnapshotBuilder().Unit(new { total_agility = agility }).Rival().Start().battle;
        (battle.base_speed_msec, battle.base_agility, battle.diff_agility_msec) = (6000, 100, 30);
        var unit = battle.player_units[0];

        // The speed settings were changed after the battle started, so the durations have to be
        // worked out again before they are read.
        unit.init_speed();

        Assert.Equal((seconds, seconds, seconds), (unit.action_per_sec, unit.status_action_per_sec, unit.base_action_per_sec));
    }

    [Theory]
    [InlineData(UNIT_BATTLE_CMD.auto, false, true)]
    [InlineData(UNIT_BATTLE_CMD.auto, true, false)]
    [InlineData(UNIT_BATTLE_CMD.attack, true, true)]
    [InlineData(UNIT_BATTLE_CMD.ability, true, false)]
    public void A_unit_steered_by_hand_waits_for_a_command(string command, bool manual, bool attacks)
    {
        var battle = new SnapshotBuilder().Wave(new { }, new { }).Start().battle;
        var unit = battle.player_units[0];
        // The side's target and the unit's own differ on purpose: the blow lands on 2, so the
        // side's choice prevails.
        unit.side.auto_target_battle_index = 2;
        (unit.battle_command, unit.manual, unit.target_battle_index) = (command, manual, 1);

        unit.attack();

        Assert.Equal(UNIT_BATTLE_CMD.auto, unit.battle_command);
        Assert.Equal(attacks ? 900 : 1000, battle.find_enemy_unit(2)!.real_hp);
        // A turn without an attack leaves -1, no wait being set, while an attack starts a wait of
        // 5000 ms. The command falls back to auto in either case.
        Assert.Equal(attacks ? 5000 : -1, unit.until_next_turn_msec);
    }

    /// <summary>
    /// The ability hits five times as hard as a plain attack, so 500 hp left means it was used and
    /// 900 means a plain attack. An explicit attack command wins even where the AI is allowed.
    /// </summary>
    [Theory]
    [InlineData(true, UNIT_BATTLE_CMD.auto, 500)]
    [InlineData(false, UNIT_BATTLE_CMD.auto, 900)]
    [InlineData(true, UNIT_BATTLE_CMD.attack, 900)]
    public void Abilities_are_used_unasked_only_where_the_player_allows_it(bool use_ai, string command, int hp_left)
    {
        var battle = new SnapshotBuilder()
            .Ability(
                "blow",
                null,
                new
                {
                    kind = 1,
                    target_kind = 11,
                    damage_ratio = 5f,
                }
            )
            .Unit(new { active_ability_codes = new[] { "blow" } })
            .Start(new FixedRandom(0))
            .battle;
        var unit = battle.player_units[0];
        unit.ai = new Ai(unit);
        unit.side.use_ai = use_ai;
        unit.battle_command = command;

        unit.attack();

        Assert.Equal(hp_left, battle.enemy_units[0].real_hp);
    }

    [Fact]
    public void A_stunned_unit_drops_its_command_and_a_berserk_one_attacks_whatever_it_was_told()
    {
        var battle = new SnapshotBuilder().Unit().Unit().Start().battle;
        var (stunned, berserk) = (battle.player_units[0], battle.player_units[1]);
        // An empty timer is enough to put the status on, as its presence is what counts.
        stunned.stun_timer = new();
        stunned.battle_command = UNIT_BATTLE_CMD.attack;
        (berserk.berserker_timer, berserk.manual) = (new(), true);

        // The stunned unit has to go first: the enemy's untouched 1000 hp proves that it did
        // nothing, and the later 900 then belongs to the berserk unit alone.
        stunned.attack();
        Assert.Equal((UNIT_BATTLE_CMD.auto, 1000), (stunned.battle_command, battle.enemy_units[0].real_hp));
        berserk.attack();
        Assert.Equal(900, battle.enemy_units[0].real_hp);
    }

    [Fact]
    public void Without_anyone_to_strike_the_turn_is_spent()
    {
        var battle = new SnapshotBuilder().Rival().Start().battle;
        var (unit, rival) = (battle.player_units[0], battle.pvprival_units[0]);
        // With both at zero hp neither side has a living opponent, yet each attack call still
        // starts the 5000 ms wait.
        unit.real_hp = rival.real_hp = 0;

        unit.attack();
        rival.attack();

        Assert.Equal((5000, 5000), (unit.until_next_turn_msec, rival.until_next_turn_msec));
    }
}
