using Orvane.SceneController;

namespace Orvane.Core;

// The way back to the title, where every fatal error ends.
public sealed partial class App
{
    public static void ReturnToTitle()
    {
        proxy.fayeProxy.Disconnect();
        DialogManager.DestroyChildObjects();
        GameStart.ShowScene(Stage.Current, SceneName.TapStart);
    }
}
