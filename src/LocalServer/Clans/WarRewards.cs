using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Clans;

/// <summary>What a war pays: for points while it lasts, and for places when it is over.</summary>
public static class WarRewards
{
    /// <summary>The next reward for points, which has to be reached.</summary>
    public static List<Reward> Fetch(Call call, War war, string code) =>
        Rewarding.Give(call, Take(war.Own, NextReward.Reached(Next(call, war, war.Own), code, war.Own.Points)));

    /// <summary>
    /// Once the war is over and whenever somebody comes back, he gets what he has earned and not fetched: its quests stand on the map, where nobody
    /// is asked for his alliance. Whoever has helped his own has his share of what the places give.
    /// </summary>
    public static void SendPrizes(Call call)
    {
        foreach (var own in call.Records.Of<Enlistment>(call.Player.Id))
            if (!own.HasPrizes && War.Of(call, own) is { IsOver: true } war)
                SendPrizes(call, war, own);
    }

    private static void SendPrizes(Call call, War war, Enlistment own)
    {
        own.HasPrizes = true;
        var forgotten = new List<Row>();
        while (Next(call, war, own) is { } next && next.Target <= own.Points)
            forgotten.AddRange(Take(own, next));
        PresentBox.PutForgotten(call, "同盟戦", forgotten);
        if (own.Contribution == 0 || own.ClanCode.Length == 0)
            return;
        var place = war.Ranking().Find(clan => clan.Code == own.ClanCode)!.Ranking;
        Prizes.Send(call, war.Row.Text("ranking_category_code"), place, $"同盟戦{place}位の報酬");
        var all = war.RankingOf();
        if (all.Of(all.TermAt(own.Round), call.Player) is { Rank: var rank })
            Prizes.Send(call, war.Row.Text("personal_ranking_category_code"), rank, $"同盟戦、個人{rank}位の報酬");
    }

    private static NextReward? Next(Call call, War war, Enlistment own) =>
        NextReward.After(
            own.LastReceivedPoint,
            call.Masters.All("event_section_reward_masters")
                .Where(row => row.Text("event_section_code") == war.Code && (EventReward)row.Number("reward_kind") == EventReward.ClanTotal)
        );

    private static IEnumerable<Row> Take(Enlistment own, NextReward reward)
    {
        own.LastReceivedPoint = (int)reward.Target;
        return reward.Row.Parts("items");
    }
}
