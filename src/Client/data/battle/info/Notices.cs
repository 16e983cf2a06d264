namespace Orvane.Battle.BattleInfo;

/// <summary>Whom a player's units attack by themselves from now on.</summary>
public sealed class NextAutoTargetInfo
{
    public int player_id;
    public int target_index;
}

/// <summary>An enemy charges an attack.</summary>
public sealed class StancePrepareInfo
{
    public int battle_index;
    public string name = "";

    /// <summary>What it takes to break it; 0 when it can't be broken.</summary>
    public int break_hp;

    public List<int>? share_targets;
}

/// <summary>A charged attack won't come.</summary>
public sealed class StancePreventInfo
{
    public int battle_index;
    public bool break_flg;
}

/// <summary>A picture that a player sends to the others.</summary>
public sealed class Stamp
{
    public string stamp_name;
    public int player_id;
    public bool in_battle;
}

/// <summary>The keys of a refused order.</summary>
public sealed class FailedInfo
{
    public Unit actor;
    public string rejected_cmd;
    public string message;
}

public sealed class SyncItemInfo
{
    public int player_id;
    public List<Item> items;
}

public sealed class Knockback
{
    public PlayerDetail player_info;
    public int enemy_battle_index;
    public int hate_top_unit_id;
}

public sealed class Combo
{
    public int code;
    public string name;
    public List<int> unit_ids;
    public List<ComboDamage> damages;
    public List<Unit> target_unit_infos;
}

public sealed class ComboDamage
{
    public int battle_index;
    public int damage;
}
