using System.Text.Json.Nodes;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Links;

/// <summary>What the publisher's account service gives to someone who has logged in there, and what the game server makes of it.</summary>
public static class PublisherLogin
{
    /// <summary>The game, as the account service knows it.</summary>
    public const string ClientId = "luminart";

    public static (string AccessToken, string IdToken) Give(Records records, OutsideAccount account, string nonce, DateTime now)
    {
        var until = now + Lifetime;
        var claims = new JsonObject
        {
            ["sub"] = $"{account.Id}",
            ["aud"] = ClientId,
            ["nonce"] = nonce,
        };
        return (OutsideAccounts.Grant(records, account, now, Lifetime), SignedTokens.Sign(records, claims, until));
    }

    /// <summary>Both tokens must speak of one account, and the second of the request that the client has made.</summary>
    public static OutsideAccount? Check(Call call)
    {
        var account = OutsideAccounts.OfToken(call.Records, Service.Publisher, call.Values.Text("access_token"), call.Now);
        var claims = SignedTokens.Read(call.Records, call.Values.Text("id_token"), call.Now);
        return
            account is not null
            && claims is not null
            && (string?)claims["sub"] == $"{account.Id}"
            && (string?)claims["aud"] == ClientId
            && (string?)claims["nonce"] == call.Values.Text("nonce")
            ? account
            : null;
    }

    private static readonly TimeSpan Lifetime = TimeSpan.FromHours(2);
}
