/*
 * Holds one message value of any JSON kind in a reference and 64 bits. Values come in through the
 * implicit conversions, or through of for received JSON, and are read back through accessors that
 * throw when the kind does not match. Documents and lists hold such values in turn, so WriteTo
 * calls itself through them until the whole tree is written.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>One value in a message. Integers and reals stay apart, and a single-precision real prints as short as it is.</summary>
public readonly struct DocumentValue
{
    public enum KIND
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

    // Thousands of values are made for each second of a battle, so each is small: the reference of a number or a truth value is its kind.
    readonly object? reference;
    /// <summary>
    /// An integer as it is, a truth value as 1 or 0, or the bit pattern of a double for both kinds
    /// of reals. It stays 0 for the other kinds.
    /// </summary>
    readonly long bits;

    /// <summary>
    /// Each kind is boxed once here and shared, so making a number or a truth value allocates
    /// nothing.
    /// </summary>
    static readonly object truth = KIND.Truth;
    static readonly object integer = KIND.Integer;
    static readonly object single = KIND.Single;
    static readonly object real = KIND.Real;

    DocumentValue(object? reference, long bits = 0)
    {
        this.reference = reference;
        this.bits = bits;
    }

    /// <summary>
    /// A boxed KIND is the kind itself; for other references the type decides. What is left can
    /// only be a list, as the conversions let in nothing else. A default value has no reference and
    /// so is Null.
    /// </summary>
    public KIND Kind =>
        reference switch
        {
            null => KIND.Null,
            KIND kind => kind,
            string => KIND.Text,
            Document => KIND.Object,
            _ => KIND.List,
        };

    public bool IsNull => Kind == KIND.Null;

    public bool Truth => Kind == KIND.Truth ? bits != 0 : throw Unfit("a truth value");

    /// <summary>
    /// A number beyond 32 bits throws an OverflowException instead of being cut: 3000000000 is
    /// readable through Long but not here.
    /// </summary>
    public int Int => checked((int)Long);

    public long Long => Kind == KIND.Integer ? bits : throw Unfit("an integer");

    /// <summary>
    /// Both kinds of reals are read here, but an integer is not converted: 5 throws, 5.0 does not.
    /// </summary>
    public double Real => Kind is KIND.Single or KIND.Real ? BitConverter.Int64BitsToDouble(bits) : throw Unfit("a real");

    /// <summary>
    /// A null text is stored as Null, so reading it here throws; ask IsNull first where it may be
    /// missing.
    /// </summary>
    public string Text => reference as string ?? throw Unfit("a text");

    public Document Object => reference as Document ?? throw Unfit("an object");

    public DocumentList List => reference as DocumentList ?? throw Unfit("a list");

    public DocumentValue this[string key] => Object[key];

    public DocumentValue this[int index] => List[index];

    public static implicit operator DocumentValue(bool value) => new(truth, value ? 1 : 0);

    public static implicit operator DocumentValue(int value) => new(integer, value);

    public static implicit operator DocumentValue(long value) => new(integer, value);

    /// <summary>
    /// The float is widened to a double without loss, and its kind is kept so that WriteTo can
    /// narrow it back.
    /// </summary>
    public static implicit operator DocumentValue(float value) => new(single, BitConverter.DoubleToInt64Bits(value));

    public static implicit operator DocumentValue(double value) => new(real, BitConverter.DoubleToInt64Bits(value));

    public static implicit operator DocumentValue(string? value) => new(value);

    public static implicit operator DocumentValue(Document? value) => new(value);

    public static implicit operator DocumentValue(DocumentList? value) => new(value);

    /// <summary>A copy of what somebody has sent, whatever it is.</summary>
    public static DocumentValue of(JToken token)
    {
        // Objects and arrays are copied level by level, so the result shares nothing with the
        // token. The order of the cases matters: 64-bit integers must be taken before the case
        // that turns the remaining numbers into doubles.
        switch (token)
        {
            case JObject fields:
                var document = new Entries(fields.Count);
                foreach (var (key, value) in fields)
                    document.Add(key, of(value!));
                return document;
            case JArray elements:
                var list = new DocumentList(elements.Count);
                foreach (var element in elements)
                    list.Add(of(element));
                return list;
            case JValue { Value: bool truth }:
                return truth;
            case JValue { Value: int or long }:
                return (long)token;
            // Integers beyond 64 bits as well.
            case JValue { Type: JTokenType.Integer or JTokenType.Float }:
                // Such numbers become reals, so a very large integer keeps only a double's
                // precision.
                return (double)token;
            default:
                // A JSON null gives a null string and thus a Null value; texts and whatever else
                // is left become text.
                return (string?)token;
        }
    }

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
                // Narrowing back gives the short form: 0.1f is written as 0.1, not as
                // 0.10000000149011612.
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
        // The inner block closes the writer before the text is taken from under it.
        using (var writer = new JsonTextWriter(text))
            WriteTo(writer);
        return text.ToString();
    }

    /// <summary>
    /// The exception is returned, not thrown, so that the accessors can throw it within an
    /// expression.
    /// </summary>
    InvalidCastException Unfit(string wanted) => new($"{Kind} where {wanted} was asked for");
}
