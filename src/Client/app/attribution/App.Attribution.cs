using Orvane.Util;

namespace Orvane.Core;

public sealed partial class App
{
    /// <summary>Desktop systems give a player no such identifier: the callback gets null.</summary>
    public static void RequestAdvertisingIdentifierAsync(Action<string?> callback)
    {
        Utils.LogWarning("Unsupported platform!");
        callback(null);
    }
}
