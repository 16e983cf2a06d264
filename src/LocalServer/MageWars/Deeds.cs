using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;

namespace LocalServer.MageWars;

/// <summary>How somebody has fared in a term of the war, in attack and in defence.</summary>
public sealed class Deeds : Record
{
    /// <summary>The points that a won attack on a guardian brings on average.</summary>
    internal const int UsualPoints = 190;

    /// <summary>What a resident does in a usual week: more, the more he likes to fight.</summary>
    private const int LeastAttacks = 2;
    private const int AttacksByZeal = 3;
    private const int Defences = 6;

    /// <summary>The rank at which nobody loses any more, or hardly.</summary>
    private const double HighestRank = 150;

    public string Board { get; init; } = "";

    public int OffenseWon { get; set; }

    public int OffenseTotal { get; set; }

    public int DefenseWon { get; set; }

    public int DefenseTotal { get; set; }

    public override string Key() => KeyOf(PlayerId, Board);

    public void Count(bool isOffense, bool hasWon)
    {
        if (isOffense)
            (OffenseWon, OffenseTotal) = (OffenseWon + (hasWon ? 1 : 0), OffenseTotal + 1);
        else
            (DefenseWon, DefenseTotal) = (DefenseWon + (hasWon ? 1 : 0), DefenseTotal + 1);
    }

    /// <summary>What a resident has done since a term began: it follows from the clock.</summary>
    public static Deeds OfResident(Call call, Resident resident, DateTime from, DateTime until)
    {
        var row = call.Masters.Get("resident_masters", resident.Code);
        var force = call.Records.Find<Players.Player>(resident.PlayerId)!.Group;
        // Week and month tell of the same days.
        var luck = 0.8 + 0.4 * new Random(resident.PlayerId * 7919 + from.Year * 12 + from.Month).NextDouble();
        var weeks = ForceHabit.Of(call.Masters, force).Weeks(from, until) * luck;
        var skill = 0.5 + 0.45 * Math.Min(1, row.Number("rank") / HighestRank);
        var attacks = weeks * (LeastAttacks + AttacksByZeal * row.Number("arena"));
        var defences = weeks * Defences;
        return new Deeds
        {
            PlayerId = resident.PlayerId,
            OffenseWon = (int)(attacks * skill),
            OffenseTotal = (int)attacks,
            DefenseWon = (int)(defences * skill),
            DefenseTotal = (int)defences,
        };
    }

    /// <summary>These and others of the same term together.</summary>
    public Deeds With(Deeds more) =>
        new()
        {
            PlayerId = PlayerId,
            OffenseWon = OffenseWon + more.OffenseWon,
            OffenseTotal = OffenseTotal + more.OffenseTotal,
            DefenseWon = DefenseWon + more.DefenseWon,
            DefenseTotal = DefenseTotal + more.DefenseTotal,
        };

    public int UsualWorth => OffenseWon * UsualPoints + DefenseWon * Sieges.PointsOfDefence;

    public object View() =>
        new { Offense = new { Won = OffenseWon, Total = OffenseTotal }, Defense = new { Won = DefenseWon, Total = DefenseTotal } };
}
