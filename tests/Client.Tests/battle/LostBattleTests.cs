using Engine;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.battle;

/// <summary>Whoever closes the game in a battle has lost it, and what it cost. He is told once.</summary>
public class LostBattleTests : net.OnlineTest
{
    [Fact]
    public void The_next_login_tells_what_a_battle_cost_that_was_left()
    {
        LogInAndWait();
        SoloBattleScene.Load("code_quest_main_0102_10", 0, App.core.partyVOs[0].unitIdsFillZero, []);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle && !SceneLoader.Instance.isLoading);

        App.Instance!.OnInitializeComplete();
        PlayUntil(static () => DialogManager.isOpenAnyDialog);
        Assert.Contains("おにぎり", Stage.Root.GetBelow<ConfirmDialog>()!.Node.Find("MainText")!.Get<Label>()!.Text);

        Assert.Null(OpenBattle.Instance.TakeLoss());
        Logged.Clear();
    }

    /// <summary>He has closed the game before he was told that he had won.</summary>
    [Fact]
    public void A_victory_that_only_the_server_knows_of_is_no_loss()
    {
        const string code = "code_quest_main_0102_10";
        LogInAndWait();
        OpenBattle.Instance.Begin(code);

        App.core.playerVO.quests.Find(static quest => quest.quest_code == code)!.daily_count++;

        Assert.Null(OpenBattle.Instance.TakeLoss());
    }
}
