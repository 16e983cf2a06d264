/*
 * Chooses by a field's type the static method that turns JSON tokens into its value, and holds
 * those methods. For and ForAbsent return the choice as a MethodInfo, which BoundField and
 * RecordType wrap in delegates or call from emitted code. Each reader starts on the first token of
 * its value and ends on the last, so that RecordType.Read finds the next key right after it.
 * Records go back into RecordType.Read, so nesting is recursion. A value of the wrong kind throws
 * RecordFormatException, and Records is where that becomes a report and the reading goes on.
 */
using System.Reflection;
using System.Text.Json;

namespace Orvane.VO;

/// <summary>One reader for each kind of value that a field may have. A null in the document never gets here.</summary>
internal static class ValueReaders
{
    private static readonly Dictionary<Type, MethodInfo> scalars = new()
    {
        [typeof(int)] = Method(nameof(Int)),
        [typeof(long)] = Method(nameof(Long)),
        [typeof(float)] = Method(nameof(Float)),
        [typeof(double)] = Method(nameof(Double)),
        [typeof(bool)] = Method(nameof(Bool)),
        [typeof(string)] = Method(nameof(Text)),
    };

    /// <summary>The method that reads a value of this field, or null when the field does not bind.</summary>
    public static MethodInfo? For(FieldInfo field)
    {
        // The order matters: scalars and int? are settled first, then records, and what is left
        // must be a list or an array of either. A list of lists finds no reader, because its
        // element is neither a scalar nor a record.
        var type = field.FieldType;
        if (scalars.TryGetValue(type, out var scalar))
            return scalar;
        // Without the mark an int? field does not bind at all, and its key is skipped like an
        // unknown one.
        if (type == typeof(int?))
            return IsNullWhenAbsent(field) ? Method(nameof(OptionalInt)) : null;
        if (IsRecord(type))
            return Method(nameof(Record)).MakeGenericMethod(type);
        if (ElementOf(type) is not { } element)
            return null;
        if (scalars.ContainsKey(element))
            return Method(type.IsArray ? nameof(ScalarArray) : nameof(ScalarList)).MakeGenericMethod(element);
        // The KeepsNulls mark is looked at only for a List; an array takes RecordArray, which
        // leaves nulls out.
        string reader =
            type.IsArray ? nameof(RecordArray)
            : field.IsDefined(typeof(KeepsNullsAttribute)) ? nameof(PlaceList)
            : nameof(RecordList);
        return IsRecord(element) ? Method(reader).MakeGenericMethod(element) : null;
    }

    /// <summary>A reader that gives its value as an object, for fields that are set by reflection.</summary>
    public static ValueReader Boxing(FieldInfo field) =>
        Type.GetTypeCode(Nullable.GetUnderlyingType(field.FieldType) ?? field.FieldType) switch
        {
            TypeCode.Int32 => (ref Utf8JsonReader reader, Binding binding) => Int(ref reader, binding),
            TypeCode.Int64 => (ref Utf8JsonReader reader, Binding binding) => Long(ref reader, binding),
            TypeCode.Single => (ref Utf8JsonReader reader, Binding binding) => Float(ref reader, binding),
            TypeCode.Double => (ref Utf8JsonReader reader, Binding binding) => Double(ref reader, binding),
            TypeCode.Boolean => (ref Utf8JsonReader reader, Binding binding) => Bool(ref reader, binding),
            _ => For(field)!.CreateDelegate<ValueReader>(),
        };

    public static MethodInfo? ForAbsent(FieldInfo field)
    {
        var type = field.FieldType;
        if (IsNullWhenAbsent(field))
            return null;
        // If A holds a B and B holds an A, filling A.b would need a B, which needs an A, and so
        // on; Reaches finds the way back and the field stays null. Lists are not followed, since
        // an empty list creates no further record.
        if (IsRecord(type))
            return Reaches(type, field.DeclaringType!, []) ? null : Method(nameof(AbsentRecord)).MakeGenericMethod(type);
        return ElementOf(type) is { } element
            ? Method(type.IsArray ? nameof(AbsentArray) : nameof(AbsentList)).MakeGenericMethod(element)
            : null;
    }

    private static bool IsNullWhenAbsent(FieldInfo field) => field.IsDefined(typeof(AbsentIsNullAttribute));

    /// <summary>
    /// A record needs a public parameterless constructor, and a class of the core library does not
    /// count as one. Abstract and generic classes are shut out, so fields of such types do not
    /// bind.
    /// </summary>
    private static bool IsRecord(Type type) =>
        type is { IsClass: true, IsAbstract: false, IsGenericType: false, IsArray: false }
        && type != typeof(string)
        && !type.IsAssignableTo(typeof(Delegate))
        && type.Assembly != typeof(object).Assembly
        && type.GetConstructor(BindingFlags.Public | BindingFlags.Instance, []) is not null;

    /// <summary>
    /// Only arrays and exactly List&lt;&gt; have an element type here; other collections give null
    /// and stay unbound.
    /// </summary>
    private static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    // Records that hold each other would be filled without end: where a field leads back to its own record, it stays null.
    private static bool Reaches(Type from, Type goal, HashSet<Type> seen) =>
        goal.IsAssignableFrom(from)
        || (
            seen.Add(from)
            && from.GetFields(BindingFlags.Public | BindingFlags.Instance)
                .Any(field => IsRecord(field.FieldType) && !IsNullWhenAbsent(field) && Reaches(field.FieldType, goal, seen))
        );

    /// <summary>
    /// Looks among public methods by name alone, so a reader named in this class must be public and
    /// must not be overloaded.
    /// </summary>
    private static MethodInfo Method(string name) => typeof(ValueReaders).GetMethod(name, BindingFlags.Static | BindingFlags.Public)!;

    /// <summary>
    /// The token is tested first because TryGetInt32 throws on anything but a number. It returns
    /// false for 1.5 or 3000000000, which then end in the same exception as a text does.
    /// </summary>
    public static int Int(ref Utf8JsonReader reader, Binding binding) =>
        reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out var value)
            ? value
            : throw Wrong("a whole number", ref reader, binding);

    /// <summary>
    /// Returns int? so that the compiled setter can store the result straight into an int? field.
    /// </summary>
    public static int? OptionalInt(ref Utf8JsonReader reader, Binding binding) => Int(ref reader, binding);

    public static long Long(ref Utf8JsonReader reader, Binding binding) =>
        reader.TokenType == JsonTokenType.Number && reader.TryGetInt64(out var value)
            ? value
            : throw Wrong("a whole number", ref reader, binding);

    public static float Float(ref Utf8JsonReader reader, Binding binding) =>
        reader.TokenType == JsonTokenType.Number ? reader.GetSingle() : throw Wrong("a number", ref reader, binding);

    public static double Double(ref Utf8JsonReader reader, Binding binding) =>
        reader.TokenType == JsonTokenType.Number ? reader.GetDouble() : throw Wrong("a number", ref reader, binding);

    public static bool Bool(ref Utf8JsonReader reader, Binding binding) =>
        reader.TokenType switch
        {
            JsonTokenType.True => true,
            JsonTokenType.False => false,
            _ => throw Wrong("true or false", ref reader, binding),
        };

    public static string Text(ref Utf8JsonReader reader, Binding binding) =>
        reader.TokenType == JsonTokenType.String ? binding.Text(ref reader) : throw Wrong("a text", ref reader, binding);

    public static T Record<T>(ref Utf8JsonReader reader, Binding binding)
        where T : class =>
        reader.TokenType == JsonTokenType.StartObject
            ? (T)RecordType.Of(typeof(T)).Read(ref reader, binding)
            : throw Wrong("an object", ref reader, binding);

    /// <summary>
    /// With keepNulls false no null is added, which is what the ! relies on.
    /// </summary>
    public static List<T> RecordList<T>(ref Utf8JsonReader reader, Binding binding)
        where T : class => Records<T>(ref reader, binding, keepNulls: false)!;

    /// <summary>A list in which the place of a record means something.</summary>
    public static List<T?> PlaceList<T>(ref Utf8JsonReader reader, Binding binding)
        where T : class => Records<T>(ref reader, binding, keepNulls: true);

    private static List<T?> Records<T>(ref Utf8JsonReader reader, Binding binding, bool keepNulls)
        where T : class
    {
        // Stands outside the try: a value that is no list fails the field itself, and with it the
        // record that holds it.
        ExpectList(ref reader, binding);
        var list = new List<T?>();
        var type = RecordType.Of(typeof(T));
        // index counts the nulls as well, so a report names the place in the document and not the
        // place in the finished list.
        for (var index = 0; reader.Read() && reader.TokenType != JsonTokenType.EndArray; index++)
        {
            if (reader.TokenType == JsonTokenType.Null)
            {
                if (keepNulls)
                    list.Add(null);
                continue;
            }
            // The reader is a struct, so this copy remembers where the element starts, however
            // deep the reading gets before it fails.
            var start = reader;
            try
            {
                if (reader.TokenType != JsonTokenType.StartObject)
                    throw Wrong("an object", ref reader, binding);
                list.Add((T)type.Read(ref reader, binding));
            }
            catch (RecordFormatException problem)
            {
                // A bad amount in the second element is reported as
                // BattlePassRewardItemMasterVO[1].amount. The path starts at the element's class,
                // because the problem goes no further up. Malformed JSON throws another exception,
                // which is not caught here.
                binding.Report(problem.Under($"{typeof(T).Name}[{index}]"));
                // Back to the element's first token: from an opening brace Skip goes to the
                // matching end, and on a plain value it stays put. Either way the loop's next Read
                // meets the following element.
                reader = start;
                reader.Skip();
            }
        }
        return list;
    }

    public static T[] RecordArray<T>(ref Utf8JsonReader reader, Binding binding)
        where T : class => [.. RecordList<T>(ref reader, binding)];

    /// <summary>
    /// Nulls are left out. There is no catch here, so one element of the wrong kind fails the list
    /// and goes up to the record that holds it.
    /// </summary>
    public static List<T> ScalarList<T>(ref Utf8JsonReader reader, Binding binding)
    {
        ExpectList(ref reader, binding);
        var list = new List<T>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            if (reader.TokenType != JsonTokenType.Null)
                list.Add(Scalar<T>(ref reader, binding));
        return list;
    }

    public static T[] ScalarArray<T>(ref Utf8JsonReader reader, Binding binding) => [.. ScalarList<T>(ref reader, binding)];

    public static T AbsentRecord<T>()
        where T : class => (T)RecordType.Of(typeof(T)).CreateAbsent();

    /// <summary>
    /// Makes a new list on each call, so that two records never share one that either may add to.
    /// </summary>
    public static List<T> AbsentList<T>() => [];

    public static T[] AbsentArray<T>() => [];

    // The comparisons are settled when the method is compiled for its T: nothing is boxed.
    private static T Scalar<T>(ref Utf8JsonReader reader, Binding binding)
    {
        if (typeof(T) == typeof(int))
            return (T)(object)Int(ref reader, binding);
        if (typeof(T) == typeof(long))
            return (T)(object)Long(ref reader, binding);
        if (typeof(T) == typeof(float))
            return (T)(object)Float(ref reader, binding);
        if (typeof(T) == typeof(double))
            return (T)(object)Double(ref reader, binding);
        if (typeof(T) == typeof(bool))
            return (T)(object)Bool(ref reader, binding);
        // Only string is left, since For passes on no element type outside scalars. A type added
        // there needs its own branch above.
        return (T)(object)Text(ref reader, binding);
    }

    private static void ExpectList(ref Utf8JsonReader reader, Binding binding)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw Wrong("a list", ref reader, binding);
    }

    /// <summary>
    /// The path is still empty here; RecordType.Read and Records put their steps before it through
    /// Under.
    /// </summary>
    private static RecordFormatException Wrong(string expected, ref Utf8JsonReader reader, Binding binding) =>
        new($"expected {expected}, found {binding.Describe(ref reader)}");
}
