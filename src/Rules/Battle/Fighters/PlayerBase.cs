namespace BattleServer;

/// <summary>One who leads units into battle: the player or the rival.</summary>
public abstract partial class PlayerBase(Battle battle)
{
    /// <summary>Whether the player has just gone or come.</summary>
    public enum IN_OUT_STATUS
    {
        NONE = 0,
        OUT = 1,
        IN = 2,
    }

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

    /// <summary>Players don't come and go in the midst of a battle.</summary>
    public IN_OUT_STATUS in_out_status;

    /// <summary>The enemy that the units attack when nobody names one.</summary>
    public int auto_target_battle_index = 1;
    public bool use_ai = true;

    /// <summary>0 to 3000; clients are told a tenth of it.</summary>
    public int special_point;

    /// <summary>In the order of the snapshot.</summary>
    public readonly List<PartyUnit> units = [];
}
