using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.MageWars;

/// <summary>What a player is about in the war of the forces.</summary>
public sealed class Warrior : Record
{
    /// <summary>The guardian that he is attacking.</summary>
    public Siege? Siege { get; set; }

    /// <summary>Before that he rests.</summary>
    public DateTime NextAttackAt { get; set; }

    /// <summary>Up to here it is settled who has attacked him.</summary>
    public DateTime DefendedUntil { get; set; }

    /// <summary>When he got his force.</summary>
    public DateTime? JoinedAt { get; set; }

    /// <summary>The one before; 0 for none.</summary>
    public int FormerForce { get; set; }

    public override string Key() => KeyOf(PlayerId);

    public static Warrior Of(Call call) =>
        call.Records.Find<Warrior>(KeyOf(call.Player.Id))
        ?? call.Records.Add(
            new Warrior
            {
                PlayerId = call.Player.Id,
                NextAttackAt = call.Now,
                DefendedUntil = call.Now,
            }
        );

    private static string KeyOf(int playerId) => $"{playerId}";
}
