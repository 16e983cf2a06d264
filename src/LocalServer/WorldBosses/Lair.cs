using LocalServer.Storage;

namespace LocalServer.WorldBosses;

/// <summary>What is left of a boss's enemies in one round. All players and residents strike the same.</summary>
public sealed class Lair : Record
{
    /// <summary>The boss.</summary>
    public required string Code { get; init; }

    /// <summary>When the round began to which all this belongs.</summary>
    [NeverMoved]
    public required DateTime Round { get; init; }

    /// <summary>HP left of each enemy, by its code.</summary>
    public Dictionary<string, int> Hp { get; init; } = [];

    /// <summary>Damage of each resident that <see cref="Hp"/> has lost already, by his player id, so that nothing counts twice.</summary>
    public Dictionary<int, int> Counted { get; init; } = [];

    /// <summary>When the last blow fell, in milliseconds, and never twice the same: what bears the higher number is the newer news.</summary>
    public long StruckAt { get; set; }

    public override string Key() => Code;
}
