using System.Globalization;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Rules.Formulas;

namespace LocalServer.Storage;

/// <summary>
/// A machine's clock may have been ahead for a while. What was written then lies in the future once it is right again, and everything that
/// comes back with time would stand still until then: it is brought back by as much as the clock was.
/// </summary>
internal static partial class WrongClock
{
    /// <summary>Less than that is no mistake worth mending.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(5);

    /// <param name="last">When the server last knew what time it was.</param>
    public static void Mend(SqliteConnection connection, DateTime last, DateTime now)
    {
        var ahead = last - now;
        if (ahead < Tolerance)
            return;
        foreach (var table in Tables(connection))
        foreach (var (id, record) in Rows(connection, table))
        {
            var mended = Time().Replace(record, match => Back(match.Value, now, ahead));
            if (mended == record)
                continue;
            using var update = connection.CreateCommand();
            update.CommandText = $"UPDATE {table} SET record = $record WHERE id = $id";
            update.Parameters.AddWithValue("record", mended);
            update.Parameters.AddWithValue("id", id);
            update.ExecuteNonQuery();
        }
    }

    private static string Back(string text, DateTime now, TimeSpan ahead) =>
        DateTime.TryParseExact(text, RelativeTime.Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) && time > now
            ? (time - ahead).ToString(RelativeTime.Format, CultureInfo.InvariantCulture)
            : text;

    private static List<string> Tables(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'";
        using var reader = command.ExecuteReader();
        var names = new List<string>();
        while (reader.Read())
            names.Add(reader.GetString(0));
        return names;
    }

    private static List<(long Id, string Record)> Rows(SqliteConnection connection, string table)
    {
        using var command = connection.CreateCommand();
        command.CommandText = $"SELECT id, record FROM {table}";
        using var reader = command.ExecuteReader();
        var rows = new List<(long, string)>();
        while (reader.Read())
            rows.Add((reader.GetInt64(0), reader.GetString(1)));
        return rows;
    }

    [GeneratedRegex(@"\d{4}/\d\d/\d\d \d\d:\d\d:\d\d")]
    private static partial Regex Time();
}
