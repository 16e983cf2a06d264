/*
 * Walks the whole way of an ordinary evening: title, home, map, quest, party, two battles in a row
 * and back home. Each step waits for its screen before the next tap, and the battles run by
 * themselves. Money before and after shows that the victory was paid.
 */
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
        PlayUntil(() => IsShown("List"), "the area's quests");
        Play(1);
        Tap(Stage.Root.GetBelow<WorldQuestScrollView>()!.Node.GetBelow<WorldQuestListItem>()!.Node.StagePosition);
        PlayUntil(() => IsShown("BattleButton"), "the quest");
        Play(1);
        Tap("BattleButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"), "the party");
        Play(0.1);
        // The button answers only once the party's figures are there, so the start is not tapped
        // too early.
        PlayUntil(() => Find("RecommendButtonGO").Get<Engine.Button>()!.Answers, "its figures");
        Tap("StartButton");
        PlayUntil(() => IsShown("RepeatNumInputField"), "the number of battles");
        Play(0.5);
        // One tap on plus makes it a series of two battles, which the two results below rely on.
        Tap("PlusButton");
        Tap("DecideButton");
        AwaitScene("SoloBattle");
        Assert.False(IsShown("QuestInfoScreen(Clone)"));

        BattleAuto.Instance.is_auto = true;
        PlayUntil(() => IsShown("BattleResult"), "the first result");
        // Between two battles of a series nothing waits for the player.
        PlayUntil(() => !IsShown("BattleResult"), "the second battle");
        AwaitScene("SoloBattle");
        PlayUntil(() => IsShown("BattleResult"), "the second result");
        PlayUntil(() => Stage.Root.GetBelow<ConfirmDialog>() != null, "the end of the series");
        Play(0.5);
        Tap("ConfirmButton");
        AwaitScene("World");
        Assert.True(App.core.playerVO.money > money);

        // Back is tapped again and again, since the number of pages between the map and home does
        // not matter here.
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home", "home", meanwhile: () => Tap("Btn_Back"));
        AwaitScene("Home");
    }

    /// <summary>
    /// Areas are found by the name in their master row; First throws if the map shows none of that
    /// name.
    /// </summary>
    private void TapArea(string name) =>
        Tap(Stage.Root.GetAllBelow<WorldAreaSymbol>().First(symbol => symbol.areaMasterVO.name == name).Node.StagePosition);
}
