namespace BattleServer;

/// <summary>The snapshot lacks something that the battle can't be built without.</summary>
public sealed class SnapshotException(string message) : Exception(message);
