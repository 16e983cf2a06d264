using System.Reflection;
using System.Runtime.CompilerServices;
using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

/// <summary>The table of one class of records, and those of them that the running transaction has in hand.</summary>
internal sealed class Table : IDisposable
{
    /// <summary>Numbers below are the places of enemies in a battle, in which fighters go by their numbers.</summary>
    private const int FirstId = 1000;

    /// <summary>Bytes of records that stay in memory: all that was said lately, but few long replies.</summary>
    private const int MostKept = 1_000_000;

    /// <summary>In place of a player's number.</summary>
    private const int Everybody = -1;

    private readonly SqliteConnection connection;
    private readonly RecordWriter writer;
    private readonly Repairs repairs;
    private readonly Type type;

    /// <summary>Once written, none of them changes but in whose it is: they need not be read and compared in every transaction.</summary>
    private readonly bool isFixed;

    /// <summary>None for kinds that can't be copied: these are compared by their text, and don't stay in memory.</summary>
    private readonly Likeness<Record>? likeness;
    private int kept;
    private readonly List<Statement> statements = [];
    private readonly Statement insert;
    private readonly Statement update;
    private readonly Statement move;
    private readonly Statement delete;
    private readonly Statement byId;
    private readonly Statement byKey;
    private readonly Statement byPlayer;
    private readonly Statement namedByPlayer;
    private readonly Statement all;
    private readonly Statement outdated;
    private readonly Statement outlines;

    // Only a table of ranked records has these.
    private readonly Statement? first;
    private readonly Statement? ahead;
    private readonly Statement? before;
    private readonly Statement? after;
    private readonly Dictionary<int, Loaded> loaded = [];

    /// <summary>The loaded records by the keys that the file has for them; null where it has nothing under a key.</summary>
    private readonly Dictionary<string, Loaded?> byLoadedKey = [];

    /// <summary>All that a player has, in the file's order, where all of it is loaded; under <see cref="Everybody"/> all there is.</summary>
    private readonly Dictionary<int, List<Loaded>> loadedOf = [];

    /// <summary>Those that the running transaction has asked for: only they can have changed.</summary>
    private readonly List<Loaded> inHand = [];

    public Table(SqliteConnection connection, RecordWriter writer, Repairs repairs, Type type)
    {
        this.connection = connection;
        this.writer = writer;
        this.repairs = repairs;
        this.type = type;
        isFixed = type.GetProperties().All(IsFixed);
        likeness = Likeness.OfRecords(type);
        var name = Record.TableOf(type);
        // Each index is written with every new row, also of those that nobody looks up by it. Files of older games have some more.
        var unique = type.GetMethod(nameof(Record.Key))!.DeclaringType == typeof(Record) ? "" : "UNIQUE";
        connection.Execute(
            $"""
            CREATE TABLE IF NOT EXISTS {name} (
                id INTEGER PRIMARY KEY AUTOINCREMENT, player_id INTEGER NOT NULL, key TEXT {unique}, record TEXT NOT NULL);
            CREATE INDEX IF NOT EXISTS {name}_of_player ON {name} (player_id) WHERE player_id > 0;
            INSERT INTO sqlite_sequence (name, seq) SELECT '{name}', {FirstId - 1}
                WHERE NOT EXISTS (SELECT 1 FROM sqlite_sequence WHERE name = '{name}');
            """
        );
        insert = Prepare($"INSERT INTO {name} (player_id, key, record) VALUES ($player, $key, $record)");
        // Owner and key have an index each, which is written whenever an UPDATE names them, changed or not: hence two statements.
        update = Prepare($"UPDATE {name} SET record = $record WHERE id = $id");
        move = Prepare($"UPDATE {name} SET player_id = $player, key = $key WHERE id = $id");
        delete = Prepare($"DELETE FROM {name} WHERE id = $id");
        byId = Prepare($"SELECT id, player_id, record FROM {name} WHERE id = $id");
        byKey = Prepare($"SELECT id, player_id, record FROM {name} WHERE key = $key");
        var ofPlayer = $"SELECT id, player_id, record FROM {name} WHERE player_id = $player AND player_id > 0";
        byPlayer = Prepare($"{ofPlayer} ORDER BY id");
        namedByPlayer = Prepare($"{ofPlayer} AND key IS NOT NULL ORDER BY id");
        all = Prepare($"SELECT id, player_id, record FROM {name} ORDER BY id");
        outdated = Prepare($"SELECT id FROM {name} WHERE id <= (SELECT MAX(id) FROM {name}) - $newest");
        outlines = Prepare($"SELECT id, CASE WHEN json_valid(record) THEN json_remove(record, $field) END FROM {name} ORDER BY id");
        if (!type.IsSubclassOf(typeof(RankedRecord)))
            return;

        Sort(connection, name);
        string select = $"SELECT id, player_id, record FROM {name} WHERE board = $board";
        first = Prepare($"{select} ORDER BY behind, at, id LIMIT $most");
        ahead = Prepare($"SELECT COUNT(*) FROM {name} WHERE board = $board AND (behind, at, id) < (-$value, $at, $id)");
        before = Prepare($"{select} AND (behind, at, id) < (-$value, $at, $id) ORDER BY behind DESC, at DESC, id DESC LIMIT $most");
        after = Prepare($"{select} AND (behind, at, id) > (-$value, $at, $id) ORDER BY behind, at, id LIMIT $most");

        Statement Prepare(string text)
        {
            var statement = new Statement(connection, text);
            statements.Add(statement);
            return statement;
        }
    }

    /// <summary>How many records it has handed out, each once for each transaction.</summary>
    public long Looked { get; private set; }

    public Record? Find(int id) => (loaded.GetValueOrDefault(id) ?? Read(byId.With(id)).FirstOrDefault()) is { } found ? Hand(found) : null;

    public Record? Find(string key)
    {
        if (!byLoadedKey.TryGetValue(key, out var found) && (found = Read(byKey.With(key)).FirstOrDefault()) is null)
            Note(key, null);
        return found is null ? null : Hand(found);
    }

    public List<T> Of<T>(int playerId)
        where T : Record =>
        Hand<T>(loadedOf.TryGetValue(playerId, out var known) ? known : loadedOf[playerId] = Read(byPlayer.With(playerId)));

    /// <summary>Only those that can be found by a key.</summary>
    public List<T> NamedOf<T>(int playerId)
        where T : Record => Hand<T>(Read(namedByPlayer.With(playerId)));

    public List<T> All<T>()
        where T : Record => Hand<T>(loadedOf.TryGetValue(Everybody, out var known) ? known : loadedOf[Everybody] = Read(all));

    /// <summary>
    /// All there are without a field that may be too much for the memory: they are for reading only. Those that can't be read are removed.
    /// </summary>
    public List<T> Outlines<T>(string field)
        where T : Record
    {
        var found = new List<T>();
        var unreadable = new List<int>();
        using (var rows = outlines.With("$." + field).Rows())
            while (rows.Next())
                try
                {
                    var record = (T)Json.Read(rows.Text(1), type);
                    record.Id = rows.Number(0);
                    found.Add(record);
                }
                catch (Exception)
                {
                    unreadable.Add(rows.Number(0));
                }
        foreach (var id in unreadable)
        {
            Remove(id);
            repairs.Add(connection, type, id, owner: 0, "could not be read, and is gone");
        }
        return found;
    }

    /// <summary>The first of a board.</summary>
    public List<T> First<T>(string board, int most)
        where T : RankedRecord
    {
        Save();
        return Hand<T>(Read(first!.With(board).With(most)));
    }

    /// <summary>How many of its board are ahead of such a record; one that isn't kept stands behind all that are as far.</summary>
    public int Ahead(RankedRecord record)
    {
        Save();
        return PlaceOf(record, ahead!).Number();
    }

    /// <summary>Those who stand next to it on its board, in their order.</summary>
    public List<T> Near<T>(T record, bool ahead, int most)
        where T : RankedRecord
    {
        Save();
        var near = Read(PlaceOf(record, (ahead ? before : after)!).With(most));
        if (ahead)
            near.Reverse();
        return Hand<T>(near);
    }

    public void Add(Record record)
    {
        var text = writer.Write(record);
        var key = record.Key();
        record.Id = insert.With(record.PlayerId).With(key).With(text).Insert();
        var loaded = Take(record, key, text);
        foreach (var owner in (ReadOnlySpan<int>)[record.PlayerId, Everybody])
            if (loadedOf.TryGetValue(owner, out var all))
                all.Add(loaded);
        Hand(loaded);
    }

    public void Remove(int id)
    {
        delete.With(id).Run();
        if (!this.loaded.Remove(id, out var loaded))
            return;
        loaded.IsInHand = false;
        Note(loaded.Key, null);
        foreach (var owner in (ReadOnlySpan<int>)[loaded.PlayerId, Everybody])
            if (loadedOf.TryGetValue(owner, out var all))
                all.Remove(loaded);
    }

    public void KeepNewest(int count)
    {
        var outdated = new List<int>();
        using (var rows = this.outdated.With(count).Rows())
            while (rows.Next())
                outdated.Add(rows.Number(0));
        outdated.ForEach(Remove);
    }

    /// <summary>Writes what has changed since it was read.</summary>
    public void Save()
    {
        foreach (var loaded in inHand)
        {
            var record = loaded.Record;
            if (!loaded.IsInHand || isFixed && record.PlayerId == loaded.PlayerId)
                continue;
            if (loaded.Copy is { } copy && likeness!.AreSame(record, copy))
                continue;
            var text = writer.Write(record);
            if (text.SequenceEqual(loaded.Text) && record.PlayerId == loaded.PlayerId)
                continue;
            update.With(text).With(record.Id).Run();
            var key = record.Key();
            if (key != loaded.Key || record.PlayerId != loaded.PlayerId)
                Move(loaded, key);
            Remember(loaded, text);
        }
    }

    /// <summary>The transaction has ended.</summary>
    /// <param name="keepsRecords">Nobody uses any more what it had in hand.</param>
    public void Forget(bool keepsRecords)
    {
        foreach (var loaded in inHand)
        {
            loaded.IsInHand = false;
            if (isFixed || keepsRecords)
                continue;
            this.loaded.Remove(loaded.Record.Id);
            byLoadedKey.Remove(loaded.Key ?? "");
            loadedOf.Remove(loaded.PlayerId);
            loadedOf.Remove(Everybody);
        }
        inHand.Clear();
        if (!isFixed && likeness is null || kept >= MostKept)
            ForgetAll();
    }

    /// <summary>The transaction is undone: what stays in memory may have come with it.</summary>
    public void ForgetAll()
    {
        loaded.Clear();
        byLoadedKey.Clear();
        loadedOf.Clear();
        kept = 0;
    }

    /// <summary>The file stays taken as long as a command is left over.</summary>
    public void Dispose()
    {
        foreach (var statement in statements)
            statement.Dispose();
    }

    /// <summary>
    /// What boards are sorted by is read out of the records by the database itself, so that it can never say anything else than they do. Sorted
    /// are <c>behind</c>, the value turned round, <c>at</c> and <c>id</c>, all upwards: only so one comparison finds a place in the index.
    /// </summary>
    private static void Sort(SqliteConnection connection, string name)
    {
        if (Convert.ToInt32(connection.Read($"SELECT COUNT(*) FROM pragma_table_xinfo('{name}') WHERE name = 'behind'")) > 0)
            return;
        connection.Execute(
            $"""
            ALTER TABLE {name} ADD COLUMN board TEXT AS (json_extract(record, '$.board'));
            ALTER TABLE {name} ADD COLUMN behind INTEGER AS (-json_extract(record, '$.value'));
            ALTER TABLE {name} ADD COLUMN at TEXT AS (json_extract(record, '$.at'));
            CREATE INDEX {name}_in_order ON {name} (board, behind, at, id);
            """
        );
    }

    private static int NumberOf(Record record) => record.Id == 0 ? int.MaxValue : record.Id;

    private static Statement PlaceOf(RankedRecord record, Statement statement) =>
        statement.With(record.Board).With(record.Value).With(Json.Text(record.At)).With(NumberOf(record));

    private List<Loaded> Read(Statement statement)
    {
        var found = new List<Loaded>();
        List<(Record Record, string What)>? repaired = null;
        using var rows = statement.Rows();
        while (rows.Next())
        {
            var id = rows.Number(0);
            if (!loaded.TryGetValue(id, out var known))
            {
                var text = rows.Text(2);
                var record = Json.Read(text, type, out var mended);
                record.Id = id;
                record.PlayerId = rows.Number(1);
                known = Take(record, record.Key(), text);
                if (mended is not null)
                    (repaired ??= []).Add((record, mended));
            }
            found.Add(known);
        }
        if (repaired is not null)
            Keep(repaired);
        return found;
    }

    /// <summary>Otherwise each transaction that reads them would mend them anew, and say so.</summary>
    private void Keep(List<(Record Record, string What)> repaired)
    {
        foreach (var (record, what) in repaired)
        {
            update.With(writer.Write(record)).With(record.Id).Run();
            repairs.Add(connection, type, record.Id, record.PlayerId, what);
        }
    }

    private List<T> Hand<T>(List<Loaded> found)
        where T : Record => found.ConvertAll(loaded => (T)Hand(loaded));

    private Record Hand(Loaded loaded)
    {
        if (!loaded.IsInHand)
        {
            loaded.IsInHand = true;
            inHand.Add(loaded);
            Looked++;
        }
        return loaded.Record;
    }

    private Loaded Take(Record record, string? key, ReadOnlySpan<byte> text)
    {
        kept += text.Length;
        var loaded = this.loaded[record.Id] = new Loaded(record, record.PlayerId, key);
        Remember(loaded, text);
        Note(key, loaded);
        return loaded;
    }

    /// <summary>What the file says of the record now.</summary>
    private void Remember(Loaded loaded, ReadOnlySpan<byte> text)
    {
        if (isFixed)
            return;
        if (likeness is null)
            loaded.Text = text.ToArray();
        else
            loaded.Copy = likeness.Copy(loaded.Record);
    }

    /// <summary>Writes down that the record has another owner or key.</summary>
    private void Move(Loaded loaded, string? key)
    {
        var record = loaded.Record;
        move.With(record.PlayerId).With(key).With(record.Id).Run();
        loadedOf.Remove(loaded.PlayerId);
        loadedOf.Remove(record.PlayerId);
        Note(loaded.Key, null);
        Note(key, loaded);
        (loaded.PlayerId, loaded.Key) = (record.PlayerId, key);
    }

    /// <summary>What the file has under a key.</summary>
    private void Note(string? key, Loaded? loaded)
    {
        if (key is null)
            return;
        kept += key.Length;
        byLoadedKey[key] = loaded;
    }

    /// <summary>Set once, when it is made, to something that can't change either.</summary>
    private static bool IsFixed(PropertyInfo property) =>
        property.DeclaringType == typeof(Record)
        || (property.PropertyType.IsValueType || property.PropertyType == typeof(string))
            && property.SetMethod?.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit)) != false;

    /// <summary>A record with what it was when it was read.</summary>
    private sealed class Loaded(Record record, int playerId, string? key)
    {
        public Record Record => record;

        public int PlayerId { get; set; } = playerId;

        public string? Key { get; set; } = key;

        /// <summary>The record as it was, for kinds that can be copied.</summary>
        public Record? Copy { get; set; }

        /// <summary>The same for all others.</summary>
        public byte[] Text { get; set; } = [];

        public bool IsInHand { get; set; }
    }
}
