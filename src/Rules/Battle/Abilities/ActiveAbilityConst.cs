using System.Collections.Frozen;

namespace BattleServer;

/// <summary>The vocabulary of active abilities. The numbers stand in snapshots and in messages.</summary>
public static class ActiveAbilityConst
{
    /// <summary>What one effect of an ability does.</summary>
    public enum ABILITY_KIND
    {
        attack = 1,
        resist = 2,
        heal = 3,
        drain = 4,
        all_ally_heal = 6,
        regene = 7,
        speed = 8,
        counter = 9,
        offense = 10,
        resurrection = 11,
        poison = 12,
        detoxify = 13,
        stun = 14,
        fog = 16,
        berserker = 17,
        silence = 18,
        taunt = 19,
        skin = 20,
        revive = 21,
        refresh = 22,
        mp_heal = 23,
        anti_regene = 24,
        physic_drain = 25,
        protect = 26,
        critical = 28,
        hp_burst = 29,
        rebirth = 30,
        cover = 31,
        engage = 33,
        jump = 36,
        parry = 37,
        maximize = 38,
        fast_recast = 39,
        echo_cast = 40,
        mine = 41,
        heal_all = 42,
        mind = 43,
        mp_averaging = 44,
        prevent_stance = 45,
        fast_special = 47,
        immediate_recast = 48,
        dispel = 49,
        _double = 50,
        critical_attack = 51,
        attack_all = 52,
        collapse = 53,
        mp_damage = 54,
        cure = 55,
        condition_recovery = 56,
        anti_resist = 57,
        sometimes_party_heal = 59,
        anti_status_decline = 60,
        attack_damage = 101,
        defence_damage = 102,
        threshold_poison = 103,
        threshold_stun = 104,
        threshold_silence = 105,
        stack_buff = 1000,
        switch_ability_mode = 2005,
        random_attack = 2009,
    }

    /// <summary>The kind of a timed status. It carries the number of the ability kind that causes it.</summary>
    public enum BUFF_KINDS
    {
        resist = 2,
        regene = 7,
        speed = 8,
        counter = 9,
        offense = 10,
        poison = 12,
        stun = 14,
        fog = 16,
        berserker = 17,
        silence = 18,
        skin = 20,
        revive = 21,
        refresh = 22,
        anti_regene = 24,
        physic_drain = 25,
        protect = 26,
        critical = 28,
        hp_burst = 29,
        rebirth = 30,
        cover = 31,
        engage = 33,
        invisible = 36,
        parry = 37,
        maximize = 38,
        fast_recast = 39,
        echo_cast = 40,
        mine = 41,
        heal_all = 42,
        mind = 43,
        fast_special = 47,
        _double = 50,
        attack_all = 52,
        collapse = 53,
        anti_status_decline = 60,
        attack_damage = 101,
        defence_damage = 102,
        stack_buff = 1000,
        switch_ability_mode = 2005,
        reflection_up = 2013,
    }

    public enum EFFECT_CANCEL_CONDITION_KIND
    {
        none = 0,
        attack_count = 1,
    }

    /// <summary>The five elements.</summary>
    public enum BONUS_ATTRIBUTE
    {
        attr10 = 10,
        attr11 = 11,
        attr12 = 12,
        attr20 = 20,
        attr21 = 21,
    }

    public enum BONUS_STATUS
    {
        strength = 1,
        intellect = 2,
        dexterity = 3,
        agility = 4,
        mind = 5,
        offense = 6,
        defense = 7,
    }

    public enum CHARGE_TYPE
    {
        immediatly = 0,
        normal = 1,
    }

    public enum AI_SELECT_TYPE
    {
        sample = 0,
        hate_max = 1,
        recast_sec_min = 2,
        recast_sec_max = 3,
        main_bonus_max = 4,
    }

    public enum CONDITIONAL_DAMAGE_KINDS
    {
        critical = 1,
        _double = 2,
        poison = 3,
        stun = 4,
        stance = 5,
    }

    /// <summary>The effect kinds that deal damage, by name.</summary>
    public static readonly IReadOnlyList<string> DAMAGE_KIND_KEYS = ["attack", "drain", "critical_attack", "jump", "random_attack"];

    /// <summary>The effect kinds whose hits a covering unit follows up.</summary>
    public static readonly IReadOnlyList<ABILITY_KIND> COVERABLE_KIND_KEYS = [ABILITY_KIND.attack, ABILITY_KIND.drain];

    public static readonly IReadOnlyList<ABILITY_KIND> MODE_ABILITY_KINDS = [ABILITY_KIND.switch_ability_mode];

    /// <summary>Kinds that have a number, and change nothing in a battle.</summary>
    public static readonly IReadOnlyList<ABILITY_KIND> IDLE_KINDS =
    [
        ABILITY_KIND.fast_recast,
        ABILITY_KIND.fast_special,
        ABILITY_KIND.stack_buff,
        ABILITY_KIND.switch_ability_mode,
    ];

    /// <summary>Kinds that lower the target when their main bonus is negative.</summary>
    public static readonly IReadOnlyList<ABILITY_KIND> CHANGE_STATUS_BUFF_KINDS =
    [
        ABILITY_KIND.speed,
        ABILITY_KIND.offense,
        ABILITY_KIND.critical,
        ABILITY_KIND.mind,
        ABILITY_KIND._double,
        ABILITY_KIND.attack_damage,
    ];

    /// <summary>Kinds that lower the target when their main bonus is positive.</summary>
    public static readonly IReadOnlyList<ABILITY_KIND> CHANGE_STATUS_DEBUFF_KINDS = [ABILITY_KIND.resist, ABILITY_KIND.defence_damage];

    /// <summary>How many of a unit's stacked statuses of one family take effect: the strongest.</summary>
    public const int BUFF_PICK_COUNT = 3;

    /// <summary>The cap on a side's special-skill points.</summary>
    public const int MAX_FC_POINT = 3000;

    /// <summary>The points of one special-skill gauge.</summary>
    public const int FC_POINT = 1000;

    static readonly FrozenSet<ABILITY_KIND> damage_kinds = DAMAGE_KIND_KEYS.Select(Enum.Parse<ABILITY_KIND>).ToFrozenSet();

    public static bool is_damage_kind(ABILITY_KIND kind) => damage_kinds.Contains(kind);
}
