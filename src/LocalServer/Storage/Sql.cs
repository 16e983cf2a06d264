using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

internal static class Sql
{
    /// <summary>
    /// A connection that is still to be opened. The file may have any name, also one with what separates settings in it. Not pooled: the file is free
    /// as soon as the connection is closed.
    /// </summary>
    public static SqliteConnection ConnectionTo(string file) =>
        new(
            new SqliteConnectionStringBuilder
            {
                DataSource = file,
                Pooling = false,
                DefaultTimeout = 1,
            }.ToString()
        );

    public static void Execute(this SqliteConnection connection, string text)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    public static bool HasTable(this SqliteConnection connection, string name) =>
        connection.Read($"SELECT COUNT(*) FROM sqlite_master WHERE type = 'table' AND name = '{name}'") is not 0L;

    /// <summary>The first value of the answer.</summary>
    public static object? Read(this SqliteConnection connection, string text)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        return command.ExecuteScalar();
    }
}
