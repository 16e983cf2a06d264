using Orvane.Core;
using Orvane.SceneController;

namespace Shared;

/// <summary>Shows web pages inside the game: notices, terms, help. The page comes with its window and goes with it.</summary>
public sealed class WebViewManager : Component
{
    /// <summary>Runs once when the page is next hidden. Set it before <see cref="Show"/>.</summary>
    public Action? OnCloseCallback { get; set; }

    /// <summary>A page is shown in a window.</summary>
    public bool isShowDialog { get; private set; }

    /// <summary>What shows the pages; made when it is first needed.</summary>
    public WebView webView => keptWebView == null ? keptWebView = Create() : keptWebView;

    public void Show(string url, string subject)
    {
        window = _noteiceWindowPrefab.Create<NoticeWindow>();
        window.SetTitle(subject);
        var rectangle = new Node("webViewRect", window.Node) { Size = new(957, 507), Position = new(0, -20) };
        window.onBeforeClose += Hide;
        DialogManager.Open(window, isWebView: true, createFirstModal: true);
        webView.Load(url);
        webView.Follow(rectangle);
        isWaiting = true;
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        isShowDialog = true;
    }

    public void Hide()
    {
        isShowDialog = false;
        var told = OnCloseCallback;
        OnCloseCallback = null;
        told?.Invoke();
        Dispose();
    }

    /// <summary>Loads a page without a window.</summary>
    public void Load(string url) => webView.Load(url);

    public void Dispose()
    {
        EndWaiting();
        if (keptWebView != null)
            keptWebView.Leave(duration);
        keptWebView = null;
    }

    /// <summary>An error takes away all windows at once, also one whose page is still on its way: nobody else would lift its veil.</summary>
    protected override void OnUpdate()
    {
        if (isWaiting && window == null)
            EndWaiting();
    }

    protected override void OnPaused(bool paused)
    {
        if (!paused || keptWebView == null)
            return;
        if (isShowDialog)
            CloseWindow();
        Hide();
    }

    /// <summary>Seconds: as long as the window needs to close.</summary>
    private const float duration = 0.4f;

    [Bound]
    private Template _noteiceWindowPrefab = null!;

    private WebView? keptWebView;
    private NoticeWindow? window;

    /// <summary>The veil is up until the page is there, or nobody wants it any more.</summary>
    private bool isWaiting;

    private WebView Create()
    {
        var view = Dialogs.New<WebView>(Node);
        view.Node.Name = "WebView";
        view.PageFinished += (_, address) =>
        {
            EndWaiting();
            // A payment is made, and its terms are read, where the player sees whom he deals with.
            view.OpensLinksOutside = address.Contains("settlement") || address.Contains("trade");
            view.Show();
        };
        view.ShouldClose = () =>
        {
            Hide();
            CloseWindow();
            return false;
        };
        return view;
    }

    /// <summary>Only this one: a question that has come over it stays. Without its page it is not opened either.</summary>
    private void CloseWindow()
    {
        if (window == null)
            return;
        if (window.EndOpen)
            window.Close();
        else
            window.CloseWithoutAnimation();
    }

    private void EndWaiting()
    {
        if (!isWaiting)
            return;
        isWaiting = false;
        SceneLoader.Instance.HideHTTPConnectionModal();
    }
}
