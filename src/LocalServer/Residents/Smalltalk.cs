using LocalServer.Chat;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Residents;

/// <summary>The lines of the residents. Each speaks only those of his own temper.</summary>
public static class Smalltalk
{
    private static readonly string[] Greetings =
    [
        "おは",
        "こんにち",
        "こんばん",
        "こんちは",
        "はじめまして",
        "初めまして",
        "よろしく",
        "ただいま",
        "おやすみ",
        "やあ",
        "どうも",
        "hello",
        "hi ",
    ];

    public static bool IsGreeting(string text) => Array.Exists(Greetings, word => text.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Says a line that fits the occasion, the hour and the events; nothing when he has none.</summary>
    /// <param name="to">Whose name stands in the line.</param>
    public static void Say(Call call, Player resident, Row row, string occasion, ChatChannel channel, string to = "みなさん")
    {
        if (Line(call, row, occasion) is { } line)
            Chatting.Say(call, resident, channel, line.Replace("(player)", to, StringComparison.Ordinal));
    }

    /// <summary>The same in a letter.</summary>
    public static void Write(Call call, Player resident, Row row, string occasion, Player reader)
    {
        if (Line(call, row, occasion) is { } line)
            Chatting.Write(call, resident, reader, line.Replace("(player)", reader.Name, StringComparison.Ordinal));
    }

    private static string? Line(Call call, Row row, string occasion)
    {
        var hour = Neighbourhood.HourOf(call.Now);
        var lines = call
            .Masters.All("chat_line_masters")
            .Where(line => line.Text("occasion") == occasion && line.Text("temper") == row.Text("temper") && Fits(line))
            .ToList();
        return lines.Count == 0 ? null : lines[call.World.ResidentsChance.Next(lines.Count)].Text("message");

        bool Fits(Row line) =>
            (!line.Has("start_time") || (hour >= line.Number("start_time") && hour < line.Number("end_time")))
            && (line.Text("event_code") is not { Length: > 0 } code || call.Masters.Find("event_masters", code)?.IsOpen(call.Now) == true);
    }
}
