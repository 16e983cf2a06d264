using System.Diagnostics;
using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>A sample in a window, whose frames come as fast as they are made.</summary>
internal sealed class PlayedSample : IDisposable
{
    public PlayedSample(string name)
    {
        window = new(name, 1136, 640) { WaitsForScreen = false };
        Stage = GameStart.CreateStage(time);
        PictureTaker.Show(Stage, name);
    }

    public Stage Stage { get; }

    public void Play(double seconds)
    {
        for (double played = 0; played < seconds; played += 1.0 / 60)
        {
            Frame();
            PictureTaker.AwaitAssets(Stage);
        }
    }

    /// <summary>Milliseconds from what the player does to the frame that shows it.</summary>
    public double Time(Action act)
    {
        long start = Stopwatch.GetTimestamp();
        act();
        Frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Measures a list's frames while it scrolls.</summary>
    public FrameTimes Scroll(ScrollView list, int frames, float unitsInSecond = 900) => FrameTimes.Measure(frames, () =>
        {
            list.Velocity = new(0, unitsInSecond);
            Frame();
        });

    public void Dispose() => window.Dispose();

    private readonly ManualTime time = new();
    private readonly GameWindow window;

    private void Frame()
    {
        time.Advance(1.0 / 60);
        Stage.Frame(window);
    }
}
