using Orvane.Battle;
using Orvane.Core;

namespace Orvane.Tools;

/// <summary>Draws any scene, screen or dialog to a picture file, without a window.</summary>
public static class PictureTaker
{
    /// <param name="name">A scene of the content, or a sample's class without "Sample"; "NAME/STATE" for one of its states.</param>
    /// <param name="seconds">How long it plays before the picture is taken; as long as the sample needs where none are given.</param>
    /// <param name="isOnline">Shows what a real server has for its player, in place of sample data.</param>
    public static void Take(string name, string file, double? seconds = null, bool isOnline = false)
    {
        var shown = FindSample(Split(name).Sample);
        isOnline |= shown is { IsOnline: true };
        var time = new ManualTime(isOnline ? DateTimeOffset.UtcNow : null);
        App.Chance = new Random(1);
        var stage = GameStart.CreateStage(time);
        try
        {
            Draw(stage, time, name, file, seconds ?? shown?.Seconds ?? untilOpen, isOnline);
        }
        finally
        {
            // The server ends with it and takes its data along.
            stage.Quit();
        }
    }

    private static void Draw(Stage stage, ManualTime time, string name, string file, double seconds, bool isOnline)
    {
        var (sample, state) = Split(name);
        bool isShown = false;
        var shown = Show(stage, sample, isOnline, () => isShown = true);
        for (double waited = 0; !isShown; waited += step)
        {
            if (waited > longestLogin)
                throw new ContentException("The game server lets nobody in.");
            Play(stage, time, step, isOnline);
        }
        using var display = new PictureDisplay(finer: 2);
        if (state.Length > 0)
        {
            Play(stage, time, untilOpen, isOnline);
            EnterState(stage, shown, sample, state);
        }
        Play(stage, time, seconds, isOnline);
        display.Show(stage);
        display.Save(file);
    }

    /// <summary>Begins the game with that scene, or with an empty one under that screen or dialog.</summary>
    /// <param name="isOnline">As in <see cref="Take"/>.</param>
    /// <param name="shown">Runs at once, or when the server has let the player in.</param>
    public static ISample? Show(Stage stage, string name, bool isOnline = false, Action? shown = null)
    {
        RequireName(name);
        var sample = FindSample(name);
        isOnline |= sample is { IsOnline: true };
        GameStart.Begin(stage, sample is null && !isOnline ? name : "Dummy");
        if (isOnline)
            SampleServer.LogIn(stage, Open);
        else
            Open();
        return sample;

        void Open()
        {
            if (sample is not null)
                sample.Show(stage);
            else if (isOnline)
                SceneLoader.Instance.LoadSceneAsync(name);
            shown?.Invoke();
        }
    }

    /// <exception cref="ContentException">Nothing is called that; the message tells what there is.</exception>
    public static void RequireName(string name)
    {
        var (shown, _) = Split(name);
        if (FindSample(shown) is null && ContentFolders.Assets.Find("scenes/" + shown, ".txt") is null)
            throw new ContentException($"There is no scene, screen or dialog '{shown}'. There are: {string.Join(", ", Names)}");
    }

    public static ISample? FindSample(string name) =>
        Samples.FirstOrDefault(sample => sample.GetType().Name == name + ending) ?? Samples.FirstOrDefault(sample => sample.Scene == name);

    /// <summary>Lets the stage's time stand still until all that it loads is there: a picture does not depend on the disk's speed.</summary>
    public static void AwaitAssets(Stage stage)
    {
        while (stage.Assets.IsLoading)
        {
            Thread.Sleep(1);
            stage.Frame();
        }
        // A battle thinks on a thread of its own, which must keep up with the stage's time.
        var battle = stage.Root.GetBelow<LocalBattle>();
        if (battle != null)
            battle.WaitForEngine();
    }

    /// <summary>"NAME/STATE" in its parts; no state where none is named.</summary>
    public static (string Sample, string State) Split(string name)
    {
        int slash = name.IndexOf('/');
        return slash < 0 ? (name, "") : (name[..slash], name[(slash + 1)..]);
    }

    public static void EnterState(Stage stage, ISample? sample, string name, string state)
    {
        if (sample is not { States: { Count: > 0 } states })
            throw new ContentException($"'{name}' has no states: leave '/{state}' out.");
        if (!states.Contains(state))
            throw new ContentException($"'{name}' has no state '{state}'. It has: {string.Join(", ", states)}");
        sample.Enter(stage, state);
    }

    private const string ending = "Sample";
    private const double step = 1.0 / 60;

    /// <summary>By then a screen has opened and answers taps.</summary>
    private const double untilOpen = 2;

    private const double longestLogin = 60;

    /// <summary>All that can be shown besides scenes.</summary>
    public static IEnumerable<ISample> Samples =>
        typeof(ISample)
            .Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(ISample)))
            .Select(static type => (ISample)Activator.CreateInstance(type)!);

    private static IEnumerable<string> Names =>
        Samples
            .Select(static sample => sample.GetType().Name[..^ending.Length])
            .Concat(ContentCheck.Scenes)
            .Distinct()
            .Order(StringComparer.Ordinal);

    private static void Play(Stage stage, ManualTime time, double seconds, bool isOnline)
    {
        for (double played = 0; played < seconds; played += step)
        {
            time.Advance(step);
            stage.Frame();
            AwaitAssets(stage);
            if (isOnline)
                Thread.Sleep(TimeSpan.FromSeconds(step));
        }
    }
}
