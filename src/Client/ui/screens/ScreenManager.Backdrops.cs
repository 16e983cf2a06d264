using Orvane.Core;

namespace Orvane.SceneController;

// What lies under a backdrop: whatever was open before it moves into a front layer of the main canvas, and back when the backdrop goes.
public sealed partial class ScreenManager
{
    /// <summary>Builds a backdrop that catches the taps beside the screen.</summary>
    public static void CreateModal(ScreenBase screen, bool createFirstModal = false)
    {
        string name = screen.Node.Name;
        if (name is "ProfileUnitScreen(Clone)" or "TitleSelectScreen(Clone)" || screen.Node.ChildCount == 0)
            return;
        var close = screen.onReturnClick;
        var modal = DialogModal.Build(
            screen.Node[0].Size,
            close,
            static () => { },
            modalAlpha: 1,
            childCount: 0,
            naviDaialog: false,
            notOnModale: name == "QuestListScreen(Clone)"
        );
        _modal.Add(modal);
    }

    /// <summary>Lets the object "Modal" of a screen close it, if the screen wants that.</summary>
    public static void SetModalAction(ScreenBase screen)
    {
        var modal = screen.Node.Find("Modal");
        if (!screen.tapModalToClose || modal == null)
            return;
        modal
            .GetOrAdd<Button>()
            .Click.Add(() =>
            {
                SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.CANCEL);
                screen.onReturnClick();
            });
    }

    /// <summary>Removes the newest screen's backdrop.</summary>
    public static void CloseModal()
    {
        var menu = SceneLoader.Instance.globalMenu;
        int left = DialogManager.instance.modalParent.ChildCount;
        if (_modal.Count > 0)
        {
            if (_modal[^1] != null)
                _modal[^1].Node.Destroy();
            _modal.RemoveAt(_modal.Count - 1);
            left--;
        }
        if (left > 0)
            menu.CloseOnModalDialog();
        if (instance._behindHeaderParent.HasActiveChild || menu.DialogHolder.HasActiveChild)
            menu.ChangeHedarCanvas(false);
    }

    /// <summary>Moves an object under a new backdrop, or the last one back to where it was.</summary>
    /// <param name="tapModal">Back.</param>
    /// <param name="dialog">It is a dialog.</param>
    public void SetUnderModalCanvas(Node moveObject, bool tapModal, bool dialog)
    {
        if (!tapModal)
        {
            _oldParentList.Add(moveObject.Parent!);
            moveObject.MoveTo(dialog ? _frontDialog : _frontScreen);
            return;
        }
        if (_oldParentList.Count == 0)
            return;
        var parent = _oldParentList[^1];
        _oldParentList.RemoveAt(_oldParentList.Count - 1);
        var menu = SceneLoader.Instance.globalMenu;
        bool isOverHeader = parent == _infrontHeaderParent || parent == DialogManager.instance.Node;
        bool isListParked = menu.DialogHolder.ChildCount > 0 && menu.DialogHolder[0].Active;
        if (!isOverHeader || isListParked)
            menu.ChangeHedarCanvas(false);
        moveObject.MoveTo(parent);
    }

    /// <summary>Forgets what was moved; nothing is destroyed.</summary>
    public void ResetModalParent()
    {
        _oldParentList.Clear();
        _modal.Clear();
    }

    private static readonly List<DialogModal> _modal = [];

    private readonly List<Node> _oldParentList = [];

    private static void HideBackdrops()
    {
        foreach (var backdrop in DialogManager.instance.modalParent.Children)
            if (backdrop.Opacity > 0)
                backdrop.Active = false;
    }
}
