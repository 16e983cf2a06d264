using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using LocalServer;
using LocalServer.Storage;

// LocalServer --data FOLDER [--player fresh|advanced] [--port N] [--content FOLDER] [--ahead SECONDS] [--battles server] [--talk TIMES] [--requests TIMES] [--developers yes] [--copy yes]
//
// Prints "ready http://127.0.0.1:PORT" when it can be asked, and ends with its standard input: whoever started it holds the other end,
// also when he is killed. He alone can ask there who has played last, and which copy can help when that one can't log in.
if (Read(args) is not { } settings)
{
    Console.Error.WriteLine(
        "LocalServer --data FOLDER [--player fresh|advanced] [--port N] [--content FOLDER] [--ahead SECONDS] [--battles server] [--talk TIMES] [--requests TIMES] [--developers yes] [--copy yes]"
    );
    return 1;
}

// Ctrl+C and the terminal's end reach all programs in it. A game's server ends with its game, when all is written.
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, LeaveToGame);
using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, LeaveToGame);
try
{
    var server = await GameServer.Start(settings, die: () => Process.GetCurrentProcess().Kill());
    Console.WriteLine($"ready {server.Address}");
    while (await Console.In.ReadLineAsync() is { } line)
        if (line == KeptPlayer.Question)
            Console.WriteLine(KeptPlayer.Write(await server.FindLastPlayer()));
        else if (line == KeptCopy.Question)
            Console.WriteLine(KeptCopy.Write(await server.FindHelp()));
    await server.DisposeAsync();
    return 0;
}
catch (Exception problem)
{
    var reason = StartTrouble.Of(problem);
    Console.Error.WriteLine(reason == StartFailure.OwnFault ? problem.ToString() : problem.Message);
    // When the server has failed with the copy too, it isn't offered again.
    if (reason == StartFailure.OwnFault && !settings.GoesBackToCopy)
        Console.WriteLine(KeptCopy.Write(SafetyCopy.MadeAt(settings.File)));
    return (int)reason;
}

static void LeaveToGame(PosixSignalContext signal) => signal.Cancel = Console.IsInputRedirected;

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
            case (KeptCopy.Argument, "yes"):
                settings = settings with { GoesBackToCopy = true };
                break;
            case ("--talk", var number) when int.TryParse(number, out var times):
                settings = settings with { MostTalk = times };
                break;
            case ("--requests", var number) when int.TryParse(number, out var times):
                settings = settings with { MostRequests = times };
                break;
            case ("--developers", "yes"):
                settings = settings with { LetsDevelopersIn = true };
                break;
            default:
                return null;
        }
    return settings.DataFolder.Length > 0 ? settings : null;
}
