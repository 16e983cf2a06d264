using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.World;

namespace Client.Tests.ways;

public class AdvancedPlayersWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void From_the_title_to_a_won_battle_and_home_again()
    {
        BeginAtTitle();
        AwaitScene("Home");
        int money = App.core.playerVO.money;

        Tap("WorldButton");
        AwaitScene("World");
        TapArea("栞の森");
        Await("the area's quests", () => IsShown("List"));
        Play(1);
        Tap(Stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node.StagePosition);
        Await("the quest", () => IsShown("BattleButton"));
        Play(1);
        Tap("BattleButton");
        Await("the party", () => IsShown("PartyEditScreen(Clone)"));
        Play(0.1);
        Await("its figures", () => Find("RecommendButtonGO").Get<Engine.Button>()!.Answers);
        Tap("StartButton");
        Await("the number of battles", () => IsShown("RepeatNumInputField"));
        Play(0.5);
        Tap("PlusButton");
        Tap("DecideButton");
        AwaitScene("SoloBattle");
        Assert.False(IsShown("QuestInfoScreen(Clone)"));

        BattleAuto.Instance.is_auto = true;
        Await("the first result", () => IsShown("BattleResult"));
        // Between two battles of a series nothing waits for the player.
        Await("the second battle", () => !IsShown("BattleResult"));
        AwaitScene("SoloBattle");
        Await("the second result", () => IsShown("BattleResult"));
        Await("the end of the series", () => Stage.Root.GetBelow<ConfirmDialog>() != null);
        Play(0.5);
        Tap("ConfirmButton");
        AwaitScene("World");
        Assert.True(App.core.playerVO.money > money);

        Await("home", () => SceneLoader.Instance.currentSceneName == "Home", meanwhile: () => Tap("Btn_Back"));
        AwaitScene("Home");
    }

    private void TapArea(string name) =>
        Tap(Stage.Root.GetAllBelow<WorldAreaSymbol>().First(symbol => symbol.areaMasterVO.name == name).Node.StagePosition);
}
