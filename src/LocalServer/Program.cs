using System.Diagnostics;
using System.Globalization;
using LocalServer;
using LocalServer.Accounts;
using LocalServer.Storage;
using Rules.Protocol;

// LocalServer --data FOLDER [--player fresh|advanced] [--port N] [--content FOLDER] [--ahead SECONDS] [--battles server] [--developers yes]
//
// Prints "ready http://127.0.0.1:PORT" when it can be asked, and ends with its standard input: whoever started it holds the other end,
// also when he is killed. He alone can ask there who has played last.
if (Read(args) is not { } settings)
{
    Console.Error.WriteLine(
        "LocalServer --data FOLDER [--player fresh|advanced] [--port N] [--content FOLDER] [--ahead SECONDS] [--battles server] [--developers yes]"
    );
    return 1;
}
try
{
    var server = await GameServer.Start(settings, die: () => Process.GetCurrentProcess().Kill());
    Console.WriteLine($"ready {server.Address}");
    while (await Console.In.ReadLineAsync() is { } line)
        if (line == KeptPlayer.Question)
            Console.WriteLine(KeptPlayer.Write(await server.World.Database.Run(Account.LastPlayed)));
    await server.DisposeAsync();
    return 0;
}
catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(problem.Message);
    return (int)((problem as UnusableFileException)?.Reason ?? StartFailure.Other);
}

static ServerSettings? Read(string[] args)
{
    if (args.Length % 2 != 0)
        return null;
    var settings = new ServerSettings { DataFolder = "" };
    for (var place = 0; place < args.Length; place += 2)
        switch (args[place], args[place + 1])
        {
            case ("--data", var folder):
                settings = settings with { DataFolder = Path.GetFullPath(folder) };
                break;
            case ("--player", var name) when Enum.TryParse<ReadyPlayer>(name, ignoreCase: true, out var player):
                settings = settings with { Player = player };
                break;
            case ("--port", var number) when ushort.TryParse(number, out var port):
                settings = settings with { Port = port };
                break;
            case ("--content", var folder):
                settings = settings with { ContentFolder = Path.GetFullPath(folder) };
                break;
            // Another day, to play what happens then.
            case ("--ahead", var text) when long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var ahead):
                settings = settings with { Time = new ClockAhead(TimeSpan.FromSeconds(ahead)) };
                break;
            case ("--battles", "server"):
                settings = settings with { BattlesOnServer = true };
                break;
            case ("--developers", "yes"):
                settings = settings with { LetsDevelopersIn = true };
                break;
            default:
                return null;
        }
    return settings.DataFolder.Length > 0 ? settings : null;
}
