using LocalServer.Masters;

namespace LocalServer.ScoreAttacks;

/// <summary>
/// How the residents fight for points while nobody watches: each tries a few times in a term, and when and how well follows from the clock
/// alone.
/// </summary>
public sealed class Contestants(IReadOnlyList<Row> battles, Func<Row, int> rankOf, DateTime beginning, DateTime end)
{
    private const int MostTries = 9;
    private const int LimitSeconds = 600;

    /// <summary>The best that a resident has done until a moment; none before his first try.</summary>
    /// <param name="rank">How strong he is.</param>
    /// <param name="rate">What he has taken upon himself.</param>
    /// <param name="salt">Tells apart what he does in several contests of one term.</param>
    public Run? Best(int residentId, int rank, DateTime until, double rate = 1, int salt = 0)
    {
        var luck = new Random(Seed(residentId, salt));
        Run? best = null;
        for (var tries = 3 + luck.Next(MostTries - 2); tries > 0; tries--)
        {
            var (at, form) = (beginning + (end - beginning) * luck.NextDouble(), luck.NextDouble());
            if (at <= until && Try(rank, form, rate, at) is var run && run.Score > (best?.Score ?? 0))
                best = run;
        }
        return best;
    }

    /// <summary>The same chance in every run of the program: what residents have done must not change when it is asked for again.</summary>
    private int Seed(int residentId, int salt) =>
        unchecked((residentId * 7919) ^ (salt * 15485863) ^ (int)(beginning.Ticks / TimeSpan.TicksPerDay * 104729));

    private Run Try(int rank, double form, double rate, DateTime at)
    {
        var battle = battles.LastOrDefault(battle => rankOf(battle) <= rank) ?? battles[0];
        // Whoever is weaker than the battle asks for needs more of the time, and scores less.
        var strength = Math.Clamp((double)rank / rankOf(battle), 0.3, 1.2);
        var left = (int)(LimitSeconds * (0.2 + 0.5 * form) * strength);
        var score = (battle.Number("clear_point") + left * battle.Number("time_point_rate")) * (0.6 + 0.3 * form) * rate;
        return new Run(battle.Text("quest_code"), (int)score, (LimitSeconds - left) * 1000, rate, at);
    }
}

/// <summary>A battle for points, as rankings tell of it.</summary>
/// <param name="Time">In milliseconds.</param>
/// <param name="Rate">What the options have multiplied the score by.</param>
public sealed record Run(string QuestCode, int Score, int Time, double Rate, DateTime At);
