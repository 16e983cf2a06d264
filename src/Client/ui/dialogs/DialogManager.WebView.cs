namespace Orvane.SceneController;

public sealed partial class DialogManager
{
    /// <summary>Hides the web page that a dialog shows. No dialog shows one yet.</summary>
    internal static void HideWebView() => Core.NotYet.Tell("ウェブページ");
}
