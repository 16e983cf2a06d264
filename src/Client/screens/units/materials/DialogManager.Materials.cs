using Scenes.Unit.Enhancement;

namespace Orvane.SceneController;

public sealed partial class DialogManager
{
    /// <summary>The player looks where something can be had that a fighter needs. A message may lie over it.</summary>
    public static bool HasMaterialDialogChild => dialogBaseCollection.Any(static dialog => dialog is MaterialInfoDialog);
}
