using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Payments;

/// <summary>The packs that are offered to a player for some days because he has reached a rank.</summary>
public sealed class RankUpOffer : Record
{
    public required int AchievedRank { get; init; }

    /// <summary>The offer comes once in a player's life.</summary>
    [NeverMoved]
    public required DateTime CreatedAt { get; init; }

    public override string Key() => KeyOf(PlayerId, AchievedRank);

    public static RankUpOffer? Of(Call call, int rank) => call.Records.Find<RankUpOffer>(KeyOf(call.Player.Id, rank));

    public DateTime EndAt(Row pack) => CreatedAt.AddDays(pack.Number("payable_day"));

    /// <summary>Makes the offer for the highest rank that he has reached, and tells all that still run.</summary>
    public static object Update(Call call)
    {
        var packs = call.Masters.All("payment_shop_masters").Where(pack => pack.Number("achieved_rank") > 0).ToLookup(RankOf);
        var reached = packs.Select(group => group.Key).Where(rank => rank <= call.Player.Rank).DefaultIfEmpty().Max();
        if (reached > 0 && Of(call, reached) is null)
            call.Records.Add(
                new RankUpOffer
                {
                    PlayerId = call.Player.Id,
                    AchievedRank = reached,
                    CreatedAt = call.Now,
                }
            );
        return call
            .Records.Of<RankUpOffer>(call.Player.Id)
            .Where(offer => packs[offer.AchievedRank].Any(pack => offer.EndAt(pack) > call.Now))
            .Select(offer => new
            {
                offer.Id,
                offer.PlayerId,
                offer.AchievedRank,
                offer.CreatedAt,
                PayableDay = packs[offer.AchievedRank].First().Number("payable_day"),
                Payments = packs[offer.AchievedRank]
                    .Select(pack => new
                    {
                        Name = pack.Text("name"),
                        Price = $"{pack.Number("price")}",
                        CurrencyItemCode = pack.Text("currency_item_code"),
                        ImageName = pack.Text("image_name"),
                        PaymentShopCode = pack.Text("code"),
                        PaymentLogId = Packs.Latest(call, pack)?.Id ?? 0,
                        RankUpGroupId = offer.Id,
                        offer.CreatedAt,
                    }),
            })
            .ToList();
    }

    private static string KeyOf(int playerId, int rank) => $"{playerId} {rank}";

    private static int RankOf(Row pack) => pack.Number("achieved_rank");
}
