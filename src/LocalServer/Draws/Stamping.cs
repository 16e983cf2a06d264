using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Draws;

/// <summary>Each full ten earns the next stamp on the gacha's card. A full card is followed by the next, the last one by the first.</summary>
public static class Stamping
{
    /// <returns>What the new stamps bring.</returns>
    public static List<DrawnItem> Stamp(Call call, GachaStampCard card, int draws)
    {
        var before = card.GachaCount / GameLimits.DrawsForStamp;
        card.GachaCount += draws;
        return
        [
            .. Enumerable
                .Range(before, card.GachaCount / GameLimits.DrawsForStamp - before)
                .SelectMany(stamp => Reward(call.Masters, card, stamp)),
        ];
    }

    public static GachaStampCard CardOf(Call call, Gacha gacha)
    {
        var code = gacha.StampCardCode;
        var card = call.Records.Find<GachaStampCard>(call.Player.Id, code)
            ?? call.Records.Add(new GachaStampCard { PlayerId = call.Player.Id, GachaStampCardCode = code });
        card.GachaCode = gacha.Code;
        return card;
    }

    /// <param name="stamp">Counted from 0 since the first card.</param>
    private static IEnumerable<DrawnItem> Reward(MasterRows masters, GachaStampCard card, int stamp)
    {
        List<Row> rows = [.. masters.All("gacha_stamp_card_masters").Where(row => row.Text("code") == card.GachaStampCardCode)];
        var cards = Math.Max(1, rows.Count / GameLimits.StampsOnCard);
        return rows.Where(row =>
                row.Number("stamp_card_count") == stamp / GameLimits.StampsOnCard % cards + 1
                && row.Number("stamp_count") == stamp % GameLimits.StampsOnCard + 1
            )
            .Select(row => new DrawnItem(row.Text("item_code"), row.Number("amount")));
    }
}
