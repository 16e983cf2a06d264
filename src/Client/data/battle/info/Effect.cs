namespace Orvane.Battle.BattleInfo;

/// <summary>One effect of an action on one target.</summary>
public sealed class Effect
{
    public string effect_name;

    /// <summary>One entry for each hit.</summary>
    public List<int> hp_value = [];

    public List<int> mp_value = [];
    public List<int> barrier_hp_value = [];

    /// <summary>0 none, 1 gain, 2 loss.</summary>
    public int hp_type;

    public int mp_type;
    public string name;
    public int ability_kind;
    public bool critical;
    public bool over_critical;
    public bool double_flg;
    public bool triple_flg;
    public bool counter_flg;
    public bool cover_flg;
    public bool miss;
    public float special_attack_raito;
    public float weapon_weaknes_raito;
    public int weapon_attr;
    public float attr_raito;
    public double over_critical_ratio;
    public List<MineEffect> mine_effects = [];

    /// <summary>What a hit does besides, in an attribute of its own.</summary>
    public sealed class MineEffect
    {
        public List<int> hp_value = [];
        public int main_bonus_attr;
    }
}
