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

    /// <summary>What a resident has done since a term began: it follows from the clock. Each month's deeds are counted through, so that its weeks tell of the same ones.</summary>
    public static Deeds OfResident(Call call, Resident resident, DateTime from, DateTime until)
    {
        var row = call.Masters.Get("resident_masters", resident.Code);
        var habit = ForceHabit.Of(call.Masters, call.Records.Find<Players.Player>(resident.PlayerId)!.Group);
        var skill = 0.5 + 0.45 * Math.Min(1, row.Number("rank") / HighestRank);
        var deeds = new Deeds { PlayerId = resident.PlayerId };
        for (var month = ForceRanking.BeginningOf(call, WarTerm.Month, from); month < until; month = month.AddMonths(1))
        {
            var luck = 0.8 + 0.4 * new Random(resident.PlayerId * 7919 + month.Year * 12 + month.Month).NextDouble();
            var end = month.AddMonths(1) < until ? month.AddMonths(1) : until;
            var before = from > month ? habit.Weeks(month, from) * luck : 0;
            var after = habit.Weeks(month, end) * luck;
            deeds = deeds.With(Done(after)).Without(Done(before));
        }
        return deeds;

        Deeds Done(double weeks)
        {
            var attacks = (int)(weeks * (LeastAttacks + AttacksByZeal * row.Number("arena")));
            var defences = (int)(weeks * Defences);
            return new()
            {
                OffenseWon = (int)(attacks * skill),
                OffenseTotal = attacks,
                DefenseWon = (int)(defences * skill),
                DefenseTotal = defences,
            };
        }
    }

    /// <summary>These and others of the same term together.</summary>
    public Deeds With(Deeds more) => With(more, 1);

    private Deeds Without(Deeds less) => With(less, -1);

    private Deeds With(Deeds others, int times) =>
        new()
        {
            PlayerId = PlayerId,
            OffenseWon = OffenseWon + times * others.OffenseWon,
            OffenseTotal = OffenseTotal + times * others.OffenseTotal,
            DefenseWon = DefenseWon + times * others.DefenseWon,
            DefenseTotal = DefenseTotal + times * others.DefenseTotal,
        };

    public int UsualWorth => OffenseWon * UsualPoints + DefenseWon * Sieges.PointsOfDefence;

    public object View() =>
        new { Offense = new { Won = OffenseWon, Total = OffenseTotal }, Defense = new { Won = DefenseWon, Total = DefenseTotal } };
}
