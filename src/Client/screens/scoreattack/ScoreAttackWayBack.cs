using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ScoreAttack;

/// <summary>What the battle has brought is shown where the contest is.</summary>
public sealed class ScoreAttackWayBack() : WayBack(SceneName.ScoreAttack)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) =>
        ScoreAttackSceneController.Load("", arrive, battle.battleResultVO.scoreAttackResultVO?.reward_items);
}
