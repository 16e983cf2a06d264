using Orvane.StaticValue;

namespace Orvane.VO.Checks;

/// <summary>A unit shows the home background of its burst break: there is one for all of them, or one for each.</summary>
public sealed class BurstBreaksHavePictures : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var units = content.Store.unit_masters;
        for (var index = 0; index < units.Count; index++)
        {
            var breaks = units[index].burst_break_count;
            if (breaks >= UIStaticValues.TORN_FILE_NUM_ARRAY.Length)
                yield return new MasterProblem("unit_masters", index + 1, $"nothing shows {breaks} burst breaks");
            foreach (var backgrounds in new[] { units[index].unit_bgs, units[index].unit_another_home_bgs })
                if (backgrounds.Count > 1 && backgrounds.Count <= breaks)
                    yield return new MasterProblem(
                        "unit_masters",
                        index + 1,
                        $"{backgrounds.Count} home backgrounds for {breaks} burst breaks"
                    );
        }
    }
}
