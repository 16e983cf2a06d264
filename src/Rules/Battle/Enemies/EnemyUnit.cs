using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A monster of a wave.</summary>
public sealed partial class EnemyUnit : Unit
{
    const int DAMAGERACE = 11;
    const string BOSS_SIZE = "l";

    static readonly RecordBinder<EnemyUnit> ATTRS = UNIT_ATTRS.And(
        new RecordBinder<EnemyUnit>
        {
            { "code", static enemy => ref enemy.code },
            { "pos", static enemy => ref enemy.pos },
            { "poison_resistance_ratio", static enemy => ref enemy._poison_resistance_ratio },
            { "stun_resistance_ratio", static enemy => ref enemy._stun_resistance_ratio },
            { "silence_resistance_ratio", static enemy => ref enemy._silence_resistance_ratio },
            { "anti_regene_resistance_ratio", static enemy => ref enemy.anti_regene_resistance_ratio },
            { "per_msec", static enemy => ref enemy.per_msec },
            { "size", static enemy => ref enemy.size },
            { "regene_value", static enemy => ref enemy.regene_value },
            { "regene_u50_value", static enemy => ref enemy.regene_u50_value },
            { "regene_u25_value", static enemy => ref enemy.regene_u25_value },
            { "regene_per_sec", static enemy => ref enemy.regene_per_sec },
            { "tribe_kind", static enemy => ref enemy.tribe_kind },
            { "first_action_ability_code", static enemy => ref enemy.first_action_ability_code },
            { "attribute_barrier_kind", static enemy => ref enemy.attribute_barrier_kind },
            { "attribute_barrier_hp", static enemy => ref enemy.attribute_barrier_hp },
            { "weakness_weapon_kinds", static enemy => ref enemy.weakness_weapon_kinds },
            { "weakness_weapon_kinds_resistance", static enemy => ref enemy.weakness_weapon_kinds_resistance },
        }
    );

    public string code = "";

    /// <summary>The slot on the field, from 1; -1 off the field: in a later wave, or dead.</summary>
    public int pos = -99;

    /// <summary>Milliseconds between two turns.</summary>
    public int per_msec;

    /// <summary>"l" marks a boss.</summary>
    public string size = "s";
    public int tribe_kind;

    /// <summary>HP that come back in each period, or go when negative: in general, below half and below a quarter of the HP.</summary>
    public int regene_value;
    public int regene_u50_value;
    public int regene_u25_value;
    public int regene_per_sec;

    public int _poison_resistance_ratio;
    public int _stun_resistance_ratio;
    public int _silence_resistance_ratio;

    /// <summary>The weapon kinds it is weak to, and at the same places the factors in per mille.</summary>
    public List<int> weakness_weapon_kinds = [];
    public List<int> weakness_weapon_kinds_resistance = [];

    /// <summary>While the barrier stands only this element harms the enemy, and only the barrier.</summary>
    public int attribute_barrier_kind;
    public int attribute_barrier_hp;
    public int real_barrier_hp;
    public int max_barrier_hp;

    /// <summary>The held stance; the damage it can take, what is left of that, and the ability for when it breaks.</summary>
    public BattleTimer.Schedule? stance_timer;
    public int stance_break_max_hp;
    public int stance_break_hp;
    public ActiveAbility? stance_break_ability;

    /// <summary>HP carried over from an earlier battle; 0 when none.</summary>
    public int initial_hp;

    public readonly List<EnemyAi> ais = [];

    /// <summary>The very first ability, outside the table; it is still to come while the flag is set.</summary>
    public string first_action_ability_code = "";
    public bool isFirstAbility;

    /// <summary>By the battle index of the player unit.</summary>
    public readonly Dictionary<int, float> hate = [];

    public EnemyUnit(Battle battle, JObject record)
        : base(battle)
    {
        ATTRS.Bind(this, record);
        _isDamageRankingEnemy = battle.setup.quest_kind == DAMAGERACE;
        org_max_hp = max_hp;
        initial_hp = battle.enemy_hp;
        real_hp = initial_hp != 0 ? initial_hp : max_hp;
        max_barrier_hp = attribute_barrier_hp;
        real_barrier_hp = battle.enemy_barrier_hp != 0 ? battle.enemy_barrier_hp : max_barrier_hp;
        isFirstAbility = first_action_ability_code.Length > 0;
        init_speed();

        ais.AddRange(Snapshot.Objects(record, "ais").Select(EnemyAi.restore_from));
        var codes = ais.SelectMany(row => row.attack_indexes);
        if (isFirstAbility)
            codes = codes.Append(first_action_ability_code);
        active_abilities = [.. codes.Select(code => new ActiveAbility(this, code, 0))];
    }

    public bool active => !is_inactive;

    public bool is_inactive => pos == -1;

    public bool boss => size == BOSS_SIZE;

    /// <summary>For logs. Nothing opens it.</summary>
    public string name_id => $"EnemyUnit: battle_index:{battle_index}, code:#{code}, #{name}";

    /// <summary>A monster's time between two turns is its own; its agility is what the battle takes for the usual one.</summary>
    public void init_speed()
    {
        total_agility = battle.base_agility;
        action_per_sec = status_action_per_sec = base_action_per_sec = per_msec / 1000f;
    }

    /// <summary>Leaves the field.</summary>
    public void inactive() => pos = -1;
}
