namespace Rules.Protocol;

/// <summary>Where the counter for real money shows a pack, and to whom.</summary>
public enum PackKind
{
    Limited = 0,
    Normal = 1,
    PaidPower = 2,
    LimitedWeapon = 3,

    /// <summary>Offered to whoever has reached its rank.</summary>
    RankUp = 4,
}

/// <summary>What a part of such a pack is.</summary>
public enum PackPart
{
    Item = 1,
    LoginBonus = 2,
    BattlePass = 3,
}
