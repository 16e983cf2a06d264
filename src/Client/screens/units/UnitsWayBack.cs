using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit;

/// <summary>Whoever left to look for what a fighter needs is back with him, on the page that asked for it.</summary>
public sealed class UnitsWayBack() : WayBack(SceneName.Unit)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        string unit = App.core.returnUnitCodeFromBattle;
        int page =
            App.core.isFromLevelUp ? 1
            : App.core.isFromEnhance ? 2
            : 3;
        UnitSceneController.Load(unit, page, arrive);
    }
}
