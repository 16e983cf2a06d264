using LocalServer.Storage;

namespace LocalServer.Links;

/// <summary>Where players have accounts besides the game.</summary>
public enum Service
{
    Publisher,

    /// <summary>The maker's portal for players.</summary>
    Portal,
}

/// <summary>An account at such a service. The player whom it belongs to can be found again through it.</summary>
public sealed class OutsideAccount : Record
{
    public required Service Service { get; init; }

    /// <summary>A name of the player's choice, or his e-mail address.</summary>
    public required string Name { get; init; }

    public required string Password { get; set; }

    public override string Key() => KeyOf(Service, Name);

    public static string KeyOf(Service service, string name) => $"{service} {name}";
}

/// <summary>Stands for an account without its password. Only who holds it knows the token.</summary>
public sealed class Pass : Record
{
    public required string TokenHash { get; init; }

    public required int OutsideAccountId { get; init; }

    /// <summary>Never when null.</summary>
    public DateTime? ExpiresAt { get; init; }

    public override string Key() => TokenHash;
}
