using LocalServer.Storage;

namespace LocalServer.LoginBonuses;

/// <summary>The stamps that a player has on the card of a login bonus.</summary>
public sealed class BonusCard : Record
{
    public required string LoginBonusCode { get; init; }

    /// <summary>The number of stamps on the card.</summary>
    public int Day { get; set; }

    public required DateTime StartedAt { get; set; }

    public DateTime? StampedAt { get; set; }

    /// <summary>Only a card that was bought runs out by itself.</summary>
    [NeverMoved]
    public DateTime? EndsAt { get; set; }

    public override string Key() => KeyOf(PlayerId, LoginBonusCode);
}
