/*
 * Names the numbers and codes by which passive abilities say whom they work for, when they count
 * and what they change. PassiveAbilityEffect holds its kind and condition_kind as these enums and
 * gives out their member names through Enum.GetName. Both halves of such a member therefore
 * matter: the number has to agree with the snapshots, and the name is itself a value that callers
 * receive.
 */
namespace BattleServer;

/// <summary>The vocabulary of passive abilities. The numbers stand in snapshots.</summary>
public static class PassiveAbilityConst
{
    public enum TARGET_ATTRIBUTES
    {
        none = 0,
        attr10 = 10,
        attr11 = 11,
        attr12 = 12,
        attr20 = 20,
        attr21 = 21,
    }

    /// <summary>
    /// Effects keep these as plain integers, and target_actions_none looks for the 0 among them:
    /// [0] gives true, an empty list false.
    /// </summary>
    public enum TARGET_ACTIONS
    {
        none = 0,
        attack = 1,
        ability1 = 11,
        ability2 = 12,
        ability3 = 13,
        ability4 = 14,
        sp_ability1 = 21,
        sp_ability2 = 22,
        sp_ability3 = 23,
    }

    public enum CONDITION_KIND
    {
        none = 0,
        battle_start = 1,
        critical = 11,
        /// <summary>
        /// The @ only escapes the keyword, so Enum.GetName gives "double".
        /// </summary>
        @double = 12,
        counter = 13,
        attack_count = 21,
        attached_debuff = 31,
        higher_special_point = 41,
        lower_special_point = 42,
        higher_hp = 51,
        lower_hp = 52,
        higher_mp = 61,
        lower_mp = 62,
    }

    /// <summary>
    /// No member is 0, so a kind left at its default has no name and kind_key gives null.
    /// </summary>
    public enum EFFECT_KINDS
    {
        hp_ratio = 1,
        mp_ratio = 2,
        offense = 3,
        defense = 4,
        mind = 5,
        agility = 6,
        @double = 11,
        critical = 12,
        counter = 13,
        poison_resist = 21,
        stun_resist = 22,
        silence_resist = 23,
        speed_ratio = 31,
        heal_ratio = 32,
        sp_ratio = 33,
        reduce_hp_ratio = 34,
        reduce_mp_ratio = 35,
        reduce_sp_ratio = 36,
        attack_damage_buff = 101,
        defense_damage_buff = 102,
        sp_up = 201,
        recast = 211,
        ability_count = 212,
        ability_time_ratio = 213,
        recast_when_normal_attack = 214,
        recast_when_ability = 215,
        recast_when_sp_ability = 216,
    }

    /// <summary>
    /// Both numbers equal those of the same names in EFFECT_KINDS, so they must change together.
    /// </summary>
    public enum BATTLE_PERSENT_CALC_KINDS
    {
        attack_damage_buff = 101,
        defense_damage_buff = 102,
    }

    /// <summary>The codes of the weapon kinds.</summary>
    public static class TARGET_KINDS
    {
        /// <summary>
        /// A list that holds this code is not empty, so target_kinds_none is false for it.
        /// </summary>
        public const string none = "0";
        public const string shield = "01";
        public const string sword = "02";
        public const string spear = "03";
        public const string dagger = "11";
        public const string knuckle = "12";
        public const string bow = "13";
        public const string hammer = "21";
        public const string great_sword = "22";
        public const string sickle = "23";
        public const string book = "31";
        public const string orb = "32";
        public const string stick = "41";
        public const string spirit = "42";
    }
}
