namespace LocalServer.Requests;

/// <summary>
/// On what runs when the request is over. The next ones may change its records by then: the compiler sees to it that it takes none along.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter)]
internal sealed class LaterAttribute : Attribute;
