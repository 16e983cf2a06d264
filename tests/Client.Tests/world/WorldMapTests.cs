using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.World;

namespace Client.Tests.World;

public class WorldMapTests : GameTest
{
    [Fact]
    public void From_home_a_player_taps_his_way_to_a_quest_and_back()
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
        PlayUntil(() => IsShown("WorldButton") && !SceneLoader.Instance.isLoading, "home");
        Play(1);

        Tap("WorldButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "World" && !SceneLoader.Instance.isLoading, "the map");
        Play(1);
        TapSymbol("栞の森");
        PlayUntil(() => IsShown("List"), "the area's quests");
        Play(1);
        Tap(Stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node.StagePosition);
        PlayUntil(() => IsShown("BattleButton"), "the quest");
        Play(1);

        Tap("Btn_Back");
        Play(1);
        Assert.True(IsShown("List"));
        Tap("Btn_Back");
        Play(1);
        Assert.False(IsShown("List"));
        Tap("Btn_Back");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
    }

    private void TapSymbol(string area) =>
        Tap(Stage.Root.GetAllBelow<WorldAreaSymbol>().First(symbol => symbol.areaMasterVO.name == area).Node.StagePosition);
}
