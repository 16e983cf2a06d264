namespace Orvane.Battle.BattleInfo;

public abstract class InfoBase
{
    public int battle_message_id;
}

/// <summary>One action of one unit, with everybody whom it touched.</summary>
public sealed class ActionInfo : InfoBase
{
    public ActionDetail action;
    public List<Unit> targets = [];
    public Unit? actor;
    public List<Item> items = [];

    /// <summary>The time of the message as text: the actions of one actor wait for each other by it.</summary>
    public string unixTime = "";

    /// <summary>The blow that ends the battle.</summary>
    public bool final_attack;

    public string? next_ability_code;
    public int passive_recast_ratio;
    public CrossBurst? cross_burst;

    /// <summary>A blow in answer to another one.</summary>
    public bool IsCounter =>
        targets.Count > 0
        && targets.TrueForAll(static target =>
            target.effect_infos is { Count: > 0 } effects && effects.TrueForAll(static effect => effect.counter_flg)
        );
}

public sealed class ActionDetail
{
    /// <summary>"attack" or "ability".</summary>
    public string action;

    public string name = "";
    public string code = "";
    public bool magic_flg;

    /// <summary>The action ends the actor's stance.</summary>
    public bool stance;

    public string motion_name = "";
    public bool is_echo;
}

/// <summary>A special skill that other players may join.</summary>
public sealed class CrossBurst
{
    public bool play_cb;
    public int stage;
    public int rest_time;
    public List<int>? used_player_ids;
}

/// <summary>One tick of something that heals or hurts over time.</summary>
public sealed class HotDotInfo : InfoBase
{
    public int value;
    public Unit actor;
    public string? ability_code;
}

public sealed class HpBurstInfo : InfoBase
{
    public int value;
    public Unit actor;
    public string ability_name;
}
