using System.Security.Cryptography;

namespace Orvane.Lib;

/// <summary>Keeps the hash of a file in a small file beside it.</summary>
public static class HashUtil
{
    /// <summary>Tells versions of a file apart. It is no proof against somebody who forges one.</summary>
    public static string ComputeMD5(string filePath)
    {
        using var file = File.OpenRead(filePath);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    public static string Md5FileName(string filename) => filename + ".md5";

    public static void WriteMd5File(string path, string filename) =>
        File.WriteAllText(Path.Combine(path, Md5FileName(filename)), ComputeMD5(Path.Combine(path, filename)));

    /// <summary>Null when none was written.</summary>
    public static string? ReadMd5(string path, string filename) => ReadIfPresent(Path.Combine(path, Md5FileName(filename)));

    public static string Hash128FileName(string filename) => filename + ".hash128";

    /// <param name="hash">In 32 hexadecimal digits.</param>
    public static void WriteHash128(string path, string filename, string hash) =>
        File.WriteAllText(Path.Combine(path, Hash128FileName(filename)), hash);

    public static string? ReadHash128(string path, string filename) => ReadIfPresent(Path.Combine(path, Hash128FileName(filename)));

    private static string? ReadIfPresent(string file) => File.Exists(file) ? File.ReadAllText(file) : null;
}
