using System.Collections;
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>
/// Copies snapshot records into the fields of one class. A value goes into the field of its key when it is of the field's type: a real field
/// takes 7.0 and leaves 7 alone. Whatever doesn't fit is skipped.
/// </summary>
public sealed class RecordBinder<TTarget> : IEnumerable
    where TTarget : class
{
    readonly Dictionary<string, System.Action<TTarget, JToken>> bindings = [];

    public delegate ref TField Field<TField>(TTarget target);

    /// <summary>Gives the value as the field's type, or what the field holds when it doesn't fit.</summary>
    delegate TField Reader<TField>(JToken value, TField held);

    public void Add(string key, Field<int> field) => Add(key, field, static (value, held) => Integer(value) ?? held);

    public void Add(string key, Field<string> field) =>
        Add(key, field, static (value, held) => value is JValue { Value: string text } ? text : held);

    public void Add(string key, Field<float> field) =>
        Add(key, field, static (value, held) => value.Type == JTokenType.Float ? (float)value : held);

    public void Add(string key, Field<bool> field) =>
        Add(key, field, static (value, held) => value is JValue { Value: bool truth } ? truth : held);

    public void Add(string key, Field<List<int>> field) =>
        Add(key, field, static (value, held) => value is JArray array ? [.. array.Select(IntegerOf)] : held);

    public void Add(string key, Field<List<string>> field) =>
        Add(key, field, static (value, held) => value is JArray array ? [.. array.Select(TextOf).OfType<string>()] : held);

    public void Add<TEnum>(string key, Field<TEnum> field)
        where TEnum : struct, Enum =>
        Add(key, field, static (value, held) => Integer(value) is { } number ? Unsafe.BitCast<int, TEnum>(number) : held);

    /// <summary>Gives a binder for a class that derives from this one these keys as well.</summary>
    public RecordBinder<TDerived> And<TDerived>(RecordBinder<TDerived> derived)
        where TDerived : class, TTarget
    {
        foreach (var (key, bind) in bindings)
            derived.bindings.Add(key, bind);
        return derived;
    }

    /// <remarks>Records leave out most of what they could have, so it is they that are walked.</remarks>
    public void Bind(TTarget target, JObject record)
    {
        for (var property = (JProperty?)record.First; property != null; property = (JProperty?)property.Next)
        {
            if (bindings.TryGetValue(property.Name, out var bind))
                bind(target, property.Value);
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => bindings.Keys.GetEnumerator();

    void Add<TField>(string key, Field<TField> field, Reader<TField> read) => bindings.Add(key, (target, value) =>
        {
            ref var held = ref field(target);
            held = read(value, held);
        });

    static int? Integer(JToken token) =>
        token is JValue { Value: long number } && number is >= int.MinValue and <= int.MaxValue ? (int)number
        : token is JValue { Value: int small } ? small
        : null;

    static int IntegerOf(JToken element) =>
        Integer(element) ?? throw new SnapshotException($"{element.Path}: {element} stands in a list of integers");

    static string? TextOf(JToken element) => (string?)element;
}
