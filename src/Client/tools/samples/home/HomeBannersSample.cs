using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Home with the banners and the notices that the server shows now; their pictures come from it too.</summary>
public sealed class HomeBannersSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["notice"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
    }

    public void Enter(Stage stage, string state) => App.proxy.fayeProxy.onHomeInformationChange!(App.core.homeInformationVOs, true);
}
