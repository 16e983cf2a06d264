using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Rules.Masters;

namespace LocalServer.Tests.Requests;

/// <summary>Everything that requests read, by the forms in which it is read: the code names it itself.</summary>
internal sealed partial class ReadFields
{
    /// <summary>With these a client shows who he is; he sends them himself.</summary>
    private static readonly string[] Own = ["client_id", "authenticity_token"];

    private static readonly string Source = Path.Combine(GameFolder.Root, "src", "LocalServer");

    private readonly ILookup<string, string> forms;

    private ReadFields(string folder)
    {
        forms = Directory
            .EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Reading().Matches(File.ReadAllText(file)))
            .Select(static match => (Name: match.Groups[2].Value, Form: match.Groups[1].Value))
            .Distinct()
            .ToLookup(static field => field.Name, static field => field.Form);
        Assert.NotEmpty(forms);
    }

    /// <summary>Whatever any request reads.</summary>
    public static ReadFields All { get; } = new(Source);

    /// <summary>What is read in the folder of the subject that answers the request: most of what this one reads, and little else.</summary>
    public static ReadFields Of(string path) =>
        Directory
            .EnumerateDirectories(Source)
            .FirstOrDefault(folder => Directory.EnumerateFiles(folder, "*.cs").Any(file => File.ReadAllText(file).Contains($"\"{path}\"")))
            is { } folder
            ? new(folder)
            : All;

    /// <summary>Whether it is read as any of these.</summary>
    public bool Is(string name, params string[] forms) => this.forms[name].Intersect(forms).Any();

    /// <summary>A body with all of them.</summary>
    /// <param name="valueOf">By the field's name.</param>
    public JObject Body(Func<string, JToken> valueOf)
    {
        var record = new JObject(Those("Text", "OptionalText", "Name", "Number", "Count", "Flag", "Has").Select(Field));
        var body = (JObject)record.DeepClone();
        foreach (var name in Those("Numbers", "Texts"))
            body[name] = new JArray(valueOf(name));
        foreach (var name in Those("Object"))
            body[name] = record.DeepClone();
        foreach (var name in Those("Objects"))
            body[name] = new JArray(record.DeepClone());
        return body;

        JProperty Field(string name) => new(name, valueOf(name));
    }

    private IEnumerable<string> Those(params string[] forms) =>
        this.forms.Select(static field => field.Key).Except(Own).Where(name => Is(name, forms));

    [GeneratedRegex(@"\.(Text|OptionalText|Name|Number|Count|Flag|Has|Numbers|Texts|Object|Objects)\(""(\w+)""")]
    private static partial Regex Reading();
}
