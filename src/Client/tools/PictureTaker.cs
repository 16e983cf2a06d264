using Orvane.Core;

namespace Orvane.Tools;

/// <summary>Draws any scene, screen or dialog to a picture file, without a window.</summary>
public static class PictureTaker
{
    /// <param name="name">A scene of the content, or a sample's class without "Sample".</param>
    /// <param name="seconds">How long it plays before the picture is taken.</param>
    public static void Take(string name, string file, double seconds = 1)
    {
        var time = new ManualTime();
        var stage = GameStart.CreateStage(time);
        Show(stage, name);
        using var display = new PictureDisplay();
        for (double played = 0; played < seconds; played += step)
        {
            time.Advance(step);
            stage.Frame();
        }
        display.Show(stage);
        display.Save(file);
    }

    /// <summary>Begins the game with that scene, or with an empty one under that screen or dialog.</summary>
    public static void Show(Stage stage, string name)
    {
        var sample = FindSample(name);
        GameStart.Begin(stage, sample is null ? name : "Dummy");
        sample?.Show(stage);
    }

    private const double step = 1.0 / 60;

    private static ISample? FindSample(string name) =>
        typeof(ISample).Assembly.GetTypes().FirstOrDefault(type => type.Name == name + "Sample" && type.IsAssignableTo(typeof(ISample)))
            is { } type
            ? (ISample)Activator.CreateInstance(type)!
            : null;
}
