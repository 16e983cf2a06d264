using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>The four who run the battle scene.</summary>
public sealed class ManagerContainer : Component
{
    /// <summary>Tells them which battle they show.</summary>
    public void Show(BattleVO record) => uiManager.record = unitManager.record = record;

    /// <summary>Everything that lies over the picture.</summary>
    [Bound]
    public BattleUIManager uiManager = null!;

    /// <summary>Everybody on the field.</summary>
    [Bound]
    public BattleUnitManager unitManager = null!;

    [Bound]
    public BackgroundField backGround = null!;

    [Bound]
    public BattleEffectManager effectManager = null!;
}
