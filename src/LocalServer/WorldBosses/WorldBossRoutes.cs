/*
 * Connects the world bosses to the server: two requests of their own, battles, rankings, login
 * data, news on the channel and points given as items. Nearly everything here builds WorldBoss
 * objects from the call, and building one already changes the records, because it counts the
 * residents' blows that are due and tells the channel of them. Even the methods that only seem to
 * read therefore bring the HP up to date.
 */
using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.WorldBosses;

/// <summary>The beasts that all players and residents strike together.</summary>
public sealed class WorldBossRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Get("world_boss/world_boss_information", Look);
        routes.Post("world_boss/receive_reward", FetchReward);
    }

    public override void Add(Holdings holdings) => holdings.Add(ItemKind.WorldBossRewardPoint, new HunterPoints());

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind == PartyKind.WorldBoss ? new WorldBossEncounter() : null;

    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category) =>
        kind is RankingKind.WorldBossBest or RankingKind.WorldBossTotal
            ? WorldBoss.Find(call, code)?.Ranking(kind == RankingKind.WorldBossBest)
            : null;

    public override void Arrive(Call call)
    {
        // Can run at every arrival: SendPrizes gives nothing before the round's end, nor once
        // HasPrizes is set.
        foreach (var boss in WorldBoss.All(call))
            boss.SendPrizes();
    }

    public override object AtLogin(Call call) => new { WorldBossEnemies = WorldBoss.All(call).SelectMany(static boss => boss.Health()) };

    public override object OfPlayer(Call call)
    {
        var boss = WorldBoss.Present(call);
        return new
        {
            WorldBossRewardPoint = boss.Hunter.Points,
            WorldBossLastReceivedPoint = boss.Hunter.LastReceivedPoint,
            WorldBossAttackableCount = boss.AttacksLeft,
        };
    }

    /// <summary>Whoever has lost his line has missed some blows.</summary>
    public override IEnumerable<object> Greeting(Call call, string channel) =>
        channel == WorldBoss.Channel ? WorldBoss.All(call).SelectMany(static boss => boss.News()) : [];

    /// <summary>Nobody needs to be told where nobody listens: what happens meanwhile follows from the clock.</summary>
    public override void Live(Call call)
    {
        // All is lazy, so Count is what builds the bosses; each constructor catches up on blows
        // and sends their news. Without it nothing would happen here.
        if (call.World.Channels.HasListeners(WorldBoss.Channel))
            _ = WorldBoss.All(call).Count();
    }

    /// <summary>
    /// SelfRanking holds the place by best battle first, then the one by total, with -1 for no
    /// place.
    /// </summary>
    private static object Look(Call call)
    {
        var boss = WorldBoss.Find(call, call.Values.Text("world_boss_code")) ?? throw Refusal.Unreadable("world_boss_code");
        return new
        {
            Enemies = boss.Health(),
            AttackableCount = boss.AttacksLeft,
            SelfRanking = new[] { boss.PlaceOf(byBest: true), boss.PlaceOf(byBest: false) },
        };
    }

    private static object FetchReward(Call call)
    {
        var code = call.Values.Text("world_boss_reward_code");
        var row = call.Masters.Find("world_boss_reward_masters", code) ?? throw Refusal.Unreadable("world_boss_reward_code");
        var boss = WorldBoss.Find(call, row.Text("world_boss_code"))!;
        // Has to run before the answer is put together, since it moves LastReceivedPoint on to the
        // reward's target.
        var rewards = boss.Fetch(code);
        return new
        {
            boss.Hunter.LastReceivedPoint,
            Rewards = rewards,
            UpdatedAchievements = Progress.Moved(call),
        };
    }

    /// <summary>Points for the hunt of the world boss that is about.</summary>
    private sealed class HunterPoints : Holding
    {
        public override int Count(Call call, Row row) => WorldBoss.Present(call).Hunter.Points;

        public override Reward Give(Call call, Row row, int count)
        {
            // Goes to the boss that Present picks, whatever the row says. Earn stops at
            // int.MaxValue and leaves the ranking scores alone, which only Strike adds to.
            WorldBoss.Present(call).Earn(count);
            return new Reward { Item = new GivenItem(row.Text("code"), count) };
        }
    }
}
