/*
 * Opens the global menu over a sample room, with a sample player logged in first because the menu
 * is initialized with that player. Enter then presses one of the menu's buttons to reach a state,
 * opening the menu again if it is gone.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The menu behind the keys in the header.</summary>
public sealed class MenuSample : ISample
{
    public IReadOnlyList<string> States => ["settings", "things"];

    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var menu = SceneLoader.Instance.globalMenu;
        menu.OpenHeader();
        menu.Initialize(player);
        menu.OnClickMenuButton();
    }

    public void Enter(Stage stage, string state)
    {
        // An earlier state has led away from it.
        if (stage.Root.Find("ShortcutDialog(Clone)") == null)
            SceneLoader.Instance.globalMenu.OnClickMenuButton();
        // Any state other than "things" leads to the settings. The button is looked up only now,
        // when the menu is open.
        stage.Root.Find(state == "things" ? "ItemButton" : "SettingButton")!.Get<Button>()!.Press();
    }
}
