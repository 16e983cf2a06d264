using LocalServer.Masters;
using LocalServer.Tests.Battles;
using Orvane.Core;

namespace Benchmarks;

/// <summary>
/// Plays all quests, or those whose codes have the word, with recommended, sensible and careless parties, or with the one that a quest lends:
/// <c>./bench balance [WORD]</c>. All of them take ten minutes, the ends of chapters (<c>_50</c>) one. Recommended are as many parties as a quest
/// takes, all others come with one. Who is watching leaves the special skills alone.
/// <c>./bench balance fighters</c> compares what each fighter is worth to a party, <c>./bench balance duels</c> lets equal parties meet and
/// <c>./bench balance duelists</c> tells how much more often those win who have a fighter.
/// <c>./bench balance arena [DAYS]</c> plays a season of all residents: how often the stronger party wins, against which of the three rivals on
/// offer, and how long a duel lasts. <c>./bench balance guardians</c> has their guardians attacked, with two parties of their owners' ranks.
/// <c>./bench balance bosses</c> tells how long three parties stand against the world boss's enemies and those that alliances hunt, and what they deal.
/// </summary>
public sealed class BalanceBenchmark : IBenchmark
{
    private const int Battles = 200;
    private const string FirstChapter = "code_chapter_main_0101";
    private const string FirstTown = "code_area_main_0101";
    private const string SecondChapter = "code_chapter_main_0102";
    private const string SecondTown = "code_area_main_0102";
    private const string ThirdChapter = "code_chapter_main_0103";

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
        if (arguments is ["duelists"])
            return DuelRanks.SelectMany(rank => Duelists(masters, rank));
        if (arguments is ["arena", ..])
            return Arena(new ResidentBattles(masters).PlaySeason(arguments is [_, var days] ? int.Parse(days) : SeasonDays));
        if (arguments is ["guardians"])
            return GuardianRanks.SelectMany(ranks =>
                Guardians($"guardian-rank-{ranks.From}-{ranks.To}", new ResidentBattles(masters).Besiege(ranks.From, ranks.To, Sieges))
            );
        if (arguments is ["bosses"])
            return masters
                .All("world_boss_enemy_masters")
                .Concat(masters.All("hunting_masters"))
                .SelectMany(beast => Hunts(masters, beast));
        var quests = masters
            .All("quest_masters")
            .Where(quest => (QuestTarget)quest.Number("target_kind") == QuestTarget.Battle)
            .Where(quest => arguments is not [var name, ..] || quest.Text("code").Contains(name))
            .Select(quest => quest.Text("code"));
        return quests.SelectMany(quest => Play(masters, quest));
    }

    /// <summary>A player who has just been told of duels, and one who has fought for months.</summary>
    private static readonly int[] DuelRanks = [10, 30, 60];

    private static readonly int[] HunterRanks = [15, 30, 50];

    private static readonly int[] Shares = [10, 50, 90];

    private const int SeasonDays = 7;

    /// <summary>From here on rivals are few.</summary>
    private const int Strong = 85;
    private const int Sieges = 8;
    private static readonly (int From, int To)[] GuardianRanks = [(10, 25), (26, 45), (46, 75)];

    private static readonly string[] Offers = ["harder", "even", "easier"];

    /// <summary>Percent by which a party wins more often with the fighter than parties do on its side, whichever side that is.</summary>
    private static IEnumerable<Figure> Duelists(MasterRows masters, int rank)
    {
        var duels = new (LocalServer.Battles.Party Own, LocalServer.Battles.Party Rival, bool Won)[Battles * 10];
        Parallel.For(0, duels.Length, new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed =>
        {
            var (own, rival) = new SampleParties(masters).Duelists(rank, seed);
            duels[seed] = (own, rival, new SimulatedBattle(masters).Duel(own, rival, seed).Won);
        });
        var usual = duels.Average(static duel => duel.Won ? 1.0 : 0);
        return duels
            .SelectMany(duel =>
                duel.Own.Fighters.Select(fighter => (fighter.Code, More: (duel.Won ? 1 : 0) - usual))
                    .Concat(duel.Rival.Fighters.Select(fighter => (fighter.Code, More: usual - (duel.Won ? 1 : 0))))
            )
            .GroupBy(static part => part.Code)
            .Select(parts => new Figure(
                $"duelist-{rank}-{masters.Get("unit_masters", parts.Key).Text("name")}",
                100 * parts.Average(static part => part.More),
                "%"
            ))
            .OrderByDescending(static figure => figure.Value);
    }

    private static IEnumerable<Figure> Hunts(MasterRows masters, Row beast)
    {
        var recommended = masters.Get("enemy_group_masters", beast.Text("enemy_group_code")).Number("level");
        foreach (var rank in HunterRanks.Append(recommended).Distinct().Order())
        foreach (var waits in new[] { false, true })
        {
            var outcomes = Outcomes(seed =>
                new SimulatedBattle(masters).Hunt(beast, new SampleParties(masters).Hunters(beast, rank, seed), seed, waits)
            );
            var name = $"{beast.Text("code")}-rank-{rank}{(waits ? "-waiting" : "")}";
            foreach (var share in Shares)
                yield return new Figure($"{name}-length-{share}", At(share, outcomes.Select(static outcome => outcome.Seconds)), "s");
            foreach (var share in Shares)
                yield return new Figure(
                    $"{name}-dealt-{share}",
                    At(share, outcomes.Select(static outcome => (double)outcome.Damage)),
                    "HP"
                );
        }
    }

    private static IEnumerable<Figure> Arena(IReadOnlyList<ResidentDuel> duels)
    {
        yield return new Figure("arena-duels", duels.Count, "duels");
        yield return new Figure(
            "arena-stronger-won",
            100 * duels.Where(static duel => duel.Strength != 1).Average(static duel => duel.Strength > 1 == duel.Outcome.Won ? 1.0 : 0),
            "%"
        );
        foreach (var offer in duels.GroupBy(static duel => duel.Offer).OrderBy(static offer => offer.Key))
            yield return new Figure($"arena-{Offers[offer.Key]}-won", 100 * offer.Average(static duel => duel.Outcome.Won ? 1.0 : 0), "%");
        foreach (
            var offer in duels
                .Where(static duel => duel.Rank >= Strong)
                .GroupBy(static duel => duel.Offer)
                .OrderBy(static offer => offer.Key)
        )
        {
            yield return new Figure(
                $"arena-rank-{Strong}-{Offers[offer.Key]}-strength",
                100 / offer.Average(static duel => duel.Strength),
                "%"
            );
            yield return new Figure(
                $"arena-rank-{Strong}-{Offers[offer.Key]}-won",
                100 * offer.Average(static duel => duel.Outcome.Won ? 1.0 : 0),
                "%"
            );
        }
        foreach (var share in Shares)
            yield return new Figure($"arena-length-{share}", At(share, duels.Select(static duel => duel.Outcome.Seconds)), "s");
    }

    /// <summary>The value that so many percent are below.</summary>
    private static double At(int share, IEnumerable<double> values)
    {
        var ordered = values.Order().ToList();
        return ordered[ordered.Count * share / 100];
    }

    private static IEnumerable<Figure> Guardians(string name, IReadOnlyList<GuardianFall> attacks)
    {
        yield return new Figure(name + "-fallen-at-once", 100 * attacks.Average(static attack => attack is { Battles: 1 } ? 1.0 : 0), "%");
        yield return new Figure(name + "-fallen", 100 * attacks.Average(static attack => attack.Left == 0 ? 1.0 : 0), "%");
        yield return new Figure(name + "-left", 100 * attacks.Average(static attack => attack.Left), "%");
        yield return new Figure(name + "-length", attacks.Average(static attack => attack.Seconds), "s");
        yield return new Figure(name + "-worth", attacks.Average(static attack => attack.Worth), "points");
    }

    /// <summary>
    /// Newcomers are those who have played nothing but the first chapter and the quests of its town. Beginners follow the story into the next ones,
    /// below the ranks that it recommends, and look round in both towns. Who is untaught has raised no skill, who is waiting keeps his special ones for an
    /// enemy's stance.
    /// </summary>
    private static string[] Parties(Row quest) =>
        quest.Number("tutorial_party_id") > 0 ? ["lent"]
        : quest.Text("chapter_code") == FirstChapter
            ? ["newcomer", "newcomer-watching", "newcomer-waiting", "recommended", "recommended-watching", "sensible", "careless"]
        : quest.Text("area_code") == FirstTown
            ? ["newcomer", "beginner", "beginner-watching", "recommended", "recommended-watching", "sensible", "careless"]
        : quest.Text("chapter_code") == SecondChapter
            ? ["beginner", "beginner-untaught", "beginner-watching", "beginner-waiting", "recommended", "recommended-watching", "careless"]
        : quest.Text("area_code") == SecondTown || quest.Text("chapter_code") == ThirdChapter
            ? ["beginner", "beginner-watching", "recommended", "recommended-watching", "sensible", "careless"]
        : ["recommended", "recommended-watching", "sensible", "careless"];

    private static IEnumerable<Figure> Play(MasterRows masters, string quest) =>
        Parties(masters.Get("quest_masters", quest))
            .SelectMany(kind => Figures($"{quest}-{kind}", seed =>
                {
                    var parties = new SampleParties(masters);
                    var sent = kind.StartsWith("recommended", StringComparison.Ordinal)
                        ? parties.Recommended(quest, seed)
                        :
                        [
                            kind switch
                            {
                                "lent" => parties.Lent(quest),
                                "newcomer" or "newcomer-watching" or "newcomer-waiting" => parties.Newcomer(quest),
                                "beginner" or "beginner-watching" or "beginner-waiting" => parties.Beginner(quest, seed),
                                "beginner-untaught" => parties.Beginner(quest, seed, readsTeachings: false),
                                "sensible" => parties.Sensible(quest, seed),
                                _ => parties.Careless(quest, seed),
                            },
                        ];
                    return new SimulatedBattle(masters).Play(
                        quest,
                        sent,
                        careful: kind != "careless",
                        seed,
                        watches: kind.EndsWith("-watching", StringComparison.Ordinal),
                        waits: kind.EndsWith("-waiting", StringComparison.Ordinal)
                    );
                }));

    private static IEnumerable<Figure> Figures(string name, Func<int, Outcome> play)
    {
        var outcomes = Outcomes(play);
        yield return new Figure(name + "-won", 100.0 * outcomes.Count(outcome => outcome.Won) / Battles, "%");
        yield return new Figure(name + "-length", outcomes.Select(outcome => outcome.Seconds).Order().ElementAt(Battles / 2), "s");
        yield return new Figure(name + "-hp-left", 100 * outcomes.Average(outcome => outcome.HpLeft), "%");
        yield return new Figure(name + "-sp-left", 100 * outcomes.Average(outcome => outcome.SpLeft), "%");
    }

    private static Outcome[] Outcomes(Func<int, Outcome> play)
    {
        var outcomes = new Outcome[Battles];
        Parallel.For(0, Battles, new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed => outcomes[seed] = play(seed));
        return outcomes;
    }
}
