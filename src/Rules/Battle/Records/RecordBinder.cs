using System.Reflection;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>
/// Copies snapshot records onto the fields of one class. A key fills the public field of the same name ("key:field" names another one)
/// when the value's type is the field's: a real field takes 7.0 and leaves 7 alone. Whatever doesn't fit is skipped.
/// </summary>
public sealed class RecordBinder
{
    readonly Dictionary<string, (FieldInfo field, Func<JToken, object?> read)> bindings = [];

    public RecordBinder(Type type, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
        {
            var colon = key.IndexOf(':');
            var name = key[(colon + 1)..];
            var field = type.GetField(name, BindingFlags.Public | BindingFlags.Instance)
                ?? throw new ArgumentException($"{type.Name} has no field '{name}'", nameof(keys));
            bindings.Add(colon < 0 ? key : key[..colon], (field, ReaderFor(field.FieldType)));
        }
    }

    /// <remarks>Records leave out most of what they could have, so it is they that are walked.</remarks>
    public void Bind(object target, JObject record)
    {
        for (var property = (JProperty?)record.First; property != null; property = (JProperty?)property.Next)
        {
            if (bindings.TryGetValue(property.Name, out var binding) && binding.read(property.Value) is { } value)
                binding.field.SetValue(target, value);
        }
    }

    static Func<JToken, object?> ReaderFor(Type type)
    {
        if (type == typeof(int))
            return token => Integer(token) is { } number ? number : null;
        if (type.IsEnum)
            return token => Integer(token) is { } number ? Enum.ToObject(type, number) : null;
        if (type == typeof(string))
            return token => token.Type == JTokenType.String ? (string?)token : null;
        if (type == typeof(float))
            return token => token.Type == JTokenType.Float ? (float)token : null;
        if (type == typeof(bool))
            return token => token.Type == JTokenType.Boolean ? (bool)token : null;
        if (type == typeof(List<int>))
            return token => (token as JArray)?.Select(element => Integer(element) ?? throw NoInteger(element)).ToList();
        if (type == typeof(List<string>))
            return token =>
                (token as JArray)?.Where(element => element.Type != JTokenType.Null).Select(element => (string)element!).ToList();
        throw new ArgumentException($"no record holds a {type.Name}");
    }

    static int? Integer(JToken token) =>
        token is JValue { Value: long number } && number is >= int.MinValue and <= int.MaxValue ? (int)number
        : token is JValue { Value: int small } ? small
        : null;

    static SnapshotException NoInteger(JToken element) => new($"{element.Path}: {element} stands in a list of integers");
}
