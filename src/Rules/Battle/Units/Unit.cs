using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

/// <summary>One combatant: who it is, what it can do and what it has left. Its timed statuses stand in a folder of their own.</summary>
public abstract partial class Unit(Battle battle)
{
    /// <summary>Added to an ability's place in its list, this gives the number by which passives name the ability.</summary>
    const int ADJUST_ACTIVE_ABILITY_POSITION = 11;
    const int ADJUST_SPECIAL_ABILITY_POSITION = 21;

    public enum UNIT_TYPE
    {
        player = 1,
        enemy = 2,
        rival = 3,
    }

    public enum VALUE_TYPE
    {
        none = 0,
        heal = 1,
        damage = 2,
    }

    public enum PARTY_INDEX_STATUS
    {
        wiped = -2,
        wait = -1,
        enemy = -1,
        sortie = 0,
        battle = 1,
    }

    public readonly Battle battle = battle;

    public int id;
    public string name = "";

    /// <summary>Set for the player's own units.</summary>
    public bool player_unit_flg;

    /// <summary>An enemy of a damage race: it never falls below 1 HP.</summary>
    public bool _isDamageRankingEnemy;

    public int battle_index;
    public int target_battle_index;

    /// <summary>The party of its player: 0 the main one; below 0 the unit waits or is out.</summary>
    public int party_index = -1;
    public int attribute_kind;
    public string weapon_attr = "";

    public long battle_started_at = -1;
    public int until_next_turn_msec = -1;
    public float init_delay_msec = -4000;

    /// <summary>Seconds between two turns: now, without speed statuses, and by agility alone.</summary>
    public float action_per_sec = 5;
    public float status_action_per_sec = 5;
    public float base_action_per_sec = 5;

    public int max_hp;
    public int org_max_hp;
    public int max_hp_without_weapons;
    public int real_hp;
    public int skin_hp;
    public int max_mp;
    public int max_mp_without_weapons;
    public int real_mp;
    public long total_be_damage;

    public int total_strength;
    public int total_dexterity;
    public int total_intellect;
    public int total_agility;
    public int total_mind;

    /// <summary>Percent by which statuses raise what the stat adds to heals and skins. Nothing sets these four.</summary>
    public int strength_bonus;
    public int intellect_bonus;
    public int dexterity_bonus;
    public int agility_bonus;
    public int total_mind_without_weapons;
    public int total_offense;
    public int total_defense;

    /// <summary>Percent head start of the recasts when the battle begins.</summary>
    public float total_atb_adjust_ratio;

    /// <summary>Per mille.</summary>
    public float total_hate_inc_ratio;
    public float total_hate_dec_ratio;
    public int total_critical_ratio;
    public int total_double_ratio;
    public int total_counter_ratio;
    public int total_stun_resistance_ratio;
    public int total_poison_resistance_ratio;
    public int total_silence_resistance_ratio;
    public int anti_regene_resistance_ratio;

    /// <summary>Tenths of a percent.</summary>
    public int total_resistance_attr10;
    public int total_resistance_attr11;
    public int total_resistance_attr12;
    public int total_resistance_attr20;
    public int total_resistance_attr21;

    /// <summary>The factor on the hate that this unit causes.</summary>
    public float hate_ratio;

    /// <summary>In slot order. Changing a form puts a new list here, so that a walk over the old one goes on undisturbed.</summary>
    public List<ActiveAbility> active_abilities = [];
    public List<ActiveAbility> special_abilities = [];

    /// <summary>The abilities that follow others in a chain, by code.</summary>
    public readonly Dictionary<string, ActiveAbility> next_active_abilities = [];
    public readonly Dictionary<string, int> active_ability_use_count = [];

    /// <summary>The ability chosen for the next action.</summary>
    public ActiveAbility? use_active_ability;

    public PassiveAbility? passive_ability;
    public List<PassiveAbility> weapon_passive_abilities = [];

    /// <summary>The passives that count during the battle: the unit's own, then those of its weapons. Only player units have them.</summary>
    public List<PassiveAbility> passive_abilities = [];

    /// <summary>What the passives have added so far at the start of the battle, by stat.</summary>
    readonly Dictionary<string, float> passive_update_values = [];

    /// <summary>For an action of the unit, the seconds by which it shortens the recast of which ability slots. Only player units have them.</summary>
    public Dictionary<TARGET_ACTIONS, Dictionary<int, int>>? recast_amount_when_actions;

    /// <summary>The id of the command that makes the unit act, told once in its next action.</summary>
    public int battle_message_id = -1;
}
