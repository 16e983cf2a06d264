using LocalServer.Storage;

namespace LocalServer.Duels;

/// <summary>Somebody has challenged the parties with which a player awaits others.</summary>
public sealed class Attack : Record
{
    public required string SeasonCode { get; init; }

    public required int AttackerId { get; init; }

    public required DateTime At { get; init; }

    /// <summary>How strong he was.</summary>
    public required int Power { get; init; }

    public required bool HasWon { get; init; }
}
