using LocalServer.Guardians;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.MageWars;

/// <summary>The residents of the other forces attack a player's guardian as well, each force in its busy hours.</summary>
public static class Besiegers
{
    /// <summary>How often somebody of a force comes in a usual week.</summary>
    private const int PerWeek = 3;

    /// <summary>Among how many residents of the nearest rank an attacker is chosen.</summary>
    private const int Nearest = 5;

    private static readonly TimeSpan Step = TimeSpan.FromHours(1);

    /// <summary>Attacks are worked out for at most this much of an absence, so that a login after a year does not take long.</summary>
    private static readonly TimeSpan Longest = TimeSpan.FromDays(14);

    /// <summary>Settles who has attacked the player of the call since somebody last asked: the same hours always bring the same people.</summary>
    /// <param name="until">Now, unless the player's time with his force has ended before.</param>
    public static void CatchUp(Call call, DateTime until)
    {
        var player = call.Player;
        var own = Warrior.Of(call);
        if (player.Group == 0)
        {
            own.DefendedUntil = call.Now;
            return;
        }
        if (own.DefendedUntil < until - Longest)
            own.DefendedUntil = until - Longest;
        if (own.DefendedUntil + Step > until)
            return;
        var habits = Enumerable
            .Range(1, PlayerRoutes.Forces)
            .Where(force => force != player.Group)
            .ToDictionary(force => force, force => ForceHabit.Of(call.Masters, force));
        double? strength = null;
        for (; own.DefendedUntil + Step <= until; own.DefendedUntil += Step)
        {
            var chance = new Random(unchecked((player.Id * 7919) ^ (int)(own.DefendedUntil.Ticks / Step.Ticks * 104729)));
            foreach (var (force, habit) in habits)
            {
                if (chance.NextDouble() >= PerWeek * habit.Weeks(own.DefendedUntil, own.DefendedUntil + Step))
                    continue;
                var attacker = Choose(call, force, chance);
                strength ??= GuardianStrength.Of(call, player).Worth;
                var attack = GuardianStrength.Of(call, attacker).Worth;
                var hasFallen = chance.NextDouble() < attack / (attack + strength.Value);
                Sieges.Note(call, attacker.Id, player.Id, hasFallen, Deeds.UsualPoints, own.DefendedUntil + Step * chance.NextDouble());
            }
        }
    }

    private static Player Choose(Call call, int force, Random chance)
    {
        var near = Neighbourhood
            .All(call.Records, call.Masters)
            .Where(resident => resident.Player.Group == force && resident.Row.Number("arena") > 0)
            .Select(resident => resident.Player)
            .OrderBy(resident => Math.Abs(resident.Rank - call.Player.Rank))
            .Take(Nearest)
            .ToList();
        return near[chance.Next(near.Count)];
    }
}
