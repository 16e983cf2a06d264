/*
 * Signs claims as JSON Web Tokens and reads them back, with one key that is kept among the
 * records. Sign and Read both go through Mac, so a token is good only as long as that key stays
 * the same.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using LocalServer.Storage;

namespace LocalServer.Links;

/// <summary>The key with which this server signs.</summary>
public sealed class SigningKey : Record
{
    public required string Secret { get; init; }
}

/// <summary>Texts that say something and prove who said it: JSON Web Tokens.</summary>
public static class SignedTokens
{
    public static string Sign(Records records, JsonObject claims, DateTimeOffset until)
    {
        // Written into the caller's own object, replacing any exp it had.
        claims["exp"] = until.ToUnixTimeSeconds();
        var text = Encode(Header) + "." + Encode(claims.ToJsonString());
        return text + "." + Base64Url.EncodeToString(Mac(records, text));
    }

    /// <returns>What it says; null when it was not signed here or says so no longer.</returns>
    public static JsonObject? Read(Records records, string token, DateTimeOffset now)
    {
        var parts = token.Split('.');
        // Checked first because decoding text that is not Base64Url would throw.
        if (parts.Length != 3 || !Base64Url.IsValid(parts[2]) || !Base64Url.IsValid(parts[1]))
            return null;
        // Computed over the parts as they came. The header is never interpreted, so it cannot
        // choose another algorithm.
        var mac = Mac(records, parts[0] + "." + parts[1]);
        if (!CryptographicOperations.FixedTimeEquals(mac, Base64Url.DecodeFromChars(parts[2])))
            return null;
        // Parsed only after the signature fits, so the claims come from Sign and have an exp.
        var claims = JsonNode.Parse(Base64Url.DecodeFromChars(parts[1]))!.AsObject();
        // A token with exp 1000 is still good at second 999, and no longer at 1000.
        return (long)claims["exp"]! > now.ToUnixTimeSeconds() ? claims : null;
    }

    private const string Header = """{"alg":"HS256","typ":"JWT"}""";

    private static string Encode(string text) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(text));

    private static byte[] Mac(Records records, string text)
    {
        // The first use makes the key and keeps it; later calls find it.
        var key = records.All<SigningKey>().FirstOrDefault()
            ?? records.Add(new SigningKey { Secret = Convert.ToBase64String(RandomNumberGenerator.GetBytes(32)) });
        return HMACSHA256.HashData(Convert.FromBase64String(key.Secret), Encoding.UTF8.GetBytes(text));
    }
}
