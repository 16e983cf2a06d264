namespace BattleServer;

/// <summary>One who leads units into battle: the player or the rival.</summary>
public abstract partial class PlayerBase(Battle battle)
{
    public readonly Battle battle = battle;

    public int id;
    public string name = "";

    /// <summary>The channel on which this player alone is told something.</summary>
    public string player_battle_ch = "";

    /// <summary>The player is in the tutorial in which a special skill fells everything.</summary>
    public bool limit_break_tutorial;

    public int party_index;

    /// <summary>Outside the battle for now.</summary>
    public bool waiting_flag;
    public bool is_on_battle => !waiting_flag;
    public bool knockback;

    /// <summary>The enemy that the units attack when nobody names one.</summary>
    public int auto_target_battle_index = 1;
    public bool use_ai = true;

    /// <summary>0 to 3000; clients are told a tenth of it.</summary>
    public int special_point;

    /// <summary>In the order of the snapshot.</summary>
    public readonly List<PartyUnit> units = [];
}
