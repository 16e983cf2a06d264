using System.Runtime.InteropServices;
using Engine;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.Tools;
using Play;
using SkiaSharp;

// What can be asked for stands in help.txt. Besides:
// ./play tidecrest://...       what the system calls when the browser comes back to the game: hands the address to the running game
// ./play --find NAME           tells what can be shown when nothing is called that
// ./play --evening SERVER      the second player of such an evening
try
{
    bool isOnline = args is ["--player", "advanced", "--shot" or "--show", ..];
    if (isOnline)
        args = args[2..];
    switch (args)
    {
        case ["--help" or "-h"]:
            using (var help = new StreamReader(typeof(Options).Assembly.GetManifestResourceStream("help.txt")!))
                Console.Write(help.ReadToEnd());
            return 0;
        case ["--find", var scene]:
            PictureTaker.RequireName(scene);
            return 0;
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
        default:
            var options = Options.Read(args);
            var titleIsReady = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            using (options.Begin(titleIsReady.Task))
            using (var drawing = FirstDrawing.BeginIfNeeded())
            {
                var drawn = drawing?.Done ?? Task.CompletedTask;
                var first = drawn.ContinueWith(static _ => FirstPicture.Read(TitleBackGround.Instance.FirstPicture));
                Task<Stage>? preparation = null;
                return InWindow(
                    () => preparation!.GetAwaiter().GetResult(),
                    canvas =>
                    {
                        using var picture = first.GetAwaiter().GetResult();
                        // No sooner: beside the opening of the window it holds that up.
                        preparation = GameStart.Prepare();
                        FirstPicture.Draw(canvas, picture);
                    },
                    titleIsReady.SetResult,
                    options.LeavesEarly,
                    drawing
                );
            }
    }
}
catch (Exception failure)
    when (failure is UsageException or WindowException or ContentException or IOException or UnauthorizedAccessException)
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
    using var window = new GameWindow("ルミナート", 1136, 640, "Luminart");
    bool isAsked = false;
    // Ctrl+C, a closed terminal and the end of the session close the game as its window does: nothing is left behind. Whoever presses Ctrl+C
    // again does not wait for that.
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
    using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
    if (drawing is not null && !window.ShowUntil(drawing.Done, drawing.Draw))
        return 1;
    if (leaveEarly)
        window.FirstShown += static () => Console.WriteLine("shown");
    if (showFirst is not null)
        window.Show(showFirst);
    // Oriel's soul stands for the game. The first picture doesn't wait for it, and the rest is still being loaded.
    if (ContentFolders.Assets.Find(AssetBundlePaths.item_icon_path + "item_0020_3101_01", ".png", ".webp") is { } icon)
        window.SetIcon(icon);
    var stage = open();
    stage.TakeOver();
    ready?.Invoke();
    if (leaveEarly)
        stage.Timers.NextFrame(LeaveWhenTitleAnswers);
    window.Run(stage);
    return 0;

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = !isAsked || signal.Signal != PosixSignal.SIGINT;
        isAsked = true;
        ServerProcess.Current?.ExpectEnd();
        window.Close();
        // A window that no longer answers would keep the player's folder: then the signal ends the game as it does any program.
        signal.Cancel = signal.Cancel && window.IsGoneWithin(TimeSpan.FromSeconds(5));
    }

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
