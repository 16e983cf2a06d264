/*
 * Measures five figures for a party screen with five hundred added fighters: opening the list,
 * sorting it, filtering it, and the time and memory of frames while it scrolls. Measure is an
 * iterator, so its steps run in order as the caller asks for figures, and each step builds on the
 * screen left by the one before. Recruit must run before the list opens, since it fills the data
 * that the list shows.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Benchmarks;

/// <summary>Opens the list of fighters on the party screen, sorts and filters it, for a player who has five hundred.</summary>
public sealed class UnitListBenchmark : IBenchmark
{
    public string Name => "units";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        using var sample = new PlayedSample("PartyEdit");
        sample.Play(2);
        Recruit();
        sample.Play(0.5);
        var screen = sample.Stage.Root.GetBelow<PartyEditScreen>()!;
        yield return new("units-open", sample.Time(() => screen.OnClickPartyUnit(0, 1)), "ms");
        sample.Play(1);
        var sorting = sample.Stage.Root.GetBelow<UnitSortBalloon>()!;
        sorting.Show();
        // Not timed: it leaves the list sorted by HP, so the timed click below has to change the
        // order.
        sorting.OnClickSortButton(UnitSortBalloon.TYPE.HP);
        sample.Play(0.2);
        yield return new("units-sort", sample.Time(() => sorting.OnClickSortButton(UnitSortBalloon.TYPE.AGI)), "ms");
        var list = sample.Stage.Root.GetBelow<PartyEditUnitListWindow>()!;
        // The filter is a shared instance. It is cleared after the timing and the list updated
        // again, so that scrolling meets the whole list.
        FilterStatus.Instance.unit_rarities.Add(2);
        yield return new("units-filter", sample.Time(() => list.UpdateDatas(keepsPlace: true)), "ms");
        FilterStatus.Instance.unit_rarities.Clear();
        list.UpdateDatas(keepsPlace: true);
        var view = sample.Stage.Root.GetBelow<PartyEditUnitListScrollView>()!.CachedScrollRect;
        // There and back: everybody has been seen once.
        sample.Scroll(view, frames: 300);
        sample.Scroll(view, frames: 300, unitsInSecond: -900);
        var frames = sample.Scroll(view, frames: 300);
        yield return new("units-scroll", frames.MedianTime, "ms");
        yield return new("units-scroll-slow", frames.SlowTime, "ms");
        yield return new("units-scroll-allocated", frames.MedianAllocated, "bytes");
    }

    private const int many = 500;

    /// <summary>More fighters of the kinds that there are, all of whom fit into the middle.</summary>
    private static void Recruit()
    {
        var rows = MasterVO.Instance;
        // FindAll returns a list of its own, so the copies added below do not become models
        // themselves. At least one fighter must match, or the remainder by Count divides by zero.
        var known = App.core.unitVOs.FindAll(static unit => unit.unitMaster.additional_roles[0] == 2);
        for (int i = 0; i < many; i++)
        {
            var unit = Records.Copy(known[i % known.Count]);
            var row = unit.unitMaster;
            // Steps of 500 keep copies of one fighter apart: id 7 becomes 507 for i = 0 and 1007
            // for i = 1.
            unit.id += (i + 1) * many;
            unit.unit_code = $"{row.code}_{i}";
            rows.UnitMasterDic[unit.unit_code] = row;
            App.core.unitVOs.Add(unit);
        }
    }
}
