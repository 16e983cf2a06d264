using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Orvane.Util;

namespace Orvane.Lib;

/// <summary>Reads what the server has encrypted with a key that both sides derive from a text, the version of the assets.</summary>
public static class Decrypter
{
    /// <summary>How much of a packed text is read at a time.</summary>
    public const int COPY_LENGTH = 1024;

    /// <exception cref="CryptographicException">The text is another one than the server's.</exception>
    public static byte[] DecryptCBC(string keySource, byte[] cdata)
    {
        string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(keySource)));
        using var aes = Aes.Create();
        aes.Key = Encoding.ASCII.GetBytes(digest.Substring(keyOffset, windowLength));
        return aes.DecryptCbc(cdata, Encoding.ASCII.GetBytes(digest.Substring(ivOffset, windowLength)));
    }

    /// <summary>Reads a text that was compressed, encrypted and written as Base64; null when that fails.</summary>
    public static string? Decrypt(string? cdata, string keySource)
    {
        if (string.IsNullOrEmpty(cdata))
            return "";
        Utils.Log($"cdata: '{cdata}'");
        try
        {
            using var packed = new MemoryStream(DecryptCBC(keySource, Convert.FromBase64String(cdata)));
            using var reader = new StreamReader(new GZipStream(packed, CompressionMode.Decompress), Encoding.UTF8, bufferSize: COPY_LENGTH);
            return reader.ReadToEnd();
        }
        catch (CryptographicException failure)
        {
            Utils.LogError("CryptographicException. Return to title. ex:" + failure);
            return null;
        }
    }

    // Where key and vector lie in the digest: the server's settings name the same places.
    private const int keyOffset = 7;
    private const int ivOffset = 38;
    private const int windowLength = 16;
}
