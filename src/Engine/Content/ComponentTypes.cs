using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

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
        byName = new(ReadNames);
        found.Clear();
        namesakes.Clear();
    }

    /// <summary>Reads the assemblies' names before the first name is asked for: for another thread, while the program starts.</summary>
    public static void Prepare() => _ = byName.Value;

    /// <summary>Content that asks for the one gets the other: a game's own kind of button, wherever a template has a button.</summary>
    public static void Replace<TPlain, TOwn>()
        where TPlain : Component
        where TOwn : TPlain, new() => replaced[typeof(TPlain).Name] = typeof(TOwn);

    public static Type? Find(string name) => replaced.TryGetValue(name, out var better) ? better : found.GetOrAdd(name, Seek);

    /// <summary>
    /// All components that the name can mean. Where several bear one, content puts the end of the namespace before it:
    /// <c>Ranking.RankingScrollView</c>.
    /// </summary>
    public static IReadOnlyList<Type> Namesakes(string name) => namesakes.GetOrAdd(name, SeekAll);

    private static readonly List<Assembly> assemblies = [];
    private static readonly ConcurrentDictionary<string, Type> replaced = new();
    private static Lazy<ILookup<string, Entry>> byName = new(ReadNames);

    // A template asks for each component that it has, mostly for the same few.
    private static readonly ConcurrentDictionary<string, Type?> found = new();
    private static readonly ConcurrentDictionary<string, Type[]> namesakes = new();

    /// <summary>The platform's own are asked for first, so that a simple scene need not look through the whole game.</summary>
    private static Type? Seek(string name) =>
        typeof(Component).Assembly.GetType("Engine." + name) is { } own && own.IsAssignableTo(typeof(Component))
            ? own
            : Namesakes(name).FirstOrDefault();

    private static Type[] SeekAll(string name) =>
        [
            .. byName
                .Value[name[(name.LastIndexOf('.') + 1)..]]
                .Select(static entry => entry.Module.ResolveType(entry.Token))
                .Where(static type =>
                    type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(Component))
                )
                .Where(type => ("." + type.FullName!.Replace('+', '.')).EndsWith("." + name, StringComparison.Ordinal)),
        ];

    /// <summary>A type of any kind.</summary>
    /// <param name="Token">What its module calls it.</param>
    private sealed record Entry(string Name, Module Module, int Token);

    private static ILookup<string, Entry> ReadNames()
    {
        lock (assemblies)
            return assemblies.SelectMany(ReadNames).ToLookup(static entry => entry.Name);
    }

    /// <summary>From the assembly's tables: to ask the runtime for thousands of types would have it load them all, at the start of the program.</summary>
    private static unsafe List<Entry> ReadNames(Assembly assembly)
    {
        var entries = new List<Entry>();
        if (!assembly.TryGetRawMetadata(out byte* tables, out int length))
            return entries;
        var reader = new MetadataReader(tables, length);
        foreach (var type in reader.TypeDefinitions)
            entries.Add(new(reader.GetString(reader.GetTypeDefinition(type).Name), assembly.ManifestModule, MetadataTokens.GetToken(type)));
        return entries;
    }
}
