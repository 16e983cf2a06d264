using LocalServer.Masters;
using LocalServer.Units;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Rankings;

/// <summary>A party with which a place was won, as rankings show it: as it was then.</summary>
public static class RankedParty
{
    /// <param name="units">By their places; none in an empty one.</param>
    /// <param name="index">Its place among the parties of the battle.</param>
    public static JObject Of(IReadOnlyList<Unit?> units, IEnumerable<Weapon> weapons, int leader, MasterRows masters, int index = 0)
    {
        var party = new JObject
        {
            ["index"] = index,
            ["leader_index"] = leader,
            ["power"] = units.OfType<Unit>().Sum(unit => Fighters.Power(unit, weapons, masters)),
        };
        foreach (var (place, unit) in units.Index())
        {
            if (unit is null)
                continue;
            party[$"unit_code_{place}"] = unit.UnitCode;
            party[$"unit_level_{place}"] = unit.JobLevel;
            party[$"unit_grade_{place}"] = unit.Grade;
            party[$"unit_enhancement_grade_{place}"] = Growth.SoulRank(unit, masters);
        }
        return party;
    }
}
