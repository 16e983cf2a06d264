/*
 * Turns events of a battle into messages, each a type name with a body. Most factories build their
 * body from a unit's current info and hand it to message, which adds the special points of the
 * unit's battle; what concerns no unit goes through message_of_nobody instead. Nothing is sent
 * here: the caller gets the message and publishes it, and null stands for nothing to tell. Two
 * factories also change the unit: generate uses up its battle_message_id, and generate_buff
 * updates its buff_memories.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>Builds the messages that tell every client what happens.</summary>
public static class Action
{
    /// <summary>A unit attacks or uses an ability: <paramref name="action"/> is "attack" or "ability".</summary>
    public static MessageData? generate(
        Unit actor,
        string action,
        IReadOnlyList<Unit> targets,
        string name = "",
        string code = "",
        ActiveAbility? ability = null,
        bool stance = false,
        string? next_ability_code = null,
        int passive_recast_ratio = 0
    )
    {
        // Without targets there is no message, and the actor keeps its battle_message_id, as the
        // reset below is not reached.
        if (targets.Count == 0)
            return null;
        // An immediate recast changes the targets' abilities, so only then are these told along
        // with the targets.
        var shows_recast = ability != null && ability.effects.Exists(static effect => effect.kind == ABILITY_KIND.immediate_recast);
        var struck = new DocumentList(targets.Count);
        for (var i = 0; i < targets.Count; i++)
        {
            // A unit hit several times is listed once, at its first place: targets A, B, A give A,
            // B. The list's capacity is thus an upper bound.
            if (is_first(targets, i))
                struck.Add(targets[i].info(with_abilities: shows_recast, with_effects: true));
        }
        // The optional parts depend on the ability: without one, magic_flg is false, and the
        // special chain is told only for a special ability.
        var info = new ActionInfo(
            actor.battle_message_id,
            action,
            name,
            code,
            stance,
            ability?.magic_flg ?? false,
            struck,
            actor.info(with_abilities: true),
            actor.battle.action_end_battle,
            next_ability_code,
            passive_recast_ratio,
            ability is { special: true } ? actor.battle.special_chain.info() : null
        );
        // The id serves one message. It is cleared after info has taken it, so a later action
        // tells -1 unless the id is set again.
        actor.battle_message_id = -1;
        return message(actor, "action", info);
    }

    public static MessageData generate_failed(Unit unit, string rejected_cmd, string message_text) =>
        message(
            unit,
            "failed",
            new Entries(3)
            {
                { "rejected_cmd", rejected_cmd },
                { "message", message_text },
                { "actor", unit.info(with_abilities: true) },
            }
        );

    /// <summary>Whom each of the enemies hates most; none without enemies.</summary>
    public static MessageData? sync_hate(IReadOnlyList<Unit> enemy_units)
    {
        // The check also protects the last line, which takes the battle from the first enemy.
        if (enemy_units.Count == 0)
            return null;
        var hates = new DocumentList(enemy_units.Count);
        foreach (var unit in enemy_units)
            hates.Add(new Entries(2) { { "battle_index", unit.battle_index }, { "hate_unit_id", unit.hate_unit_id } });
        return message(enemy_units[0], "sync_hate", hates);
    }

    public static MessageData generate_stance_prepare(Unit unit, string name, int break_hp) =>
        message(
            unit,
            "prepare_stance",
            new Entries(3)
            {
                { "battle_index", unit.battle_index },
                { "name", name },
                { "break_hp", break_hp },
            }
        );

    public static MessageData generate_prevent_stance(Unit unit, bool break_flg) =>
        message(unit, "prevent_stance", new Entries(2) { { "battle_index", unit.battle_index }, { "break_flg", break_flg } });

    public static MessageData generate_hot(Unit unit, int value, string ability_code = "")
    {
        var info = change(unit, value);
        // The key is left out altogether when no ability is behind the healing.
        if (ability_code.Length > 0)
            info.Add("ability_code", ability_code);
        return message(unit, "hot", info);
    }

    public static MessageData generate_mp_hot(Unit unit, int value) => message(unit, "mphot", change(unit, value));

    public static MessageData generate_dot(Unit unit, int value) => message(unit, "dot", change(unit, value));

    public static MessageData generate_hp_burst(Unit unit, int value, string ability_name)
    {
        var info = change(unit, value);
        info.Add("ability_name", ability_name);
        return message(unit, "hp_burst", info);
    }

    /// <summary>An ability makes the unit collapse. Nothing sends it: the status tells of itself.</summary>
    public static MessageData generate_collapse(Unit unit, string ability_name) =>
        message(unit, "collapse", new Entries(2) { { "ability_name", ability_name }, { "actor", unit.info(with_abilities: true) } });

    /// <summary>A timed status starts or ends. The unit remembers those that run.</summary>
    public static MessageData generate_buff(Unit unit, BUFF_KINDS kind, bool finish, bool debuff, int attr, int value, string ability_code)
    {
        // The parameters say finish and debuff, while the message says start and buff, so both are
        // inverted: a debuff that ends is told as start false, buff false. The unit is told
        // without its buffs, since this notice is itself kept among them.
        var info = new BuffInfo(kind, !finish, !debuff, attr, value, ability_code, unit.info(without_buffs: true));
        // The key leaves out the value, so a status that starts again with another value replaces
        // its notice. To be forgotten, a status must end with the same kind, debuff, attr and
        // ability_code that it started with.
        var status = new BuffMemories.Key(kind, !debuff, attr, ability_code);
        if (finish)
            unit.buff_memories.Forget(status);
        else
            unit.buff_memories.Remember(status, info);
        return message(unit, "buff_notify", info);
    }

    /// <summary>The barrier of an enemy breaks. Nothing sends it: the enemy's record tells what is left of it.</summary>
    public static MessageData generate_breaking_ability_barrier(Unit target) =>
        message(target, "breaking_ability_barrier", new Entries(1) { { "battle_index", target.battle_index } });

    public static MessageData generate_jump(Unit unit) => message(unit, "jump_start", unit.info(without_buffs: true));

    public static MessageData generate_gush_enemy(Unit unit) => message(unit, "gush_enemy", unit.info(with_abilities: true));

    /// <summary>
    /// A tutorial win sets both won and is_tutorial_won, a plain win only the first; any other
    /// result leaves both false.
    /// </summary>
    public static MessageData generate_battle_result(Battle.RESULT result, int last_attack_actor_battle_index) =>
        message_of_nobody(
            "battle_result",
            new Entries(3)
            {
                { "won", result is Battle.RESULT.player_won or Battle.RESULT.tutorial_won },
                { "last_attack_actor_battle_index", last_attack_actor_battle_index },
                { "is_tutorial_won", result == Battle.RESULT.tutorial_won },
            }
        );

    /// <summary>A text that clients show to their players. Nothing sends it.</summary>
    public static MessageData generate_battle_message(string message_text) =>
        message_of_nobody("battle_message", new Entries(1) { { "message", message_text } });

    /// <summary>A party has left the field, or come back.</summary>
    public static MessageData generate_change_mode(IReadOnlyList<Player> players)
    {
        // The list follows the order of the given players, with one entry for each.
        var parties = new DocumentList(players.Count);
        foreach (var player in players)
            parties.Add(player.info());
        return message_of_nobody("change_mode", parties);
    }

    /// <summary>Each message tells the special points of both sides, so that the clients' gauges follow every action.</summary>
    static InfoData message(Unit unit, string info_type, DocumentValue info)
    {
        var battle = unit.battle;
        // The rivals' points are null unless players fight each other.
        return new InfoData(info_type, info, battle.player_points.info(), battle.is_pvp ? battle.rival_points.info() : null);
    }

    /// <summary>What is about no unit leaves the gauges as they are.</summary>
    static InfoData message_of_nobody(string info_type, DocumentValue info) => new(info_type, info, player_actions: new DocumentList(0));

    /// <summary>
    /// Room is made for three entries though only two are set, as generate_hot and
    /// generate_hp_burst may add one more.
    /// </summary>
    static Entries change(Unit unit, int value) => new(3) { { "value", value }, { "actor", unit.info(with_abilities: true) } };

    /// <summary>
    /// Whether the unit at this place has not appeared before it. Place 0 is always a first one, as
    /// the loop does not run.
    /// </summary>
    static bool is_first(IReadOnlyList<Unit> units, int place)
    {
        for (var i = 0; i < place; i++)
        {
            if (units[i] == units[place])
                return false;
        }
        return true;
    }
}
