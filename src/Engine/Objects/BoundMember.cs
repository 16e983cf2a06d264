/*
 * Finds the marked fields and properties of a type by reflection and reads, writes and copies
 * their values. AllOf builds one instance per member; each wraps either a field, reached through
 * reflection, or a property, reached through a PropertyAccess. Copy goes through Get and Set,
 * except for value-type properties and wired events.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>One field or property that content fills.</summary>
internal sealed class BoundMember
{
    public static List<BoundMember> AllOf(Type type)
    {
        // The stack turns the walk from derived to base around, so base members come first.
        var chain = new Stack<Type>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
            chain.Push(level);
        var members = new List<BoundMember>();
        // DeclaredOnly keeps inherited members from being listed twice; going level by level also
        // reaches a base class's private ones.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var level in chain)
        foreach (var member in (MemberInfo[])[.. level.GetProperties(own), .. level.GetFields(own)])
            if (member.GetCustomAttribute<BoundAttribute>() is { } mark)
                members.Add(new(member, mark));
        return members;
    }

    /// <summary><c>_titleText</c>, <c>titleText</c> and <c>TitleText</c> are one name.</summary>
    public static string Plain(string name) => name.TrimStart('_');

    public string Name { get; }

    public Type Type { get; }

    /// <summary>Refers to something that a template has to give.</summary>
    public bool IsExpected { get; }

    public object? Get(object owner) => field is null ? Access.Get(owner) : field.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (field is null)
            Access.Set(owner, value);
        else
            field.SetValue(owner, value);
    }

    /// <summary>Null, gone, or a list without entries.</summary>
    public bool IsEmptyIn(object owner) =>
        Get(owner) switch
        {
            null => true,
            StageObject value => value == null,
            ICollection list => list.Count == 0,
            _ => false,
        };

    /// <summary>Takes the value over into a copy; references inside the template turn to the copy's own objects.</summary>
    public void Copy(object from, object to, CopyMap map)
    {
        // These go straight from accessor to accessor and never pass the map; a value-type field
        // still takes the way below.
        if (field is null && Type.IsValueType)
        {
            Access.Copy(from, to);
            return;
        }
        var value = Get(from);
        // The copy keeps its own event object and only takes over the content, so the property
        // needs no setter, but the copy must already hold an event.
        if (value is WiredEvent wired)
            ((WiredEvent)Get(to)!).TakeOver(wired, map);
        else
            Set(to, map.Translate(value));
    }

    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;
    private PropertyAccess? access;

    /// <summary>
    /// Made on first use and only for properties: for a field, property is null.
    /// </summary>
    private PropertyAccess Access => access ??= PropertyAccess.Of(property!);

    private BoundMember(MemberInfo member, BoundAttribute mark)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
        Type = field is null ? property!.PropertyType : field.FieldType;
        // A string without Optional is expected; an int never is, since it can't be null.
        IsExpected = !Type.IsValueType && !Type.IsAssignableTo(typeof(WiredEvent)) && !mark.Optional;
    }
}
