using LocalServer.Battles;
using LocalServer.Parties;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.ScoreAttacks;

/// <summary>
/// The score attack in which nobody is weaker than a common floor and some fighters are lent. What its limit holds to is each fighter's cost,
/// and for each limit the player keeps a party and the options that he has taken with it.
/// </summary>
public sealed class SpecialScoreAttack : Subject
{
    private const int HighestLimit = 99;

    /// <summary>Residents have no standing of their own: they are looked for among the first.</summary>
    private const int MostLookedThrough = 500;

    public override void Add(Routes routes)
    {
        routes.Post("parties/set_sp_score_attack_party", SetParty);
        routes.Get("sp_score_attacks", Enter);
        routes.Read("rankings/sp_score_ranking_ranks", call => Places(call, call.Values.Number("player_id")));
    }

    public override object OfPlayer(Call call) =>
        SpecialTerm.Shown(call) is { } term
            ? new
            {
                CurrentSpScoreAttackMembers = Members(call, term),
                SpScoreAttackContributions = new[]
                {
                    new
                    {
                        PlayerId = call.Player.Id,
                        ScoreAttackCode = term.Code,
                        Point = term.Standing.Contribution,
                        LastReceivedPoint = term.RewardedContribution,
                    },
                },
            }
            : new { CurrentSpScoreAttackMembers = Array.Empty<object>(), SpScoreAttackContributions = Array.Empty<object>() };

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        LimitOf(partyKind) is >= 0 and <= HighestLimit ? new SpecialEncounter() : null;

    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category) =>
        kind - RankingKind.SpecialScoreAttack is >= 0 and <= HighestLimit and var limit
        && SpecialTerm.Shown(call) is { } term
        && IsLimit(term, limit)
            ? term.Ranking(limit)
            : null;

    public override void Arrive(Call call) => SendPrize(call);

    /// <summary>Those whom the limit lets take part.</summary>
    /// <param name="optionCode">The option that sets the limit.</param>
    public static List<Unit> Allowed(Call call, string optionCode)
    {
        var term = SpecialTerm.Open(call);
        var limit = term.Limits.Find(option => option.Text("code") == optionCode) ?? throw Refusal.Unreadable("option_code");
        return new RaisedFighters(call, term.Row).All.FindAll(unit => Cost(call, unit) <= limit.Number("kind_num"));
    }

    /// <summary>What the options ask of a party beside the limit.</summary>
    public static PartyRules RulesOf(Call call, IReadOnlyList<string> optionCodes) =>
        new ScoreOptions(call, SpecialTerm.Open(call).Row, optionCodes).Rules;

    /// <summary>The fighters whose codes came with the request, by their places; none in an empty one.</summary>
    public static List<Unit?> Chosen(Call call) =>
        new RaisedFighters(call, SpecialTerm.Open(call).Row).Choose(call.Values.Texts("unit_codes"));

    /// <summary>What the player finds when he comes in: where he stands, and what has been earned since the last time.</summary>
    private static object Enter(Call call)
    {
        var term = SpecialTerm.Shown(call) ?? throw Refusal.EventIsOver();
        return new
        {
            RankingResults = Places(call, call.Player.Id),
            Rewards = term.Earn(ownOnly: false),
            TotalContributionPoint = term.Contribution,
            LastReceivedPoint = term.RewardedContribution,
        };
    }

    /// <summary>Where a player stands under each limit and under all together.</summary>
    private static List<object> Places(Call call, int playerId)
    {
        var term = SpecialTerm.Shown(call) ?? throw Refusal.EventIsOver();
        var player = call.Records.Find<Players.Player>(playerId) ?? throw Refusal.Unreadable("player_id");
        return [.. term.Limits.Select(option => option.Number("kind_num")).Append(SpecialTerm.Total).Select(PlaceUnder)];

        object PlaceUnder(int limit)
        {
            var ranking = term.Ranking(limit);
            var place = ranking.Of(1, player) ?? ranking.Top(1, MostLookedThrough).Find(place => place.Player.Id == playerId);
            var party = call.Records.Find<BestRun>(playerId, ranking.Board)?.Party;
            return new
            {
                Cost = limit,
                Score = place?.Value ?? -1,
                Rank = place?.Rank ?? 0,
                IsTotal = limit == SpecialTerm.Total,
                DisplayUnitCode = (string?)party?[$"unit_code_{party["leader_index"]}"] ?? "",
                SpCrownKind = SpecialRanking.CrownOf(place?.Rank ?? 0),
            };
        }
    }

    /// <summary>The player under each limit under which he has a party or a score.</summary>
    private static IEnumerable<object> Members(Call call, SpecialTerm term)
    {
        var parties = call.Records.Of<StoredParty>(call.Player.Id);
        foreach (var option in term.Limits)
        {
            var limit = option.Number("kind_num");
            var party = parties.Find(party => LimitOf(party.Kind) == limit && party.UnitCodes.Count > 0);
            if (party is not null || term.BestUnder(limit) > 0)
                yield return new
                {
                    PlayerId = call.Player.Id,
                    Cost = limit,
                    Score = term.BestUnder(limit),
                    OptionCodes = party?.OptionCodes ?? [option.Text("code")],
                    ScoreAttackCode = term.Code,
                };
        }
    }

    /// <summary>
    /// When it is over, the place under all limits together is rewarded, and what all have reached is paid, however late the player comes.
    /// </summary>
    private static void SendPrize(Call call)
    {
        foreach (var standing in call.Records.Of<SpecialStanding>(call.Player.Id))
        {
            var term = new SpecialTerm(call, call.Masters.Get("score_attack_term_masters", standing.Code), standing.Round);
            if (standing.HasPrize || call.Now <= term.End)
                continue;
            standing.HasPrize = true;
            term.SendForgotten(standing);
            if (term.Ranking(SpecialTerm.Total).Of(1, call.Player) is not { Rank: var rank })
                continue;
            var ranking = call
                .Masters.All("ranking_masters")
                .First(row => (RankingKind)row.Number("kind") == RankingKind.SpecialScoreAttack && row.Text("kind_code") == term.Code);
            Prizes.Send(call, ranking.Text("code"), rank, $"{ranking.Text("name")} {rank}位");
        }
    }

    private static object? SetParty(Call call)
    {
        var kind = (PartyKind)call.Values.Number("kind");
        var term = SpecialTerm.Open(call);
        if (!term.Limits.Exists(option => option.Number("kind_num") == LimitOf(kind)))
            throw Refusal.Unreadable("kind");
        var units = Chosen(call);
        if (units.OfType<Unit>().Any(unit => Cost(call, unit) > LimitOf(kind)))
            throw new Refusal("制限コストを超えている闘士が存在するため適用できません");
        var options = call.Values.Texts("option_codes");
        _ = new ScoreOptions(call, term.Row, options);

        var leading = call.Values.Object("leader_info") ?? throw Refusal.Unreadable("leader_info");
        var leader = leading.Number("leader_index");
        var passive = leading.OptionalText("selected_passive_ability_code") ?? "";
        if (leader < -1 || leader >= units.Count)
            throw Refusal.Unreadable("leader_index");
        if (
            passive.Length > 0
            && !(leader >= 0 && units[leader] is { } head && Fighters.LeaderPassives(head, call.Masters).Contains(passive))
        )
            throw new Refusal("リーダーの力が合いません。");

        var party = Layout.Save(call.Records, call.Player.Id, kind, 0, [], leader, passive);
        party.UnitCodes = units.ConvertAll(unit => unit?.UnitCode ?? "");
        party.OptionCodes = options;
        return null;
    }

    /// <summary>What each fighter of such a party may cost.</summary>
    public static int LimitOf(PartyKind kind) => kind - PartyKind.SpecialScoreAttack;

    private static bool IsLimit(SpecialTerm term, int limit) =>
        limit == SpecialTerm.Total || term.Limits.Exists(option => option.Number("kind_num") == limit);

    public static int Cost(Call call, Unit unit) => call.Masters.Get("unit_masters", unit.UnitCode).Number("cost");
}
