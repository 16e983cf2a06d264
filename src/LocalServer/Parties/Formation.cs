using LocalServer.Masters;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>Finds each fighter a place where his weapon is of use: one in front, two in the middle, one behind.</summary>
public sealed class Formation(MasterRows masters)
{
    /// <summary>Who stands at each place: 1 in front, 3 behind.</summary>
    public static readonly IReadOnlyList<int> Roles = [1, 2, 2, 3];

    /// <summary>By place; none in an empty one.</summary>
    public IReadOnlyList<Unit?> Units => units;

    /// <summary>The place of the leader; -1 without one.</summary>
    public int Leader { get; private set; } = -1;

    /// <summary>By place; 0 for an empty one.</summary>
    public List<int> UnitIds => [.. units.Select(unit => unit?.Id ?? 0)];

    /// <summary>Others move over if that makes room.</summary>
    /// <returns>False when there is no place for him.</returns>
    public bool Take(Unit unit) => Place(unit, new bool[Layout.Places]);

    /// <summary>The first of them who stands in the party leads it.</summary>
    public void ChooseLeader(IEnumerable<Unit> strongest) =>
        Leader = strongest.FirstOrDefault(units.Contains) is { } leader ? Array.IndexOf(units, leader) : -1;

    private readonly Unit?[] units = new Unit?[Layout.Places];

    private bool Place(Unit unit, bool[] tried)
    {
        var fits = masters.Get("unit_masters", unit.UnitCode).Numbers("additional_roles").ToList();
        for (var place = 0; place < Layout.Places; place++)
        {
            if (tried[place] || !fits.Contains(Roles[place]))
                continue;
            tried[place] = true;
            if (units[place] is { } other && !Place(other, tried))
                continue;
            units[place] = unit;
            return true;
        }
        return false;
    }
}
