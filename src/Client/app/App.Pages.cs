using Shared;

namespace Orvane.Core;

public partial class App
{
    /// <summary>Shows web pages inside the game.</summary>
    public static WebViewManager webView => Stage.Only(ref _webView);

    /// <summary>Shows a web page in a window of that title.</summary>
    public static void OpenBrowser(string url, string title) => webView.Show(url, title);

    private static WebViewManager? _webView;
}
