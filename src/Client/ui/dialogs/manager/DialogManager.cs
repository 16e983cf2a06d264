using System.Collections.ObjectModel;
using System.Collections.Specialized;
using Orvane.Core;
using Orvane.UI;

namespace Orvane.SceneController;

/// <summary>
/// Shows dialogs, each over a backdrop that catches the taps beside it. Dialogs that are opened in the same instant come one after another.
/// </summary>
public sealed partial class DialogManager : Component
{
    public static DialogManager instance => Stage.Only(ref field);

    /// <summary>The open dialogs, in the order in which they were opened.</summary>
    public static ObservableCollection<DialogBase> dialogBaseCollection { get; } = [];

    public static bool isOpenAnyDialog => instance.Node.ChildCount > 0;

    /// <summary>Not while all of them make room for a screen that one of them has opened.</summary>
    public static bool IsAnyInSight => instance.GetTopDialog() != null;

    /// <summary>The parent of the backdrops; the manager's own object is the parent of the dialogs.</summary>
    public Node modalParent => _modalParent;

    /// <summary>The first backdrop, hidden ones included.</summary>
    public DialogModal? currentActiveModal => _modalParent.GetBelow<DialogModal>(hiddenToo: true);

    /// <summary>The last one, without those that wait for their turn.</summary>
    public Node? GetTopDialog()
    {
        for (int i = Node.ChildCount - 1; i >= 0; i--)
            if (Node[i].Active)
                return Node[i];
        return null;
    }

    /// <summary>The one that was opened last; those that wait for their turn are not open yet.</summary>
    public static DialogBase? Newest => dialogBaseCollection.LastOrDefault(static dialog => !delayDialogQueue.Contains(dialog));

    /// <summary>Shows a dialog that the caller has made from its template and initialised.</summary>
    /// <param name="createModal">Build a backdrop; a dialog without children gets none.</param>
    /// <param name="cannotCloseByModal">A tap beside the dialog does nothing.</param>
    /// <param name="isWebView">Such a tap also hides the web page that the dialog shows.</param>
    /// <param name="createFirstModal">The backdrop is as dark as a first one, whatever lies below.</param>
    /// <param name="notOnModale">Leave what is open where it is.</param>
    /// <param name="modalName">The backdrop's name; "ErrorModal" outlives a change of scenes.</param>
    /// <param name="chatRelationDialog">The dialog belongs to the chat window and its backdrop lies among the dialogs.</param>
    public static void Open(
        DialogBase dialog,
        bool createModal = true,
        bool cannotCloseByModal = false,
        bool isWebView = false,
        bool createFirstModal = false,
        bool notOnModale = false,
        string modalName = "",
        bool chatRelationDialog = false,
        bool skipOpenAnimation = false
    )
    {
        // Whoever answers it does not go on writing below it.
        var field = Stage.Current.Keyboard.Field;
        if (field != null && !dialog.Node.Holds(field.Node))
            field.Close();
        bool isNavigation = dialog is NavigationMessageDialog;
        if (createModal && dialog.Node.ChildCount > 0)
        {
            // The chat lies over the backdrops of screens and dialogs: whatever opens now belongs over the chat.
            bool liesOverChat = chatRelationDialog || SceneLoader.Instance.globalMenu.IsChatOpen;
            bool liesOverOther = instance._modalParent.HasActiveChild;
            int level =
                createFirstModal ? 0
                : liesOverChat || liesOverOther || dialog.leavesRestInSight ? 1
                : 0;
            var modal = DialogModal.Build(
                cannotCloseByModal ? static () => { } : dialog.onClickModal,
                isWebView ? dialog.onClickWebModal : static () => { },
                BackdropAlpha(dialog, level),
                level,
                isNavigation,
                notOnModale: notOnModale || liesOverChat
            );
            if (!skipOpenAnimation)
                modal.FadeIn();
            if (modalName.Length > 0)
                modal.Node.Name = modalName;
            // Before all others: what they open finds the backdrop gone.
            dialog.onBeforeClose = FadeAway + dialog.onBeforeClose;
            dialog.modalObject = modal.Node;
            modal.Node.MoveTo(isNavigation || liesOverChat ? instance.Node : instance._modalParent);

            void FadeAway()
            {
                if (modal != null)
                    modal.FadeAway(instance._fadingParent);
            }
        }
        dialog.Node.MoveTo(instance.Node);
        dialog.IsSkipOpenAnimation = skipOpenAnimation;
        dialog.Open();
        dialogBaseCollection.Add(dialog);
    }

    /// <summary>Shows dialogs one after another.</summary>
    public static void OpenMultiple(IReadOnlyList<DialogBase> dialogs, bool createModal, Action? lastCloseCallback = null)
    {
        if (dialogs.Count == 0)
            return;
        for (int i = 0; i + 1 < dialogs.Count; i++)
        {
            var next = dialogs[i + 1];
            next.Node.Active = false;
            dialogs[i].onBeforeClose += () => Open(next, createModal);
        }
        dialogs[^1].onBeforeClose += lastCloseCallback;
        Open(dialogs[0], createModal);
    }

    /// <summary>Closes the newest dialog.</summary>
    public static void Close()
    {
        if (Newest is var dialog && dialog != null)
            dialog.Close();
    }

    /// <summary>For the back key of a panel with steps of its own: what lies over the panel goes first.</summary>
    /// <returns>False when nothing does.</returns>
    public static bool CloseOver(Component panel)
    {
        var dialog = Newest;
        if (dialog == null || dialog == HostOf(panel))
            return false;
        TapBeside();
        return true;
    }

    /// <summary>The dialog that a panel is or lies in; null when it lies in a scene.</summary>
    public static DialogBase? HostOf(Component panel)
    {
        for (var node = panel.Node; node != null; node = node.Parent)
            if (node.Get<DialogBase>() is var dialog && dialog != null)
                return dialog;
        return null;
    }

    /// <summary>Does what a tap beside the newest dialog does: a question is answered, and one that must not be left stays.</summary>
    public static void TapBeside()
    {
        var dialog = Newest;
        if (dialog == null)
            return;
        if (dialog.modalObject != null && dialog.modalObject.Has<DialogModal>(out var backdrop))
            backdrop.TapBeside();
        else
            dialog.onClickModal();
    }

    public static void CloseWithoutAnimation()
    {
        if (Newest is var dialog && dialog != null)
            dialog.CloseWithoutAnimation();
    }

    /// <summary>Those that are still opening stay, and stay listed: a later call finds them.</summary>
    public static void CloseAll()
    {
        foreach (var dialog in dialogBaseCollection.ToArray())
        {
            dialog.Close();
            if (dialog.mode == DialogBase.Mode.Closing)
                RemoveToDialogBase(dialog);
        }
    }

    /// <summary>Shows the next dialog that was held back. Every dialog calls this when it has closed.</summary>
    public static void ObserveToFinishAnimation()
    {
        while (delayDialogQueue.TryDequeue(out var next))
        {
            // Some were removed before their turn came.
            if (next == null || !dialogBaseCollection.Contains(next))
                continue;
            next.ActiveShow();
            return;
        }
    }

    public static void RemoveToDialogBase(DialogBase target)
    {
        // Removed by identity: the dialog may be gone already, and all that is gone compares equal.
        for (int i = dialogBaseCollection.Count - 1; i >= 0; i--)
            if (ReferenceEquals(dialogBaseCollection[i], target))
                dialogBaseCollection.RemoveAt(i);
    }

    public static void DestroyChildObjects()
    {
        instance._modalParent.ClearChildren();
        instance._fadingParent.ClearChildren();
        instance.Node.ClearChildren();
    }

    /// <summary>Hides all dialogs without closing them, or shows them again.</summary>
    public static void SetChildObjectsActive(bool active)
    {
        if (active)
        {
            ShowHidden();
            return;
        }
        foreach (var child in instance.Node.Children)
            child.Active = false;
        // Those that a newer one covers lie elsewhere.
        foreach (var dialog in dialogBaseCollection)
            dialog.Node.Active = false;
    }

    public static void WaitAndSetChildObjectsActive() => Stage.Current.Timers.Delay(0.2, () => SetChildObjectsActive(true));

    protected override void OnStarted() => dialogBaseCollection.CollectionChanged += HoldBackSimultaneous;

    protected override void OnDestroyed()
    {
        dialogBaseCollection.CollectionChanged -= HoldBackSimultaneous;
        dialogBaseCollection.Clear();
        delayDialogQueue.Clear();
    }

    private const double sameInstant = 0.01;

    private static readonly Queue<DialogBase> delayDialogQueue = new();

    /// <summary>Those that make room for a screen; those that wait for their turn do not.</summary>
    private static List<DialogBase> Hidden =>
        [.. dialogBaseCollection.Where(static dialog => !dialog.Node.Active && !delayDialogQueue.Contains(dialog))];

    [Bound]
    private Node _modalParent = null!;

    [Bound]
    private Node _fadingParent = null!;

    [Bound]
    private Template _modalBasePrefab = null!;

    [Bound]
    private Template _modalPrefab = null!;

    private double lastAddition = double.NegativeInfinity;

    /// <summary>The backdrop's template: the lowest one, or one that lies over another.</summary>
    internal static Template ModalTemplate(int level) => level < 1 ? instance._modalBasePrefab : instance._modalPrefab;

    /// <summary>Screens that were opened meanwhile have moved backdrops away and back: each covers anew what lies below it.</summary>
    private static void ShowHidden()
    {
        var hidden = Hidden;
        foreach (var dialog in hidden)
            dialog.ActiveHide();
        foreach (var dialog in hidden)
        {
            SceneLoader.Instance.globalMenu.Covered.Release(dialog.Node);
            if (dialog.modalObject != null)
                dialog.modalObject.Active = true;
            dialog.Node.Active = true;
        }
    }

    private static float BackdropAlpha(DialogBase dialog, int level)
    {
        // A screen that has a backdrop of its own moves under it and is dark enough.
        if (ScreenManager.instance.behindHeaderParent.HasActiveChild && instance._modalParent.HasActiveChild)
            return 0;
        return level == 0 ? 1 : dialog.modalAlpha;
    }

    private void HoldBackSimultaneous(object? sender, NotifyCollectionChangedEventArgs change)
    {
        if (change.Action != NotifyCollectionChangedAction.Add)
            return;
        double now = Stage.Clock.Real;
        // One that was gone at once makes nobody wait: its end would call no other.
        if (now - lastAddition < sameInstant && dialogBaseCollection.Count(static dialog => dialog.Node.Parent != null) > 1)
        {
            var newest = dialogBaseCollection[^1];
            newest.ActiveHide();
            delayDialogQueue.Enqueue(newest);
        }
        lastAddition = now;
    }
}
