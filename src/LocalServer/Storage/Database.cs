using Microsoft.Data.Sqlite;
using Rules.Protocol;
using SQLitePCL;

namespace LocalServer.Storage;

/// <summary>
/// The file with all that the server keeps. One thread works on it, one job after the other; when a task ends, what it changed is on the
/// disk (<see cref="DiskLog"/>).
/// </summary>
public sealed class Database : IDisposable
{
    private readonly Inbox<Job> _jobs = new();
    private readonly SqliteConnection _connection;
    private readonly Records _records;
    private readonly DiskLog _log;
    private readonly Thread _thread;
    private readonly string _file;

    // What every transaction says.
    private readonly Statement _begin;
    private readonly Statement _commit;

    /// <exception cref="UnusableFileException">Another server has the file, or it can't be read.</exception>
    public Database(string file)
    {
        _file = file;
        (_connection, RestoredFrom) = Open(file);
        _records = new Records(_connection);
        _begin = new Statement(_connection, "BEGIN");
        _commit = new Statement(_connection, "COMMIT");
        _log = new DiskLog(file);
        _thread = new Thread(Work) { Name = "Database", IsBackground = true };
        _thread.Start();
    }

    /// <summary>When the copy was made that has taken the place of a damaged or missing file; null when the file was whole.</summary>
    public DateTime? RestoredFrom { get; }

    /// <summary>Runs as one transaction: all of it is kept, or nothing when it throws.</summary>
    public Task<T> Run<T>(Func<Records, T> work) => Run(work, isClosed: false);

    /// <summary>The same for work whose records nobody uses after it: the next one may find them in memory, and change them.</summary>
    public Task<T> RunClosed<T>(Func<Records, T> work) => Run(work, isClosed: true);

    private Task<T> Run<T>(Func<Records, T> work, bool isClosed)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        T result = default!;
        _jobs.Add(
            new Job(
                () => result = work(_records),
                isClosed,
                problem =>
                {
                    if (problem is null)
                        done.SetResult(result);
                    else
                        done.SetException(problem);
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
        _jobs.Close();
        _thread.Join();
        _log.Dispose();
        _records.ForgetTables();
        _begin.Dispose();
        _commit.Dispose();
        var isWhole = SafetyCopy.IsDue(_file) && _connection.Read("PRAGMA quick_check(1)") is "ok";
        _connection.Dispose();
        if (isWhole)
            SafetyCopy.Make(_file);
    }

    private static (SqliteConnection Connection, DateTime? RestoredFrom) Open(string file)
    {
        try
        {
            try
            {
                return (Connect(file), null);
            }
            catch (SqliteException problem) when (IsDamage(problem) && SafetyCopy.Restore(file) is { } copied)
            {
                return (Connect(file), copied);
            }
        }
        catch (SqliteException problem)
        {
            throw Explain(problem, file);
        }
    }

    private static bool IsDamage(SqliteException problem) => problem.SqliteErrorCode is raw.SQLITE_NOTADB or raw.SQLITE_CORRUPT;

    private static SqliteConnection Connect(string file)
    {
        // A new game may only begin where nobody has played before. Opened, a missing file would take its log with it.
        if (SafetyCopy.Exists(file) && !SafetyCopy.HasContent(file))
            throw new SqliteException("the file is missing or empty", raw.SQLITE_CORRUPT);
        // Not pooled: the file is free as soon as the server has ended.
        var connection = new SqliteConnection($"Data Source={file};Pooling=False;Default Timeout=1");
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
            if (connection.Read("PRAGMA quick_check(1)") is not "ok")
                throw new SqliteException("the file is damaged", raw.SQLITE_CORRUPT);
            if (!Steps.HasBegun(connection) && SafetyCopy.Exists(file))
                throw new SqliteException("the file has no content", raw.SQLITE_CORRUPT);
            Steps.Take(connection, file);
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
        while (_jobs.TakeAll() is { Count: > 0 } jobs)
            foreach (var job in jobs)
            {
                var before = raw.sqlite3_total_changes(_connection.Handle);
                var problem = Transact(job);
                _log.Add(hasWritten: raw.sqlite3_total_changes(_connection.Handle) != before, onDisk: () => job.End(problem));
            }
    }

    /// <returns>What went wrong; then nothing of it is kept.</returns>
    private Exception? Transact(Job job)
    {
        try
        {
            _begin.Run();
            job.Work();
            _records.Save();
            _commit.Run();
            return null;
        }
        catch (Exception problem)
        {
            _records.Undo();
            // A full disk ends the transaction by itself.
            if (IsInTransaction)
                _connection.Execute("ROLLBACK");
            return problem;
        }
        finally
        {
            _records.Forget(job.IsClosed);
        }
    }

    private bool IsInTransaction => raw.sqlite3_get_autocommit(_connection.Handle) == 0;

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
            _ => new(StartFailure.Other, $"{file} can't be used: {problem.Message}", problem),
        };

    /// <param name="Work">All of it is kept, or nothing when it throws.</param>
    /// <param name="IsClosed">No record that it finds is used after it.</param>
    /// <param name="End">Tells whoever waits that the disk has it, or what went wrong.</param>
    private sealed record Job(Action Work, bool IsClosed, Action<Exception?> End);
}
