using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Home with the banners that the server shows now; their pictures come from it too.</summary>
public sealed class HomeBannersSample : ISample
{
    public bool IsOnline => true;

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        App.core.homeInformationVOs = [];
        HomeSceneController.Load(login: false);
    }
}
