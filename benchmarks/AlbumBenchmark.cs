/*
 * Measures the card album inside a played scene. The master list is filled up first, then opening,
 * filtering, sorting and scrolling follow in that order, each on the state that the step before
 * has left. The figures come from an iterator, so a step runs only when the caller asks for its
 * figure, and the sample is disposed when the enumeration ends.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Benchmarks;

/// <summary>Opens the album with a thousand cards, filters and sorts it, and leafs through it.</summary>
public sealed class AlbumBenchmark : IBenchmark
{
    public string Name => "album";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        using var sample = new PlayedSample("MemorialCard");
        sample.Play(3);
        Collect();
        var list = sample.Stage.Root.GetBelow<MemorialCardList>()!;
        var cards = sample.Stage.Root.GetBelow<MemorialCardScrollView>()!;
        var manager = sample.Stage.Root.GetBelow<MemorialCardSceneManager>()!;
        yield return new("album-open", Show(() => list.Initialize(manager)), "ms");
        var status = FilterStatus.Instance;
        yield return new("album-filter", Show(() => status.card_raritys.Add("SSR")), "ms");
        // The filter is a shared instance, so the rarity has to come out again before the next
        // steps.
        status.card_raritys.Clear();
        var shaping = list.Get<MemorialCardDrawShaping>()!;
        yield return new("album-sort", sample.Time(() => shaping.SortTabAction(nameof(MemorialCardListItemData.GetRarity))), "ms");
        // There and back: every picture has been seen once.
        sample.Scroll(cards.CachedScrollRect, frames: 300);
        sample.Scroll(cards.CachedScrollRect, frames: 300, unitsInSecond: -900);
        var frames = sample.Scroll(cards.CachedScrollRect, frames: 300);
        yield return new("album-scroll", frames.MedianTime, "ms");
        yield return new("album-scroll-slow", frames.SlowTime, "ms");
        yield return new("album-scroll-allocated", frames.MedianAllocated, "bytes");
        yield return new("album-cells", cards.Cells.Count, "cells");

        double Show(Action change) =>
            sample.Time(() =>
            {
                change();
                list.UpdateCardListAction();
            });
    }

    private const int many = 1000;

    /// <summary>More cards of the kinds that there are.</summary>
    private static void Collect()
    {
        var cards = MasterVO.Instance.memory_masters;
        // A snapshot, so that the remainder below runs over the first cards only while the list
        // grows.
        var known = cards.ToList();
        // With 30 known cards, number 30 copies the first one and appends _30 to its code, which
        // keeps the copies apart. From 1000 cards on nothing is added.
        for (int number = known.Count; number < many; number++)
        {
            var card = Records.Copy(known[number % known.Count]);
            card.code = $"{card.code}_{number}";
            card.sort_order = number;
            cards.Add(card);
        }
    }
}
