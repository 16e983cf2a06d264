using System.Security.Cryptography;
using System.Text;

namespace LocalServer.Accounts;

/// <summary>Names that nobody can guess.</summary>
public static class Secrets
{
    /// <summary>What is kept of one: enough to know it again, not to use it.</summary>
    public static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    public static string New() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
}
