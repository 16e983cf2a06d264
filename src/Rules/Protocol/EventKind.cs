namespace Rules.Protocol;

/// <summary>What a section of an event is about.</summary>
public enum EventKind
{
    Collection = 10,
    Clans = 20,
    Duels = 30,
    ClanDuels = 32,
    Teams = 33,
    SpecialScoreAttack = 50,
    Vote = 60,
}

/// <summary>For what a reward of an event is given.</summary>
public enum EventReward
{
    /// <summary>Once, when so many points are reached.</summary>
    Total = 1,

    /// <summary>When the player's alliance has reached so many.</summary>
    ClanTotal = 2,

    /// <summary>Again after each further so many.</summary>
    Repeated = 10,
}
