using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class MessageTests
{
    [Fact]
    public void An_action_names_each_target_once_with_its_effects()
    {
        var battle = new SnapshotBuilder().Start().battle;
        var (unit, enemy) = (battle.player_units[0], battle.enemy_units[0]);
        unit.battle_message_id = 7;
        enemy.hp_value = [-30, -30];
        enemy.set_effect_info(new Effect { critical = true, hp_type = Unit.VALUE_TYPE.damage });

        var message = Action.generate(unit, "attack", [enemy, enemy])!;

        Assert.Equal("action", message["info_type"].Text);
        var info = message["info"].Object;
        Assert.Equal(7, info["battle_message_id"].Int);
        Assert.Equal(1, info["targets"].List.Count);
        var effect = info["targets"][0]["effect_infos"][0].Object;
        Assert.Equal((-30, true), (effect["hp_value"][1].Int, effect["critical"].Truth));
        Assert.False(effect.Has("mp_value"));
        Assert.Equal(0, enemy.pop_effect_infos().Count);
        Assert.False(message.Has("enemy_player_actions"));
        Assert.Equal(-1, unit.battle_message_id);
    }

    [Fact]
    public void A_status_is_remembered_until_its_end()
    {
        var unit = new SnapshotBuilder().Start().battle.player_units[0];

        unit.publish_buff(BUFF_KINDS.speed, start: true, buff: true, value: 20, ability_code: "haste");
        var buff = unit.info()["buffs"][0];
        Assert.Equal((8, true, 20), (buff["kind"].Int, buff["start"].Truth, buff["value"].Int));

        unit.publish_buff(BUFF_KINDS.speed, start: false, buff: true, ability_code: "haste");
        Assert.Equal(0, unit.info()["buffs"].List.Count);
    }

    [Fact]
    public void Records_of_one_moment_are_numbered()
    {
        var unit = new SnapshotBuilder().Start().battle.player_units[0];

        Assert.Equal([0, 1], new[] { unit.info(), unit.info() }.Select(info => info["info_unixTime_serial"].Int));
    }
}
