using Orvane.Core;
using Orvane.Sound;

namespace Orvane.SceneController;

/// <summary>The base of every dialog: opens and closes with an animation, in real time, so that it works while the game is stopped.</summary>
/// <remarks>Make one from its template, initialise it and show it with <see cref="DialogManager.Open"/>.</remarks>
public partial class DialogBase : Component
{
    public enum Mode
    {
        None,
        Closed,
        Opening,
        Opened,
        Closing,
    }

    public Mode mode { get; set; }

    /// <summary>Runs when the dialog starts to close.</summary>
    public Action? onBeforeClose;

    /// <summary>Runs when the dialog has opened.</summary>
    public Action? _opendAfterAction;

    /// <summary>The backdrop that catches the taps beside the dialog.</summary>
    public Node? modalObject { get; set; }

    /// <summary>It follows something that the player clicks through: a click beside it counts once he can have seen it.</summary>
    public bool ComesByItself { get; set; }

    public bool EndOpen => hasOpened;

    public bool IsSkipOpenAnimation
    {
        get => isSkipOpenAnimation;
        set => isSkipOpenAnimation = value;
    }

    /// <summary>The length of the animation that plays, in seconds.</summary>
    public float animSec => animator.Length;

    protected virtual string InAnimName => "dialog_in";

    /// <summary>Empty: the opening animation, backwards.</summary>
    protected virtual string OutAnimName => "";

    /// <summary>What a tap beside the dialog does.</summary>
    public virtual Action onClickModal => ClickModalClose;

    public virtual Action onClickWebModal => DialogManager.HideWebView;

    /// <summary>How dark the backdrop is when it lies over another one.</summary>
    public virtual float modalAlpha => 0.5f;

    /// <summary>The player chooses by what lies beside the dialog: the backdrop darkens it, but does not blur it.</summary>
    public virtual bool leavesRestInSight { get; set; }

    /// <summary>It is the menu behind the header's button.</summary>
    public virtual bool IsHeadersMenu => false;

    public virtual void Open()
    {
        hasOpened = false;
        Node.Interactive = false;
        Node.Active = true;
        if (ComesByItself)
            seenFrom = Stage.Pointer.SeenFrom;
        if (isSkipOpenAnimation)
            OpenWithoutAnimation();
        else
            StartRoutine(OpenOperation());
        OnShown();
    }

    public void OpenWithoutAnimation()
    {
        animator.Enabled = false;
        mode = Mode.Opened;
        hasOpened = true;
        Stage.CallEach(_opendAfterAction);
        Node.Interactive = true;
    }

    /// <summary>Ignored while the dialog is still opening, or closing already.</summary>
    public void Close()
    {
        if (!CanClose)
            return;
        Node.Interactive = false;
        Node.Active = true;
        // Something else may have covered it meanwhile: what nobody sees needs no animation.
        if (Node.ActiveInTree)
            StartRoutine(CloseOperation(destroy: true));
        else
            CloseWithoutAnimation();
    }

    public void ClickModalClose()
    {
        if (_nonModalCallback)
            return;
        if (this == null || Node == null)
        {
            Log.Warning("DailogBase is not Eixst!!!  " + GetType().Name);
            return;
        }
        if (IsSeen)
            Close();
    }

    /// <summary>Closes and keeps the object, to be opened again.</summary>
    public void CloseNotDestory()
    {
        if (!CanClose)
            return;
        Node.Active = true;
        StartRoutine(CloseOperationNotDestory());
    }

    public void CloseWithoutAnimation()
    {
        Node.Interactive = false;
        Stage.CallEach(onBeforeClose);
        mode = Mode.Closed;
        Dispose();
        DialogManager.ObserveToFinishAnimation();
        DialogManager.RemoveToDialogBase(this);
    }

    public virtual void Dispose()
    {
        onBeforeClose = null;
        Node.Destroy();
    }

    /// <summary>However it went: neither the list of open dialogs nor its backdrop may outlive it.</summary>
    protected override void OnDestroyed()
    {
        DialogManager.RemoveToDialogBase(this);
        if (modalObject != null && modalObject.Has<DialogModal>(out var backdrop))
            backdrop.Remove();
    }

    /// <summary>Shows a dialog that was held back.</summary>
    public void ActiveShow()
    {
        if (modalObject != null)
            modalObject.Active = true;
        Node.Active = true;
        StartRoutine(OpenOperation());
        OnShown();
    }

    public void ActiveHide()
    {
        if (modalObject != null)
            modalObject.Active = false;
        Node.Active = false;
    }

    /// <summary>For routines that run while the dialog is in sight: one that is held back for another loses them, and starts them again.</summary>
    protected virtual void OnShown() { }

    /// <summary>Taps beside the dialog are ignored.</summary>
    protected bool _nonModalCallback;

    protected bool IsSeen => Stage.Clock.Real >= seenFrom;

    private const float widestWindow = 560;
    private const float air = 14;
    private const float highestWindow = 580;

    /// <summary>A window that opens in 220 ms is gone after 140.</summary>
    private const float backwardsSpeed = 220f / 140;

    private static readonly SEData openSE = new("open", null);
    private static readonly SEData closeSE = new("close", null);

    private bool hasOpened;
    private double seenFrom;
    private bool isSkipOpenAnimation;

    protected Animator animator => field == null ? field = Node.GetOrAdd<Animator>() : field;

    /// <summary>
    /// Does what the player has chosen and closes, even if that fails: it would fail again with each tap. Taps while the dialog opens or closes do not count,
    /// so an answer is given once at most.
    /// </summary>
    protected void Answer(Action? chosen)
    {
        if (mode != Mode.Opened)
            return;
        Stage.CallEach(chosen);
        Close();
    }

    /// <summary>Lets the window grow with a text that is longer than usual, first to the side and then in height.</summary>
    protected static void MakeRoom(Node window, Label text)
    {
        window.Width = Math.Clamp(window.Width + text.OneLineWidth - text.Node.Width, window.Width, widestWindow);
        window.Height = Math.Clamp(window.Height + text.PreferredSize.Y + air - text.Node.Height, window.Height, highestWindow);
    }

    private float ClosingSeconds => animSec / Math.Abs(animator.Speed);

    // What its last action has removed from the stage needs no farewell.
    private bool CanClose => mode is not (Mode.Closing or Mode.Closed) && hasOpened && Node.Parent != null;

    protected IEnumerator<Wait> OpenOperation()
    {
        mode = Mode.Opening;
        // One that was to open without it and was held back comes with it after all.
        animator.Enabled = true;
        animator.RealTime = true;
        animator.Play(InAnimName);
        SoundManager.Instance.PlaySE(openSE);
        yield return Wait.RealSeconds(animSec);
        mode = Mode.Opened;
        hasOpened = true;
        yield return Wait.Frame;
        Stage.CallEach(_opendAfterAction);
        // A tap beside the dialog may have closed it in that frame.
        if (mode == Mode.Opened)
            Node.Interactive = true;
    }

    protected virtual IEnumerator<Wait> CloseOperation(bool destroy)
    {
        if (!StartClosing())
            yield break;
        if (destroy)
            Stage.CallEach(onBeforeClose);
        yield return Wait.RealSeconds(ClosingSeconds);
        mode = Mode.Closed;
        yield return Wait.Frame;
        if (destroy)
            Dispose();
        DialogManager.ObserveToFinishAnimation();
        DialogManager.RemoveToDialogBase(this);
    }

    protected virtual IEnumerator<Wait> CloseOperationNotDestory()
    {
        if (!StartClosing())
            yield break;
        Stage.CallEach(onBeforeClose);
        yield return Wait.RealSeconds(ClosingSeconds);
        mode = Mode.Closed;
        DialogManager.RemoveToDialogBase(this);
        onBeforeClose = null;
        DialogManager.ObserveToFinishAnimation();
        // Last, since hiding the object ends this routine.
        Node.Active = false;
    }

    private bool StartClosing()
    {
        animator.Enabled = true;
        if (mode != Mode.Opened)
        {
            Log.Warning("ダイアログが開き終わる前です");
            return false;
        }
        mode = Mode.Closing;
        SoundManager.Instance.PlaySE(closeSE);
        bool backwards = OutAnimName.Length == 0;
        animator.Speed = backwards ? -backwardsSpeed : 1;
        animator.Play(backwards ? InAnimName : OutAnimName, backwards ? 1 : 0);
        return true;
    }
}
