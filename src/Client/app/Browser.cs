using System.ComponentModel;
using System.Diagnostics;
using Orvane.Util;

namespace Orvane.Core;

/// <summary>The player's own web browser.</summary>
public static class Browser
{
    /// <summary>Takes the address to the browser; tests look at it instead.</summary>
    public static Action<string> Opener { get; set; } = OpenWithSystem;

    /// <summary>Shows a web page there. Anything that is no web address is left alone: the system would run it.</summary>
    public static void Open(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Utils.LogWarning("This is no web address.");
            return;
        }
        try
        {
            Opener(address.AbsoluteUri);
        }
        catch (Win32Exception failure)
        {
            // Its message holds the address, and that may hold what only the page is to know.
            Log.Warning($"No browser can be opened (error {failure.NativeErrorCode}).");
            AppLoader.Print("確認", "ブラウザーを開けませんでした。\nお使いのパソコンの設定をご確認ください。");
        }
    }

    private static void OpenWithSystem(string url) => Process.Start(new ProcessStartInfo(url) { UseShellExecute = true })?.Dispose();
}
