/*
 * Builds, for a type, one function that copies a value with its parts and one that compares it
 * with such a copy. Find picks a builder by the shape of the type, Make calls it by reflection,
 * and the builder asks for the likeness of the parts in turn, through Known or Find. A part that
 * has none leaves the whole without one, so null travels up to whoever asked. Known is worked out
 * once for each T; records whose type is known only at run time come in through OfRecords.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;

namespace LocalServer.Storage;

/// <summary>
/// How something that is kept is copied, and how one sees by the copy whether it still says the same. A battle's end has some hundred goals and
/// things in hand and changes twenty: to write them all down only to see that takes longer than the battle's end itself.
/// </summary>
internal sealed class Likeness<T>(Func<T, T> copy, Func<T, T, bool> areSame)
{
    /// <summary>None for what holds something that can't be copied, such as a JSON tree.</summary>
    public static Likeness<T>? Known { get; } = (Likeness<T>?)Likeness.Find(typeof(T));

    /// <summary>
    /// Null is dealt with here and in AreSame, so the functions that the builders make don't look
    /// for it.
    /// </summary>
    public T Copy(T value) => value is null ? value : copy(value);

    public bool AreSame(T one, T other) => one is null || other is null ? one is null && other is null : areSame(one, other);
}

internal static class Likeness
{
    /// <summary>
    /// Takes over all fields, private ones too, but shares the objects they refer to; OfObjects
    /// replaces those afterwards.
    /// </summary>
    private static readonly Func<object, object> Clone = typeof(object)
        .GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();

    /// <summary>
    /// Each call goes through reflection and makes a new wrapper; only the Known beneath it is
    /// kept.
    /// </summary>
    public static Likeness<Record>? OfRecords(Type type) => (Likeness<Record>?)Make(nameof(OfRecords), type);

    internal static object? Find(Type type)
    {
        // Has to come first: a string is also a sequence, and would end with null below.
        if (IsPlain(type))
            return Make(nameof(OfPlain), type);
        // Interfaces get null here, and so do structs that aren't plain, such as decimal.
        if (!typeof(IEnumerable).IsAssignableFrom(type))
            return type.IsClass ? Make(nameof(OfObjects), type) : null;
        // Only the exact type counts: an array, or a class derived from List, gets null.
        var kind = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        return kind == typeof(List<>) ? Make(nameof(OfLists), type.GenericTypeArguments)
            : kind == typeof(HashSet<>) ? Make(nameof(OfSets), type.GenericTypeArguments)
            : kind == typeof(Dictionary<,>) ? Make(nameof(OfDictionaries), type.GenericTypeArguments)
            : null;
    }

    /// <summary>
    /// Finds the builder by its name, so a second private generic method of that name here would
    /// make Single throw.
    /// </summary>
    private static object? Make(string method, params Type[] types) =>
        typeof(Likeness)
            .GetMethods(BindingFlags.Static | BindingFlags.NonPublic)
            .Single(found => found.Name == method && found.IsGenericMethod)
            .MakeGenericMethod(types)
            .Invoke(null, null);

    /// <summary>Numbers, texts and times are never changed, only replaced.</summary>
    private static bool IsPlain(Type type) =>
        Nullable.GetUnderlyingType(type) is { } value
            ? IsPlain(value)
            : type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime);

    private static Likeness<T> OfPlain<T>() => new(static value => value, EqualityComparer<T>.Default.Equals);

    /// <summary>
    /// A Likeness of T can't be cast to one of Record, so each record is cast on its way in.
    /// </summary>
    private static Likeness<Record>? OfRecords<T>()
        where T : Record =>
        Likeness<T>.Known is { } known ? new(record => known.Copy((T)record), (one, other) => known.AreSame((T)one, (T)other)) : null;

    private static Likeness<List<T>>? OfLists<T>() =>
        Likeness<T>.Known is { } known
            ? new(
                list => list.ConvertAll(known.Copy),
                (one, other) =>
                {
                    // Keeps the index below within range: [1, 2] against [1, 2, 3] ends here.
                    if (one.Count != other.Count)
                        return false;
                    for (var place = 0; place < one.Count; place++)
                        if (!known.AreSame(one[place], other[place]))
                            return false;
                    return true;
                }
            )
            : null;

    /// <summary>
    /// Both sets are walked in step, so {1, 2} against {2, 1} counts as changed.
    /// </summary>
    private static Likeness<HashSet<T>>? OfSets<T>() =>
        IsPlain(typeof(T))
            ? new(
                static set => [.. set],
                static (one, other) =>
                {
                    if (one.Count != other.Count)
                        return false;
                    // A copy has the same order.
                    using var copied = other.GetEnumerator();
                    foreach (var entry in one)
                        if (!copied.MoveNext() || !EqualityComparer<T>.Default.Equals(entry, copied.Current))
                            return false;
                    return true;
                }
            )
            : null;

    /// <summary>
    /// Keys are looked up, so their order doesn't matter. As the counts are equal, {a: 1} against
    /// {b: 1} fails at the lookup.
    /// </summary>
    private static Likeness<Dictionary<TKey, TValue>>? OfDictionaries<TKey, TValue>()
        where TKey : notnull =>
        IsPlain(typeof(TKey)) && Likeness<TValue>.Known is { } known
            ? new(
                entries => entries.ToDictionary(static entry => entry.Key, entry => known.Copy(entry.Value)),
                (one, other) =>
                    one.Count == other.Count
                    && one.All(entry => other.TryGetValue(entry.Key, out var value) && known.AreSame(entry.Value, value))
            )
            : null;

    /// <summary>
    /// Goes by the public properties of T: a change that shows in none of them goes unnoticed.
    /// </summary>
    private static Likeness<T>? OfObjects<T>()
        where T : class
    {
        var (one, other) = (Expression.Parameter(typeof(T)), Expression.Parameter(typeof(T)));
        var (copies, same) = (new List<Expression>(), (Expression)Expression.Constant(true));
        foreach (var property in typeof(T).GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            var (own, copied) = (Expression.Property(one, property), Expression.Property(other, property));
            if (IsPlain(property.PropertyType))
            {
                // What can't be set is worked out from the others, and changes with them.
                if (property.CanWrite)
                    same = Expression.AndAlso(same, Expression.Equal(own, copied));
                continue;
            }
            // Without a setter the copy would go on sharing this part with its source, and a
            // change would show in both.
            if (!property.CanWrite || Find(property.PropertyType) is not { } parts)
                return null;
            same = Expression.AndAlso(
                same,
                Expression.Call(Expression.Constant(parts), nameof(Likeness<object>.AreSame), null, own, copied)
            );
            copies.Add(Expression.Assign(copied, Expression.Call(Expression.Constant(parts), nameof(Likeness<object>.Copy), null, own)));
        }
        var copyParts = Expression.Lambda<Action<T, T>>(Expression.Block(typeof(void), copies), one, other).Compile();
        return new Likeness<T>(
            source =>
            {
                // The clone comes first: it brings the plain values, and copyParts then overwrites
                // the shared parts.
                var copy = (T)Clone(source);
                copyParts(source, copy);
                return copy;
            },
            Expression.Lambda<Func<T, T, bool>>(same, one, other).Compile()
        );
    }
}
