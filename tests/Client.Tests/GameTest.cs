using System.Diagnostics;
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests;

/// <summary>The game on a stage without a window, showing an empty scene; its time moves only when the test says so.</summary>
public abstract class GameTest : IDisposable
{
    /// <param name="moreContent">Folders with scenes and templates of the test's own.</param>
    protected GameTest(params string[] moreContent)
    {
        Log.Output = (kind, text) =>
        {
            // Whether a scene's music is still being read when the next scene begins is up to the disk.
            if (kind != LogKind.Log && !text.StartsWith("conflict SoundManager.LoadBGM", StringComparison.Ordinal))
                Logged.Add(text);
        };
        GameStart.BeginAnew(settings: null);
        App.Chance = new Random(1);
        // What tests before have set for the whole process.
        (PublisherPages.ContactForm, PublisherPages.OfficialSite) = (null!, null!);
        (BattleEventHandler.Overheard, Log.IsTracing) = (null, false);
        Stage = Begin(moreContent);
    }

    protected ManualTime Time { get; } = new();

    protected Stage Stage { get; private set; }

    /// <summary>Warnings and errors. What a test doesn't <see cref="Expect"/> fails it.</summary>
    protected List<string> Logged { get; } = [];

    /// <summary>Takes out one entry for each of these parts of its text, which must be there.</summary>
    protected void Expect(params string[] parts)
    {
        foreach (string part in parts)
        {
            int place = Logged.FindIndex(entry => entry.Contains(part));
            Assert.True(place >= 0, $"Nobody has logged '{part}', only: {string.Join('\n', Logged)}");
            Logged.RemoveAt(place);
        }
    }

    protected void Frame(double seconds = 1.0 / 60)
    {
        Time.Advance(seconds);
        AwaitServer();
        Stage.Frame();
    }

    /// <summary>Runs before each frame is played. A server works in real time, which the game's clock knows nothing of.</summary>
    protected virtual void AwaitServer() { }

    /// <summary>Plays at sixty frames a second.</summary>
    protected void Play(double seconds)
    {
        for (double played = 0; played < seconds; played += 1.0 / 60)
            Frame();
    }

    /// <summary>Plays until that holds, however long disk, server and battle engine take.</summary>
    /// <param name="what">What is awaited, for the message of a test that fails.</param>
    /// <param name="seconds">How much of the game's time it may take; <see cref="LongestWait"/> where nothing is said.</param>
    protected void PlayUntil(Func<bool> holds, string what = "what the test awaits", double? seconds = null)
    {
        double longest = seconds ?? LongestWait;
        var begun = Stopwatch.StartNew();
        for (double played = 0; !holds(); played += 1.0 / 60)
        {
            if (played > longest)
            {
                // News may still be on its way on a busy machine.
                if (begun.Elapsed > patience)
                    Assert.Fail($"{longest} s have passed without {what}. {Situation()}");
                Thread.Sleep(1);
            }
            GoOn();
        }
    }

    /// <summary>How many seconds of the game's time may pass before something that is awaited.</summary>
    protected virtual double LongestWait => 100;

    /// <summary>One frame, for which disk and battle engine have all the time that they need.</summary>
    protected virtual void GoOn(double seconds = 1.0 / 60)
    {
        PictureTaker.AwaitAssets(Stage);
        Frame(seconds);
    }

    /// <summary>
    /// Plays until that holds, waiting in real time: for what another program or thread does and the game can't know of, such as news on the live
    /// connection.
    /// </summary>
    protected void PlayInRealTimeUntil(Func<bool> holds)
    {
        for (int i = 0; !holds(); i++)
        {
            if (i == 20_000)
                Assert.Fail($"It did not happen. {Situation()}");
            Thread.Sleep(1);
            Frame(0.005);
        }
    }

    /// <summary>Where the game stands, for the message of a test that fails.</summary>
    protected virtual string Situation() =>
        $"Scene {SceneLoader.Instance.currentSceneName}, loading: {SceneLoader.Instance.isLoading}, "
        + $"guard: {CanvasModal.Instance.IsTapGuard()}, veil: {SceneLoader.Instance.httpConnectionModalIsActive}, "
        + $"message: {(IsShown("MainText") ? Find("MainText").Get<Label>()!.Text : "")}, log: {string.Join("; ", Logged)}";

    /// <summary>Taps the middle of the object of that name, as a player would.</summary>
    protected void Tap(string name) => Tap(Find(name).StagePosition);

    protected void Tap(Vector2 place)
    {
        Stage.Pointer.Down(place);
        Frame();
        Stage.Pointer.Up(place);
        Frame();
    }

    /// <summary>After it a tap in the same place is no second click.</summary>
    protected void Pause() => Play(0.5);

    protected void Drag(Vector2 from, Vector2 to)
    {
        Stage.Pointer.Down(from);
        Frame();
        Stage.Pointer.Move((from + to) / 2);
        Frame();
        Stage.Pointer.Move(to);
        Frame();
        Stage.Pointer.Up(to);
        Frame();
    }

    protected Node Find(string name)
    {
        var found = Stage.Root.Find(name, hiddenToo: false);
        return found != null ? found : throw new InvalidOperationException($"Nothing called '{name}' is shown.");
    }

    /// <summary>What the player reads there.</summary>
    protected string Text(string name) => Find(name).Get<Label>()!.Text;

    protected bool IsShown(string name) => Stage.Root.Find(name, hiddenToo: false) != null;

    /// <summary>Closes the game and starts it anew. Only what it has stored is left.</summary>
    protected virtual void StartAgain()
    {
        Stage.Quit();
        AppLoader.Dispose();
        MasterAsset.Instance = new MasterAsset();
        Stage = Begin();
    }

    /// <summary>In real time: what never comes must not stop the test.</summary>
    protected static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private Stage Begin(params string[] moreContent)
    {
        var stage = Stage = GameStart.CreateStage(Time, moreContent);
        // In a window of this size pictures are shown as they are: none is made smaller that nobody will see.
        stage.Screen = new ScreenArea(Stage.DesignSize.X * Picture.PixelsPerUnit, Stage.DesignSize.Y * Picture.PixelsPerUnit);
        GameStart.Begin(stage, "Dummy");
        Frame();
        return stage;
    }

    /// <summary>Runs when the test has ended, before the stage is cleared.</summary>
    protected virtual void Leave() { }

    public virtual void Dispose()
    {
        // Whatever failed, the tests that this process still plays begin with an empty stage.
        try
        {
            Leave();
        }
        finally
        {
            Stage.Quit();
        }
        Assert.True(Logged.Count == 0, string.Join('\n', Logged));
        GC.SuppressFinalize(this);
    }
}
