using Orvane.Battle.Unit;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>A fighter in the pause screen, of either side. Whoever has fallen is greyed.</summary>
public abstract class BattlePauseFighter : BattlePauseLine
{
    protected UnitVO unit { get; private set; } = null!;

    protected void Initialize(BattleUnitBase view, UnitVO unit)
    {
        this.unit = unit;
        _unitIcon.Set(unit.unit_code);
        _kind.Set(unit.unitMaster.kind);
        _rarity.SetIcon(unit.unitMaster.rarity);
        _levelText.Text = "Lv." + unit.job_level;
        Initialize(view, unit.unitMaster.name);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        _fallen.Active = !unit.alive;
    }

    [Bound]
    protected SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private UnitKindIcon _kind = null!;

    [Bound]
    private RarityIcon _rarity = null!;

    [Bound]
    private Label _levelText = null!;

    [Bound]
    private Node _fallen = null!;
}
