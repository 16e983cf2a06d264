using Orvane.Core;

namespace Orvane.SceneController;

// The header lies over a screen or under a backdrop, and what a new backdrop must cover moves out of its way.
public sealed partial class GlobalMenu
{
    /// <summary>Puts the header on the main canvas, where backdrops cover it, or back to its own place over the screens.</summary>
    public void ChangeHedarCanvas(bool onMainCanvas)
    {
        if (!Node.ActiveInTree)
            return;
        var canvas = Node;
        if (onMainCanvas)
        {
            canvas = _oldHedarCanvas != null ? _oldHedarCanvas : ScreenManager.instance.frontScreen;
            _oldHedarCanvas = null;
        }
        if (!ReferenceEquals(_header.Parent, canvas))
            _header.MoveTo(canvas);
    }

    /// <summary>A backdrop is about to open over something: that moves under it.</summary>
    public void OpenOnModalDialog()
    {
        foreach (var dialog in DialogManager.instance.Node.Children.ToArray())
        {
            if (dialog.Name != "ShortcutDialog(Clone)")
            {
                MoveUnder(dialog, isDialog: true);
                return;
            }
            DialogManager.Close();
        }
        var covered = First(ScreenManager.instance.behindHeaderParent);
        if (covered == null)
            covered = _dialogHolder.FirstActiveChild;
        if (covered == null)
            covered = First(ScreenManager.instance.infrontHeaderParent);
        if (covered != null)
            MoveUnder(covered, isDialog: false);
    }

    /// <summary>The backdrop has gone: what lay under it comes back.</summary>
    public void CloseOnModalDialog()
    {
        if (_oldDialogParent.Count == 0 || _oldDialogParent[^1] == null)
            return;
        ScreenManager.instance.SetUnderModalCanvas(_oldDialogParent[^1], tapModal: true, dialog: false);
        _oldDialogParent.RemoveAt(_oldDialogParent.Count - 1);
    }

    /// <summary>Nothing lies under a backdrop any more.</summary>
    public void ResetModal()
    {
        SceneLoader.Instance.ChangeMainContent(true);
        foreach (var moved in _oldDialogParent)
            if (moved != null && moved.ActiveInTree)
                moved.Destroy();
        _oldDialogParent.Clear();
        ScreenManager.instance.ResetModalParent();
    }

    /// <summary>Hides the whole menu and remembers where the header was.</summary>
    public void OriginalNotActive()
    {
        var canvas = _header.Parent;
        ChangeHedarCanvas(false);
        _oldHedarCanvas = canvas;
        Node.Active = false;
    }

    public void OpenHeader() => _header.Active = true;

    public void CloseHeader() => _header.Active = false;

    protected override void OnEnabled() => ChangeHedarCanvas(true);

    private readonly List<Node> _oldDialogParent = [];
    private Node? _oldHedarCanvas;

    private static Node? First(Node layer) => layer.ChildCount > 0 ? layer[0] : null;

    private void MoveUnder(Node moved, bool isDialog)
    {
        ScreenManager.instance.SetUnderModalCanvas(moved, tapModal: false, isDialog);
        _oldDialogParent.Add(moved);
    }
}
