/*
 * Turns the battle engine's JSON messages into typed records. Each reader lets JsonFields fill a
 * record first, then sets by hand the fields whose key, form or nesting needs its own treatment.
 * Units, buffs and effects are read through one another, and the action, player, tick and burst
 * readers build on ReadUnit. Optional values fall back to 0, false, null or an empty list, while
 * Needed and NeededList throw when a message can't be used without a value. ReadAction also
 * consults the ability master data, which must be loaded by then.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.BattleInfo;

/// <summary>Makes the records out of the engine's messages.</summary>
public static class InfoReader
{
    /// <summary>Times come as reals, as whole numbers or as texts; what is none of them is 0.</summary>
    public static double Time(JToken? value) =>
        value?.Type switch
        {
            JTokenType.Float or JTokenType.Integer => (double)value,
            JTokenType.String when double.TryParse((string?)value, CultureInfo.InvariantCulture, out double read) => read,
            _ => 0,
        };

    /// <summary>
    /// JSON that is not an object, null included, gets only the generic read; the steps below need
    /// its fields.
    /// </summary>
    public static Unit ReadUnit(JToken? json)
    {
        var unit = JsonFields.Read<Unit>(json);
        if (json is not JObject fields)
            return unit;
        unit.unixTime = Time(fields["info_unixTime"]);
        // The serial counts only as a whole number; in any other form it is 0.
        unit.unixTimeSerial = fields["info_unixTime_serial"] is { Type: JTokenType.Integer } serial ? (long)serial : 0;
        unit.total_be_damage = Long(fields["total_be_damage"]);
        // The sign is turned round: 500 in the message becomes −500 here, and a missing value
        // stays 0.
        unit.accumulation_damage = -Long(fields["accumulation_damage"]);
        // For these four lists an empty array gives an empty list but a missing one gives null, so
        // that "has none" and "not told" stay apart.
        unit.buffs = ListOrNone(fields["buffs"], ReadBuff);
        unit.ability_info = ListOrNone(fields["ability_info"], JsonFields.Read<Ability>);
        unit.special_ability_info = ListOrNone(fields["special_ability_info"], JsonFields.Read<Ability>);
        unit.effect_infos = ListOrNone(fields["effect_infos"], ReadEffect);
        return unit;
    }

    public static Buff ReadBuff(JToken? json)
    {
        var buff = JsonFields.Read<Buff>(json);
        // An object whose keys are the engine's own: only their order counts.
        if (json?["buff_memories"] is JObject memories)
            foreach (var (_, memory) in memories)
                buff.CurrentBuffList.Add(JsonFields.Read<Buff>(memory));
        // The actor is a whole unit that may carry buffs of its own, so ReadBuff and ReadUnit call
        // each other as deep as the message is nested. The memories above get the plain read and
        // do not take part in this.
        buff.actor = ReadUnit(json?["actor"]);
        return buff;
    }

    public static Effect ReadEffect(JToken? json)
    {
        var effect = JsonFields.Read<Effect>(json);
        if (json is not JObject fields)
            return effect;
        // The message's keys lack the "_flg" of the fields, so these four are set by hand.
        effect.double_flg = Truth(fields["double"]);
        effect.triple_flg = Truth(fields["triple"]);
        effect.counter_flg = Truth(fields["counter"]);
        effect.cover_flg = Truth(fields["cover"]);
        // Time serves here as a tolerant number reader: 1.5 and "1.5" both give 1.5, and a missing
        // ratio gives 0. The message spells "ratio" where the fields have "raito".
        effect.special_attack_raito = (float)Time(fields["special_attack_ratio"]);
        effect.weapon_weaknes_raito = (float)Time(fields["weapon_weaknes_ratio"]);
        effect.attr_raito = (float)Time(fields["attr_ratio"]);
        effect.over_critical_ratio = (float)Time(fields["over_critical_ratio"]);
        // Only an array is taken; a bare number such as 120 would give an empty list.
        effect.hp_value = Numbers(fields["hp_value"]);
        effect.mp_value = Numbers(fields["mp_value"]);
        effect.barrier_hp_value = Numbers(fields["barrier_hp_value"]);
        effect.mine_effects = List(fields["mine_effects"], static mine => new Effect.MineEffect
        {
            hp_value = Numbers(mine["hp_value"]),
            main_bonus_attr = (int?)mine["main_bonus_attr"] ?? 0,
        });
        return effect;
    }

    /// <param name="time">The time of the message.</param>
    public static ActionInfo ReadAction(JObject json, double time)
    {
        // The targets must be there as an array, though it may be empty; actor, items and
        // cross_burst may be missing.
        var info = new ActionInfo
        {
            action = JsonFields.Read<ActionDetail>(json["action"]),
            targets = [.. NeededList(json, "targets").Select(ReadUnit)],
            actor = json["actor"] is JObject actor ? ReadUnit(actor) : null,
            items = List(json["items"], JsonFields.Read<Item>),
            unixTime = time.ToString(CultureInfo.InvariantCulture),
            final_attack = Truth(json["final_attack"]),
            next_ability_code = (string?)json["next_ability_code"],
            passive_recast_ratio = (int?)json["passive_recast_ratio"] ?? 0,
            cross_burst = json["cross_burst"] is JObject burst ? ReadCrossBurst(burst) : null,
        };
        // The motion comes from the ability's master row; a code without a row keeps what the
        // message gave.
        if (MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(info.action.code, out var ability))
            info.action.motion_name = ability.motion_name;
        return info;
    }

    /// <param name="startTimer">Takes the time at which the battle began, when the record tells it.</param>
    public static PlayerDetail ReadPlayer(JToken? json, Action<double>? startTimer = null)
    {
        var player = JsonFields.Read<PlayerDetail>(json);
        player.units = List(json?["units"], ReadUnit);
        // A start of −1 is treated like a missing one: startTimer is not called.
        if (json?["battle_start_at"] is { Type: not JTokenType.Null } start && Time(start) is not -1 and var began)
            startTimer?.Invoke(began);
        return player;
    }

    public static HotDotInfo ReadTick(JToken json)
    {
        // A tick without an actor is refused with an exception, since there would be no unit to
        // show it on.
        var tick = JsonFields.Read<HotDotInfo>(json);
        tick.actor = ReadUnit(Needed(json, "actor"));
        return tick;
    }

    public static HpBurstInfo ReadBurst(JToken json)
    {
        var burst = JsonFields.Read<HpBurstInfo>(json);
        burst.actor = ReadUnit(Needed(json, "actor"));
        return burst;
    }

    public static StancePrepareInfo ReadStance(JToken json)
    {
        // Only the check matters, the value is dropped: an absent index could otherwise pass for
        // 0.
        _ = Needed(json, "battle_index");
        var stance = JsonFields.Read<StancePrepareInfo>(json);
        // Null means that no array was sent, which differs from an empty list of targets.
        stance.share_targets = json["share_targets"] is JArray targets ? Numbers(targets) : null;
        return stance;
    }

    public static StancePreventInfo ReadStanceEnd(JToken json)
    {
        _ = Needed(json, "battle_index");
        return JsonFields.Read<StancePreventInfo>(json);
    }

    /// <exception cref="InvalidDataException">The message lacks what its kind needs.</exception>
    public static JToken Needed(JToken? json, string key) =>
        json is JObject fields && fields[key] is { Type: not JTokenType.Null } value
            ? value
            : throw new InvalidDataException($"The battle message has no '{key}'.");

    /// <summary>
    /// Keeps the array's order and gives an empty list for anything else; if one element can't be
    /// read, the whole call fails.
    /// </summary>
    public static List<T> List<T>(JToken? json, Func<JToken, T> read) => json is JArray rows ? [.. rows.Select(read)] : [];

    private static CrossBurst ReadCrossBurst(JObject json)
    {
        // A missing list of player ids is logged but does not stop the action from being read.
        var burst = JsonFields.Read<CrossBurst>(json);
        if (json["used_player_ids"] is JArray ids)
            burst.used_player_ids = Numbers(ids);
        else
            Utils.LogError("actionInfo.cross_burst.used_player_idsの値が取得できていません");
        return burst;
    }

    private static JArray NeededList(JObject json, string key) =>
        json[key] as JArray ?? throw new InvalidDataException($"The battle message lacks its list '{key}'.");

    private static List<T>? ListOrNone<T>(JToken? json, Func<JToken, T> read) => json is JArray ? List(json, read) : null;

    private static List<int> Numbers(JToken? json) => List(json, static number => (int)number);

    /// <summary>
    /// Only a JSON true counts; 1 or the text "true" gives false.
    /// </summary>
    private static bool Truth(JToken? value) => value is { Type: JTokenType.Boolean } && (bool)value;

    /// <summary>
    /// Goes through text, so 12 and "12" read alike; a text such as "1.5" or a number beyond the
    /// range of long gives 0.
    /// </summary>
    private static long Long(JToken? value) =>
        long.TryParse(value?.ToString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out long read) ? read : 0;
}
