namespace Rules.Protocol;

/// <summary>What a counter sells, and for what.</summary>
public enum ShopKind
{
    Normal = 1,
    Event = 2,
    Exchange = 3,

    /// <summary>Sells packs of cards.</summary>
    Memorial = 4,

    ExchangeTab = 5,
}

/// <summary>When a player may buy as often as at first again.</summary>
public enum LimitReset
{
    Never = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
}
