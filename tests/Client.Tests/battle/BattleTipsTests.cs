/*
 * Loads a battle behind the pages of tips and checks that the fight starts once they have gone.
 */
using Orvane.Battle;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests.battle;

public class BattleTipsTests : BattleTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_battle_begins_when_it_is_loaded_and_the_pages_have_gone(bool isImpatient)
    {
        new BattleTipsSample().Show(Stage);
        var tips = SceneLoader.Instance.battleloadtipscontrol;
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"));
        // The button is pressed straight after the loading began. Both the patient and the
        // impatient way must end in the battle loop.
        if (isImpatient)
            tips.PushLoadButton();
        PlayUntil(static () => !SceneLoader.Instance.IsShowingBattleTips, 30);
        PlayUntil(static () => App.core.currentBattle!._mode == BattleMode.BATTLE_LOOP, 30);
    }
}
