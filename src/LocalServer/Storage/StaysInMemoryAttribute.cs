namespace LocalServer.Storage;

/// <summary>
/// Requests ask for such records all the time: what one has read stays in memory for the next (<see cref="Database.RunClosed"/>). What a request
/// does after its transaction (<see cref="Requests.Call.Afterwards"/>) must not count on what such a record says: the next one may change it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StaysInMemoryAttribute : Attribute;
