using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Rules.Formulas;

namespace LocalServer.Storage;

/// <summary>
/// A machine's clock may have been ahead for a while. What was written then lies in the future once it is right again, and everything that
/// comes back with time would stand still until then: it is brought back by as much as the clock was, but for what is
/// <see cref="NeverMovedAttribute">never moved</see>.
/// </summary>
internal static partial class WrongClock
{
    /// <summary>Less than that is no mistake worth mending.</summary>
    public static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(5);

    /// <summary>The table and name of each time that stays.</summary>
    private static readonly Lazy<HashSet<(string Table, string Name)>> NeverMoved = new(() =>
        [
            .. Record.Kinds.SelectMany(static type =>
                type.GetProperties()
                    .Where(static property => property.IsDefined(typeof(NeverMovedAttribute)))
                    .Select(property => (Record.TableOf(type), JsonNamingPolicy.SnakeCaseLower.ConvertName(property.Name)))
            ),
        ]
    );

    /// <param name="ahead">By how much the clock was ahead.</param>
    public static void Mend(SqliteConnection connection, TimeSpan ahead, DateTime now, Repairs repairs)
    {
        foreach (var table in Tables(connection))
        {
            var count = Rows(connection, table).Count(row => Mend(connection, table, row.Id, row.Record, ahead, now));
            if (count > 0)
                repairs.Add(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"times of {table} are brought back by {ahead:%d} days {ahead:hh\\:mm\\:ss}, by which the clock was ahead (records: {count})"
                    )
                );
        }
    }

    private static bool Mend(SqliteConnection connection, string table, long id, string record, TimeSpan ahead, DateTime now)
    {
        var mended = Time().Replace(record, match => Back(table, match, now, ahead));
        if (mended == record)
            return false;
        using var update = connection.CreateCommand();
        update.CommandText = $"UPDATE {table} SET record = $record WHERE id = $id";
        update.Parameters.AddWithValue("record", mended);
        update.Parameters.AddWithValue("id", id);
        update.ExecuteNonQuery();
        return true;
    }

    private static string Back(string table, Match match, DateTime now, TimeSpan ahead) =>
        DateTime.TryParseExact(
            match.Groups["time"].Value,
            RelativeTime.Format,
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var time
        )
        && time > now
        && !NeverMoved.Value.Contains((table, match.Groups["name"].Value))
            ? $"{match.Groups["before"]}\"{(time - ahead).ToString(RelativeTime.Format, CultureInfo.InvariantCulture)}\""
            : match.Value;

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

    /// <summary>A whole value. Within a text it is part of a name, such as that of a term.</summary>
    [GeneratedRegex(@"(?<before>(""(?<name>\w+)"":)?)""(?<time>\d{4}/\d\d/\d\d \d\d:\d\d:\d\d)""")]
    private static partial Regex Time();
}
