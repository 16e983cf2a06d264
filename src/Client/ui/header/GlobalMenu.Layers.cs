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
        var canvas = onMainCanvas ? ScreenManager.instance.frontScreen : Node;
        if (!ReferenceEquals(_header.Parent, canvas))
            _header.MoveTo(canvas);
        // What was covered lies in the same layer: below the header, except for what lay over it before.
        int place = canvas.ChildCount - 1;
        _header.Index = place;
        while (place > 0 && Covered.LayOverHeader(canvas[place - 1]))
            place--;
        _header.Index = place;
    }

    /// <summary>What is open moves under the backdrop that comes next. Each backdrop does this by itself.</summary>
    public void OpenOnModalDialog()
    {
        CloseShortcut();
        Covered.Take(isClaimed: false);
        PlaceHeader();
    }

    /// <summary>What was covered comes back, if no backdrop has taken it over.</summary>
    public void CloseOnModalDialog()
    {
        Covered.ReturnUnclaimed();
        PlaceHeader();
    }

    /// <summary>Nothing lies under a backdrop any more.</summary>
    public void ResetModal()
    {
        SceneLoader.Instance.ChangeMainContent(true);
        Covered.Clear();
    }

    /// <summary>Over the screens that leave room for it, else on the main canvas.</summary>
    public void PlaceHeader() =>
        ChangeHedarCanvas(!ScreenManager.instance.behindHeaderParent.HasActiveChild && !_dialogHolder.HasActiveChild);

    /// <summary>Hides the whole menu. When it is shown again, the header finds its place by what is open then.</summary>
    public void OriginalNotActive()
    {
        ChangeHedarCanvas(false);
        Node.Active = false;
    }

    /// <summary>Whoever has hidden it brings it back, unless the scene has changed meanwhile to one that has none.</summary>
    public void OpenHeader() => _header.Active = SceneLoader.Instance.AllowsHeader;

    public void CloseHeader() => _header.Active = false;

    internal Covered Covered { get; } = new();

    protected override void OnEnabled() => PlaceHeader();

    /// <summary>The menu of short ways gives way to what it has opened.</summary>
    internal static void CloseShortcut()
    {
        if (Shortcut != null)
            DialogManager.Close();
    }

    /// <summary>Removes the menu at once, even while it opens: one that is still on its way can't be closed.</summary>
    internal static void RemoveShortcut()
    {
        var menu = Shortcut;
        if (menu != null)
            menu.Get<DialogBase>()!.CloseWithoutAnimation();
    }

    private static Node? Shortcut
    {
        get
        {
            var top = DialogManager.instance.GetTopDialog();
            return top != null && top.Has<DialogBase>(out var dialog) && dialog.IsHeadersMenu ? top : null;
        }
    }
}
