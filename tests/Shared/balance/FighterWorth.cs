using LocalServer.Masters;

namespace LocalServer.Tests.Battles;

/// <summary>What each fighter adds to a party: it joins the same three comrades in the same long fight, and they fight once without it.</summary>
/// <param name="battles">How many for each party; more of them tell the difference more exactly.</param>
public sealed class FighterWorth(MasterRows masters, int battles)
{
    /// <summary>Long enough that nobody wins it in the time.</summary>
    private const string Quest = "code_quest_damage_0001";
    private const int Rank = 16;
    private const int Seconds = 90;

    private static readonly string[][] Comrades =
    [
        ["code_unit_3418_01", "code_unit_3408_01", "code_unit_3404_01"],
        ["code_unit_3312_01", "code_unit_3406_01", "code_unit_3419_01"],
        ["code_unit_3416_01", "code_unit_3411_01", "code_unit_3402_01"],
    ];

    private readonly SimulatedBattle battle = new(masters);
    private readonly SampleParties parties = new(masters);

    public IEnumerable<Worth> Measure()
    {
        var without = Comrades.Select(Play).ToList();
        foreach (var unit in masters.All("unit_masters"))
        {
            var code = unit.Text("code");
            var (damage, saved, count) = (0.0, 0.0, 0);
            for (var i = 0; i < Comrades.Length; i++)
            {
                if (Comrades[i].Contains(code))
                    continue;
                var with = Play([.. Comrades[i], code]);
                damage += 3 * (with.Damage / without[i].Damage - 1);
                saved += with.HpLeft - without[i].HpLeft;
                count++;
            }
            yield return new Worth(unit.Text("name"), unit.Number("rarity"), damage / count, 3 * saved / count);
        }
    }

    private (double Damage, double HpLeft) Play(string[] codes)
    {
        var outcomes = Enumerable
            .Range(1, battles)
            .Select(seed => battle.Play(Quest, [parties.Of(codes, Rank)], careful: true, seed, Seconds))
            .ToList();
        return (outcomes.Average(outcome => outcome.Damage), outcomes.Average(outcome => outcome.HpLeft));
    }
}

/// <param name="Damage">What the party deals more with the fighter, where 1 is the share of one comrade.</param>
/// <param name="Saved">The HP that the party keeps more, in fighters.</param>
public readonly record struct Worth(string Name, int Rarity, double Damage, double Saved)
{
    public double Total => Damage + Saved;

    public override string ToString() =>
        FormattableString.Invariant($"{new string('*', Rarity)}-{Name}-damage:{Damage:0.00}-saved:{Saved:0.00}");
}
