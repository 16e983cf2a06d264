using LocalServer.Masters;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Clans;

/// <summary>What a war pays: for points while it lasts, and for places when it is over.</summary>
public static class WarRewards
{
    /// <summary>The next reward for points, which has to be reached.</summary>
    public static List<Reward> Fetch(Call call, War war, string code)
    {
        var own = war.Own;
        if (Next(call, war, own.LastReceivedPoint) is not { } row || row.Text("code") != code)
            throw new Refusal("この報酬は、受け取れません。");
        var target = row.Number("repeat_point") > 0 ? own.LastReceivedPoint + row.Number("repeat_point") : row.Number("total_point");
        if (own.Points < target)
            throw new Refusal("褒賞点が足りません。");
        own.LastReceivedPoint = target;
        return [.. row.Parts("items").Select(item => Rewarding.Give(call, item.Text("item_code"), item.Number("amount")))];
    }

    /// <summary>Whoever has fought gets his share of what the places give, once the war is over and whenever he comes back.</summary>
    public static void SendPrizes(Call call)
    {
        foreach (var own in call.Records.Of<Enlistment>(call.Player.Id))
            if (own is { ClanCode.Length: > 0, Contribution: > 0, HasPrizes: false } && War.Of(call, own) is { IsOver: true } war)
                SendPrizes(call, war, own);
    }

    private static void SendPrizes(Call call, War war, Enlistment own)
    {
        own.HasPrizes = true;
        var place = war.Ranking().Find(clan => clan.Code == own.ClanCode)!.Ranking;
        Prizes.Send(call, war.Row.Text("ranking_category_code"), place, $"同盟戦{place}位の褒美");
        var all = war.RankingOf();
        if (all.Of(all.TermAt(own.Round), call.Player) is { Rank: var rank })
            Prizes.Send(call, war.Row.Text("personal_ranking_category_code"), rank, $"同盟戦、個人{rank}位の褒美");
    }

    /// <summary>After the last reward one of them comes again and again.</summary>
    private static Row? Next(Call call, War war, int last)
    {
        var rows = call
            .Masters.All("event_section_reward_masters")
            .Where(row => row.Text("event_section_code") == war.Code)
            .OrderBy(row => row.Number("total_point"))
            .ToList();
        return rows.Find(row => row.Number("total_point") > last) ?? rows.Find(row => row.Number("repeat_point") > 0);
    }
}
