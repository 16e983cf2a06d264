using System.Diagnostics;
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Benchmarks;

/// <summary>Opens the album with a thousand cards, filters and sorts it, and leafs through it.</summary>
public sealed class AlbumBenchmark : IBenchmark
{
    public string Name => "album";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var time = new ManualTime();
        using var window = new GameWindow(Name, 1136, 640) { WaitsForScreen = false };
        var stage = GameStart.CreateStage(time);
        SampleGame.Begin();
        Collect();
        PictureTaker.Show(stage, "MemorialCard");
        Play(3);
        var list = stage.Root.GetBelow<MemorialCardList>()!;
        var cards = stage.Root.GetBelow<MemorialCardScrollView>()!;
        yield return new("album-open", Time(() => list.Initialize(static _ => { })), "ms");
        var status = FilterStatus.Instance;
        yield return new("album-filter", Time(() => status.card_raritys.Add("SSR")), "ms");
        status.card_raritys.Clear();
        yield return new("album-sort", Time(() => status.card_sort = "Rarity"), "ms");
        // There and back: every picture has been seen once.
        Scroll(unitsInSecond);
        Scroll(-unitsInSecond);
        var frames = Scroll(unitsInSecond);
        yield return new("album-scroll", frames.MedianTime, "ms");
        yield return new("album-scroll-slow", frames.SlowTime, "ms");
        yield return new("album-scroll-allocated", frames.MedianAllocated, "bytes");
        yield return new("album-cells", cards.Cells.Count, "cells");

        FrameTimes Scroll(float speed) => FrameTimes.Measure(300, () =>
            {
                cards.CachedScrollRect.Velocity = new(0, speed);
                time.Advance(1.0 / 60);
                stage.Frame(window);
            });

        double Time(Action change)
        {
            long start = Stopwatch.GetTimestamp();
            change();
            list.UpdateCardListAction();
            time.Advance(1.0 / 60);
            stage.Frame(window);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        void Play(double seconds)
        {
            for (double played = 0; played < seconds; played += 1.0 / 60)
            {
                time.Advance(1.0 / 60);
                stage.Frame(window);
                PictureTaker.AwaitAssets(stage);
            }
        }
    }

    private const int many = 1000;
    private const float unitsInSecond = 900;

    /// <summary>More cards of the kinds that there are.</summary>
    private static void Collect()
    {
        var cards = MasterVO.Instance.memory_masters;
        var known = cards.ToList();
        for (int number = known.Count; number < many; number++)
        {
            var card = Records.Copy(known[number % known.Count]);
            card.code = $"{card.code}_{number}";
            card.sort_order = number;
            cards.Add(card);
        }
    }
}
