using System.Diagnostics;
using System.Numerics;
using System.Runtime;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Benchmarks;

/// <summary>
/// Plays with the mouse, round after round, against the local server: how long each scene keeps the player waiting beyond its fades, the slowest
/// frame in between, the memory that the last battle held, and how much of it a round leaves behind.
/// </summary>
public abstract class PlayedRounds : IBenchmark
{
    public abstract string Name { get; }

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        int rounds = arguments is [var asked, ..] && int.TryParse(asked, out int count) ? Math.Max(count, 3) : 10;
        Console.Error.WriteLine($"Playing {rounds} rounds; the figures come at the end.");
        using var folder = PlayerFolder.Passing();
        GameStart.BeginAnew(settings: null);
        // Where the game's day ends, everybody is sent back to the title.
        ServerProcess.StartBeside(folder, "advanced", ahead: DateTime.Today + evening - DateTime.Now);
        using var window = new GameWindow(Name, 1136, 640) { WaitsForScreen = false };
        this.window = window;
        stage = GameStart.Prepare().GetAwaiter().GetResult();
        stage.TakeOver();

        PlayUntil(() => !SceneLoader.Instance.isLoading && IsShown("StartButton"), () => { });
        PlayUntil(() => !SceneLoader.Instance.isLoading && SceneLoader.Instance.currentSceneName == SceneName.Home, ComeHome);
        var memory = new List<long>();
        for (int round = 0; round < rounds; round++)
        {
            PlayRound();
            Rest();
            // What the collector holds free is nothing that the round has left behind.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            memory.Add(Process.GetCurrentProcess().WorkingSet64);
            Console.Error.WriteLine($"Round {round + 1}: {memory[^1] >> 20} MB");
        }
        stage.Quit();

        foreach (var (scene, times) in waits)
            yield return new($"{Prefix}-{scene}", times.Order().ElementAt(times.Count / 2), "ms");
        yield return new($"{Prefix}-slowest-frame", slowestFrame, "ms");
        yield return new($"{Prefix}-most-work-in-frame", mostWork, "ms");
        yield return new($"{Prefix}-battle-memory", battleMemory >> 20, "MB");
        yield return new($"{Prefix}-memory-growth", 100.0 * (memory[^1] - memory[1]) / memory[1], "%");
    }

    /// <summary>What is set between the tap and the first picture of the next scene: it gets dark, and the old scene goes.</summary>
    private const double fadeSeconds = BlackOutInLayer.DURATION + SceneTransition.DURATION;

    /// <summary>Whatever is slow so soon after a change of scenes belongs to the change.</summary>
    private const int settlingFrames = 60;

    private const int restingFrames = 25 * 60;

    /// <summary>When the rounds begin, whatever the time is.</summary>
    private static readonly TimeSpan evening = TimeSpan.FromHours(20);

    /// <summary>Milliseconds that no frame should take. Those that do are told with what led to them.</summary>
    private const double longestFrame = 50;

    private readonly Dictionary<string, List<double>> waits = [];
    private GameWindow window = null!;
    protected Stage stage = null!;
    private double slowestFrame;

    /// <summary>Milliseconds: the slowest frame of a machine on which nobody else works.</summary>
    private double mostWork;

    /// <summary>Bytes that the last battle held for half of its time.</summary>
    private long battleMemory;
    private int calmFrames;
    private string lastTapped = "nothing";

    /// <summary>A new device is asked for its consent, and the first visit of a day brings stamps. What else is new at home is known already.</summary>
    private void ComeHome()
    {
        if (SceneLoader.Instance.currentSceneName == SceneName.LoginBonus)
        {
            HomeSceneController.SettingEventDialogViewFlg();
            App.core.playerVO.seen_story_codes.AddRange(MasterVO.Instance.play_story_masters.Select(static story => story.story_code));
            App.core.homeInformationVOs.Clear();
            // Beside the card, whose gifts answer taps too.
            TapAt(new Vector2(0, -300));
        }
        else
            Tap(IsShown("AgreeButton") ? "AgreeButton" : "StartButton");
    }

    /// <summary>From home and back.</summary>
    protected abstract void PlayRound();

    /// <summary>What the figures' names begin with.</summary>
    protected abstract string Prefix { get; }

    /// <summary>Over the map into a known quest, and back.</summary>
    protected void Fight()
    {
        Go(SceneName.World, () => Tap("WorldButton"));
        PlayUntil(
            () => IsShown("List"),
            () => TapAt(stage.Root.GetAllBelow<WorldAreaSymbol>().First(area => area.areaMasterVO.name == "栞の森").Node)
        );
        PlayUntil(
            () => IsShown("BattleButton"),
            () => TapAt(stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node)
        );
        PlayUntil(() => IsShown("StartButton"), () => Tap("BattleButton"));
        // A known quest asks how often it is to be fought, and tells when that is done.
        PlayUntil(() => IsShown("DecideButton"), () => Tap("StartButton"));
        Go(SceneName.SoloBattle, () => Tap("DecideButton"));
        BattleAuto.Instance.is_auto = true;
        var held = new List<long>();
        PlayUntil(() => IsShown("BattleResult"), () => held.Add(Environment.WorkingSet));
        battleMemory = held.Order().ElementAt(held.Count / 2);
        Go(SceneName.World, () => TapAt(stage.Root.Find("ConfirmButton", hiddenToo: false) ?? stage.Root), isTimed: false);
        Go(SceneName.Home, () => Tap("Btn_Back"));
    }

    /// <summary>The game returns what a scene has left behind when nothing was loaded for a while.</summary>
    private void Rest()
    {
        for (int frame = 0; frame < restingFrames; frame++)
            Frame();
    }

    /// <summary>Taps until the next scene is on its way, and notes how long it takes from there.</summary>
    protected void Go(string scene, Action tap, bool isTimed = true)
    {
        var loader = SceneLoader.Instance;
        PlayUntil(() => loader.isLoading, tap);
        long begin = Stopwatch.GetTimestamp();
        PlayUntil(() => !loader.isLoading && loader.currentSceneName == scene, () => { });
        if (isTimed)
        {
            if (!waits.TryGetValue(scene, out var times))
                waits[scene] = times = [];
            times.Add((Stopwatch.GetElapsedTime(begin).TotalSeconds - fadeSeconds) * 1000);
        }
        for (int i = 0; i < settlingFrames; i++)
            Frame();
    }

    /// <param name="meanwhile">What the player does once a second.</param>
    protected void PlayUntil(Func<bool> holds, Action meanwhile)
    {
        for (int frame = 0; !holds(); frame++)
        {
            if (frame % 60 == 0)
                meanwhile();
            if (frame > 60 * 600)
                throw new InvalidOperationException($"The way ends in {SceneLoader.Instance.currentSceneName}.");
            Frame();
        }
    }

    protected void Frame()
    {
        var (compiling, collecting, working) = (
            JitInfo.GetCompilationTime(currentThread: true),
            GC.GetTotalPauseDuration(),
            ThreadTime.Now
        );
        long begin = Stopwatch.GetTimestamp();
        stage.Frame(window);
        double milliseconds = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        working = ThreadTime.Now - working;
        calmFrames = SceneLoader.Instance.isLoading ? 0 : calmFrames + 1;
        if (calmFrames > settlingFrames)
        {
            slowestFrame = Math.Max(slowestFrame, milliseconds);
            mostWork = Math.Max(mostWork, working.TotalMilliseconds);
            if (milliseconds > longestFrame)
            {
                compiling = JitInfo.GetCompilationTime(currentThread: true) - compiling;
                collecting = GC.GetTotalPauseDuration() - collecting;
                Console.Error.WriteLine(
                    $"{milliseconds:0} ms in {SceneLoader.Instance.currentSceneName}, after a tap on {lastTapped}"
                        + $" ({working.TotalMilliseconds:0} at work, {compiling.TotalMilliseconds:0} compiling, {collecting.TotalMilliseconds:0} collecting)"
                );
            }
        }
        if (milliseconds < 1000.0 / 60)
            Thread.Sleep((int)(1000.0 / 60 - milliseconds));
    }

    protected bool IsShown(string name) => stage.Root.Find(name, hiddenToo: false) != null;

    protected void Tap(string name)
    {
        if (stage.Root.Find(name, hiddenToo: false) is var node && node != null)
            TapAt(node);
    }

    protected void TapAt(Node node)
    {
        lastTapped = node.Name;
        TapAt(node.StagePosition);
    }

    protected void TapAt(Vector2 place)
    {
        stage.Pointer.Down(place);
        Frame();
        stage.Pointer.Up(place);
    }
}
