using System.Globalization;
using Orvane.Core;
using Orvane.Util;
using Rules.Formulas;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Play;

/// <summary>What the command says of the game to be played.</summary>
internal sealed class Options
{
    /// <exception cref="UsageException">The command can't be understood.</exception>
    public static Options Read(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (int i = 0; i < arguments.Count; i += 2)
            if (arguments[i] == "--leave-when-it-answers")
            {
                options.LeavesEarly = true;
                i--;
            }
            else if (VantorSdkArgsModel.IsTold(arguments[i]))
            {
                // The store's own launcher: what follows is for the bridge to it.
                options.isStoreEdition = VantorSdkWrapper.IsStoreEdition = true;
                break;
            }
            else
            {
                options.Take(arguments[i], i + 1 < arguments.Count ? arguments[i + 1] : "");
            }
        // What begins and ends by the calendar would be over in the player's own game.
        if (options is { ahead: not { Ticks: 0 }, data: null, player: null, server: null })
            throw new UsageException(
                "another day needs a game of its own: add --data FOLDER, or --player advanced for one that leaves nothing behind"
            );
        return options;
    }

    /// <summary>Measures how long the start takes.</summary>
    public bool LeavesEarly { get; private set; }

    /// <summary>Opens the player's folder and starts the game server beside the game, unless another one is named.</summary>
    /// <param name="titleIsReady">The server waits for that: nobody needs it sooner, and the title comes faster when it has the machine to itself.</param>
    /// <returns>The folder, to be left when the game has ended.</returns>
    public PlayerFolder Begin(Task titleIsReady)
    {
        // A ready player is for trying something out: he leaves nothing behind unless he is given a folder.
        var folder =
            data is not null ? new PlayerFolder(data)
            : player is not null ? PlayerFolder.Passing()
            : PlayerFolder.OfThisUser();
        OutsideServices.Read(Path.Combine(ContentFolders.Content, "services.txt"));
        GameStart.BeginAnew(server is null ? folder.Settings : folder.SettingsOn(server));
        CrashReports.ReportFile = folder.Reports;
        // Nobody comes back to a game that is only tried out.
        if (!folder.IsPassing)
            LocalNotificationManager.Notifier = DesktopNotifier.OfThisDesktop(folder.Notes);
        OwnAddress.IsRegistered = false;
        if (isStoreEdition && !VantorSdkWrapper.IsStoreEdition)
            StoreLauncher.Launch(folder.Server);
        if (server is not null)
            (ServerConfig.ACCESS_POINT_URL, ContentFolders.Packages) = (server, folder.Packages);
        else
            ServerProcess.StartBeside(folder, player ?? fresh, ahead, titleIsReady);
        // The title is there before the server has told the day.
        if (ahead != default)
            ServerConfig.Instance.SetServerTime((DateTime.Now + ahead).ToString(RelativeTime.Format, CultureInfo.InvariantCulture));
        return folder;
    }

    private const string fresh = "fresh";

    private string? server;
    private string? player;
    private string? data;
    private bool isStoreEdition;
    private TimeSpan ahead;

    private void Take(string name, string value)
    {
        switch (name)
        {
            case "--server" when Uri.TryCreate(value, UriKind.Absolute, out var address) && address.Scheme is "http" or "https":
                server = value.TrimEnd('/');
                break;
            case "--player" when value is fresh or "advanced":
                player = value;
                break;
            case "--edition" when value == "store":
                isStoreEdition = true;
                break;
            case "--date"
                when DateTime.TryParse(value, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var day)
                    && day.Year is > 2000 and < 2100:
                // By the clock that all machines share: in the other half of the year this one's may be set otherwise.
                ahead = day.ToUniversalTime() - DateTime.UtcNow;
                break;
            case "--data" when value.Length > 0:
                data = Path.GetFullPath(value);
                break;
            default:
                throw new UsageException(
                    name switch
                    {
                        "--server" => $"{Quote(value)} is no server's address, such as http://192.168.0.5:8080",
                        "--player" => $"{Quote(value)} is no player: there are fresh and advanced",
                        "--edition" => $"{Quote(value)} is no edition: there is store",
                        "--date" => $"{Quote(value)} is no day, such as 2026-12-31 or \"2026-12-31 23:50\"",
                        "--data" => "--data needs a folder",
                        _ => $"{Quote(name)} can't be asked for, or not like that",
                    }
                );
        }
    }

    /// <summary>What begins like the store's arguments may be a token, which nobody is to read.</summary>
    private static string Quote(string argument) =>
        argument.StartsWith(VantorSdkArgsModel.DEFAULT_PREFIX, StringComparison.Ordinal) ? "What begins with '/'" : $"'{argument}'";
}

/// <summary>The command can't be understood; the message names what is wrong with it.</summary>
internal sealed class UsageException(string problem) : Exception($"{problem}. ./play --help tells what there is.");
