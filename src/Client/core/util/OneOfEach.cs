namespace Orvane.Core;

/// <summary>One object of every class that derives from another: a feature adds its own by having it in its folder.</summary>
public static class OneOfEach
{
    public static IEnumerable<T> Of<T>()
        where T : class =>
        typeof(T)
            .Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract)
            .Select(static type => (T)Activator.CreateInstance(type)!);
}
