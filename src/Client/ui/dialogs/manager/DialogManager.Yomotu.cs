namespace Orvane.SceneController;

// The tower's entry screen wants to know when dialogs open over it and when the last of them has gone.
public sealed partial class DialogManager
{
    /// <summary>The tower's entry screen is open.</summary>
    public static bool _yomotuScreen;

    /// <summary>A dialog has opened over it.</summary>
    public static bool _openYomotuDialog;

    /// <summary>The last dialog over it has closed.</summary>
    public static bool _closeYomotuDialog;

    internal static void TellYomotuScreenOfClosing(DialogBase dialog)
    {
        if (_yomotuScreen)
        {
            // The dialog that closes is still among the children until the end of the frame.
            if (instance.Node.ChildCount > 1)
                return;
            bool isOfChat = instance.Node.ChildCount > 0 && instance.Node[0].Has<DialogBase>(out var last) && last.BelongsToChat;
            if (instance.Node.ChildCount > 0 && !isOfChat && !dialog._openPictureBookScreen)
            {
                _closeYomotuDialog = true;
                return;
            }
        }
        dialog._openPictureBookScreen = false;
    }
}
