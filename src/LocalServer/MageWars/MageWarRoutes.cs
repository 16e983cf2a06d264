/*
 * Serves the game's requests about the war: joining a force, the standings, past attacks, possible
 * targets and giving up an attack. Nothing is kept here between requests; each handler builds a
 * Sieges or a ForceRanking for its call, and what lasts lies in the records. The handlers that
 * show standings or history first let Besiegers catch up to the present, so that what it books is
 * in the reply. The overrides join the war to the rest of the server: they supply the battle
 * against a guardian, the rankings of a force and the work to do when a player arrives.
 */
using System.Globalization;
using LocalServer.Battles;
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Requests;

namespace LocalServer.MageWars;

/// <summary>The war of the four forces: how it stands, whom a player could attack, and what has become of his attacks.</summary>
public sealed class MageWarRoutes : Subject
{
    /// <summary>How many could be attacked at a time, and among how many of each force they are found.</summary>
    private const int Targets = 4;
    /// <summary>
    /// As large as Targets, so that even a single other force with members can fill the list alone.
    /// </summary>
    private const int Nearest = 4;

    public override void Add(Routes routes)
    {
        routes.Post("players/set_group", call => new { Group = Allegiance.Join(call) });
        routes.Get("players/mage_ranking", Look);
        routes.Get("guardians/history", ListBattles);
        routes.Read("guardians/sample_targets", ListTargets);
        routes.Get("guardians/surrender", call =>
        {
            // Building Sieges already ends an attack whose time is up, dated to its expiry;
            // Surrender then finds none running and does nothing.
            new Sieges(call).Surrender();
            return null;
        });
    }

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind == PartyKind.Guardian ? new GuardianEncounter() : null;

    /// <summary>Other rankings have the same kinds: the category tells them apart.</summary>
    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category) =>
        Enum.IsDefined((WarTerm)kind)
        && call.Masters.Find("ranking_masters", category) is { } row
        && ForceRanking.RowKinds.Values.Contains((RankingKind)row.Number("kind"))
        && int.TryParse(code, CultureInfo.InvariantCulture, out var force)
        && force is > 0 and <= PlayerRoutes.Forces
            ? new ForceRanking(call, (WarTerm)kind, force)
            : null;

    public override void Arrive(Call call)
    {
        Allegiance.Review(call);
        // The force is read from the board of each noted deed, not from the player, so a prize
        // also reaches somebody who has since changed his force.
        ForceRanking.SendPrizes(call);
    }

    /// <summary>His place stands beside his face, wherever he is.</summary>
    public override object? OfPlayer(Call call) => call.Player.Group == 0 ? null : new { MageRanking = Standings(call) };

    private static object Look(Call call)
    {
        Besiegers.CatchUp(call, call.Now);
        // Built before the standings are read, since this may end an expired attack and book its
        // points. One that expired at 12:00 gives a null guardian here and 12:30 as the next
        // possible attack.
        var sieges = new Sieges(call);
        return new
        {
            MageBattleRankingResult = Standings(call),
            BattlingGuardian = sieges.View(),
            BattlePossibleAt = sieges.Own.NextAttackAt,
        };
    }

    private static object Standings(Call call) => new { Weekly = Standings(call, WarTerm.Week), Monthly = Standings(call, WarTerm.Month) };

    private static object Standings(Call call, WarTerm term)
    {
        var own = new ForceRanking(call, term, call.Player.Group);
        return new
        {
            SelfRanking = RankingRoutes.View(own, own.PlaceOf(call.Player)),
            Corvin = SumOf(1),
            Talvor = SumOf(2),
            Mireth = SumOf(3),
            Quillon = SumOf(4),
            BeginningAt = own.BeginningOf(own.Latest),
        };

        // Residents' worth follows from the clock and players' points are noted, so each sum is
        // worked out anew for the running term.
        long SumOf(int force) => new ForceRanking(call, term, force).Sum();
    }

    private static object ListBattles(Call call)
    {
        Besiegers.CatchUp(call, call.Now);
        // Any other kind than Attacks lists the attacks in which he was the defender.
        return GuardianBattle
            .Of(call, call.Values.Number("kind") == (int)GuardianHistory.Attacks)
            .Select(battle => battle.View(call))
            .ToList();
    }

    /// <summary>One of each other force and one more, all of about the player's rank, others each time. The weakest comes first.</summary>
    private static object ListTargets(Call call)
    {
        var near = Enumerable
            .Range(1, PlayerRoutes.Forces)
            .Where(force => force != call.Player.Group)
            .Select(force =>
            {
                var members = new ForceRanking(call, WarTerm.Month, force)
                    .Members()
                    .OrderBy(member => Math.Abs(member.Rank - call.Player.Rank))
                    .Take(Nearest)
                    .ToArray();
                // The nearest in rank are chosen before this, so chance changes only their order
                // and thereby who gets the first turns.
                call.World.Chance.Shuffle(members);
                return members;
            })
            .ToList();
        // Sorting by turn takes the first of each force before any second. For a player of force
        // 2, forces 1, 3 and 4 give one each; the sort is stable, so the fourth is the second
        // member of force 1, if it has one.
        return near.SelectMany(static members => members.Select((member, turn) => (member, turn)))
            .OrderBy(static target => target.turn)
            .Take(Targets)
            .Select(static target => target.member)
            .OrderBy(static target => target.Rank)
            .Select(target => new { Monthly = View(target, WarTerm.Month), Weekly = View(target, WarTerm.Week) })
            .ToList();

        object View(Player target, WarTerm term)
        {
            var ranking = new ForceRanking(call, term, target.Group);
            return RankingRoutes.View(ranking, ranking.PlaceOf(target));
        }
    }
}
