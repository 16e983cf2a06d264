using Orvane.LocalDebug;
using Orvane.SceneController;

namespace Scenes.Unit;

// For developers: where the portrait lies, and how large, while it is moved about.
public sealed partial class FaceSceneView
{
    public void OnDebugInfo()
    {
        if (debugMenu == null)
            debugMenu = Dialogs.New<DebugMenu>(Node);
        debugMenu.Node.Active = true;
        debugMenu.LogCreate([Content]);
    }

    private DebugMenu? debugMenu;
}
