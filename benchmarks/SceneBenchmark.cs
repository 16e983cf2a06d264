using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>
/// How long a frame of a scene, screen or dialog of the game takes: <c>./bench scene TapStart</c>, or
/// <c>./bench scene Garden/full</c> for a state of a sample, with the seconds that it plays behind it.
/// </summary>
public sealed class SceneBenchmark : IBenchmark
{
    public string Name => "scene";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        string name = arguments.FirstOrDefault("TapStart");
        int frames = arguments is [_, var seconds] && int.TryParse(seconds, out int asked) ? asked * 60 : 300;
        var time = new ManualTime();
        using var window = new GameWindow(name, 1136, 640) { WaitsForScreen = false };
        var stage = GameStart.CreateStage(time);
        var (sample, state) = PictureTaker.Split(name);
        var shown = PictureTaker.Show(stage, sample);
        WarmUp();
        if (state.Length > 0)
        {
            PictureTaker.EnterState(stage, shown, sample, state);
            WarmUp();
        }

        var begin = Environment.CpuUsage.TotalTime;
        var measured = FrameTimes.Measure(frames, Frame);
        yield return new("scene-processor-time", (Environment.CpuUsage.TotalTime - begin).TotalMilliseconds / frames, "ms");
        yield return new("scene-frame-time", measured.MedianTime, "ms");
        yield return new("scene-slow-frame-time", measured.SlowTime, "ms");
        yield return new("scene-allocated-bytes", measured.MedianAllocated, "bytes");
        yield return new("scene-allocated-on-average", measured.AverageAllocated, "bytes");

        void WarmUp()
        {
            for (int frame = 0; frame < warmUp; frame++)
            {
                Frame();
                PictureTaker.AwaitAssets(stage);
            }
        }

        void Frame()
        {
            time.Advance(1.0 / 60);
            stage.Frame(window);
        }
    }

    private const int warmUp = 150;
}
