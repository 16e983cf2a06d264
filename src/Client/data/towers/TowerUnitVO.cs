using Orvane.Core;

namespace Orvane.VO;

/// <summary>What a fighter has left in a run up a tower.</summary>
public class TowerUnitVO
{
    public int id;
    public int unit_id;

    /// <summary>Measured against the fighter without equipment.</summary>
    public int hp;

    /// <inheritdoc cref="hp"/>
    public int mp;

    /// <summary>Measured against the fighter with all he wears. Event towers count with it.</summary>
    public int real_hp;

    /// <inheritdoc cref="real_hp"/>
    public int real_mp;

    private UnitVO? _unitVO;

    public UnitVO? unitVO => _unitVO ??= App.core.unitVOs.Find(unit => unit.id == unit_id);

    public bool IsDead => (App.core.IsEventTowerBattle ? real_hp : hp) < 1;

    public bool CanRevive => unitVO?.noEquipstatusVO is { } full && (hp < full.hp || mp < full.mp);

    public static TowerUnitVO ConvertFromUnitVO(UnitVO vo)
    {
        var full = vo.noEquipstatusVO;
        return new TowerUnitVO
        {
            unit_id = vo.id,
            hp = full.hp,
            mp = full.mp,
        };
    }

    public void Revive()
    {
        if (unitVO is not { } unit)
            return;
        (hp, mp) = (unit.noEquipstatusVO.hp, unit.noEquipstatusVO.mp);
        (real_hp, real_mp) = (unit.statusVO.hp, unit.statusVO.mp);
    }
}
