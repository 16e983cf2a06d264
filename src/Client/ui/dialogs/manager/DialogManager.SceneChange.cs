namespace Orvane.SceneController;

// Dialogs belong to their scene, except what tells of an error.
public sealed partial class DialogManager
{
    /// <summary>The backdrop of a message that outlives a change of scenes, and its dialog with it.</summary>
    public const string errorModal = "ErrorModal";

    /// <summary>Removes what the last scene left open.</summary>
    internal static void ClearForNextScene()
    {
        // Also those that lie under the backdrop of another.
        foreach (var dialog in dialogBaseCollection.ToArray())
        {
            if (dialog != null && dialog.modalObject != null && dialog.modalObject.Name == errorModal)
                continue;
            Remove(dialog!);
        }
        ClearBackdrops();
        // What tells of an error may have waited for one of them to close.
        if (dialogBaseCollection.All(delayDialogQueue.Contains))
            ObserveToFinishAnimation();
    }

    /// <summary>Removes the dialogs that make room for a screen.</summary>
    internal static void RemoveHidden()
    {
        foreach (var dialog in Hidden)
            Remove(dialog);
    }

    internal static void ClearBackdrops()
    {
        foreach (var backdrop in instance._modalParent.Children)
            if (backdrop.Name != errorModal)
                backdrop.Destroy();
    }

    private static void Remove(DialogBase dialog)
    {
        RemoveToDialogBase(dialog);
        if (dialog != null)
            dialog.Node.Destroy();
    }
}
