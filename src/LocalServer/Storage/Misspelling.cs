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
    public static byte[]? Mend(ReadOnlySpan<byte> text, JsonNode known)
    {
        // Bytes that are no letters any more are replaced, so that the rest can be read.
        var kept = JsonNode.Parse(Encoding.UTF8.GetString(text));
        return Mend(kept, known) ? Encoding.UTF8.GetBytes(kept!.ToJsonString()) : null;
    }

    /// <param name="before">The record as the copy has it.</param>
    /// <param name="isCode">Whether there is such a code.</param>
    /// <returns>The record with the codes that it had; null when none of them is wrong.</returns>
    public static byte[]? MendCodes(ReadOnlySpan<byte> text, ReadOnlySpan<byte> before, Predicate<string> isCode)
    {
        var kept = JsonNode.Parse(Encoding.UTF8.GetString(text))!;
        return MendCodes(kept, JsonNode.Parse(before)!, isCode) ? Encoding.UTF8.GetBytes(kept.ToJsonString()) : null;
    }

    private static bool MendCodes(JsonNode? kept, JsonNode? before, Predicate<string> isCode)
    {
        if ((kept, before) is (JsonObject fields, JsonObject older))
            return fields.ToList().Count(field => MendCodes(field.Value, older[field.Key], isCode)) > 0;
        if ((kept, before) is (JsonArray all, JsonArray its))
            return all.ToList().Zip(its).Count(pair => MendCodes(pair.First, pair.Second, isCode)) > 0;
        if (
            (kept, before) is not (JsonValue value, JsonValue known)
            || !value.TryGetValue(out string? code)
            || !known.TryGetValue(out string? right)
            // What a player writes himself may differ by a letter from what he wrote yesterday.
            || !kept.GetPath().Contains("_code", StringComparison.Ordinal)
            || !IsNear(code, right)
            || !isCode(right)
            || isCode(code)
        )
            return false;
        kept.ReplaceWith(right);
        return true;
    }

    private static bool Mend(JsonNode? kept, JsonNode? known)
    {
        var isMended = false;
        if ((kept, known) is (JsonArray all, JsonArray its))
            foreach (var (one, other) in all.Zip(its))
                isMended |= Mend(one, other);
        if ((kept, known) is not (JsonObject fields, JsonObject names))
            return isMended;
        foreach (var name in fields.Select(static field => field.Key).Where(name => !names.ContainsKey(name)).ToList())
            if (
                names.Select(static field => field.Key).FirstOrDefault(right => !fields.ContainsKey(right) && IsNear(name, right)) is
                { } right
            )
            {
                var value = fields[name];
                fields.Remove(name);
                fields[right] = value;
                isMended = true;
            }
        foreach (var (name, value) in fields)
            isMended |= Mend(value, names[name]);
        return isMended;
    }

    private static bool IsNear(string name, string right) =>
        name.Length == right.Length && name.Zip(right).Count(static pair => pair.First != pair.Second) == 1;
}
