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

namespace Client.Tests.ways.players;

/// <summary>
/// Taps everything at once, on a server that is in one of three moods; he resizes and leaves the window, and his line breaks. He must never get stuck:
/// always some control answers, or the wait ends by itself; and when the trouble is over, he finds home.
/// </summary>
public class ImpatientPlayer : RoamingPlayer
{
    /// <summary>How the server answers: at once, late, or with refusals of all kinds.</summary>
    public enum Mood
    {
        Prompt,
        Late,
        Refusing,
    }

    public ImpatientPlayer(int seed, Mood mood)
        : base(seed) => this.mood = mood;

    /// <summary>Whether the game reports a fault of its own. Of nonsense that a refusing server answers it must tell.</summary>
    public static bool IsFault(LogKind kind, string text) =>
        kind == LogKind.Error
        && !text.Contains("[AppLoader] : Unknown STATUS", StringComparison.Ordinal)
        && !text.StartsWith("The reply to ", StringComparison.Ordinal);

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
            if (breach is not null)
                return $"{breach}, after {i} frames: {Situation}";
            if (IsStuck())
                return $"Nothing answered for {longestWait} seconds after {i} frames: {Situation}";
        }
        Suffer(false);
        Mend();
        return FindHome() ? breach : "He found no way home: " + Situation;
    }

    /// <summary>Longer than a request is given until the player is asked.</summary>
    private const double longestWait = 100;

    /// <summary>An hour of play: whoever taps by chance may begin another battle on his way, and another.</summary>
    private const int longestWayHome = 216_000;

    /// <summary>For each path its own: which of two requests comes first is up to the machine.</summary>
    private readonly Dictionary<string, Random> whims = [];
    private readonly Mood mood;
    private readonly List<string> trouble = [];
    private readonly BattleWatch watch = new();
    private string? breach;
    private double lastAnswer;
    private int looks;
    private long fought;

    /// <summary>Frames until the server is back.</summary>
    private int absence;

    protected override string Situation => $"{base.Situation}; asked {string.Join(", ", trouble.TakeLast(5))}";

    protected override void Frame(double seconds = 1.0 / 60)
    {
        base.Frame(seconds);
        // A raid stands still while its line is broken.
        if (mood == Mood.Prompt)
            breach ??= watch.Look(App.core.currentBattle);
        if (absence > 0 && --absence == 0)
            Mend();
    }

    /// <summary>Mostly he taps what he sees; now and then he taps or drags anywhere, or presses the back key.</summary>
    protected virtual void Act()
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
                Go(Goals[chance.Next(Goals.Count)]);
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

    private Vector2 Anywhere() => new((chance.NextSingle() - 0.5f) * Stage.DesignSize.X, (chance.NextSingle() - 0.5f) * Stage.DesignSize.Y);

    protected void LeaveWindow()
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

    private bool isSuffering;

    private void Suffer(bool isOn)
    {
        isSuffering = isOn;
        server?.Faults.Whim = isOn && mood != Mood.Prompt ? BeInMood : null;
    }

    private bool IsStuck()
    {
        if (++looks % 20 == 0 && (IsFighting() || Light is not null || stage.KeyboardFocus.WithinReach().Count > 0))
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
                GoOn();
            }
            Frame();
        }
        return false;
    }

    /// <summary>One step, back or on.</summary>
    protected void GoOn()
    {
        if (chance.Next(3) == 0)
            stage.PressBack();
        else if (chance.Next(2) == 0 && Light is { } light)
            DragFrom(light);
        else
            TapSomething();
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
