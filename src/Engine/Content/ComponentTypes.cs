using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds components by the name that content gives them.</summary>
public static class ComponentTypes
{
    /// <summary>Lets content name the components of an assembly.</summary>
    public static void Register(Assembly assembly)
    {
        lock (assemblies)
            if (!assemblies.Contains(assembly))
                assemblies.Add(assembly);
        byName = new(Scan);
    }

    /// <summary>Looks through the assemblies before the first name is asked for: for another thread, while the program starts.</summary>
    public static void Prepare() => _ = byName.Value;

    /// <summary>Content that asks for the one gets the other: a game's own kind of button, wherever a template has a button.</summary>
    public static void Replace<TPlain, TOwn>()
        where TPlain : Component
        where TOwn : TPlain, new() => replaced[typeof(TPlain).Name] = typeof(TOwn);

    public static Type? Find(string name)
    {
        if (replaced.TryGetValue(name, out var better))
            return better;
        // The platform's own are asked for first, so that a simple scene need not look through the whole game.
        if (typeof(Component).Assembly.GetType("Engine." + name) is { } own && own.IsAssignableTo(typeof(Component)))
            return own;
        return Namesakes(name).FirstOrDefault();
    }

    /// <summary>
    /// All components that the name can mean. Where several bear one, content puts the end of the namespace before it:
    /// <c>Ranking.RankingScrollView</c>.
    /// </summary>
    public static IEnumerable<Type> Namesakes(string name) =>
        byName
            .Value[name[(name.LastIndexOf('.') + 1)..]]
            .Where(type => ("." + type.FullName!.Replace('+', '.')).EndsWith("." + name, StringComparison.Ordinal));

    private static readonly List<Assembly> assemblies = [];
    private static readonly ConcurrentDictionary<string, Type> replaced = new();
    private static Lazy<ILookup<string, Type>> byName = new(Scan);

    private static ILookup<string, Type> Scan()
    {
        lock (assemblies)
            return assemblies
                .SelectMany(static assembly => assembly.GetTypes())
                .Where(static type =>
                    type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(Component))
                )
                .ToLookup(static type => type.Name);
    }
}
