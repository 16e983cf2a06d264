using System.Text.Json;

namespace Orvane.VO.Checks;

/// <summary>A master document as the checks see it: the rows as written, and the store bound from them.</summary>
public sealed class MasterContent
{
    private readonly Dictionary<string, JsonElement[]> lists = [];

    public MasterContent(ReadOnlyMemory<byte> document)
    {
        using var parsed = JsonDocument.Parse(document);
        foreach (var list in parsed.RootElement.EnumerateObject())
            lists[list.Name] =
                list.Value.ValueKind == JsonValueKind.Array
                    ? [.. list.Value.EnumerateArray().Select(row => row.Clone())]
                    : [list.Value.Clone()];
        Store = RecordBinder.Read<MasterVO>(document.Span, BadRows);
        Store.BuildLookups(BadKeys.Add);
    }

    public MasterVO Store { get; }

    /// <summary>What the binder left out.</summary>
    public List<string> BadRows { get; } = [];

    /// <summary>What the store's look-ups left out.</summary>
    public List<MasterKeyException> BadKeys { get; } = [];

    public IEnumerable<string> Lists => lists.Keys;

    /// <summary>The rows of a list as written; the settings record counts as a list of one.</summary>
    public IReadOnlyList<JsonElement> Rows(string list) => lists.GetValueOrDefault(list) ?? [];

    /// <summary>Runs every check there is. One that fails by itself is named, and the others go on.</summary>
    public IReadOnlyList<MasterProblem> FindProblems() =>
        [
            .. typeof(IMasterCheck)
                .Assembly.GetTypes()
                .Where(type => type is { IsAbstract: false, IsInterface: false } && type.IsAssignableTo(typeof(IMasterCheck)))
                .OrderBy(type => type.Name, StringComparer.Ordinal)
                .SelectMany(type => Run((IMasterCheck)Activator.CreateInstance(type)!)),
        ];

    private IEnumerable<MasterProblem> Run(IMasterCheck check)
    {
        try
        {
            return [.. check.Run(this)];
        }
        catch (Exception failure)
        {
            return [new MasterProblem("", 0, $"{check.GetType().Name} could not look through the rows: {failure}")];
        }
    }
}
