using System.Reflection;
using System.Reflection.Emit;
using System.Text;
using System.Text.Json;

namespace Orvane.VO;

internal delegate object ValueReader(ref Utf8JsonReader reader, Binding binding);

/// <summary>One field that a document fills.</summary>
internal sealed class BoundField
{
    /// <summary>
    /// Compiling a setter takes as long as some thousand settings by reflection.
    /// Most fields never come to that many in one run, and starting up must not pay for them.
    /// </summary>
    public const int UsesWorthCompiling = 4000;

    private readonly ValueReader read;
    private FieldSetter? set;
    private int uses;

    private delegate void FieldSetter(object record, ref Utf8JsonReader reader, Binding binding);

    public BoundField(FieldInfo info)
    {
        Info = info;
        Name = info.Name;
        Utf8Name = Encoding.UTF8.GetBytes(info.Name);
        read = ValueReaders.Boxing(info);
        MakeAbsent = ValueReaders.ForAbsent(info)?.CreateDelegate<Func<object>>();
    }

    public FieldInfo Info { get; }
    public string Name { get; }
    public byte[] Utf8Name { get; }

    /// <summary>Makes what stands in for an absent list or record; null where the field just keeps its value.</summary>
    public Func<object>? MakeAbsent { get; }

    /// <summary>The field that followed this one in the last object read.</summary>
    public BoundField? Next { get; set; }

    public void Set(object record, ref Utf8JsonReader reader, Binding binding)
    {
        if (set is not null)
            set(record, ref reader, binding);
        else if (++uses > UsesWorthCompiling)
            (set = Compile())(record, ref reader, binding);
        else
            Info.SetValue(record, read(ref reader, binding));
    }

    private FieldSetter Compile()
    {
        var method = new DynamicMethod(
            "set " + Name,
            null,
            [typeof(object), typeof(Utf8JsonReader).MakeByRefType(), typeof(Binding)],
            Info.DeclaringType!,
            skipVisibility: true
        );
        var il = method.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Ldarg_1);
        il.Emit(OpCodes.Ldarg_2);
        il.Emit(OpCodes.Call, ValueReaders.For(Info)!);
        il.Emit(OpCodes.Stfld, Info);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<FieldSetter>();
    }
}
