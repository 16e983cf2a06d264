using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

internal static class Sql
{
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
