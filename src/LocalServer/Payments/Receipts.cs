using System.Text.Json.Nodes;
using LocalServer.Links;
using LocalServer.Requests;

namespace LocalServer.Payments;

/// <summary>What the store gives for a payment, and what the game server makes of it.</summary>
public static class Receipts
{
    private const string Purpose = "receipt";

    /// <summary>A receipt never grows old: whoever comes back after years still has his purchase to come.</summary>
    private static readonly TimeSpan Life = TimeSpan.FromDays(36500);

    /// <summary>The receipt as the game's client reads it. Its signed part says whose purchase it is, and of what.</summary>
    public static string Write(Call call, StoreOrder order)
    {
        var claims = new JsonObject
        {
            ["aud"] = Purpose,
            ["sub"] = $"{order.PlayerId}",
            ["jti"] = order.Transaction,
            ["product"] = order.Pack.Text("code"),
        };
        var payload = new JsonObject { ["signature"] = SignedTokens.Sign(call.Records, claims, call.Now + Life) };
        return new JsonObject { ["TransactionID"] = order.Transaction, ["Payload"] = payload.ToJsonString() }.ToJsonString();
    }

    /// <returns>The purchase that the signature speaks of; none when it was not signed here, or not for this player, transaction and product.</returns>
    public static StoreOrder? Read(Call call, string signature, string transaction, string product) =>
        SignedTokens.Read(call.Records, signature, call.Now) is { } claims
        && (string?)claims["aud"] == Purpose
        && (string?)claims["sub"] == $"{call.Player.Id}"
        && (string?)claims["jti"] == transaction
        && (string?)claims["product"] == product
            ? call.Records.Find<StoreOrder>(transaction)
            : null;
}
