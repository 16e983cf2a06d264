/*
 * Gathers what a request carries into one dictionary of JSON elements and hands it out as checked
 * values. Query and form texts are wrapped as JSON strings, so the typed readers accept a number
 * or a flag either as JSON or as text. Each reader looks its value up through Find or List, which
 * treat a JSON null like a missing name, and then converts it. Whatever doesn't fit throws a
 * Refusal, which RequestEndpoint turns into the answer. The dictionary is filled before the object
 * is made, and no method here changes it afterwards.
 */
using System.Globalization;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;

namespace LocalServer.Requests;

/// <summary>
/// What came with a request, from its address, a form or a JSON body alike. Whoever asks says what it must be, and gets that or the
/// request ends.
/// </summary>
public sealed class Parameters(IReadOnlyDictionary<string, JsonElement> values)
{
    /// <summary>
    /// Measured in UTF-16 units: 2000 pass, 2001 are refused.
    /// </summary>
    private const int LongestText = 2000;
    private const int LongestList = 500;

    /// <summary>
    /// A body nested deeper than this raises a JsonException, which Body turns into a refusal.
    /// </summary>
    private static readonly JsonSerializerOptions Bodies = new() { MaxDepth = 32 };

    /// <summary>For whoever sends nothing.</summary>
    public static Parameters None { get; } = new(new Dictionary<string, JsonElement>());

    public static async Task<Parameters> Of(HttpRequest request)
    {
        var values = new Dictionary<string, JsonElement>();
        foreach (var (name, texts) in request.Query)
            Add(values, name, texts);
        // A form and a JSON body exclude each other. With neither a length nor a transfer encoding
        // nothing is read, since parsing an empty body as JSON would fail. Names found here
        // replace the same names from the address.
        if (request.HasFormContentType)
            foreach (var (name, texts) in await Form(request))
                Add(values, name, texts);
        else if (request.ContentLength is > 0 || request.Headers.TransferEncoding.Count > 0)
            foreach (var (name, value) in await Body(request))
                values[name] = value;
        return new Parameters(values);
    }

    /// <summary>What an object says.</summary>
    public static Parameters Of(JsonElement value)
    {
        // When a field comes twice the last one counts. EnumerateObject throws on anything but an
        // object, so ToObject checks the kind first.
        var values = new Dictionary<string, JsonElement>();
        foreach (var field in value.EnumerateObject())
            values[field.Name] = field.Value;
        return new Parameters(values);
    }

    /// <summary>
    /// Includes names whose value is null, for which Has says false.
    /// </summary>
    public IEnumerable<string> Names => values.Keys;

    public bool Has(string name) => Find(name) is not null;

    public string Text(string name) => OptionalText(name) ?? throw Refusal.Unreadable(name);

    /// <summary>
    /// A JSON 5 is read as "5", while 1.5 or true is refused.
    /// </summary>
    public string? OptionalText(string name) =>
        Find(name) switch
        {
            null => null,
            { ValueKind: JsonValueKind.String } value when ToText(value) is { Length: <= LongestText } text => text,
            { ValueKind: JsonValueKind.Number } value when value.TryGetInt64(out var number) => number.ToString(
                CultureInfo.InvariantCulture
            ),
            _ => throw Refusal.Unreadable(name),
        };

    /// <summary>A whole number of any size that a number can have.</summary>
    public int Number(string name) => ToNumber(Find(name)) ?? throw Refusal.Unreadable(name);

    /// <summary>
    /// The fallback serves only a missing or null value: an empty text or "abc" is present, and
    /// therefore refused.
    /// </summary>
    public int Number(string name, int otherwise) => Has(name) ? Number(name) : otherwise;

    /// <summary>How many: at least one.</summary>
    public int Count(string name, int most = 9999) =>
        Number(name) is var count && count >= 1 && count <= most ? count : throw Refusal.Unreadable(name);

    /// <summary>
    /// Missing means false. "True" is accepted in any case, but 1 is refused, as number or as text.
    /// </summary>
    public bool Flag(string name) =>
        Find(name) switch
        {
            null => false,
            { ValueKind: JsonValueKind.True or JsonValueKind.False } value => value.GetBoolean(),
            { ValueKind: JsonValueKind.String } value when bool.TryParse(ToText(value), out var flag) => flag,
            _ => throw Refusal.Unreadable(name),
        };

    /// <summary>
    /// One bad item, null included, refuses the whole list under the list's name.
    /// </summary>
    public List<int> Numbers(string name) => List(name).ConvertAll(value => ToNumber(value) ?? throw Refusal.Unreadable(name));

    public List<string> Texts(string name) =>
        List(name).ConvertAll(value => value.ValueKind == JsonValueKind.String ? ToText(value) : throw Refusal.Unreadable(name));

    public List<Parameters> Objects(string name) => List(name).ConvertAll(value => ToObject(value) ?? throw Refusal.Unreadable(name));

    /// <summary>None where there is nothing.</summary>
    public Parameters? Object(string name) => Find(name) is { } value ? ToObject(value) ?? throw Refusal.Unreadable(name) : null;

    /// <summary>All of it but what differs when a request is sent again.</summary>
    internal string Fingerprint() =>
        string.Join(
            '\n',
            values.Where(static value => value.Key != "t").Select(static value => $"{value.Key}: {value.Value.GetRawText()}")
        );

    private JsonElement? Find(string name) =>
        values.TryGetValue(name, out var value) && value.ValueKind != JsonValueKind.Null ? value : null;

    /// <summary>
    /// 500 items pass and 501 are refused. A single value outside an array is refused too.
    /// </summary>
    private List<JsonElement> List(string name) =>
        Find(name) switch
        {
            null => [],
            { ValueKind: JsonValueKind.Array } list when list.GetArrayLength() <= LongestList => [.. list.EnumerateArray()],
            // An empty list may come as an empty text.
            { ValueKind: JsonValueKind.String } text when text.ValueEquals("") => [],
            _ => throw Refusal.Unreadable(name),
        };

    private static Parameters? ToObject(JsonElement value) => value.ValueKind == JsonValueKind.Object ? Of(value) : null;

    /// <summary>
    /// Callers check for a string first, because GetString throws on other kinds and gives null for
    /// a JSON null.
    /// </summary>
    private static string ToText(JsonElement value)
    {
        try
        {
            return value.GetString()!;
        }
        catch (InvalidOperationException)
        {
            // One half of a letter that takes two characters stands alone.
            throw Refusal.Unreadable("text");
        }
    }

    /// <summary>
    /// Null tells the caller to refuse. "-5" passes; " 5", "1,000" and 2147483648, which exceeds an
    /// int, do not.
    /// </summary>
    private static int? ToNumber(JsonElement? value) =>
        value switch
        {
            { ValueKind: JsonValueKind.Number } found when found.TryGetInt32(out var number) => number,
            { ValueKind: JsonValueKind.String } text
                when int.TryParse(ToText(text), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) => number,
            _ => null,
        };

    /// <summary>
    /// "ids[]=1&amp;ids[]=2" becomes the list "1", "2" under "ids", and a single "ids[]" is still a
    /// list. Without the brackets repeated values are joined, so "a=1&amp;a=2" reads "1,2" and is
    /// no number.
    /// </summary>
    private static void Add(Dictionary<string, JsonElement> values, string name, StringValues texts)
    {
        if (name.EndsWith("[]", StringComparison.Ordinal))
            values[name[..^2]] = JsonSerializer.SerializeToElement(texts.ToArray());
        else
            values[name] = JsonSerializer.SerializeToElement(texts.ToString());
    }

    private static async Task<IFormCollection> Form(HttpRequest request)
    {
        // BadHttpRequestException is itself an IOException; it is let through so that
        // RequestEndpoint can answer that the content is too large or broken off.
        try
        {
            return await request.ReadFormAsync();
        }
        catch (Exception problem) when (problem is InvalidDataException or (IOException and not BadHttpRequestException))
        {
            throw Refusal.Unreadable("form");
        }
    }

    private static async Task<Dictionary<string, JsonElement>> Body(HttpRequest request)
    {
        // The body must be an object: an array or a bare value raises JsonException, and a literal
        // null deserializes to null. Both end as the same refusal.
        try
        {
            return await JsonSerializer.DeserializeAsync<Dictionary<string, JsonElement>>(request.Body, Bodies)
                ?? throw Refusal.Unreadable("body");
        }
        catch (JsonException)
        {
            throw Refusal.Unreadable("body");
        }
    }
}
