using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ScoreAttack;

/// <summary>Back to the contest of few words, with what the battle has brought.</summary>
public sealed class SpecialScoreAttackWayBack() : EventWayBack(SceneName.SpecialScoreAttack)
{
    protected override void Load(string eventCode, Action arrive) =>
        SpecialScoreAttackSceneController.Load(
            eventCode,
            arrive,
            App.core.currentBattleVO!.battleResultVO.scoreAttackResultVO?.reward_items
        );
}
