using System.Numerics;
using Engine;
using LocalServer;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ways;

/// <summary>
/// A player who taps everything at once, on a real server that is in one of three moods. He must never get stuck: always some control answers, or
/// the wait ends by itself; and when the trouble is over, he finds home.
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

    public ImpatientPlayer(int seed, Mood mood)
    {
        chance = new Random(seed);
        App.Chance = new Random(seed);
        this.mood = mood;
        SettingsStore.Open(null);
        AppLoader.Dispose();
        MasterAsset.Instance = new MasterAsset();
        ServerConfig.Instance = new ServerConfig();
        stage = GameStart.CreateStage(time);
        server = GameServer
            .Start(
                new ServerSettings
                {
                    DataFolder = folder,
                    Player = ReadyPlayer.Advanced,
                    Time = time,
                    Seed = seed,
                }
            )
            .GetAwaiter()
            .GetResult();
        ServerConfig.ACCESS_POINT_URL = server.Address;
        // No page may open in a browser.
        PublisherPages.ContactForm = PublisherPages.OfficialSite = "";
        GameStart.Begin(stage, "TapStart");
    }

    /// <summary>Where he has been, in the order of his visits.</summary>
    public List<string> Visited { get; } = [];

    /// <returns>What keeps him from playing on; null when he could.</returns>
    public string? Play(int frames)
    {
        if (!FindHome())
            return "He never got into the game: " + Situation;
        lastAnswer = stage.Clock.Real;
        server.Faults.Whim = mood == Mood.Prompt ? null : BeInMood;
        for (int i = 0; i < frames; i++)
        {
            Act();
            Frame();
            if (IsStuck())
                return $"Nothing answered for {longestWait} seconds after {i} frames: {Situation}";
        }
        server.Faults.Whim = null;
        return FindHome() ? null : "He found no way home: " + Situation;
    }

    public void Dispose()
    {
        App.proxy.fayeProxy.Dispose();
        stage.Quit();
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Longer than a request is given until the player is asked.</summary>
    private const double longestWait = 100;

    /// <summary>An hour of play: whoever taps by chance may begin another battle on his way, and another.</summary>
    private const int longestWayHome = 216_000;

    private readonly Random chance;
    private readonly Random whims = new(1);
    private readonly Mood mood;
    private readonly List<string> trouble = [];
    private readonly List<string> pressed = [];
    private readonly ManualTime time = new();
    private readonly Stage stage;
    private readonly GameServer server;
    private readonly string folder = Directory.CreateTempSubdirectory("impatient").FullName;
    private double lastAnswer;
    private int frame;

    private string Situation =>
        $"scene {SceneLoader.Instance.currentSceneName}, loading {SceneLoader.Instance.isLoading}, veil {SceneLoader.Instance.httpConnectionModalIsActive}, "
        + $"guard {CanvasModal.Instance.IsTapGuard()}, dialogs [{string.Join(' ', DialogManager.dialogBaseCollection)}], "
        + $"controls [{string.Join(' ', stage.KeyboardFocus.WithinReach().Select(static control => control.Node.Name))}], "
        + $"in the middle {stage.HitTest(Vector2.Zero)}, story {StoryManager.Instance.IsStoryPlaying}, lesson {TutorialPlayer.instance.isLeading}, "
        + $"visited {string.Join(' ', Visited)}, pressed {string.Join(" ", pressed.TakeLast(30))}, asked {string.Join(", ", trouble.TakeLast(5))}";

    private void Frame()
    {
        // The server works in real time, of which a minute of the game's time must leave it enough.
        if (SceneLoader.Instance.httpConnectionModalIsActive)
            Thread.Sleep(1);
        time.Advance(1.0 / 60);
        stage.Frame();
        PictureTaker.AwaitAssets(stage);
        string scene = SceneLoader.Instance.currentSceneName;
        if (Visited.Count == 0 || Visited[^1] != scene)
            Visited.Add(scene);
    }

    /// <summary>Mostly he taps what he sees; now and then he taps or drags anywhere, or presses the back key.</summary>
    private void Act()
    {
        switch (chance.Next(100))
        {
            case < 12:
                TapSomething();
                break;
            case < 18:
                stage.Pointer.Down(Anywhere());
                break;
            case < 24:
                stage.Pointer.Move(Anywhere());
                break;
            case < 50:
                stage.Pointer.Up(stage.Pointer.Position);
                break;
            case 50:
                stage.PressBack();
                break;
        }
    }

    private void TapSomething()
    {
        var controls = stage.KeyboardFocus.WithinReach();
        if (controls.Count == 0)
            return;
        var place = controls[chance.Next(controls.Count)].Node;
        // What lies over everything swallows all that comes after.
        if (pressed.Count == 0 || pressed[^1] != place.Name)
            pressed.Add(place.Name);
        var middle = place.ToStage(place.Rect.Centre);
        stage.Pointer.Down(middle);
        stage.Pointer.Up(middle);
    }

    private Vector2 Anywhere() => new((chance.NextSingle() - 0.5f) * Stage.DesignSize.X, (chance.NextSingle() - 0.5f) * Stage.DesignSize.Y);

    private bool IsStuck()
    {
        if (++frame % 20 == 0 && stage.KeyboardFocus.WithinReach().Count > 0)
            lastAnswer = stage.Clock.Real;
        return stage.Clock.Real - lastAnswer > longestWait;
    }

    /// <summary>Taps on, calmly, until he stands at home and nothing is open.</summary>
    private bool FindHome()
    {
        stage.Pointer.Up(stage.Pointer.Position);
        for (int i = 0; i < longestWayHome; i++)
        {
            if (i % 30 == 0)
            {
                if (IsHome)
                    return true;
                if (chance.Next(3) == 0)
                    stage.PressBack();
                else
                    TapSomething();
            }
            Frame();
        }
        return false;
    }

    private static bool IsHome =>
        SceneLoader.Instance.currentSceneName == SceneName.Home
        && !SceneLoader.Instance.isLoading
        && !SceneLoader.Instance.httpConnectionModalIsActive
        && !CanvasModal.Instance.IsTapGuard()
        && !DialogManager.isOpenAnyDialog
        && !ScreenManager.isOpenAnyScreen;

    private PlannedFault? BeInMood(string path)
    {
        lock (whims)
        {
            var whim =
                mood == Mood.Late ? new(path, Fault.Late, whims.Next(100))
                : whims.Next(4) > 0 ? null
                : refusals[whims.Next(refusals.Length)] with { Path = path };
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
