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

    public static Type? Find(string name)
    {
        // The platform's own are asked for first, so that a simple scene need not look through the whole game.
        if (typeof(Component).Assembly.GetType("Engine." + name) is { } own && own.IsAssignableTo(typeof(Component)))
            return own;
        return byName.Value.GetValueOrDefault(name);
    }

    private static readonly List<Assembly> assemblies = [];
    private static Lazy<Dictionary<string, Type>> byName = new(Scan);

    private static Dictionary<string, Type> Scan()
    {
        var found = new Dictionary<string, Type>();
        lock (assemblies)
            foreach (var assembly in assemblies)
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(Component)))
                    found.TryAdd(type.Name, type);
        return found;
    }
}
