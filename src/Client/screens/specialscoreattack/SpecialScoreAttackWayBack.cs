using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ScoreAttack;

/// <summary>Back to the contest of few words, with what the battle has brought.</summary>
public sealed class SpecialScoreAttackWayBack() : WayBack(SceneName.SpecialScoreAttack)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) =>
        SpecialScoreAttackSceneController.Load(
            App.core.currentEventCode ?? "",
            arrive,
            battle.battleResultVO.scoreAttackResultVO?.reward_items
        );
}
