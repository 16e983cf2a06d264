using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Home with the banners that the server shows now; their pictures come from it too.</summary>
public sealed class HomeBannersSample : ISample
{
    public bool IsOnline => true;

    public void Show(Stage stage) => SampleServer.LogIn(stage, static () =>
        {
            SampleGame.KeepHomeQuiet(App.core.playerVO);
            HomeSceneController.Load(login: false);
        });
}
