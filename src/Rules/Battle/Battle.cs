namespace BattleServer;

/// <summary>
/// The state of one battle: against waves of enemies, or against a rival player. It is moved by <see cref="Instance"/> alone, one call at
/// a time.
/// </summary>
public sealed partial class Battle
{
    /// <summary>In place of a rival's id: the battle is against waves.</summary>
    public const int NO_RIVAL = int.MaxValue;

    public const float BATTLE_LOOP_SEC = 0.5f;

    /// <summary>The places of the enemies on the field.</summary>
    public static readonly int[] POS_INDEXES = [1, 2, 3];

    /// <summary>Milliseconds between the end of the battle and the message of its result.</summary>
    public const int WAIT_SEC_FOR_CLIENT = 3;

    public enum MODE
    {
        error = -1,
        loading = 0,
        before_start = 1,
        in_battle = 2,
        finalizing = 4,
        waiting = 5,
        finished = 10,
    }

    public enum STATUS
    {
        not_found = -2,
        error = -1,
        prepare = 1,
        active = 2,
        finish = 3,
    }

    public enum RESULT
    {
        error = -1,
        surrender = 0,
        player_won = 1,
        player_lost = 2,
        tutorial_won = 3,
    }

    /// <summary>The sides as the protocol of several players numbers them. Nothing asks for them.</summary>
    public enum GROUP
    {
        player = 1,
        enemy = 2,
        wait = 3,
    }

    /// <summary>The three parties that a player can lead.</summary>
    public enum PARTY_INDEX
    {
        main = 0,
        left_sub = 1,
        right_sub = 2,
    }

    public readonly BattleSetup setup;
    public readonly Instance instance;
    public readonly Random random;
    public readonly Election election;

    /// <summary>Runs the timed statuses.</summary>
    public readonly BattleTimer timer = new();
    public readonly SpecialAbilityManager special_ability_manager;

    public readonly SpecialChain special_chain;

    public int id;
    public int owner_id;
    public List<int> player_ids = [1];
    public List<string> enemy_group_codes = [];
    public List<string> buff_codes = [];
    public int pvp_id = NO_RIVAL;
    public STATUS status = STATUS.prepare;

    /// <summary>Off when several players fight together: special points then come faster.</summary>
    public bool solo = true;

    /// <summary>Milliseconds of battle time.</summary>
    public int limit_time;

    /// <summary>HP and barrier that the enemies carry over from an earlier battle; 0 when none.</summary>
    public int enemy_hp;
    public int enemy_barrier_hp;

    // What turns agility into the time between two turns.
    public int base_speed_msec;
    public int base_agility;
    public int diff_agility_msec;
    public int cap_speed_msec;
    public int init_delay_msec;

    public MODE mode = MODE.loading;
    public RESULT battle_result = RESULT.error;
    public bool started;
    public bool pause;
    public bool surrender_flg;
    public bool timeup_flg;

    /// <summary>Normal attacks take 1 HP. Nothing sets it.</summary>
    public bool damage_down;
    public BattleSpeed speed = new();

    /// <summary>Real time in milliseconds since the Unix epoch.</summary>
    public long battle_started_at = -1;
    public long battle_finished_at;
    public long previous_now;

    /// <summary>Battle time in milliseconds: of this step, and of the fight so far.</summary>
    public int delta_time;
    public long total_time;

    public readonly List<Player> players = [];
    public readonly List<PlayerUnit> player_units = [];
    public readonly List<EnemyPlayer> pvprival = [];
    public readonly List<EnemyPlayerUnit> pvprival_units = [];
    public readonly List<EnemyGroup> enemy_groups = [];
    public int current_enemy_group_index;
    public readonly List<Buff> buffs = [];

    /// <summary>Those who are told the full state as soon as the battle is ready. Nothing fills it.</summary>
    public readonly List<int> delayed_sync_all_to_player_ids = [];

    /// <summary>The last player unit that took its turn; -1 before the first.</summary>
    public int last_attack_actor_battle_index = -1;

    /// <summary>Sums of damage and healing for the result report.</summary>
    public readonly Dictionary<string, int> battle_report = [];

    internal readonly SpecialPoints<Player> player_points;
    internal readonly SpecialPoints<EnemyPlayer> rival_points;

    public bool is_pvp => pvp_id != NO_RIVAL;
}
