/*
 * Builds messages through the generators of Action and through unit.info(), then reads the
 * resulting documents back key by key. Each fact starts its own battle, so no state passes from
 * one to the next. Some values wait on the unit until a message takes them: effect infos and the
 * message id are set first and used up by generate. Published statuses, by contrast, stay in every
 * info until their end is published.
 */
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
        // Both losses belong to one effect. The enemy is also passed twice to generate, yet a
        // single target holding both values must come out.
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
        // Generating the message has emptied the enemy's effect infos, so a later message cannot
        // show the same blow again. The id 7 is likewise used up and goes back to -1.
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

        // The end finds its entry by the code haste and needs no value. The entry is dropped, not
        // kept with start set to false.
        unit.publish_buff(BUFF_KINDS.speed, start: false, buff: true, ability_code: "haste");
        Assert.Equal(0, unit.info()["buffs"].List.Count);
    }

    [Fact]
    public void Statuses_without_a_code_are_remembered_each_for_itself()
    {
        var unit = new SnapshotBuilder().Start().battle.player_units[0];

        unit.publish_buff(BUFF_KINDS.poison, start: true, buff: false);
        unit.publish_buff(BUFF_KINDS.stun, start: true, buff: false);
        unit.publish_buff(BUFF_KINDS.resist, start: true, buff: true, attr: 10);
        unit.publish_buff(BUFF_KINDS.resist, start: true, buff: false, attr: 10);
        unit.publish_buff(BUFF_KINDS.resist, start: true, buff: true, attr: 11);
        unit.publish_buff(BUFF_KINDS.stun, start: false, buff: false);

        // The three resists stand side by side because they differ in attr or in the buff flag.
        // Ending the stun removes the stun alone, so the 12 in front is the poison.
        Assert.Equal([12, 2, 2, 2], unit.info()["buffs"].List.Select(buff => buff["kind"].Int));
    }

    [Fact]
    public void Abilities_tell_what_they_cost_with_all_that_makes_them_cheaper()
    {
        var unit = new SnapshotBuilder()
            .Ability("skill", new { mp = 50 }, new { kind = 3 })
            .Ability("special", new { special = true, reduce_special_point = 500 }, new { kind = 3 })
            .Unit(new { active_ability_codes = new[] { "skill" }, special_ability_codes = new[] { "special" } })
            .Start()
            .battle.player_units[0];
        // The master says 50; the changed 40 must appear, so info reads the unit's own ability.
        unit.active_abilities[0].mp = 40;

        var info = unit.info(with_abilities: true);

        Assert.Equal(40, info["ability_info"][0]["mp"].Int);
        // The price is 1000 plus the 500 of reduce_special_point, which is added and not taken
        // off.
        Assert.Equal(1500, info["special_ability_info"][0]["special_point"].Int);
    }

    [Fact]
    public void What_is_about_a_unit_tells_the_special_points_and_a_word_to_all_leaves_them()
    {
        var battle = new SnapshotBuilder().Start().battle;
        var (unit, enemy) = (battle.player_units[0], battle.enemy_units[0]);

        var collapse = Action.generate_collapse(unit, "nightfall");
        Assert.Equal(("nightfall", 101), (collapse["info"]["ability_name"].Text, collapse["info"]["actor"]["battle_index"].Int));
        Assert.Equal(1, collapse["player_actions"].List.Count);
        Assert.Equal(enemy.battle_index, Action.generate_breaking_ability_barrier(enemy)["info"]["battle_index"].Int);

        var word = Action.generate_battle_message("灯りを落とします。");
        Assert.Equal("灯りを落とします。", word["info"]["message"].Text);
        // No unit is concerned here, so the list is present but empty.
        Assert.Equal(0, word["player_actions"].List.Count);
    }

    [Fact]
    public void Records_of_one_moment_are_numbered()
    {
        var unit = new SnapshotBuilder().Start().battle.player_units[0];

        // The battle's clock has not moved between the two, so the serial alone tells their order.
        Assert.Equal([0, 1], new[] { unit.info(), unit.info() }.Select(info => info["info_unixTime_serial"].Int));
    }
}
