using Orvane.Core;

namespace Orvane.SceneController;

public sealed partial class DialogManager
{
    /// <summary>Hides the web page that a dialog shows.</summary>
    internal static void HideWebView() => App.webView.Hide();
}
