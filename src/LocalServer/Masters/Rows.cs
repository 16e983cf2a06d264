using System.Globalization;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Masters;

/// <summary>Reading the fields of a row: what it does not say is nothing.</summary>
public static class Rows
{
    public static string Text(this JObject row, string name) => (string?)row[name] ?? "";

    public static int Number(this JObject row, string name) => (int?)row[name] ?? 0;

    public static bool Flag(this JObject row, string name) => (bool?)row[name] ?? false;

    public static IEnumerable<string> Texts(this JObject row, string name) => row[name]?.Select(value => (string)value!) ?? [];

    public static IEnumerable<int> Numbers(this JObject row, string name) => row[name]?.Select(value => (int)value) ?? [];

    public static IEnumerable<JObject> Parts(this JObject row, string name) => row[name]?.Cast<JObject>() ?? [];

    public static DateTime? Time(this JObject row, string name) =>
        (string?)row[name] is { Length: > 0 } text
        && (TimeText.TryRead<char>(text, out var time) || DateTime.TryParse(text, CultureInfo.InvariantCulture, out time))
            ? time
            : null;

    /// <summary>Whether a row that names a time is open; one that names none always is.</summary>
    public static bool IsOpen(this JObject row, DateTime now) =>
        (row.Time("beginning_at") is not { } beginning || beginning <= now) && (row.Time("end_at") is not { } end || now <= end);
}
