using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer.Storage;

/// <summary>
/// The file with all that the server keeps. One thread works on it, one transaction after the other; when a task ends, what it changed
/// is on the disk.
/// </summary>
public sealed class Database : IDisposable
{
    private readonly BlockingCollection<Action> _work = [];
    private readonly SqliteConnection _connection;
    private readonly Records _records;
    private readonly Thread _thread;

    /// <exception cref="IOException">Another server has the file, or it can't be read.</exception>
    public Database(string file)
    {
        // Not pooled: the file is free as soon as the server has ended.
        _connection = new SqliteConnection($"Data Source={file};Pooling=False;Default Timeout=1");
        _records = new Records(_connection);
        try
        {
            _connection.Open();
            foreach (var setting in (string[])["locking_mode=EXCLUSIVE", "journal_mode=WAL", "synchronous=FULL", "user_version=1"])
                Execute("PRAGMA " + setting);
        }
        catch (SqliteException problem)
        {
            _connection.Dispose();
            throw new IOException(Explain(problem, file), problem);
        }
        _thread = new Thread(Work) { Name = "Database", IsBackground = true };
        _thread.Start();
    }

    /// <summary>Runs as one transaction: all of it is kept, or nothing when it throws.</summary>
    public Task<T> Run<T>(Func<Records, T> work)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        _work.Add(() =>
        {
            try
            {
                done.SetResult(Transact(work));
            }
            catch (Exception problem)
            {
                done.SetException(problem);
            }
        });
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
        _work.CompleteAdding();
        _thread.Join();
        _records.ForgetTables();
        _connection.Dispose();
    }

    private void Work()
    {
        foreach (var action in _work.GetConsumingEnumerable())
            action();
    }

    private T Transact<T>(Func<Records, T> work)
    {
        Execute("BEGIN");
        try
        {
            var result = work(_records);
            _records.Save();
            Execute("COMMIT");
            return result;
        }
        catch
        {
            _records.ForgetTables();
            // A full disk ends a transaction by itself.
            if (raw.sqlite3_get_autocommit(_connection.Handle) == 0)
                Execute("ROLLBACK");
            throw;
        }
        finally
        {
            _records.Forget();
        }
    }

    private static string Explain(SqliteException problem, string file) =>
        problem.SqliteErrorCode switch
        {
            raw.SQLITE_BUSY => $"Another server is using {file}. Close the other game, or choose another folder with --data.",
            raw.SQLITE_NOTADB or raw.SQLITE_CORRUPT =>
                $"{file} is damaged. Move it away to begin anew, or choose another folder with --data.",
            _ => $"{file} can't be used: {problem.Message}",
        };

    private void Execute(string text)
    {
        using var command = _connection.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }
}
