namespace Engine;

internal static class Surroundings
{
    /// <summary>The nearest running component of that kind above this one's object.</summary>
    public static T? Outside<T>(this Component component)
        where T : class
    {
        for (var node = component.Node.Parent; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found and Component { IsRunning: true })
                return found;
        return null;
    }
}
