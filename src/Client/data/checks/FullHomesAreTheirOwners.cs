namespace Orvane.VO.Checks;

/// <summary>A home in whose picture its fighter stands already shows no portrait. So it can't be a room that others stand in front of.</summary>
public sealed class FullHomesAreTheirOwners : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var units = content.Store.unit_masters;
        var rooms = units.SelectMany(static unit => unit.unit_bgs).ToHashSet();
        for (var index = 0; index < units.Count; index++)
            foreach (string room in units[index].unit_another_home_bgs.Where(rooms.Contains))
                yield return new MasterProblem("unit_masters", index + 1, $"nobody stands in '{room}', and no portrait before it");
    }
}
