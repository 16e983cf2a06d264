using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Home, as after a battle.</summary>
public sealed class HomePageSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
    }
}
