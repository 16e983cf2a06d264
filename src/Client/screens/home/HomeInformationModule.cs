/*
 * Queues notice windows and shows them one at a time. Initialize builds a window for each notice,
 * ShowInformations starts the routine that opens them in list order, and each window's closing
 * callback lets that routine go on to the next. When the last has closed, or when Dispose is
 * called early, the windows are destroyed and the module's node is switched off.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>Shows notices, one after another.</summary>
public sealed class HomeInformationModule : Component
{
    public bool isShowing { get; private set; }

    /// <summary>Takes these in place of all others.</summary>
    /// <param name="isShow">At once; otherwise they wait for <see cref="ShowInformations"/>.</param>
    public void Initialize(List<HomeInformationVO> vos, bool isShow)
    {
        isShowing = false;
        showing?.Stop();
        SetWindows(vos);
        if (isShow)
            ShowInformations();
    }

    public void ShowInformations()
    {
        Node.Active = true;
        showing = StartRoutine(ShowInTurn());
    }

    /// <summary>Takes all notices away, seen or not.</summary>
    public void Dispose()
    {
        showing?.Stop();
        isShowing = false;
        Node.Active = false;
        ResetWindows();
    }

    [Bound]
    private Node _windowParent = null!;

    private readonly List<HomeInformationWindow> windows = [];
    private Routine? showing;

    private void SetWindows(List<HomeInformationVO> vos)
    {
        ResetWindows();
        foreach (var notice in vos)
        {
            var window = Dialogs.New<HomeInformationWindow>(_windowParent);
            window.Initialize(notice);
            windows.Add(window);
        }
    }

    private void ResetWindows()
    {
        // A window that the player has closed destroyed its own node but still stands in the list,
        // hence the null check.
        foreach (var window in windows)
            if (window != null)
                window.Node.Destroy();
        windows.Clear();
    }

    private IEnumerator<Wait> ShowInTurn()
    {
        isShowing = true;
        foreach (var window in windows.ToArray())
        {
            bool isClosed = false;
            window.Show(() => isClosed = true);
            while (!isClosed)
                yield return Wait.Frame;
        }
        // With no notices the loop is passed over, and this switches the node off again at once.
        Dispose();
    }
}
