using System.Text.RegularExpressions;
using Engine;
using LocalServer.Accounts;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.ways.players;

// What he looks at.
public sealed partial class CalmPlayer
{
    /// <summary>What was asked since client and server were compared.</summary>
    private readonly List<string> asked = [];

    /// <summary>Where they differed then, and what had been asked before: home is where the client has had time for all.</summary>
    private Dictionary<string, string> suspicions = [];

    private bool hasChanged;

    /// <summary>The day of the login goes on: at its end the game leads to the title.</summary>
    private static bool IsLoginDay =>
        App.loader.IsLoggedIn && App.Now.AddHours(-4).Date == App.core.playerVO.last_login_at_date_time.AddHours(-4).Date;

    private void Check()
    {
        hasChanged = false;
        while (lines.TryDequeue(out var written))
            Hear(written.Line, written.Own);
        books.EndDeed();
        if (!hasChanged || !IsFree || !IsLoginDay)
            return;
        string blame = string.Join(", ", asked);
        var differences = Differences();
        // Home asks for the missions anew, and would hide it. Their marks burn everywhere.
        foreach (var mission in differences.Where(found => IsReached(found) && !suspicions.ContainsKey(found.Place)))
            Write($"A mission is reached in silence with {blame}", mission.Place);
        suspicions = differences.ToDictionary(static found => found.Place, found => suspicions.GetValueOrDefault(found.Place, blame));
        asked.Clear();
    }

    private static bool IsReached(Knowledge.Difference found) =>
        found.Place.StartsWith("player.achievements[", StringComparison.Ordinal)
        && found.Place.EndsWith("].status", StringComparison.Ordinal)
        && found.Told == $"{(int)AchievementVO.STATUS.ACHIEVED}";

    /// <summary>At home nothing is left over from what was before.</summary>
    private void LookAround()
    {
        books.EndVisit();
        if (TutorialPlayer.instance.waitingFlg != 0)
            Write("A lesson still waits at home", $"waitingFlg {TutorialPlayer.instance.waitingFlg}");
        if (DialogManager.dialogBaseCollection.Count > 0)
            Write("A dialog is left over at home", string.Join(' ', DialogManager.dialogBaseCollection));
        foreach (var node in stage.Root.Children)
            if (node.Get<DialogBase>() != null || node.Get<ScreenBase>() != null)
                Write($"{node.Name} was never opened, and still lies there", Situation);
        if (stage.KeyboardFocus.WithinReach().Count == 0)
            Write("Nothing answers at home", Situation);
        var seen = Differences();
        // What comes back with time is counted by both, and told with each minute; nor does the day end for both at once. Whoever had no line in that
        // minute hears it in the next.
        for (int minute = 0; minute < 2 && seen.Count > 0; minute++)
        {
            time.Advance(60);
            server!.World.Life.Live().GetAwaiter().GetResult();
            Pass(2);
            seen = StillAmong(seen);
        }
        foreach (var (place, here, told) in seen)
            Write(
                $"The client doesn't know {Regex.Replace(place, @"\[[^\]]*\]", "[]")} after {suspicions.GetValueOrDefault(place, "?")}",
                $"{place}: {here} here, {told} on the server"
            );
    }

    /// <summary>
    /// What the server says of its own accord comes when the machine finds the time, and his game's time does not wait for it. Often the game takes
    /// the line for broken, and hears what it has missed when it has opened another, some seconds later.
    /// </summary>
    private List<Knowledge.Difference> StillAmong(List<Knowledge.Difference> seen)
    {
        for (int look = 0; look < 20; look++)
        {
            if (!IsLoginDay)
                return [];
            seen = [.. seen.Intersect(Differences())];
            if (seen.Count == 0)
                break;
            Thread.Sleep(100);
            Pass(0.5);
        }
        return seen;
    }

    private List<Knowledge.Difference> Differences()
    {
        var differences = Knowledge.Compare(LoginTrial.Reply(server!.World).GetAwaiter().GetResult());
        if (App.core.gardenVOs.Count > 0)
        {
            var look = server.Routes.Find("GET", "gardens", out _)!.Answer;
            differences.AddRange(Knowledge.CompareRooms(LoginTrial.Reply(server.World, look).GetAwaiter().GetResult()));
        }
        return differences.FindAll(static found => !Allowances.MayDiffer(found));
    }

    /// <summary>The game's own log.</summary>
    private void Hear(LogKind kind, string text)
    {
        if (kind != LogKind.Log && !Allowances.MayBeReported(text))
            Write($"The game reports: {text.Split('\n')[0]}", $"{text}\n{string.Join('\n', Callers())}");
    }

    /// <summary>What the game was doing.</summary>
    private static IEnumerable<string> Callers() =>
        Environment.StackTrace.Split('\n').Where(static line => line.Contains("/src/Client/", StringComparison.Ordinal)).Take(8);

    /// <summary>The server's log.</summary>
    /// <param name="own">What he had then, when it tells of an answer.</param>
    private void Hear(string line, Possessions? own)
    {
        if (line.Contains(" failed: ", StringComparison.Ordinal))
            Write($"The server reports: {line.Split('\n')[0]}", line);
        if (
            Answered().Match(line) is not { Success: true, Groups: var parts }
            || server!.Routes.Find(parts["method"].Value, parts["path"].Value, out _) is not { } route
        )
            return;
        requests.Add(route.Name);
        books.Compare(route, line, own);
        if (route.Keeps)
            asked.Add(route.Name);
        hasChanged |= route.Keeps;
        if (parts["status"].Value != "Done" && !Allowances.MayBeRefused(parts["message"].Value))
            Write($"{route.Name} is refused: {parts["message"].Value}", line);
    }

    [GeneratedRegex(@"^(?<method>GET|POST) (?<path>\S+): (?<status>\w+) ?(?<message>.*)$", RegexOptions.Singleline)]
    private static partial Regex Answered();

    private void Write(string what, string details)
    {
        what = Plain(what);
        if (!breaches.Add(what))
            return;
        tell(
            new(
                what,
                [
                    .. details.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static line => $"    {line.Trim()}"),
                    $"    seed {seed}, {App.Now:yyyy-MM-dd HH:mm}, deed {done}",
                    $"    he did {string.Join(", ", pressed.TakeLast(60))}",
                    $"    he asked {string.Join(", ", requests.TakeLast(12))}",
                ]
            )
        );
    }

    /// <summary>Without codes and numbers.</summary>
    private static string Plain(string text) => Regex.Replace(Regex.Replace(text, @"code_\w+", "CODE"), @"\d+", "N");
}
