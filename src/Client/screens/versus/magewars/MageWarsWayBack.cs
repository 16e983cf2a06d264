using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.MageWars;

/// <summary>Whoever has struck at a guardian sees what is left of it, or what its fall has brought.</summary>
public sealed class MageWarsWayBack() : WayBack(SceneName.MageWars)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        int points = battle.battleResultVO?.mage_point ?? 0;
        MageWarsSceneController.Load(() =>
        {
            arrive();
            if (points > 0)
                ShortMessage.Show($"結晶が砕けました。{points}魔導Ptを獲得しました");
        });
    }
}
