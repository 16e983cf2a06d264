using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Book;

/// <summary>Whoever went out after an enemy is back at its page.</summary>
public sealed class BookWayBack() : WayBack(SceneName.AchieveBook)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        BookSceneController.Load(App.core.returnEnemyCodeFromBattle, arrive);
        App.core.returnEnemyCodeFromBattle = "";
    }
}
