using Rules.Protocol;

namespace Rules.Formulas;

/// <summary>Who goes to a training camp, as far as its wishes ask for it.</summary>
/// <param name="Cost">By his row, whatever his grade has made of it.</param>
/// <param name="SoulColour">The colour of his soul rank, from 0.</param>
/// <param name="Positions">Where he can stand in a battle.</param>
/// <param name="SpecialLevel">To which level his special skills were raised; 0 when they never were.</param>
public sealed record CampMember(
    string UnitCode,
    int Attribute,
    int Cost,
    int Level,
    int Grade,
    int SoulColour,
    IReadOnlyCollection<int> Positions,
    int Force,
    int SpecialLevel
);

/// <summary>What a training camp wishes of a party: each wish that is met makes a great success likelier.</summary>
public static class CampBonus
{
    /// <param name="values">What is wished for; the least of it, where more is as good.</param>
    /// <param name="codes">The fighters who are wished for.</param>
    /// <param name="target">How many of the party must fit.</param>
    public static bool IsMet(
        int kind,
        IReadOnlyList<int> values,
        IReadOnlyCollection<string> codes,
        int target,
        IReadOnlyCollection<CampMember> party
    )
    {
        int least = values.Count > 0 ? values[0] : 0;
        return (CampWish)kind switch
        {
            CampWish.Attributes => party.Count(member => values.Contains(member.Attribute)) >= target,
            CampWish.DifferentAttributes => party.Select(static member => member.Attribute).Distinct().Count() >= target,
            CampWish.Costs => party.Count(member => values.Contains(member.Cost)) >= target,
            CampWish.Level => party.Count(member => member.Level >= least) >= target,
            CampWish.Grade => party.Count(member => member.Grade >= least) >= target,
            CampWish.Soul => party.Count(member => member.SoulColour >= least) >= target,
            CampWish.Positions => party.Count(member => member.Positions.Any(values.Contains)) >= target,
            CampWish.Forces => party.Count(member => values.Contains(member.Force)) >= target,
            CampWish.SpecialLevels => party.Sum(static member => member.SpecialLevel) >= least,
            CampWish.Units => party.Count(member => codes.Contains(member.UnitCode)) >= target,
            _ => false,
        };
    }
}
