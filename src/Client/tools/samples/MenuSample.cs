using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The menu behind the keys in the header.</summary>
public sealed class MenuSample : ISample
{
    public IReadOnlyList<string> States => ["settings"];

    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var menu = SceneLoader.Instance.globalMenu;
        menu.OpenHeader();
        menu.Initialize(player);
        menu.OnClickMenuButton();
    }

    public void Enter(Stage stage, string state) => stage.Root.Find("SettingButton")!.Get<Button>()!.Press();
}
