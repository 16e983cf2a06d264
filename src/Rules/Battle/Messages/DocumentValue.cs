using System.Globalization;
using Newtonsoft.Json;

namespace BattleServer;

/// <summary>One value in a message. Integers and reals stay apart, and a single-precision real prints as short as it is.</summary>
public readonly struct DocumentValue
{
    public enum KIND : byte
    {
        Null,
        Truth,
        Integer,
        Single,
        Real,
        Text,
        Object,
        List,
    }

    readonly object? reference;
    readonly long bits;

    DocumentValue(KIND kind, long bits, object? reference = null)
    {
        Kind = kind;
        this.bits = bits;
        this.reference = reference;
    }

    public KIND Kind { get; }

    public bool IsNull => Kind == KIND.Null;

    public bool Truth => Kind == KIND.Truth ? bits != 0 : throw Unfit("a truth value");

    public int Int => checked((int)Long);

    public long Long => Kind == KIND.Integer ? bits : throw Unfit("an integer");

    public double Real => Kind is KIND.Single or KIND.Real ? BitConverter.Int64BitsToDouble(bits) : throw Unfit("a real");

    public string Text => Kind == KIND.Text ? (string)reference! : throw Unfit("a text");

    public Document Object => Kind == KIND.Object ? (Document)reference! : throw Unfit("an object");

    public DocumentList List => Kind == KIND.List ? (DocumentList)reference! : throw Unfit("a list");

    public DocumentValue this[string key] => Object[key];

    public DocumentValue this[int index] => List[index];

    public static implicit operator DocumentValue(bool value) => new(KIND.Truth, value ? 1 : 0);

    public static implicit operator DocumentValue(int value) => new(KIND.Integer, value);

    public static implicit operator DocumentValue(long value) => new(KIND.Integer, value);

    public static implicit operator DocumentValue(float value) => new(KIND.Single, BitConverter.DoubleToInt64Bits(value));

    public static implicit operator DocumentValue(double value) => new(KIND.Real, BitConverter.DoubleToInt64Bits(value));

    public static implicit operator DocumentValue(string? value) => value == null ? default : new(KIND.Text, 0, value);

    public static implicit operator DocumentValue(Document? value) => value == null ? default : new(KIND.Object, 0, value);

    public static implicit operator DocumentValue(DocumentList? value) => value == null ? default : new(KIND.List, 0, value);

    public void WriteTo(JsonWriter writer)
    {
        switch (Kind)
        {
            case KIND.Null:
                writer.WriteNull();
                break;
            case KIND.Truth:
                writer.WriteValue(bits != 0);
                break;
            case KIND.Integer:
                writer.WriteValue(bits);
                break;
            case KIND.Single:
                writer.WriteValue((float)Real);
                break;
            case KIND.Real:
                writer.WriteValue(Real);
                break;
            case KIND.Text:
                writer.WriteValue(Text);
                break;
            case KIND.Object:
                Object.WriteTo(writer);
                break;
            case KIND.List:
                List.WriteTo(writer);
                break;
        }
    }

    public override string ToString()
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        using (var writer = new JsonTextWriter(text))
            WriteTo(writer);
        return text.ToString();
    }

    InvalidCastException Unfit(string wanted) => new($"{Kind} where {wanted} was asked for");
}
