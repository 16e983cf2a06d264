namespace BattleServer;

public abstract partial class Unit
{
    long _beforInfo_unixTime;
    long _info_unixTime_serial;

    public UNIT_TYPE unit_type =>
        player_unit_flg ? UNIT_TYPE.player
        : battle.is_pvp ? UNIT_TYPE.rival
        : UNIT_TYPE.enemy;

    /// <summary>The id of the unit that this one hates most; 0 as long as it hates nobody in earnest.</summary>
    public int hate_unit_id => find_highest_hate_unit() is { unit: { } hated, hate: > 1 } ? hated.id : 0;

    /// <summary>The unit as clients see it. With effects, those noted since the last time go out with it, once.</summary>
    public Document info(
        bool with_abilities = false,
        bool with_effects = false,
        bool without_buffs = false,
        bool is_first_after_passive = false
    )
    {
        var now = battle.instance.now;
        _info_unixTime_serial = now == _beforInfo_unixTime ? _info_unixTime_serial + 1 : 0;
        _beforInfo_unixTime = now;

        var info = new Document(player_unit_flg ? 18 : 24)
        {
            { "info_unixTime", now },
            { "info_unixTime_serial", _info_unixTime_serial },
            { "unit_type", (int)unit_type },
            { "id", id },
            { "battle_index", battle_index },
            { "until_next_turn", until_next_turn_for_client_notify },
            { "atb_total_msec", atb_total_msec },
            { "real_hp", real_hp },
            { "real_mp", real_mp },
            { "max_hp", max_hp },
            { "max_mp", max_mp },
            { "total_be_damage", total_be_damage },
            { "party_index", party_index },
            { "attribute_kind", attribute_kind },
        };
        if (!without_buffs)
        {
            var buffs = new DocumentList(buff_memories.Count);
            foreach (var buff in buff_memories.Values)
                buffs.Add(buff);
            info.Add("buffs", buffs);
        }
        if (with_abilities)
        {
            info.Add("ability_info", recast_infos(active_abilities, is_first_after_passive));
            info.Add("special_ability_info", recast_infos(special_abilities, is_first_after_passive));
        }
        if (with_effects)
            info.Add("effect_infos", pop_effect_infos());
        add_own_info(info);
        return info;
    }

    /// <summary>Adds what only this kind of unit has to tell.</summary>
    protected virtual void add_own_info(Document info) { }

    static DocumentList recast_infos(List<ActiveAbility> abilities, bool is_first_after_passive)
    {
        var infos = new DocumentList(abilities.Count);
        foreach (var ability in abilities)
            infos.Add(is_first_after_passive ? ability.next_recast_info() : ability.recast_info());
        return infos;
    }
}
