using System.Security.Cryptography;

namespace LocalServer.Links;

/// <summary>Keeps passwords so that nobody can read them.</summary>
public static class Passwords
{
    public const int Shortest = 8;

    public static string Keep(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltLength);
        return Convert.ToBase64String([.. salt, .. Stretch(password, salt)]);
    }

    public static bool Fits(string password, string kept)
    {
        var bytes = Convert.FromBase64String(kept);
        return CryptographicOperations.FixedTimeEquals(Stretch(password, bytes[..SaltLength]), bytes[SaltLength..]);
    }

    private const int SaltLength = 16;
    private const int Rounds = 100_000;

    private static byte[] Stretch(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, 32);
}
