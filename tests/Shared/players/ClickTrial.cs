using static Client.Tests.ways.players.DoubleClicker;

namespace Client.Tests.ways.players;

/// <summary>
/// Lets somebody do the same things with single clicks, with double and with triple ones, always in the same game: he must come to the same places, with
/// the same purse.
/// </summary>
/// <param name="tell">Hears of each control where he doesn't.</param>
/// <inheritdoc cref="RoamingPlayer(int, string?)"/>
public sealed class ClickTrial(int seed, Action<string> tell, string? game = null)
{
    /// <summary>He begins with another place each time, and tries there what he has not tried before.</summary>
    /// <param name="first">The number of the first place among those to which home has a way.</param>
    public void Run(int first, int visits)
    {
        for (int goal = first; goal < first + visits; goal++)
        {
            var (single, triedThen) = Visit(goal, 1);
            Compare(goal, single, 2);
            Compare(goal, single, 3);
            tried = triedThen;
        }
    }

    private const int deeds = 200;

    /// <summary>How often one visit begins again: what differs is then clicked once, or not looked at, and the next difference is found.</summary>
    private const int mostRounds = 12;

    private readonly HashSet<string> faults = [];
    private IReadOnlyDictionary<string, int> tried = new Dictionary<string, int>();

    private (List<Deed> Deeds, IReadOnlyDictionary<string, int> Tried) Visit(int goal, int clicks)
    {
        using var player = new DoubleClicker(seed, clicks, faults, tried, game);
        return (player.Visit(goal, deeds), player.Tried);
    }

    private void Compare(int goal, List<Deed> single, int clicks)
    {
        // The machine has its own: they differ between two visits with single clicks, too.
        var whims = new HashSet<string>();
        int end = deeds;
        for (int round = 0; round < mostRounds; round++)
        {
            var several = Visit(goal, clicks).Deeds;
            int place = AlikeUntil(several);
            if (place == end)
                return;
            var again = Visit(goal, 1).Deeds;
            int whim = AlikeUntil(again);
            if (whim <= place)
            {
                if (IsElsewhere(single[whim], again[whim]))
                    end = whim;
                whims.UnionWith(OnlyIn(single[whim], again[whim]).Concat(OnlyIn(again[whim], single[whim])));
            }
            else if (AlikeUntil(Visit(goal, clicks).Deeds) == place && AlikeUntil(Visit(goal, 1).Deeds) > place)
            {
                string before = string.Join(", ", single.Take(place).TakeLast(5).Select(static deed => deed.Control));
                tell(
                    $"""
                    {clicks} clicks on {single[place].Control} (seed {seed}, deed {place}, after {before})
                        only with one: {Words(OnlyIn(single[place], several[place]))}
                        only with {clicks}: {Words(OnlyIn(several[place], single[place]))}
                    """
                );
                if (!faults.Add(single[place].Control))
                    return;
            }
        }

        int AlikeUntil(List<Deed> other) =>
            Enumerable
                .Range(0, end)
                .TakeWhile(i =>
                    !IsElsewhere(single[i], other[i]) && single[i].Outcome.Except(whims).SequenceEqual(other[i].Outcome.Except(whims))
                )
                .Count();
    }

    private static bool IsElsewhere(Deed one, Deed other) => one.Control != other.Control || one.Outcome[0] != other.Outcome[0];

    private static IEnumerable<string> OnlyIn(Deed one, Deed other) => one.Outcome.Except(other.Outcome);

    private static string Words(IEnumerable<string> seen) => string.Join(" | ", seen.Take(12)).Replace('\n', ' ');
}
