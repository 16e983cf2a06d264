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
        byName = null;
    }

    public static Type? Find(string name)
    {
        // The platform's own are asked for first, so that a simple scene need not look through the whole game.
        if (typeof(Component).Assembly.GetType("Engine." + name) is { } own && own.IsAssignableTo(typeof(Component)))
            return own;
        return (byName ??= Scan()).GetValueOrDefault(name);
    }

    private static readonly List<Assembly> assemblies = [];
    private static Dictionary<string, Type>? byName;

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
