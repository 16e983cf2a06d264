using Orvane.SceneController;

namespace Shared;

/// <summary>The frame of a web page. <see cref="WebViewManager"/> opens it.</summary>
public sealed class NoticeWindow : DialogBase
{
    public void SetTitle(string title) => _webViewTitle.Text = title;

    /// <summary>The page itself is loaded by whoever opens the window.</summary>
    public void Initialize(string url) { }

    public void OnClickCloseButton() => Close();

    /// <summary>The page goes when the window does, not before: a tap while it opens closes nothing.</summary>
    public override Action onClickWebModal => static () => { };

    [Bound]
    private Label _webViewTitle = null!;
}
