using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.battle;

/// <summary>Where a victory leads that was won from the map.</summary>
public class HomecomingTests : BattleTest
{
    [Theory]
    [InlineData("code_quest_main_0303_40", SceneName.World)]
    [InlineData("code_quest_main_0303_50", SceneName.Home)]
    [InlineData("code_quest_raid_1001_00", SceneName.Home)]
    public void What_waits_at_home_is_led_to(string quest, string place)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.LoadSceneAsync(SceneName.World);
        PlayUntil(() => IsIn(SceneName.World), 20);
        Begin(questCode: quest);
        var battle = App.core.currentBattleVO!;
        (battle.quest_code, battle.isClearQuest) = (quest, true);
        battle.battleResultVO = new()
        {
            won = true,
            questResultVO = new() { quest = new() { quest_code = quest } },
        };

        var scene = Hud.Node.GetAbove<SoloBattleScene>()!;
        Hud.Node.Active = scene.Enabled = false;
        scene.ReturnMapScene(isWin: true);
        PlayBattle(10);

        Assert.True(IsIn(place));
    }

    private static bool IsIn(string name) => SceneLoader.Instance.currentSceneName == name && !SceneLoader.Instance.isLoading;
}
