using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>Fights one battle after the other in the same game and tells what is left of them in memory: <c>./bench series [COUNT]</c>.</summary>
public sealed class SeriesBenchmark : IBenchmark
{
    /// <summary>Until then the game still meets figures and effects for the first time.</summary>
    private const int FirstBattles = 5;

    public string Name => "series";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        int count = arguments.Length > 0 ? int.Parse(arguments[0]) : 50;
        string? logged = null;
        Log.Output = (kind, text) => logged ??= kind == LogKind.Error ? text : null;
        var time = new ManualTime();
        var stage = GameStart.CreateStage(time);
        GameStart.Begin(stage, "Dummy");
        double first = 0;
        for (int battle = 1; battle <= count; battle++)
        {
            // The same few battles again and again: whatever grows is not their pictures.
            string? fault = new ChanceBattle(1 + battle % FirstBattles, Step).FindFault() ?? logged;
            if (fault is not null)
                Console.Error.WriteLine($"battle {battle}: {fault}");
            Leave(Step);
            double megabytes = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            Console.Error.WriteLine($"battle {battle}: {megabytes:0.0} MB");
            if (battle == FirstBattles)
                first = megabytes;
            if (battle != count)
                continue;
            yield return new Figure("series-battles", count, "battles");
            yield return new Figure("series-growth", megabytes - first, "MB");
        }
        stage.Quit();

        void Step()
        {
            time.Advance(1.0 / 60);
            stage.Frame();
            PictureTaker.AwaitAssets(stage);
        }
    }

    /// <summary>As between the battles of a series.</summary>
    private static void Leave(Action step)
    {
        DummySceneController.Load();
        while (SceneLoader.Instance.currentSceneName != SceneName.Dummy || SceneLoader.Instance.isLoading)
            step();
        App.core.currentSoloBattle = null;
    }
}
