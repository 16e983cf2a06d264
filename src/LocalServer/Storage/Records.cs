using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer.Storage;

/// <summary>
/// What a transaction sees of all that is kept. Whoever asks twice gets the same object, and what is changed in it is saved at the
/// end of the transaction.
/// </summary>
public sealed class Records
{
    private readonly SqliteConnection connection;
    private readonly Repairs repairs;
    private readonly RecordWriter writer = new();
    private readonly Dictionary<Type, Table> tables = [];

    /// <summary>Those that the running transaction has asked for: only they can have something to save.</summary>
    private readonly HashSet<Table> used = [];

    /// <summary>The kinds whose table was first asked for in the running transaction.</summary>
    private readonly List<Type> @new = [];

    internal Records(SqliteConnection connection, Repairs repairs) => (this.connection, this.repairs) = (connection, repairs);

    public T? Find<T>(int id)
        where T : Record => (T?)TableOf<T>().Find(id);

    public T? Find<T>(string key)
        where T : Record => (T?)TableOf<T>().Find(key);

    /// <summary>What a player has for a code, for kinds of which he has one for each.</summary>
    public T? Find<T>(int playerId, string code)
        where T : Record => Find<T>(Record.KeyOf(playerId, code));

    /// <summary>What belongs to a player, oldest first.</summary>
    public List<T> Of<T>(int playerId)
        where T : Record => TableOf<T>().Of<T>(playerId);

    /// <summary>The same without those that have no key of their own, for kinds of which most have none.</summary>
    public List<T> NamedOf<T>(int playerId)
        where T : Record => TableOf<T>().NamedOf<T>(playerId);

    public List<T> All<T>()
        where T : Record => TableOf<T>().All<T>();

    /// <summary>
    /// All without a field that may be too much for the memory: they are for reading only. Those that can't be read are removed.
    /// </summary>
    public List<T> Outlines<T>(string field)
        where T : Record => TableOf<T>().Outlines<T>(field);

    /// <summary>The first of a board.</summary>
    public List<T> First<T>(string board, int most)
        where T : RankedRecord => TableOf<T>().First<T>(board, most);

    /// <summary>How many stand ahead of the record on its board. It may be one that nobody keeps, to ask where such a value would stand.</summary>
    public int Ahead<T>(T record)
        where T : RankedRecord => TableOf<T>().Ahead(record);

    /// <summary>Those next to the record on its board, in their order.</summary>
    /// <param name="ahead">Those who are better; otherwise those who are not as good.</param>
    public List<T> Near<T>(T record, bool ahead, int most)
        where T : RankedRecord => TableOf<T>().Near(record, ahead, most);

    public T Add<T>(T record)
        where T : Record
    {
        TableOf<T>().Add(record);
        return record;
    }

    public void Remove<T>(T record)
        where T : Record => TableOf<T>().Remove(record.Id);

    /// <summary>The same without reading it first.</summary>
    public void Remove<T>(int id)
        where T : Record => TableOf<T>().Remove(id);

    /// <summary>Drops the oldest records of a kind that is only needed for a while.</summary>
    public void KeepNewest<T>(int count)
        where T : Record => TableOf<T>().KeepNewest(count);

    /// <summary>
    /// The same among some that nobody owns anything by: letters, news, what was given up. What players have collected or arranged is never too old.
    /// </summary>
    /// <param name="those">The oldest first.</param>
    public void KeepNewest<T>(IEnumerable<T> those, int count)
        where T : Record
    {
        foreach (var old in those.SkipLast(count).ToList())
            Remove(old);
    }

    /// <summary>How many records were looked at so far: whatever each request looks at, everybody else waits for.</summary>
    public long Looked => tables.Values.Sum(static table => table.Looked);

    /// <summary>How many rows were written so far. It is another number as soon as anything has changed.</summary>
    public int Written
    {
        get
        {
            Save();
            return raw.sqlite3_total_changes(connection.Handle);
        }
    }

    /// <summary>The clock may have been ahead when all this was written. In a transaction of its own: whatever it has read is forgotten.</summary>
    public void BelieveClock(DateTime now)
    {
        if (Find<Clock>("clock") is { } clock && clock.At - now is var ahead && ahead >= WrongClock.Tolerance)
        {
            WrongClock.Mend(connection, ahead, now, repairs);
            ForgetTables();
        }
        Clock.Note(this, now);
    }

    internal void MendResidents(string copy, Predicate<string> isCode)
    {
        DiskDamage.MendResidents(connection, copy, isCode, repairs);
        ForgetTables();
    }

    internal void Save()
    {
        foreach (var table in used)
            table.Save();
    }

    internal void Forget(bool keepsRecords)
    {
        @new.Clear();
        foreach (var table in used)
            table.Forget(keepsRecords);
        used.Clear();
    }

    /// <summary>The running transaction has failed, and a table that was made within it has gone with it.</summary>
    internal void Undo()
    {
        foreach (var table in used)
            table.ForgetAll();
        foreach (var type in @new)
            if (tables.Remove(type, out var table))
                table.Dispose();
    }

    /// <summary>For whoever changes the file itself, or closes it.</summary>
    internal void ForgetTables()
    {
        foreach (var table in tables.Values)
            table.Dispose();
        tables.Clear();
        used.Clear();
    }

    private Table TableOf<T>()
        where T : Record
    {
        if (!tables.TryGetValue(typeof(T), out var table))
        {
            @new.Add(typeof(T));
            tables[typeof(T)] = table = new Table(connection, writer, repairs, typeof(T));
        }
        used.Add(table);
        return table;
    }
}
