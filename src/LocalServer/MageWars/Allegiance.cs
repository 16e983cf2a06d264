using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.MageWars;

/// <summary>For which of the four forces a player fights. It lasts until the month is over: then the cards are laid out anew.</summary>
public static class Allegiance
{
    /// <summary>The server chooses, whichever card was turned, and never the same force twice in a row.</summary>
    public static int Join(Call call)
    {
        var player = call.Player;
        if (player.Group != 0)
            return player.Group;
        var own = Warrior.Of(call);
        var forces = Enumerable.Range(1, PlayerRoutes.Forces).Where(force => force != own.FormerForce).ToArray();
        player.Group = forces[call.World.Chance.Next(forces.Length)];
        own.JoinedAt = own.DefendedUntil = call.Now;
        return player.Group;
    }

    /// <summary>Lets the player go when his month is over. What he has withstood until then still counts for his force.</summary>
    public static void Review(Call call)
    {
        var player = call.Player;
        if (player.Group == 0)
            return;
        var own = new Sieges(call).Own;
        var end = ForceRanking.BeginningOf(call, WarTerm.Month, own.JoinedAt ??= call.Now).AddMonths(1);
        if (call.Now < end)
        {
            Besiegers.CatchUp(call, call.Now);
            return;
        }
        Besiegers.CatchUp(call, end);
        (own.FormerForce, player.Group) = (player.Group, 0);
        // An attack that is still running was the old force's.
        (own.Siege, own.NextAttackAt) = (null, call.Now);
    }
}
