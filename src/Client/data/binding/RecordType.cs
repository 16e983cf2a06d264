/*
 * Finds the bindable fields of a record class by reflection and fills new records of it from a
 * JSON reader. Of gives the shared instance for a class; Read creates a record, matches each key
 * to a BoundField through Find, lets that field set itself, then fills what stayed null and calls
 * the hook. Nested values come back here through ValueReaders, which calls Read for the inner
 * class. Order hints and use counts live on the shared instance and its fields, so they carry over
 * from one document to the next.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Text.Json;

namespace Orvane.VO;

/// <summary>What the binder knows of one record class, found out once.</summary>
internal sealed class RecordType
{
    private static readonly ConcurrentDictionary<Type, RecordType> known = new();

    private readonly Type type;
    private readonly BoundField[] fields;
    private readonly bool hasHooks;
    private readonly BoundField[] fillable;
    private Action<object>? fillAbsent;
    private int uses;
    /// <summary>
    /// The field that Find tries for the first key of an object, as BoundField.Next serves for the
    /// later keys.
    /// </summary>
    private BoundField? first;

    private RecordType(Type type)
    {
        this.type = type;
        // Building the fields asks for no other RecordType, so classes that hold each other do not
        // recurse here.
        fields = [.. BoundFieldsOf(type).Select(field => new BoundField(field))];
        fillable = [.. fields.Where(field => field.MakeAbsent is not null)];
        hasHooks = type.IsAssignableTo(typeof(IRecordHooks));
        Keys = [.. fields.Select(field => field.Name)];
    }

    public IReadOnlyList<string> Keys { get; }

    public IReadOnlyList<BoundField> Fields => fields;

    public static RecordType Of(Type type) => known.GetOrAdd(type, static type => new RecordType(type));

    /// <summary>Reads the object that the reader stands on, up to its closing brace.</summary>
    public object Read(ref Utf8JsonReader reader, Binding binding)
    {
        var record = Activator.CreateInstance(type, nonPublic: true)!;
        BoundField? previous = null;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var field = Find(ref reader, previous);
            reader.Read();
            if (field is null)
            {
                // The value may be a whole object or list, which Skip passes over. previous stays
                // as it is, so the learned order leaps over the unknown key.
                reader.Skip();
                continue;
            }
            previous = field;
            // A null counts as absent: the constructor's value stays, and FillAbsent sees to a
            // list or record that is still null.
            if (reader.TokenType == JsonTokenType.Null)
                continue;
            try
            {
                field.Set(record, ref reader, binding);
            }
            catch (RecordFormatException problem)
            {
                // Each level puts its name in front on the way up: a bad exp inside a field stats
                // leaves here first as "exp", then as "stats.exp".
                throw problem.Under(field.Name);
            }
        }
        // Comes before the hook, so that OnAfterDeserialize already meets the empty lists.
        FillAbsent(record);
        if (hasHooks)
            ((IRecordHooks)record).OnAfterDeserialize();
        return record;
    }

    /// <summary>A nested record that the document lacks: as its constructor leaves it, without absent lists.</summary>
    public object CreateAbsent()
    {
        var record = Activator.CreateInstance(type, nonPublic: true)!;
        FillAbsent(record);
        return record;
    }

    /// <summary>
    /// Replaces only nulls, so a list that the constructor made survives. The first 4000 calls go
    /// by reflection, the next one compiles.
    /// </summary>
    private void FillAbsent(object record)
    {
        if (fillAbsent is not null)
            fillAbsent(record);
        else if (++uses > BoundField.UsesWorthCompiling)
            (fillAbsent = CompileFillAbsent())(record);
        else
            foreach (var field in fillable)
                if (field.Info.GetValue(record) is null)
                    field.Info.SetValue(record, field.MakeAbsent!());
    }

    // Rows of a list repeat their keys in the same order, so the field that followed last time is nearly always the right one.
    private BoundField? Find(ref Utf8JsonReader reader, BoundField? previous)
    {
        // With keys a, b, c the first row scans and learns first = a, a.Next = b, b.Next = c; the
        // second row then hits on every guess. The name is still compared, so a wrong guess costs
        // only a scan.
        var guess = previous is null ? first : previous.Next;
        if (guess is not null && Names(guess, ref reader))
            return guess;
        foreach (var field in fields)
        {
            if (!Names(field, ref reader))
                continue;
            if (previous is null)
                first = field;
            else
                previous.Next = field;
            return field;
        }
        return null;
    }

    /// <summary>
    /// ValueSpan holds the raw bytes, so a name with escapes has to go through ValueTextEquals,
    /// which decodes it.
    /// </summary>
    private static bool Names(BoundField field, ref Utf8JsonReader reader) =>
        reader.ValueIsEscaped ? reader.ValueTextEquals(field.Utf8Name) : reader.ValueSpan.SequenceEqual(field.Utf8Name);

    private static IEnumerable<FieldInfo> BoundFieldsOf(Type type)
    {
        // A derived record may declare a field of its base anew; the derived one binds.
        var names = new HashSet<string>();
        // Pushed from the class upwards and popped from the base downwards, which puts base fields
        // first.
        var levels = new Stack<Type>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
            levels.Push(level);
        var fields = levels
            .SelectMany(level => level.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            .Where(Binds)
            .ToList();
        // Reversed so that the derived field is met first and wins its name, then turned back. A
        // base with a, b under a class with b, c gives c, b, b, a here, and in the end a, the
        // derived b, c.
        fields.Reverse();
        return fields.Where(field => names.Add(field.Name)).Reverse().ToList();
    }

    /// <summary>
    /// Public fields still stay unbound when they are readonly, when their name starts with _ or
    /// x_, or when no reader fits their type.
    /// </summary>
    private static bool Binds(FieldInfo field) =>
        !field.IsInitOnly
        && !IsMarkedNotBound(field)
        && !field.Name.StartsWith('_')
        && !field.Name.StartsWith("x_", StringComparison.Ordinal)
        && ValueReaders.For(field) is not null;

#pragma warning disable SYSLIB0050 // Only the mark is used, not the formatters that it was made for.
    private static bool IsMarkedNotBound(FieldInfo field) => field.IsNotSerialized;
#pragma warning restore SYSLIB0050

    /// <summary>
    /// Emits a null test and a store for each fillable field. No cast is emitted, so the argument
    /// must be a record of this type.
    /// </summary>
    private Action<object> CompileFillAbsent()
    {
        var method = new DynamicMethod("fill " + type.Name, null, [typeof(object)], type, skipVisibility: true);
        var il = method.GetILGenerator();
        foreach (var field in fillable)
        {
            var present = il.DefineLabel();
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Ldfld, field.Info);
            il.Emit(OpCodes.Brtrue_S, present);
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Call, ValueReaders.ForAbsent(field.Info)!);
            il.Emit(OpCodes.Stfld, field.Info);
            il.MarkLabel(present);
        }
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object>>();
    }
}
