using System.Text.Json;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer.Storage;

/// <summary>
/// The file with all that the server keeps. One thread works on it, one job after the other; when a task ends, what it changed is on the
/// disk (<see cref="DiskLog"/>).
/// </summary>
public sealed class Database : IDisposable
{
    private readonly Inbox<Job> jobs = new();
    private readonly SqliteConnection connection;
    private readonly Repairs repairs = new();
    private readonly Records records;
    private readonly DiskLog log;
    private readonly Thread thread;
    private readonly string file;

    /// <summary>Somebody has asked for a record that can't be read.</summary>
    private bool hasMetDamage;

    // What every transaction says.
    private readonly Statement begin;
    private readonly Statement commit;

    /// <param name="restoredFrom">The copy has taken the file's place already.</param>
    /// <exception cref="UnusableFileException">Another server has the file, or it can't be read.</exception>
    /// <exception cref="IOException">There is no room for the copy that should take its place.</exception>
    public Database(string file, DateTime? restoredFrom = null)
    {
        this.file = file;
        (connection, var restoredNow) = Open(file, repairs);
        RestoredFrom = restoredNow ?? restoredFrom;
        records = new Records(connection, repairs);
        begin = new Statement(connection, "BEGIN");
        commit = new Statement(connection, "COMMIT");
        log = new DiskLog(file);
        thread = new Thread(Work) { Name = "Database", IsBackground = true };
        thread.Start();
    }

    /// <summary>When the copy was made that has taken the place of a damaged or missing file; null when the file was whole.</summary>
    public DateTime? RestoredFrom { get; }

    /// <summary>Somebody has logged in: what the file says can be read, and may take the place of the copy from before.</summary>
    public bool IsProven { get; set; }

    /// <summary>Whether the game's rows know a code: a wrong one is a letter that a disk has changed.</summary>
    public Predicate<string> IsCode { get; set; } = static _ => false;

    /// <summary>Tells in a line each what is mended in the file, and at once what has been since it was opened.</summary>
    public void TellRepairs(Action<string> tell) => repairs.TellTo(tell);

    /// <summary>Runs as one transaction: all of it is kept, or nothing when it throws. The records that it returns are the caller's.</summary>
    public Task<T> Run<T>(Func<Records, T> work) => Run(work, keepsRecords: false, onDisk: null);

    /// <summary>
    /// The same for work whose records nobody uses after it: they stay in memory, where the next one finds them sooner, and may change them.
    /// </summary>
    /// <param name="onDisk">Called once all of it is kept, in the order of the transactions. All others wait meanwhile: it only hands on.</param>
    public Task<T> RunKeepingRecords<T>(Func<Records, T> work, Action? onDisk = null) => Run(work, keepsRecords: true, onDisk);

    /// <summary>Takes what can't be read of residents from the copy: nobody's own game goes back for that.</summary>
    public Task MendResidents() => Run(records => records.MendResidents(SafetyCopy.NameOf(file), IsCode));

    private Task<T> Run<T>(Func<Records, T> work, bool keepsRecords, Action? onDisk)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        T result = default!;
        jobs.Add(
            new Job(
                () => result = work(records),
                keepsRecords,
                problem =>
                {
                    if (problem is not null)
                    {
                        done.SetException(problem);
                        return;
                    }
                    onDisk?.Invoke();
                    done.SetResult(result);
                }
            )
        );
        return done.Task;
    }

    public Task Run(Action<Records> work) =>
        Run(records =>
        {
            work(records);
            return true;
        });

    public void Dispose()
    {
        jobs.Close();
        thread.Join();
        log.Dispose();
        records.ForgetTables();
        begin.Dispose();
        commit.Dispose();
        var isDue = SafetyCopy.IsDue(file);
        var isUsable = IsProven && (isDue || hasMetDamage) && DiskDamage.IsUsable(connection);
        // The old copy still has what is damaged here, and is about to be replaced.
        if (isUsable)
            DiskDamage.MendRecords(connection, SafetyCopy.NameOf(file), IsCode, repairs);
        repairs.Tell();
        connection.Dispose();
        if (isUsable && isDue)
            SafetyCopy.Make(file);
    }

    private static (SqliteConnection Connection, DateTime? RestoredFrom) Open(string file, Repairs repairs)
    {
        try
        {
            try
            {
                return (Connect(file, repairs), null);
            }
            catch (SqliteException problem) when (IsDamage(problem))
            {
                // Not in the condition above, where nobody hears that the disk is full.
                if (SafetyCopy.Restore(file) is not { } exchange)
                    throw;
                // It has given way with all that was mended in it.
                repairs.Undo();
                return (Connect(file, repairs), exchange.MadeAt);
            }
        }
        catch (SqliteException problem)
        {
            throw Explain(problem, file);
        }
    }

    private static bool IsDamage(SqliteException problem) => problem.SqliteErrorCode is raw.SQLITE_NOTADB or raw.SQLITE_CORRUPT;

    private static SqliteConnection Connect(string file, Repairs repairs)
    {
        // A new game may only begin where nobody has played before. Opened, a missing file would take its log with it.
        if (SafetyCopy.Exists(file) && !SafetyCopy.HasContent(file))
            throw new SqliteException("the file is missing or empty", raw.SQLITE_CORRUPT);
        var connection = Sql.ConnectionTo(file);
        try
        {
            connection.Open();
            // A commit only writes to the log, whose way to the disk is ours to wait for; of itself the library sees to it that a file is whole
            // after a power failure. Pages go from the log to their places only after many changes: those that change all the time go there once.
            foreach (
                var setting in (string[])
                    ["locking_mode=EXCLUSIVE", "journal_mode=WAL", "synchronous=NORMAL", "cache_size=-32000", "wal_autocheckpoint=16000"]
            )
                connection.Execute("PRAGMA " + setting);
            var isWhole = DiskDamage.IsWhole(connection);
            if (!isWhole)
            {
                DiskDamage.MendBoards(connection, SafetyCopy.NameOf(file), repairs);
                if (!DiskDamage.IsUsable(connection))
                    throw new SqliteException("the file is damaged", raw.SQLITE_CORRUPT);
            }
            if (!Steps.HasBegun(connection) && SafetyCopy.Exists(file))
                throw new SqliteException("the file has no content", raw.SQLITE_CORRUPT);
            Steps.Take(connection, file);
            if (!isWhole)
                DiskDamage.MendIndexes(connection, SafetyCopy.NameOf(file), repairs);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    private void Work()
    {
        while (this.jobs.TakeAll() is { Count: > 0 } jobs)
            foreach (var job in jobs)
            {
                var before = raw.sqlite3_total_changes(connection.Handle);
                var problem = Transact(job);
                log.Add(hasWritten: raw.sqlite3_total_changes(connection.Handle) != before, onDisk: () => job.End(problem));
            }
    }

    /// <returns>What went wrong; then nothing of it is kept.</returns>
    private Exception? Transact(Job job)
    {
        try
        {
            begin.Run();
            job.Work();
            records.Save();
            commit.Run();
            repairs.Tell();
            return null;
        }
        catch (Exception problem)
        {
            hasMetDamage |= problem is JsonException or FormatException;
            records.Undo();
            repairs.Undo();
            // A full disk ends the transaction by itself.
            if (IsInTransaction)
                connection.Execute("ROLLBACK");
            return problem;
        }
        finally
        {
            records.Forget(job.KeepsRecords);
        }
    }

    private bool IsInTransaction => raw.sqlite3_get_autocommit(connection.Handle) == 0;

    private static UnusableFileException Explain(SqliteException problem, string file) =>
        problem.SqliteErrorCode switch
        {
            raw.SQLITE_BUSY => new(
                StartFailure.FileInUse,
                $"Another server is using {file}. Close the other game, or choose another folder with --data.",
                problem
            ),
            raw.SQLITE_NOTADB or raw.SQLITE_CORRUPT => new(
                StartFailure.DamagedFile,
                $"{file} is damaged, and there is no whole copy. Move it and what lies beside it away to begin anew, or choose another folder with --data.",
                problem
            ),
            _ => new(StartTrouble.Of(problem), $"{file} can't be used: {problem.Message}", problem),
        };

    /// <param name="Work">All of it is kept, or nothing when it throws.</param>
    /// <param name="KeepsRecords">No record that it finds is used after it.</param>
    /// <param name="End">Tells whoever waits that the disk has it, or what went wrong.</param>
    private sealed record Job(Action Work, bool KeepsRecords, Action<Exception?> End);
}
