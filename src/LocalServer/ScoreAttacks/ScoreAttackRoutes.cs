using LocalServer.Battles;
using LocalServer.Quests;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.ScoreAttacks;

/// <summary>The contest for points that runs all year, term after term, in five classes.</summary>
public sealed class ScoreAttackRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Read("score_attacks/borders", Enter);
        routes.Post("score_attacks/skip", Fetch);
        // Races against the clock are held at no time yet.
        routes.Read("speed_runs", static _ => Array.Empty<object>());
    }

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind == PartyKind.ScoreAttack ? new ScoreEncounter() : null;

    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category)
    {
        if (
            kind != RankingKind.ScoreAttack
            || ScoreTerm.Open(call) is not { } term
            || (code != term.Row.Text("code") && code != term.Row.Text("score_attack_code"))
        )
            return null;
        return term.Ranking(int.TryParse(category, out var grade) ? grade : term.Member().Grade);
    }

    /// <summary>His place in the last term may bring him a crown for this one.</summary>
    public override void Arrive(Call call)
    {
        TermEnd.Settle(call);
        ScoreTerm.Open(call)?.Member();
    }

    public override object AtLogin(Call call) => new { ScoreAttackLoginResult = TermEnd.Tell(call) };

    public override object OfPlayer(Call call) =>
        new
        {
            ScoreAttackMember = ScoreTerm.Open(call) is not { } term || term.Member() is not { } member
                ? new { }
                : (object)
                    new
                    {
                        member.Grade,
                        member.Score,
                        member.CrownKind,
                        member.MaxDifficulty,
                        Skipable = CanSkip(call, term, member),
                    },
        };

    private static ScoreTerm Open(Call call) => ScoreTerm.Open(call) ?? throw Refusal.EventIsOver();

    /// <summary>
    /// What the player finds when he comes in: which scores decide about his class, and whether something can be fetched without a fight. The last
    /// may have changed with his last victory.
    /// </summary>
    private static object Enter(Call call)
    {
        var term = Open(call);
        var member = term.Member();
        var borders = term.BordersOf(member.Grade);
        return new
        {
            borders.HighestBorder,
            borders.HigherBorder,
            borders.KeepBorder,
            Skipable = CanSkip(call, term, member),
        };
    }

    private static bool CanSkip(Call call, ScoreTerm term, ScoreMember member) => Waiting(new Journey(call), term, member).Any();

    /// <summary>All quests up to the hardest that the player has won in this term, without those that he has won today.</summary>
    private static IEnumerable<string> Waiting(Journey journey, ScoreTerm term, ScoreMember member) =>
        term
            .Battles.Where(battle => battle.Number("difficulty") <= member.MaxDifficulty)
            .Select(battle => battle.Text("quest_code"))
            .Where(code => journey.Find(code) is not { } quest || journey.ClearedToday(quest) == 0);

    /// <summary>Brings what the quests that are won already have today, without a fight.</summary>
    private static List<Reward> Fetch(Call call)
    {
        var term = Open(call);
        var journey = new Journey(call);
        var waiting = Waiting(journey, term, term.Member()).ToList();
        if (waiting.Count == 0)
            throw new Refusal("未受取の報酬があるクエストがありません");
        var found = new List<Reward>();
        foreach (var code in waiting)
        {
            found.AddRange(new Spoils(call, call.Masters.Get("quest_masters", code)).Find([]));
            journey.Clear(code);
        }
        return found;
    }
}
