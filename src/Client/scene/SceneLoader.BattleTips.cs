using Orvane.Battle.UI;

namespace Orvane.Core;

// Pages about the enemies of a battle that loads. They lie over the changing scenes, and are made when they are first asked for.
public sealed partial class SceneLoader
{
    public BattleLoadTipsControl battleloadtipscontrol
    {
        get
        {
            if (_battleLoadTips != null)
                return _battleLoadTips;
            _battleLoadTips = SceneController.Dialogs.New<BattleLoadTipsControl>(Node);
            _battleLoadTips.Node.Index = blackOutInLayer.Node.Index + 1;
            return _battleLoadTips;
        }
    }

    public bool IsShowingBattleTips => _battleLoadTips != null && _battleLoadTips.Node.Active;

    private BattleLoadTipsControl? _battleLoadTips;
}
