namespace Orvane.Battle.BattleInfo;

/// <summary>A unit as the engine last saw it.</summary>
public sealed class Unit
{
    /// <summary>1 own side, 2 enemy, 3 the rival's; together with <see cref="battle_index"/> it names one figure on the field.</summary>
    public int unit_type;

    public int id;
    public int battle_index;
    public int party_index;
    public int until_next_turn;
    public int atb_total_msec;
    public int real_hp;
    public int real_mp;

    /// <summary>Below 0 the barrier is broken.</summary>
    public int real_barrier_hp;

    public int max_barrier_hp;
    public int max_hp;
    public int max_mp;
    public long total_be_damage;
    public long accumulation_damage;
    public double unit_special_point;
    public int sp;

    /// <summary>Null when the message says nothing about them.</summary>
    public List<Buff>? buffs;

    public List<Ability>? ability_info;
    public List<Ability>? special_ability_info;
    public List<Effect>? effect_infos;

    /// <summary>An enemy's place: 0 leaves it as it was, −1 keeps it hidden.</summary>
    public int pos;

    public int hate_unit_id;

    /// <summary>When the engine made this record; the serial orders those of the same time.</summary>
    public double unixTime;

    public long unixTimeSerial;
    public int break_hp;
    public int max_break_hp;
    public int attribute_kind;
}

/// <summary>How long a skill still recovers, and what it costs now.</summary>
public sealed class Ability
{
    public string code;
    public string prev_active_ability_code;
    public int left_msec;
    public int max_recast_msec;

    /// <summary>Below 0 where nothing is said of it.</summary>
    public int mp = -1;

    /// <summary>The same in the engine's points, ten for each that the gauge shows.</summary>
    public int special_point = -1;

    public Ability() { }

    public Ability(string code, int left_msec) => (this.code, this.left_msec) = (code, left_msec);
}

/// <summary>A player's side of the battle.</summary>
public sealed class PlayerDetail
{
    public int player_id;

    /// <summary>Below 1 the party is not on the field.</summary>
    public int party_index;

    public int target_index;

    /// <summary>"player", "enemy_player" or "enemy".</summary>
    public string party_type;

    public string name;
    public bool waiting;
    public List<Unit> units = [];
    public double special_point;
    public bool knockback;
    public int in_out_status;
    public List<Item> items;
}

public sealed class Item
{
    public int code;
    public int left_msec;
    public int num;
    public int? unit_id;
}

public sealed class PlayerAction
{
    public int player_id;
    public double special_point;
}

/// <summary>One message that all players hear, as received.</summary>
public sealed class BattleAction
{
    public string info_type;
    public Newtonsoft.Json.Linq.JToken? info;
    public List<PlayerAction> player_actions = [];
}
