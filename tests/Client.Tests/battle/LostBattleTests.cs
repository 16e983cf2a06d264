using Engine;
using LocalServer.Players;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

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

    [Fact]
    public void Whoever_left_an_attack_on_a_guardian_hears_that_his_fighters_rest()
    {
        LogInAndWait();
        int me = App.core.playerVO.id;
        string rival = OnServer(records =>
        {
            var own = records.Find<Player>(me)!;
            own.Group = 1;
            return records.All<Player>().First(static player => player.Group > 1).DisplayId;
        });
        SoloBattleScene.Load(rival, (int)PartyVO.KINDS.MAGE_WARS, App.core.partyVOs[0].unitIdsFillZero, []);
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle && !SceneLoader.Instance.isLoading);
        App.ReturnToTitle();
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "TapStart" && !SceneLoader.Instance.isLoading);

        LogInAndWait();
        App.Instance!.OnInitializeComplete();
        PlayUntil(static () => DialogManager.isOpenAnyDialog);
        Assert.Contains("休みます。", Stage.Root.GetBelow<ConfirmDialog>()!.Node.Find("MainText")!.Get<Label>()!.Text);
        LogInAndWait();
        Assert.False(App.core.leftBattleRests);
    }
}
