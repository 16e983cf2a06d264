using LocalServer.Battles;

namespace LocalServer.ScoreAttacks;

/// <summary>
/// What a victory is worth: its points and those for the time that was left, less for everyone who fell and for every wound, more for what
/// the player took upon himself.
/// </summary>
public sealed record Score(int ClearPoint, int TimePoint, int SecondsLeft, int Alive, int Fallen, int HpPercent, double OptionRate)
{
    private const double ForEachFallen = 0.1;
    private const double ForAllWounds = 0.2;

    /// <summary>The lowest share of fighters standing, or of HP left, that earns each letter.</summary>
    private static readonly (double Share, string Letter)[] Letters = [(1, "S"), (0.75, "A"), (0.5, "B"), (0.25, "C"), (0, "D")];

    public double DeathPenalty => Math.Round(1 - ForEachFallen * Fallen, 2);

    public double HpPenalty => Math.Round(1 - ForAllWounds * (100 - HpPercent) / 100, 2);

    public string DeathRank => LetterOf((double)Alive / Math.Max(1, Alive + Fallen));

    public string HpRank => LetterOf(HpPercent / 100.0);

    public int Final => (int)Math.Round((ClearPoint + TimePoint) * DeathPenalty * HpPenalty * OptionRate);

    public static Score Of(
        Outcome outcome,
        int limitMilliseconds,
        int clearPoint,
        int timeRate,
        double optionRate,
        IReadOnlyList<int> fullHp
    )
    {
        var left = Math.Max(0, limitMilliseconds - outcome.TotalTime) / 1000;
        var percent = outcome.Fighters.Zip(fullHp, (fighter, full) => 100.0 * fighter.Hp / full).DefaultIfEmpty().Average();
        return new Score(
            clearPoint,
            left * timeRate,
            left,
            outcome.Fighters.Count - outcome.Fallen,
            outcome.Fallen,
            (int)Math.Round(Math.Clamp(percent, 0, 100)),
            optionRate
        );
    }

    private static string LetterOf(double share) => Array.Find(Letters, letter => share >= letter.Share).Letter;
}
