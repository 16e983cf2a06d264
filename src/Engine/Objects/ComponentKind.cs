/*
 * Keeps the results of reflection per component type, so that they are worked out once and shared
 * by its instances. Of makes the entry on first request; the constructor then fills the flags, the
 * member list and the name lookup.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What is worth knowing once about a type of component.</summary>
internal sealed class ComponentKind
{
    /// <summary>
    /// Threads that ask at once may build two, but all get the one that was stored.
    /// </summary>
    public static ComponentKind Of(Type type) => kinds.GetOrAdd(type, static type => new(type));

    public bool Updates { get; }

    public bool UpdatesLate { get; }

    public bool Steps { get; }

    /// <summary>
    /// Needs a public constructor without parameters, else this throws.
    /// </summary>
    public Component New() => (Component)Activator.CreateInstance(type)!;

    /// <summary>What content fills, the base class's members first.</summary>
    public IReadOnlyList<BoundMember> Members { get; }

    public BoundMember? Find(string name) => byName.GetValueOrDefault(BoundMember.Plain(name));

    private static readonly ConcurrentDictionary<Type, ComponentKind> kinds = new();

    private readonly Dictionary<string, BoundMember> byName = new(StringComparer.OrdinalIgnoreCase);

    private readonly Type type;

    private ComponentKind(Type type)
    {
        this.type = type;
        Updates = Overrides(type, nameof(Component.OnUpdate));
        Steps = Overrides(type, nameof(Component.OnFixedStep));
        UpdatesLate = Overrides(type, nameof(Component.OnLateUpdate));
        Members = BoundMember.AllOf(type);
        // On equal plain names the later one wins, so a derived class's member hides its base's in
        // Find, while Members keeps both.
        foreach (var member in Members)
            byName[BoundMember.Plain(member.Name)] = member;
    }

    /// <summary>
    /// An override anywhere between Component and the type counts, as DeclaringType names the class
    /// nearest to the type.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
