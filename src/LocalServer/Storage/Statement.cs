using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer.Storage;

/// <summary>
/// A command to the file that is prepared once and run for every request. Texts go over as the bytes that they are on both sides: the
/// library's general commands take longer to hand them over than the file takes to answer.
/// </summary>
internal sealed class Statement : IDisposable
{
    private readonly sqlite3 connection;
    private readonly sqlite3_stmt statement;
    private int filled;

    /// <param name="text">Values that come later have a name with a dollar.</param>
    public Statement(SqliteConnection connection, string text)
    {
        this.connection = connection.Handle!;
        Check(raw.sqlite3_prepare_v3(this.connection, text, raw.SQLITE_PREPARE_PERSISTENT, out statement));
    }

    /// <summary>Fills in the next value, in the order in which the text names them for the first time.</summary>
    public Statement With(long value)
    {
        Check(raw.sqlite3_bind_int64(statement, ++filled, value));
        return this;
    }

    /// <inheritdoc cref="With(long)"/>
    public Statement With(string? value)
    {
        ++filled;
        Check(value is null ? raw.sqlite3_bind_null(statement, filled) : raw.sqlite3_bind_text(statement, filled, value));
        return this;
    }

    /// <summary>Fills in the next value with a text that has at least one letter.</summary>
    public Statement With(ReadOnlySpan<byte> text)
    {
        Check(raw.sqlite3_bind_text(statement, ++filled, text));
        return this;
    }

    /// <summary>Runs it to its end.</summary>
    public void Run()
    {
        using var rows = Rows();
        while (rows.Next()) { }
    }

    /// <summary>Runs it to its end. To have the file answer with the number takes longer than everything else about a new row.</summary>
    /// <returns>The number of the row that it has added.</returns>
    public int Insert()
    {
        Run();
        return (int)raw.sqlite3_last_insert_rowid(connection);
    }

    /// <summary>Runs it for the one number that it answers with.</summary>
    public int Number()
    {
        using var rows = Rows();
        return rows.Next() ? rows.Number(0) : throw new InvalidOperationException("The file gave no answer.");
    }

    /// <summary>Runs it row by row. It can be run again when these are disposed of.</summary>
    public Answer Rows()
    {
        filled = 0;
        return new Answer(this);
    }

    public void Dispose() => statement.Dispose();

    private void Check(int result)
    {
        if (result is raw.SQLITE_OK or raw.SQLITE_ROW or raw.SQLITE_DONE)
            return;
        filled = 0;
        SqliteException.ThrowExceptionForRC(result, connection);
    }

    public readonly ref struct Answer(Statement statement)
    {
        /// <summary>Goes to the next row, at first to the first.</summary>
        public bool Next()
        {
            var result = raw.sqlite3_step(statement.statement);
            statement.Check(result);
            return result == raw.SQLITE_ROW;
        }

        public int Number(int column) => raw.sqlite3_column_int(statement.statement, column);

        /// <summary>Stands until the next row is asked for.</summary>
        public ReadOnlySpan<byte> Text(int column) => raw.sqlite3_column_blob(statement.statement, column);

        /// <summary>What went wrong was told by the step that failed.</summary>
        public void Dispose() => raw.sqlite3_reset(statement.statement);
    }
}
