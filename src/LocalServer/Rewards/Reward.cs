using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Rewards;

/// <summary>Something that was given to a player, as clients read it.</summary>
public sealed record Reward
{
    public GivenItem? Item { get; init; }

    public List<Unit> Units { get; init; } = [];

    public List<Weapon> Weapons { get; init; } = [];

    /// <summary>What the player could not hold; it waits in his present box.</summary>
    public GivenItem? Sent { get; init; }
}

public sealed record GivenItem(string ItemCode, int Num);
