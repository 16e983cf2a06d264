using System.Collections.Concurrent;
using System.Reflection;
using Newtonsoft.Json.Linq;

namespace Orvane.VO;

/// <summary>
/// Copies the plain values of a JSON object into the public fields and properties of the same names: whole numbers, truth values, texts and
/// doubles. Lists, nested objects and all other types are left to the caller.
/// </summary>
public static class JsonFields
{
    public static T Read<T>(JToken? json)
        where T : new()
    {
        var record = new T();
        Fill(record, json as JObject);
        return record;
    }

    /// <param name="misfit">Hears of a value that does not fit its field: the key, the value and the field. Without it such values are left out.</param>
    public static void Fill(object record, JObject? json, Action<string, object, Member>? misfit = null)
    {
        if (json is null)
            return;
        var members = known.GetOrAdd(record.GetType(), static type => MembersOf(type));
        foreach (var (key, value) in json)
            if (value is not JValue { Value: { } plain } || !members.TryGetValue(key, out var member))
                continue;
            else if (Fit(plain, member.Type) is { } fitting)
                member.Set(record, fitting);
            else
                misfit?.Invoke(key, plain, member);
    }

    /// <summary>A field or a property.</summary>
    public sealed record Member(Type Type, bool IsProperty, Action<object, object> Set);

    private static readonly ConcurrentDictionary<Type, Dictionary<string, Member>> known = new();

    private static object? Fit(object value, Type type) =>
        (value, type) switch
        {
            (long number, _) when type == typeof(int) && number is >= int.MinValue and <= int.MaxValue => (int)number,
            (long number, _) when type == typeof(double) => (double)number,
            // The engine in the client hands its numbers over as they are.
            (float number, _) when type == typeof(double) => (double)number,
            _ when type == value.GetType() => value,
            _ => null,
        };

    private static Dictionary<string, Member> MembersOf(Type type)
    {
        var members = new Dictionary<string, Member>();
        // From the class itself upwards: a field that it declares again hides the base's.
        for (var declaring = type; declaring is not null && declaring != typeof(object); declaring = declaring.BaseType)
        {
            foreach (var field in declaring.GetFields(own))
                if (IsPlain(field.FieldType))
                    members.TryAdd(field.Name, new(field.FieldType, IsProperty: false, field.SetValue));
            foreach (var property in declaring.GetProperties(own))
                if (property.SetMethod is { IsPublic: true } && IsPlain(property.PropertyType))
                    members.TryAdd(property.Name, new(property.PropertyType, IsProperty: true, property.SetValue));
        }
        return members;
    }

    private const BindingFlags own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private static bool IsPlain(Type type) =>
        type == typeof(int) || type == typeof(bool) || type == typeof(string) || type == typeof(double) || type == typeof(float);
}
