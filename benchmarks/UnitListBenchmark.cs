using System.Diagnostics;
using Engine;
using Orvane.Core;
using Orvane.Tools;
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
        var time = new ManualTime();
        using var window = new GameWindow(Name, 1136, 640) { WaitsForScreen = false };
        var stage = GameStart.CreateStage(time);
        PictureTaker.Show(stage, "PartyEdit");
        Play(2);
        Recruit();
        Play(0.5);
        var screen = stage.Root.GetBelow<PartyEditScreen>()!;
        yield return new("units-open", Time(() => screen.OnClickPartyUnit(0, 1)), "ms");
        Play(1);
        var sorting = stage.Root.GetBelow<UnitSortBalloon>()!;
        sorting.Show();
        sorting.OnClickSortButton(UnitSortBalloon.TYPE.HP);
        Play(0.2);
        yield return new("units-sort", Time(() => sorting.OnClickSortButton(UnitSortBalloon.TYPE.AGI)), "ms");
        var list = stage.Root.GetBelow<PartyEditUnitListWindow>()!;
        FilterStatus.Instance.unit_rarities.Add(2);
        yield return new("units-filter", Time(() => list.UpdateDatas(keepsPlace: true)), "ms");
        FilterStatus.Instance.unit_rarities.Clear();
        list.UpdateDatas(keepsPlace: true);
        var view = stage.Root.GetBelow<PartyEditUnitListScrollView>()!.CachedScrollRect;
        // There and back: everybody has been seen once.
        Scroll(unitsInSecond);
        Scroll(-unitsInSecond);
        var frames = Scroll(unitsInSecond);
        yield return new("units-scroll", frames.MedianTime, "ms");
        yield return new("units-scroll-slow", frames.SlowTime, "ms");
        yield return new("units-scroll-allocated", frames.MedianAllocated, "bytes");

        FrameTimes Scroll(float speed) => FrameTimes.Measure(300, () =>
            {
                view.Velocity = new(0, speed);
                time.Advance(1.0 / 60);
                stage.Frame(window);
            });

        double Time(Action act)
        {
            long start = Stopwatch.GetTimestamp();
            act();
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

    private const int many = 500;
    private const float unitsInSecond = 900;

    /// <summary>More fighters of the kinds that there are, all of whom fit into the middle.</summary>
    private static void Recruit()
    {
        var rows = MasterVO.Instance;
        var known = App.core.unitVOs.FindAll(static unit => unit.unitMaster.additional_roles[0] == 2);
        for (int i = 0; i < many; i++)
        {
            var unit = Records.Copy(known[i % known.Count]);
            var row = unit.unitMaster;
            unit.id += (i + 1) * many;
            unit.unit_code = $"{row.code}_{i}";
            rows.UnitMasterDic[unit.unit_code] = row;
            App.core.unitVOs.Add(unit);
        }
    }
}
