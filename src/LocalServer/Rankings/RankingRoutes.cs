using LocalServer.Cards;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Rankings;

/// <summary>Who has come how far.</summary>
public sealed class RankingRoutes : Subject
{
    private const int Shown = 100;

    public override void Add(Routes routes) => routes.Read("rankings", List);

    private static object List(Call call)
    {
        var (kind, code, category) = (
            call.Values.Number("kind"),
            call.Values.Text("kind_code"),
            call.Values.OptionalText("category") ?? ""
        );
        var ranking = All.Select(subject => subject.RankingOf(call, kind, code, category)).FirstOrDefault(static found => found is not null)
            ?? throw new Refusal("この順位は、まだ発表されていません。");
        var count = call.Values.Number("count", otherwise: ranking.Latest);
        if (count < 1 || count > ranking.Latest)
            throw Refusal.Unreadable("count");
        var places = ranking.Places(count);
        return new
        {
            Count = count,
            SelfRanking = places.Find(place => place.Player.Id == call.Player.Id) is { } own ? View(call, own) : null,
            Rankings = places.Take(Shown).Select(place => View(call, place)),
            BeginningAt = ranking.BeginningOf(count),
            EndAt = ranking.EndOf(count),
        };
    }

    private static object View(Call call, Place place) =>
        new
        {
            place.Rank,
            RankerId = place.Player.Id,
            RankerDisplayId = place.Player.DisplayId,
            RankerName = place.Player.Name,
            RankerAppearanceCode = place.Player.FavoriteUnitCode,
            RankerRank = place.Player.Rank,
            RankerPower = Power(call, place.Player),
            RankerTitleCode = place.Player.TitleCode,
            Value = $"{place.Value}",
            RankedAt = place.At,
        };

    /// <summary>Of the party with which he goes out.</summary>
    private static int Power(Call call, Player player)
    {
        var weapons = call.Records.Of<Weapon>(player.Id);
        var collected = CollectBonus.Of(call.Records, call.Masters, player.Id);
        var party = call.Records.Of<StoredParty>(player.Id).Find(party => party is { Kind: 0, Index: 0 });
        return party?.UnitIds.Where(id => id != 0).Sum(id => Fighters.Power(call.Records.Find<Unit>(id)!, weapons, call.Masters, collected))
            ?? 0;
    }
}
