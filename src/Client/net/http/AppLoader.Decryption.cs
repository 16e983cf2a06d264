using System.Security.Cryptography;
using Orvane.Lib;
using Orvane.Util;

namespace Orvane.Core;

public sealed partial class AppLoader
{
    /// <returns>The first <paramref name="length"/> bytes of what was encrypted; null when the client's login is out of date.</returns>
    private static byte[]? DecryptResponse(byte[] body, int length)
    {
        try
        {
            string version = ServerConfig.Instance.assetsVersion ?? throw new CryptographicException("No login has told the key yet.");
            byte[] text = Decrypter.DecryptCBC(version, body);
            return text[..Math.Clamp(length, 0, text.Length)];
        }
        catch (CryptographicException)
        {
            Utils.LogError("CryptographicException. Return to title.");
            OnUpdatedServer();
            return null;
        }
    }
}
