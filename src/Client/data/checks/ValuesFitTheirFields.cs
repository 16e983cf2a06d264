/*
 * Turns the binder's reports into problems and adds those for unreadable times, which it seeks in
 * the rows as written of every list.
 */
using System.Text.Json;
using Orvane.Extensions;

namespace Orvane.VO.Checks;

/// <summary>Rows that the binder had to leave out, and times that nobody can read.</summary>
public sealed class ValuesFitTheirFields : IMasterCheck
{
    /// <summary>
    /// Row 0 and an empty list name make MasterProblem print the report alone.
    /// </summary>
    public IEnumerable<MasterProblem> Run(MasterContent content) =>
        content.BadRows.Select(report => new MasterProblem("", 0, report)).Concat(content.Lists.SelectMany(list => Times(content, list)));

    private static IEnumerable<MasterProblem> Times(MasterContent content, string list) =>
        content
            .Rows(list)
            .SelectMany((row, index) => UnreadableTimes(row).Select(time => new MasterProblem(list, index + 1, $"'{time}' is no time")));

    /// <summary>
    /// MaxValue serves as the mark for unreadable text, while the MinValue fallback passes. Only
    /// string members directly in the row whose names end in '_at' are tried.
    /// </summary>
    private static IEnumerable<string> UnreadableTimes(JsonElement row) =>
        row.ValueKind != JsonValueKind.Object
            ? []
            : row.EnumerateObject()
                .Where(member => member.Name.EndsWith("_at", StringComparison.Ordinal) && member.Value.ValueKind == JsonValueKind.String)
                .Select(member => member.Value.GetString()!)
                .Where(text => text.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MaxValue) == DateTime.MaxValue);
}
