using LocalServer.Masters;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Benchmarks;

/// <summary>
/// Plays the quests of the first chapter, or those whose codes have the word, with recommended, sensible and careless parties, or with
/// the one that a quest lends: <c>./bench balance [WORD]</c>.
/// <c>./bench balance fighters</c> compares what each fighter is worth to a party, <c>./bench balance duels</c> lets equal parties meet.
/// </summary>
public sealed class BalanceBenchmark : IBenchmark
{
    private const int Battles = 200;
    private const string FirstChapter = "code_chapter_main_0101";
    private const string FirstTown = "code_area_main_0101";
    private const int AgainstEnemies = 1;

    public string Name => "balance";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var masters = new MasterRows(ContentFolders.Content, DateTime.Now);
        if (arguments is ["fighters"])
            return new FighterWorth(masters, Battles / 8)
                .Measure()
                .OrderBy(worth => worth.Rarity)
                .Select(worth => new Figure(worth.ToString(), worth.Total, "fighters"));
        if (arguments is ["duels"])
            return DuelRanks.SelectMany(rank => Figures($"duel-rank-{rank}", seed =>
                {
                    var (own, rival) = new SampleParties(masters).Duelists(rank, seed);
                    return new SimulatedBattle(masters).Duel(own, rival, seed);
                }));
        var quests = masters
            .All("quest_masters")
            .Where(quest => (int?)quest["target_kind"] == AgainstEnemies)
            .Where(quest =>
                arguments is [var name, ..] ? ((string)quest["code"]!).Contains(name) : (string?)quest["chapter_code"] == FirstChapter
            )
            .Select(quest => (string)quest["code"]!);
        return quests.SelectMany(quest => Play(masters, quest));
    }

    /// <summary>A player who has just been told of duels, and one who has fought for months.</summary>
    private static readonly int[] DuelRanks = [10, 30, 60];

    /// <summary>Newcomers are those who have played nothing but the first chapter and the quests of its town.</summary>
    private static string[] Parties(JObject quest) =>
        quest.Number("tutorial_party_id") > 0 ? ["lent"]
        : quest.Text("chapter_code") == FirstChapter || quest.Text("area_code") == FirstTown
            ? ["newcomer", "recommended", "sensible", "careless"]
        : ["recommended", "sensible", "careless"];

    private static IEnumerable<Figure> Play(MasterRows masters, string quest) =>
        Parties(masters.Get("quest_masters", quest))
            .SelectMany(kind => Figures($"{quest}-{kind}", seed =>
                {
                    var parties = new SampleParties(masters);
                    var party = kind switch
                    {
                        "lent" => parties.Lent(quest),
                        "newcomer" => parties.Newcomer(quest),
                        "recommended" => parties.Recommended(quest, seed),
                        "sensible" => parties.Sensible(quest, seed),
                        _ => parties.Careless(quest, seed),
                    };
                    return new SimulatedBattle(masters).Play(quest, party, careful: kind != "careless", seed);
                }));

    private static IEnumerable<Figure> Figures(string name, Func<int, Outcome> play)
    {
        var outcomes = new Outcome[Battles];
        Parallel.For(0, Battles, new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed => outcomes[seed] = play(seed));
        yield return new Figure(name + "-won", 100.0 * outcomes.Count(outcome => outcome.Won) / Battles, "%");
        yield return new Figure(name + "-length", outcomes.Select(outcome => outcome.Seconds).Order().ElementAt(Battles / 2), "s");
        yield return new Figure(name + "-hp-left", 100 * outcomes.Average(outcome => outcome.HpLeft), "%");
    }
}
