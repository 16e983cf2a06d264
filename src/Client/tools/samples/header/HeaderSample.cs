/*
 * Shows the header over a sample room and takes it through its states. Show opens it with a title
 * and a way back; Enter works on the same header through SceneLoader's globalMenu, either by
 * changing the player's data or by pressing one of its keys. Changes to the player stay for the
 * states that follow.
 */
using Orvane.Core;

namespace Orvane.Tools;

/// <summary>The header over a room: first where a way leads back, then as on the home screen.</summary>
public sealed class HeaderSample : ISample
{
    public IReadOnlyList<string> States => ["home", "ranked", "story map", "raid", "locked", "stamina", "orbs"];

    public void Show(Stage stage)
    {
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var menu = SampleGame.OpenHeader();
        menu.SetTitleText("購買部", "Shop");
        // The handler takes itself away when it is called, which is how "home" below gets a header
        // without a way back.
        menu.SetOnClickReturnButton(() => menu.SetOnClickReturnButton(null));
    }

    public void Enter(Stage stage, string state)
    {
        var menu = SceneLoader.Instance.globalMenu;
        switch (state)
        {
            case "home":
                menu.InvokeOnClickReturnButton();
                break;
            case "ranked":
                // The braces after monthly fill in the object that is already there rather than
                // make one, so a new ranking must come with it.
                App.core.playerVO.mage_ranking = new()
                {
                    monthly =
                    {
                        self_ranking = new() { rank = 12, ranker_power = 78420 },
                    },
                };
                App.core.playerVO.group = 2;
                App.core.isExistenceMatchingList.Value = true;
                menu.HideReturnButton();
                break;
            case "raid":
                App.core.isExistenceMatchingList.Value = true;
                break;
            case "story map":
                menu.ShowStoryRank(true);
                break;
            case "stamina":
                menu.OnClickApInfoButton();
                break;
            case "orbs":
                menu.OnClickPowerButton();
                break;
            case "locked":
                // The quests have to be gone before the menu opens, so that it opens for a player
                // who has none.
                App.core.playerVO.quests.Clear();
                menu.OnClickMenuButton();
                break;
        }
    }
}
