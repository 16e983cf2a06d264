using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>The run up the tower shows what the battle has changed.</summary>
public sealed class TowerWayBack() : WayBack(SceneName.Tower)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) =>
        TowerSceneController.Load(null, returningFromAutoRepeat: battle.currentRepeatNum > 0, arrive, isWin);
}
