namespace Rules.Protocol;

/// <summary>Which of the two contests for points.</summary>
public enum ScoreAttackKind
{
    Normal = 1,
    Special = 2,
}

/// <summary>What a player may take upon himself for a higher score.</summary>
public enum ScoreOption
{
    MostCost = 101,
    Attributes = 201,
    WeaponKinds = 202,
    SpecialLevels = 203,
    LentFighters = 204,
    TowerRule = 301,
    Handicap = 401,
}

/// <summary>For what a class gives a reward.</summary>
public enum ScoreReward
{
    /// <summary>For reaching the class for the first time.</summary>
    FirstTime = 1,

    /// <summary>For ending a term in it.</summary>
    Class = 2,

    Login = 3,
}
