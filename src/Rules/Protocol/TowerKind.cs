namespace Rules.Protocol;

/// <summary>Whether a tower stands always, or for an event.</summary>
public enum TowerKind
{
    Yomotu = 1,
    Event = 2,
}

/// <summary>What waits on a step of a tower.</summary>
public enum TowerStep
{
    Enemy = 1,
    Wall = 2,
}

/// <summary>Which strength of the fighters a wall is measured against.</summary>
public enum WallKind
{
    Hp = 1,
    Attack = 2,
    Mind = 3,
}

/// <summary>What a party on a step has to keep to.</summary>
public enum PartyRule
{
    None = 0,
    Cost = 1,
    Members = 2,
    OneAttribute = 11,
}
