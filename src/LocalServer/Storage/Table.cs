using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

/// <summary>The table of one class of records, and those of them that the running transaction has in hand.</summary>
internal sealed class Table : IDisposable
{
    /// <summary>Numbers below are the places of enemies in a battle, in which fighters go by their numbers.</summary>
    private const int FirstId = 1000;

    /// <summary>Bytes of records that never change which stay in memory: all that was said lately, but few long replies.</summary>
    private const int MostKept = 1_000_000;

    private readonly RecordWriter _writer;
    private readonly Type _type;

    /// <summary>Once written, none of them changes but in whose it is: they need not be read and compared in every transaction.</summary>
    private readonly bool _isFixed;
    private int _kept;
    private readonly SqliteCommand _insert;
    private readonly SqliteCommand _update;
    private readonly SqliteCommand _delete;
    private readonly SqliteCommand _byId;
    private readonly SqliteCommand _byKey;
    private readonly SqliteCommand _byPlayer;
    private readonly SqliteCommand _namedByPlayer;
    private readonly SqliteCommand _all;
    private readonly SqliteCommand _forget;

    // Only a table of ranked records has these.
    private readonly SqliteCommand? _first;
    private readonly SqliteCommand? _ahead;
    private readonly SqliteCommand? _before;
    private readonly SqliteCommand? _after;
    private readonly Dictionary<int, Loaded> _loaded = [];

    /// <summary>The loaded records by the keys that the file has for them; null where it has nothing under a key.</summary>
    private readonly Dictionary<string, Loaded?> _byLoadedKey = [];

    public Table(SqliteConnection connection, RecordWriter writer, Type type)
    {
        _writer = writer;
        _type = type;
        _isFixed = type.GetProperties().All(IsFixed);
        var name = Record.TableOf(type);
        using var create = Command(
            $"""
            CREATE TABLE IF NOT EXISTS {name} (id INTEGER PRIMARY KEY AUTOINCREMENT, player_id INTEGER NOT NULL, key TEXT UNIQUE, record TEXT NOT NULL);
            CREATE INDEX IF NOT EXISTS {name}_of_player ON {name} (player_id);
            INSERT INTO sqlite_sequence (name, seq) SELECT '{name}', {FirstId - 1}
                WHERE NOT EXISTS (SELECT 1 FROM sqlite_sequence WHERE name = '{name}');
            """
        );
        create.ExecuteNonQuery();
        _insert = Command(
            $"INSERT INTO {name} (player_id, key, record) VALUES ($player, $key, $record) RETURNING id",
            "player",
            "key",
            "record"
        );
        _update = Command(
            $"UPDATE {name} SET player_id = $player, key = $key, record = $record WHERE id = $id",
            "id",
            "player",
            "key",
            "record"
        );
        _delete = Command($"DELETE FROM {name} WHERE id = $id", "id");
        _byId = Command($"SELECT id, player_id, record FROM {name} WHERE id = $id", "id");
        _byKey = Command($"SELECT id, player_id, record FROM {name} WHERE key = $key", "key");
        _byPlayer = Command($"SELECT id, player_id, record FROM {name} WHERE player_id = $player ORDER BY id", "player");
        _namedByPlayer = Command(
            $"SELECT id, player_id, record FROM {name} WHERE player_id = $player AND key IS NOT NULL ORDER BY id",
            "player"
        );
        _all = Command($"SELECT id, player_id, record FROM {name} ORDER BY id");
        _forget = Command($"DELETE FROM {name} WHERE id <= (SELECT MAX(id) FROM {name}) - $newest RETURNING id", "newest");
        if (!type.IsSubclassOf(typeof(RankedRecord)))
            return;

        Sort(connection, name);
        string select = $"SELECT id, player_id, record FROM {name} WHERE board = $board";
        _first = Command($"{select} ORDER BY behind, at, id LIMIT $most", "board", "most");
        _ahead = Command(
            $"SELECT COUNT(*) FROM {name} WHERE board = $board AND (behind, at, id) < (-$value, $at, $id)",
            "board",
            "value",
            "at",
            "id"
        );
        _before = Command(
            $"{select} AND (behind, at, id) < (-$value, $at, $id) ORDER BY behind DESC, at DESC, id DESC LIMIT $most",
            "board",
            "value",
            "at",
            "id",
            "most"
        );
        _after = Command(
            $"{select} AND (behind, at, id) > (-$value, $at, $id) ORDER BY behind, at, id LIMIT $most",
            "board",
            "value",
            "at",
            "id",
            "most"
        );

        SqliteCommand Command(string text, params string[] parameters)
        {
            var command = connection.CreateCommand();
            command.CommandText = text;
            foreach (var parameter in parameters)
                command.Parameters.Add(new SqliteParameter("$" + parameter, null));
            return command;
        }
    }

    public Record? Find(int id) => _loaded.TryGetValue(id, out var known) ? known.Record : Read(_byId, id).FirstOrDefault();

    public Record? Find(string key)
    {
        if (_byLoadedKey.TryGetValue(key, out var known))
            return known?.Record;
        var found = Read(_byKey, key).FirstOrDefault();
        if (found is null)
            Note(key, null);
        return found;
    }

    public List<Record> Of(int playerId) => Read(_byPlayer, playerId);

    /// <summary>Only those that can be found by a key.</summary>
    public List<Record> NamedOf(int playerId) => Read(_namedByPlayer, playerId);

    public List<Record> All() => Read(_all);

    /// <summary>The first of a board.</summary>
    public List<Record> First(string board, int most)
    {
        Save();
        return Read(_first!, board, most);
    }

    /// <summary>How many of its board are ahead of such a record; one that isn't kept stands behind all that are as far.</summary>
    public int Ahead(RankedRecord record)
    {
        Save();
        Fill(_ahead!, record.Board, record.Value, Json.Text(record.At), NumberOf(record));
        return Convert.ToInt32(_ahead!.ExecuteScalar());
    }

    /// <summary>Those who stand next to it on its board, in their order.</summary>
    public List<Record> Near(RankedRecord record, bool ahead, int most)
    {
        Save();
        var near = Read((ahead ? _before : _after)!, record.Board, record.Value, Json.Text(record.At), NumberOf(record), most);
        if (ahead)
            near.Reverse();
        return near;
    }

    public void Add(Record record)
    {
        var text = _writer.Write(record);
        var key = record.Key();
        Fill(_insert, record.PlayerId, key, Encoding.UTF8.GetString(text));
        record.Id = Convert.ToInt32(_insert.ExecuteScalar());
        Take(record, key, text.ToArray());
    }

    public void Remove(Record record)
    {
        Fill(_delete, record.Id);
        _delete.ExecuteNonQuery();
        Drop(record.Id);
    }

    public void KeepNewest(int count)
    {
        Fill(_forget, count);
        using var gone = _forget.ExecuteReader();
        while (gone.Read())
            Drop(gone.GetInt32(0));
    }

    /// <summary>Writes what has changed since it was read.</summary>
    public void Save()
    {
        foreach (var loaded in _loaded.Values)
        {
            var record = loaded.Record;
            if (_isFixed && record.PlayerId == loaded.PlayerId)
                continue;
            var text = _writer.Write(record);
            if (text.SequenceEqual(loaded.Text) && record.PlayerId == loaded.PlayerId)
                continue;
            var key = record.Key();
            Fill(_update, record.Id, record.PlayerId, key, Encoding.UTF8.GetString(text));
            _update.ExecuteNonQuery();
            if (key != loaded.Key)
            {
                Note(loaded.Key, null);
                Note(key, loaded);
            }
            (loaded.PlayerId, loaded.Key, loaded.Text) = (record.PlayerId, key, text.ToArray());
        }
    }

    /// <summary>The transaction has ended.</summary>
    public void Forget()
    {
        if (_isFixed && _kept < MostKept)
            return;
        _loaded.Clear();
        _byLoadedKey.Clear();
        _kept = 0;
    }

    /// <summary>The file stays taken as long as a command is left over.</summary>
    public void Dispose()
    {
        foreach (
            var command in (SqliteCommand?[])
                [_insert, _update, _delete, _byId, _byKey, _byPlayer, _namedByPlayer, _all, _forget, _first, _ahead, _before, _after]
        )
            command?.Dispose();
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

    private List<Record> Read(SqliteCommand command, params object[] values)
    {
        Fill(command, values);
        var found = new List<Record>();
        using var reader = command.ExecuteReader();
        while (reader.Read())
        {
            var id = reader.GetInt32(0);
            if (!_loaded.TryGetValue(id, out var known))
            {
                var text = reader.GetFieldValue<byte[]>(2);
                var record = Json.Read(text, _type);
                record.Id = id;
                record.PlayerId = reader.GetInt32(1);
                known = Take(record, record.Key(), text);
            }
            found.Add(known.Record);
        }
        return found;
    }

    private Loaded Take(Record record, string? key, byte[] text)
    {
        _kept += text.Length;
        var loaded = _loaded[record.Id] = new Loaded(record, record.PlayerId, key, _isFixed ? [] : text);
        Note(key, loaded);
        return loaded;
    }

    private void Drop(int id)
    {
        if (_loaded.Remove(id, out var loaded))
            Note(loaded.Key, null);
    }

    /// <summary>What the file has under a key.</summary>
    private void Note(string? key, Loaded? loaded)
    {
        if (key is null)
            return;
        _kept += key.Length;
        _byLoadedKey[key] = loaded;
    }

    /// <summary>Set once, when it is made, to something that can't change either.</summary>
    private static bool IsFixed(PropertyInfo property) =>
        property.DeclaringType == typeof(Record)
        || (property.PropertyType.IsValueType || property.PropertyType == typeof(string))
            && property.SetMethod?.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit)) != false;

    private static void Fill(SqliteCommand command, params object?[] values)
    {
        for (var place = 0; place < values.Length; place++)
            command.Parameters[place].Value = values[place] ?? DBNull.Value;
    }

    /// <summary>A record with what it was when it was read.</summary>
    private sealed class Loaded(Record record, int playerId, string? key, byte[] text)
    {
        public Record Record => record;

        public int PlayerId { get; set; } = playerId;

        public string? Key { get; set; } = key;

        public byte[] Text { get; set; } = text;
    }
}
