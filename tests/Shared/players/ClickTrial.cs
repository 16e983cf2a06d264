using static Client.Tests.ways.players.DoubleClicker;

namespace Client.Tests.ways.players;

/// <summary>
/// Lets somebody do the same thing with single clicks, with double and with triple ones, always from the same game: he must come to the same places, with
/// the same purse.
/// </summary>
/// <param name="tell">Hears of each control where he doesn't.</param>
/// <inheritdoc cref="RoamingPlayer(int, string?)"/>
public sealed class ClickTrial(int seed, Action<string> tell, string? game = null)
{
    /// <summary>He begins with another place each time, and tries there what he has not tried before.</summary>
    public void Run(int visits)
    {
        for (int i = 0; i < visits; i++)
        {
            int goal = visits * seed + i;
            var (single, triedThen) = Visit(goal, 1);
            Compare(goal, single, 2);
            Compare(goal, single, 3);
            tried = triedThen;
        }
    }

    private const int deeds = 200;

    /// <summary>How often one visit begins again: what differs is then clicked once, and the next difference is found.</summary>
    private const int longest = 12;

    private readonly HashSet<string> faults = [];
    private IReadOnlyDictionary<string, int> tried = new Dictionary<string, int>();

    private (List<Deed> Deeds, IReadOnlyDictionary<string, int> Tried) Visit(int goal, int clicks)
    {
        using var player = new DoubleClicker(seed, clicks, faults, tried, game);
        return (player.Visit(goal, deeds), player.Tried);
    }

    private void Compare(int goal, List<Deed> single, int clicks)
    {
        for (int i = 0; i < longest; i++)
        {
            var several = Visit(goal, clicks).Deeds;
            int place = Difference(single, several);
            if (place == deeds)
                return;
            // The machine has its whims: what single clicks alone can bring about, or what doesn't come again, was none of his doing.
            if (Difference(single, Visit(goal, 1).Deeds) <= place || Difference(single, Visit(goal, clicks).Deeds) != place)
                continue;
            var (one, other) = (single[place], several[place]);
            tell(
                $"{clicks} clicks on {one.Control} (seed {seed}, deed {place}, after {string.Join(", ", single.Take(place).TakeLast(5).Select(static deed => deed.Control))})"
                    + $"\n    only with one: {Rest(one, other)}\n    only with {clicks}: {Rest(other, one)}"
            );
            if (!faults.Add(one.Control))
                return;
        }
    }

    private static string Rest(Deed of, Deed without) => string.Join(" | ", of.Outcome.Except(without.Outcome).Take(12)).Replace('\n', ' ');

    /// <returns>The number of the first deed after which they differ.</returns>
    private static int Difference(List<Deed> one, List<Deed> other) =>
        one.Zip(other)
            .TakeWhile(static pair => pair.First.Control == pair.Second.Control && pair.First.Outcome.SequenceEqual(pair.Second.Outcome))
            .Count();
}
