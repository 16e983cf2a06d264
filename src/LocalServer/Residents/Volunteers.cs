using LocalServer.Battles;
using LocalServer.Clans;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Raids;
using LocalServer.Requests;

namespace LocalServer.Residents;

/// <summary>Residents who would go on a raid.</summary>
public static class Volunteers
{
    private const int Shortlist = 5;

    /// <summary>
    /// Added to a sleeper's distance from the raid's rank, where 1 is that whole rank: he is woken only if all others are further off.
    /// </summary>
    private const int Sleep = 1;

    /// <summary>Far more than any raid takes. One that stood still when its only player left it never ends.</summary>
    private static readonly TimeSpan LongestFight = TimeSpan.FromHours(1);

    /// <summary>
    /// One who neither sits in a room nor fights, of about the rank that the raid is made for. Who is up comes first; at an hour when nobody fits,
    /// somebody gets up.
    /// </summary>
    /// <param name="clanCode">The alliance of which he must be; empty for anybody.</param>
    public static (Player Player, Row Row)? Find(Call call, Row raid, string clanCode = "")
    {
        var rank = Math.Max(1, RaidEncounter.QuestOf(call, raid.Text("code")).Number("recommended_rank"));
        var waiting = Rooms.All(call).SelectMany(static room => room.Members).Select(static member => member.PlayerId);
        var begun = call.World.UnixMilliseconds - (long)LongestFight.TotalMilliseconds;
        // Who fights on for somebody who has gone elsewhere can be called away.
        var present = call.Records.All<StoredBattle>().FindAll(static own => own is { HallId: not 0, IsPutAside: false });
        var fighting = call
            .Records.All<HallBattle>()
            .Where(battle => battle.Report is null && battle.StartedAt > begun && present.Exists(battle.IsAwaitedBy))
            .SelectMany(static battle => battle.PlayerIds);
        var war = War.Current(call);
        var busy = waiting.Concat(fighting).ToHashSet();
        var fitting = Neighbourhood
            .All(call.Records, call.Masters)
            .Where(resident =>
                resident.Row.Number("raid") > 0
                && resident.Player.Rank >= raid.Number("required_rank")
                && !busy.Contains(resident.Player.Id)
                && (clanCode.Length == 0 || war?.ClanOf(resident.Player) == clanCode)
            )
            .OrderBy(resident => Distance(resident.Player, rank) + (Neighbourhood.IsUp(resident.Row, call.Now) ? 0 : Sleep))
            .Take(Shortlist)
            .ToList();
        return fitting.Count == 0 ? null : fitting[call.World.ResidentsChance.Next(fitting.Count)];
    }

    /// <summary>As he comes: with the party that he always takes.</summary>
    public static Member Member(Call call, Player resident, bool isReady, bool isCalled = false)
    {
        var party = call.Records.Of<StoredParty>(resident.Id)[0];
        return new()
        {
            PlayerId = resident.Id,
            UnitIds = party.UnitIds,
            LeaderIndex = party.LeaderIndex,
            PassiveAbilityCode = Expedition.PassiveOf(call, party.UnitIds, party.LeaderIndex),
            Ready = isReady,
            Ghost = isCalled,
            IsResident = true,
        };
    }

    private static double Distance(Player resident, int rank) => Math.Abs(resident.Rank - rank) / (double)rank;
}
