using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The home screen.</summary>
public sealed class HomeSceneController : SceneControllerBase
{
    /// <param name="login">The player has just logged in.</param>
    /// <param name="callback">Runs when the scene has entered.</param>
    public static void Load(bool login, Action? callback = null) =>
        SceneLoader.Instance.LoadSceneAsync("Home", controller => controller.onEnterComplete += callback);

    public override string sceneName => "Home";
}
