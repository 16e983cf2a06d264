using LocalServer.Players;
using LocalServer.Storage;
using LocalServer.Store;

namespace LocalServer.Accounts;

/// <summary>A device, by the identifier that it made for itself, and the player who plays on it.</summary>
public sealed class Account : Record
{
    public required string Uuid { get; init; }

    public override string Key() => Uuid;

    /// <summary>Who was here last; null when nobody has played yet.</summary>
    public static KeptPlayer? LastPlayed(Records records) => LastOf(records, records.All<Account>());

    /// <summary>The same for a device that has lost its player. Those of the PC store are known by the store.</summary>
    public static KeptPlayer? LastOnDevice(Records records)
    {
        var ofStore = records.All<StoreViewer>().Select(static viewer => viewer.AccountUuid).ToHashSet();
        return LastOf(records, records.All<Account>().Where(account => !ofStore.Contains(account.Uuid)));
    }

    /// <summary>
    /// The device has forgotten its own player over the one of the PC store: older clients kept both in the same place. Where nobody else has
    /// played, that one is welcome.
    /// </summary>
    public static bool HidesAnother(Records records, string uuid) =>
        records.All<StoreViewer>().Exists(viewer => viewer.AccountUuid == uuid) && LastOnDevice(records) is not null;

    private static KeptPlayer? LastOf(Records records, IEnumerable<Account> accounts) =>
        accounts
            .Where(static account => account.PlayerId > 0)
            .Select(account => (account.Uuid, Player: records.Find<Player>(account.PlayerId)!))
            .OrderBy(device => device.Player.LastAccessedAt)
            .Select(device => new KeptPlayer(device.Uuid, device.Player.Name, device.Player.Rank, device.Player.LastAccessedAt))
            .LastOrDefault();
}

/// <summary>What an account has in hand from one login to the next. Nothing of it can be guessed.</summary>
public sealed class Login : Record
{
    /// <summary>Comes back with every request, as a cookie.</summary>
    public required string Token { get; init; }

    public required int AccountId { get; init; }

    /// <summary>These two come back with everything that changes something.</summary>
    public required string ClientId { get; init; }

    public required string AuthenticityToken { get; init; }

    public override string Key() => Token;

    /// <summary>What <see cref="Requests.Pace"/> knows the login by. Nobody can name another's line in its place: he would let him wait.</summary>
    public static string PaceName(string token) => $"login {token}";
}
