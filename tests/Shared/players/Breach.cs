namespace Client.Tests.ways.players;

/// <summary>Something that is not as it should be.</summary>
/// <param name="What">Without numbers and codes, so that the same thing is told once.</param>
/// <param name="Details">Where and when it was, and what he had done before.</param>
public sealed record Breach(string What, IReadOnlyList<string> Details)
{
    public override string ToString() => string.Join('\n', [What, .. Details]);
}
