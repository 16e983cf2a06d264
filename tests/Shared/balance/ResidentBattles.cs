using Engine;
using LocalServer.Battles;
using LocalServer.Duels;
using LocalServer.Guardians;
using LocalServer.MageWars;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Tests.Battles;

/// <summary>The residents' battles, set up by the server as it does for players, and fought to their ends.</summary>
public sealed class ResidentBattles(MasterRows masters)
{
    private const int Workers = 4;
    private const int AttackerId = 1;

    /// <summary>A season of the arena: day by day each resident challenges all three rivals who are on offer to him.</summary>
    public IReadOnlyList<ResidentDuel> PlaySeason(int days)
    {
        var duels = new List<(int Rank, int Offer, double Strength, StartedBattle Start)>();
        Visit(call =>
        {
            var season = Season.All(call).First(static season => !season.IsOfEvent);
            for (var day = 0; day < days; day++)
            {
                foreach (var (resident, _) in Neighbourhood.All(call.Records, call.Masters))
                {
                    call.Become(resident);
                    // The lesson's rivals are easier.
                    resident.UnlockedTutorials.Add((int)LessonKind.Duels);
                    foreach (var (offer, rival) in Rivals.Choose(call, season).Index().Where(entry => entry.Item != resident))
                    {
                        var start = new BattleStart(call.Masters).Duel(
                            PartiesOf(call, resident),
                            PartiesOf(call, rival),
                            duels.Count + 1,
                            call.Now
                        );
                        duels.Add((resident.Rank, offer, (double)Rivals.Power(call, resident) / Rivals.Power(call, rival), start));
                    }
                }
            }
        });
        return Fight(duels, (duel, seed) =>
        {
            var battle = new SimulatedBattle(masters).Run(duel.Start.Records.Tree(), careful: true, seed);
            return new ResidentDuel(duel.Rank, duel.Offer, duel.Strength, SimulatedBattle.OutcomeOf(battle));
        });
    }

    /// <summary>The guardians of all residents from one rank up to another, each attacked by somebody of its owner's rank with two parties.</summary>
    public IReadOnlyList<GuardianFall> Besiege(int fromRank, int toRank, int times)
    {
        var guardians = new List<(int Rank, GuardianStrength Strength)>();
        Visit(call =>
            guardians.AddRange(
                Neighbourhood
                    .All(call.Records, call.Masters)
                    .Select(static resident => resident.Player)
                    .Where(resident => resident.Rank >= fromRank && resident.Rank <= toRank)
                    .SelectMany(resident => Enumerable.Repeat((resident.Rank, GuardianStrength.Of(call, resident)), times))
            )
        );
        return Fight(guardians, (guardian, seed) =>
        {
            var (first, second) = new SampleParties(masters).Duelists(guardian.Rank, seed);
            var left = guardian.Strength.Hp;
            var seconds = 0.0;
            var battles = 0;
            foreach (var party in (Party[])[first, second])
            {
                var attacker = new Participant(AttackerId, "頭首", [party]);
                var start = GuardianEncounter.SetUp(masters, guardian.Strength, left, attacker, seed + 1, DateTime.UnixEpoch);
                var battle = new SimulatedBattle(masters).Run(start.Records.Tree(), careful: true, seed);
                var outcome = SimulatedBattle.OutcomeOf(battle);
                battles++;
                seconds += outcome.Seconds;
                left = outcome.Won ? 0 : battle.enemy_groups[0].enemy_units[0].real_hp;
                if (outcome.Won)
                    break;
            }
            return new GuardianFall(battles, Math.Max(0, (double)left / guardian.Strength.Hp), seconds / battles, guardian.Strength.Worth);
        });
    }

    private static Participant PartiesOf(Call call, Player resident) =>
        Expedition.Of(
            resident,
            Rivals
                .Parties(call, resident.Id)
                .ConvertAll(party =>
                    Expedition.PartyOf(call, resident.Id, party.UnitIds, party.LeaderIndex, party.SelectedPassiveAbilityCode)
                )
        );

    private static TResult[] Fight<T, TResult>(IReadOnlyList<T> battles, Func<T, int, TResult> fight)
    {
        var results = new TResult[battles.Count];
        Parallel.For(0, battles.Count, new ParallelOptions { MaxDegreeOfParallelism = Workers }, seed =>
            results[seed] = fight(battles[seed], seed)
        );
        return results;
    }

    /// <summary>Looks at a house into which the residents have just moved.</summary>
    private static void Visit(Action<Call> look)
    {
        var folder = Directory.CreateTempSubdirectory("library").FullName;
        var settings = new ServerSettings
        {
            DataFolder = folder,
            // Which season is on, and whom it favours, must not hang on the day on which somebody looks.
            Time = new ManualTime(),
            Seed = 1,
        };
        var server = GameServer.Start(settings).GetAwaiter().GetResult();
        Call.Act(server.World, call =>
            {
                Neighbourhood.Settle(call.Records, call.Masters, call.Now, call.World.Chance);
                look(call);
            })
            .GetAwaiter()
            .GetResult();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }
}

/// <param name="Rank">That of the challenger.</param>
/// <param name="Offer">The rival's place among the three on offer: 0 for the strongest.</param>
/// <param name="Strength">That of the challenger, measured by his rival.</param>
public readonly record struct ResidentDuel(int Rank, int Offer, double Strength, Outcome Outcome);

/// <param name="Battles">How many the attack took, two at most.</param>
/// <param name="Left">The guardian's share of its HP after them.</param>
/// <param name="Seconds">How long a battle took.</param>
/// <param name="Worth">By which its points go.</param>
public readonly record struct GuardianFall(int Battles, double Left, double Seconds, double Worth);
