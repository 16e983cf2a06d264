using Orvane.Core;

namespace Orvane.Tools;

/// <summary>Draws any scene, screen or dialog to a picture file, without a window.</summary>
public static class PictureTaker
{
    /// <param name="name">A scene of the content, or a sample's class without "Sample".</param>
    /// <param name="seconds">How long it plays before the picture is taken.</param>
    public static void Take(string name, string file, double seconds = 2)
    {
        var time = new ManualTime();
        App.Chance = new Random(1);
        var stage = GameStart.CreateStage(time);
        Show(stage, name);
        using var display = new PictureDisplay(finer: 2);
        for (double played = 0; played < seconds; played += step)
        {
            time.Advance(step);
            stage.Frame();
            AwaitAssets(stage);
        }
        display.Show(stage);
        display.Save(file);
    }

    /// <summary>Begins the game with that scene, or with an empty one under that screen or dialog.</summary>
    public static void Show(Stage stage, string name)
    {
        var sample = FindSample(name);
        if (sample is null && !stage.Assets.Has("scenes/" + name))
            throw new ContentException($"There is no scene, screen or dialog '{name}'.");
        GameStart.Begin(stage, sample is null ? name : "Dummy");
        sample?.Show(stage);
    }

    /// <summary>Lets the stage's time stand still until all that it loads is there: a picture does not depend on the disk's speed.</summary>
    public static void AwaitAssets(Stage stage)
    {
        while (stage.Assets.IsLoading)
        {
            Thread.Sleep(1);
            stage.Frame();
        }
    }

    private const double step = 1.0 / 60;

    private static ISample? FindSample(string name) =>
        typeof(ISample).Assembly.GetTypes().FirstOrDefault(type => type.Name == name + "Sample" && type.IsAssignableTo(typeof(ISample)))
            is { } type
            ? (ISample)Activator.CreateInstance(type)!
            : null;
}
