using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.WorldBosses;

/// <summary>
/// A beast that falls only because everybody strikes it: its enemies come one after the other, and whoever watches sees every blow. The residents
/// strike as well, whether or not somebody plays.
/// </summary>
public sealed class WorldBoss
{
    public const string Channel = "/system";

    /// <summary>What all residents together deal on a usual day.</summary>
    private const double DamagePerDay = 5_000_000;

    /// <summary>How many battles that takes each of them.</summary>
    private const int BattlesPerDay = 2;

    /// <summary>
    /// How much more the strong and eager ones deal than others: their best must be a match for somebody who has played for a month
    /// (<c>./bench balance bosses</c>), and most a match for nobody but beginners.
    /// </summary>
    private const double Lead = 2.5;

    private const string Total = "world boss total";
    private const string Highest = "world boss highest";
    private const double PerMille = 1000;

    private readonly Call call;
    private readonly List<Row> enemies;
    private readonly Lair lair;
    private readonly double allZeal;

    internal WorldBoss(Call call, Row row)
    {
        (this.call, Row) = (call, row);
        enemies =
        [
            .. call
                .Masters.All("world_boss_enemy_masters")
                .Where(enemy => enemy.Text("world_boss_code") == Code)
                .OrderBy(enemy => enemy.Number("level")),
        ];
        allZeal = call.Records.All<Resident>().Sum(Zeal);
        var lair = call.Records.Find<Lair>(Code);
        if (lair?.Round != Round && call.Masters.Get("world_boss_masters", Code).Time("beginning_at") != Round)
        {
            // Whoever looks back at a round that is over finds its places, and nobody to strike.
            this.lair = new Lair { Code = Code, Round = Round };
            return;
        }
        if (lair is not null && lair.Round != Round)
        {
            // What fell in its last days leaves everybody his share. A clock that was ahead has made one for a round that is still to come.
            if (lair.Round < Round)
                _ = new WorldBoss(call, RoundRecord.InRound(row, lair.Round));
            call.Records.Remove(lair);
            lair = null;
        }
        this.lair = lair ?? call.Records.Add(new Lair { Code = Code, Round = Round });
        // The game may have got another one since the round began.
        foreach (var enemy in enemies)
            this.lair.Hp.TryAdd(enemy.Text("code"), MostHp(enemy));
        CatchUp();
    }

    public Row Row { get; }

    public bool IsOpen => Row.IsOpen(call.Now);

    /// <summary>What the player of the call has done.</summary>
    public Hunter Hunter => RoundRecord.Of<Hunter>(call, Row);

    /// <summary>How often he can still strike today.</summary>
    public int AttacksLeft => Math.Max(0, Row.Number("daily_attackable_count") - AttacksToday);

    /// <summary>The only one that can be fought: the weakest that stands.</summary>
    public Row Current => enemies.Find(enemy => HpOf(enemy) > 0)!;

    private string Code => Row.Text("code");

    private DateTime Round => Row.Time("beginning_at") ?? DateTime.MinValue;

    private int AttacksToday => Hunter.AttackedAt >= call.Masters.LastReset(call.Now) ? Hunter.Attacks : 0;

    public static IEnumerable<WorldBoss> All(Call call) => call.Masters.All("world_boss_masters").Select(row => new WorldBoss(call, row));

    public static WorldBoss? Find(Call call, string code) =>
        call.Masters.Find("world_boss_masters", code) is { } row ? new WorldBoss(call, row) : null;

    /// <summary>The one that is about; between two rounds the last.</summary>
    public static WorldBoss Present(Call call) =>
        new(
            call,
            call.Masters.All("world_boss_masters").FirstOrDefault(row => row.IsOpen(call.Now)) ?? call.Masters.All("world_boss_masters")[0]
        );

    public int HpOf(Row enemy) => lair.Hp[enemy.Text("code")];

    /// <summary>How its enemies are, as clients read it.</summary>
    public IEnumerable<object> Health() =>
        enemies.Select(enemy => new
        {
            WorldBossEnemyCode = enemy.Text("code"),
            Hp = HpOf(enemy),
            lair.StruckAt,
        });

    /// <summary>The enemies as the news of a blow tells of them.</summary>
    public IEnumerable<object> News() => enemies.Select(NewsOf);

    /// <summary>The player sets out: that costs him a meal and one of the day's attacks.</summary>
    public void SetOut()
    {
        if (AttacksLeft < 1)
            throw new Refusal("本日はもう挑戦できません");
        Inventory.Take(call, Row.Text("required_item_code"), 1);
        (Hunter.Attacks, Hunter.AttackedAt) = (AttacksToday + 1, call.Now);
    }

    /// <summary>The player's battle is over: whatever he dealt counts, won or lost, but nobody deals more than the beast can take.</summary>
    public void Strike(Row enemy, long dealt, IEnumerable<int> unitIds)
    {
        if (dealt <= 0)
            return;
        var damage = (int)Math.Min(dealt, MostHp(enemy));
        Earn(damage);
        var hasBonus = unitIds.Any(id => call.Records.Find<Units.Unit>(id)?.UnitCode == Row.Text("bonus_unit_code"));
        var score = hasBonus ? (long)(damage * (Row.Number("bonus_point_rate") / PerMille)) : damage;
        Standing.Add(call, RoundRanking.Board(Row, Total), score);
        Standing.Raise(call, RoundRanking.Board(Row, Highest), score);
        // The enemy may have fallen while he fought.
        if (HpOf(enemy) > 0 && !Hunter.Struck.Contains(enemy.Text("code")))
            Hunter.Struck.Add(enemy.Text("code"));
        Wound(enemy, damage);
    }

    public void Earn(int points) => Hunter.Points = (int)Math.Min((long)Hunter.Points + points, int.MaxValue);

    /// <summary>The next reward for points, which has to be reached.</summary>
    public List<Reward> Fetch(string code) => Rewarding.Give(call, Take(NextReward.Reached(Next, code, Hunter.Points)));

    /// <summary>By all that somebody has dealt, or by his best battle.</summary>
    public Ranking Ranking(bool byBest) => new RoundRanking(call, Row, byBest ? Highest : Total, (resident, from, until) =>
        {
            var blows = Blows(resident, from, until);
            return byBest ? blows.DefaultIfEmpty().Max() : blows.Sum();
        });

    /// <summary>Where the player stands; -1 for nowhere.</summary>
    public int PlaceOf(bool byBest)
    {
        var ranking = Ranking(byBest);
        return ranking.Of(ranking.Latest, call.Player)?.Rank ?? -1;
    }

    /// <summary>Once it is over, everybody gets what his places bring.</summary>
    public void SendPrizes()
    {
        RoundRecord.CloseEarlier<Hunter>(call, Row);
        if (Row.Time("end_at") is not { } end || call.Now <= end || Hunter is not { Points: > 0, HasPrizes: false } hunter)
            return;
        hunter.HasPrizes = true;
        var forgotten = new List<Row>();
        while (Next is { } next && next.Target <= hunter.Points)
            forgotten.AddRange(Take(next));
        PresentBox.PutForgotten(call, call.Masters.Get("area_masters", Row.Text("area_code")).Text("name"), forgotten);
        foreach (var byBest in (bool[])[false, true])
        {
            var ranking = call.Masters.Get(
                "ranking_masters",
                Row.Text(byBest ? "highest_ranking_category_code" : "total_ranking_category_code")
            );
            if (PlaceOf(byBest) is > 0 and var place)
                Prizes.Send(call, ranking.Text("code"), place, $"{ranking.Text("name")}、{place}位の報酬");
        }
    }

    private NextReward? Next =>
        NextReward.After(
            Hunter.LastReceivedPoint,
            call.Masters.All("world_boss_reward_masters").Where(row => row.Text("world_boss_code") == Code)
        );

    private IEnumerable<Row> Take(NextReward reward)
    {
        Hunter.LastReceivedPoint = (int)reward.Target;
        return call
            .Masters.All("world_boss_reward_item_masters")
            .Where(item => item.Text("world_boss_reward_code") == reward.Row.Text("code"));
    }

    /// <summary>Each blow that the residents have struck by now and nobody has counted.</summary>
    private void CatchUp()
    {
        var until = Row.Time("end_at") is { } end && end < call.Now ? end : call.Now;
        foreach (var resident in call.Records.All<Resident>())
        {
            var (counted, dealt) = (lair.Counted.GetValueOrDefault(resident.PlayerId), 0);
            foreach (var blow in Blows(resident, Round, until))
            {
                dealt += blow;
                if (dealt > counted)
                    Wound(Current, blow);
            }
            lair.Counted[resident.PlayerId] = Math.Max(counted, dealt);
        }
    }

    private void Wound(Row enemy, int damage)
    {
        var before = HpOf(enemy);
        if (before == 0)
            return;
        var left = Math.Max(0, before - damage);
        if (left == 0)
            Share(enemy);
        // No stronger enemy follows the last one: it has all its HP again.
        lair.Hp[enemy.Text("code")] = left == 0 && enemy == enemies[^1] ? MostHp(enemy) : left;
        lair.StruckAt = Math.Max(lair.StruckAt + 1, call.Now.Ticks / TimeSpan.TicksPerMillisecond);
        call.Tell(Channel, NewsOf(enemy));
    }

    /// <summary>Everybody who has struck it gets all that it leaves behind.</summary>
    private void Share(Row enemy)
    {
        var left = call
            .Masters.All("world_boss_enemy_reward_item_masters")
            .Where(item => item.Text("world_boss_enemy_code") == enemy.Text("code"))
            .ToList();
        foreach (var hunter in call.Records.All<Hunter>().Where(hunter => hunter.Code == Code && hunter.Round == Round))
        {
            if (!hunter.Struck.Remove(enemy.Text("code")))
                continue;
            PresentBox.Put(call.Records, hunter.PlayerId, $"みんなで倒した「{enemy.Text("name")}」", left, call.Now);
            PresentBox.TellCount(call, call.Records.Find<Player>(hunter.PlayerId)!);
        }
    }

    private object NewsOf(Row enemy) =>
        new
        {
            Command = "update_world_boss",
            Code = enemy.Text("code"),
            Hp = HpOf(enemy),
            lair.StruckAt,
        };

    private int MostHp(Row enemy)
    {
        var group = call.Masters.Get("enemy_group_masters", enemy.Text("enemy_group_code"));
        return call.Masters.Get("enemy_unit_masters", group.Texts("enemy_unit_codes").First()).Number("max_hp");
    }

    /// <summary>Some live for such things, others lend a hand when they pass by.</summary>
    private double Zeal(Resident resident)
    {
        var its = call.Masters.Get("resident_masters", resident.Code);
        return Math.Pow((1 + its.Number("event")) * (20 + its.Number("rank")), Lead);
    }

    private double PerDay(Resident resident) => DamagePerDay * Zeal(resident) / allZeal;

    /// <summary>The damage of each blow that a resident has dealt between two times.</summary>
    private IEnumerable<int> Blows(Resident resident, DateTime from, DateTime until)
    {
        var its = call.Masters.Get("resident_masters", resident.Code);
        var (perDay, luck) = (PerDay(resident), Pastime.Luck(resident.PlayerId, from));
        var strength = Pastime.Done(resident.PlayerId, its, from, until, perDay);
        while (true)
        {
            var blow = Math.Max(1, (int)(perDay / BattlesPerDay * (0.5 + luck.NextDouble())));
            strength -= blow;
            if (strength < 0)
                yield break;
            yield return blow;
        }
    }
}
