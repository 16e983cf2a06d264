using LocalServer.Storage;

namespace LocalServer.Gardens;

/// <summary>A talk between fighters that the player has listened to.</summary>
public sealed class HeardTalk : Record
{
    public required string Code { get; init; }

    public required DateTime PlayAt { get; init; }

    public override string Key() => KeyOf(PlayerId, Code);
}
