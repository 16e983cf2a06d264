using LocalServer.Battles;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Rewards;
using LocalServer.Units;

namespace LocalServer.Duels;

/// <summary>
/// The player's gate, to which others come while he is away. Which residents have come, and how it went, follows from the clock: it is found out
/// when the player next looks. Other players have really been there.
/// </summary>
public sealed class Gate(Call call, Season season)
{
    /// <summary>How many attacks on his gate a player is told of, the newest ones.</summary>
    private const int Remembered = 10;

    /// <summary>Somebody comes in one of so many hours.</summary>
    private const int HoursBetween = 4;
    private const int MinutesPerHour = 60;

    /// <summary>Attackers choose whom they may beat: those of about their own strength.</summary>
    private const int Nearest = 12;

    /// <summary>Who is a tenth stronger wins three times in four.</summary>
    private const double Steepness = 12;

    /// <summary>Opens the gate at the player's first visit, and from then on finds out who has come since the last one.</summary>
    public void Watch()
    {
        var score = season.Score;
        var from = score.WatchedUntil;
        score.WatchedUntil = call.Now;
        if (from is null)
            return;
        foreach (var attack in Since(from.Value))
        {
            Duelist.Settle(call.Records, call.Player.Id, attack.AttackerId, won: !attack.HasWon);
            call.Records.Add(attack);
            if (!attack.HasWon)
                score.HeldOff++;
        }
        ForgetOld(call, call.Player.Id, season);
    }

    /// <summary>The player has been at somebody else's gate.</summary>
    public static void Tell(Call call, Season season, StoredBattle battle, bool won)
    {
        // Attacks are noted for players alone: residents don't read of them.
        if (Neighbourhood.RowOf(call.Records, call.Masters, battle.RivalId) is not null)
            return;
        call.Records.Add(
            new Attack
            {
                PlayerId = battle.RivalId,
                SeasonCode = season.Code,
                AttackerId = call.Player.Id,
                At = call.Now,
                Power = Rivals.Power(call, call.Player, battle.UnitIds),
                HasWon = won,
            }
        );
        ForgetOld(call, battle.RivalId, season);
        // Friends who lose to each other for nothing earn nothing.
        if (!won && battle.Cost != default && season.ScoreOf(battle.RivalId) is { } score)
            score.HeldOff++;
    }

    /// <returns>What the defences have brought since this was last asked.</returns>
    public List<Reward> Reward()
    {
        var held = TakeHeldOff();
        return held == 0 ? [] : season.Give(season.Row.Text("defense_reward_code"), held);
    }

    /// <summary>How many attacks were held off since this was last asked: whoever asks rewards them.</summary>
    public int TakeHeldOff()
    {
        Watch();
        var held = season.Score.HeldOff;
        season.Score.HeldOff = 0;
        return held;
    }

    /// <summary>Those who came last in the running round, the latest at the end.</summary>
    public IEnumerable<Attack> History() =>
        AttacksOn(call, call.Player.Id, season).Where(attack => !(season.Row.Time("beginning_at") > attack.At));

    /// <summary>An attack as clients read it.</summary>
    public object View(Attack attack)
    {
        var attacker = call.Records.Find<Player>(attack.AttackerId)!;
        return new
        {
            attack.Id,
            attacker.Name,
            attacker.FavoriteUnitCode,
            attacker.ScoreAttackCrownKind,
            attacker.Rank,
            Pvp = new { OffensePow = attack.Power, Win = attack.HasWon ? 1 : 0 },
            Units = PartyOf(attacker, attack.At),
        };
    }

    private static IEnumerable<Attack> AttacksOn(Call call, int playerId, Season season) =>
        call.Records.Of<Attack>(playerId).Where(attack => attack.SeasonCode == season.Code).OrderBy(static attack => attack.At);

    private static void ForgetOld(Call call, int playerId, Season season) =>
        call.Records.KeepNewest(AttacksOn(call, playerId, season), Remembered);

    private Dictionary<string, object> PartyOf(Player attacker, DateTime at)
    {
        var fields = new Dictionary<string, object> { ["created_at"] = at };
        var parties = Rivals.Challengers(call, attacker.Id, season);
        foreach (var (index, name) in ((string[])["main", "sub1", "sub2"]).Index())
            for (var place = 0; place < Parties.Layout.Places; place++)
                fields[$"unit_id_{name}_{place}"] = parties.ElementAtOrDefault(index)?.UnitIds.ElementAtOrDefault(place) is > 0 and var id
                    ? call.Records.Find<Unit>(id)!.UnitCode
                    : "";
        return fields;
    }

    private List<Attack> Since(DateTime from)
    {
        var attacks = new List<Attack>();
        var end = season.Row.Time("end_at") is { } last && last < call.Now ? last : call.Now;
        var strength = Rivals.Power(call, call.Player);
        for (var hour = from.Date.AddHours(from.Hour); hour <= end; hour = hour.AddHours(1))
        {
            // The same hour always brings the same.
            var chance = new Random(
                unchecked((int)(hour.Ticks / TimeSpan.TicksPerHour * 7919) + call.Player.Id * 104729 + season.Code[^1])
            );
            var at = hour.AddMinutes(chance.Next(MinutesPerHour));
            if (chance.Next(HoursBetween) != 0 || at <= from || at > end || AttackerAt(at, strength, chance) is not { } attacker)
                continue;
            var power = Rivals.Power(call, attacker);
            var odds = 1 / (1 + Math.Pow((double)strength / Math.Max(1, power), Steepness));
            attacks.Add(
                new Attack
                {
                    PlayerId = call.Player.Id,
                    SeasonCode = season.Code,
                    AttackerId = attacker.Id,
                    At = at,
                    Power = power,
                    HasWon = chance.NextDouble() < odds,
                }
            );
        }
        return attacks;
    }

    private Player? AttackerAt(DateTime at, int strength, Random chance)
    {
        var awake = Neighbourhood
            .Awake(call.Records, call.Masters, at)
            .Where(static resident => resident.Row.Number("arena") > 0)
            .Select(static resident => resident.Player)
            .OrderBy(player => Math.Abs(Rivals.Power(call, player) - strength))
            .Take(Nearest)
            .ToList();
        return awake.Count == 0 ? null : awake[chance.Next(awake.Count)];
    }
}
