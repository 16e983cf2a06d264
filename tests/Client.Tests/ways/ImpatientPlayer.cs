using System.Numerics;
using Engine;
using LocalServer;
using LocalServer.Requests;
using LocalServer.Tests;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ways;

/// <summary>
/// A player who taps everything at once, on a real server that is in one of three moods. From home he goes to any place of the game, on any day of
/// its calendar; he resizes and leaves the window, and his line breaks. He must never get stuck: always some control answers, or the wait ends by
/// itself; and when the trouble is over, he finds home.
/// </summary>
public sealed class ImpatientPlayer : IDisposable
{
    /// <summary>How the server answers: at once, late, or with refusals of all kinds.</summary>
    public enum Mood
    {
        Prompt,
        Late,
        Refusing,
    }

    /// <param name="seed">Decides on all that he does, and on the day. With every fifth he is new and in the middle of his first lessons.</param>
    public ImpatientPlayer(int seed, Mood mood)
    {
        chance = new Random(seed);
        this.seed = seed;
        App.Chance = new Random(seed);
        this.mood = mood;
        isNew = seed % 5 == 0;
        time = new ManualTime(firstDay.AddDays(chance.Next(calendar)).AddHours(chance.Next(24)));
        settings = new ServerSettings
        {
            DataFolder = folder,
            Port = port.Number,
            Player = isNew ? ReadyPlayer.Fresh : ReadyPlayer.Advanced,
            Time = time,
            Seed = seed,
        };
        GameStart.BeginAnew(settings: null);
        stage = GameStart.CreateStage(time);
        stage.Assets.ReadsAtOnce = true;
        server = StartServer();
        ServerConfig.ACCESS_POINT_URL = server.Address;
        // No page may open in a browser.
        PublisherPages.ContactForm = PublisherPages.OfficialSite = "";
        GameStart.Begin(stage, "TapStart");
    }

    /// <summary>Whether the game reports a fault of its own. Of nonsense that a refusing server answers it must tell.</summary>
    public static bool IsFault(LogLevel level, string text) =>
        level == LogLevel.Error
        && !text.StartsWith("[AppLoader] : Unknown STATUS", StringComparison.Ordinal)
        && !text.StartsWith("The reply to ", StringComparison.Ordinal);

    /// <summary>Where he has been, in the order of his visits.</summary>
    public List<string> Visited { get; } = [];

    /// <returns>What keeps him from playing on; null when he could.</returns>
    public string? Play(int frames)
    {
        if (!isNew && !FindHome())
            return "He never got into the game: " + Situation;
        lastAnswer = stage.Clock.Real;
        Suffer(true);
        for (int i = 0; i < frames; i++)
        {
            Act();
            Frame();
            if (IsStuck())
                return $"Nothing answered for {longestWait} seconds after {i} frames: {Situation}";
        }
        Suffer(false);
        Mend();
        return FindHome() ? null : "He found no way home: " + Situation;
    }

    public void Dispose()
    {
        App.proxy.fayeProxy.Dispose();
        stage.Quit();
        server?.DisposeAsync().AsTask().Wait();
        port.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Longer than a request is given until the player is asked.</summary>
    private const double longestWait = 100;

    /// <summary>For an answer that was lost with its line.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>Milliseconds: the others in a raid fight on by the clock on the wall.</summary>
    private const int raidFrame = 5;

    /// <summary>An hour of play: whoever taps by chance may begin another battle on his way, and another.</summary>
    private const int longestWayHome = 216_000;

    /// <summary>Days after which all events have come round.</summary>
    private const int calendar = 38;

    private static readonly DateTimeOffset firstDay = new(2026, 4, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly Random chance;
    private readonly int seed;

    /// <summary>For each path its own: which of two requests comes first is up to the machine.</summary>
    private readonly Dictionary<string, Random> whims = [];
    private readonly Mood mood;
    private readonly bool isNew;
    private readonly List<string> trouble = [];
    private readonly List<string> pressed = [];
    private readonly ManualTime time;
    private readonly Stage stage;
    private readonly HeldPort port = new();
    private readonly ServerSettings settings;
    private readonly string folder = Directory.CreateTempSubdirectory("impatient").FullName;
    private GameServer? server;
    private double lastAnswer;
    private int frame;
    private long fought;

    /// <summary>Frames until the server is back.</summary>
    private int absence;

    private string Situation =>
        $"scene {SceneLoader.Instance.currentSceneName}, loading {SceneLoader.Instance.isLoading}, veil {SceneLoader.Instance.httpConnectionModalIsActive}, "
        + $"guard {CanvasModal.Instance.IsTapGuard()}, dialogs [{string.Join(' ', DialogManager.dialogBaseCollection)}], "
        + $"controls [{string.Join(' ', stage.KeyboardFocus.WithinReach().Select(static control => control.Node.Name))}], "
        + $"in the middle {stage.HitTest(Vector2.Zero)}, story {StoryManager.Instance.IsStoryPlaying}, lesson {TutorialPlayer.instance.isLeading}, "
        + $"visited {string.Join(' ', Visited)}, pressed {string.Join(" ", pressed.TakeLast(30))}, asked {string.Join(", ", trouble.TakeLast(5))}; "
        + $"{TakePicture()} shows it";

    private string TakePicture()
    {
        string file = Path.Combine(Path.GetTempPath(), $"stuck.{Environment.ProcessId}.{stage.Clock.FrameCount}.png");
        using var display = new PictureDisplay();
        display.Show(stage);
        display.Save(file);
        return file;
    }

    private void Frame()
    {
        time.Advance(1.0 / 60);
        AwaitServer();
        stage.Frame();
        // The engine has what this frame has handed it.
        if (stage.Root.GetBelow<LocalBattle>() is var battle && battle != null)
            battle.WaitForEngine();
        string scene = SceneLoader.Instance.currentSceneName;
        if (Visited.Count == 0 || Visited[^1] != scene)
            Visited.Add(scene);
        if (absence > 0 && --absence == 0)
            Mend();
    }

    /// <summary>
    /// The server works in real time. The game's time stands still until it has answered whatever it does not hold back on purpose: a busy machine
    /// changes nothing, and the same seed plays the same game. Only what the residents do of their own accord, above all in raids, comes when it likes.
    /// </summary>
    private void AwaitServer()
    {
        SpinWait.SpinUntil(() => ServerRequest.Underway == (server?.Faults.Held ?? 0) && !App.proxy.fayeProxy.IsAnswerDue, patience);
        if (App.core.currentRaidBattle is not null)
            Thread.Sleep(raidFrame);
    }

    /// <summary>Mostly he taps what he sees; now and then he taps or drags anywhere, or presses the back key.</summary>
    private void Act()
    {
        switch (chance.Next(1000))
        {
            case < 120:
                TapSomething();
                break;
            case < 180:
                stage.Pointer.Down(Anywhere());
                break;
            case < 240:
                stage.Pointer.Move(Anywhere());
                break;
            case < 500:
                stage.Pointer.Up(stage.Pointer.Position);
                break;
            case < 510:
                stage.PressBack();
                break;
            case < 530 when IsHome && !isNew:
                GoAnywhere();
                break;
            case 531:
                stage.Screen = new(chance.Next(400, 2000), chance.Next(300, 1200));
                break;
            case 532:
                LeaveWindow();
                break;
            case 533 when mood == Mood.Refusing && chance.Next(3) == 0:
                LoseLine();
                break;
        }
    }

    private void TapSomething()
    {
        var controls = stage.KeyboardFocus.WithinReach();
        if (Light is { } light && chance.Next(3) == 0)
            Tap(light);
        if (controls.Count == 0)
            return;
        var place = controls[chance.Next(controls.Count)].Node;
        Note(place.Name);
        Tap(place.ToStage(place.Rect.Centre));
        if (stage.Keyboard.Field != null)
            stage.Keyboard.Type("灯火");
    }

    private void Tap(Vector2 place)
    {
        stage.Pointer.Down(place);
        stage.Pointer.Up(place);
    }

    /// <summary>Where a lesson lets a tap through the night.</summary>
    private Vector2? Light => stage.Root.Find("Spot", hiddenToo: false) is var spot && spot != null ? spot.StagePosition : null;

    private void Note(string deed)
    {
        // What lies over everything swallows all that comes after.
        if (pressed.Count == 0 || pressed[^1] != deed)
            pressed.Add(deed);
    }

    private Vector2 Anywhere() => new((chance.NextSingle() - 0.5f) * Stage.DesignSize.X, (chance.NextSingle() - 0.5f) * Stage.DesignSize.Y);

    /// <summary>Home has a way to every place; he would find most of them too rarely.</summary>
    private void GoAnywhere()
    {
        List<(Place Place, string Code)> goals =
        [
            .. Enum.GetValues<Place>().Except(notFromHome).Select(static place => (place, "")),
            (Place.Map, "2"),
            (Place.Map, "3"),
            .. MasterVO.Instance.event_masters.Where(static row => row.isOpen).Select(static row => (Place.Event, row.code)),
        ];
        var (place, code) = goals[chance.Next(goals.Count)];
        Note($"→{place}{code}");
        Ways.Open(place, code);
    }

    /// <summary>Nothing at home leads there: they come after a login, a battle or a seat in a raid's room.</summary>
    private static readonly Place[] notFromHome =
    [
        Place.Title,
        Place.FirstDownload,
        Place.PlayerName,
        Place.Home,
        Place.SecondTry,
        Place.RaidRoom,
    ];

    private void LeaveWindow()
    {
        bool isMinimised = chance.Next(2) == 0;
        Note(isMinimised ? "(minimised)" : "(elsewhere)");
        stage.WindowChanged(isMinimised ? WindowChange.Minimised : WindowChange.FocusLost);
        for (int i = chance.Next(100); i > 0; i--)
            Frame();
        stage.WindowChanged(isMinimised ? WindowChange.Restored : WindowChange.FocusGained);
    }

    private void LoseLine()
    {
        if (server is null)
            return;
        Note("(line lost)");
        server.DisposeAsync().AsTask().Wait();
        server = null;
        absence = chance.Next(1, 2000);
    }

    private void Mend()
    {
        if (server is not null)
            return;
        Note("(line back)");
        absence = 0;
        server = StartServer();
        Suffer(isSuffering);
    }

    private GameServer StartServer() => GameServer.Start(settings).GetAwaiter().GetResult();

    private bool isSuffering;

    private void Suffer(bool isOn)
    {
        isSuffering = isOn;
        server?.Faults.Whim = isOn && mood != Mood.Prompt ? BeInMood : null;
    }

    private bool IsStuck()
    {
        if (++frame % 20 == 0 && (IsFighting() || Light is not null || stage.KeyboardFocus.WithinReach().Count > 0))
            lastAnswer = stage.Clock.Real;
        return stage.Clock.Real - lastAnswer > longestWait;
    }

    /// <summary>In the first battles his party fights by itself, and he can only watch until its time is up.</summary>
    private bool IsFighting()
    {
        long before = fought;
        fought = App.core.currentBattle is null ? 0 : App.core.currentBattleVO?.transitTime ?? 0;
        return fought > before;
    }

    /// <summary>Taps on, calmly, until he stands at home and nothing is open.</summary>
    private bool FindHome()
    {
        stage.Pointer.Up(stage.Pointer.Position);
        lastAnswer = stage.Clock.Real;
        for (int i = 0; i < longestWayHome && !IsStuck(); i++)
        {
            if (i % 30 == 0)
            {
                if (IsHome)
                    return true;
                if (chance.Next(3) == 0)
                    stage.PressBack();
                else if (chance.Next(2) == 0 && Light is { } light)
                    DragFrom(light);
                else
                    TapSomething();
            }
            Frame();
        }
        return false;
    }

    /// <summary>Some lessons ask for more than a tap: to hold something, or to carry it somewhere.</summary>
    private void DragFrom(Vector2 light)
    {
        stage.Pointer.Down(light);
        for (int i = 0; i < 40; i++)
            Frame();
        var goal = Anywhere();
        stage.Pointer.Move(goal);
        Frame();
        stage.Pointer.Up(goal);
    }

    private static bool IsHome =>
        SceneLoader.Instance.currentSceneName == SceneName.Home
        && !SceneLoader.Instance.isLoading
        && !SceneLoader.Instance.httpConnectionModalIsActive
        && !CanvasModal.Instance.IsTapGuard()
        && !StoryManager.Instance.IsStoryPlaying
        && !TutorialPlayer.instance.isLeading
        && !DialogManager.isOpenAnyDialog
        && !ScreenManager.isOpenAnyScreen;

    private PlannedFault? BeInMood(string path)
    {
        lock (whims)
        {
            if (!whims.TryGetValue(path, out var dice))
                whims.Add(path, dice = new Random(path.Aggregate(seed, static (sum, letter) => 31 * sum + letter)));
            var whim =
                mood == Mood.Late ? new(path, Fault.Late, dice.Next(1000))
                : dice.Next(4) > 0 ? null
                : refusals[dice.Next(refusals.Length)] with { Path = path };
            trouble.Add(whim is null ? path : $"{path} ({whim.Fault} {whim.Status})");
            return whim;
        }
    }

    private static readonly PlannedFault[] refusals =
    [
        new("", Fault.Refuse, 1, "いまはできません。"),
        new("", Fault.Refuse, 1, "いまはできません。"),
        new("", Fault.Refuse, 101, "ほかの端末でログインしました。"),
        new("", Fault.Refuse, 999, "？"),
        new("", Fault.HttpError, 409),
        new("", Fault.HttpError, 500),
        new("", Fault.Stall),
        new("", Fault.HalfBody),
        new("", Fault.NoStatus),
        new("", Fault.Rubbish),
    ];
}
