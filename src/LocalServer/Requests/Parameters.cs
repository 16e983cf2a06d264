using System.Globalization;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalServer.Requests;

/// <summary>
/// What came with a request, from its address, a form or a JSON body alike. Whoever asks says what it must be, and gets that or the
/// request ends.
/// </summary>
public sealed class Parameters(JObject values)
{
    private const int LongestText = 2000;
    private const int LongestList = 500;
    private const int DeepestBody = 32;

    public static async Task<Parameters> Of(HttpRequest request)
    {
        var values = new JObject();
        foreach (var (name, texts) in request.Query)
            Add(values, name, texts);
        if (request.HasFormContentType)
            foreach (var (name, texts) in await Form(request))
                Add(values, name, texts);
        else if (request.ContentLength is > 0 || request.Headers.TransferEncoding.Count > 0)
            values.Merge(await Body(request));
        return new Parameters(values);
    }

    public bool Has(string name) => values[name] is { Type: not JTokenType.Null };

    public string Text(string name) => OptionalText(name) ?? throw Refusal.Unreadable(name);

    public string? OptionalText(string name) =>
        values[name] switch
        {
            null or { Type: JTokenType.Null } => null,
            JValue { Value: string text } when text.Length <= LongestText => text,
            JValue { Type: JTokenType.Integer } number => number.ToString(CultureInfo.InvariantCulture),
            _ => throw Refusal.Unreadable(name),
        };

    /// <summary>A whole number of any size that a number can have.</summary>
    public int Number(string name) => ToNumber(values[name]) ?? throw Refusal.Unreadable(name);

    public int Number(string name, int otherwise) => Has(name) ? Number(name) : otherwise;

    /// <summary>How many: at least one.</summary>
    public int Count(string name, int most = 9999) =>
        Number(name) is var count && count >= 1 && count <= most ? count : throw Refusal.Unreadable(name);

    public bool Flag(string name) =>
        values[name] switch
        {
            null or { Type: JTokenType.Null } => false,
            JValue { Value: bool flag } => flag,
            JValue { Value: string text } when bool.TryParse(text, out var flag) => flag,
            _ => throw Refusal.Unreadable(name),
        };

    public List<int> Numbers(string name) => List(name).ConvertAll(value => ToNumber(value) ?? throw Refusal.Unreadable(name));

    public List<string> Texts(string name) =>
        List(name).ConvertAll(value => (value as JValue)?.Value as string ?? throw Refusal.Unreadable(name));

    public List<Parameters> Objects(string name) =>
        List(name).ConvertAll(value => new Parameters(value as JObject ?? throw Refusal.Unreadable(name)));

    public JObject? Object(string name) =>
        values[name] switch
        {
            null or { Type: JTokenType.Null } => null,
            JObject found => found,
            _ => throw Refusal.Unreadable(name),
        };

    /// <summary>All of it but what differs when a request is sent again.</summary>
    internal string Fingerprint()
    {
        var copy = (JObject)values.DeepClone();
        copy.Remove("t");
        return copy.ToString(Formatting.None);
    }

    private List<JToken> List(string name) =>
        values[name] switch
        {
            null or { Type: JTokenType.Null } => [],
            JArray { Count: <= LongestList } list => [.. list],
            // An empty list may come as an empty text.
            JValue { Value: "" } => [],
            _ => throw Refusal.Unreadable(name),
        };

    private static int? ToNumber(JToken? value) =>
        value switch
        {
            JValue { Value: long number } when number is >= int.MinValue and <= int.MaxValue => (int)number,
            JValue { Value: string text }
                when int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) => number,
            _ => null,
        };

    private static void Add(JObject values, string name, Microsoft.Extensions.Primitives.StringValues texts)
    {
        if (name.EndsWith("[]", StringComparison.Ordinal))
            values[name[..^2]] = new JArray(texts.AsEnumerable());
        else
            values[name] = texts.ToString();
    }

    private static async Task<IFormCollection> Form(HttpRequest request)
    {
        try
        {
            return await request.ReadFormAsync();
        }
        catch (Exception problem) when (problem is InvalidDataException or (IOException and not BadHttpRequestException))
        {
            throw Refusal.Unreadable("form");
        }
    }

    private static async Task<JObject> Body(HttpRequest request)
    {
        using var reader = new StreamReader(request.Body);
        var text = await reader.ReadToEndAsync();
        try
        {
            using var json = new JsonTextReader(new StringReader(text))
            {
                DateParseHandling = DateParseHandling.None,
                MaxDepth = DeepestBody,
            };
            return JToken.ReadFrom(json) as JObject ?? throw Refusal.Unreadable("body");
        }
        catch (JsonException)
        {
            throw Refusal.Unreadable("body");
        }
    }
}
