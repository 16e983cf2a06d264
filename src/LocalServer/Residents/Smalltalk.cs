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

    /// <summary>To whom a line is said that asks for nobody's answer.</summary>
    private const string Everybody = "みなさん";

    /// <summary>So long nobody repeats what was said.</summary>
    private static readonly TimeSpan Echo = TimeSpan.FromHours(1);

    public static bool IsGreeting(string text) => Array.Exists(Greetings, word => text.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Says a line that fits the occasion, the hour and the events. Whoever only has lines that were said just now keeps them to himself, unless
    /// somebody waits for his answer.
    /// </summary>
    /// <param name="to">Whose name stands in the line.</param>
    /// <returns>Whether he has said anything.</returns>
    public static bool Say(Call call, Player resident, Row row, string occasion, ChatChannel channel, string to = Everybody)
    {
        var lines = Lines(call, row, occasion, to);
        var heard = call
            .Records.All<Message>()
            .Where(message => message.Channel == channel && message.At > call.Now - Echo)
            .Select(static message => message.Content)
            .ToHashSet();
        var fresh = lines.FindAll(line => !heard.Contains(line));
        if (OneOf(call, fresh.Count == 0 && to != Everybody ? lines : fresh) is not { } line)
            return false;
        Chatting.Say(call, resident, channel, line);
        return true;
    }

    /// <summary>The same in a letter.</summary>
    public static void Write(Call call, Player resident, Row row, string occasion, Player reader)
    {
        if (OneOf(call, Lines(call, row, occasion, reader.Name)) is { } line)
            Chatting.Write(call, resident, reader, line);
    }

    private static string? OneOf(Call call, List<string> lines) =>
        lines.Count == 0 ? null : lines[call.World.ResidentsChance.Next(lines.Count)];

    private static List<string> Lines(Call call, Row row, string occasion, string to)
    {
        var hour = Neighbourhood.HourOf(call.Now);
        return call
            .Masters.All("chat_line_masters")
            .Where(line => line.Text("occasion") == occasion && line.Text("temper") == row.Text("temper") && Fits(line))
            .Select(line => line.Text("message").Replace("(player)", to, StringComparison.Ordinal))
            .ToList();

        bool Fits(Row line) =>
            (!line.Has("start_time") || (hour >= line.Number("start_time") && hour < line.Number("end_time")))
            && (line.Text("event_code") is not { Length: > 0 } code || call.Masters.Find("event_masters", code)?.IsOpen(call.Now) == true);
    }
}
