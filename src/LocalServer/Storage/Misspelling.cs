using System.Text;
using System.Text.Json.Nodes;

namespace LocalServer.Storage;

/// <summary>
/// A disk has changed a letter of a record that can still be read. What a field says whose name nobody knows would be forgotten, though it is still
/// there; a code that no row bears closes every screen that shows what it stands for.
/// </summary>
internal static class Misspelling
{
    /// <param name="text">A record as it is kept.</param>
    /// <param name="known">The same with all fields that it should have.</param>
    /// <returns>The record with its right names; null when no name is one letter away from a missing one.</returns>
    public static Mended? Mend(ReadOnlySpan<byte> text, JsonNode known)
    {
        // Bytes that are no letters any more are replaced, so that the rest can be read.
        var kept = JsonNode.Parse(Encoding.UTF8.GetString(text))!;
        var mended = new List<string>();
        Mend(kept, known, mended);
        return Mended.Of(kept, mended);
    }

    /// <param name="before">The record as the copy has it.</param>
    /// <param name="isCode">Whether there is such a code.</param>
    /// <returns>The record with the codes that it had; null when none of them is wrong.</returns>
    public static Mended? MendCodes(ReadOnlySpan<byte> text, ReadOnlySpan<byte> before, Predicate<string> isCode)
    {
        var kept = JsonNode.Parse(Encoding.UTF8.GetString(text))!;
        var mended = new List<string>();
        MendCodes(kept, JsonNode.Parse(before)!, isCode, mended);
        return Mended.Of(kept, mended);
    }

    private static void MendCodes(JsonNode? kept, JsonNode? before, Predicate<string> isCode, List<string> mended)
    {
        if ((kept, before) is (JsonObject fields, JsonObject older))
            fields.ToList().ForEach(field => MendCodes(field.Value, older[field.Key], isCode, mended));
        if ((kept, before) is (JsonArray all, JsonArray its))
            foreach (var (one, other) in all.Zip(its).ToList())
                MendCodes(one, other, isCode, mended);
        if (
            (kept, before) is not (JsonValue value, JsonValue known)
            || !value.TryGetValue(out string? code)
            || !known.TryGetValue(out string? right)
            || !IsNear(code, right)
            || !StandsForRow(right, kept.GetPath())
            || !isCode(right)
            || isCode(code)
        )
            return;
        mended.Add($"{kept.GetPath().TrimStart('$', '.')} is {right} again");
        kept.ReplaceWith(right);
    }

    /// <summary>
    /// What a player writes himself may differ by a letter from what he wrote yesterday, and may be the code of some row, as "1" is. Nobody writes
    /// one that says what it is, as most do; the others stand where only codes do.
    /// </summary>
    private static bool StandsForRow(string code, string path) =>
        code.StartsWith("code_", StringComparison.Ordinal) || path.Contains("_code", StringComparison.Ordinal);

    private static void Mend(JsonNode? kept, JsonNode? known, List<string> mended)
    {
        if ((kept, known) is (JsonArray all, JsonArray its))
            foreach (var (one, other) in all.Zip(its))
                Mend(one, other, mended);
        if ((kept, known) is not (JsonObject fields, JsonObject names))
            return;
        foreach (var name in fields.Select(static field => field.Key).Where(name => !names.ContainsKey(name)).ToList())
            if (
                names.Select(static field => field.Key).FirstOrDefault(right => !fields.ContainsKey(right) && IsNear(name, right)) is
                { } right
            )
            {
                var value = fields[name];
                fields.Remove(name);
                fields[right] = value;
                mended.Add($"{name} is called {right} again");
            }
        foreach (var (name, value) in fields)
            Mend(value, names[name], mended);
    }

    private static bool IsNear(string name, string right) =>
        name.Length == right.Length && name.Zip(right).Count(static pair => pair.First != pair.Second) == 1;

    /// <param name="Text">The record as it should be.</param>
    /// <param name="What">What has changed in it, for people.</param>
    public sealed record Mended(byte[] Text, string What)
    {
        public static Mended? Of(JsonNode record, List<string> mended) =>
            mended.Count > 0 ? new Mended(Encoding.UTF8.GetBytes(record.ToJsonString()), string.Join(", ", mended)) : null;
    }
}
