using System.Security.Cryptography;
using LocalServer.Requests;

namespace LocalServer.Links;

/// <summary>Keeps passwords so that nobody can read them.</summary>
public static class Passwords
{
    /// <summary>Takes long on purpose: if the database did it, everybody would wait.</summary>
    public static KeptPassword Keep(string password)
    {
        if (password.Length < Shortest)
            throw new Refusal($"パスワードは{Shortest}文字からです。");
        var salt = RandomNumberGenerator.GetBytes(SaltLength);
        return new(Convert.ToBase64String([.. salt, .. Stretch(password, salt)]));
    }

    public static bool Fits(string password, string kept)
    {
        var bytes = Convert.FromBase64String(kept);
        return CryptographicOperations.FixedTimeEquals(Stretch(password, bytes[..SaltLength]), bytes[SaltLength..]);
    }

    private const int Shortest = 8;
    private const int SaltLength = 16;
    private const int Rounds = 100_000;

    private static byte[] Stretch(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, 32);
}

/// <summary>What is kept of a new password.</summary>
public readonly record struct KeptPassword(string Text);
