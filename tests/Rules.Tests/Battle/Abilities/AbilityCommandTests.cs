/*
 * Checks how an order to use an ability is taken, aimed or refused. Start builds a battle in a
 * known state and Command an order that fits it, so a test changes only what it is about. Orders
 * enter at three depths: AbilityCommandSetter.apply returns the ordered unit or null,
 * battle.set_ability_command also sets off a special skill, and battle.instance.listen returns the
 * answer that names a refusal. AssertUntouched reads the marks that Start leaves on the units.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class AbilityCommandTests
{
    /// <summary>
    /// The player's units are numbered 101 and 102. Against them stand three enemies, 1 to 3, or in
    /// a duel a rival's team whose first unit, 201, has the same four abilities.
    /// </summary>
    static Battle Start(bool duel = false)
    {
        var fighter = new { active_ability_codes = new[] { "slash", "heal", "burst", "poison" } };
        var builder = new SnapshotBuilder()
            .Ability("slash", new { silence_flg = true }, new { kind = 1, target_kind = 11 })
            .Ability("heal", null, new { kind = 3, target_kind = 1 })
            .Ability("burst", null, new { kind = 2009, target_kind = 19 })
            .Ability("poison", null, new { kind = 12, target_kind = 11 })
            .Unit(fighter)
            .Unit();
        var battle = (duel ? builder.Rival(fighter).Rival() : builder.Wave(new { }, new { }, new { })).Start().battle;
        // Neither the first nor the last enemy, so an order that ends at 2 got there through this
        // setting.
        battle.players[0].auto_target_battle_index = 2;
        // No unit has the number 7. Where it is still there afterwards, no order has set a target.
        foreach (var unit in battle.player_units)
            unit.target_battle_index = 7;
        return battle;
    }

    static JObject Command(object? fields = null)
    {
        var command = JObject.FromObject(
            new
            {
                command_type = "ability",
                player_id = 1,
                player_unit = true,
                battle_index = 101,
                ability_code = "slash",
                battle_message_id = 5,
            }
        );
        // Merge skips null values by default, so a field can't be emptied through here; a test
        // that needs a null sets it on the finished command.
        command.Merge(JObject.FromObject(fields ?? new { }));
        return command;
    }

    /// <summary>
    /// An accepted order would replace all four: the ability, "auto" by "ability", the 7 by a real
    /// target and -1 by the command's message number, 5.
    /// </summary>
    static void AssertUntouched(PartyUnit unit) =>
        Assert.Equal(
            (null, "auto", 7, -1),
            (unit.use_active_ability, unit.battle_command, unit.target_battle_index, unit.battle_message_id)
        );

    /// <summary>
    /// Without an index, "slash" goes to the automatic target 2 and "heal" to the wounded 102. An
    /// index in the command wins over both: enemy_index 3 gives 3, and target_index 101 lets the
    /// healer heal himself although 102 needs it more.
    /// </summary>
    [Theory]
    [InlineData("enemy", "slash", null, null, 2)]
    [InlineData("enemy", "slash", null, 3, 3)]
    [InlineData("player", "heal", null, null, 102)]
    [InlineData("player", "heal", 101, null, 101)]
    public void An_order_aims_where_it_says_or_where_it_is_best(
        string side,
        string ability_code,
        int? target_index,
        int? enemy_index,
        int target
    )
    {
        var battle = Start();
        battle.player_units[1].real_hp = 500;
        var command = Command(new { ability_code });
        if (target_index != null)
            command["target_index"] = target_index;
        if (enemy_index != null)
            command["enemy_index"] = enemy_index;

        var unit = new AbilityCommandSetter(battle, command, side).apply();

        Assert.Same(battle.player_units[0], unit);
        Assert.Equal(
            (ability_code, "ability", target, 5),
            (unit!.use_active_ability?.code, unit.battle_command, unit.target_battle_index, unit.battle_message_id)
        );
    }

    [Fact]
    public void Without_the_automatic_target_the_best_enemy_is_struck()
    {
        var battle = Start();
        // This is enemy 2, the automatic target. With it gone the choice is between 1, unhurt, and
        // 3, which has 10 hit points left; the weaker one is expected.
        battle.enemy_units[1].real_hp = 0;
        battle.enemy_units[2].real_hp = 10;

        Assert.Equal(3, new AbilityCommandSetter(battle, Command(new { ability_code = "poison" }), "enemy").apply()!.target_battle_index);
    }

    [Fact]
    public void A_special_skill_that_strikes_at_random_comes_at_once()
    {
        var battle = new SnapshotBuilder()
            .Ability("gust", new { special = true }, new { kind = 2009, target_kind = 19 }, new { kind = 8, target_kind = 3 })
            .Unit(new { special_ability_codes = new[] { "gust" } })
            .Wave(new { }, new { })
            .Start()
            .battle;
        battle.players[0].special_point = 1000;

        // No time passes between the order and the checks, so the damage and the suspended battle
        // must come from this call itself.
        battle.set_ability_command(Command(new { ability_code = "gust" }), "enemy");

        // The draw isn't fixed here, so either enemy may be the one that was hit.
        Assert.Contains(battle.enemy_units, static enemy => enemy.real_hp < enemy.max_hp);
        Assert.True(battle.special_ability_manager.is_suspend_battle);
    }

    [Fact]
    public void Units_of_the_rival_take_orders_too()
    {
        var battle = Start(duel: true);
        // Seen from unit 201 the enemies are the player's units, which is why enemy_index is 102
        // here.
        var command = Command(
            new
            {
                player_unit = false,
                battle_index = 201,
                enemy_index = 102,
            }
        );

        Assert.Equal(102, new AbilityCommandSetter(battle, command, "enemy").apply()?.target_battle_index);
    }

    /// <summary>
    /// Each row spoils one field of a valid order. The type counts as well as the value: 101.0 is
    /// refused though it equals 101, as are "1" for an index and 1 for a flag. 103 is one past the
    /// last unit, and 5,000,000,000 doesn't fit an int; it must lead to a refusal, not to an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("player_unit", null)]
    [InlineData("player_unit", 1)]
    [InlineData("player_id", 2)]
    [InlineData("player_id", null)]
    [InlineData("battle_index", 103)]
    [InlineData("battle_index", 101.0)]
    [InlineData("battle_index", 5_000_000_000)]
    [InlineData("enemy_index", "1")]
    [InlineData("ability_code", "")]
    [InlineData("ability_code", "unknown")]
    [InlineData("ability_code", 1)]
    [InlineData("battle_message_id", true)]
    public void A_malformed_order_or_one_from_another_player_changes_nothing(string key, object? value)
    {
        var battle = Start();
        var command = Command();
        // Assigning null keeps the key with a JSON null as its value, so this tests an empty
        // field, not a missing one.
        command[key] = value == null ? null : new JValue(value);

        Assert.Null(new AbilityCommandSetter(battle, command, "enemy").apply());
        AssertUntouched(battle.player_units[0]);
    }

    [Theory]
    [InlineData("AlreadyWaiting")]
    [InlineData("BerserkerStatus")]
    [InlineData("SilenceStatus")]
    [InlineData("AlreadyDead")]
    [InlineData("InvalidTarget")]
    [InlineData("InvalidTarget", -1)]
    [InlineData("InvalidTarget", null, BUFF_KINDS.stun)]
    [InlineData("InvalidTarget", null, BUFF_KINDS.invisible)]
    public void A_refused_order_names_the_reason_and_leaves_the_choice_as_it_was(
        string reason,
        int? enemy_index = null,
        BUFF_KINDS? status = null
    )
    {
        var battle = Start();
        var unit = battle.player_units[0];
        // Differs from the default "ability", so the answer can only name it by repeating the
        // command's own type.
        var command = Command(new { command_type = "ability_enemy" });
        if (enemy_index != null)
            command["enemy_index"] = enemy_index;
        // Brings about the state that leads to the reason. The row with enemy_index -1 matches no
        // case, as its command is already wrong.
        switch (reason)
        {
            case "AlreadyWaiting":
                unit.side.waiting_flag = true;
                break;
            case "BerserkerStatus":
                unit.berserker_timer = new();
                break;
            case "SilenceStatus":
                unit.silence_timer = new();
                break;
            case "AlreadyDead":
                unit.real_hp = 0;
                break;
            // Must come before the next case: the rows with a status have no enemy_index either
            // and would end up there.
            case "InvalidTarget" when status != null:
                unit.active_abilities[0].special = true;
                unit.stun_timer = status == BUFF_KINDS.stun ? new() : null;
                unit.jump = status == BUFF_KINDS.invisible;
                break;
            case "InvalidTarget" when enemy_index == null:
                // With every enemy inactive and no index given, there is nobody left to aim at.
                command["ability_code"] = "poison";
                foreach (var enemy in battle.enemy_groups[0].enemy_units)
                    enemy.inactive();
                break;
        }

        // Goes through the whole listener, since the reason is found in its answer. Exactly one
        // message may come back.
        var data = Assert.Single(battle.instance.listen(command, SnapshotBuilder.NOW))["data"].Object;

        Assert.Equal("failed", data["info_type"].Text);
        Assert.Equal(("ability_enemy", reason), (data["info"]["rejected_cmd"].Text, data["info"]["message"].Text));
        Assert.Equal(101, data["info"]["actor"]["id"].Int);
        AssertUntouched(unit);
    }
}
