using LocalServer.Players;
using LocalServer.Requests;
using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

/// <summary>
/// What was mended in the file, in a line each for the server's log: whoever misses something finds there what became of it. Records also hold
/// what logs somebody in, so a line names fields, and of what they say only codes of the game's rows.
/// </summary>
internal sealed class Repairs
{
    private readonly List<string> lines = [];
    private Action<string>? tell;

    /// <param name="owner">The player to whom the record belongs; 0 for nobody.</param>
    /// <param name="what">What became of it.</param>
    public void Add(SqliteConnection connection, Type kind, int id, int owner, string what)
    {
        var whose = kind == typeof(Player) ? id : owner;
        var player = whose > 0 ? $"{NameOf(connection, whose)} (player {whose})" : "";
        var record = kind == typeof(Player) ? "" : $"{Record.TableOf(kind)} {id}";
        Add($"{string.Join(" of ", ((string[])[record, player]).Where(static part => part.Length > 0))}: {what}");
    }

    public void Add(string line) => lines.Add(Log.OneLine("Mended: " + line));

    /// <summary>All that was added is kept.</summary>
    public void Tell()
    {
        if (tell is null || lines.Count == 0)
            return;
        lines.ForEach(tell);
        lines.Clear();
    }

    /// <summary>What was added since then is undone.</summary>
    public void Undo() => lines.Clear();

    /// <summary>Tells from now on, and at once what has waited: the log begins only when the file is open, since another server may have both.</summary>
    public void TellTo(Action<string> tell)
    {
        this.tell = tell;
        Tell();
    }

    private static object? NameOf(SqliteConnection connection, int player) =>
        connection.Read($"SELECT json_extract(record, '$.name') FROM player WHERE id = {player} AND json_valid(record)");
}
