namespace BattleServer;

public abstract partial class Unit
{
    long beforInfo_unixTime;
    long info_unixTime_serial;

    public UNIT_TYPE unit_type =>
        player_unit_flg ? UNIT_TYPE.player
        : battle.is_pvp ? UNIT_TYPE.rival
        : UNIT_TYPE.enemy;

    /// <summary>The id of the unit that this one hates most; 0 as long as it hates nobody in earnest.</summary>
    public int hate_unit_id => find_highest_hate_unit() is { unit: { } hated, hate: > 1 } ? hated.id : 0;

    /// <summary>The unit as clients see it. With effects, those noted since the last time go out with it, once.</summary>
    public UnitInfo info(
        bool with_abilities = false,
        bool with_effects = false,
        bool without_buffs = false,
        bool is_first_after_passive = false
    )
    {
        var now = battle.instance.now;
        info_unixTime_serial = now == beforInfo_unixTime ? info_unixTime_serial + 1 : 0;
        beforInfo_unixTime = now;

        var info = new_info(info_unixTime_serial);
        if (!without_buffs)
            info.buffs = buff_memories.info();
        if (with_abilities)
        {
            info.abilities = recast_infos(active_abilities, is_first_after_passive);
            info.special_abilities = recast_infos(special_abilities, is_first_after_passive);
        }
        if (with_effects)
            info.effects = pop_effect_infos();
        return info;
    }

    private protected virtual UnitInfo new_info(long serial) => new(this, serial);

    static RecastInfo[] recast_infos(List<ActiveAbility> abilities, bool is_first_after_passive)
    {
        if (abilities.Count == 0)
            return [];
        var infos = new RecastInfo[abilities.Count];
        for (var i = 0; i < infos.Length; i++)
            infos[i] = is_first_after_passive ? abilities[i].next_recast_info() : abilities[i].recast_info();
        return infos;
    }
}
