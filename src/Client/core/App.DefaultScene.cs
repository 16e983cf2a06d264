using Orvane.SceneController;

namespace Orvane.Core;

public sealed partial class App
{
    /// <summary>Opens the scene that the player belongs in.</summary>
    public static void LoadDefaultScene(bool login, bool createPlayer) => HomeSceneController.Load(login);
}
