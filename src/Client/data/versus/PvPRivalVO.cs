/*
 * Carries the opposing side of a versus battle as plain data: a record for the rival himself and a
 * list of his units, which name their abilities by code. Nothing is computed here, whereas UnitVO
 * derives its status from master data, weapons and bonuses. Lists and nested objects have no
 * initial value and stay null until they are filled.
 */
namespace Orvane.VO;

/// <summary>A rival as the battle needs him: his totals are already worked out.</summary>
public class PvPRivalVO
{
    public EnemyPlayerVO enemy_player;
    /// <summary>
    /// One flat list: each unit carries its own party_index and index, unlike the nested lists of
    /// PvPRivalListVO.
    /// </summary>
    public List<EnemyUnitVO> party_units;

    public class EnemyPlayerVO
    {
        public int id;
        public string name;
        public int rank;
        public string player_ch;
        public string player_battle_ch;
        public bool limit_break_tutorial;

        /// <summary>In the engine's points: what he brings for special skills.</summary>
        public int special_point;
    }

    public class DefaultBattleEffectVO
    {
        public string name;
    }

    /// <summary>
    /// Within this class the name means this nested type, which has no base class; the EnemyUnitVO
    /// that UnitVOBase casts to is a different type.
    /// </summary>
    public class EnemyUnitVO
    {
        public string name;
        public int id;
        public int player_id;
        /// <summary>
        /// A string, unlike the int unit_id of AllParties, so the two cannot be compared directly.
        /// </summary>
        public string unit_id;
        public int max_hp;
        public int max_mp;
        public string weapon_attr;
        public int total_strength;
        public int total_dexterity;
        public int total_intellect;
        public int total_agility;
        public int total_mind;
        public int total_atb_adjust_ratio;
        public int total_hate_inc_ratio;
        public int total_hate_dec_ratio;
        public int total_critical_ratio;
        public int total_double_ratio;
        public int total_stun_resistance_ratio;
        public int total_poison_resistance_ratio;
        public int total_silence_resistance_ratio;
        public int total_counter_ratio;
        /// <summary>
        /// The numbers in these names have gaps: offense and defense have 1 to 3, 10 to 12, 20 and
        /// 21, and resistance also has 30 and 31.
        /// </summary>
        public int total_offense_attr1;
        public int total_offense_attr2;
        public int total_offense_attr3;
        public int total_offense_attr10;
        public int total_offense_attr11;
        public int total_offense_attr12;
        public int total_offense_attr20;
        public int total_offense_attr21;
        public int total_defense_attr1;
        public int total_defense_attr2;
        public int total_defense_attr3;
        public int total_defense_attr10;
        public int total_defense_attr11;
        public int total_defense_attr12;
        public int total_defense_attr20;
        public int total_defense_attr21;
        public int total_resistance_attr1;
        public int total_resistance_attr2;
        public int total_resistance_attr3;
        public int total_resistance_attr10;
        public int total_resistance_attr11;
        public int total_resistance_attr12;
        public int total_resistance_attr20;
        public int total_resistance_attr21;
        public int total_resistance_attr30;
        public int total_resistance_attr31;
        public int ai_type;

        /// <summary>Whatever the server sends. Nothing reads it, so it does not bind.</summary>
        public object? attribute_kind;
        public List<string> active_ability_codes;
        public List<string> special_ability_codes;
        public DefaultBattleEffectVO default_battle_effect;
        public int special_point_by_damage;
        public int special_point_normal_attack;
        public int index;
        public int party_index;
        public bool leader_flag;
        public string passive_ability_code;
    }
}
