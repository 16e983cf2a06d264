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
        App.ReturnToTitle();
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "TapStart" && !SceneLoader.Instance.isLoading);

        LogInAndWait();
        App.Instance!.OnInitializeComplete();
        PlayUntil(static () => DialogManager.isOpenAnyDialog);
        Assert.Contains("使ったおにぎりは戻りません。", Stage.Root.GetBelow<ConfirmDialog>()!.Node.Find("MainText")!.Get<Label>()!.Text);
        LogInAndWait();
        Assert.Equal(0, App.core.leftBattleCost);
    }
}
