using System.Security.Cryptography;

namespace LocalServer.Accounts;

/// <summary>Names that nobody can guess.</summary>
public static class Secrets
{
    public static string New() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
}
