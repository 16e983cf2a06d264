using Shared;

namespace Orvane.Core;

public partial class App
{
    /// <summary>Shows web pages inside the game.</summary>
    public static WebViewManager webView => Stage.Only(ref field);

    /// <summary>Shows a web page in a window of that title.</summary>
    public static void OpenBrowser(string url, string title)
    {
        webView.Show(url, title);
        NoteRead(url);
    }

    /// <summary>Whoever opens the notices is called to them no more, wherever he has found them.</summary>
    public static void NoteRead(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var page) || page.AbsolutePath != ServerConfig.Notices)
            return;
        LoginID.Instance.TouchLastSeenInformationAt();
        core.badgeVO?.UpdateInformation(false);
    }
}
