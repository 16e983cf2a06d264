using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Play;
using SkiaSharp;

// ./play [--server URL] [--player fresh|advanced] [--data FOLDER] [--date DAY] [--edition store]
//                              plays: on another server than the one beside the game, as one of the ready players, with settings and
//                              the server's data in a folder, on another day, as the PC store's launcher starts it
// ./play tidecrest://...       what the system calls when the browser comes back to the game: hands the address to the running game
// ./play --show SCENE          plays a scene, screen or dialog in the window
// ./play --check               looks through all scenes, templates and rows for errors
// ./play --shot SCENE FILE.png draws a scene, screen or dialog to a picture, without a window;
//                              a number behind it says how many seconds it plays before, if not as long as its sample says
// ./play --player advanced --shot|--show ...
//                              the same with what the game server has for that player, in place of sample data
// ./play --battle NAME [SEED]  plays a battle of content/battles as text
// ./play --evening             lets two players without windows talk and fight on one server, and prints what happens
try
{
    bool isOnline = args is ["--player", "advanced", "--shot" or "--show", ..];
    if (isOnline)
        args = args[2..];
    switch (args)
    {
        case ["--shot", var scene, var file, var seconds] when double.TryParse(seconds, out double played):
            PictureTaker.Take(scene, file, played, isOnline);
            return 0;
        case ["--shot", var scene, var file]:
            PictureTaker.Take(scene, file, isOnline: isOnline);
            return 0;
        case ["--show", var scene]:
            App.IsDevelopmentBuild = true;
            return InWindow(() =>
            {
                var stage = GameStart.CreateStage();
                PictureTaker.Show(stage, scene, isOnline);
                return stage;
            });
        case [var address] when address.StartsWith(OwnAddress.Scheme + ":", StringComparison.Ordinal):
            return OwnAddress.HandOver(address) ? 0 : 1;
        case ["--check"]:
            List<string> problems = [.. ContentCheck.FindProblems(), .. RowCheck.FindProblems()];
            problems.ForEach(Console.WriteLine);
            Console.WriteLine($"{problems.Count} problems in scenes, templates and rows");
            return problems.Count == 0 ? 0 : 1;
        case ["--battle", var battle, .. var chosen]
            when SampleBattle.Names.Contains(battle) && ulong.TryParse(chosen is [] ? "1" : string.Join(' ', chosen), out var seed):
            foreach (var line in BattleText.Of(battle, seed))
                Console.WriteLine(line);
            return 0;
        case ["--evening"]:
            Evening.Play();
            return 0;
        case ["--evening", var server]:
            Evening.PlayGuest(server);
            return 0;
        case var rest when Options.Read(rest) is { } options:
            var titleIsReady = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            using (options.Begin(titleIsReady.Task))
            using (var drawing = FirstDrawing.BeginIfNeeded())
            {
                var drawn = drawing?.Done ?? Task.CompletedTask;
                var name = drawn.ContinueWith(static _ => TitleBackGround.Instance.FirstPicture);
                var preparation = drawn.ContinueWith(_ => GameStart.Prepare(name)).Unwrap();
                var first = name.ContinueWith(static name => FirstPicture.Read(name.GetAwaiter().GetResult()));
                return InWindow(
                    () => preparation.GetAwaiter().GetResult(),
                    canvas =>
                    {
                        using var picture = first.GetAwaiter().GetResult();
                        FirstPicture.Draw(canvas, picture);
                    },
                    titleIsReady.SetResult,
                    options.LeavesEarly,
                    drawing
                );
            }
        default:
            Console.Error.WriteLine(
                "play [--server URL] [--player fresh|advanced] [--data FOLDER] [--date DAY] [--edition store]\n"
                    + "play [--player advanced] --shot SCENE FILE.png [SECONDS] | --show SCENE | --check | --battle waves|duel [SEED] | --evening"
            );
            return 1;
    }
}
catch (Exception failure) when (failure is WindowException or ContentException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}

static int InWindow(
    Func<Stage> open,
    Action<SKCanvas>? showFirst = null,
    Action? ready = null,
    bool leaveEarly = false,
    FirstDrawing? drawing = null
)
{
    using var window = new GameWindow("ルミナート", 1136, 640);
    if (drawing is not null && !window.ShowUntil(drawing.Done, drawing.Draw))
        return 1;
    if (leaveEarly)
        window.FirstShown += static () => Console.WriteLine("shown");
    if (showFirst is not null)
        window.Show(showFirst);
    var stage = open();
    stage.TakeOver();
    ready?.Invoke();
    if (leaveEarly)
        stage.Timers.NextFrame(LeaveWhenTitleAnswers);
    window.Run(stage);
    return 0;

    // For measurements: the title shows a picture at once and takes taps when the rest is loaded.
    void LeaveWhenTitleAnswers()
    {
        if (stage.Root.GetBelow<TitleOpening>() == null)
        {
            stage.Timers.NextFrame(LeaveWhenTitleAnswers);
            return;
        }
        Console.WriteLine("answers");
        window.Close();
    }
}
