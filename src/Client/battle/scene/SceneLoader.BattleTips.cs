using Orvane.Battle.UI;

namespace Orvane.Core;

// Pages about the enemies of a battle that loads. They lie over the changing scenes, and are made when they are first asked for.
public sealed partial class SceneLoader
{
    public BattleLoadTipsControl battleloadtipscontrol
    {
        get
        {
            if (battleLoadTips != null)
                return battleLoadTips;
            battleLoadTips = SceneController.Dialogs.New<BattleLoadTipsControl>(Node);
            battleLoadTips.Node.Index = blackOutInLayer.Node.Index + 1;
            return battleLoadTips;
        }
    }

    public partial bool IsShowingBattleTips => battleLoadTips != null && battleLoadTips.Node.Active;

    private BattleLoadTipsControl? battleLoadTips;
}
