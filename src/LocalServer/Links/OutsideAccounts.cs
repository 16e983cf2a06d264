using LocalServer.Accounts;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Links;

/// <summary>What can be done with an account elsewhere.</summary>
public static class OutsideAccounts
{
    private const int LongestName = 200;

    public static OutsideAccount Register(Records records, Service service, string name, KeptPassword password)
    {
        name = name.Trim();
        if (name.Length is 0 or > LongestName || (service == Service.Portal && !name.Contains('@')))
            throw new Refusal(service == Service.Portal ? "メールアドレスを入れてください。" : "お名前を入れてください。");
        if (Find(records, service, name) is not null)
            throw new Refusal("そのお名前は、もう使われています。");
        return records.Add(
            new OutsideAccount
            {
                Service = service,
                Name = name,
                Password = password.Text,
            }
        );
    }

    /// <summary>Checks a password beside the database: it takes long on purpose, and everybody would wait.</summary>
    /// <returns>What opens the account in the database's next turn.</returns>
    public static async Task<KeptPassword> Check(World world, Service service, string name, string password)
    {
        var (account, kept) = await world.Database.Run(records =>
        {
            if (Find(records, service, name.Trim()) is not { } found)
                return ("", "");
            world.Attempts.Admit(found.Key());
            // It counts until it is known to be right: many at once get no more tries than one after the other.
            world.Attempts.Note(found.Key(), isRight: false);
            return (found.Key(), found.Password);
        });
        if (account.Length == 0 || !Passwords.Fits(password, kept))
            throw Wrong(service);
        world.Attempts.Note(account, isRight: true);
        return new(kept);
    }

    /// <param name="password">As it was checked; it may have been changed since then.</param>
    public static OutsideAccount Enter(Records records, Service service, string name, KeptPassword password) =>
        Find(records, service, name.Trim()) is { } account && account.Password == password.Text ? account : throw Wrong(service);

    public static OutsideAccount? Find(Records records, Service service, string name) =>
        records.Find<OutsideAccount>(OutsideAccount.KeyOf(service, name));

    /// <summary>A token that stands for the account from now on.</summary>
    public static string Grant(Records records, OutsideAccount account, DateTime now, TimeSpan life)
    {
        foreach (var over in records.All<Pass>().Where(pass => pass.ExpiresAt <= now))
            records.Remove(over);
        var token = Secrets.New();
        records.Add(
            new Pass
            {
                TokenHash = Secrets.Hash(token),
                OutsideAccountId = account.Id,
                ExpiresAt = now + life,
            }
        );
        return token;
    }

    public static OutsideAccount? OfToken(Records records, Service service, string? token, DateTime now) =>
        !string.IsNullOrEmpty(token)
        && records.Find<Pass>(Secrets.Hash(token)) is { } pass
        && !(pass.ExpiresAt <= now)
        && records.Find<OutsideAccount>(pass.OutsideAccountId) is { } account
        && account.Service == service
            ? account
            : null;

    /// <summary>Whatever stood for the account does so no longer.</summary>
    public static void Revoke(Records records, OutsideAccount account)
    {
        foreach (var pass in records.All<Pass>().Where(pass => pass.OutsideAccountId == account.Id))
            records.Remove(pass);
    }

    /// <summary>An account leads to one player, and a player has one account at each service.</summary>
    /// <returns>False when it leads to somebody else already.</returns>
    public static bool Link(Records records, OutsideAccount account, int playerId)
    {
        if (account.PlayerId != 0 && account.PlayerId != playerId)
            return false;
        Unlink(records, account.Service, playerId);
        account.PlayerId = playerId;
        return true;
    }

    public static bool IsLinked(Records records, Service service, int playerId) =>
        records.Of<OutsideAccount>(playerId).Exists(account => account.Service == service);

    public static void Unlink(Records records, Service service, int playerId)
    {
        foreach (var account in records.Of<OutsideAccount>(playerId).Where(account => account.Service == service))
            account.PlayerId = 0;
    }

    /// <summary>Whether the name or the password was wrong is nobody's business.</summary>
    private static Refusal Wrong(Service service) =>
        new((service == Service.Portal ? "メールアドレス" : "お名前") + "かパスワードが違います。");
}
