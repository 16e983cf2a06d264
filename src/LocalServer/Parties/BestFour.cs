using LocalServer.Masters;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>
/// Finds those who do most together for what they may cost, with somebody among them who heals and somebody who is asked for. Three may do more
/// than four. There are few enough fighters to try every way to stand.
/// </summary>
/// <param name="power">What a fighter counts.</param>
internal sealed class BestFour(MasterRows masters, Func<Unit, int> power, Func<Unit, bool> isAskedFor)
{
    /// <param name="left">What they may cost together.</param>
    public IReadOnlyList<Unit> Among(IEnumerable<Unit> units, int left, int mostMembers)
    {
        var candidates = units
            .Select(unit => new Candidate(
                unit,
                [.. masters.Get("unit_masters", unit.UnitCode).Numbers("additional_roles")],
                Fighters.Cost(unit, masters),
                Fighters.Heals(Fighters.SetSkills(unit), masters),
                isAskedFor(unit),
                power(unit)
            ))
            .ToList();
        var byPlace = Formation.Roles.Select(role => candidates.FindAll(candidate => candidate.Roles.Contains(role))).ToList();
        var standing = new List<Candidate>();
        Candidate[] best = [];
        Fill(0, left);
        return [.. best.Select(candidate => candidate.Unit)];

        void Fill(int place, int left)
        {
            if (place == byPlace.Count)
            {
                if (ValueOf(standing).CompareTo(ValueOf(best)) > 0)
                    best = [.. standing];
                return;
            }
            Fill(place + 1, left);
            if (standing.Count == mostMembers)
                return;
            foreach (var candidate in byPlace[place])
            {
                if (candidate.Cost > left || standing.Contains(candidate))
                    continue;
                standing.Add(candidate);
                Fill(place + 1, left - candidate.Cost);
                standing.RemoveAt(standing.Count - 1);
            }
        }
    }

    private sealed record Candidate(Unit Unit, int[] Roles, int Cost, bool Heals, bool IsAskedFor, int Power);

    private static (bool, bool, int) ValueOf(IReadOnlyCollection<Candidate> party) =>
        (party.Any(static member => member.Heals), party.Any(static member => member.IsAskedFor), party.Sum(static member => member.Power));
}
