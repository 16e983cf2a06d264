using Orvane.Core;

namespace Orvane.SceneController;

public sealed partial class ScreenManager
{
    /// <summary>Builds a backdrop that catches the taps beside the screen.</summary>
    public static void CreateModal(ScreenBase screen, bool createFirstModal = false)
    {
        if (screen.IsPartOfAnother || screen.Node.ChildCount == 0)
            return;
        // It may be open already: nobody would take the first one away.
        if (screen.Backdrop != null)
            screen.RemoveBackdrop();
        screen.Backdrop = DialogModal.Build(screen.onReturnClick, static () => { }, modalAlpha: 1, notOnModale: screen.LeavesOthersInPlace);
    }

    /// <summary>A tap on a screen's empty places means nothing: it must not reach the scene below.</summary>
    private static void HoldTaps(ScreenBase screen)
    {
        var ground = new Node("Ground", screen.Node) { Extent = Stage.DesignSize };
        ground.Add<TapArea>();
        ground.Index = 0;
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

    /// <summary>Removes the backdrop of the newest screen that has one.</summary>
    public static void CloseModal()
    {
        var screen = instance.screenStack.FindLast(static screen => screen.Backdrop != null);
        if (screen != null)
            screen.RemoveBackdrop();
    }

    /// <summary>What lies on the main canvas must not be covered by what was opened before.</summary>
    private static void HideBackdrops()
    {
        foreach (var backdrop in DialogManager.instance.modalParent.Children)
            backdrop.Active = false;
    }
}
