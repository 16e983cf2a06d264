/*
 * Serves the war of the alliances: it shows the standings, lets a player join by lot or by choice,
 * hands out rewards and settles battles. Nearly everything starts from War.Current, which is null
 * between wars and still gives a war after its end while the result shows, so handlers that change
 * something also depend on whether it is open. The points themselves are held as items through
 * WarPoints, which passes them on to War.
 */
using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.Clans;

/// <summary>The alliances that an event offers for its war: joining one, fighting for it, and what that brings.</summary>
public sealed class ClanRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Get("clans", Look);
        routes.Post("clans/join", JoinAny);
        routes.Post("clans/select_join", JoinChosen);
        routes.Post("clans/receive_reward", FetchReward);
    }

    public override void Add(Holdings holdings)
    {
        // Earn adds the count as it is, while Contribute may raise it by the alliance's help. For
        // the third alliance help is 120 percent, so 50 points count as 60, and 60 is what the
        // reward shows.
        holdings.Add(ItemKind.ClanRewardPoint, new WarPoints(own => own.Points, static (war, count) => war.Earn(count)));
        holdings.Add(ItemKind.ClanPoint, new WarPoints(own => own.Contribution, static (war, count) => war.Contribute(count)));
    }

    public override object OfPlayer(Call call)
    {
        var war = War.Current(call);
        var own = war?.Own;
        // War and own are null together, which is why own needs no check once war is there. A
        // player without an alliance gets the plain 100 percent in a war, and 0 outside of one.
        return new
        {
            ClanCode = own?.ClanCode ?? "",
            ClanPoint = own?.Points ?? 0,
            ClanContributionPoint = own?.Contribution ?? 0,
            ClanLastReceivedPoint = own?.LastReceivedPoint ?? 0,
            ClanBuffRatio = war?.HelpFor(own!.ClanCode) ?? 0,
            ClanResultFlg = war is { IsOver: true } && own is { ClanCode.Length: > 0, KnowsResult: false },
        };
    }

    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category)
    {
        // Inside an alliance, the code may be that of the event, which stands for the player's own
        // alliance, or that of an alliance in the current war.
        if (kind == RankingKind.InsideClan && War.Current(call) is { } current && (code == current.Code || current.Clans.Contains(code)))
            return current.RankingOf(code == current.Code ? current.Own.ClanCode : code);
        return kind is RankingKind.Clans or RankingKind.AllOfClans ? War.Find(call, code)?.RankingOf() : null;
    }

    public override void Arrive(Call call) => WarRewards.SendPrizes(call);

    public override void AfterBattle(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        if (War.Current(call) is not { IsOpen: true, Own.ClanCode: { Length: > 0 } clan } war)
            return;
        // Read before settling, since the battle can raise the contribution and thereby change the
        // places from which the help follows.
        var (help, contribution) = (war.HelpFor(clan), war.Own.Contribution);
        WarMissions.Settle(call, war, battle, outcome, reply);
        // Players read it as a bonus that they have had.
        reply["clan_buff_ratio"] = war.Own.Contribution > contribution ? help : War.Unhelped;
        // Worked out anew after the battle, so it can differ from the help that has just been
        // applied.
        reply["current_clan_buff_ratio"] = war.HelpFor(clan);
    }

    private static object Look(Call call)
    {
        if (War.Current(call) is not { } war)
            return new { AllPlayerRank = 0, Rankings = Array.Empty<object>() };
        // Once true it stays true, and looking while the war is still fought leaves it as it is.
        // OfPlayer then stops announcing the result.
        war.Own.KnowsResult |= war.IsOver;
        var all = war.RankingOf();
        return new
        {
            AllPlayerRank = all.Of(all.Latest, call.Player)?.Rank ?? 0,
            ClanBuffRatio = war.HelpFor(war.Own.ClanCode),
            Rankings = war.Ranking(),
        };
    }

    /// <summary>By lot.</summary>
    private static object JoinAny(Call call)
    {
        var war = Asked(call);
        var clans = war.Clans.ToList();
        // Next leaves out its upper bound, so each index is valid. Join refuses if the war is not
        // open or an alliance is already set.
        war.Join(clans[call.World.Chance.Next(clans.Count)]);
        return new { war.Own.ClanCode };
    }

    private static object JoinChosen(Call call)
    {
        var war = Asked(call);
        var code = call.Values.Text("clan_code");
        if (!war.Clans.Contains(code))
            throw Refusal.Unreadable("clan_code");
        // This limits the choice only; joining by lot does not ask for it.
        if (!war.CanBeChosen)
            throw new Refusal("同盟を選べる期間は、終わりました。");
        war.Join(code);
        return new { war.Own.ClanCode };
    }

    private static object FetchReward(Call call)
    {
        var war = Asked(call);
        var rewards = WarRewards.Fetch(call, war, call.Values.Text("clan_reward_code"));
        return new
        {
            ClanLastReceivedPoint = war.Own.LastReceivedPoint,
            Rewards = rewards,
            UpdatedAchievements = Progress.Moved(call),
        };
    }

    private static War Asked(Call call) => War.Current(call) ?? throw new Refusal("同盟戦は、今は開かれていません。");

    /// <summary>Points of a war are counted in it; between two wars they are nothing.</summary>
    private sealed class WarPoints(Func<Enlistment, int> count, Func<War, int, int> give) : Holding
    {
        public override int Count(Call call, Row row) => War.Current(call) is { } war ? count(war.Own) : 0;

        /// <summary>
        /// Once the war is no longer open, the item is still named in the reward, but with a count
        /// of 0, and nothing is added.
        /// </summary>
        public override Reward Give(Call call, Row row, int count) =>
            new() { Item = new GivenItem(row.Text("code"), War.Current(call) is { IsOpen: true } war ? give(war, count) : 0) };
    }
}
