namespace Orvane.SceneController;

/// <summary>The header over all scenes. There is no header object yet, so nothing has to move out of a dialog's way.</summary>
public static class GlobalMenu
{
    /// <summary>Puts the header into the front canvas or back to its own object.</summary>
    public static void ChangeHedarCanvas(bool onMainCanvas) { }

    /// <summary>A backdrop is about to cover an open dialog.</summary>
    public static void OpenOnModalDialog() { }

    public static void CloseOnModalDialog() { }
}
