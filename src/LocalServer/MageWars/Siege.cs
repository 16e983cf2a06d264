namespace LocalServer.MageWars;

/// <summary>An attack on somebody's guardian: it is fought in several battles, until the crystal breaks or the time is up.</summary>
public sealed class Siege
{
    public required int OwnerId { get; init; }

    public required int MaxHp { get; init; }

    public required DateTime BeganAt { get; init; }

    public required DateTime ExpiresAt { get; init; }

    /// <summary>What it brings to break the crystal.</summary>
    public required int Points { get; init; }

    public required int Hp { get; set; }

    /// <summary>The fighters who have had their turn.</summary>
    public List<int> BattledUnitIds { get; init; } = [];
}
