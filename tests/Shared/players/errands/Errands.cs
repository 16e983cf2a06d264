namespace Client.Tests.ways.players;

/// <summary>All errands, each kind in a file of its own.</summary>
internal static partial class Errands
{
    public static IReadOnlyList<Errand> All { get; } = [.. Alliance, .. Fights, .. Growth, .. Rooms, .. Shops];
}
