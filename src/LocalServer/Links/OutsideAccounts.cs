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

    /// <summary>Lets someone in who knows the password. Whether the name or the password was wrong is nobody's business.</summary>
    public static OutsideAccount Enter(World world, Records records, Service service, string name, string password)
    {
        if (Find(records, service, name.Trim()) is { } account)
        {
            world.Attempts.Admit(account.Key());
            var isRight = Passwords.Fits(password, account.Password);
            world.Attempts.Note(account.Key(), isRight);
            if (isRight)
                return account;
        }
        throw new Refusal((service == Service.Portal ? "メールアドレス" : "お名前") + "かパスワードが違います。");
    }

    public static OutsideAccount? Find(Records records, Service service, string name) =>
        records.Find<OutsideAccount>(
            new OutsideAccount
            {
                Service = service,
                Name = name,
                Password = "",
            }.Key()
        );

    /// <summary>A token that stands for the account from now on.</summary>
    public static string Grant(Records records, OutsideAccount account, DateTime? until = null)
    {
        var token = Secrets.New();
        records.Add(
            new Pass
            {
                TokenHash = Secrets.Hash(token),
                OutsideAccountId = account.Id,
                ExpiresAt = until,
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

    public static void Unlink(Records records, Service service, int playerId)
    {
        foreach (var account in records.Of<OutsideAccount>(playerId).Where(account => account.Service == service))
            account.PlayerId = 0;
    }
}
