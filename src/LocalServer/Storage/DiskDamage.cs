using System.Text;
using LocalServer.Players;
using LocalServer.Residents;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer.Storage;

/// <summary>
/// What a disk may do to a file that its library still takes for whole: one changed letter, and a record can't be read any more or is found by
/// nobody. Yesterday's copy tells how it was.
/// </summary>
internal static class DiskDamage
{
    /// <summary>Whether the file can be used at all.</summary>
    public static bool IsUsable(SqliteConnection connection) => Passes(connection, "quick_check");

    /// <summary>Whether its indexes say what the tables do, too.</summary>
    public static bool IsWhole(SqliteConnection connection) =>
        Passes(connection, "integrity_check")
        // A record of nobody's is in no index of owners, and the check doesn't miss it there.
        && KindsIn(connection)
            .All(kind => connection.Read($"SELECT 1 FROM {Record.TableOf(kind)} NOT INDEXED WHERE player_id < 0 LIMIT 1") is null);

    /// <summary>
    /// Boards are sorted by what their records say. With one that says nothing any more no file can be used: it comes from the copy, or goes.
    /// </summary>
    public static void MendBoards(SqliteConnection connection, string copy, Repairs repairs)
    {
        foreach (var kind in KindsIn(connection).Where(static kind => kind.IsSubclassOf(typeof(RankedRecord))))
        {
            var table = Record.TableOf(kind);
            if (
                connection.Read($"SELECT sql FROM sqlite_master WHERE name = '{table}_in_order'") is not string order
                || connection.Read($"SELECT 1 FROM {table} NOT INDEXED WHERE NOT json_valid(record) LIMIT 1") is null
            )
                continue;
            connection.Execute($"BEGIN; DROP INDEX {table}_in_order");
            MendRecords(connection, copy, kind, static _ => true, isCode: null, repairs);
            var lost = new List<(int Id, int Owner)>();
            using (var statement = new Statement(connection, $"SELECT id, player_id FROM {table} NOT INDEXED WHERE NOT json_valid(record)"))
            using (var rows = statement.Rows())
                while (rows.Next())
                    lost.Add((rows.Number(0), rows.Number(1)));
            connection.Execute($"DELETE FROM {table} WHERE NOT json_valid(record); {order}; COMMIT");
            foreach (var (id, owner) in lost)
                repairs.Add(connection, kind, id, owner, "could not be read, and is gone");
        }
    }

    /// <summary>Puts what the copy says in the place of each record that can't be read, as far as it can be read there.</summary>
    /// <param name="isCode">Whether there is such a code: one that was right in the copy is put right.</param>
    public static void MendRecords(SqliteConnection connection, string copy, Predicate<string> isCode, Repairs repairs)
    {
        foreach (var kind in KindsIn(connection))
            MendRecords(connection, copy, kind, static _ => true, isCode, repairs);
    }

    /// <summary>The same only for what belongs to residents or to nobody.</summary>
    public static void MendResidents(SqliteConnection connection, string copy, Predicate<string> isCode, Repairs repairs)
    {
        var residents = new HashSet<int> { 0 };
        ForEach(connection, typeof(Resident), row => residents.Add(row.Owner));
        foreach (var kind in KindsIn(connection))
            MendRecords(connection, copy, kind, row => residents.Contains(kind == typeof(Player) ? row.Id : row.Owner), isCode, repairs);
    }

    private static void MendRecords(
        SqliteConnection connection,
        string copy,
        Type kind,
        Predicate<Row> isMeant,
        Predicate<string>? isCode,
        Repairs repairs
    )
    {
        // Records that say the same as in the copy are left alone.
        var before = new Dictionary<int, byte[]>();
        LookAtCopy(copy, kind, row =>
        {
            if (row.Record is not null)
                before[row.Id] = row.Text.ToArray();
        });
        var mended = new List<(int Id, int Owner, byte[] Text, string What)>();
        ForEach(connection, kind, row =>
        {
            if (!before.TryGetValue(row.Id, out var older) || row.Text.SequenceEqual(older) || !isMeant(row))
                return;
            if (row.Record is null)
                mended.Add(
                    (row.Id, row.Owner, older, $"could not be read, and is as in the copy from {Json.Text(File.GetLastWriteTime(copy))}")
                );
            else if (isCode is not null && Misspelling.MendCodes(row.Text, older, isCode) is { } right)
                mended.Add((row.Id, row.Owner, right.Text, right.What));
        });
        using var update = new Statement(connection, $"UPDATE {Record.TableOf(kind)} SET record = $record WHERE id = $id");
        foreach (var (id, owner, text, what) in mended)
        {
            update.With(text).With(id).Run();
            repairs.Add(connection, kind, id, owner, what);
        }
    }

    /// <summary>
    /// Makes the indexes anew out of the tables. Where it is the table that says a wrong owner or key, the index still knows the right one, and
    /// the table gets it back. What nobody can tell stays as it is.
    /// </summary>
    public static void MendIndexes(SqliteConnection connection, string copy, Repairs repairs)
    {
        var owners = KindsIn(connection).ToDictionary(static kind => kind, kind => OwnersByIndex(connection, kind));
        connection.Execute("BEGIN");
        try
        {
            connection.Execute("REINDEX");
            var players = new HashSet<int>();
            ForEach(connection, typeof(Player), row => players.Add(row.Id));
            var changed = owners.SelectMany(kind => GiveBack(connection, copy, kind.Key, kind.Value, players)).ToList();
            connection.Execute("COMMIT");
            repairs.Add("the file was damaged, and its indexes are made anew");
            foreach (var (kind, id, owner, what) in changed)
                repairs.Add(connection, kind, id, owner, what);
        }
        catch (SqliteException)
        {
            // Two records have the same key now, or one can't be sorted. The indexes as they were lead to almost everything.
            connection.Execute("ROLLBACK");
        }
    }

    /// <param name="known">The owners whom the index has named.</param>
    private static List<(Type Kind, int Id, int Owner, string What)> GiveBack(
        SqliteConnection connection,
        string copy,
        Type kind,
        Dictionary<int, int> known,
        HashSet<int> players
    )
    {
        var changed = new List<(int Id, int Owner, string? Key, string What)>();
        Dictionary<int, int>? before = null;
        ForEach(connection, kind, row =>
        {
            if (row.Record is not { } record)
                return;
            if (known.TryGetValue(row.Id, out var owner) && owner != row.Owner && players.Contains(owner))
            {
                if (before is null)
                {
                    before = [];
                    LookAtCopy(copy, kind, older => before[older.Id] = older.Owner);
                }
                if (!players.Contains(row.Owner) || before.GetValueOrDefault(row.Id) == owner)
                    record.PlayerId = owner;
            }
            if (record.PlayerId != row.Owner)
                changed.Add((row.Id, record.PlayerId, record.Key(), $"had become player {row.Owner}'s"));
            else if ((record.Key() ?? "") != row.Key)
                changed.Add((row.Id, record.PlayerId, record.Key(), "had another key than it says"));
        });
        using var update = new Statement(connection, $"UPDATE {Record.TableOf(kind)} SET player_id = $player, key = $key WHERE id = $id");
        foreach (var (id, owner, key, _) in changed)
            update.With(owner).With(key).With(id).Run();
        return changed.ConvertAll(record => (kind, record.Id, record.Owner, record.What));
    }

    private static Dictionary<int, int> OwnersByIndex(SqliteConnection connection, Type kind)
    {
        var table = Record.TableOf(kind);
        var owners = new Dictionary<int, int>();
        // A table that a step has renamed gets its index when somebody first asks for it.
        if (connection.Read($"SELECT 1 FROM sqlite_master WHERE type = 'index' AND name = '{table}_of_player'") is null)
            return owners;
        using var statement = new Statement(
            connection,
            $"SELECT id, player_id FROM {table} INDEXED BY {table}_of_player WHERE player_id > 0"
        );
        using var rows = statement.Rows();
        while (rows.Next())
            owners[rows.Number(0)] = rows.Number(1);
        return owners;
    }

    private static bool Passes(SqliteConnection connection, string check)
    {
        try
        {
            return connection.Read($"PRAGMA {check}(1)") is "ok";
        }
        catch (SqliteException problem) when (problem.SqliteErrorCode == raw.SQLITE_ERROR)
        {
            // What a board is sorted by can't be read out of a record.
            return false;
        }
    }

    private static IEnumerable<Type> KindsIn(SqliteConnection connection) =>
        Record.Kinds.Where(kind => connection.HasTable(Record.TableOf(kind)));

    private static void LookAtCopy(string copy, Type kind, Action<Row> look)
    {
        if (!File.Exists(copy))
            return;
        using var connection = Sql.ConnectionTo(copy);
        try
        {
            connection.Open();
            if (connection.HasTable(Record.TableOf(kind)))
                ForEach(connection, kind, look);
        }
        catch (SqliteException)
        {
            // A copy that is damaged itself tells nothing.
        }
    }

    private static void ForEach(SqliteConnection connection, Type kind, Action<Row> look)
    {
        // No index is asked: it may be what is wrong.
        using var statement = new Statement(connection, $"SELECT id, player_id, key, record FROM {Record.TableOf(kind)} NOT INDEXED");
        using var rows = statement.Rows();
        while (rows.Next())
            look(new Row(kind, rows.Number(0), rows.Number(1), Encoding.UTF8.GetString(rows.Text(2)), rows.Text(3)));
    }

    /// <summary>What the file says of a record.</summary>
    private readonly ref struct Row
    {
        public Row(Type kind, int id, int owner, string key, ReadOnlySpan<byte> text)
        {
            (Id, Owner, Key) = (id, owner, key);
            Text = text;
            try
            {
                var record = Json.Read(text, kind);
                (record.Id, record.PlayerId) = (id, owner);
                record.Key();
                Record = record;
            }
            catch (Exception)
            {
                // A row without a record is one that can't be read.
            }
        }

        public int Id { get; }

        public int Owner { get; }

        /// <summary>Empty for none.</summary>
        public string Key { get; }

        public ReadOnlySpan<byte> Text { get; }

        /// <summary>Null when it can't be read.</summary>
        public Record? Record { get; }
    }
}
