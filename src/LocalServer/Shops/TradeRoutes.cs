using LocalServer.Goals;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Shops;

/// <summary>Fighters for petals: whoever comes again teaches the one who is there.</summary>
public sealed class TradeRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Read("unit_trades", ListTrades);
        routes.Post("unit_trades/trade", Trade);
    }

    /// <summary>Home knows whether somebody can be had.</summary>
    public override object OfPlayer(Call call) => new { UnitTrades = ListTrades(call) };

    private static object ListTrades(Call call) =>
        call
            .Masters.All("unit_trade_masters")
            .Where(row => row.IsOpen(call.Now))
            .Select(row => new { UnitTradeCode = row.Text("code"), TradeCount = CountOf(call, row) })
            .ToList();

    private static int CountOf(Call call, Row row)
    {
        RoundRecord.CloseEarlier<UnitTrade>(call, row);
        return RoundRecord.Find<UnitTrade>(call, row)?.Count ?? 0;
    }

    private static object Trade(Call call)
    {
        var row = call.Masters.Find("unit_trade_masters", call.Values.Text("code"));
        if (row is null || !row.IsOpen(call.Now))
            throw new Refusal("この交換は、今は開いていません。");
        var trade = RoundRecord.Of<UnitTrade>(call, row);
        if (trade.Count >= row.Number("max_trade_num"))
            throw new Refusal("交換可能回数が最大に達しています");
        var known = call.Records.Of<Unit>(call.Player.Id).Find(unit => unit.UnitCode == row.Text("unit_code"));
        if (known is not null && KnowsAll(known, call.Masters))
            throw new Refusal("スキルレベルが最大に達しています");
        // One item pays for all of them; how many depends on whether he is there already, from wherever he came.
        var price = row.Number(known is null ? "first_trade_item_num" : "default_trade_item_num");
        Purchasing.Pay(call, new Offer(trade.Code, new Price(row.Text("first_trade_item_code"), price)));
        trade.Count++;
        if (known is not null)
            Skills.RaiseAll(known, 1, call.Masters);
        return new
        {
            Unit = known ?? Rewarding.GiveUnit(call, row.Text("unit_code")).Units[0],
            IsNewUnit = known is null,
            IsMaxLevel = known is not null && KnowsAll(known, call.Masters),
            UpdatedAchievements = Progress.Moved(call),
        };
    }

    /// <summary>Whether a fighter's first skill, by which clients go, is at its highest level.</summary>
    private static bool KnowsAll(Unit unit, MasterRows masters) =>
        unit.ActiveAbilities is [var first, ..] && Skills.IsAtTop(first, masters);
}
