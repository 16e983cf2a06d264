using Orvane.Battle.Unit;
using Orvane.VO;
using Scenes.Gacha;

namespace Orvane.SceneController;

/// <summary>A fighter in the pause screen, of either side. Whoever has fallen is greyed.</summary>
public abstract class BattlePauseFighter : BattlePauseLine
{
    protected UnitVO unit { get; private set; } = null!;

    protected void Initialize(BattleUnitBase view, UnitVO unit)
    {
        this.unit = unit;
        _icon.SetUnit(unit.unitMaster);
        _icon.SetLevel(unit.job_level);
        Initialize(view, unit.unitMaster.name);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        _fallen.Active = !unit.alive;
    }

    [Bound]
    protected GachaSelectIcon _icon = null!;

    [Bound]
    private Node _fallen = null!;
}
