using Orvane.Core;

namespace Orvane.LocalDebug;

/// <summary>Opens any page in the game's own window for pages.</summary>
public sealed class DebugWebviewContent : Component
{
    public void showWebview() => App.OpenBrowser(_urlInput.Text, "");

    [Bound]
    private TextField _urlInput = null!;
}
