/*
 * Answers requests for rankings: one term of a ranking, the latest term with the player's
 * neighbours, several rankings at once, and what the places give. Apart from the rewards, a
 * request goes through Find, which asks the subjects for a Ranking, and then through View, which
 * turns one term of it into the fields of the reply. WithNeighbours adds the places around the
 * player to that. Nothing is kept here between requests.
 */
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Rankings;

/// <summary>Who has come how far, in everything that is ranked.</summary>
public sealed class RankingRoutes : Subject
{
    private const int Shown = 100;

    /// <summary>How many places above and below his own a player is shown.</summary>
    private const int Reach = 10;

    /// <summary>How many rankings one request can ask for.</summary>
    private const int MostCodes = 10;

    public override void Add(Routes routes)
    {
        routes.Read("rankings", call => View(call, Asked(call, call.Values.Text("kind_code")), call.Values.Number("count", otherwise: 0)));
        routes.Read("rankings/event_ranking", call => ViewLatest(call, Asked(call, call.Values.Text("kind_code"))));
        routes.Read("rankings/multiple_ranking", ListNowAndBefore);
        routes.Read("rankings/multiple_kind_code_event_rankings", ListSeveral);
        routes.Read("rankings/reward", ListRewards);
    }

    /// <summary>This time's ranking and the last one: that of another event if the client names one.</summary>
    private static object ListNowAndBefore(Call call)
    {
        var present = Asked(call, call.Values.Text("kind_code"));
        var before = call.Values.OptionalText("previous_kind_code") ?? "";
        // The earlier ranking is looked up with the same kind and category as the present one. An
        // absent code, "-1" or a code that no subject knows falls back to Former, which gives both
        // a ranking and its term; without a Former, Previous is null.
        return new
        {
            Present = ViewLatest(call, present),
            Previous = before is not ("" or "-1") && Find(call, before) is { } other ? ViewLatest(call, other)
            : present.Former is var (ranking, count) ? WithNeighbours(call, ranking, count)
            : null,
        };
    }

    private static object ListSeveral(Call call)
    {
        var codes = call.Values.Texts("kind_codes");
        // The number of codes is checked before anything is looked up: 10 pass, 11 are refused.
        // One unknown code makes Asked throw, so the reply holds all rankings or none.
        return codes.Count <= MostCodes
            ? codes.ConvertAll(code => ViewLatest(call, Asked(call, code)))
            : throw Refusal.Unreadable("kind_codes");
    }

    /// <summary>What the places of a ranking give.</summary>
    private static object ListRewards(Call call)
    {
        var (kind, code) = (call.Values.Number("kind"), call.Values.Text("kind_code"));
        var rows = call.Masters.All("ranking_masters").Where(row => row.Number("kind") == kind).ToList();
        // Either of a row's two codes may match. If none does, the first row of the kind stands
        // in, and if the kind has no row at all, the reply is an empty list.
        var row = rows.Find(row => row.Text("event_code") == code || row.Text("kind_code") == code) ?? rows.FirstOrDefault();
        return call
            .Masters.All("ranking_reward_masters")
            .Where(reward => row is not null && reward.Text("ranking_code") == row.Text("code"));
    }

    private static Ranking Asked(Call call, string code) => Find(call, code) ?? throw new Refusal("この順位は、まだ発表されていません。");

    private static Ranking? Find(Call call, string code)
    {
        var (kind, category) = ((RankingKind)call.Values.Number("kind"), call.Values.OptionalText("category") ?? "");
        // Select is lazy, so the first subject that knows the ranking wins and those after it are
        // not asked.
        return All.Select(subject => subject.RankingOf(call, kind, code, category)).FirstOrDefault(static found => found is not null);
    }

    /// <param name="count">Which term; 0 for the running one.</param>
    private static Fields View(Call call, Ranking ranking, int count = 0)
    {
        // Terms run up to Latest, and 0 stands for Latest. With Latest at 5, a count of 0 gives
        // term 5, 3 gives term 3, and 6 or -1 is refused.
        if (count < 0 || count > ranking.Latest)
            throw Refusal.Unreadable("count");
        if (count == 0)
            count = ranking.Latest;
        return Json.Join(
            new
            {
                Count = count,
                SelfRanking = ranking.Of(count, call.Player) is { } own ? View(ranking, own) : null,
                Rankings = ranking.Top(count, Shown).Select(place => View(ranking, place)),
                BeginningAt = ranking.BeginningOf(count),
                EndAt = ranking.EndOf(count),
            }
        );
    }

    private static Fields ViewLatest(Call call, Ranking ranking) => WithNeighbours(call, ranking, ranking.Latest);

    /// <summary>A ranking's first places together with those around the player.</summary>
    private static Fields WithNeighbours(Call call, Ranking ranking, int count)
    {
        // Around gets the count as it is, while View would turn 0 into Latest, so callers have to
        // pass a resolved term.
        var near = ranking.Around(count, call.Player, Reach);
        return Json.Join(View(call, ranking, count), new { SelfRankings = near.Select(place => View(ranking, place)) });
    }

    internal static Fields View(Ranking ranking, Place place) =>
        Json.Join(
            new
            {
                place.Rank,
                RankerId = place.Player.Id,
                RankerDisplayId = place.Player.DisplayId,
                RankerName = place.Player.Name,
                RankerAppearanceCode = place.Player.FavoriteUnitCode,
                RankerRank = place.Player.Rank,
                RankerPower = place.Power,
                RankerGroup = place.Player.Group,
                RankerTitleCode = place.Player.TitleCode,
                place.Player.ScoreAttackCrownKind,
                Value = $"{place.Value}",
                RankedAt = place.At,
            },
            ranking.Details(place) ?? new { }
        );
}
