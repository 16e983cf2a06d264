using System.Text.Json;

namespace Orvane.VO.Checks;

/// <summary>
/// Follows codes from row to row. A subclass only names where codes stand and where they lead:
/// <c>From("quest_masters", "area_code", "area_masters")</c>. An empty code leads nowhere on purpose,
/// and a list that nobody has written yet cannot be missed.
/// </summary>
public abstract class ReferenceCheck : IMasterCheck
{
    protected abstract IEnumerable<Reference> References { get; }

    /// <param name="path">The field; nested ones with dots, as in <c>rewards.item_code</c>. Lists are walked.</param>
    /// <param name="to">The list that must hold the code; several where the code may name rows of more than one kind.</param>
    protected static Reference From(string list, string path, params string[] to) => new(list, path, to, "code");

    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        foreach (var reference in References)
        {
            if (reference.Targets.All(target => content.Rows(target).Count == 0))
                continue;
            var known = reference
                .Targets.SelectMany(target => content.Rows(target).SelectMany(row => ValuesAt(row, reference.Key)))
                .ToHashSet(StringComparer.Ordinal);
            var rows = content.Rows(reference.List);
            for (var index = 0; index < rows.Count; index++)
                foreach (var code in ValuesAt(rows[index], reference.Path).Where(code => code is not ("" or "0") && !known.Contains(code)))
                    yield return new MasterProblem(
                        reference.List,
                        index + 1,
                        $"{reference.Path} '{code}' leads nowhere: {string.Join(", ", reference.Targets)} has no such {reference.Key}"
                    );
        }
    }

    private static IEnumerable<string> ValuesAt(JsonElement value, string path)
    {
        if (value.ValueKind == JsonValueKind.Array)
            return value.EnumerateArray().SelectMany(element => ValuesAt(element, path));
        if (path.Length == 0)
            return value.ValueKind switch
            {
                JsonValueKind.String => [value.GetString()!],
                JsonValueKind.Number => [value.GetRawText()],
                _ => [],
            };
        var dot = path.IndexOf('.');
        var (name, rest) = dot < 0 ? (path, "") : (path[..dot], path[(dot + 1)..]);
        return value.ValueKind == JsonValueKind.Object && value.TryGetProperty(name, out var member) ? ValuesAt(member, rest) : [];
    }

    /// <param name="Key">The field of the target rows that holds the code: <c>with { Key = "group_code" }</c> where it is another.</param>
    protected readonly record struct Reference(string List, string Path, string[] Targets, string Key);
}
