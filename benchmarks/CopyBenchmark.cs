/*
 * Times batches of a hundred template copies and gives the median batch, divided by copies and by
 * the template's nodes, so that templates of different size can be compared.
 */
using System.Diagnostics;
using Engine;
using Orvane.Core;

namespace Benchmarks;

/// <summary>How long a copy of a template takes: a list of a hundred rows is a hundred copies.</summary>
public sealed class CopyBenchmark : IBenchmark
{
    public string Name => "copy";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var stage = GameStart.CreateStage(new ManualTime());
        var template = stage.Assets.Template(arguments.FirstOrDefault("templates/battle/faces/FaceCard"));
        // Goes from components to their nodes, hidden ones too; without Distinct a node with three
        // components would count three times.
        int objects = template.Original.GetAllBelow<Component>(hiddenToo: true).Select(component => component.Node).Distinct().Count();
        var times = new List<double>();
        for (int round = 0; round < rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            for (int copy = 0; copy < copies; copy++)
                template.Create();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMicroseconds / copies / objects);
            // Comes after the clock is read, so clearing up costs the round nothing.
            stage.Root.ClearChildren();
            stage.Frame();
        }
        yield return new("copy-time", times.Order().ElementAt(rounds / 2), "us/object");
    }

    private const int rounds = 20;
    private const int copies = 100;
}
