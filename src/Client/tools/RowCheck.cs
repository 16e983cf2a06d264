using System.Text.Json;
using Orvane.Core;
using Orvane.VO.Checks;
using Rules.Masters;

namespace Orvane.Tools;

/// <summary>Tells what is wrong in the rows of <c>content/master</c> and <c>content/server</c>, one line each, with file and row.</summary>
public static class RowCheck
{
    public static List<string> FindProblems()
    {
        var master = Pack("master");
        var problems = new MasterContent(master).FindProblems().Concat(OfServer(master, Pack("server")));
        return [.. problems.Select(static problem => problem.ToString())];
    }

    /// <summary>Relative times need some day to count from. It is always the same, so that the same rows have the same problems.</summary>
    private static readonly DateTime anyDay = new(2026, 4, 1, 12, 0, 0);

    /// <summary>Fields in which no two rows of a list may say the same.</summary>
    private static readonly string[] keys = ["code", "id"];

    private static byte[] Pack(string folder) => MasterPacker.Pack(Path.Combine(ContentFolders.Content, folder), anyDay);

    /// <summary>The server's rows are bound to no class here, but their codes lead to the same rows and stories, and no id stands twice.</summary>
    public static IEnumerable<MasterProblem> OfServer(ReadOnlyMemory<byte> master, ReadOnlyMemory<byte> server)
    {
        var rows = RowsOf(server).ToList();
        var known = RowsOf(master)
            .Concat(rows)
            .SelectMany(static row => TextsIn(row.Value, ""))
            .Where(static text => text.Field == "code")
            .Select(static text => text.Value)
            .Concat(Directory.EnumerateFiles(Path.Combine(ContentFolders.Content, "stories")).Select(Path.GetFileNameWithoutExtension))
            .ToHashSet();
        var first = new Dictionary<(string List, string Key, string Value), int>();
        foreach (var (list, number, row) in rows)
        {
            string name = "server/" + list;
            foreach (var (field, code) in TextsIn(row, ""))
                if (code.StartsWith("code_", StringComparison.Ordinal) && !known.Contains(code))
                    yield return new MasterProblem(name, number, $"{field} '{code}' leads nowhere: no row and no story has this code");
            foreach (string key in row.ValueKind == JsonValueKind.Object ? keys : [])
                if (row.TryGetProperty(key, out var value) && !first.TryAdd((list, key, value.ToString()), number))
                    yield return new MasterProblem(name, number, $"{key} '{value}' is that of row {first[(list, key, value.ToString())]} already");
        }
    }

    private static IEnumerable<(string List, int Number, JsonElement Value)> RowsOf(ReadOnlyMemory<byte> document)
    {
        using var parsed = JsonDocument.Parse(document);
        foreach (var list in parsed.RootElement.Clone().EnumerateObject())
            if (list.Value.ValueKind == JsonValueKind.Array)
                foreach (var (index, row) in list.Value.EnumerateArray().Index())
                    yield return (list.Name, index + 1, row);
    }

    private static IEnumerable<(string Field, string Value)> TextsIn(JsonElement value, string field) =>
        value.ValueKind switch
        {
            JsonValueKind.String => [(field, value.GetString()!)],
            JsonValueKind.Array => value.EnumerateArray().SelectMany(part => TextsIn(part, field)),
            JsonValueKind.Object => value.EnumerateObject().SelectMany(static part => TextsIn(part.Value, part.Name)),
            _ => [],
        };
}
