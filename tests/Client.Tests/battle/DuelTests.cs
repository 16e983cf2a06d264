using Orvane.Core;

namespace Client.Tests.battle;

/// <summary>A duel goes by itself. The rival's special skills are chosen here.</summary>
public class DuelTests : BattleTest
{
    [Fact]
    public void The_rival_uses_special_skills_of_his_own()
    {
        Begin("duel");
        Assert.Equal(4, Hud.faceManager.pvpfaces.Count(static face => face.unitInfo is not null));
        for (int skill = 0; skill < 2; skill++)
        {
            PlayUntil(() => App.core.currentBattle!.IsSpecialSkill, 50);
            PlayUntil(() => !App.core.currentBattle!.IsSpecialSkill, 20);
        }
    }
}
