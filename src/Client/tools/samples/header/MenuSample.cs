/*
 * Shows the menu behind the header's keys and the pages that lead on from it. Show opens the
 * header and presses its menu key; Enter either changes the player's state and opens the menu
 * again, or presses a button in it.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The menu behind the keys in the header.</summary>
public sealed class MenuSample : ISample
{
    public IReadOnlyList<string> States => ["settings", "things", "lesson", "beginner"];

    public void Show(Stage stage)
    {
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var menu = SampleGame.OpenHeader();
        menu.OnClickMenuButton();
    }

    public void Enter(Stage stage, string state)
    {
        var menu = SceneLoader.Instance.globalMenu;
        if (state is "lesson" or "beginner")
        {
            // "lesson" pretends that a tutorial is being played, while "beginner" keeps only the
            // quests whose code starts with code_quest_main_0101_.
            if (state == "lesson")
                TutorialPlayer.instance.playingKind = TutorialDatas.KIND.UNIT;
            else
                App.core.playerVO.quests.RemoveAll(static quest =>
                    !quest.quest_code.StartsWith("code_quest_main_0101_", StringComparison.Ordinal)
                );
            // Closed and opened again, so that the menu is made with the changed state.
            DialogManager.CloseWithoutAnimation();
            menu.OnClickMenuButton();
            return;
        }
        // An earlier state has led away from it.
        if (stage.Root.Find("ShortcutDialog(Clone)") == null)
            menu.OnClickMenuButton();
        // The button is looked for on the stage, so the menu must be open by now.
        stage.Root.Find(state == "things" ? "ItemButton" : "SettingButton")!.Get<Button>()!.Press();
    }
}
