using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The base of the full screens that lie over a scene. Make one from its template, initialise it and show it with <see cref="ScreenManager.Open"/>.</summary>
public partial class ScreenBase : Component
{
    public enum Mode
    {
        None = 0,
        Closed = 1,
        Opened = 2,
    }

    public Mode mode { get; private set; }

    /// <summary>Runs before the return button closes the screen.</summary>
    public Action? onBeforeReturn;

    /// <summary>It lies on the main canvas, over all backdrops, and the header over it.</summary>
    public virtual bool LiesOnMainCanvas => false;

    /// <summary>All others close when it opens and when it is left.</summary>
    public virtual bool StandsAlone => false;

    /// <summary>It opens in another's frame, which has a backdrop already.</summary>
    public virtual bool IsPartOfAnother => false;

    /// <summary>Its backdrop moves nothing that is open under it.</summary>
    public virtual bool LeavesOthersInPlace => false;

    /// <summary>A tap beside the screen closes it.</summary>
    public virtual bool tapModalToClose => false;

    /// <summary>What the header's return button does while the screen is the top one.</summary>
    public virtual Action onReturnClick => ScreenManager.Return;

    /// <summary>What lies behind the screen's own window and takes the taps there, if it has that.</summary>
    public Node? modalGO => field == null ? field = Node.Find("Modal", hiddenToo: false) : field;

    /// <summary>Shows or hides the screen; open it stays.</summary>
    public bool visible
    {
        set
        {
            // First, so that it covers only what lies below the screen. Over the main canvas it would lie over the screen itself.
            if (Backdrop != null)
                Backdrop.Node.Active = value && !LiesOnMainCanvas;
            Node.Active = value;
        }
    }

    public virtual void Open()
    {
        mode = Mode.Opened;
        Node.Active = true;
    }

    public virtual void Close()
    {
        CloseNotDispose();
        Dispose();
    }

    /// <summary>Closes and keeps the object, to be opened again.</summary>
    public virtual void CloseNotDispose()
    {
        mode = Mode.Closed;
        Node.Active = false;
    }

    public virtual void Dispose() => Node.Destroy();

    public virtual bool IsOpen() => mode == Mode.Opened;

    /// <summary>What was waited for before the screen was made is none of its own.</summary>
    internal int WishesBefore { get; } = SceneLoader.LastWish;

    /// <summary>What catches the taps beside the screen, if it has one.</summary>
    internal DialogModal? Backdrop { get; set; }

    internal void RemoveBackdrop()
    {
        if (Backdrop != null)
            Backdrop.Remove();
        Backdrop = null;
    }
}
