/*
 * Holds one message value as a kind plus either 64 raw bits or a reference. The implicit
 * conversions are the way in and choose the kind; the typed getters check it and throw
 * InvalidCastException on a mismatch, except that Real accepts both Single and Real. WriteTo
 * switches on the kind to write JSON, descending into nested documents and lists, and ToString
 * runs it over a string.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace BattleServer;

/// <summary>One value in a message. Integers and reals stay apart, and a single-precision real prints as short as it is.</summary>
public readonly struct DocumentValue
{
    enum Kind : byte
    {
        /// <summary>
        /// Must stay first: a default DocumentValue has kind 0, and the conversions from a null
        /// text, document or list return just that.
        /// </summary>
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
    /// <summary>
    /// A truth value as 0 or 1, an integer as itself, a real as the bit pattern of its double; 0
    /// when the reference carries the value.
    /// </summary>
    readonly long bits;
    readonly Kind kind;

    DocumentValue(Kind kind, long bits, object? reference = null)
    {
        this.kind = kind;
        this.bits = bits;
        this.reference = reference;
    }

    public bool IsNull => kind == Kind.Null;

    public bool Truth => kind == Kind.Truth ? bits != 0 : throw Unfit("a truth value");

    /// <summary>
    /// An integer beyond 32 bits, such as 3000000000, throws OverflowException instead of wrapping.
    /// </summary>
    public int Int => checked((int)Long);

    public long Long => kind == Kind.Integer ? bits : throw Unfit("an integer");

    public double Real => kind is Kind.Single or Kind.Real ? BitConverter.Int64BitsToDouble(bits) : throw Unfit("a real");

    public string Text => kind == Kind.Text ? (string)reference! : throw Unfit("a text");

    public Document Object => kind == Kind.Object ? (Document)reference! : throw Unfit("an object");

    public DocumentList List => kind == Kind.List ? (DocumentList)reference! : throw Unfit("a list");

    public DocumentValue this[string key] => Object[key];

    public DocumentValue this[int index] => List[index];

    public static implicit operator DocumentValue(bool value) => new(Kind.Truth, value ? 1 : 0);

    public static implicit operator DocumentValue(int value) => new(Kind.Integer, value);

    public static implicit operator DocumentValue(long value) => new(Kind.Integer, value);

    public static implicit operator DocumentValue(float value) => new(Kind.Single, BitConverter.DoubleToInt64Bits(value));

    public static implicit operator DocumentValue(double value) => new(Kind.Real, BitConverter.DoubleToInt64Bits(value));

    public static implicit operator DocumentValue(string? value) => value == null ? default : new(Kind.Text, 0, value);

    public static implicit operator DocumentValue(Document? value) => value == null ? default : new(Kind.Object, 0, value);

    public static implicit operator DocumentValue(DocumentList? value) => value == null ? default : new(Kind.List, 0, value);

    public void WriteTo(JsonWriter writer)
    {
        switch (kind)
        {
            case Kind.Null:
                writer.WriteNull();
                break;
            case Kind.Truth:
                writer.WriteValue(bits != 0);
                break;
            case Kind.Integer:
                writer.WriteValue(bits);
                break;
            case Kind.Single:
                // The cast undoes the widening done on the way in, so 0.1f is written as 0.1 and
                // not as 0.10000000149011612.
                writer.WriteValue((float)Real);
                break;
            case Kind.Real:
                writer.WriteValue(Real);
                break;
            case Kind.Text:
                writer.WriteValue(Text);
                break;
            case Kind.Object:
                Object.WriteTo(writer);
                break;
            case Kind.List:
                List.WriteTo(writer);
                break;
        }
    }

    public override string ToString()
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        // Disposing the writer flushes and closes it before the text is read; a closed
        // StringWriter still gives its text.
        using (var writer = new JsonTextWriter(text))
            WriteTo(writer);
        return text.ToString();
    }

    InvalidCastException Unfit(string wanted) => new($"{kind} where {wanted} was asked for");
}
